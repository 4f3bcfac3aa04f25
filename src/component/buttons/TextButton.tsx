/*
 * Shows a text that can be pressed, leaving the handling of taps to `Touch`; a disabled one is
 * drawn at half opacity.
 */
import { StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from './Touch';

interface TextButtonProps {
  title: string;
  /**
   * Called without the press event. A promise that it returns reaches `Touch`, which then holds
   * off further taps.
   */
  onPress?: () => unknown;
  disabled?: boolean;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A word in a page's top bar, as high as the bar. */
export const TextButton = ({ title, onPress, disabled, color = themeVars.color_fill, style }: TextButtonProps) => (
  <Touch disabled={disabled} style={[styles.button, style]} onPress={() => onPress?.()}>
    <Text style={[styles.text, { color }, disabled && styles.disabled]}>{title}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  button: { height: 44, paddingHorizontal: themeVars.space_xl, justifyContent: 'center' },
  text: { fontSize: themeVars.font_size_base },
  disabled: { opacity: 0.5 },
});
