import type { ImageSourcePropType } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { getBaseConfig, getConfig } from '~/core/environment';
import { ownStorage } from '~/core/ownStorage';
import { fields, flag } from '~/core/request/fields';
import { rowsOf } from '~/core/request/getList';
import { request } from '~/core/request/request';
import { isAppStoreUser } from '~/core/reviewMode';
import { ServerVersion } from '~/core/serverVersion';
import { storage } from '~/platform/storage';
import * as types from '~/store/actions';
import { loadData } from '~/store/actions';
import type { RootState } from '~/store/state';
import { store } from '~/store/store';
import type { MenuAliasMap, MenuEntry, MenuGroup, ServerResource } from './menu.types';
import { menuTable } from './menuTable';

export type { MenuAliasMap, MenuEntry, MenuGroup, ServerResource } from './menu.types';

export const MenuKeys = {
  tj: 'APP_MENU_KEY_COURSE',
  wk: 'APP_MENU_KEY_COURSE',
  yz: 'APP_MENU_KEY_BOOK',
  vr: 'APP_MENU_KEY_VR',
  sp: 'APP_MENU_KEY_SERIES',
  activity: 'APP_MENU_KEY_ACTIVITY',
  third: 'APP_MENU_KEY_THIRD_APP',
  redShare: 'APP_MENU_KEY_RED_SHARE',
  xxks: 'APP_MENU_KEY_LEARN_TEST',
  jdbf: 'APP_MENU_KEY_SUPPORT',
  wxy: 'APP_MENU_KEY_WXY',
} as const;

/** Marks the activity categories that can be created. */
export const MenuPaths = { createActivity: 'createActivity' } as const;

interface MenuLists {
  learn: MenuEntry[];
  group: MenuGroup[];
  interaction: MenuEntry[];
  mine: MenuEntry[];
  service: MenuEntry[];
  /** The top level as the server sent it. */
  origin: ServerResource[];
}

/** Kept for the next time the server can't be asked; serves only the customer and user that it was made for. */
interface MenuCacheRecord extends MenuLists {
  cid: string;
  userId: string | null;
}

const aliasKey = 'AppAliasKey';
const outside = 'thirdAppCollections';
/** The names that the phone kept for the customer of a login. */
let kept: { token?: string | null; names: MenuAliasMap } = { names: {} };

const getMenuByPath = (path: string): MenuEntry | undefined => menuTable.find((entry) => entry.paths.includes(path));
const getMenuKeyByPath = (path: string): string => getMenuByPath(path)?.menuKey ?? '';

/** What the customer calls its functions, as far as it is known yet. */
function getAlias(): MenuAliasMap {
  const { token, menuAlias } = store.getState();
  if (kept.token !== token) {
    const own = (kept = { token, names: {} });
    ownStorage
      .getRecord<MenuAliasMap>(aliasKey)
      .then((stored = {}) => {
        own.names = stored;
        if (own === kept) keepAliases();
      })
      .catch(() => {});
  }
  return { ...kept.names, ...menuAlias };
}

const keepAliases = () => ownStorage.save(aliasKey, JSON.stringify(getAlias()));

function setAliasForPath(path: string, name: string): void {
  const key = getMenuKeyByPath(path);
  const { menuAlias } = store.getState();
  if (!key || menuAlias[key] === name) return;
  void store.dispatch(loadData(types.SET_MENU_ALIAS, { ...menuAlias, [key]: name }));
  keepAliases();
}

function launchParams(resPath: string): Record<string, any> {
  try {
    const value: unknown = JSON.parse(resPath);
    if (value && typeof value === 'object') return value;
  } catch {
    // a plain address
  }
  return { url: resPath, domainId: 'true' };
}

const picture = (address: string | undefined, server: string): ImageSourcePropType | undefined =>
  address ? { uri: server + address } : undefined;

const toResource = fields<ServerResource>({ isThirdApp: flag, fixed: flag });

function toMenu(resource: ServerResource): MenuEntry | undefined {
  const { resPath, resName, icon, id = '', fixed, isThirdApp } = toResource(resource);
  const row = getMenuByPath(isThirdApp ? 'thirdApp' : resPath);
  if (!row) return undefined;
  const entry = { ...row, title: resName || row.title, id, fixed };
  if (isThirdApp) {
    return { ...entry, icon: picture(icon, '') ?? row.icon, menuKey: id, params: launchParams(resPath) };
  }
  if (resName) setAliasForPath(resPath, resName);
  return { ...entry, icon: picture(icon, getBaseConfig()) ?? row.icon };
}

