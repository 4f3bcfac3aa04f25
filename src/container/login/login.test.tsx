/*
 * Tests the sign-in by SMS code and by a customer's own page, along with ticketOf, which finds the
 * ticket in an address. The server calls and the cookie clearing are mocked, and the store's
 * dispatch is replaced, so the tests judge by what was dispatched and what is on screen. Fake
 * timers let the countdown pass without waiting.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { WebView } from 'react-native-webview';
import { Toast } from '~/component/LGWidget/Toast';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { clearCookies } from '~/platform/cookies';
import { store } from '~/store/store';
import { requestLoginCode } from './api';
import PhoneCodeLoginPage from './pages/PhoneCodeLoginPage';
import SSOLoginPage from './pages/SSOLoginPage';
import { ticketOf } from './ticketOf';

jest.mock('./api');
jest.mock('~/platform/cookies');
const request = jest.mocked(requestLoginCode);
const fail = jest.spyOn(Toast, 'fail');
/**
 * This promise never settles, so no sign-in succeeds or fails and the pages stay as they were
 * right after dispatching.
 */
const dispatch = jest.spyOn(store, 'dispatch').mockReturnValue(new Promise(() => {}) as any);
/**
 * Just enough navigation for the pages under test; a test that closes or opens pages would need
 * more.
 */
const navigation = { state: { key: '1' }, addListener: () => () => {} } as object as PageNavigation<any>;
const open = (page: ReactElement) => render(<PageContext.Provider value={navigation}>{page}</PageContext.Provider>);
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

// The value is decoded, %2B to + and %3D to =, but a lone % that can't be decoded comes back as it
// stands. A ticket behind the # counts too. An empty value, a longer name such as myticket, or a
// path that merely looks alike gives undefined.
test.each([
  ['https://a.test/home?x=1&ticket=ST-1%2B2%3D&y=2#top', 'ST-1+2='],
  ['https://a.test/?ticket=ST-3', 'ST-3'],
  ['https://a.test/?ticket=100%', '100%'],
  ['https://a.test/#/home?ticket=ST-4', 'ST-4'],
  ['https://a.test/?myticket=1', undefined],
  ['https://a.test/?ticket=&x=1', undefined],
  ['https://a.test/ticket=1', undefined],
])('the ticket of %s is %s', (address, ticket) => {
  expect(ticketOf(address)).toBe(ticket);
});

test('the first ticket that the customer page shows is exchanged, and no other', async () => {
  // Replaced by the promise's resolve once the mock is set up, so the test decides when the
  // cookies are gone.
  let clear = () => {};
  jest.mocked(clearCookies).mockReturnValue(new Promise((done) => (clear = done)));
  open(<SSOLoginPage navigation={navigation} params={{ ssoUrl: 'https://sso.test', referer: 'https://a.test' }} />);
  expect(screen.UNSAFE_queryByType(WebView)).toBeNull(); // it would still know the user before
  await act(async () => clear());
  const view = screen.UNSAFE_getByType(WebView);
  const visit = (url: string) => fireEvent(view, 'navigationStateChange', { url });
  visit('https://sso.test/form');
  expect(dispatch).not.toHaveBeenCalled();
  visit('https://a.test?ticket=one');
  // The page has already begun its exchange with 'one', so this must not lead to a second
  // dispatch.
  visit('https://a.test?ticket=two');
  expect(dispatch.mock.calls).toMatchObject([
    [{ param: { headers: { referer: 'https://a.test' }, body: { from: 'app', ticket: 'one' } } }],
  ]);
  // Of these addresses the view may follow just the https one; schemes that open other apps, files
  // or scripts are refused.
  const follows = (url: string) => view.props.onShouldStartLoadWithRequest({ url });
  expect(['https://b.test', 'tel:123', 'weixin://x', 'file:///x', 'javascript:x'].map(follows)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
});

test('a code can be asked for once a minute, and signs in with the key that came with it', async () => {
  open(<PhoneCodeLoginPage />);
  const phone = screen.getByPlaceholderText('请输入手机号');
  const code = screen.getByPlaceholderText('请输入验证码');
  const ask = (title: string) => act(async () => fireEvent.press(screen.getByText(title)));
  const signIn = () => fireEvent.press(screen.getByText('登录Pavona'));
  const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

  // Ten digits, one short of the eleven that the page wants, so nothing is sent.
  fireEvent.changeText(phone, '1990000000');
  await ask('获取验证码');
  expect(fail).toHaveBeenLastCalledWith('请输入手机号');
  expect(request).not.toHaveBeenCalled();

  fireEvent.changeText(phone, '199-00000001'); // 11 digits without the first break
  expect(phone.props.value).toBe('19900000001');
  // A failed request starts no countdown, which is why the same button can be pressed again right
  // away.
  request.mockRejectedValueOnce(new Error('发送失败'));
  await ask('获取验证码');
  expect(fail).toHaveBeenLastCalledWith('发送失败');
  request.mockResolvedValueOnce({ success: true, data: 'key-1' });
  await ask('获取验证码');
  wait(1);
  expect(screen.getByText('59秒')).toBeTruthy();
  // Pressing during the countdown sends nothing: the count stays at two, the failed request and
  // the successful one.
  await ask('59秒');
  expect(request).toHaveBeenCalledTimes(2);
  // 1 + 58 seconds have passed of 60, so 1 is left; one more frees the button under its new title.
  wait(58);
  expect(screen.getByText('1秒')).toBeTruthy();
  wait(1);
  request.mockResolvedValueOnce({ success: true, data: '' });
  await ask('发送验证码'); // without a new key the old one holds

  signIn();
  // Five digits of six: neither this press nor the one before with no code may dispatch.
  fireEvent.changeText(code, '12345');
  signIn();
  expect(dispatch).not.toHaveBeenCalled();
  fireEvent.changeText(code, '123456');
  signIn();
  expect(dispatch).toHaveBeenLastCalledWith(expect.objectContaining({ param: { code: '123456', uuid: 'key-1' } }));
  // Signing in has reset the countdown. Were it still running, 90 seconds would have used it up;
  // instead it stands at 60.
  wait(90);
  expect(screen.getByText('60秒')).toBeTruthy();
});
