/*
 * Draws a count, shortened by `shortCount`, in a rounded box of the brand colour. The box has
 * least sizes instead of fixed ones, so it grows with longer text and larger system fonts.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { TagText } from '../text/TagText';
import { shortCount } from './shortCount';

interface CountBadgeProps {
  count: number | string;
  /** Alone at the end of a row, in place of its value. */
  large?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** How much is unread or waits. */
export const CountBadge = ({ count, large, style }: CountBadgeProps) => (
  <View style={[styles.badge, style]}>
    <TagText maxFontSizeMultiplier={1.5} style={[styles.count, large && styles.large]}>
      {shortCount(count)}
    </TagText>
  </View>
);

/**
 * `large` is merged after `count` and replaces its font size and line height, which makes the box
 * taller too.
 */
const styles = StyleSheet.create({
  badge: {
    minWidth: 14,
    minHeight: 14,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: themeVars.color_brand,
  },
  count: { fontSize: 9, lineHeight: 14 },
  large: { paddingHorizontal: 6, fontSize: themeVars.font_size_caption_sm, lineHeight: 20 },
});
