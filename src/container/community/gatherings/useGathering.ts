import { useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { useRecord } from '~/component/status/useRecord';
import { failureText } from '~/core/request/failure';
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

/** What the user does there; all parts are then read again. */
export function useGathering<T extends object>({ record, load }: Part<T>, ...others: Pick<Part<unknown>, 'load'>[]) {
  const navigation = usePageNavigation();
  const [known, setKnown] = useState<{ of?: T; change?: object }>({});
  const act = async ({ waiting, done, send, change, failure }: Action): Promise<boolean> => {
    Toast.loading(waiting);
    try {
      await send();
    } catch (error) {
      Toast.fail(failure ?? failureText(error));
      return false;
    }
    setKnown({ of: record, change });
    if (navigation.isFocused()) {
      for (const part of others) void part.load(true);
      await load(true);
    }
    Toast.success(done);
    return true;
  };
  const data: Partial<T> = { ...record, ...(known.of === record && known.change) };
  return { data, act };
}
