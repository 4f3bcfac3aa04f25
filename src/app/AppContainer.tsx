import { useEffect, useLayoutEffect, useRef } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { BarColours } from '../component/frame/BarColours';
import { WindowSize } from '../component/LGWidget/Window';
import { getBaseConfig, isForNoCustomer } from '../core/environment';
import { request } from '../core/request/request';
import { ServerVersion } from '../core/serverVersion';
import { settings } from '../core/settings';
import { hideLaunchScreen } from '../life/launchScreen';
import { checkSplash } from '../life/splash';
import { PushManager } from '../messaging/PushManager';
import type { PageNavigation } from '../navigation/navigation.types';
import { host } from '../platform/host';
import { shortToast } from '../platform/shortToast';
import { wechat } from '../platform/wechat';
import { GET_PARTY_SPIRIT_TITLE, loadAsync } from '../store/actions';
import { store, useStoreState } from '../store/store';
import { themeVars } from '../theme/theme';
import { prepareSignedInApp, SignedInApp } from './SignedInApp';

/** The next press of the back key leaves the app when it comes within this time. */
const exitWindow = 2000;
const badgeInterval = 30_000;

function refreshBadges(): void {
  if (!store.getState().token) return;
  if (!ServerVersion.serverIsGreaterThanOrEqualTo('2.0.0')) {
    request('/api/pushRecord/getRsMessageByCode', { method: 'GET' }).catch(() => {});
  }
  PushManager.updateMenuBadgeCount();
}

/** On the first page of all, the back key asks once before it leaves the app. */
function useExitKey(): void {
  // Before the pages listen, which are then asked first.
  useLayoutEffect(() => {
    let lastPress = 0;
    const androidBackButtonPress = () => {
      const { token, nav } = store.getState();
      const { state } = nav as Partial<PageNavigation>;
      const leaves = token === '' || isForNoCustomer() || (state?.routeName === 'Home' && state.index === 0);
      if (!leaves || Math.abs(Date.now() - lastPress) < exitWindow) return false;
      lastPress = Date.now();
      shortToast('再按一次退出');
      return true;
    };
    const listener = BackHandler.addEventListener('hardwareBackPress', androidBackButtonPress);
    return () => listener.remove();
  }, []);
}

function useServices(): void {
  useEffect(() => {
    const listening = setTimeout(() => PushManager.receiveNotification(), 1000);
    const badges = setInterval(refreshBadges, badgeInterval);
    try {
      wechat.registerApp(settings.wechatAppId);
    } catch {
      // no WeChat on this phone: sharing says so when it is tried
    }
    return () => {
      clearTimeout(listening);
      clearInterval(badges);
      PushManager.removeNotification();
    };
  }, []);
}

/** Chooses between the sign-in pages and the signed-in app, and tells the host who is signed in. */
export function AppContainer() {
  const token = useStoreState((state) => state.token);
  const nav = useStoreState((state) => state.nav);
  const myMes = useStoreState((state) => state.myMes);
  const signedIn = !!token && !isForNoCustomer();
  const lastToken = useRef(token);

  useExitKey();
  useServices();

  useEffect(() => {
    // A restored login was there from the first draw on: only a new one fetches the next launch's picture.
    if (token && token !== lastToken.current) checkSplash().catch(() => {});
    lastToken.current = token;
  }, [token]);

  // Each customer has names of its own for the party-spirit pages.
  useEffect(() => {
    if (signedIn) void store.dispatch(loadAsync(GET_PARTY_SPIRIT_TITLE));
  }, [signedIn, token]);

  // What comes after the sign-in pages is fetched while the user types.
  useEffect(() => {
    if (signedIn || (token === null && !isForNoCustomer())) return undefined;
    const timer = setTimeout(prepareSignedInApp, 1000);
    return () => clearTimeout(timer);
  }, [signedIn, token]);

  useEffect(() => {
    if (token !== null) hideLaunchScreen();
    if (!signedIn) return;
    try {
      const { id: userId, userName } = myMes;
      host.RTModule.RNUpdateUserMsg(JSON.stringify({ userId, userName, token, defaultUrl: getBaseConfig() }));
    } catch {
      // the host's own screens then ask for a login themselves
    }
  }, [token, signedIn, myMes, nav]);

  if (token === null && !isForNoCustomer()) return null;
  if (!signedIn) {
    const { LoginNavigator } =
      require('../container/login/LoginNavigator') as typeof import('../container/login/LoginNavigator');
    return <LoginNavigator />;
  }
  return (
    <View
      style={styles.screen}
      onLayout={({ nativeEvent: { layout } }) => {
        WindowSize.width = layout.width;
        WindowSize.height = layout.height;
      }}
    >
      <BarColours top={themeVars.color_brand} />
      <SignedInApp />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
