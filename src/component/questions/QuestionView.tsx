import { StyleSheet, Text, View } from 'react-native';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { themeText, themeVars } from '~/theme/theme';
import { Choice } from './Choice';
import { optionsOf, QuestionType, toggled, type PagerQuestion } from './questions';

const kinds: Record<string, string | undefined> = {
  SINGLE_CHOICE: '单选题',
  MULTIPLE_CHOICE: '多选题',
  COMPLETION: '填空题',
};

interface QuestionViewProps {
  type?: string;
  title?: string;
  /** A record is shown in the order of its keys, a list in its own. */
  options?: PagerQuestion['options'];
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
  const multiple = type === QuestionType.MULTIPLE_CHOICE;
  const chosen =
    selectedAnswerIsRight === undefined ? 'chosen' : selectedAnswerIsRight ? ('right' as const) : ('wrong' as const);
  const listed = optionsOf(type, options);
  if (!Array.isArray(options) && type !== QuestionType.TRUE_OR_FALSE) listed.sort((a, b) => (a.key < b.key ? -1 : 1));
  return (
    <>
      <Text style={styles.title}>{`【${kinds[type] ?? '判断题'}】${title}`}</Text>
      {type === QuestionType.COMPLETION ? (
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
      ) : (
        listed.map(({ key: given, answer }) => {
          const key = given.toUpperCase();
          const isChosen = selectedAnswer.includes(key);
          return (
            <Choice
              key={key}
              text={showKey && type !== QuestionType.TRUE_OR_FALSE ? `${key}. ${answer}` : answer}
              mark={isChosen ? chosen : 'empty'}
              multiple={multiple}
              disabled={disabled}
              onPress={() => onSelectChanged?.(multiple || isChosen ? toggled(selectedAnswer, key) : key)}
            />
          );
        })
      )}
    </>
  );
}

const styles = StyleSheet.create({
  title: { padding: themeVars.space_xl, ...themeText.title, lineHeight: 26 },
  completion: { paddingHorizontal: themeVars.space_xl, gap: themeVars.space_md },
  input: {
    minHeight: 48,
    paddingHorizontal: themeVars.space_lg,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_line,
    ...themeText.title,
  },
});
