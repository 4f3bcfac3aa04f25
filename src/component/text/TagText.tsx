import { StyleSheet, Text, type TextProps } from 'react-native';
import { letterEdge, themeVars } from '~/theme/theme';

/**
 * The word in a coloured tag, or a coloured word on white: how something stands is looked for first. It grows with the
 * phone's letters, and its tag should grow along.
 */
export const TagText = ({ color = themeVars.color_fill, style, ...text }: TextProps & { color?: string }) => (
  <Text
    maxFontSizeMultiplier={1.3}
    {...text}
    style={[styles.word, { color }, color === themeVars.color_fill && letterEdge, style]}
  />
);

const styles = StyleSheet.create({
  word: { flexShrink: 1, fontSize: themeVars.font_size_caption_sm, fontWeight: 'bold', textAlign: 'center' },
});
