import type { Reducer } from 'redux';
import * as types from './actions';
import type { AsyncAction, DataAction } from './actions';

export interface ImageViewerData {
  images: { url?: string; path?: string }[];
  index: number;
  show?: boolean;
}

export interface StatusBarState {
  barStyle: 'light-content' | 'dark-content' | 'default';
  hidden: boolean;
}

/** What is unread under one menu key. "RED_COUNT" shows the number, any other type a dot. */
export interface UnreadEntry {
  count?: number;
  showType?: string;
  resourceType?: string;
  resPath?: string;
  /** Below server 1.9.0: what was counted. */
  content?: unknown[];
  /** Only at the share circle's own key: its new comments and likes. */
  data?: Record<string, any>[];
}
export type UnreadMap = Record<string, UnreadEntry | undefined>;

export interface PartySpiritTitles {
  PartySpiritIndex?: string;
  PartySpiritAnalyse?: string;
  PartySpiritRadar?: string;
  PartySpiritTrend?: string;
  PartySpiritPmote?: string;
  PartySpiritCheck?: string;
}

/**
 * Everything the pages share. A feature area adds its slices by declaring them:
 * `declare module '~/store/state' { interface RootState { myMes: UserProfile } }`.
 */
export interface RootState {
  /** null until the stored token has been read, "" when signed out. */
  token: string | null;
  imageViewerData: ImageViewerData;
  statusBar: StatusBarState;
  unreadMessage: UnreadMap;
  badgeCount: number;
  partySpiritTitle: PartySpiritTitles;
  user: { name: string };
  toast: string;
  toastShow: boolean;
  totalNumberOfComments: Record<string, never>;
}

const statusBar: StatusBarState = { barStyle: 'light-content', hidden: false };

const titles: Required<PartySpiritTitles> = {
  PartySpiritIndex: '党建执行指数',
  PartySpiritAnalyse: '党建指数分析',
  PartySpiritRadar: '党建指数图',
  PartySpiritTrend: '党建指数趋势图',
  PartySpiritPmote: '党员提升',
  PartySpiritCheck: '党员体检',
};

/** What a page reads: customers may set only some of them. */
export const titleOf =
  (name: keyof PartySpiritTitles) =>
  ({ partySpiritTitle }: RootState): string =>
    partySpiritTitle[name] || titles[name];

/** A slice that takes the `data` of one action type as its whole new value. */
export const replacedBy =
  <T>(type: string, initial: T): Reducer<T, any> =>
  (value = initial, action: DataAction<T>) =>
    action.type === type ? (action.data as T) : value;

const listReplacedBy =
  <T>(type: string): Reducer<T[], any> =>
  (value = [], action: DataAction<T[] | null>) =>
    action.type === type ? (action.data ?? []) : value;

const fixed =
  <T>(initial: T): Reducer<T, any> =>
  (value = initial) =>
    value;

export const rootSlices: { [K in keyof RootState]?: Reducer<any, any> } = {
  token: (value: string | null = null, action: DataAction<string>) => {
    if (action.type === types.SAVE_TOKEN) return action.data ?? '';
    return action.type === types.RM_TOKEN ? '' : value;
  },
  nav: replacedBy(types.SAVE_NAV, {}),
  imageViewerData: (value: ImageViewerData = { images: [], index: 0, show: false }, action: AsyncAction) =>
    action.type === types.SET_IMAGES_OBJECT ? action.param : value,
  statusBar: (value: StatusBarState = statusBar, action: DataAction) =>
    action.type === types.CHANGE_STATUSBAR ? { ...statusBar, ...action.data } : value,
  unreadMessage: replacedBy(types.UPDATE_UNREAD_MESSAGE, {}),
  badgeCount: replacedBy(types.UPDATE_BADGE_COUNT, 0),
  partySpiritTitle: replacedBy(types.GET_PARTY_SPIRIT_TITLE_SUCCESS, titles),
  menus: listReplacedBy(types.GET_MENUS_SUCCESS),
  learnMenus: listReplacedBy(types.GET_LEARN_MENUS_SUCCESS),
  groupMenus: listReplacedBy(types.GET_GROUP_MENUS_SUCCESS),
  interactionMenus: listReplacedBy(types.GET_INTERACTION_MENUS_SUCCESS),
  myMenus: listReplacedBy(types.GET_MY_MENUS_SUCCESS),
  serviceMenus: listReplacedBy(types.GET_SERVICE_MENUS_SUCCESS),
  menuAlias: replacedBy(types.SET_MENU_ALIAS, {}),
  user: fixed({ name: 'hello' }),
  toast: fixed(''),
  toastShow: fixed(false),
  totalNumberOfComments: fixed({}),
};
