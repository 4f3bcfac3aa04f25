import { useEffect, useReducer } from 'react';
import type { ActivityRecord } from '../api';
import { opensBefore } from './joining';

/** The longest that a timer can be set to, roughly: a longer one ends at once. */
const longest = 24 * 3_600_000;

/** Draws what depends on `beginsSoon` anew when that turns true, for who waits there. */
export function useJoinTime({ startDate = 0 }: Partial<ActivityRecord>): void {
  const [round, drawAnew] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const left = startDate - opensBefore - Date.now();
    if (left <= 0) return undefined;
    const timer = setTimeout(drawAnew, Math.min(left, longest));
    return () => clearTimeout(timer);
  }, [startDate, round]);
}
