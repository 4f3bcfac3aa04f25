/*
 * Shows one question of a paper at a time and keeps the answers in local state, one string for
 * each refId. A pressed option updates that state and tells the owner. The list that onAnswers,
 * handSubmit and autoHandSubmit receive is made by the same function, so all three get the same
 * form and order. With submitShow false the options take no presses and show the keys of
 * `selected` instead.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../component/buttons/PrimaryButton';
import { Touch } from '../../../component/buttons/Touch';
import { IconFont } from '../../../component/pictures/IconFont';
import { themeText, themeVars } from '../../../theme/theme';
import { OptionRow } from './OptionRow';
import { QuestionType, trueOrFalse, withKey, type PaperAnswer, type PaperData, type PaperQuestion } from './questions';

export interface ExamPaperHandle {
  /** Hands the answers given so far to the owner at once, when its time is over. */
  autoHandSubmit: () => void;
}

interface ExamPaperProps {
  ref?: Ref<ExamPaperHandle>;
  data?: PaperData;
  title?: string;
  /**
   * Gets the answers when the button at the last question is pressed. Unanswered questions don't
   * hold it back; they are missing from the list.
   */
  handSubmit?: (answers: PaperAnswer[]) => unknown;
  /**
   * Gets the same list, but when the owner calls the handle of the same name on `ref`.
   */
  autoHandSubmit?: (answers: PaperAnswer[]) => unknown;
  /** false: only to be read, with the keys of `selected` chosen. */
  submitShow?: boolean;
  selected?: readonly string[];
  /** On the submit button. */
  buttonName?: string;
  /** Given before; each stands at its question when the paper opens. */
  answers?: readonly PaperAnswer[];
  /** Called after each change with all that is answered. */
  onAnswers?: (answers: PaperAnswer[]) => void;
}

/**
 * A type that isn't listed here leaves the brackets before the title empty.
 */
const names: Record<string, string | undefined> = {
  SINGLE_CHOICE: '单选',
  MULTIPLE_CHOICE: '多选',
  TRUE_OR_FALSE: '判断',
};

const noQuestions: PaperQuestion[] = [];
/**
 * True-or-false questions take the two fixed options, whatever their choices say. Others keep the
 * order in which the choices object lists its keys; nothing is sorted here, and null choices give
 * no rows.
 */
const optionsOf = ({ qtype, choices }: PaperQuestion) =>
  qtype === QuestionType.TRUE_OR_FALSE
    ? trueOrFalse
    : Object.entries(choices ?? {}).map(([key, answer]) => ({ key, answer }));

