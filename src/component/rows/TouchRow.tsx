/*
 * Lays its children side by side on the ground of a row, in a Touch when there is an onPress and
 * in a plain View otherwise. Going from one to the other mounts the children anew, so their state
 * is lost.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';

interface TouchRowProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The white ground of a row. With an action it darkens under the finger. */
export const TouchRow = ({ onPress, style, children }: TouchRowProps) =>
  onPress ? (
    <Touch onPress={onPress} style={[styles.row, style]}>
      {children}
    </Touch>
  ) : (
    <View style={[styles.row, style]}>{children}</View>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: themeVars.space_xl, backgroundColor: themeVars.color_fill },
});
