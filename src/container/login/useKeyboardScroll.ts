import { useEffect, useRef } from 'react';
import { Dimensions, Keyboard, type ScrollView } from 'react-native';

/** Keeps the buttons above the keyboard on short screens. */
export function useKeyboardScroll() {
  const scroll = useRef<ScrollView>(null);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => {
        const y = Math.max(0, 750 - Dimensions.get('window').height);
        timer = setTimeout(() => scroll.current?.scrollTo({ y, animated: true }), 100);
      }),
      Keyboard.addListener('keyboardDidHide', () => scroll.current?.scrollTo({ y: 0, animated: true })),
    ];
    return () => {
      clearTimeout(timer);
      listeners.forEach((listener) => listener.remove());
    };
  }, []);
  return scroll;
}
