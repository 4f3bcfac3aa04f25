import { defineArea } from '../../navigation/defineArea';
import { page } from '../../component/lazyPage';
import type { NoParams } from '../../navigation/routes';
import { titleOr } from '../../navigation/titles';
import { chatSlices } from './chat/store';
import { voteSlices } from './votes/store';
import { voteTasks } from './votes/tasks';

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
    Questionnaire: page(() => require('./votes/pages/Questionnaire'), titleOr('投票调查')),
    QuestionnaireExam: page(() => require('./votes/pages/QuestionnaireExam'), titleOr('投票调查')),
  },
  slices: { ...chatSlices, ...voteSlices },
  tasks: voteTasks,
});

declare module '../../navigation/routes' {
  interface Routes {
    ChatListPage: NoParams;
    AddressBookPage: NoParams;
    /** Open it with `openChat`. */
    IMChatRoom: { id: string; title?: string; isGroup?: boolean };
    IMGroupDetail: { id: string; title?: string };
    Questionnaire: NoParams;
    QuestionnaireExam: { id: string; title?: string; data?: unknown };
    UserList: { grp_id: string; grp_chatTitle?: string; name?: string };
  }
}
