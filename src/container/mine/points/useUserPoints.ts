import { useRecord } from '~/component/status/useRecord';
import { loadAsync } from '~/store/actions';
import type { RootState } from '~/store/state';
import { store, useStoreState } from '~/store/store';
import { mineTypes } from '../types';
import { formatPoints } from './points';

/** Points that the store holds, asked for anew, since what is known may be old or another user's. */
export function usePoints<T extends { totalScore?: number }>(action: string, select: (state: RootState) => T) {
  const { status, load } = useRecord(() => store.dispatch(loadAsync(action)), { onFailure() {} });
  const held = useStoreState(select);
  const hasFailed = status === 'fail';
  const isUnknown = hasFailed && !Object.keys(held).length;
  return {
    ...held,
    isUnknown,
    total: isUnknown ? '--' : formatPoints(held.totalScore),
    load,
    /** For the list below: it takes along what couldn't be had. */
    retry: () => void (hasFailed && load()),
  };
}

/** The user's own points and place. */
export const useUserPoints = () => usePoints(mineTypes.GET_USER_INTEGRAL, (state) => state.userIntegral);
