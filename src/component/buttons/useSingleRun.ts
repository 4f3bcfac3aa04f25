import { useCallback, useEffect, useRef } from 'react';
import { isSending } from '../sent';

/** So long a promise that never settles keeps its button deaf; what is being sent may take longer. */
const longest = 20_000;

/** The action, deaf while its last run is still on its way: two taps never send the same thing twice. */
export function useSingleRun<A extends unknown[]>(action?: (...args: A) => unknown): (...args: A) => Promise<void> {
  const latest = useRef(action);
  useEffect(() => {
    latest.current = action;
  });
  const running = useRef<object>(undefined);
  return useCallback(async (...args: A) => {
    if (running.current) return;
    const result = latest.current?.(...args);
    if (!(result instanceof Promise)) return;
    const run = (running.current = {});
    const end = () => {
      clearTimeout(timer);
      if (running.current === run) running.current = undefined;
    };
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      timer = setTimeout(() => (isSending() ? wait() : end()), longest);
    };
    wait();
    try {
      await result;
    } finally {
      end();
    }
  }, []);
}