/** A whole paper, question by question, that goes in once at its end. */
export function ExamPaper({
  ref,
  data,
  title,
  handSubmit,
  autoHandSubmit,
  submitShow = true,
  selected = [],
  buttonName,
  answers: before = [],
  onAnswers,
}: ExamPaperProps) {
  // A paper that hasn't arrived, or whose content is null, counts as one without questions, so the
  // code below needs no further checks on the list.
  const questions = data?.paperContent ?? noQuestions;
  // Counted from zero; what the user sees and hears adds one.
  const [position, setPosition] = useState(0);
  const [open, setOpen] = useState(false);
  // The function runs on the first render only, so a later change of `answers` doesn't overwrite
  // what the user has chosen since. Should a refId occur twice, its last answer wins.
  const [given, setGiven] = useState<Record<string, string>>(() =>
    Object.fromEntries(before.map(({ refId, answer }) => [refId, answer])),
  );
  // Walks the questions rather than the stored answers, which gives the list the paper's order
  // however it was filled in. An empty string, as left when the last key of a multiple choice is
  // taken away, counts as unanswered and drops out, as does an answer whose refId isn't in this
  // paper.
  const collect = (from: Record<string, string>): PaperAnswer[] =>
    questions.flatMap(({ refId }) => (from[refId] ? [{ refId, answer: from[refId] }] : []));
  // Has no dependency list, so the handle is renewed with every render and closes over the current
  // answers. With an empty list it would hand in those of the first render.
  useImperativeHandle(ref, () => ({ autoHandSubmit: () => void autoHandSubmit?.(collect(given)) }));

  // Undefined for a paper without questions; the body then stays blank.
  const question = questions[position];
  const several = question?.qtype === QuestionType.MULTIPLE_CHOICE;
  // The chosen keys as one string: ["A", "C"] from `selected` becomes "AC". Looking up a row's key
  // in it with includes works because every key is one character.
  const answer = !question ? '' : submitShow ? (given[question.refId] ?? '') : selected.join('');
  // Reached only from the rows of a shown question, hence the assertion on `question`.
  const press = (key: string) => {
    // Multiple choice adds or removes the key, so "AC" and B give "ABC". Otherwise the key
    // replaces the answer, and pressing the chosen one again keeps it, unlike in QuestionView.
    const next = { ...given, [question!.refId]: several ? withKey(answer, key) : key };
    setGiven(next);
    // Collects from `next`, since `given` still holds the old answers until the next render.
    onAnswers?.(collect(next));
  };
  // Makes a press handler for a position and checks no bounds: the back and forward buttons are
  // shown only where a neighbour exists. The list of numbers stays open after a jump.
  const go = (to: number) => () => {
    setPosition(to);
  };

  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        <Touch
          accessibilityLabel={`第${position + 1}题，共${questions.length}题`}
          aria-expanded={open}
          style={styles.counter}
          onPress={() => setOpen(!open)}
        >
          <Text style={themeText.body}>
            {position + 1}/{questions.length}
          </Text>
          <IconFont name="down" size={14} color={themeVars.color_text_dark_gray} />
        </Touch>
      </View>
      {open && (
        <ScrollView style={styles.sheet} contentContainerStyle={styles.numbers}>
          {questions.map(({ refId }, place) => (
            <View key={refId || place} style={styles.cell}>
              <Touch
                tight
                accessibilityLabel={`第${place + 1}题，${given[refId] ? '已答' : '未答'}`}
                style={[styles.number, !!given[refId] && styles.answered]}
                onPress={go(place)}
              >
                <Text style={styles.digit} allowFontScaling={false}>
                  {place + 1}
                </Text>
              </Touch>
            </View>
          ))}
        </ScrollView>
      )}
      <ScrollView style={styles.page}>
        {question && (
          <>
            <Text style={styles.question}>{`【${names[question.qtype] ?? ''}】${question.title}`}</Text>
            {optionsOf(question).map((option) => (
              <OptionRow
                key={option.key}
                name={question.qtype === QuestionType.TRUE_OR_FALSE ? '' : option.key}
                text={option.answer}
                mark={answer.includes(option.key) ? 'chosen' : 'empty'}
                several={several}
                onPress={submitShow ? () => press(option.key) : undefined}
              />
            ))}
          </>
        )}
      </ScrollView>
      <View style={styles.foot}>
        {position > 0 && <PrimaryButton hollow title="上一题" style={styles.button} onPress={go(position - 1)} />}
        {position < questions.length - 1 && (
          <PrimaryButton title="下一题" style={styles.button} onPress={go(position + 1)} />
        )}
        {!!questions.length && position === questions.length - 1 && (
          <PrimaryButton
            title={buttonName || '提 交'}
            style={styles.button}
            onPress={() => handSubmit?.(collect(given))}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  head: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  title: { ...themeText.secondary, flex: 1 },
  counter: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_xs },
  sheet: { flexGrow: 0, maxHeight: 120 },
  numbers: { flexDirection: 'row', flexWrap: 'wrap', padding: themeVars.space_md },
  cell: { width: '12.5%', alignItems: 'center', paddingVertical: themeVars.space_xs },
  number: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: themeVars.color_text_grey,
  },
  answered: { backgroundColor: themeVars.color_brand },
  digit: { ...themeText.body, color: themeVars.color_fill },
  question: { ...themeText.title, padding: themeVars.space_xl, lineHeight: 26 },
  foot: { flexDirection: 'row', gap: themeVars.space_lg, padding: themeVars.space_xl },
  button: { flex: 1 },
});
