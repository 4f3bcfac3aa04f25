import { ComingPage } from '~/component/status/ComingPage';
import { getBadge } from '~/container/community/tab/badge';
import { ServerVersion } from '~/core/serverVersion';
import type { Page } from '~/navigation/navigation.types';
import { getTab } from '~/navigation/registry';
import type { ServerResource } from '~/service/menus/menu.types';
import type { UnreadMap } from '~/store/state';

interface TabRow {
  /** The name under which an area registers the page. */
  tab: string;
  /** The server's resource that selects the tab. */
  path?: string;
  /** `goToPage` finds the tab by it. */
  menuKey?: string;
  navigationOptions: {
    title: string;
    /** A sign of the icon font. */
    tabBarIcon: (focused: boolean) => string;
    dot?: (unread: UnreadMap) => boolean;
  };
}

export interface HomeTab extends TabRow {
  /** Tells it from all others, wherever it stands. */
  key: string;
  screen: Page;
}

/** Chosen, and not. */
const icons = {
  home: ['houseFilled', 'house'],
  news: ['newspaperFilled', 'newspaper'],
  study: ['study2', 'study'],
  activity: ['ZTDR', 'activity'],
  party: ['starFilled', 'star'],
  interaction: ['DXZH', 'chats'],
  personal: ['mineFilled', 'mine'],
} satisfies Record<string, [string, string]>;

const options = (title: string, icon: keyof typeof icons, dot?: (unread: UnreadMap) => boolean) => ({
  title,
  tabBarIcon: (focused: boolean) => icons[icon][focused ? 0 : 1]!,
  dot,
});

/** Of these the server picks, and says in which order they stand. */
const candidates: TabRow[] = [
  {
    path: 'home',
    tab: 'V20HomePage',
    navigationOptions: options('首页', 'home'),
  },
  {
    path: 'newsPage',
    menuKey: 'APP_MENU_KEY_NEWS',
    tab: 'Information',
    navigationOptions: options('资讯', 'news'),
  },
  { path: 'learn', tab: 'V20LearnTab', navigationOptions: options('学习', 'study') },
  {
    path: 'service',
    tab: 'ServiceTab',
    navigationOptions: options('活动', 'activity', (unread) => !!getBadge(unread)),
  },
  { path: 'group', tab: 'GroupTab', navigationOptions: options('党务', 'party') },
];

/** Servers before 2.0.0 have no say. */
const fixed: TabRow[] = [
  { tab: 'FirstPage', navigationOptions: options('首页', 'home') },
  { path: 'study', tab: 'Study', navigationOptions: options('学习', 'study') },
  { path: 'partySpirit', tab: 'GroupTab', navigationOptions: options('党务', 'party') },
  {
    path: 'interaction',
    tab: 'Interaction',
    navigationOptions: options(
      '互动',
      'interaction',
      (unread) => !!unread.TOPIC_CODE_HSFX || !!unread.TOPIC_CODE_RS_DISCUSS,
    ),
  },
  { path: 'mine', tab: 'Mine', navigationOptions: options('我的', 'personal') },
];

export function tabsFor(menus: ServerResource[]): HomeTab[] {
  const rows = ServerVersion.compatible_2_0_0()
    ? menus.flatMap(({ resPath }) => candidates.find(({ path }) => path === resPath) ?? [])
    : fixed;
  return rows.map((row, place) => {
    const isFirst = rows.indexOf(row) === place; // the server may name one twice
    return { ...row, key: isFirst ? row.tab : `${row.tab} ${place}`, screen: getTab(row.tab) ?? ComingPage };
  });
}
