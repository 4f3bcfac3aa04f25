import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';

/** The longest that a timer can be set to, roughly: a longer one ends at once. */
const longest = 24 * 3_600_000;

/** Calls as soon as that moment has come by the phone's clock, for who waits there. One that has passed calls nobody. */
export function useMoment(at: number, onCome: () => void): void {
  const latest = useRef(onCome);
  useEffect(() => {
    latest.current = onCome;
  });
  useEffect(() => {
    if (at <= Date.now()) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      clearTimeout(timer);
      const left = at - Date.now();
      if (left > 0) timer = setTimeout(look, Math.min(left, longest));
      else {
        listener.remove();
        latest.current();
      }
    };
    // timers stand still while the phone sleeps
    const listener = AppState.addEventListener('change', look);
    look();
    return () => {
      clearTimeout(timer);
      listener.remove();
    };
  }, [at]);
}

/** The same for what the server opens or ends at a moment. It is asked a little later: the phone's clock may be ahead. */
export const useServerMoment = (at: number | undefined, onCome: () => void): void =>
  useMoment((at ?? 0) + 3000, onCome);
