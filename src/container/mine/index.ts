import { addNav } from '../../navigation/registry';
import { store } from '../../store/store';
import { neighbourRoutes, ownRoutes } from './routes';
import { mineSlices } from './store';
import { mineJob } from './tasks';

store.addAsyncReducer(mineSlices);
store.addAsyncSaga({ mineJob });
addNav({ ...ownRoutes, ...neighbourRoutes });
