/*
 * Draws one option as a row of icon and text that can be tapped. It keeps no state: `mark` picks
 * icon, colour and spoken word from one table, and a tap only calls `onPress`, so the parent
 * decides what is marked next.
 */
import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { themeText, themeVars } from '~/theme/theme';
import { look } from './look';

/**
 * `right` shares its icon with `chosen`, and `wrong` its colour, so neither icon nor colour alone
 * tells the marks apart. The word is added to the accessibility label only and isn't drawn.
 */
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
  onPress: () => void;
}

/** One option of a question. Between long ones there is more room than between their lines. */
export const Choice = ({ text, mark, multiple, disabled, onPress }: ChoiceProps) => {
  const { fontScale } = useWindowDimensions();
  const { icon, color, word } = marks[mark];
  // A wrong answer was chosen too: each mark but `empty` gets the background and is announced as
  // checked.
  const chosen = mark !== 'empty';
  return (
    <Touch
      accessibilityRole={multiple ? 'checkbox' : 'radio'}
      accessibilityLabel={text + word}
      aria-checked={chosen}
      disabled={disabled}
      style={[styles.choice, { paddingVertical: themeVars.space_lg * fontScale }, chosen && styles.chosen]}
      onPress={onPress}
    >
      <IconFont name={icon} color={color} />
      <Text style={styles.text}>{text}</Text>
    </Touch>
  );
};

const styles = StyleSheet.create({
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
