import { useEffect, useRef, useState } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { BarColours } from '~/component/frame/BarColours';
import { Toast } from '~/component/LGWidget/Toast';
import { RequestStatusView, type RequestStatus } from '~/component/status/RequestStatusView';
import { WebPage } from '~/component/web/WebPage';
import { mineTypes } from '~/container/mine/types';
import type { PageProps } from '~/navigation/navigation.types';
import { clearCookies } from '~/platform/cookies';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { ticketOf } from '../ticketOf';

/** The sign-in page of a customer who signs its users in itself. The only way out is to sign in. */
export default function SSOLoginPage({ navigation, params }: PageProps<'SSOLoginPage'>) {
  const { ssoUrl, referer } = params;
  const started = useRef(false);
  /** A ticket serves once: after a failed exchange the customer's page is opened anew. */
  const [status, setStatus] = useState<RequestStatus>('loading');
  // Else the customer's page may know the user before and sign that one in again.
  useEffect(() => {
    const go = () => setStatus('success');
    clearCookies().then(go, go);
  }, []);
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => listener.remove();
  }, []);

  const signIn = (address: string) => {
    const ticket = ticketOf(address);
    if (!ticket || started.current) return;
    started.current = true;
    Toast.loading('正在登陆...');
    const exchange = loadAsync(mineTypes.GET_SSOLOGIN, { headers: { referer }, body: { from: 'app', ticket } });
    store.dispatch(exchange).catch(() => setStatus('fail'));
  };

  return (
    <View style={styles.page}>
      <BarColours top={themeVars.color_brand} />
      <NavBar title="登陆" showBackButton={false} />
      <RequestStatusView status={status} onReload={() => navigation.replace('SSOLoginPage', params)}>
        <WebPage source={{ uri: ssoUrl }} onNavigate={({ url }) => signIn(url)} />
      </RequestStatusView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill } });
