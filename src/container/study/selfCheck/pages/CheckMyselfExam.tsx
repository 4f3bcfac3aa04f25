/*
 * Begins a self-check on the server when the page opens, and later hands in the answers under the
 * number that this start gave. `begun` keeps the promise of the start, so handing in can wait for
 * one that is still under way, or make a new one after a failure. Once the paper is in, the page
 * goes back and a toast tells so; after a failure it stays open.
 */
import { useCallback, useEffect, useRef } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { ExamPaper } from '~/component/questions/ExamPaper';
import { handIn, tellNotIn } from '~/component/questions/handIn';
import type { PaperAnswer } from '~/component/questions/questions';
import { withExitConfirm } from '~/component/questions/withExitConfirm';
import { sent } from '~/component/sent';
import { handInPaper, paperIsIn } from '~/container/study/exams/api';
import { checkMyselfTypes as types } from '~/container/study/exams/types';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';

/** Under which all self-checks go to the server. */
const selfCheckExam = '1e853502547ed409b2a714cd288f4d7';

function CheckMyselfExam({ navigation, params: { data: paper } }: PageProps<'CheckMyselfExam'>) {
  const paperId = paper?.id;
  /** Settles with the number of this very paper; none after a failure, which the task tells. */
  const begun = useRef<Promise<string>>(undefined);
  const start = useCallback(() => {
    const param = { examId: selfCheckExam, paperId, userId: store.getState().myMes.id };
    const started: Promise<string> = store.dispatch(loadAsync(types.START_EXAM, param));
    // Forgetting a failed start lets `submit` begin anew instead of awaiting the same failure
    // again. The handler also keeps the rejection from going unhandled while nobody awaits it.
    started.catch(() => (begun.current = undefined));
    return (begun.current = started);
  }, [paperId]);
  // Runs again when the paper changes, as `start` is then a new function. `void` is needed because
  // an effect may return nothing but a cleanup function.
  useEffect(() => void start(), [start]);

  const submit = async (answers: PaperAnswer[]) => {
    const send = async () => {
      const histId = await (begun.current ?? start());
      await handInPaper(answers, histId).catch((error) => {
        if (!paperIsIn(error)) throw error; // else it had arrived before, and only the reply was lost
      });
    };
    const onFailure = (error: unknown) => tellNotIn(error, navigation.isFocused());
    if (!(await sent('正在提交...', send, undefined, { onFailure }))) return;
    navigation.goBack();
    Toast.info('答题完毕');
  };
  return <ExamPaper data={paper} handSubmit={(answers) => handIn(() => submit(answers))} />;
}

export default withExitConfirm(CheckMyselfExam, '退出将不保存答案');
