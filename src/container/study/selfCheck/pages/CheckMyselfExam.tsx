import { useCallback, useEffect, useRef } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { ExamPaper } from '~/component/questions/ExamPaper';
import type { PaperAnswer } from '~/component/questions/questions';
import { withExitConfirm } from '~/component/questions/withExitConfirm';
import { handInPaper, paperIsIn } from '~/container/study/exams/api';
import { checkMyselfTypes as types } from '~/container/study/exams/types';
import { failureText } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';

/** Under which all self-checks go to the server. */
const selfCheckExam = '1e853502547ed409b2a714cd288f4d7';

function CheckMyselfExam({ navigation, params: { data: paper } }: PageProps<'CheckMyselfExam'>) {
  const paperId = paper?.id;
  /** Settles with the number of this very paper; none after a failure. */
  const begun = useRef<Promise<string | undefined>>(undefined);
  const start = useCallback(() => {
    const param = { examId: selfCheckExam, paperId, userId: store.getState().myMes.id };
    const started: Promise<string | undefined> = store.dispatch(loadAsync(types.START_EXAM, param)).catch(() => {
      begun.current = undefined;
    });
    begun.current = started;
    return started;
  }, [paperId]);
  useEffect(() => void start(), [start]);

  const isSending = useRef(false);
  const submit = async (answers: PaperAnswer[]) => {
    if (isSending.current) return;
    isSending.current = true;
    Toast.loading('正在提交...');
    try {
      const histId = await (begun.current ?? start());
      if (histId === undefined) return; // told already
      await handInPaper(answers, histId).catch((error) => {
        if (!paperIsIn(error)) throw error; // else it had arrived before, and only the reply was lost
      });
      navigation.goBack();
      Toast.info('答题完毕');
    } catch (error) {
      Toast.fail(failureText(error));
    } finally {
      isSending.current = false;
    }
  };
  return <ExamPaper data={paper} handSubmit={submit} />;
}

export default withExitConfirm(CheckMyselfExam, '退出将不保存答案');
