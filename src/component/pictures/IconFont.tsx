import { Text, type StyleProp, type TextStyle } from 'react-native';
import './iconFontFace';

// Glyphs run on from one code to the next; the second row starts at a code of its own.
const runs: [first: number, names: string][] = [
  [
    0xe900,
    `discussIcon lockIcon discussBtn location photo close closeCircleO searchClose picture jing cameraLine bell fenxiang
    pinglun xiugai delete rightArrow bell2 study2 DXZH addActivity discovery makeATest message mine more partySpirit play
    plus redCircle DYDH JDK scan signIn study MZSHH joined`,
  ],
  [0xe92b, 'ZBWYH ZTDR ZZSHH'],
];
const glyphs = Object.fromEntries(
  runs.flatMap(([first, names]) =>
    names.split(/\s+/).map((name, place) => [name, String.fromCodePoint(first + place)] as const),
  ),
);

interface IconFontProps {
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
    style={[{ fontFamily: 'icomoon', fontSize: size, lineHeight: size, color }, style]}
  >
    {glyphs[name]}
  </Text>
);
