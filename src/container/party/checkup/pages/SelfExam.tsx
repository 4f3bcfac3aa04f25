import { Toast } from '~/component/LGWidget/Toast';
import { ExamPaper } from '~/component/questions/ExamPaper';
import type { Paper } from '~/component/questions/questions';
import { withExitConfirm } from '~/component/questions/withExitConfirm';
import { useRecord } from '~/component/status/useRecord';
import { failureText } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { partyConsultationTypes as types } from '../types';
import { useAnswering } from '../useAnswering';

function SelfExam({ navigation, params: { data, detail } }: PageProps<'SelfExam'>) {
  const { attendanceId = '' } = data ?? {};
  const { record: paper } = useRecord<Paper | null>(
    () => store.dispatch(loadAsync(types.GET_MY_EXAM, { attendanceId })),
    {
      onFailure(error) {
        Toast.fail(failureText(error));
        navigation.goBack();
      },
    },
  );
  const answering = useAnswering({
    paperId: attendanceId,
    paper,
    detail,
    submit: (answer) => store.dispatch(loadAsync(types.SUBMIT_MY_EXAM, { attendanceId, answer })),
  });
  return <ExamPaper title="自己查" {...answering} />;
}

export default withExitConfirm(SelfExam);
