/*
 * Draws a one-line button, solid or hollow, on top of `Touch`, which handles the press and the
 * wait for a returned promise. `disabled` both stops the press there and picks the colours here.
 */
import { StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch, type TouchProps } from './Touch';

interface PrimaryButtonProps extends Omit<TouchProps, 'style' | 'children'> {
  title?: string;
  /** White, with border and text in the brand colour. */
  hollow?: boolean;
  /**
   * Laid over the button's own styles, so a page's values win. A greater `height` needs a greater
   * `maxHeight` too.
   */
  style?: StyleProp<ViewStyle>;
}

/** The button of dialogs, bars and the ends of pages. */
export const PrimaryButton = ({ title = '确定', hollow = false, disabled, style, ...touch }: PrimaryButtonProps) => {
  // Colours border and text when hollow, the fill when solid and enabled, and the text alone when
  // solid and disabled.
  const color = disabled ? themeVars.color_text_light_grey : themeVars.color_brand;
  const look = hollow
    ? { borderWidth: 1, borderColor: color, backgroundColor: themeVars.color_fill }
    : { backgroundColor: disabled ? '#EDEFF4' : color };
  return (
    <Touch {...touch} disabled={disabled} style={[styles.button, look, style]}>
      <Text style={[styles.title, { color: hollow || disabled ? color : themeVars.color_fill }]} numberOfLines={1}>
        {title}
      </Text>
    </Touch>
  );
};

const styles = StyleSheet.create({
  button: {
    height: 44,
    maxHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: themeVars.space_xl,
    borderRadius: themeVars.radius_xs,
  },
  title: { fontSize: themeVars.font_size_heading },
});
