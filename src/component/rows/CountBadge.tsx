import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { AppText } from '../text/AppText';
import { shortCount } from './shortCount';

/** How much is unread or waits. */
export const CountBadge = ({ count, style }: { count: number | string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.badge, style]}>
    <AppText style={styles.count}>{shortCount(count)}</AppText>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    minWidth: 14,
    height: 14,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    backgroundColor: themeVars.color_brand,
  },
  count: { fontSize: 9, lineHeight: 14, color: themeVars.color_fill },
});
