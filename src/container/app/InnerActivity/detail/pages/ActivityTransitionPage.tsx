import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { activityDetail } from '~/container/app/InnerActivity/api';
import { openActivity } from '~/container/app/InnerActivity/states';
import type { PageProps } from '~/navigation/navigation.types';

/** For who knows only an activity's id: makes way for the page that fits the activity. */
export default function ActivityTransitionPage({ navigation, params: { id } }: PageProps<'ActivityTransitionPage'>) {
  const { view } = useRecord(async () => {
    const { type, subject } = await activityDetail(id);
    openActivity(navigation, { id, type }, { how: 'replace', params: { title: subject } });
  });
  return <RequestStatusView {...view} status={view.status === 'loading' ? 'init' : view.status} />;
}
