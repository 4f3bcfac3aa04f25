import { failInfoRecord, Toast } from '../component/LGWidget/Toast';
import { uuid } from '../core/ciphers';
import { Crypto } from '../core/crypto';
import { getCidValue, setCidValue } from '../core/customerValues';
import {
  getConfig,
  getConfigFromStorage,
  isResign,
  isTestEnvironment,
  setConfig,
  setConfigFromStorage,
  type AppConfig,
} from '../core/environment';
import { ownStorage } from '../core/ownStorage';
import type { LoginResult, UserProfile } from '../core/profile';
import { GET_MY_MESSAGE, getSignedInUser, getStoredProfile } from '../core/profile';
import { ExceptionReporter } from '../core/request/ExceptionReporter';
import { getData } from '../core/request/getList';
import { networkRecord, onLoginExpired, request, type RequestError } from '../core/request/request';
import { isAppStoreUser, raiseReviewFlag } from '../core/reviewMode';
import { settings } from '../core/settings';
import { chatListKey } from '../messaging/chatList';
import { ImManager } from '../messaging/ImManager';
import { PushManager } from '../messaging/PushManager';
import { socketStore } from '../messaging/socketStore';
import { clearCookies } from '../platform/cookies';
import { storage } from '../platform/storage';
import * as types from '../store/actions';
import { loadAsync, loadData } from '../store/actions';
import { store } from '../store/store';
import { loginExpired } from './loginExpired';
import { removeSplash } from './splash';
import { appUpdateJSBundle, updateApp } from './updates';

/** One for each run of the app; the update server tells its askers apart by it. */
let clientUniqueCode: string | undefined;
let compulsoryAuth: boolean | undefined;

interface Lookup {
  success: boolean;
  server?: string;
  im?: string;
}

function readAnswer(text: string): unknown {
  try {
    return JSON.parse(Crypto.OCDecrypt(text));
  } catch (error) {
    throw new Error('网络异常，请稍后重试', { cause: error });
  }
}

async function lookUp(cid: string): Promise<AppConfig> {
  try {
    clientUniqueCode ??= uuid();
    const question = JSON.stringify({ cid, time: Date.now(), clientUniqueCode });
    const answer = (await request(`${getConfig().updateServer}/Ostrel/v1/app/upgrade/server/codec`, {
      method: 'POST',
      query: { input: Crypto.OCEncryp(question) },
      timeout: 5000,
      transformer: readAnswer,
    })) as unknown as Lookup;
    if (!/^https?:\/\/[^/]/.test(answer.server ?? '')) throw new Error('服务器地址无效，请联系管理员');
    setConfig({ ...getConfig(), server: answer.server!, im: answer.im ?? '', cid });
    return getConfig();
  } catch (error) {
    const known = await setConfigFromStorage(cid);
    if (known) return known;
    const mark = (error as RequestError).res?.mark;
    if (mark) throw new Error(mark === '找不到目标' ? '客户号不存在' : mark, { cause: error });
    throw error;
  } finally {
    Toast.hide();
  }
}

/** Finds the customer's addresses: for the number given, else for the build's customer, else for the last one found. */
async function appUpdateServerByCid(cid?: string): Promise<AppConfig> {
  const wanted = cid || (isResign() ? getConfig().cid : (await getConfigFromStorage()).cid);
  if (!wanted) throw new Error('客户号不能为空');
  return lookUp(wanted);
}

/** Signs the last user in again, if the token was kept. */
async function appDidLaunch(): Promise<void> {
  const token = await storage.getItem('token');
  if (token) {
    void store.dispatch(loadData(types.SAVE_TOKEN, token));
    void store.dispatch(loadAsync(GET_MY_MESSAGE));
    const user = (await getStoredProfile()) ?? (await getSignedInUser());
    if (user.id) userLogin(user as UserProfile, true);
  } else {
    void store.dispatch(loadData(types.RM_TOKEN));
  }
  updateApp(true).catch(() => {});
}

/** Runs each step by itself, so that one that fails keeps none of the others from running. */
function runAll(...steps: (() => unknown)[]): void {
  for (const step of steps) {
    try {
      Promise.resolve(step()).catch(() => {});
    } catch (error) {
      console.error(error);
    }
  }
}

function userLogin(user: LoginResult | UserProfile, _isAutoLogin: boolean): void {
  const { cid } = getConfig();
  const review = settings.reviewAccount;
  if (review && review.userName === user.userName && review.cid === cid) raiseReviewFlag();
  runAll(
    () => socketStore.init(),
    () => PushManager.registerNotification(user.id),
    () => PushManager.updateMenuBadgeCount(),
    () => ExceptionReporter.setTag(user.id, cid),
    isCompulsoryAuth,
    () => ownStorage.getItem(chatListKey(user.id)), // kept by an earlier version, it is this customer's from now on
  );
}

function userLogout(): void {
  const { token, myMes } = store.getState();
  runAll(
    () => store.dispatch(loadData(types.RM_TOKEN)),
    () => storage.remove('token', 'imfRecommendList', 'userId', 'userAvatar', 'loginName', 'userName', 'lastUpdateDay'),
    () => PushManager.removeRegisterNotification(myMes.id, token ?? ''),
    () => ImManager.logout(),
    () => socketStore.logout(),
    () => PushManager.removeMenuBadge(),
    removeSplash,
    forgetRecords,
    clearCookies,
  );
}

/** The next user has no business with what this one's diagnostics show. */
function forgetRecords(): void {
  networkRecord.length = 0;
  failInfoRecord.length = 0;
}

/** Whether the customer demands compulsory authentication; asked once, answered from memory afterwards. */
async function isCompulsoryAuth(): Promise<boolean> {
  if (compulsoryAuth !== undefined) return compulsoryAuth;
  try {
    const data = await getData<boolean>('/api/auth/compulsory/auth');
    compulsoryAuth = !!data;
    return compulsoryAuth;
  } catch {
    return false;
  }
}

const userKey = (key: string) => `${store.getState().myMes.id}&${key}`;

/** Carries the app through its life: finding the customer's server, launch, sign-in and sign-out. */
export const AppManager = {
  /** Once, when the app starts. */
  init: (): void => onLoginExpired(() => loginExpired(userLogout)),
  appUpdateServerByCid,
  appDidLaunch,
  userLogin,
  userLogout,
  isCompulsoryAuth,
  isAppStoreUser,
  isTestEnvironment,
  /** The signed-in user's own values in the key-value store. */
  setUserStorage(key: string, value: string, done?: (error?: Error | null) => void): Promise<void> {
    const writing = ownStorage.setItem(userKey(key), value);
    if (done) writing.then(() => done(null), done);
    return writing;
  },
  getUserStorage(key: string, done?: (error?: Error | null, value?: string | null) => void): Promise<string | null> {
    const reading = ownStorage.getItem(userKey(key));
    if (done) reading.then((value) => done(null, value), done);
    return reading;
  },
  setCidValue,
  getCidValue,
  updateApp,
  appUpdateJSBundle,
};
