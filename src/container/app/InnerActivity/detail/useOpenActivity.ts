import { useEffect, useState } from 'react';
import { useRecord } from '~/component/status/useRecord';
import { changedElsewhere } from '~/core/changes';
import { useServerMoment } from '~/core/useMoment';
import { useRenewal } from '~/core/useRenewal';
import { onHostEvent } from '~/platform/hostEvents';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { activityTypes } from '../types';
import { refreshActivity, renewActivity, useActivity } from '../useActivity';

/** How many open pages show an activity. */
const pagesOf = new Map<string, number>();

/** Loads the activity of a detail page, and again once it was changed on another page. For its `DetailTabs`. */
export function useOpenActivity(id: string) {
  useEffect(() => {
    pagesOf.set(id, (pagesOf.get(id) ?? 0) + 1);
    return () => void pagesOf.set(id, pagesOf.get(id)! - 1);
  }, [id]);
  const read = () => {
    // A page below may show the same one: it isn't emptied there for an answer that may not come.
    const isShared = pagesOf.get(id)! > 1;
    const type = isShared ? activityTypes.REFRESH_ACTIVITY_DETAIL : activityTypes.GET_ACTIVITY_DETAIL;
    return store.dispatch(loadAsync(type, { id }));
  };
  const { view } = useRecord(read, { onFailure() {} }); // the task has told
  useEffect(() => onHostEvent('NativeEvent_FaceSignRefresh', () => changedElsewhere('activity')), []);
  useRenewal((isChanged) => (isChanged ? renewActivity(id) : refreshActivity(id, true)), { shows: 'activity' });
  const { startDate, endDate } = useActivity();
  const renewQuietly = () => void refreshActivity(id, true);
  useServerMoment(startDate, renewQuietly);
  useServerMoment(endDate, renewQuietly);
  const [pulled, setPulled] = useState(false);
  const onRefresh = async () => {
    setPulled(true);
    await refreshActivity(id);
    setPulled(false);
  };
  return { view, refreshing: pulled || view.status === 'loading', onRefresh: () => void onRefresh() };
}
