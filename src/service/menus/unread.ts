import { jsonRecord } from '~/core/jsonRecord';
import { quietly } from '~/core/quietly';
import { rowsOf } from '~/core/request/getList';
import { ServerVersion } from '~/core/serverVersion';
import { storage } from '~/platform/storage';
import { loadData, UPDATE_UNREAD_MESSAGE } from '~/store/actions';
import type { UnreadMap } from '~/store/state';
import { store } from '~/store/store';
import { clearUnreadCount, getShareNews, getUnreadCounts, type ShareNewsGroup } from './api';
import { getBadgeCount } from './badgeCount';
import { MenuManager } from './MenuManager';

const storageKey = 'v1.9.0@@app/UNREAD_MESSAGE';

/** What this phone counted itself, for servers that don't count. Begins with the map that was shown last. */
let held: Promise<UnreadMap> | undefined;

const _getUnreadMessage = (): Promise<UnreadMap> =>
  (held ??= storage
    .getRecord<UnreadMap>(storageKey)
    .catch(() => undefined)
    .then((stored) => (stored && typeof stored === 'object' ? stored : {})));

const serverCounts = () => ServerVersion.serverIsGreaterThanOrEqualTo('1.9.0');

const menuKeyOf = (path: string | undefined) => MenuManager.getMenuKeyByPath(path ?? '');

const show = (map: UnreadMap) => void store.dispatch(loadData(UPDATE_UNREAD_MESSAGE, { ...map }));

function publish(map: UnreadMap): void {
  show(map);
  storage.save(storageKey, JSON.stringify(map));
}

const shareNews = (groups: ShareNewsGroup[]) =>
  groups.flatMap(({ key, result }) =>
    rowsOf(result).flatMap((text) => {
      const news = jsonRecord(text);
      return news ? [{ ...news, type: key }] : [];
    }),
  );

let asked = 0;
let answered = 0;

async function publishServerCounts(): Promise<void> {
  const turn = ++asked;
  /** A newer count is shown already. */
  const isLate = () => turn < answered;
  const { data } = await getUnreadCounts();
  if (!Array.isArray(data) || isLate()) return;
  const map: UnreadMap = {};
  for (const entry of data) {
    if (entry.count !== 0) map[menuKeyOf(entry.resPath) || String(entry.resourceType)] = entry;
  }
  const count = (map.REDSHARE_DISCUSS?.count ?? 0) + (map.REDSHARE_ZAN?.count ?? 0);
  if (count) {
    try {
      const news = shareNews((await getShareNews()).data ?? []);
      map.APP_CUSTOM_REA_SHARE_DISCUSS_AND_PRAISE = { count, data: news };
    } catch {
      // the other badges are right without it
    }
  }
  if (isLate()) return;
  answered = turn;
  publish(map);
}

async function publishHeld(): Promise<void> {
  const source = _getUnreadMessage();
  const map = await source;
  if (source === held) publish(map); // else everything was cleared meanwhile
}

/** Settles once the newest count of this login has. */
let counting = Promise.resolve();

export function updateMenuBadgeCount(): Promise<void> {
  if (!serverCounts()) return publishHeld();
  const run = publishServerCounts();
  counting = run.catch(() => {});
  return run;
}

export async function addNewUnread(code: string, item: unknown): Promise<void> {
  const key = menuKeyOf(code) || code;
  if (!key) return;
  const map = await _getUnreadMessage();
  const content = [...(map[key]?.content ?? []), item];
  map[key] = { showType: 'RED_POINT', ...map[key], content, count: content.length };
  await updateMenuBadgeCount();
}

/** After something was read: the bell counts it, and so do the tiles. */
export const recount = () => Promise.all([getBadgeCount(), updateMenuBadgeCount()]);

/** One of the items that this phone counted was read. */
export async function forget(code: string | undefined, item: unknown): Promise<void> {
  if (serverCounts() || !code) return;
  const key = menuKeyOf(code) || code;
  const map = await _getUnreadMessage();
  const content = [...(map[key]?.content ?? [])];
  const place = content.indexOf(item);
  if (place < 0) return;
  content.splice(place, 1);
  if (content.length) map[key] = { ...map[key], content, count: content.length };
  else delete map[key];
}

/** What the share circle and its boards tell is no notice. */
const circleKeys = [
  'TOPIC_CODE_RS_DISCUSS',
  'TOPIC_CODE_RS_PRAISE',
  'APP_MENU_KEY_RED_SHARE',
  'APP_MENU_KEY_SUPPORT',
  'APP_MENU_KEY_VOLUNTEERS',
];

/** All notices were read, those too that this phone counted. */
export async function forgetNotices(): Promise<void> {
  if (serverCounts()) return;
  const map = await _getUnreadMessage();
  for (const key of Object.keys(map)) if (!circleKeys.includes(key)) delete map[key];
}

async function clear(key: string): Promise<void> {
  if (!serverCounts()) {
    delete (await _getUnreadMessage())[key];
    return updateMenuBadgeCount();
  }
  const entryOf = () => store.getState().unreadMessage[key];
  if (!entryOf()) await counting; // a page may be opened before it is known what is new there
  const entry = entryOf();
  if (!entry) return undefined;
  await clearUnreadCount(entry.resourceType);
  await recount();
}

/** Marks as read what is new under a menu key. */
export const clearMenuBadge = quietly(clear);

export function removeMenuBadge(): void {
  held = Promise.resolve({});
  counting = Promise.resolve();
  publish({});
}

/** Shows the last known badges at once when the app starts. */
export async function init(): Promise<void> {
  const source = _getUnreadMessage();
  const map = await source;
  if (source === held && Object.keys(map).length) show(map);
}
