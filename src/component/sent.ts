import { Keyboard } from 'react-native';
import { failureText, isRefusal } from '~/core/request/failure';
import type { PageNavigation } from '~/navigation/navigation.types';
import { topPage } from '~/navigation/topPage';
import { Toast } from './LGWidget/Toast';

/** What is on its way, with the page that sends it. */
const underWay = new Set<{ page?: PageNavigation }>();

/** Whether a page that is still there waits for what it has sent. */
export const isSending = (): boolean => [...underWay].some(({ page }) => !page || page.isOpen());

interface Sending {
  /** How long the success is told, in seconds. */
  seconds?: number;
  /** In place of telling the failure. */
  onFailure?: (error: unknown) => unknown;
  /**
   * After the server's own "no" has been told: often somebody else was faster, and the page shows what no longer holds.
   * For the `renew` of its record.
   */
  onRefusal?: () => unknown;
}

/**
 * Sends something under a loading mask, tells how it went, and answers whether the server has taken it:
 * `if (await sent('正在发布...', () => addActivity(body), '发布成功！')) leave();`
 *
 * Without words to wait with, no mask comes: the page can be used meanwhile.
 *
 * What belongs to the step, such as uploading first or loading the record again, stands in `send`. The button whose
 * handler returns this is deaf meanwhile.
 */
export async function sent(
  waiting: string | undefined,
  send: () => Promise<unknown>,
  done?: string,
  { seconds, onFailure = (error) => Toast.fail(failureText(error)), onRefusal }: Sending = {},
): Promise<boolean> {
  const page = topPage();
  /** Who has left has taken the mask along: the one that stands now is another's. */
  const unmask = () => waiting !== undefined && (!page || page.isOpen()) && Toast.leave();
  Keyboard.dismiss();
  if (waiting !== undefined) Toast.loading(waiting);
  const run = { page };
  underWay.add(run);
  try {
    await send();
  } catch (error) {
    unmask();
    await onFailure(error);
    if (isRefusal(error)) await onRefusal?.();
    return false;
  } finally {
    underWay.delete(run);
  }
  if (done) Toast.success(done, seconds);
  else unmask();
  return true;
}
