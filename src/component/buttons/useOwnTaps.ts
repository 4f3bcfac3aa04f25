import { useContext, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { isEcho } from '~/core/tapGuard';
import { PageContext } from '~/navigation/PageContext';

/**
 * The action, for taps that were meant for it: not for what is left of a double tap on something that lay there before,
 * nor while its page, which has closed, is still sliding away.
 */
export function useOwnTaps(onPress: (event: GestureResponderEvent) => unknown): (event: GestureResponderEvent) => void {
  const own = useRef({}).current;
  const page = useContext(PageContext);
  return (event) => {
    if (!isEcho(own, event?.nativeEvent) && page?.isOpen?.() !== false) onPress(event);
  };
}
