import { StyleSheet, Text } from 'react-native';
import { themeVars } from '~/theme/theme';

/** A word on its colour: what something is, or how far. */
export const Tag = ({ text, fill, color }: { text: string; fill: string; color: string }) => (
  <Text style={[styles.tag, { backgroundColor: fill, color }]}>{text}</Text>
);

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: themeVars.space_sm,
    paddingVertical: themeVars.space_xs,
    borderRadius: themeVars.radius_xs,
    overflow: 'hidden',
    fontSize: themeVars.font_size_caption_sm,
  },
});
