/*
 * Shows one exam paper and hands its answers in. The page supplies the two requests, both
 * dispatched to the store as actions, and `useAnswering` does the rest: it loads the paper, keeps
 * the choices and gives back the props that are spread into `ExamPaper`.
 */
import { Toast } from '~/component/LGWidget/Toast';
import { ExamPaper } from '~/component/questions/ExamPaper';
import { withExitConfirm } from '~/component/questions/withExitConfirm';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { failureText } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { partyConsultationTypes as types } from '../types';
import { useAnswering } from '../useAnswering';

function SelfExam({ navigation, params: { data, detail } }: PageProps<'SelfExam'>) {
  const { attendanceId = '' } = data ?? {};
  const { loading, answering } = useAnswering({
    paperId: attendanceId,
    detail,
    read: () => store.dispatch(loadAsync(types.GET_MY_EXAM, { attendanceId })),
    submit: (answer) => store.dispatch(loadAsync(types.SUBMIT_MY_EXAM, { attendanceId, answer })),
    // Without a paper there is nothing to answer, so a failed read closes the page. A failed
    // hand-in doesn't come through here.
    onFailure(error) {
      Toast.fail(failureText(error));
      navigation.goBack();
    },
  });
  return (
    <RequestStatusView status={loading.status}>
      <ExamPaper title="自己查" {...answering} />
    </RequestStatusView>
  );
}

export default withExitConfirm(SelfExam);
