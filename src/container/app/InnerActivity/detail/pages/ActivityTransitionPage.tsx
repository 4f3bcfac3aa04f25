import { useCallback, useEffect, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { RequestStatusView, type RequestStatus } from '~/component/status/RequestStatusView';
import { activityDetail } from '~/container/app/InnerActivity/api';
import { openActivity } from '~/container/app/InnerActivity/states';
import { failureText, type RequestError } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';

const { FAIL, FAILWITHOUTRELOAD } = RequestStatusView.status;

/** For who knows only an activity's id: makes way for the page that fits the activity. */
export default function ActivityTransitionPage({ navigation, params: { id } }: PageProps<'ActivityTransitionPage'>) {
  const [state, setState] = useState<{ status: RequestStatus | 'init'; text?: string }>({ status: 'init' });
  const load = useCallback(async () => {
    setState({ status: 'init' });
    try {
      const { type, subject } = await activityDetail(id);
      openActivity(navigation, { id, type }, { how: 'replace', params: { title: subject } });
    } catch (error) {
      const { message, res } = error as RequestError;
      if (res) return setState({ status: FAILWITHOUTRELOAD, text: message });
      if (navigation.isOpen()) Toast.fail(failureText(error));
      setState({ status: FAIL });
    }
  }, [id, navigation]);
  useEffect(() => void load(), [load]);
  return <RequestStatusView status={state.status} failWithoutReloadTitle={state.text} onReload={load} />;
}
