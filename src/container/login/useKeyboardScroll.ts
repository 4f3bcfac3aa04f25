/*
 * Gives a ref for a `ScrollView`, which it scrolls down when the keyboard appears and back to the
 * top when it goes.
 */
import { useEffect, useRef } from 'react';
import { Keyboard, useWindowDimensions, type ScrollView } from 'react-native';

/** Keeps the buttons above the keyboard on short screens. */
export function useKeyboardScroll() {
  const scroll = useRef<ScrollView>(null);
  const { height } = useWindowDimensions();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => {
        // A window 667 high scrolls by 83; from 750 on nothing moves.
        const y = Math.max(0, 750 - height);
        timer = setTimeout(() => scroll.current?.scrollTo({ y, animated: true }), 100);
      }),
      Keyboard.addListener('keyboardDidHide', () => scroll.current?.scrollTo({ y: 0, animated: true })),
    ];
    // Without clearing the timer, a scroll worked out for the old height could still run.
    return () => {
      clearTimeout(timer);
      listeners.forEach((listener) => listener.remove());
    };
  }, [height]);
  return scroll;
}
