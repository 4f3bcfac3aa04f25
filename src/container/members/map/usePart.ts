import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '../../../component/LGWidget/Toast';
import type { RequestStatus } from '../../../component/status/RequestStatusView';
import { failureText } from '../../../core/request/failure';

/** What a page is about, which loads as it opens; a failure is told. Made for a `RequestStatusView`. */
export function useLoaded<T>(read: () => Promise<T>) {
  const [data, setData] = useState<T>();
  const [status, setStatus] = useState<RequestStatus>('loading');
  const [first] = useState(() => read);
  const isShown = useRef(true);
  const onReload = useCallback(async () => {
    setStatus('loading');
    try {
      const found = await first();
      setData(() => found);
      setStatus('success');
    } catch (error) {
      if (isShown.current) Toast.fail(failureText(error));
      setStatus('fail');
    }
  }, [first]);
  useEffect(() => {
    isShown.current = true;
    void onReload();
    return () => {
      isShown.current = false;
    };
  }, [onReload]);
  return { data, status, onReload };
}

/** One part of a page that loads by itself: undefined until it has come, and after a failure. */
export const usePart = <T>(read: () => Promise<T>): T | undefined => useLoaded(read).data;
