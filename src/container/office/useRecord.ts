import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '../../component/LGWidget/Toast';
import type { RequestStatus } from '../../component/status/RequestStatusView';
import { failureText } from '../../core/request/failure';

/**
 * One record of the server. A quiet reload leaves the page as it is until the answer has come, and when none comes; `load`
 * answers false then.
 */
export function useRecord<T>(read: () => Promise<T>, onFailure = (error: unknown) => Toast.fail(failureText(error))) {
  const [record, setRecord] = useState<T>();
  const [status, setStatus] = useState<RequestStatus>('loading');
  const latest = useRef({ read, onFailure, round: 0 });
  useEffect(() => {
    Object.assign(latest.current, { read, onFailure });
  });
  const load = useCallback(async (quiet = false): Promise<boolean> => {
    const round = ++latest.current.round;
    if (!quiet) setStatus('loading');
    try {
      const found = await latest.current.read();
      if (round !== latest.current.round) return true;
      setRecord(() => found);
      setStatus('success');
      return true;
    } catch (error) {
      if (round !== latest.current.round) return true;
      latest.current.onFailure(error);
      if (!quiet) setStatus('fail');
      return false;
    }
  }, []);
  useEffect(() => void load(), [load]);
  return { record, status, load };
}
