import { useCallback, useEffect, useRef, useState } from 'react';

/** Counts seconds down to 0. It goes by the clock, since a phone holds timers back while the app is hidden. */
export function useCountDown(count: number, end?: () => void) {
  const [left, setLeft] = useState(0);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  const clearTime = useCallback(() => clearInterval(timer.current), []);
  const startCountDown = useCallback(() => {
    clearTime();
    const start = Date.now();
    setLeft(count);
    timer.current = setInterval(() => {
      const seconds = Math.max(0, count - Math.round(Math.abs(Date.now() - start) / 1000));
      setLeft(seconds);
      if (seconds > 0) return;
      clearTime();
      end?.();
    }, 100);
  }, [count, end, clearTime]);
  useEffect(() => clearTime, [clearTime]);

  return { left, startCountDown, clearTime };
}
