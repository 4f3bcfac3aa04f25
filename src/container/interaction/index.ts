import { addNav } from '../../navigation/registry';
import { store } from '../../store/store';
import { chatRoutes } from './chat/routes';
import { chatSlices } from './chat/store';

store.addAsyncReducer(chatSlices);
addNav(chatRoutes);
