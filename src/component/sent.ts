import { Keyboard } from 'react-native';
import { failureText, isRefusal, RequestError } from '~/core/request/failure';
import { noteSent } from '~/core/tapGuard';
import type { PageNavigation } from '~/navigation/navigation.types';
import { topPage } from '~/navigation/topPage';
import { isHeldBack } from './isHeldBack';
import { Toast } from './LGWidget/Toast';
import { ask } from './popups/ask';

/** What is on its way, with the page that sends it. */
const underWay = new Set<{ page?: PageNavigation }>();

/** Whether a page that is still there waits for what it has sent. */
export const isSending = (): boolean => [...underWay].some(({ page }) => !page || page.isOpen());

/** Whether anything of the user's is on its way, also what has a mask alone, such as a payment. */
export const isSubmitting = (): boolean => Toast.isSending() || isSending();

/** What was new and sent last without a clear answer, by its page or the word for it: it may be there already. */
const unclear = new Set<string | undefined>();

const mayRepeat = () =>
  new Promise<boolean>((resolve) => {
    const answers = [
      { text: '取消', style: 'cancel' as const, onPress: () => resolve(false) },
      { text: '再次提交', onPress: () => resolve(true) },
    ];
    // The phone takes it away for another dialog.
    const options = { onDismiss: () => resolve(false) };
    const text = '上次提交没有收到回复，可能已经成功。再次提交可能会重复。';
    if (!ask('是否再次提交？', text, answers, options)) resolve(false);
  });

interface Sending {
  /**
   * Sent again it would be there twice: after a try without a clear answer the user is asked first. A page that sends
   * things about several others has a word for each.
   */
  isNew?: boolean | string;
  /** It was written in a popup that lives as long as the keyboard, and is needed until all has arrived. */
  keepsKeyboard?: boolean;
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
 * Without words to wait with, no mask comes: the page can be used meanwhile. A tap on what came under the finger just
 * before sends nothing, see `isHeldBack`.
 *
 * What belongs to the step, such as uploading first or loading the record again, stands in `send`. The button whose
 * handler returns this is deaf meanwhile.
 */
export async function sent(
  waiting: string | undefined,
  send: () => Promise<unknown>,
  done?: string,
  {
    isNew = false,
    keepsKeyboard = false,
    seconds,
    onFailure = (error) => Toast.fail(failureText(error)),
    onRefusal,
  }: Sending = {},
): Promise<boolean> {
  if (isHeldBack()) return false;
  const page = topPage();
  const key = typeof isNew === 'string' ? isNew : page?.state.key;
  if (isNew && unclear.has(key) && !(await mayRepeat())) return false;
  /** Who has left has taken the mask along: the one that stands now is another's. */
  const unmask = () => waiting !== undefined && (!page || page.isOpen()) && Toast.leave();
  if (!keepsKeyboard) Keyboard.dismiss();
  if (waiting !== undefined) Toast.loading(waiting);
  const run = { page };
  underWay.add(run);
  try {
    await send();
    if (isNew) unclear.delete(key);
  } catch (error) {
    if (isNew && error instanceof RequestError) unclear[error.isUnclear ? 'add' : 'delete'](key);
    unmask();
    noteSent(); // what is read again below may move up under the finger meanwhile
    await onFailure(error);
    if (isRefusal(error)) await onRefusal?.();
    return false;
  } finally {
    underWay.delete(run);
    noteSent();
  }
  if (done) Toast.success(done, seconds);
  else unmask();
  return true;
}
