import { useEffect, useState } from 'react';
import { useRecord } from '~/component/status/useRecord';
import { useRenewal } from '~/core/useRenewal';
import { onHostEvent } from '~/platform/hostEvents';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { activityTypes } from '../types';
import { refreshActivity, renewActivity } from '../useActivity';

/** Loads the activity of a detail page, and again once it was changed on another page. For its `DetailTabs`. */
export function useOpenActivity(id: string) {
  const { view, renew } = useRecord(() => store.dispatch(loadAsync(activityTypes.GET_ACTIVITY_DETAIL, { id })), {
    onFailure() {}, // the task has told
  });
  useEffect(() => onHostEvent('NativeEvent_FaceSignRefresh', () => void renew()), [renew]);
  useRenewal(() => renewActivity(id), { shows: 'activity' });
  const [pulled, setPulled] = useState(false);
  const onRefresh = async () => {
    setPulled(true);
    await refreshActivity(id);
    setPulled(false);
  };
  return { view, refreshing: pulled || view.status === 'loading', onRefresh: () => void onRefresh() };
}
