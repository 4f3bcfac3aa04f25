import { useCallback, useEffect, useState } from 'react';
import { useRenewal } from '~/core/useRenewal';
import { onHostEvent } from '~/platform/hostEvents';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { activityTypes } from '../types';
import { refreshActivity, renewActivity } from '../useActivity';

/** Loads the activity of a detail page, and again once it was changed on another page. */
export function useOpenActivity(id: string) {
  const [refreshing, setRefreshing] = useState(true);
  const open = useCallback(() => store.dispatch(loadAsync(activityTypes.GET_ACTIVITY_DETAIL, { id })), [id]);
  useEffect(() => {
    const end = () => setRefreshing(false); // the task has told of a failure
    open().then(end, end);
  }, [open]);
  useEffect(() => onHostEvent('NativeEvent_FaceSignRefresh', () => void open()), [open]);
  useRenewal(() => renewActivity(id), { shows: 'activity' });
  const refresh = async () => {
    setRefreshing(true);
    await refreshActivity(id);
    setRefreshing(false);
  };
  return { refreshing, refresh: () => void refresh() };
}
