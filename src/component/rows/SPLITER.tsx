import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';

/** A thin line along the bottom of what it is drawn in. */
export const SPLITER = (style?: StyleProp<ViewStyle>) => <View style={[styles.line, style]} />;

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: '100%',
    height: 1,
    backgroundColor: themeVars.color_border,
  },
});
