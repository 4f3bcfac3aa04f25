import { useEffect } from 'react';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { mineTypes } from '../types';

/** The user's own points and place. Asked for anew, since what is known may be old or another user's. */
export function useUserPoints() {
  useEffect(() => void store.dispatch(loadAsync(mineTypes.GET_USER_INTEGRAL)), []);
  return useStoreState((state) => state.userIntegral);
}
