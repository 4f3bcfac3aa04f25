import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { glyphs } from './glyphs';
import './iconFontFace';

interface IconFontProps {
  /** One of `glyphs`; a name without a sign shows nothing. */
  name: string;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** A small single-colour symbol. Decoration for screen readers: what it does is said by the control around it. */
export const IconFont = ({ name, size = 24, color, style }: IconFontProps) => (
  <Text
    allowFontScaling={false}
    accessibilityElementsHidden
    importantForAccessibility="no"
    aria-hidden
    style={[styles.sign, { width: size, height: size, fontSize: size, lineHeight: size, color }, style]}
  >
    {glyphs[name]}
  </Text>
);

const styles = StyleSheet.create({ sign: { fontFamily: 'icomoon', textAlign: 'center' } });
