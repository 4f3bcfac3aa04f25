/*
 * Draws a centred box with a heading, a coin and the points behind a plus sign. It has no state
 * and no timer, so whoever shows it decides how long it stays. Touches pass through to the page
 * below, and the polite live region lets Android's screen reader announce it.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { look } from '~/container/information/look';
import { themeVars } from '~/theme/theme';

/** What reading an article has earned. */
export const CreditToast = ({ points }: { points: number }) => (
  <View style={styles.screen} pointerEvents="none">
    <View style={styles.box} accessibilityLiveRegion="polite">
      <Text style={styles.title}>资讯阅读</Text>
      <Image source={require('~/images/home/points.png')} style={styles.coin} />
      <Text style={styles.points}>+{points}</Text>
    </View>
  </View>
);

/**
 * The centring in "screen" keeps the box as wide as its content.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingVertical: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_shade,
  },
  title: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
  coin: { width: 24, height: 24 },
  points: { fontSize: themeVars.font_size_heading, color: look.credit },
});
