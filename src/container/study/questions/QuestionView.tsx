/*
 * Shows a single question either as a text field or as a list of option rows. It is controlled by
 * its owner: a press or typed text goes out through onSelectChanged as the whole new answer, and
 * nothing changes on screen until that comes back as selectedAnswer. Once a judgement is passed
 * in, the chosen rows show it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { LabeledTextInput } from '../../../component/fields/LabeledTextInput';
import { themeText, themeVars } from '../../../theme/theme';
import { OptionRow, type Mark } from './OptionRow';
import { QuestionType, trueOrFalse, withKey, type Option } from './questions';

export interface QuestionViewProps {
  /** One of `QuestionType`. */
  type?: string;
  title?: string;
  /** Texts by their keys, then sorted by these, or a list in its own order. */
  options?: Record<string, string> | Partial<Option>[] | null;
  /** Keys stand before the texts. */
  showKey?: boolean;
  /** Nothing can be changed. */
  disabled?: boolean;
  /**
   * The chosen keys joined, such as "AC", in capitals because the keys of the options are raised
   * to capitals too; for a completion, the text itself.
   */
  selectedAnswer?: string;
  /** The answer is judged. */
  selectedAnswerIsRight?: boolean;
  onSelectChanged?: (answer: string) => void;
}

/**
 * True-or-false is not listed: its title comes from the fallback where the title is drawn, which
 * also serves any unknown type.
 */
const names: Record<string, string | undefined> = {
  SINGLE_CHOICE: '单选题',
  MULTIPLE_CHOICE: '多选题',
  COMPLETION: '填空题',
};

/**
 * Brings both forms of options to one list. Null or missing options give an empty one.
 */
function listOf({ type, options }: QuestionViewProps): Option[] {
  if (type === QuestionType.TRUE_OR_FALSE) return trueOrFalse;
  // An object's entries are sorted by key, so { B, A, C } is shown as A, B, C; an array is left as
  // it came.
  const list = Array.isArray(options)
    ? options
    : Object.entries(options ?? {})
        .sort(([first], [second]) => (first < second ? -1 : 1))
        .map(([key, answer]) => ({ key, answer }));
  // An item without a key gets its place as one, "0" for the first, and a missing text becomes
  // empty.
  return list.map(({ key, answer = '' }, place) => ({ key: (key ?? String(place)).toUpperCase(), answer }));
}

/** One question, to be answered or with its judged answer. */
export function QuestionView(props: QuestionViewProps) {
  const {
    type = QuestionType.SINGLE_CHOICE,
    title = '',
    showKey = true,
    disabled = false,
    selectedAnswer = '',
    selectedAnswerIsRight: isRight,
    onSelectChanged,
  } = props;
  const several = type === QuestionType.MULTIPLE_CHOICE;
  // Undefined means not judged yet, which is why it is told apart from false.
  const chosen: Mark = isRight === undefined ? 'chosen' : isRight ? 'right' : 'wrong';
  // A chosen key is taken away again even in single choice, so pressing A on "A" answers "".
  // Another key replaces the answer there, while multiple choice adds it in order.
  const press = (key: string) =>
    onSelectChanged?.(several || selectedAnswer.includes(key) ? withKey(selectedAnswer, key) : key);
  return (
    <View>
      <Text style={styles.title}>{`【${names[type] ?? '判断题'}】${title}`}</Text>
      {type === QuestionType.COMPLETION ? (
        <LabeledTextInput
          label="请输入答案"
          value={selectedAnswer}
          editable={!disabled}
          onChangeText={onSelectChanged}
        />
      ) : (
        listOf({ ...props, type }).map(({ key, answer }) => (
          <OptionRow
            key={key}
            name={showKey && type !== QuestionType.TRUE_OR_FALSE ? key : ''}
            text={answer}
            mark={selectedAnswer.includes(key) ? chosen : 'empty'}
            several={several}
            onPress={disabled ? undefined : () => press(key)}
          />
        ))
      )}
    </View>
  );
}

const styles = StyleSheet.create({ title: { ...themeText.title, padding: themeVars.space_xl, lineHeight: 26 } });
