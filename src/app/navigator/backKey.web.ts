import type { NavigationContainerRef } from '@react-navigation/native';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';

/** The browser's stand-in for the back key closes the top page, as the navigation kit does on the phone. */
export function useBackKey(container: { current: NavigationContainerRef<{}> | null }): void {
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      if (!container.current?.canGoBack()) return false;
      container.current.goBack();
      return true;
    });
    return () => listener.remove();
  }, [container]);
}
