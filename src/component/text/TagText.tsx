import { StyleSheet, Text, type TextProps } from 'react-native';
import { themeVars } from '~/theme/theme';

/**
 * The word in a coloured tag. Most tags are pale: a shadow parts its letters from them. It grows with the phone's letters,
 * and the tag should grow along.
 */
export const TagText = ({ color = themeVars.color_fill, style, ...text }: TextProps & { color?: string }) => (
  <Text
    maxFontSizeMultiplier={1.3}
    {...text}
    style={[styles.word, { color, textShadowRadius: color === themeVars.color_fill ? 2 : 1 }, style]}
  />
);

const styles = StyleSheet.create({
  word: {
    flexShrink: 1,
    fontSize: themeVars.font_size_caption_sm,
    fontWeight: 'bold',
    textAlign: 'center',
    textShadowColor: themeVars.color_letter_edge,
    textShadowOffset: { width: 0, height: 0 },
  },
});
