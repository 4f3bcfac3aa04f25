import { md5 } from '../core/ciphers';
import { getConfig } from '../core/environment';
import { jsonRecord } from '../core/jsonRecord';
import { quietly } from '../core/quietly';
import { deviceInfo } from '../platform/deviceInfo';
import { pushService } from '../platform/pushService';
import type { PushTapPayload } from '../platform/pushService.types';
import { clearBadgeCount, getBadgeCount } from '../service/menus/badgeCount';
import { MenuManager } from '../service/menus/MenuManager';
import { PageRegistry } from '../service/menus/PageRegistry';
import * as unread from '../service/menus/unread';
import { store } from '../store/store';
import { associateDevice, readAllNotices, readNotice } from './api';
import { itemOf } from './frames';

/** The login that this phone was untied from last. */
let untiedFrom = '';

async function registerNotification(userId: string): Promise<void> {
  untiedFrom = '';
  const { cid } = getConfig();
  const { token } = store.getState();
  const { appVersion } = deviceInfo;
  pushService.setTags([cid, String(userId), md5(appVersion), appVersion]);
  pushService.setAlias(md5(cid + userId));
  const registrationId = await pushService.getRegistrationId();
  const associate = async () => {
    const stillSignedIn = store.getState().token === token && untiedFrom !== token;
    if (registrationId && stillSignedIn) await associateDevice({ registrationId, type: 0, userId });
  };
  await associate().catch(associate); // no call to a meeting rings without it
}

/**
 * The leaving user's login goes along, since the store may hold none any more. Whoever ends the login at the server
 * comes first; what follows then has nothing left to do.
 */
async function removeRegisterNotification(userId: string | undefined, token: string): Promise<void> {
  if (token && token === untiedFrom) return;
  untiedFrom = token;
  const { appVersion } = deviceInfo;
  pushService.setTags([getConfig().cid, md5(appVersion), appVersion]);
  pushService.deleteAlias();
  const registrationId = await pushService.getRegistrationId();
  if (registrationId) await associateDevice({ registrationId, type: 1, userId }, token);
}

/** Opens the page that a notification is about, with the home page below it. */
function openNotification({ alertContent, extras }: PushTapPayload): void {
  if (!store.getState().token) return;
  const params = jsonRecord(extras) ?? {};
  const { id = '', content = '' } = jsonRecord(params.extras) ?? {};
  const page = PageRegistry.getPageByPath(params.routeName) ?? PageRegistry.getPageByPath('NotificationDetail')!;
  const title = MenuManager.getAlias()[page.pageKey];
  PageRegistry.jumpForDetail(page, { id, title, content: content || alertContent || '' });
}

let listens = false;

/** A notice as the socket delivers it, or as the notification centre lists it. */
interface Notice {
  id: string;
  topicCode?: string;
  topicId?: string;
  intro?: string;
}

async function openMessage(notice: Notice): Promise<void> {
  const { id, topicCode, topicId = topicCode } = notice;
  await readNotice(id);
  await unread.forget(topicId, itemOf(notice));
  await unread.recount();
}

async function readAll(): Promise<void> {
  await readAllNotices();
  await unread.forgetNotices();
  PushManager.recount();
}

/** Counts and announces what is new for the signed-in user, and opens what the user taps among it. */
export const PushManager = {
  /** Shows the last known badges; once, when the app starts. */
  init: quietly(unread.init),
  registerNotification: quietly(registerNotification),
  /** Never fails. */
  removeRegisterNotification: (userId: string | undefined, token: string): Promise<void> =>
    removeRegisterNotification(userId, token).catch(() => {}),
  receiveNotification: quietly(() => {
    if (!listens) pushService.onOpened(quietly(openNotification));
    listens = true;
    pushService.scriptLoaded();
  }),
  removeNotification: quietly(() => pushService.scriptUnloaded()),
  /** Whoever opens a notice has read it. */
  openMessage: quietly(openMessage),
  /** Fails when the server doesn't agree. */
  readAll,
  getBadgeCount,
  /** Counts the bell and the tiles; after whatever was read, and when the app was away. */
  recount: quietly(unread.recount),
  updateMenuBadgeCount: quietly(unread.updateMenuBadgeCount),
  addNewUnread: quietly(unread.addNewUnread),
  clearMenuBadge: unread.clearMenuBadge,
  removeMenuBadge(): void {
    unread.removeMenuBadge();
    clearBadgeCount();
  },
};
