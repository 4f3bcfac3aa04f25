/*
 * Draws a round dot of 8 points with a label for screen readers; a given style goes over its own.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';

/** Marks what is unread. */
export const UnreadDot = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View accessible accessibilityLabel="未读" style={[styles.dot, style]} />
);

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: themeVars.color_brand },
});
