import { useEffect } from 'react';
import { ExamPaper } from '~/container/study/questions/ExamPaper';
import { withExitConfirm } from '~/container/study/questions/withExitConfirm';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { partyConsultationTypes as types } from '../types';
import { useAnswering } from '../useAnswering';

function SelfExam({ params: { data } }: PageProps<'SelfExam'>) {
  const { attendanceId = '' } = data ?? {};
  const paper = useStoreState(({ myExam }) => myExam);
  const answering = useAnswering({
    paperId: attendanceId,
    paper,
    submit: (answer) => store.dispatch(loadAsync(types.SUBMIT_MY_EXAM, { attendanceId, answer })),
  });
  useEffect(() => void store.dispatch(loadAsync(types.GET_MY_EXAM, { attendanceId })), [attendanceId]);
  return <ExamPaper title="自己查" {...answering} />;
}

export default withExitConfirm(SelfExam);
