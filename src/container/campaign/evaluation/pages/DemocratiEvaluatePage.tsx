/*
 * Leads the user through the subjects of an evaluation one at a time and ends with a grade on the
 * whole. Each tap on a subject goes to useSubjectGrades, which sends it on its own; the grade on
 * the whole stays in the page until submit. Submit first waits for the grades still on their way,
 * asks if some could not be saved, and only then sends the whole and leaves.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { handIn } from '~/component/questions/handIn';
import { NumberedHeader } from '~/component/questions/NumberedHeader';
import { QuestionSteps } from '~/component/questions/QuestionSteps';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { wait } from '~/core/wait';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { gradePerson } from '../api';
import { DemocraticChoiceView } from '../components/DemocraticChoiceView';
import { chooseItemArr, getEvaluateLocalValue, getEvaluateNetValue, hasEnded, selfGrading } from '../states';
import { useSubjectGrades } from '../useSubjectGrades';

const grades = chooseItemArr.map(({ text }) => text);
/**
 * The width of one number in the header and the room taken off the screen's width before dividing.
 * If 336 is left, 336 / 44 is 7.6, so there are 7 columns.
 */
const cell = { width: 44, room: 2 * themeVars.space_md };

export interface GradedPersonParams {
  pageType?: 'self' | 'other';
  /** The evaluation. */
  id?: string;
  /** The grade on the whole that the person has from the user. */
  myselfResult?: string;
  /** Whom the user grades, if not himself. */
  userId?: string;
  userName?: string;
  status?: string;
  title?: string;
}

/** Grades a member, or the user himself: first subject by subject, then on the whole. */
export default function DemocratiEvaluatePage({ navigation, params }: PageProps<'DemocratiEvaluatePage'>) {
  const { id = '', pageType, userId, userName = '', status } = params;
  // A missing pageType counts as the user grading himself.
  const isSelf = pageType !== 'other';
  const person = isSelf ? 'myself' : 'other';
  const { width } = useWindowDimensions();
  const { subjects, view, given, waiting, grade, settle } = useSubjectGrades(id, person, userId);
  /** After the subjects comes the whole. */
  const [place, setPlace] = useState(0);
  // The grade on the whole as the server has it, against the one now chosen; the user is asked
  // before leaving only while they differ.
  const [held, hold] = useState(() => getEvaluateLocalValue(params.myselfResult));
  const [overall, choose] = useState(held);
  const leave = useLeaveQuestion(() => overall !== held);

  // With 2 subjects the places 0 and 1 are theirs and 2 is the whole. Before the load this is true
  // as well, but nothing is drawn without subjects.
  const isOverall = place === subjects.length;
  const subject = subjects[place];
  // Also shows the toast, so it is called in answer to a tap and not while rendering.
  const isClosed = () => {
    if (hasEnded(status)) Toast.fail('该民主评议不在进行状态', 1);
    return hasEnded(status);
  };
  const select = (text: string) => {
    if (isClosed()) return;
    // A subject's grade is handed over at once and ticked when the server took it; the whole is
    // ticked at once and not yet sent.
    if (subject) grade(subject, getEvaluateNetValue(text));
    else choose(text);
  };
  const finish = async () => {
    const body = { result: getEvaluateNetValue(overall), userId: isSelf ? 'mySelf' : userId };
    if (!(await sent('提交中', () => gradePerson(id, person, body), '提交成功', { seconds: 1 }))) return;
    // Makes both values equal before leave, so the grade just sent no longer counts as an unsaved
    // change.
    hold(overall);
    await wait(1200); // the button stays deaf meanwhile
    leave();
  };
  const submit = async () => {
    Toast.loading('提交中');
    // Waits for the grades on their way and gives the subjects whose grade was not saved; an empty
    // list goes straight on to the whole.
    const lacking = await settle();
    if (!navigation.isOpen()) return undefined; // whoever has left is asked nothing, and waits for nothing
    if (!lacking.length) return finish();
    // Takes the loading toast away before the question; on the direct way finish goes on to its
    // own messages.
    Toast.leave();
    return ask('以下评价未能保存', lacking.map(({ subjectText }) => subjectText).join('\n'), [
      { text: '仍然提交', onPress: finish },
      { text: '返回修改', style: 'cancel' },
    ]);
  };
  // A grade given on this page goes before the one that was loaded. One still waiting is only
  // named below the answers and gets no tick.
  const question = subject
    ? {
        title: subject.subjectText,
        selectedAnswer: getEvaluateLocalValue(given[subject.subjectId] ?? subject.result),
        waitingAnswer: getEvaluateLocalValue(waiting[subject.subjectId]),
      }
    : { title: isSelf ? '请对自己进行总评' : '请对该党员进行总评', selectedAnswer: overall };
  return (
    <RequestStatusView {...view}>
      {!!subjects.length && (
        <>
          <NumberedHeader
            title={isSelf ? selfGrading : `评价对象:${userName}`}
            place={place}
            round
            maxHeight={180}
            columns={Math.floor((width - cell.room) / cell.width)}
            cells={(isOverall ? [] : subjects).map((_subject, at) =>
              at === place
                ? { color: themeVars.color_brand, state: '当前' }
                : { color: themeVars.color_line, dark: true },
            )}
            onSelect={setPlace}
          />
          <QuestionSteps
            place={place}
            count={subjects.length + 1}
            showsBack
            next={place === subjects.length - 1 ? '进入总评' : undefined}
            end="提交本次评价"
            onMove={setPlace}
            onEnd={() => (isClosed() || !overall ? undefined : handIn(submit))}
          >
            <DemocraticChoiceView {...question} sourceData={grades} onSelectChanged={select} />
          </QuestionSteps>
        </>
      )}
    </RequestStatusView>
  );
}
