import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { AppManager } from '~/life/AppManager';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import SSOLogoutPage from './pages/SSOLogoutPage';

const signOut = jest.spyOn(AppManager, 'userLogout').mockImplementation(() => {});
const navigation = { addListener: () => () => {} } as object as PageNavigation<any>;
const open = () =>
  render(
    <PageContext.Provider value={navigation}>
      <SSOLogoutPage navigation={navigation} params={{ ssoUrl: 'https://sso.test/logout?' }} />
    </PageContext.Provider>,
  );
const tell = (loading: boolean) =>
  fireEvent(screen.UNSAFE_getByType(WebView), 'navigationStateChange', { url: 'https://sso.test/logout', loading });

beforeEach(() => {
  jest.useFakeTimers();
  signOut.mockClear();
});
afterEach(() => jest.useRealTimers());

test("the user is signed out once the customer's page has loaded, and not before", () => {
  open();
  tell(true);
  expect(signOut).not.toHaveBeenCalled();
  tell(false);
  expect(signOut).toHaveBeenCalledTimes(1);
});

test('a page that hangs is waited for no longer than ten seconds', () => {
  open();
  tell(true);
  act(() => jest.advanceTimersByTime(9900));
  expect(signOut).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(100));
  expect(signOut).toHaveBeenCalledTimes(1);
});
