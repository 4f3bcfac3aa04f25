/*
 * Runs the services once when the module is loaded, then draws the frame around everything the
 * user sees. A status of loading, success or fail goes to RequestStatusView, which gets getSever
 * as its reload, so a retry takes the same path as the first start. The windows are drawn beside
 * the error boundary, not below it, so content that is rebuilt after a failed draw leaves them
 * standing.
 */
import { useCallback, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { AppFrame } from '../component/frame/AppFrame';
import { WindowLayers } from '../component/LGWidget/Window';
import { RequestStatusView, type RequestStatus } from '../component/status/RequestStatusView';
import { init } from '../core/environment';
import { AppManager } from '../life/AppManager';
import { hideLaunchScreen } from '../life/launchScreen';
import { PhoneBars } from '../platform/phoneBars';
import { storage } from '../platform/storage';
import { store } from '../store/store';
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
      // Has a catch of its own: a failed lookup must not end in the outer catch, which would show
      // the failure and skip appDidLaunch.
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
    <PhoneBars>
      <AppFrame>
        <Provider store={store}>
          <ErrorBoundary>
            <RequestStatusView status={requestStatus} onReload={getSever}>
              <AppContainer />
            </RequestStatusView>
          </ErrorBoundary>
          <WindowLayers />
        </Provider>
      </AppFrame>
    </PhoneBars>
  );
}
