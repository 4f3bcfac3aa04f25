import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import type { RequestStatus } from '~/component/status/RequestStatusView';
import { failureText } from '~/core/request/failure';
import { useQuietReturn } from '../useQuietReturn';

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

/** A page's record: read as it opens, again when it is returned to, and after what the user does with it. */
export function useLoaded<T extends object>(ask: () => Promise<T>) {
  const [status, setStatus] = useState<RequestStatus>('loading');
  const [data, setData] = useState<Partial<T>>({});
  const latest = useRef(0);
  const question = useRef(ask);
  useEffect(() => {
    question.current = ask;
  });
  const load = useCallback(async (visibly = false) => {
    const turn = ++latest.current;
    if (visibly) setStatus('loading');
    try {
      const found = await question.current();
      if (turn !== latest.current) return;
      setData(found);
      setStatus('success');
    } catch {
      if (turn === latest.current) setStatus((before) => (before === 'success' ? before : 'fail'));
    }
  }, []);
  useEffect(() => void load(true), [load]);
  useQuietReturn(load);

  const act = async ({ waiting, done, send, change, failure }: Action): Promise<boolean> => {
    Toast.loading(waiting);
    try {
      await send();
    } catch (error) {
      Toast.fail(failure ?? failureText(error));
      return false;
    }
    if (change) setData((before) => ({ ...before, ...change }));
    await load();
    Toast.success(done);
    return true;
  };
  return { status, data, reload: () => load(true), act };
}
