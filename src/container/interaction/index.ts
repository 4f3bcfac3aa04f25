/*
 * Registers the pages, modals, store slices and tasks of the interaction area under one name, and
 * declares which parameters each route takes. The registration runs when the module is first
 * imported. Page modules are required inside functions, so importing this one doesn't load them,
 * while the slices and tasks are loaded right away. The keys given to `defineArea` and those in
 * `Routes` belong together: a new page needs an entry in both.
 */
import { page } from '~/component/lazyPage';
import { needsProfile } from '~/component/needsProfile';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import { titleOr } from '~/navigation/titles';
import { chatSlices } from './chat/store';
import type { ShareNoticeRecord } from './circle/shareNews';
import { circleSlices } from './circle/store';
import type { SetLocation, ShareCirclePostRequest } from './compose/post';
import type { CameraResult } from './compose/useShutter';
import { voteSlices } from './votes/store';
import { voteTasks } from './votes/tasks';

const whole = true; // these pages draw under the phone's bars too

// The keys are the names that callers navigate to, as `useMedia` does with "Record", so renaming
// one means changing its callers and its entry in `Routes`. Among the spread slices a later one
// replaces an earlier one with the same key, so the keys must differ.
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
    // share circle
    V20Interaction: page(() => require('./circle/pages/V20Interaction'), { header: null }),
    InteractionHub: page(() => require('./circle/pages/InteractionHub'), titleOr('互动')),
    RedCircle: page(() => require('./circle/pages/RedCircle'), titleOr('红色分享')),
    PovertyAlleviationPage: page(() => require('./circle/pages/PovertyAlleviationPage'), titleOr('结对帮扶')),
    VolunteersPage: page(() => require('./circle/pages/VolunteersPage'), titleOr('志愿者服务')),
    RedCircleTopic: page(
      () => require('./circle/pages/RedCircleTopic'),
      ({ navigation }) => {
        // The default covers a title that is left out, so that the header always gets a text
        // unless null is passed.
        const { categoryCode, title = '' } = navigation.state.params;
        // For this one category the header stays empty even when a title is passed; with any other
        // code, or none, a title "读书" is shown as it is.
        return { title: categoryCode === 'XINDE' ? '' : title };
      },
    ),
    OneCircle: page(() => require('./circle/pages/OneCircle'), ''),
    RedMessageDetail: page(() => require('./circle/pages/RedMessageDetail'), titleOr('')),
    NewDiscuss: page(() => require('./circle/pages/NewDiscuss'), '消息'),
    V20_RSDiscussList: page(() => require('./circle/pages/V20_RSDiscussList'), '消息'),
    Questionnaire: page(() => require('./votes/pages/Questionnaire'), titleOr('投票调查')),
    QuestionnaireExam: page(() => require('./votes/pages/QuestionnaireExam'), titleOr('投票调查')),
  },
  modals: {
    PublishTimeLine: page(() => require('./compose/pages/PublishTimeLine'), { gesturesEnabled: false }),
    TopicList: page(() => require('./compose/pages/TopicList')),
    PublicScope: needsProfile(page(() => require('./compose/pages/PublicScope'), { header: null })),
    RealLocation: page(() => require('./compose/pages/RealLocation')),
    Record: page(() => require('./compose/pages/Record'), undefined, whole),
  },
  slices: { ...chatSlices, ...circleSlices, ...voteSlices },
  tasks: voteTasks,
});

/**
 * Merges these entries into the `Routes` interface of that module and leaves nothing at run time.
 * Pages name their route in `PageProps`, as in `PageProps<'Record'>`, so a change here shows up as
 * type errors in them.
 */
declare module '~/navigation/routes' {
  interface Routes {
    ChatListPage: NoParams;
    AddressBookPage: NoParams;
    /** Open it with `openChat`. */
    IMChatRoom: { id: string; title?: string; isGroup?: boolean };
    IMGroupDetail: { id: string; title?: string };
    Questionnaire: NoParams;
    /**
     * `data` is unknown on purpose of the type: whoever reads it has to check its shape first.
     */
    QuestionnaireExam: { id: string; title?: string; data?: unknown };
    /**
     * Of these only `name` is used for the header, which stays empty without it.
     */
    UserList: { grp_id: string; grp_chatTitle?: string; name?: string };
    V20Interaction: NoParams;
    InteractionHub: NoParams;
    RedCircle: NoParams;
    PovertyAlleviationPage: NoParams;
    VolunteersPage: NoParams;
    /** `topicId` is the topic's name without its "#". */
    RedCircleTopic: { topicId?: string; categoryCode?: string; title?: string; noTop?: boolean };
    /** `fromNews`: the list of what is new lies below, and needs no banner that leads to it. */
    OneCircle: { id: string; fromNews?: boolean };
    RedMessageDetail: { id: string; type?: string; title?: string };
    NewDiscuss: NoParams;
    V20_RSDiscussList: { discussOrPraiseData?: ShareNoticeRecord[] };
    /**
     * Every field of the request is optional, so an empty object is enough to open the composer
     * for a plain post.
     */
    PublishTimeLine: ShareCirclePostRequest;
    /**
     * The page answers through this callback, with the name free of "#". Being a function, it
     * can't be stored as JSON and lives only as long as the running app.
     */
    TopicList: { onSelected?: (name: string) => void };
    /** `publicScope` and `orgData` are passed and not needed. */
    PublicScope: {
      /**
       * Both arguments are strings, so the compiler won't notice if they are swapped: the name
       * comes first, then the id.
       */
      setPublicScope?: (name: string, id: string) => void;
      publicScopeId?: string;
      publicScope?: string;
      orgData?: unknown;
    };
    /**
     * The last two describe the present choice, so that the page can mark its row. For a chosen
     * place `newLoc` is its bare name; for none `newLocationName` equals `noPlace`. Both should
     * come from what `setLocation` last received.
     */
    RealLocation: { setLocation?: SetLocation; newLoc?: string | null; newLocationName?: string };
    /** "photo" takes no films. */
    Record: { type?: string; onRecord?: (result: CameraResult) => void };
  }
}
