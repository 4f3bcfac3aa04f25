/*
 * Draws an option as a pressable row whose icon, colour and spoken label follow from its mark. It
 * holds no choice itself; ExamPaper and QuestionView decide the mark and handle the press.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '../../../component/buttons/Touch';
import { IconFont } from '../../../component/pictures/IconFont';
import { themeText, themeVars } from '../../../theme/theme';
import { look } from '../look';

/**
 * What `says` holds is added to the accessibility label alone, so that a judgement shown by icon
 * and colour can be heard too.
 */
const marks = {
  empty: { icon: 'notChosen', color: themeVars.color_off, says: '' },
  chosen: { icon: 'chosen', color: themeVars.color_brand, says: '' },
  right: { icon: 'chosen', color: look.right, says: '，回答正确' },
  wrong: { icon: 'closeCircleO', color: themeVars.color_brand, says: '，回答错误' },
};
export type Mark = keyof typeof marks;

interface OptionRowProps {
  /** Stands before the text; an empty one shows none. */
  name: string;
  text: string;
  mark: Mark;
  /** Several can be chosen. */
  several: boolean;
  /**
   * Without it the row is disabled, which is how both callers make a question read-only.
   */
  onPress?: () => void;
}

/** One option of a question. */
export const OptionRow = ({ name, text, mark, several, onPress }: OptionRowProps) => {
  // Judged marks count as chosen as well: "right" and "wrong" are announced as checked and get the
  // background.
  const isChosen = mark !== 'empty';
  const { icon, color, says } = marks[mark];
  // Name "A" with text "一" reads "A. 一"; with an empty name the text stands alone.
  const label = name ? `${name}. ${text}` : text;
  return (
    <Touch
      accessibilityRole={several ? 'checkbox' : 'radio'}
      accessibilityLabel={label + says}
      aria-checked={isChosen}
      disabled={!onPress}
      style={[styles.row, isChosen && styles.chosen]}
      onPress={onPress}
    >
      <IconFont name={icon} size={20} color={color} />
      <View style={styles.place}>
        <Text style={themeText.reading}>{label}</Text>
      </View>
    </Touch>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
  },
  chosen: { backgroundColor: themeVars.color_line },
  place: { flex: 1 },
});
