import { StyleSheet, Text } from 'react-native';
import { Touch } from './Touch';
import { themeVars } from '../../theme/theme';

interface TextButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
}

/** A word at the right of a page's top bar. */
export const TextButton = ({ title, onPress, disabled }: TextButtonProps) => (
  <Touch disabled={disabled} onPress={onPress}>
    <Text style={[styles.text, disabled && styles.disabled]}>{title}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  text: { color: themeVars.color_fill, fontSize: themeVars.font_size_base },
  disabled: { opacity: 0.5 },
});
