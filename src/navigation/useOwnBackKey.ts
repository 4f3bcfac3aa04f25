import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';
import { usePageNavigation } from './PageContext';

/** While `active`, the phone's back key does this instead of closing the page. Under another page it is left alone. */
export function useOwnBackKey(active: boolean, onBack: () => void): void {
  const navigation = usePageNavigation();
  const latest = useRef(onBack);
  useEffect(() => {
    latest.current = onBack;
  });
  useEffect(() => {
    if (!active) return undefined;
    const key = BackHandler.addEventListener('hardwareBackPress', () => {
      if (!navigation.isFocused()) return false;
      latest.current();
      return true;
    });
    return () => key.remove();
  }, [navigation, active]);
}
