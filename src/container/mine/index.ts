/*
 * Registers the user's own area with the app: its pages and their titles, a tab, the store slices
 * and the saga that loads its data. The second half declares which parameters each page takes, so
 * that navigation calls can be checked by the compiler. Both halves use the same page names, and a
 * new page needs an entry in each. Parameter types come in through type imports, which vanish at
 * run time and so don't load the pages they come from.
 */
import type { ImageSourcePropType } from 'react-native';
import { all } from 'redux-saga/effects';
import { lazyPage, page } from '~/component/lazyPage';
import { needsProfile } from '~/component/needsProfile';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import { titleOfParams, titleOr } from '~/navigation/titles';
import { mineLoaders } from './loaders';
import type { EditParams } from './profile/pages/EditInformation';
import type { PhoneParams } from './profile/pages/PhoneEditPage';
import { mineSlices } from './store';

// Each require sits in a function, so a page's module isn't evaluated until that function is
// called. The paths must stay literal strings, because the Metro bundler resolves them while
// building. Pages wrapped in needsProfile depend on the user's profile. The feedback form turns
// gestures off, so a swipe can't close it, while the feedback details allow it.
defineArea('mine', {
  pages: {
    Mine: page(() => require('./pages/Mine'), { header: null, path: 'mine' }),
    // profile
    MyInformation: needsProfile(page(() => require('./profile/pages/MyInformation'), titleOr(''))),
    MoreInformation: page(() => require('./profile/pages/MoreInformation'), titleOr('')),
    LongStr: page(() => require('./profile/pages/LongStr'), titleOfParams('更多信息')),
    EditInformation: page(() => require('./profile/pages/EditInformation'), titleOr('')),
    AvatarSetting: page(() => require('./profile/pages/AvatarSetting'), '设置个人头像'),
    PhoneEditPage: page(() => require('./profile/pages/PhoneEditPage')),
    // points
    UserIntergrationRoter: page(() => require('./points/pages/UserIntergrationRoter'), ''),
    UserIntegration: page(() => require('./points/pages/UserIntegration'), titleOr('我的积分')),
    UserIntegration18: page(() => require('./points/pages/UserIntegration18'), titleOr('我的积分')),
    HistoryIntergrationPage: page(() => require('./points/pages/HistoryIntergrationPage'), '积分历史'),
    OrgIntegral: page(() => require('./points/pages/OrgIntegral'), titleOr('组织积分')),
    IntegrationRules: page(() => require('./points/pages/IntegrationRules'), '积分规则'),
    // settings
    MySetting: page(() => require('./settings/pages/MySetting'), '设置'),
    SSOLogoutPage: page(() => require('./settings/pages/SSOLogoutPage'), '退出登录'),
    ChangePassword: page(() => require('./settings/pages/ChangePassword'), '修改密码'),
    DocumentsList: page(() => require('./settings/pages/DocumentsList'), '本地文档'),
    VersionInformation: page(() => require('./settings/pages/VersionInformation'), '版本信息'),
    AppDebugInfo: page(() => require('./diagnostics/pages/AppDebugInfo'), { header: null }),
    // problem feedback
    FeedBackList: needsProfile(page(() => require('./feedback/pages/FeedBackList'), titleOr('问题反馈'))),
    FeedBackAddPage: page(() => require('./feedback/pages/FeedBackAddPage'), {
      title: '问题反馈',
      gesturesEnabled: false,
    }),
    FeedBackDetailPage: page(() => require('./feedback/pages/FeedBackDetailPage'), {
      title: '反馈详情',
      gesturesEnabled: true,
    }),
    // own comments, and announcements
    MyCommentListPage: page(() => require('./content/pages/MyCommentListPage'), titleOfParams('我的评论')),
    NotificationNoticeListPage: page(() => require('./content/pages/NotificationNoticeListPage'), '通知公告'),
    NotificationNoticeDetailPage: page(() => require('./content/pages/NotificationNoticeDetailPage'), '通知详情'),
  },
  /** Older servers show the user's own page as a tab. */
  tabs: { Mine: lazyPage(() => require('./pages/Mine')) },
  slices: mineSlices,
  tasks: [
    function* root() {
      // Runs the loaders side by side. An error that escaped from one of them would cancel the
      // others and end this task.
      yield all(mineLoaders());
    },
  ],
});

/**
 * Adds to the Routes interface instead of replacing it, since this file is itself a module. Other
 * areas can extend the same interface in the same way.
 */
declare module '~/navigation/routes' {
  interface Routes {
    /**
     * Both are optional: without a title the page falls back to its own, and without showNav it
     * draws no back button.
     */
    Mine: { title?: string; showNav?: boolean };
    MyInformation: NoParams;
    MoreInformation: NoParams;
    LongStr: { title?: string; value?: string };
    EditInformation: EditParams;
    AvatarSetting: { url?: string | ImageSourcePropType };
    PhoneEditPage: PhoneParams;
    UserIntergrationRoter: NoParams;
    UserIntegration: NoParams;
    UserIntegration18: NoParams;
    HistoryIntergrationPage: NoParams;
    OrgIntegral: NoParams;
    IntegrationRules: NoParams;
    MySetting: NoParams;
    SSOLogoutPage: { ssoUrl: string };
    ChangePassword: NoParams;
    DocumentsList: NoParams;
    VersionInformation: NoParams;
    AppDebugInfo: NoParams;
    FeedBackList: NoParams;
    FeedBackAddPage: NoParams;
    /**
     * The id may be missing here, and getProblem accepts that too, whereas a notice below can't be
     * opened without its id.
     */
    FeedBackDetailPage: { fbId?: string };
    MyCommentListPage: NoParams;
    NotificationNoticeListPage: NoParams;
    NotificationNoticeDetailPage: { id: string };
  }
}
