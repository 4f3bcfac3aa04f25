import { useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { useRecord } from '~/component/status/useRecord';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';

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

/** A service or an activity on its page: read as it opens, whenever it is seen again, and after what the user does there. */
export function useGathering<T extends object>(ask: () => Promise<T>) {
  const navigation = usePageNavigation();
  const { record, view, load } = useRecord(ask, { onFailure() {}, renewsOnReturn: true });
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
    if (navigation.isFocused()) await load(true);
    Toast.success(done);
    return true;
  };
  const data: Partial<T> = { ...record, ...(known.of === record && known.change) };
  return { view, data, act };
}
