import { useState, type ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { HitArea } from '~/platform/HitArea';
import { tellFailure } from '../tellFailure';
import { useOwnTaps } from './useOwnTaps';
import { useSingleRun } from './useSingleRun';

export interface TouchProps extends Omit<PressableProps, 'style' | 'onPress' | 'children' | 'hitSlop'> {
  /** While a promise that it returns has not settled, further taps do nothing. What it fails with is told to the user. */
  onPress?: (event: GestureResponderEvent) => unknown;
  /** Looks the same while it is pressed: for what is no button to the eye. */
  quiet?: boolean;
  /** Others stand close by, as lines of a text do: it answers on itself alone. */
  tight?: boolean;
  /** Where its next press sets out from, as a question of many: two quick taps then go one step, not two. */
  from?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** What a finger needs to hit, in points. */
const least = 44;

/** Everything that can be pressed: it shows that it is, answers on an area that a finger can hit, and acts once. */
export function Touch({ onPress, onLayout, quiet, tight, from, style, children, ...rest }: TouchProps) {
  const run = useSingleRun(onPress);
  const { ref, isOwn } = useOwnTaps(rest.accessibilityLabel, from ?? rest['aria-checked'] ?? rest['aria-selected']);
  const [around, setAround] = useState<{ x: number; y: number }>();
  const slop = around && { left: around.x, right: around.x, top: around.y, bottom: around.y };
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      ref={ref}
      hitSlop={slop}
      style={({ pressed }) => [style, pressed && !quiet && styles.pressed]}
      onLayout={(event) => {
        onLayout?.(event);
        const { width, height } = event.nativeEvent.layout;
        if (tight || !width) return; // a browser gives a page below another one no sizes
        const [x, y] = [width, height].map((size) => Math.max(0, (least - size) / 2)) as [number, number];
        if (x !== (around?.x ?? 0) || y !== (around?.y ?? 0)) setAround(x || y ? { x, y } : undefined);
      }}
      onPress={
        onPress &&
        ((event) => {
          if (isOwn(event)) run(event).catch(tellFailure);
        })
      }
    >
      {slop && <HitArea {...slop} />}
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
