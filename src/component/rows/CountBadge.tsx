import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { TagText } from '../text/TagText';
import { shortCount } from './shortCount';

/** How much is unread or waits. */
export const CountBadge = ({ count, style }: { count: number | string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.badge, style]}>
    <TagText maxFontSizeMultiplier={1.5} style={styles.count}>
      {shortCount(count)}
    </TagText>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    minWidth: 14,
    minHeight: 14,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: themeVars.color_brand,
  },
  count: { fontSize: 9, lineHeight: 14 },
});
