import { useCallback, useEffect, useState } from 'react';
import { useRenewal } from '~/core/useRenewal';
import { onHostEvent } from '~/platform/hostEvents';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { activityTypes } from '../types';
import { refreshActivity, renewActivity } from '../useActivity';

/** The pages that are open, by their activity. */
const pagesOf = new Map<string, number>();

/** Loads the activity of a detail page, and again once it was changed on another page. */
export function useOpenActivity(id: string) {
  const [refreshing, setRefreshing] = useState(true);
  const open = useCallback(() => store.dispatch(loadAsync(activityTypes.GET_ACTIVITY_DETAIL, { id })), [id]);
  useEffect(() => {
    const others = pagesOf.get(id) ?? 0;
    pagesOf.set(id, others + 1);
    const end = () => setRefreshing(false); // the task has told of a failure
    // A page below shows the same one: it isn't emptied there for an answer that may not come.
    (others ? refreshActivity(id) : open()).then(end, end);
    return () => void pagesOf.set(id, pagesOf.get(id)! - 1);
  }, [id, open]);
  useEffect(() => onHostEvent('NativeEvent_FaceSignRefresh', () => void open()), [open]);
  useRenewal(() => renewActivity(id), { shows: 'activity' });
  const refresh = async () => {
    setRefreshing(true);
    await refreshActivity(id);
    setRefreshing(false);
  };
  return { refreshing, refresh: () => void refresh() };
}
