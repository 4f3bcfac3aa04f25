/*
 * Shows the items of a vote as an exam paper and sends what was chosen through the store. The
 * paper reports each change to a ref, and its end runs through `end`, handIn and `submit`, which
 * builds the body from that ref. The page is left only once sending has succeeded; otherwise it
 * stays, with the answers still in the ref.
 */
import { useRef } from 'react';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { ExamPaper, type Chosen } from '~/component/questions/ExamPaper';
import { handIn } from '~/component/questions/handIn';
import { QuestionType } from '~/component/questions/questions';
import { sent } from '~/component/sent';
import { EmptyListView } from '~/component/status/EmptyListView';
import { noData } from '~/component/status/noData';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import type { QuestionnaireAnswer, QuestionnaireItem } from '../api';
import { voteTypes } from '../types';

interface AnsweringProps {
  id: string;
  name: string;
  items: QuestionnaireItem[];
  /** The server takes no answers: the vote may have ended, or hold the user's already. */
  onRefusal: () => unknown;
}

/** A vote, one question after the other. */
export function Answering({ id, name, items, onRefusal }: AnsweringProps) {
  const { id: uid, userName: uname } = useStoreState(({ myMes }) => myMes);
  // A ref and not state: a choice needn't render the paper again, and `submit` reads the newest
  // choices when it runs.
  const chosen = useRef<Chosen>({});
  // Stands above the early return because hooks must run in the same order on every render.
  const leave = useLeaveQuestion(() => Object.values(chosen.current).some((keys) => keys?.length));
  if (!items.length) return <EmptyListView imageSource={noData.papers} title="暂无题目" />;

  const submit = async () => {
    // Follows the order of the items; one without a choice goes along with empty keys.
    const itemResultList = items.map((item) => ({ itemId: item.id, keys: chosen.current[item.id] ?? [] }));
    const body: QuestionnaireAnswer = { questionnaireId: id, itemResultList, uid, uname };
    const send = () => store.dispatch(loadAsync(voteTypes.SUBMIT_QUESTIONNAIRE, body));
    // the task tells how it went
    if (await sent('提交中...', send, undefined, { onFailure() {}, onRefusal })) leave();
  };
  // One entry for two items gives 1 < 2: the toast shows and `submit` isn't reached.
  const end = ({ length }: unknown[]) => (length < items.length ? Toast.fail('请回答所有的题目') : handIn(submit));
  const paperContent = items.map((item) => ({
    refId: item.id,
    title: item.name,
    qtype: item.type === 'm_choice' ? QuestionType.MULTIPLE_CHOICE : QuestionType.SINGLE_CHOICE,
    choices: item.choices.map(({ key, value }) => ({ key, answer: value })),
  }));
  return <ExamPaper title={name} data={{ paperContent }} handSubmit={end} onChosen={(all) => (chosen.current = all)} />;
}
