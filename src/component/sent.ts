import { Keyboard } from 'react-native';
import { failureText, isRefusal } from '~/core/request/failure';
import { Toast } from './LGWidget/Toast';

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
 * What belongs to the step, such as uploading first or loading the record again, stands in `send`. The button whose
 * handler returns this is deaf meanwhile.
 */
export async function sent(
  waiting: string,
  send: () => Promise<unknown>,
  done?: string,
  { seconds, onFailure = (error) => Toast.fail(failureText(error)), onRefusal }: Sending = {},
): Promise<boolean> {
  Keyboard.dismiss();
  Toast.loading(waiting);
  try {
    await send();
  } catch (error) {
    Toast.leave();
    await onFailure(error);
    if (isRefusal(error)) await onRefusal?.();
    return false;
  }
  if (done) Toast.success(done, seconds);
  else Toast.leave();
  return true;
}
