import type { NavigationContainerRef } from '@react-navigation/native';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';

/** The back key closes the top page, and with it the mask of whatever the page was waiting for. */
export function useBackKey(container: { current: NavigationContainerRef<{}> | null }): void {
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      if (!container.current?.canGoBack()) return false;
      const before = container.current.getRootState();
      container.current.goBack();
      if (container.current.getRootState() !== before) Toast.leave(); // else the page asks first
      return true;
    });
    return () => listener.remove();
  }, [container]);
}
