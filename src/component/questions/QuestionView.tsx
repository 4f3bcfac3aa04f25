/*
 * Shows one question either as a list of options or, for a completion question, as a text field
 * under the title. It keeps no answer itself: `selectedAnswer` comes in as one string, and each
 * tap or keystroke hands the whole new string to `onSelectChanged`, which must bring it back as a
 * prop to become visible.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { themeText, themeVars } from '~/theme/theme';
import { Question } from './Question';
import { kindNames, optionsOf, QuestionType, toggled, type Options } from './questions';

interface QuestionViewProps {
  type?: string;
  title?: string;
  /** A record is shown in the order of its keys, a list in its own. */
  options?: Options;
  showKey?: boolean;
  disabled?: boolean;
  selectedAnswer?: string;
  /** When given, what was chosen is marked as right or wrong. */
  selectedAnswerIsRight?: boolean;
  onSelectChanged?: (answer: string) => void;
}

/** One question, to be answered or with the answer as it was judged. */
export function QuestionView({
  type = QuestionType.SINGLE_CHOICE,
  title = '',
  options,
  showKey = true,
  disabled = false,
  selectedAnswer = '',
  selectedAnswerIsRight,
  onSelectChanged,
}: QuestionViewProps) {
  const isTyped = type === QuestionType.COMPLETION;
  // Only the option keys are put in upper case here. `selectedAnswer` is compared as it comes, so
  // a caller must pass "A" and not "a" for the option to be marked.
  const listed = optionsOf(type, options).map(({ key, answer }) => ({ key: key.toUpperCase(), answer }));
  // Keys compare as text, so "10" would stand before "2". `map` has made a new array, so sorting
  // in place leaves the caller's options alone.
  if (!Array.isArray(options)) listed.sort((a, b) => (a.key < b.key ? -1 : 1));
  const press = (key: string) => {
    // With "A" chosen in a single choice, a tap on B hands over "B" in its place. A second tap on
    // A goes through `toggled` instead, as every tap in a multiple choice does.
    const isAdded = type === QuestionType.MULTIPLE_CHOICE || selectedAnswer.includes(key);
    onSelectChanged?.(isAdded ? toggled(selectedAnswer, key) : key);
  };
  return (
    <>
      <Question
        title={`【${isTyped ? '填空' : (kindNames[type] ?? '判断')}题】${title}`}
        type={type}
        options={isTyped ? [] : listed}
        showKey={showKey}
        chosen={selectedAnswer}
        mark={selectedAnswerIsRight === undefined ? 'chosen' : selectedAnswerIsRight ? 'right' : 'wrong'}
        disabled={disabled}
        onPress={press}
      />
      {isTyped && (
        <View style={styles.completion}>
          <Text style={themeText.secondary}>请输入答案</Text>
          <PlainTextInput
            accessibilityLabel="请输入答案"
            style={styles.input}
            editable={!disabled}
            value={selectedAnswer}
            onChangeText={onSelectChanged}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  completion: { paddingHorizontal: themeVars.space_xl, gap: themeVars.space_md },
  input: {
    minHeight: 48,
    paddingHorizontal: themeVars.space_lg,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_line,
    ...themeText.title,
  },
});
