import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Ring } from '~/container/study/components/Ring';
import { look } from '~/container/study/look';
import { themeVars } from '~/theme/theme';

const size = 110;
/** A point at the ring's beginning, where nobody has finished yet. */
const least = 0.01;

interface HalfRingProps {
  /** From 0 to 1: how much of the half is filled. */
  share: number;
  children?: ReactNode;
}

/** Half a ring, filled from its left end over the top. */
export const HalfRing = ({ share, children }: HalfRingProps) => (
  <View style={styles.ring}>
    <Ring
      size={size}
      width={6}
      span={0.5}
      share={Math.max(least, share)}
      color={themeVars.color_fill}
      ground={look.ring}
    />
    {children}
  </View>
);

const styles = StyleSheet.create({
  // the lower half of the drawing is empty
  ring: { width: size, height: 79, alignItems: 'center', justifyContent: 'flex-end', overflow: 'hidden' },
});
