import { Pressable, StyleSheet, Text } from 'react-native';
import { themeVars } from '../../theme/theme';

interface TextButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
}

/** A word at the right of a page's top bar. */
export const TextButton = ({ title, onPress, disabled }: TextButtonProps) => (
  <Pressable accessibilityRole="button" hitSlop={12} disabled={disabled} onPress={onPress}>
    <Text style={[styles.text, disabled && styles.disabled]}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  text: { color: themeVars.color_fill, fontSize: themeVars.font_size_base },
  disabled: { opacity: 0.5 },
});
