/*
 * Follows the loop request with two reducers: one keeps the body of a successful reply, the other
 * the request's status. The slice names must match the fields added to `RootState` below.
 */
import type { DataAction } from '~/store/actions';
import { informationTypes as types } from './types';

interface LoopState {
  status: 'normal' | 'request' | 'success' | 'fail';
}

const statuses: Record<string, LoopState['status']> = {
  [types.GET_LOOPS]: 'request',
  [types.GET_LOOPS_SUCCESS]: 'success',
  [types.GET_LOOPS_FAIL]: 'fail',
};

/** `discussNum`, the third slice of the area, belongs to the comment widgets. */
export const informationSlices = {
  // No page reads these.
  informationLoop: (value: unknown[] = [], { type, data }: DataAction) =>
    type === types.GET_LOOPS_SUCCESS ? data.data.body : value,
  // Other actions return the same object, so its readers see no change.
  setInformationLoopState: (value: LoopState = { status: 'normal' }, { type }: DataAction): LoopState =>
    statuses[type] ? { ...value, status: statuses[type] } : value,
};

declare module '~/store/state' {
  interface RootState {
    informationLoop: unknown[];
    setInformationLoopState: LoopState;
  }
}
