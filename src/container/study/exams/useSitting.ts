import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '../../../component/LGWidget/Toast';
import { ask } from '../../../component/popups/ask';
import { failureText, type RequestError } from '../../../core/request/failure';
import { rowsOf } from '../../../core/request/getList';
import { serverTime } from '../../../core/serverTime';
import type { PageNavigation } from '../../../navigation/navigation.types';
import type { Routes } from '../../../navigation/routes';
import { store } from '../../../store/store';
import { answersOf, withAnswers, type PagerQuestion } from '../questions/questions';
import { keeperOf } from './AnswerKeeper';
import { examPaper, handInPaper, keptAnswers, standingIn, startExam } from './api';

const alreadyIn = '您已经完成考试';
const isOver = '考试已经结束';
const minute = 60_000;

interface Sitting {
  questions: PagerQuestion[];
  /** By this phone's clock. */
  endTime?: number;
  /** Under which the paper is handed in. */
  histId: string;
}

/** Whether a paper that was refused had arrived before, and only the reply was lost. */
const hadArrived = async (error: unknown, examId: string): Promise<boolean> =>
  !!(error as RequestError).res && !!(await standingIn(examId).catch(() => undefined))?.taken;

/** One visit to an exam: from its start on the server to the paper that is handed in, once. */
export function useSitting(navigation: PageNavigation, params: Routes['StudyExamPage']) {
  const { fromItem = {}, title, userAnonymous: userName = '', changeDone } = params;
  const { id: examId = '', paperIds, endAt, duration } = fromItem;
  const paperId = paperIds?.[0];
  const [userId] = useState(() => store.getState().myMes.id ?? '');
  const [status, setStatus] = useState<'loading' | 'success' | 'fail'>('loading');
  const [sitting, setSitting] = useState<Sitting>();

  const showResult = (resultTitle?: string) => {
    changeDone?.();
    navigation.replace('StudyExamEnd', { title: resultTitle, fromItem: { examId } });
  };

  const load = async () => {
    setStatus('loading');
    let histId = '';
    try {
      histId = await startExam({ examId, paperId, userId, userName });
    } catch (error) {
      const text = failureText(error);
      Toast.fail(text);
      if (text === alreadyIn) return showResult();
      if (text === isOver) return navigation.goBack();
      return setStatus('fail');
    }
    try {
      const { id, paperContent } = await examPaper(paperId);
      const kept = await keptAnswers(examId, userId);
      const now = await serverTime();
      if (!id) return setStatus('fail');
      const ends = [endAt && endAt - now, duration && duration * minute].filter((left): left is number => !!left);
      const endTime = ends.length ? Date.now() + Math.min(...ends) : undefined;
      const keeper = keeperOf(examId, userId);
      keeper.until = (endTime ?? Infinity) + minute;
      // what the last visit could not bring to the server is newer
      const answers = keeper.unsaved ?? rowsOf(kept);
      setSitting({ questions: withAnswers(rowsOf(paperContent), answers), endTime, histId });
      setStatus('success');
    } catch (error) {
      Toast.fail(failureText(error));
      setStatus('fail');
    }
  };
  const latest = useRef(load);
  useEffect(() => {
    latest.current = load;
  });
  useEffect(() => void latest.current(), []);

  const isIn = useRef(false);
  const running = useRef<Promise<void>>(undefined);
  const send = async (questions: PagerQuestion[]) => {
    try {
      await handInPaper(answersOf(questions), sitting?.histId ?? '');
    } catch (error) {
      if (!(await hadArrived(error, examId))) return Toast.fail(failureText(error));
    }
    isIn.current = true;
    keeperOf(examId, userId).close();
    Toast.info('答题完毕');
    showResult(title);
  };
  /** One at a time, and none once the paper is in. */
  const handIn = (questions: PagerQuestion[], tell: () => void) => {
    if (running.current || isIn.current) return;
    tell();
    running.current = send(questions).finally(() => {
      running.current = undefined;
    });
  };
  const submit = async (timeIsUp: boolean, questions: PagerQuestion[]) => {
    if (timeIsUp) {
      await running.current;
      return handIn(questions, () => Toast.info('考试时间到，自动交卷！', 0, true));
    }
    const isWhole = answersOf(questions).length >= questions.length;
    ask('提示信息', isWhole ? '确定提交？' : '还有题目未完成，是否提交？', [
      { text: '确定', onPress: () => handIn(questions, () => Toast.loading('正在提交...')) },
      { text: '取消', style: 'cancel' },
    ]);
  };

  const keep = useCallback(
    (questions: PagerQuestion[]) => keeperOf(examId, userId).keep(answersOf(questions)),
    [examId, userId],
  );
  return { status, sitting, load, keep, submit };
}
