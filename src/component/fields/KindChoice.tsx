/*
 * Draws a caption with two radio options and reports which one is pressed as a boolean. It keeps
 * no choice of its own: the mark moves only when the owner answers onChange by passing the new
 * isSecond back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { CheckPicture } from '../pickers/CheckPicture';

interface KindChoiceProps {
  caption: string;
  /**
   * The two must differ, because each label is also the React key of its option.
   */
  labels: readonly [string, string];
  isSecond: boolean;
  /**
   * Also called when the option that is already checked is pressed.
   */
  onChange: (isSecond: boolean) => void;
}

/** One of two kinds, side by side. */
export const KindChoice = ({ caption, labels, isSecond, onChange }: KindChoiceProps) => (
  <View style={styles.row}>
    <Text style={styles.caption}>{caption}</Text>
    {labels.map((label, place) => {
      // With isSecond false, place 0 gives false === false and is checked, while place 1 gives
      // false === true and is not. So exactly one option is checked at any time.
      const checked = isSecond === (place === 1);
      return (
        <Touch
          key={label}
          accessibilityRole="radio"
          aria-checked={checked}
          style={styles.option}
          onPress={() => onChange(place === 1)}
        >
          <CheckPicture state={checked ? 'SELECTED' : 'NOT_SELECTED'} />
          <Text style={themeText.title}>{label}</Text>
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_xl,
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  caption: { ...themeText.title, flex: 1 },
});
