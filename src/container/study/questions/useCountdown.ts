import { useEffect, useRef, useState } from 'react';

const second = 1000;

/** Milliseconds that are left, anew with each second; 0 without an end. `onEnd` is called once, at the earliest after one second. */
export function useCountdown(endTime: number | undefined, onEnd: () => void): number {
  const [left, setLeft] = useState(() => (endTime === undefined ? 0 : endTime - Date.now()));
  const latest = useRef(onEnd);
  useEffect(() => {
    latest.current = onEnd;
  });
  useEffect(() => {
    if (endTime === undefined) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const now = endTime - Date.now();
      setLeft(Math.max(now, 0));
      if (now > 0) wait(now);
      else latest.current();
    };
    // until the shown second is over, so that none is skipped or shown for two
    const wait = (now: number) => {
      timer = setTimeout(tick, now > 0 ? (now % second) + 1 : second);
    };
    wait(endTime - Date.now());
    return () => clearTimeout(timer);
  }, [endTime]);
  return left;
}
