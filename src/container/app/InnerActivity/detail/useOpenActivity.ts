import { useCallback, useEffect, useState } from 'react';
import { useReturn } from '~/navigation/PageContext';
import { onHostEvent } from '~/platform/hostEvents';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { activityTypes as types } from '../types';

/** Loads the activity of a detail page into the store, from which all its parts read. */
export function useOpenActivity(id: string) {
  const [refreshing, setRefreshing] = useState(true);
  const run = useCallback(async (action: ReturnType<typeof loadAsync>) => {
    setRefreshing(true);
    await store.dispatch(action).catch(() => {}); // the task has told the user
    setRefreshing(false);
  }, []);
  const load = useCallback(() => loadAsync(types.GET_ACTIVITY_DETAIL, { id }), [id]);
  useEffect(() => void run(load()), [run, load]);
  useEffect(() => onHostEvent('NativeEvent_FaceSignRefresh', () => void store.dispatch(load())), [load]);
  // Another activity may have been opened above this page.
  useReturn(() => {
    if (store.getState().activityOpened.id !== id) void run(load());
  });
  // A refresh asks for the activity that has come; one that failed to is still to be loaded.
  const refresh = useCallback(
    () => run(store.getState().activityDetail.id ? loadAsync(types.REFRESH_ACTIVITY_DETAIL) : load()),
    [run, load],
  );
  return { refreshing, refresh };
}
