/*
 * Draws a tall button with a title inside a frame that spans the width and gives it its margins.
 * The remaining touch properties go to the inner `Touch`, so the space of the frame does not
 * answer to taps.
 */
import { StyleSheet, Text, type StyleProp, type ViewStyle, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch, type TouchProps } from './Touch';

interface BigButtonProps extends Omit<TouchProps, 'style' | 'children'> {
  title: string;
  /** White, with border and text in red: for the second of two buttons, or the way back. */
  hollow?: boolean;
  /**
   * Goes to the frame, not to the coloured button: a caller can change the space around it, but
   * not its height or colour.
   */
  style?: StyleProp<ViewStyle>;
}

/** The main action of a page, across the window. */
export const BigButton = ({ title, hollow = false, style, disabled, ...touch }: BigButtonProps) => (
  <View style={[styles.frame, style]}>
    <Touch {...touch} disabled={disabled} style={[styles.button, hollow && styles.hollow, disabled && styles.disabled]}>
      <Text style={[styles.title, hollow && styles.hollowTitle, disabled && styles.disabledTitle]}>{title}</Text>
    </Touch>
  </View>
);

const red = '#E4322B';

/**
 * Later styles win in the arrays above: `disabled` follows `hollow`, so a hollow button that is
 * disabled loses its red border and turns grey like a filled one.
 */
const styles = StyleSheet.create({
  frame: { width: '100%', paddingHorizontal: themeVars.space_xl, paddingTop: 32, paddingBottom: themeVars.space_xl },
  button: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: themeVars.radius_xs,
    backgroundColor: red,
  },
  hollow: { borderWidth: 1, borderColor: red, backgroundColor: themeVars.color_fill },
  disabled: { borderWidth: 0, backgroundColor: themeVars.color_line },
  title: { color: themeVars.color_fill, fontSize: themeVars.font_size_heading },
  hollowTitle: { color: red },
  disabledTitle: { color: themeVars.color_text_light_grey },
});
