import { StyleSheet, Text, type StyleProp, type ViewStyle, View } from 'react-native';
import { Touch, type TouchProps } from './Touch';
import { themeVars } from '../../theme/theme';

interface BigButtonProps extends Omit<TouchProps, 'style' | 'children'> {
  title: string;
  style?: StyleProp<ViewStyle>;
}

/** The main action of a page, across the window. */
export const BigButton = ({ title, style, disabled, ...touch }: BigButtonProps) => (
  <View style={[styles.frame, style]}>
    <Touch {...touch} disabled={disabled} style={[styles.button, disabled && styles.disabled]}>
      <Text style={[styles.title, disabled && styles.disabledTitle]}>{title}</Text>
    </Touch>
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
  title: { color: themeVars.color_fill, fontSize: themeVars.font_size_heading },
  disabledTitle: { color: themeVars.color_text_light_grey },
});
