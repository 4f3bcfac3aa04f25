import { useRef } from 'react';

/** The action, deaf while its last run is still on its way: two taps never send the same thing twice. */
export function useSingleRun<A extends unknown[]>(action: (...args: A) => Promise<unknown>) {
  const running = useRef(false);
  return async (...args: A): Promise<void> => {
    if (running.current) return;
    running.current = true;
    try {
      await action(...args);
    } finally {
      running.current = false;
    }
  };
}
