import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { isEcho } from '../../core/tapGuard';

/** The action, for taps that were meant for it: not for what is left of a double tap on something that lay there before. */
export function useOwnTaps(onPress: (event: GestureResponderEvent) => unknown): (event: GestureResponderEvent) => void {
  const own = useRef({}).current;
  return (event) => {
    if (!isEcho(own, event?.nativeEvent)) onPress(event);
  };
}
