import { useReducer } from 'react';
import { useMoment } from '~/core/useMoment';
import type { ActivityRecord } from '../api';
import { opensBefore } from './joining';

/** Draws what depends on `beginsSoon` anew when that turns true, for who waits there. */
export function useJoinTime({ startDate = 0 }: Partial<ActivityRecord>): void {
  const [, drawAnew] = useReducer((count: number) => count + 1, 0);
  useMoment(startDate - opensBefore, drawAnew);
}
