import { startSession } from '../container/mine/session';
import { bringEarlierBooks } from '../container/study/books/earlierBooks';
import { AppManager } from '../life/AppManager';
import { PushManager } from '../messaging/PushManager';
import { store } from '../store/store';
import { titleTasks } from './titles';

/** So long the start has the phone to itself. */
const settling = 5000;

/** What works from the start, before anybody is signed in. */
export function startServices(): void {
  store.addAsyncSaga({ root: titleTasks });
  startSession();
  AppManager.init();
  PushManager.init();
  // Not only when a book is opened: whoever finds the phone's store full can't sign in.
  setTimeout(() => void bringEarlierBooks(), settling);
}
