/*
 * Asks how the user stands with an exam and replaces itself with the result page or the detail
 * page. Only an exam that ended without the user stays here, with a notice. Because the page is
 * replaced, going back doesn't lead through it again.
 */
import { NoContentView } from '~/component/status/NoContentView';
import { noData } from '~/component/status/noData';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { standingIn } from '../api';

/** On the way from a notice to the exam, or to its result. */
export default function StudyExamTransitionPage({
  navigation,
  params: { id: examId, title },
}: PageProps<'StudyExamTransitionPage'>) {
  const read = async () => {
    const { taken, endAt = 0, examName } = await standingIn(examId);
    // A missing end counts as 0 and so as over.
    const isOver = !taken && endAt <= Date.now();
    if (taken) navigation.replace('StudyExamEnd', { title, fromItem: { examId } });
    else if (!isOver) {
      // With this status the detail page offers the start only once the exam has begun.
      navigation.replace('StudyExamDetail', { title, fromItem: { examId, examName, status: 'NOT_EXAM' } });
    }
    return isOver;
  };
  const { record: isOver, view } = useRecord(read, { onFailure() {} });
  return (
    <RequestStatusView {...view} status={view.status === 'loading' ? 'init' : view.status}>
      {isOver && (
        <NoContentView
          title="考试已结束"
          subTitle="您未参加本次考试！"
          imageSource={noData.papers}
          clickTitle="返回列表"
          onPress={() => navigation.goBack()}
        />
      )}
    </RequestStatusView>
  );
}
