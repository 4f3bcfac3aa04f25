import { useCallback, useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { tellNotIn } from '~/component/questions/handIn';
import { answersOf, withAnswers, type PagerQuestion } from '~/component/questions/questions';
import { useRecord } from '~/component/status/useRecord';
import { failureText, gone, type RequestError } from '~/core/request/failure';
import { rowsOf } from '~/core/request/getList';
import { serverTime } from '~/core/serverTime';
import type { PageNavigation } from '~/navigation/navigation.types';
import { useReturn } from '~/navigation/PageContext';
import type { Routes } from '~/navigation/routes';
import { store } from '~/store/store';
import { answersLeft, keeperOf } from './AnswerKeeper';
import { examPaper, handInPaper, keptAnswers, paperIsIn, standingIn, startExam } from './api';

const isOver = '考试已经结束';
const minute = 60_000;
const pause = 5000;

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
  const [sitting, setSitting] = useState<Sitting>();

  const [keeper] = useState(() => keeperOf(examId, userId));
  const visit = useRef<object>(undefined);
  const newest = useRef<PagerQuestion[]>([]);
  const showResult = (resultTitle?: string) => {
    keeper.close();
    changeDone?.();
    navigation.replace('StudyExamEnd', { title: resultTitle, fromItem: { examId } });
  };

  const read = async () => {
    visit.current = {};
    keeper.visited(visit.current);
    await keeper.handingIn; // left on its way
    // what the last visit could not bring to the server is newer than what that says
    const unsaved = keeper.unsaved;
    let histId = '';
    try {
      histId = await startExam({ examId, paperId, userId, userName });
    } catch (error) {
      const text = failureText(error);
      if (!paperIsIn(error) && text !== isOver) throw error;
      Toast.fail(text);
      return paperIsIn(error) ? showResult() : navigation.goBack();
    }
    keeper.open();
    const { id, paperContent } = await examPaper(paperId);
    const kept = rowsOf(await keptAnswers(examId, userId));
    const left = unsaved ? [] : rowsOf(await answersLeft(examId, userId));
    const now = await serverTime();
    if (!id) throw gone('试卷不存在或已删除');
    const ends = [endAt && endAt - now, duration && duration * minute].filter((left): left is number => !!left);
    const endTime = ends.length ? Date.now() + Math.min(...ends) : undefined;
    const found = unsaved ?? [...left, ...kept];
    const questions = withAnswers(rowsOf(paperContent), found);
    keeper.found(found);
    if (unsaved || left.length) keeper.keep(answersOf(questions));
    newest.current = questions;
    setSitting({ questions, endTime, histId });
    return undefined;
  };
  const { view, load } = useRecord(read);
  /** Whether this is the page on which the paper is answered, and not one that lies under it. */
  const isOurs = () => keeper.visit === visit.current;
  useReturn(() => {
    if (!isOurs()) void load();
  });

  const send = async (questions: PagerQuestion[], onNoAnswer?: () => void) => {
    try {
      await handInPaper(answersOf(questions), sitting?.histId ?? '');
    } catch (error) {
      if (!(await hadArrived(error, examId))) {
        if (!(error as RequestError).res) onNoAnswer?.();
        return tellNotIn(error, !onNoAnswer && navigation.isFocused());
      }
    }
    Toast.info('答题完毕');
    showResult(title);
  };
  /** One at a time, and none once the paper is in. */
  const handIn = (questions: PagerQuestion[], tell: () => void, onNoAnswer?: () => void) => {
    if (keeper.handingIn) return;
    if (!keeper.isOpen) return showResult(title);
    tell();
    void keeper.handIn(() => send(questions, onNoAnswer));
  };
  /** Tries until the server has answered: whose time is over may have put the phone away. */
  const handInAtEnd = async (): Promise<void> => {
    await keeper.handingIn;
    if (!navigation.isOpen() || !isOurs()) return;
    const tell = () => Toast.info('考试时间到，自动交卷！', 0, true);
    handIn(newest.current, tell, () => setTimeout(() => void handInAtEnd(), pause));
  };
  const submit = (timeIsUp: boolean, questions: PagerQuestion[]) => {
    if (timeIsUp) return void handInAtEnd();
    const isWhole = answersOf(questions).length >= questions.length;
    ask('提示信息', isWhole ? '确定提交？' : '还有题目未完成，是否提交？', [
      { text: '确定', onPress: () => handIn(questions, () => Toast.loading('正在提交...')) },
      { text: '取消', style: 'cancel' },
    ]);
  };

  const keep = useCallback(
    (questions: PagerQuestion[]) => {
      newest.current = questions;
      keeper.keep(answersOf(questions));
    },
    [keeper],
  );
  return { view, sitting, keep, submit };
}
