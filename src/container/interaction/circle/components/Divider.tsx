/*
 * Draws a thin line that stretches across its parent; the passed style comes last, so it can
 * override the colour.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';

/** A line across the full width. */
export const Divider = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[styles.line, style]} />;

const styles = StyleSheet.create({
  line: { height: 1, alignSelf: 'stretch', backgroundColor: themeVars.color_fill_base },
});
