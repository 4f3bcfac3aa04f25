import { StyleSheet } from 'react-native';
import { TagText } from '~/component/text/TagText';
import { themeVars } from '~/theme/theme';

/** A word on its colour: what something is, or how far. */
export const Tag = ({ text, fill, color }: { text: string; fill: string; color: string }) => (
  <TagText color={color} style={[styles.tag, { backgroundColor: fill }]}>
    {text}
  </TagText>
);

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: themeVars.space_sm,
    paddingVertical: themeVars.space_xs,
    borderRadius: themeVars.radius_xs,
    overflow: 'hidden',
  },
});
