import type { ImageSourcePropType } from 'react-native';
import { ServerVersion } from '../../../core/serverVersion';
import { ComingTab } from '../../../component/status/ComingPage';
import { lazyPage } from '../../../navigation/lazyPage';
import type { Page } from '../../../navigation/navigation.types';
import type { ServerResource } from '../../../service/menus/menu.types';
import type { UnreadMap } from '../../../store/state';
import { getBadge } from '../../activity/badge';
import Mine from '../../mine';

export interface HomeTab {
  screen: Page;
  /** The server's resource that selects the tab. */
  path?: string;
  /** `goToPage` finds the tab by it. */
  menuKey?: string;
  navigationOptions: {
    title: string;
    tabBarIcon: (focused: boolean) => ImageSourcePropType;
    dot?: (unread: UnreadMap) => boolean;
  };
}

const icons = {
  home: [
    require('../../../images/tabBar/icon_48_home_sel.png'),
    require('../../../images/tabBar/icon_48_home_nor.png'),
  ],
  news: [
    require('../../../images/tabBar/icon_48_news_sel.png'),
    require('../../../images/tabBar/icon_48_news_nor.png'),
  ],
  study: [
    require('../../../images/tabBar/icon_48_study_sel.png'),
    require('../../../images/tabBar/icon_48_study_nor.png'),
  ],
  activity: [
    require('../../../images/tabBar/icon_48_activity_sel.png'),
    require('../../../images/tabBar/icon_48_activity_nor.png'),
  ],
  party: [
    require('../../../images/tabBar/icon_48_party_sel.png'),
    require('../../../images/tabBar/icon_48_party_nor.png'),
  ],
  interaction: [
    require('../../../images/tabBar/icon_48_Interaction_sel.png'),
    require('../../../images/tabBar/icon_48_Interaction_nor.png'),
  ],
  personal: [
    require('../../../images/tabBar/icon_48_personal_sel.png'),
    require('../../../images/tabBar/icon_48_personal_nor.png'),
  ],
} satisfies Record<string, ImageSourcePropType[]>;

const options = (title: string, icon: keyof typeof icons, dot?: (unread: UnreadMap) => boolean) => ({
  title,
  tabBarIcon: (focused: boolean) => icons[icon][focused ? 0 : 1]!,
  dot,
});

/** Of these the server picks, and says in which order they stand. */
const candidates: HomeTab[] = [
  {
    path: 'home',
    screen: lazyPage(() => require('./pages/V20HomePage')),
    navigationOptions: options('首页', 'home'),
  },
  {
    path: 'newsPage',
    menuKey: 'APP_MENU_KEY_NEWS',
    screen: lazyPage(() => require('../news/pages/Information')),
    navigationOptions: options('资讯', 'news'),
  },
  { path: 'learn', screen: ComingTab, navigationOptions: options('学习', 'study') },
  {
    path: 'service',
    screen: ComingTab,
    navigationOptions: options('活动', 'activity', (unread) => !!getBadge(unread)),
  },
  { path: 'group', screen: ComingTab, navigationOptions: options('党务', 'party') },
];

/** Servers before 2.0.0 have no say. */
const fixed: HomeTab[] = [
  { screen: lazyPage(() => require('./pages/FirstPage')), navigationOptions: options('首页', 'home') },
  { path: 'study', screen: ComingTab, navigationOptions: options('学习', 'study') },
  { path: 'partySpirit', screen: ComingTab, navigationOptions: options('党务', 'party') },
  {
    path: 'interaction',
    screen: lazyPage(() => require('../legacyTab/pages/Interaction')),
    navigationOptions: options(
      '互动',
      'interaction',
      (unread) => !!unread.TOPIC_CODE_HSFX || !!unread.TOPIC_CODE_RS_DISCUSS,
    ),
  },
  { path: 'mine', screen: Mine, navigationOptions: options('我的', 'personal') },
];

export const tabsFor = (menus: ServerResource[]): HomeTab[] =>
  ServerVersion.compatible_2_0_0()
    ? menus.flatMap(({ resPath }) => candidates.find((tab) => tab.path === resPath) ?? [])
    : fixed;
