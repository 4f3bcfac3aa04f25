import { useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import { useRecord } from '~/component/status/useRecord';
import { untilRead, wait } from '~/core/wait';
import { usePageNavigation } from '~/navigation/PageContext';

/**
 * A service or an activity on its page, or what stands there beside it: read as the page opens and whenever it is seen
 * again. Each comes, and fails, for itself; few requests run at once, so the record itself goes first.
 */
export const usePart = <T>(ask: () => Promise<T>) => useRecord(ask, { onFailure() {}, renewsOnReturn: true });
type Part<T> = ReturnType<typeof usePart<T>>;

interface Action {
  /** Shown while it is being sent, and when it worked. */
  waiting: string;
  done: string;
  send: () => Promise<unknown>;
  /** Known to have changed, whether or not the page can be read again. */
  change?: object;
  /** In place of what the server says. */
  failure?: string;
}

/** Of a comment: those below it have moved up before the user is told. */
export const removal = (remove: () => Promise<unknown>, comments: Pick<Part<unknown>, 'load'>): Action => ({
  waiting: '正在删除',
  send: () => remove().then(() => untilRead(comments.load(true))),
  done: '删除成功',
  failure: '删除失败',
});

/** What the user does there; all parts are then read again. */
export function useGathering<T extends object>({ record, load }: Part<T>, ...others: Pick<Part<unknown>, 'load'>[]) {
  const navigation = usePageNavigation();
  const [known, setKnown] = useState<{ of?: T; change?: object }>({});
  const renew = async () => {
    if (!navigation.isFocused()) return; // it is asked for again anyway
    const own = load(true);
    const rest = Promise.all(others.map((part) => part.load(true)));
    await own;
    await Promise.race([rest, wait(1000)]); // comments that moved up later would do so under the finger
  };
  const act = ({ waiting, done, send, change, failure }: Action): Promise<boolean> => {
    const sendAndShow = async () => {
      await send();
      setKnown({ of: record, change });
      await renew();
    };
    const onFailure = failure ? () => Toast.fail(failure) : undefined;
    return sent(waiting, sendAndShow, done, { onFailure, onRefusal: renew });
  };
  const data: Partial<T> = { ...record, ...(known.of === record && known.change) };
  return { data, act };
}
