/*
 * Lets a member answer the paper about another member. The page supplies only how the paper is
 * read and sent; useAnswering runs the two and returns the state of the loading and the props for
 * ExamPaper. The exported page is wrapped so that leaving it asks for confirmation.
 */
import { ExamPaper } from '~/component/questions/ExamPaper';
import { withExitConfirm } from '~/component/questions/withExitConfirm';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { partyConsultationTypes as types } from '../types';
import { useAnswering } from '../useAnswering';

function CheckOtherExam({ params: { data, detail } }: PageProps<'CheckOtherExam'>) {
  // The defaults let the page be drawn without data.
  const { attendanceId = '', grader: graderId = '', username = '' } = data ?? {};
  // The paper is identified by grader and attendance together, so the papers one grader fills in
  // for different members stay apart.
  const { loading, answering } = useAnswering({
    paperId: `${graderId} ${attendanceId}`,
    detail,
    read: () => store.dispatch(loadAsync(types.GET_OTHER_EXAM, { attendanceId, graderId })),
    // Sends the same pair of ids as the read, so the answer belongs to the paper shown.
    submit: (answer) => store.dispatch(loadAsync(types.SUBMIT_OTHER_EXAM, { attendanceId, graderId, answer })),
  });
  return (
    <RequestStatusView {...loading.view}>
      <ExamPaper title={`当前评测对象：${username}`} {...answering} />
    </RequestStatusView>
  );
}

export default withExitConfirm(CheckOtherExam);
