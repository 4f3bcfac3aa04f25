import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, type StyleProp, type ViewStyle } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { themeText, themeVars } from '~/theme/theme';
import { look } from './look';
import { optionsOf, QuestionType, type Options } from './questions';

const marks = {
  empty: { icon: 'notChosen', color: themeVars.color_text_light_grey, word: '' },
  chosen: { icon: 'chosen', color: themeVars.color_brand, word: '' },
  right: { icon: 'chosen', color: look.right, word: '，回答正确' },
  wrong: { icon: 'searchClose', color: themeVars.color_brand, word: '，回答错误' },
};

interface ChoiceProps {
  text: string;
  mark: keyof typeof marks;
  /** Others can be chosen besides. */
  multiple: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** One option of a question. Between long ones there is more room than between their lines. */
const Choice = ({ text, mark, multiple, disabled, style, onPress }: ChoiceProps) => {
  const { fontScale } = useWindowDimensions();
  const { icon, color, word } = marks[mark];
  const isChosen = mark !== 'empty';
  return (
    <Touch
      accessibilityRole={multiple ? 'checkbox' : 'radio'}
      accessibilityLabel={text + word}
      aria-checked={isChosen}
      disabled={disabled}
      style={[styles.choice, { paddingVertical: themeVars.space_lg * fontScale }, isChosen && styles.chosen, style]}
      onPress={onPress}
    >
      <IconFont name={icon} color={color} />
      <Text style={styles.text}>{text}</Text>
    </Touch>
  );
};

interface QuestionProps {
  title: ReactNode;
  /** A `QuestionType`; any but several choices takes one. */
  type?: string;
  options: Options;
  /** true-or-false questions never show their keys. */
  showKey?: boolean;
  /** The keys that are chosen. */
  chosen: readonly string[] | string;
  /** How these are marked. */
  mark?: 'chosen' | 'right' | 'wrong';
  disabled?: boolean;
  /** Of each option, by whether it is chosen. */
  choiceStyle?: (isChosen: boolean) => StyleProp<ViewStyle>;
  /** What a tap changes is up to the page. */
  onPress: (key: string) => void;
}

/** A question with what can be chosen. */
export const Question = ({
  title,
  type = QuestionType.SINGLE_CHOICE,
  options,
  showKey = true,
  chosen,
  mark = 'chosen',
  disabled,
  choiceStyle,
  onPress,
}: QuestionProps) => (
  <>
    <Text style={styles.title}>{title}</Text>
    {optionsOf(type, options).map(({ key, answer }) => {
      const isChosen = chosen.includes(key);
      return (
        <Choice
          key={key}
          text={showKey && type !== QuestionType.TRUE_OR_FALSE ? `${key}. ${answer}` : answer}
          mark={isChosen ? mark : 'empty'}
          multiple={type === QuestionType.MULTIPLE_CHOICE}
          disabled={disabled}
          style={choiceStyle?.(isChosen)}
          onPress={() => onPress(key)}
        />
      );
    })}
  </>
);

const styles = StyleSheet.create({
  title: { padding: themeVars.space_xl, ...themeText.title, lineHeight: 26 },
  choice: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
  },
  chosen: { backgroundColor: themeVars.color_line },
  text: { flex: 1, ...themeText.title, lineHeight: 24 },
});
