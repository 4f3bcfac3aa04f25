import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

const second = 1000;

/**
 * Milliseconds that are left, anew with each second; 0 without an end. `onEnd` is called once, at the earliest after one
 * second. Somebody may set the phone's clock meanwhile, so only the time that the app was away is taken from that: the
 * other one stands still while the phone sleeps.
 */
export function useCountdown(endTime: number | undefined, onEnd: () => void): number {
  const [left, setLeft] = useState(() => (endTime === undefined ? 0 : endTime - Date.now()));
  const latest = useRef(onEnd);
  useEffect(() => {
    latest.current = onEnd;
  });
  useEffect(() => {
    if (endTime === undefined) return undefined;
    let [clock, run] = [Date.now(), performance.now()];
    let now = endTime - clock;
    let wasAway = false;
    const listener = AppState.addEventListener('change', () => {
      wasAway = true;
    });
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const [clockNow, runNow] = [Date.now(), performance.now()];
      now -= wasAway ? clockNow - clock : runNow - run;
      [clock, run, wasAway] = [clockNow, runNow, AppState.currentState === 'background'];
      setLeft(Math.max(now, 0));
      if (now > 0) wait();
      else latest.current();
    };
    // until the shown second is over, so that none is skipped or shown for two
    const wait = () => {
      timer = setTimeout(tick, now > 0 ? (now % second) + 1 : second);
    };
    wait();
    return () => {
      clearTimeout(timer);
      listener.remove();
    };
  }, [endTime]);
  return left;
}
