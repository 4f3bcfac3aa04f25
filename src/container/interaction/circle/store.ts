import type { UnknownAction } from 'redux';
import { TRIGGER_REFRESH_REDLIST } from './types';

export const circleSlices = {
  redListRefresh: (count = 0, { type }: UnknownAction) => (type === TRIGGER_REFRESH_REDLIST ? count + 1 : count),
};

declare module '~/store/state' {
  interface RootState {
    /** Counts what was posted on this phone: timelines load anew when it changes. */
    redListRefresh: number;
  }
}