function resourceToMenu(resource: ServerResource[]): MenuEntry[];
function resourceToMenu(resource: ServerResource): MenuEntry | undefined;
function resourceToMenu(resource: ServerResource | ServerResource[]): MenuEntry[] | MenuEntry | undefined {
  if (Array.isArray(resource))
    return rowsOf(resource)
      .map(toMenu)
      .filter((entry) => !!entry);
  return resource && typeof resource === 'object' ? toMenu(resource) : undefined;
}

function toLists(origin: ServerResource[]): MenuLists {
  const lists: MenuLists = { learn: [], group: [], interaction: [], mine: [], service: [], origin };
  const own = { learn: 'learn', interaction: 'interaction', my: 'mine', service: 'service' } as const;
  for (const { resPath, resName = '', children } of origin) {
    if (resPath === 'group') {
      for (const group of rowsOf(children)) {
        if (!group.children?.length) continue;
        lists.group.push({ title: group.resName ?? '', children: resourceToMenu(group.children) });
      }
    } else if (resPath === outside) lists.group.push({ title: resName, children: resourceToMenu(children ?? []) });
    else if (resPath in own) lists[own[resPath as keyof typeof own]] = resourceToMenu(children ?? []);
  }
  return lists;
}

function publish(lists: Partial<MenuLists>): void {
  void store.dispatch(loadData(types.GET_LEARN_MENUS_SUCCESS, lists.learn));
  void store.dispatch(loadData(types.GET_GROUP_MENUS_SUCCESS, lists.group));
  void store.dispatch(loadData(types.GET_INTERACTION_MENUS_SUCCESS, lists.interaction));
  void store.dispatch(loadData(types.GET_MY_MENUS_SUCCESS, lists.mine));
  void store.dispatch(loadData(types.GET_SERVICE_MENUS_SUCCESS, lists.service));
  void store.dispatch(loadData(types.GET_MENUS_SUCCESS, lists.origin));
}

/** The top level that stands in until the server has said what the user may do. */
let standIn: ServerResource[] | undefined;

export const areMenusKnown = ({ menus }: RootState): boolean => menus !== standIn;

/** The release whose functions the server has listed; nothing while others stand in for them. */
let listedFor: string | undefined;

/** Loads what the server lets this user do, and publishes it in the store. Never fails. */
async function init(version = '', tellsFailure = true): Promise<void> {
  listedFor = undefined;
  getAlias();
  const cacheKey = `MenusKey${version}`;
  const { cid } = getConfig();
  const userId = await storage.getItem('userId').catch(() => null);
  try {
    const { data } = await request<ServerResource[]>('/api/auth/resource', { method: 'POST' });
    if (!Array.isArray(data)) throw new Error('No resources');
    const lists = toLists(rowsOf(data).filter(({ resPath }) => resPath !== outside || !isAppStoreUser()));
    const kept: MenuCacheRecord = { ...lists, cid, userId };
    storage.save(cacheKey, JSON.stringify(kept));
    publish(lists);
    listedFor = version;
  } catch {
    const kept = await storage.getRecord<MenuCacheRecord>(cacheKey).catch(() => undefined);
    if (listedFor !== undefined) return; // the server has answered another try meanwhile
    if (kept && kept.cid === cid && kept.userId === userId) {
      // Made anew from the top level, since built-in pictures have other numbers in another script bundle.
      publish(toLists(kept.origin));
      return;
    }
    if (tellsFailure) Toast.fail('获取资源失败，使用默认资源');
    const tabs = ['home', 'newsPage', 'learn', 'service', 'group'];
    standIn = ServerVersion.compatible_2_0_0() ? tabs.map((resPath) => ({ resPath })) : [];
    publish({ origin: standIn });
  }
}

/**
 * After a start on a bad network: asks again for the release and the functions that the server has not told yet. The user
 * knows already that they did not come, and may be sending something by now, under a mask that must stay.
 */
async function catchUp(): Promise<void> {
  const version = await ServerVersion.updateServerVersion();
  if (version !== listedFor) await init(version, false);
}

/** Joins the functions that the server offers with the pages that the app has. */
export const MenuManager = {
  init,
  catchUp,
  resourceToMenu,
  getMenuByPath,
  getMenusByPath: (path: string): MenuEntry[] => menuTable.filter((entry) => entry.paths.includes(path)),
  getMenuKeyByPath,
  setAliasForPath,
  getAlias,
  /** Opens an entry's page. */
  clickMenu({ link, params, title }: MenuEntry): void {
    const { nav, myMes } = store.getState();
    if (link) nav.navigate?.(link, { ...params, title, isDZB: !!myMes?.paths?.includes('party.work') });
  },
};
