import { defineArea } from '../../navigation/defineArea';
import { page } from '../../component/lazyPage';
import type { NoParams } from '../../navigation/routes';
import { titleOr } from '../../navigation/titles';
import { chatSlices } from './chat/store';
import { circleSlices } from './circle/store';

defineArea('interaction', {
  pages: {
    ChatListPage: page(() => require('./chat/pages/ChatListPage'), '消息'),
    AddressBookPage: page(() => require('./chat/pages/AddressBookPage'), '通讯录'),
    IMChatRoom: page(() => require('./chat/pages/IMChatRoom'), titleOr('')),
    IMGroupDetail: page(() => require('./chat/pages/IMGroupDetail'), titleOr('')),
    UserList: page(
      () => require('./chat/pages/UserList'),
      ({ navigation }) => ({ title: navigation.state.params.name ?? '' }),
    ),
  },
  slices: { ...chatSlices, ...circleSlices },
});

declare module '../../navigation/routes' {
  interface Routes {
    ChatListPage: NoParams;
    AddressBookPage: NoParams;
    /** Open it with `openChat`. */
    IMChatRoom: { id: string; title?: string; isGroup?: boolean };
    IMGroupDetail: { id: string; title?: string };
    UserList: { grp_id: string; grp_chatTitle?: string; name?: string };
  }
}
