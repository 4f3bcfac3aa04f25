import { useMemo, useSyncExternalStore } from 'react';
import { Dimensions, type ScaledSize } from 'react-native';
import { usePhoneBars } from './phoneBars';

const subscribe = (tell: () => void) => {
  const listener = Dimensions.addEventListener('change', tell);
  return () => listener.remove();
};

/**
 * Takes the place of the kit's hook (see metro.config.js), which leaves the phone's bars out only where the window ends
 * at them. Pages get the room that they have, whatever the phone.
 */
export default function useWindowDimensions(): ScaledSize {
  const window = useSyncExternalStore(subscribe, () => Dimensions.get('window'));
  const { top, right, bottom, left } = usePhoneBars();
  return useMemo(
    () => ({ ...window, width: window.width - left - right, height: window.height - top - bottom }),
    [window, top, right, bottom, left],
  );
}
