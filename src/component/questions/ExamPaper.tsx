import { useImperativeHandle, useState, type Ref } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { themeText, themeVars } from '~/theme/theme';
import { Choice } from './Choice';
import { look } from './look';
import { NumberGrid } from './NumberGrid';
import { PaperHeader } from './PaperHeader';
import { optionsOf, QuestionType, toggled, type Paper, type PaperAnswer } from './questions';
import { StepBar, stepButton } from './StepBar';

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
  /** Given before: they stand at their questions when the paper opens. */
  keptAnswers?: readonly PaperAnswer[];
  /** For who keeps the answers: called with all of them after each change. */
  onAnswersChanged?: (answers: PaperAnswer[]) => void;
}

const kinds: Record<string, string | undefined> = {
  SINGLE_CHOICE: '单选',
  MULTIPLE_CHOICE: '多选',
  TRUE_OR_FALSE: '判断',
};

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
  keptAnswers = [],
  onAnswersChanged,
}: ExamPaperProps) {
  const questions = data?.paperContent ?? [];
  const [place, setPlace] = useState(0);
  const [open, setOpen] = useState(false);
  /** By the question's `refId`. */
  const [answers, setAnswers] = useState<Record<string, string | undefined>>(() =>
    Object.fromEntries(keptAnswers.map(({ refId, answer }) => [refId, answer])),
  );
  const given = (all = answers): PaperAnswer[] =>
    questions.flatMap(({ refId }) => (all[refId] ? [{ refId, answer: all[refId] }] : []));
  useImperativeHandle(ref, () => ({ autoHandSubmit: () => autoHandSubmit?.(given()) }));

  const question = questions[place];
  const last = questions.length - 1;
  const answer = (question && answers[question.refId]) ?? '';
  const multiple = question?.qtype === QuestionType.MULTIPLE_CHOICE;
  const press = (key: string) => {
    if (!question) return;
    const changed = { ...answers, [question.refId]: multiple ? toggled(answer, key) : key };
    setAnswers(changed);
    onAnswersChanged?.(given(changed));
  };

  return (
    <>
      <PaperHeader
        title={title}
        place={Math.min(place, last)}
        count={questions.length}
        open={open}
        onPress={() => setOpen(!open)}
      />
      {open && (
        <NumberGrid
          round
          maxHeight={120}
          cells={questions.map(({ refId }) =>
            answers[refId]
              ? { color: themeVars.color_brand, state: '已答' }
              : { color: look.unanswered, dark: true, state: '未答' },
          )}
          onSelect={setPlace}
        />
      )}
      <ScrollView key={place} style={styles.question}>
        {question && (
          <>
            <Text style={styles.title}>{`【${kinds[question.qtype] ?? ''}】${question.title}`}</Text>
            {optionsOf(question.qtype, question.choices).map(({ key, answer: text }) => (
              <Choice
                key={key}
                text={`${key}. ${text}`}
                mark={(submitShow ? answer : selected).includes(key) ? 'chosen' : 'empty'}
                multiple={multiple}
                disabled={!submitShow}
                onPress={() => press(key)}
              />
            ))}
          </>
        )}
      </ScrollView>
      {question && (
        <StepBar>
          {place > 0 && (
            <PrimaryButton title="上一题" from={place} hollow style={stepButton} onPress={() => setPlace(place - 1)} />
          )}
          {place < last && (
            <PrimaryButton title="下一题" from={place} style={stepButton} onPress={() => setPlace(place + 1)} />
          )}
          {place === last && (
            <PrimaryButton title={buttonName || '提 交'} style={stepButton} onPress={() => handSubmit?.(given())} />
          )}
        </StepBar>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  question: { flex: 1, backgroundColor: themeVars.color_fill },
  title: { padding: themeVars.space_xl, ...themeText.title, lineHeight: 26 },
});
