import { useCallback, useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import type { ExamPaperHandle } from '~/container/study/questions/ExamPaper';
import type { PaperAnswer, Paper } from '~/container/study/questions/questions';
import { getBaseConfig } from '~/core/environment';
import { failureText, type RequestError } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { store } from '~/store/store';
import type { AttendanceDetail } from './api';
import { timeLeft } from './countdown';

/** Answers to papers that were left, by user and paper. They go when the paper is in, and with the app. */
const held = new Map<string, PaperAnswer[]>();

/** Papers on their way to the server, by login: one that was left meanwhile is not sent again. */
const sending = new Map<string, Promise<unknown>>();

const interval = 5000;
const warning = 30_000;

interface Answering {
  /** Of the one who is graded, and of the one who grades. */
  paperId: string;
  /** Missing until it has come. */
  paper?: Paper | null;
  /** The check-up that it belongs to. */
  detail?: Partial<AttendanceDetail>;
  submit: (answers: PaperAnswer[]) => Promise<unknown>;
}

/**
 * Answering against the server's clock: warns before the end, hands in by itself at the end, and once only. The page closes
 * when the paper is in; one that was left keeps its answers.
 */
export function useAnswering({ paperId, paper, detail, submit }: Answering) {
  const view = useRef<ExamPaperHandle>(null);
  const navigation = usePageNavigation();
  const handedIn = useRef(false);
  const latest = useRef({ paper, submit });
  useEffect(() => {
    latest.current = { paper, submit };
  });
  const { myMes, token } = store.getState();
  const key = `${getBaseConfig()} ${myMes.id} ${paperId}`; // ids are each server's own
  const sendingKey = `${token} ${paperId}`;

  const send = useCallback(
    async (answers: PaperAnswer[], onNoAnswer?: () => void) => {
      // nobody has seen a paper that has not come
      if (handedIn.current || sending.has(sendingKey) || !latest.current.paper?.paperContent) return;
      if (navigation.isFocused()) Toast.loading('正在提交...'); // its mask would lie over the page above
      const run = latest.current.submit(answers);
      sending.set(sendingKey, run);
      try {
        await run;
        handedIn.current = true;
        held.delete(key);
        Toast.info('提交成功');
        navigation.goBack();
      } catch (error) {
        Toast.fail(failureText(error)); // the user may try again
        if (!(error as RequestError).res) onNoAnswer?.();
      }
      sending.delete(sendingKey);
    },
    [key, sendingKey, navigation],
  );
  useEffect(() => {
    const done = () => {
      handedIn.current = true;
      navigation.goBack();
    };
    sending.get(sendingKey)?.then(done, () => {});
  }, [sendingKey, navigation]);

  useEffect(() => {
    if (timeLeft(detail) <= interval) return undefined; // who opens it so late hands it in himself
    let warned = false;
    const check = () => {
      const left = timeLeft(detail);
      if (left <= 0) {
        stop();
        view.current?.autoHandSubmit();
      } else if (left <= interval) {
        Toast.info('距离结束不足5秒，即将自动提交答案');
      } else if (left < warning && !warned) {
        warned = true;
        Toast.info('距离结束不足30秒');
      }
    };
    const timer = setInterval(check, interval);
    // The phone stops the timers of an app that is not in front.
    const front = AppState.addEventListener('change', (state) => {
      if (state === 'active' && timeLeft(detail) <= 0) check();
    });
    const stop = () => {
      clearInterval(timer);
      front.remove();
    };
    return stop;
  }, [detail]);

  return {
    ref: view,
    data: paper,
    keptAnswers: held.get(key),
    onAnswersChanged: (answers: PaperAnswer[]) => void held.set(key, answers),
    /** Until the server has answered: a phone that was just taken up again may have no network yet. */
    autoHandSubmit: (answers: PaperAnswer[]) =>
      void send(answers, () => setTimeout(() => view.current?.autoHandSubmit(), interval)),
    handSubmit(answers: PaperAnswer[]) {
      const isWhole = answers.length >= (paper?.paperContent?.length ?? 0);
      ask('提示信息', isWhole ? '确定提交？' : '还有题目未完成，是否提交？', [
        { text: '确定', onPress: () => void send(answers) },
        { text: '取消', style: 'cancel' },
      ]);
    },
  };
}
