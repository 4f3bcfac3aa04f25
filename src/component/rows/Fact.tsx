import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';
import { IconFont } from '../pictures/IconFont';

interface FactProps {
  icon: string;
  label: string;
  value?: string;
  lines?: number;
  /** Both texts; white on a picture. */
  style?: StyleProp<TextStyle>;
}

/** One line of what is known about something that takes place; none without a value. */
export const Fact = ({ icon, label, value, lines = 1, style }: FactProps) =>
  !!value && (
    <View style={styles.fact}>
      <IconFont
        name={icon}
        size={16}
        color={(StyleSheet.flatten(style)?.color as string) ?? themeVars.color_text_dark_gray}
      />
      <Text style={[styles.label, style]}>{label}</Text>
      <Text style={[styles.value, style]} numberOfLines={lines}>
        {value}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  label: { minWidth: 65, ...themeText.secondary },
  value: { flex: 1, ...themeText.body, lineHeight: 20 },
});
