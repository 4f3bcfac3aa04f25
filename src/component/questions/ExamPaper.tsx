import { useImperativeHandle, useState, type Ref } from 'react';
import { themeVars } from '~/theme/theme';
import { look } from './look';
import { NumberedHeader } from './NumberedHeader';
import { Question } from './Question';
import { kindNames, QuestionType, type Paper, type PaperAnswer } from './questions';
import { QuestionSteps } from './QuestionSteps';

/** The keys chosen, by the question's `refId`. */
export type Chosen = Record<string, readonly string[] | undefined>;

export interface ExamPaperHandle {
  /** Hands over what is answered so far, without any question: for when the time is over. */
  autoHandSubmit(): void;
}

interface ExamPaperProps {
  ref?: Ref<ExamPaperHandle>;
  data?: Pick<Paper, 'paperContent'> | null;
  title?: string;
  /** Called by the button on the last question. While its promise has not settled, further taps do nothing. */
  handSubmit?: (answers: PaperAnswer[]) => unknown;
  autoHandSubmit?: (answers: PaperAnswer[]) => void;
  /** false: nothing can be chosen, and `selected` says which options are marked. */
  submitShow?: boolean;
  selected?: readonly string[] | string;
  buttonName?: string;
  /** Chosen before: it stands there when the paper opens. */
  kept?: Chosen;
  /** Told with each change. */
  onChosen?: (chosen: Chosen) => void;
}

/** A whole paper, one question after the other, handed in at its end. */
export function ExamPaper({
  ref,
  data,
  title,
  handSubmit,
  autoHandSubmit,
  submitShow = true,
  selected = '',
  buttonName,
  kept = {},
  onChosen,
}: ExamPaperProps) {
  const questions = data?.paperContent ?? [];
  const [place, setPlace] = useState(0);
  const [chosen, setChosen] = useState(kept);
  const given = (): PaperAnswer[] =>
    questions.flatMap(({ refId }) => (chosen[refId]?.length ? [{ refId, answer: chosen[refId].join('') }] : []));
  useImperativeHandle(ref, () => ({ autoHandSubmit: () => autoHandSubmit?.(given()) }));

  const question = questions[place];
  const press = (key: string) => {
    if (!question) return;
    const { refId, qtype } = question;
    const keys = chosen[refId] ?? [];
    const several = keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key].sort();
    const changed = { ...chosen, [refId]: qtype === QuestionType.MULTIPLE_CHOICE ? several : [key] };
    setChosen(changed);
    onChosen?.(changed);
  };

  return (
    <>
      <NumberedHeader
        title={title}
        place={place}
        round
        maxHeight={120}
        cells={questions.map(({ refId }) =>
          chosen[refId]?.length
            ? { color: themeVars.color_brand, state: '已答' }
            : { color: look.unanswered, dark: true, state: '未答' },
        )}
        onSelect={setPlace}
      />
      {question && (
        <QuestionSteps
          place={place}
          count={questions.length}
          end={buttonName || '提 交'}
          onMove={setPlace}
          onEnd={() => handSubmit?.(given())}
        >
          <Question
            title={`【${kindNames[question.qtype] ?? ''}】${question.title}`}
            type={question.qtype}
            options={question.choices}
            chosen={submitShow ? (chosen[question.refId] ?? []) : selected}
            disabled={!submitShow}
            onPress={press}
          />
        </QuestionSteps>
      )}
    </>
  );
}
