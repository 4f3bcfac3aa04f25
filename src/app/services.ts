import { startSession } from '../container/mine/session';
import { AppManager } from '../life/AppManager';
import { PushManager } from '../messaging/PushManager';
import { store } from '../store/store';
import { titleTasks } from './titles';

/** What works from the start, before anybody is signed in. */
export function startServices(): void {
  store.addAsyncSaga({ root: titleTasks });
  startSession();
  AppManager.init();
  PushManager.init();
}
