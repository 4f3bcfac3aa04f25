/*
 * Registers this area's pages, tabs and store slices with the navigation when the module is run,
 * and adds the pages' parameters to the shared `Routes` type. Each screen is given as a function
 * around `require`, so its module is loaded when that function is called and not along with this
 * one. The parameter types come in by `import type`, which leaves nothing behind at run time and
 * so does not undo this.
 */
import type { FloorParams } from '~/component/comments/Floor';
import { lazyPage, page } from '~/component/lazyPage';
import { defineArea } from '~/navigation/defineArea';
import type { PageOptions } from '~/navigation/navigation.types';
import type { NoParams } from '~/navigation/routes';
import { titleOr } from '~/navigation/titles';
import type { CommentType } from '~/service/comments/api';
import type { InletParams } from './home/pages/Inlet';
import { informationSlices } from './news/store';
import type { NewsParams } from './reader/pages/News';

/** Here an empty title stays empty. */
const threadTitle: PageOptions = ({ navigation }) => ({ title: navigation.state.params.title ?? '回复' });

/**
 * Passed as the third argument of `page`, here for `Home` and `QRCode` alone.
 */
const whole = true; // draws under the phone's bars too

// The keys under `tabs` must match the `tab` names in `home/tabs.ts`. Those are plain strings, so
// the compiler does not notice a renamed key; `tabsFor` would then show `ComingPage` in its place.
// `Information` is both a page and a tab, from the same module.
defineArea('information', {
  pages: {
    Home: page(() => require('./home/pages/HomeContainer'), { header: null }, whole),
    Inlet: page(() => require('./home/pages/Inlet'), titleOr('更多')),
    TodoList: page(() => require('./tasks/pages/TodoList'), titleOr('待办')),
    DailyTasks: page(() => require('./calendar/pages/DailyTasks'), titleOr('日程')),
    // news and comments on it
    Information: page(() => require('./news/pages/Information'), titleOr('资讯')),
    News: page(() => require('./reader/pages/News'), { header: null }),
    CommentList: page(() => require('./comments/pages/CommentList'), titleOr('评论列表')),
    CommentDetails: page(() => require('./comments/pages/CommentDetails'), threadTitle),
    DiscussDetail: page(() => require('./comments/pages/DiscussDetail'), threadTitle),
    // notices
    UserNotificationCenter: page(() => require('./notices/pages/UserNotificationCenter'), '消息中心'),
    V19UserNotificationTypeList: page(() => require('./notices/pages/V19UserNotificationTypeList'), { header: null }),
    V19UserNotificationList: page(() => require('./notices/pages/V19UserNotificationList'), titleOr('消息中心')),
    NotificationDetail: page(() => require('./notices/pages/NotificationDetail'), titleOr('消息详情')),
    // scanned codes
    QRCode: page(() => require('./scanner/pages/QRCode'), { header: null }, whole),
    QRCodeText: page(() => require('./scanner/pages/QRCodeText'), '扫描结果'),
    QRResult: page(() => require('./scanner/pages/QRResult'), '扫码结果'),
  },
  tabs: {
    V20HomePage: lazyPage(() => require('./home/pages/V20HomePage')),
    FirstPage: lazyPage(() => require('./home/pages/FirstPage')),
    Information: lazyPage(() => require('./news/pages/Information')),
    Interaction: lazyPage(() => require('./legacyTab/pages/Interaction')),
  },
  slices: informationSlices,
});

/**
 * Merges into the `Routes` interface of that module and exists for the compiler only. The keys
 * repeat the page names above by hand, so a page that is renamed or gets other parameters has to
 * be changed in both places.
 */
declare module '~/navigation/routes' {
  interface Routes {
    Inlet: InletParams;
    TodoList: NoParams;
    DailyTasks: NoParams;
    Information: { title?: string; channel?: string };
    News: NewsParams;
    CommentList: { id?: string; type?: CommentType; title?: string };
    CommentDetails: FloorParams & { title?: string };
    DiscussDetail: FloorParams & { title?: string };
    UserNotificationCenter: NoParams;
    V19UserNotificationTypeList: NoParams;
    /**
     * `source` is required here, while the title may be left out because the page has one to fall
     * back on.
     */
    V19UserNotificationList: { source: string; title?: string };
    NotificationDetail: { content?: string; title?: string; id?: string };
    QRCode: { title?: string; name?: string; from?: string };
    QRCodeText: { text?: string };
    QRResult: { qrData?: string };
  }
}
