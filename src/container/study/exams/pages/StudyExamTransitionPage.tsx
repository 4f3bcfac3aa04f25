import { useCallback, useEffect, useState } from 'react';
import { NoContentView } from '~/component/status/NoContentView';
import { noData } from '~/component/status/noData';
import { RequestStatusView, type RequestStatus } from '~/component/status/RequestStatusView';
import { failureText, type RequestError } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { standingIn } from '../api';

/** On the way from a notice to the exam, or to its result. */
export default function StudyExamTransitionPage({
  navigation,
  params: { id: examId, title },
}: PageProps<'StudyExamTransitionPage'>) {
  const [{ status, text }, setState] = useState<{ status: RequestStatus | 'init'; text?: string }>({ status: 'init' });
  const load = useCallback(async () => {
    setState({ status: 'init' });
    try {
      const { taken, endAt = 0, examName } = await standingIn(examId);
      if (taken) return navigation.replace('StudyExamEnd', { title, fromItem: { examId } });
      if (endAt > Date.now()) {
        return navigation.replace('StudyExamDetail', { title, fromItem: { examId, examName, status: 'NOT_EXAM' } });
      }
      setState({ status: 'success' });
    } catch (error) {
      const isRefused = typeof (error as RequestError).res === 'object'; // a text is a page that no server of ours wrote
      setState({ status: isRefused ? 'failWithoutReload' : 'fail', text: failureText(error) });
    }
  }, [examId, title, navigation]);
  useEffect(() => void load(), [load]);
  return (
    <RequestStatusView status={status} failWithoutReloadTitle={text} onReload={load}>
      <NoContentView
        title="考试已结束"
        subTitle="您未参加本次考试！"
        imageSource={noData.papers}
        clickTitle="返回列表"
        onPress={() => navigation.goBack()}
      />
    </RequestStatusView>
  );
}
