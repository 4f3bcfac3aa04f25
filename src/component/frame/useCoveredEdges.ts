import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';
import { usePhoneBars } from '~/platform/phoneBars';

const subscribe = (tell: () => void) => {
  const listeners = [Keyboard.addListener('keyboardDidShow', tell), Keyboard.addListener('keyboardDidHide', tell)];
  return () => listeners.forEach((listener) => listener.remove());
};
/** Above the phone's lower bar; one that floats covers nothing. */
const keyboardHeight = () => Math.max(0, Keyboard.metrics()?.height ?? 0);

/**
 * What the phone lays over each edge of the app's window. From Android 15 on it lies behind bars and keyboard; before,
 * it ends at both and shrinks by itself. `keyboard` is all that it covers, the lower bar included.
 */
export function useCoveredEdges() {
  const { isBehind, ...bars } = usePhoneBars();
  const height = useSyncExternalStore(subscribe, () => (isBehind ? keyboardHeight() : 0));
  return height ? { ...bars, bottom: 0, keyboard: height + bars.bottom } : { ...bars, keyboard: 0 };
}
