import { Pressable, StyleSheet, Text, type PressableProps, type StyleProp, type ViewStyle, View } from 'react-native';
import { themeVars } from '../../theme/theme';

interface BigButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  title: string;
  style?: StyleProp<ViewStyle>;
}

/** The main action of a page, across the window. */
export const BigButton = ({ title, style, disabled, ...touch }: BigButtonProps) => (
  <View style={[styles.frame, style]}>
    <Pressable
      accessibilityRole="button"
      {...touch}
      disabled={disabled}
      style={({ pressed }) => [styles.button, disabled && styles.disabled, pressed && styles.pressed]}
    >
      <Text style={[styles.title, disabled && styles.disabledTitle]}>{title}</Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  frame: { width: '100%', paddingHorizontal: themeVars.space_xl, paddingTop: 32, paddingBottom: themeVars.space_xl },
  button: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: themeVars.radius_xs,
    backgroundColor: '#E4322B',
  },
  disabled: { backgroundColor: '#EDEFF4' },
  pressed: { opacity: 0.8 },
  title: { color: themeVars.color_fill, fontSize: themeVars.font_size_heading },
  disabledTitle: { color: themeVars.color_text_light_grey },
});
