import { useEffect } from 'react';
import { ExamPaper } from '~/container/study/questions/ExamPaper';
import { withExitConfirm } from '~/container/study/questions/withExitConfirm';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { partyConsultationTypes as types } from '../types';
import { useAnswering } from '../useAnswering';

function CheckOtherExam({ params: { data } }: PageProps<'CheckOtherExam'>) {
  const { attendanceId = '', grader: graderId = '', username = '' } = data ?? {};
  const paper = useStoreState(({ otherExam }) => otherExam);
  const answering = useAnswering({
    paperId: `${graderId} ${attendanceId}`,
    paper,
    submit: (answer) => store.dispatch(loadAsync(types.SUBMIT_OTHER_EXAM, { attendanceId, graderId, answer })),
  });
  useEffect(() => {
    void store.dispatch(loadAsync(types.GET_OTHER_EXAM, { attendanceId, graderId }));
  }, [attendanceId, graderId]);
  return <ExamPaper title={`当前评测对象：${username}`} {...answering} />;
}

export default withExitConfirm(CheckOtherExam);
