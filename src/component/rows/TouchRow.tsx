import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '../../theme/theme';

interface TouchRowProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The white ground of a row. With an action it darkens under the finger. */
export const TouchRow = ({ onPress, style, children }: TouchRowProps) =>
  onPress ? (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  ) : (
    <View style={[styles.row, style]}>{children}</View>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  pressed: { backgroundColor: '#ebebeb' },
});
