import { addNav } from '../../navigation/registry';
import { lazyPage } from '../../navigation/lazyPage';
import { store } from '../../store/store';
import { chatRoutes } from './chat/routes';
import { chatSlices } from './chat/store';

store.addAsyncReducer(chatSlices);
addNav(chatRoutes);

/** The user's chats, and everybody to begin one with: pages without a header, for whoever shows them in a tab. */
export const ChatListPage = lazyPage(() => require('./chat/pages/ChatListPage'));
export const AddressBookPage = lazyPage(() => require('./chat/pages/AddressBookPage'));
