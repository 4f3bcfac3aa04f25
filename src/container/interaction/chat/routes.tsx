/*
 * Ties the names of the chat's routes to their pages and headers. Each page is required inside a
 * function given to `lazyPage`, not imported at the top.
 */
import { lazyPage } from '../../../navigation/lazyPage';
import type { RouteTable } from '../../../navigation/navigation.types';
import { titleOr } from '../../../navigation/titles';
import { GroupButton } from './components/GroupButton';

export const chatRoutes: RouteTable = {
  ChatListPage: { screen: lazyPage(() => require('./pages/ChatListPage')), navigationOptions: { title: '消息' } },
  AddressBookPage: {
    screen: lazyPage(() => require('./pages/AddressBookPage')),
    navigationOptions: { title: '通讯录' },
  },
  IMChatRoom: {
    screen: lazyPage(() => require('./pages/IMChatRoom')),
    // A function, since the button depends on the params of the opened page. `headerRight` follows
    // the spread, so it wins over one from `titleOr`.
    navigationOptions: (page) => ({
      ...titleOr('')(page),
      headerRight: page.navigation.state.params.isGroup ? <GroupButton {...page} /> : undefined,
    }),
  },
  IMGroupDetail: { screen: lazyPage(() => require('./pages/IMGroupDetail')), navigationOptions: titleOr('') },
  UserList: {
    screen: lazyPage(() => require('./pages/UserList')),
    // This route carries its title in `name`, not in `title`.
    navigationOptions: ({ navigation }) => ({ title: navigation.state.params.name ?? '' }),
  },
};
