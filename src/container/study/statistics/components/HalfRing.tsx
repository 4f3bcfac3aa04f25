import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { themeVars } from '../../../../theme/theme';
import { look } from '../../look';

const size = 120;
const radius = 52;
const around = 2 * Math.PI * radius;
/** A point at the ring's beginning, where nobody has finished yet. */
const least = 0.005;

interface HalfRingProps {
  /** From 0 to 1: how much of the half is filled. */
  share: number;
  children?: ReactNode;
}

/** Half a ring, filled from its left end over the top. */
export function HalfRing({ share, children }: HalfRingProps) {
  const arc = (part: number, stroke: string) => (
    <Circle
      cx={size / 2}
      cy={size / 2}
      r={radius}
      fill="none"
      stroke={stroke}
      strokeWidth={6}
      strokeLinecap="round"
      strokeDasharray={`${part * around} ${around}`}
      transform={`rotate(180 ${size / 2} ${size / 2})`}
    />
  );
  return (
    <View style={styles.ring}>
      <Svg width={size} height={size} style={styles.drawing}>
        {arc(0.5, look.ring)}
        {arc(Math.max(least, Math.min(share, 1) * 0.5), themeVars.color_fill)}
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // the lower half of the drawing is empty
  ring: { width: size, height: 84, alignItems: 'center', justifyContent: 'flex-end', overflow: 'hidden' },
  drawing: { position: 'absolute', top: 0 },
});
