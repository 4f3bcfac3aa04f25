import { useCallback, useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import type { Chosen, ExamPaperHandle } from '~/component/questions/ExamPaper';
import { tellNotIn } from '~/component/questions/handIn';
import type { PaperAnswer, Paper } from '~/component/questions/questions';
import { sent } from '~/component/sent';
import { useRecord } from '~/component/status/useRecord';
import { getBaseConfig } from '~/core/environment';
import { ownStorage } from '~/core/ownStorage';
import type { RequestError } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { store } from '~/store/store';
import type { AttendanceDetail } from './api';
import { timeLeft } from './countdown';

/** What is chosen on papers that are not in yet. The phone keeps it too, if it has room: the app may end before. */
const held = new Map<string, Chosen>();

/** Papers on their way to the server, by login: one that was left meanwhile is not sent again. */
const sending = new Map<string, Promise<unknown>>();

const interval = 5000;
const warning = 30_000;

interface Answering {
  /** Of the one who is graded, and of the one who grades. */
  paperId: string;
  /** The check-up that it belongs to. */
  detail?: Partial<AttendanceDetail>;
  read: () => Promise<Paper | null>;
  submit: (answers: PaperAnswer[]) => Promise<unknown>;
  /** When the paper doesn't come. */
  onFailure?: (error: unknown) => void;
}

/**
 * Answering against the server's clock: warns before the end, hands in by itself at the end, and once only. The page closes
 * when the paper is in; one that was left keeps its answers.
 */
export function useAnswering({ paperId, detail, read, submit, onFailure }: Answering) {
  const view = useRef<ExamPaperHandle>(null);
  const navigation = usePageNavigation();
  const handedIn = useRef(false);
  const { myMes, token } = store.getState();
  const key = `checkupAnswers ${getBaseConfig()} ${myMes.id} ${paperId}`; // ids are each server's own
  const sendingKey = `${token} ${paperId}`;
  const loading = useRecord(
    async () => {
      const paper = await read();
      return { paper, kept: held.get(key) ?? (await ownStorage.getRecord<Chosen>(key).catch(() => undefined)) };
    },
    { onFailure },
  );
  const { paper, kept } = loading.record ?? {};
  const latest = useRef({ paper, submit });
  useEffect(() => {
    latest.current = { paper, submit };
  });

  const send = useCallback(
    async (answers: PaperAnswer[], onNoAnswer?: () => void) => {
      // nobody has seen a paper that has not come
      if (handedIn.current || sending.has(sendingKey) || !latest.current.paper?.paperContent) return;
      const run = latest.current.submit(answers);
      sending.set(sendingKey, run);
      const tell = (error: unknown) => {
        tellNotIn(error, !onNoAnswer && navigation.isFocused());
        if (!(error as RequestError).res) onNoAnswer?.();
      };
      // under another page there is no mask: it would lie over that one
      const isIn = await (navigation.isFocused()
        ? sent('正在提交...', () => run, undefined, { onFailure: tell })
        : run.then(() => true, tell));
      sending.delete(sendingKey);
      if (!isIn) return; // the user may try again
      handedIn.current = true;
      held.delete(key);
      ownStorage.remove(key);
      Toast.info('提交成功');
      navigation.goBack();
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

  const answering = {
    ref: view,
    data: paper,
    kept,
    onChosen(chosen: Chosen) {
      held.set(key, chosen);
      ownStorage.save(key, JSON.stringify(chosen));
    },
    /** Until the server has answered: a phone that was just taken up again may have no network yet. */
    autoHandSubmit: (answers: PaperAnswer[]) =>
      void send(answers, () => setTimeout(() => view.current?.autoHandSubmit(), interval)),
    handSubmit(answers: PaperAnswer[]) {
      const isWhole = answers.length >= (paper?.paperContent?.length ?? 0);
      ask('提示信息', isWhole ? '确定提交？' : '还有题目未完成，是否提交？', [
        { text: '确定', onPress: () => send(answers) },
        { text: '取消', style: 'cancel' },
      ]);
    },
  };
  return { loading, answering };
}
