import { quietly } from '~/core/quietly';
import { number } from '~/core/request/fields';
import { pushService } from '~/platform/pushService';
import { loadData, UPDATE_BADGE_COUNT } from '~/store/actions';
import { store } from '~/store/store';
import { getNoticeCount } from './api';

const setBadge = quietly(pushService.setBadge);

/** Answers with the number of unread notices; when the server can't be asked, with the one at the app's icon. */
export async function getBadgeCount(): Promise<number> {
  const { badgeCount } = store.getState();
  const publish = (count: number) => void store.dispatch(loadData(UPDATE_BADGE_COUNT, count));
  try {
    const count = number(await getNoticeCount()) ?? 0;
    publish(count);
    setBadge(count);
    return count;
  } catch {
    const count = await pushService.getBadge().catch(() => badgeCount);
    publish(count);
    return count;
  }
}

/** The icon outlives the login, and would tell the next user what the last one had not read. */
export const clearBadgeCount = (): void => setBadge(0);
