import { StyleSheet, Text, type TextProps } from 'react-native';

/** Text that keeps its size whatever the phone's font setting, for places that can't grow. */
export const AppText = ({ style, ...text }: TextProps) => (
  <Text allowFontScaling={false} {...text} style={[styles.text, style]} />
);

const styles = StyleSheet.create({ text: { flexShrink: 1 } });
