import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { WindowLayers } from '../component/LGWidget/Window';
import { RequestStatusView, type RequestStatus } from '../component/status/RequestStatusView';
import { init } from '../core/environment';
import { AppManager } from '../life/AppManager';
import { hideLaunchScreen } from '../life/launchScreen';
import { storage } from '../platform/storage';
import { store } from '../store/store';
import { themeVars } from '../theme/theme';
import { AppContainer } from './AppContainer';
import { ErrorBoundary } from './ErrorBoundary';
import { startServices } from './services';
import { prepareSignedInApp } from './SignedInApp';

startServices();

export default function App() {
  const [requestStatus, setRequestStatus] = useState<RequestStatus>('loading');

  /** Brings the environment, the customer's addresses and the saved login in place. */
  const getSever = useCallback(async () => {
    setRequestStatus('loading');
    try {
      await init();
      await AppManager.appUpdateServerByCid().catch(() => {}); // on with the addresses in force
      await AppManager.appDidLaunch();
      setRequestStatus('success');
    } catch {
      setRequestStatus('fail');
    }
  }, []);

  useEffect(() => {
    void getSever();
    storage.getItem('token').then(
      (token) => token && prepareSignedInApp(),
      () => {},
    );
    const timer = setTimeout(hideLaunchScreen, 1000);
    return () => clearTimeout(timer);
  }, [getSever]);

  return (
    <View style={styles.screen}>
      <SafeAreaProvider>
        <Provider store={store as any}>
          <ErrorBoundary>
            <RequestStatusView status={requestStatus} onReload={getSever}>
              <AppContainer />
            </RequestStatusView>
          </ErrorBoundary>
          <WindowLayers />
        </Provider>
      </SafeAreaProvider>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: themeVars.color_fill } });
