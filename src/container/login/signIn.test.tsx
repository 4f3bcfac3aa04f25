/*
 * Renders the sign-in page with its API mocked and drives it as a user would, by typing and
 * pressing. The first test lets an answer of one customer arrive after another was chosen; the
 * second makes a question fail and checks that it is asked again, but only until it is answered.
 * The mocks are shared by all tests, so each test starts by clearing their calls and setting the
 * default answers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { getConfig } from '~/core/environment';
import { AppManager } from '~/life/AppManager';
import type { PageNavigation } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { getAgreements, getSsoSetting } from './api';
import LoginMy from './pages/LoginMy';

jest.mock('./api');
jest.mock('~/core/serverVersion', () => ({
  ServerVersion: { updateServerVersion: async () => '2.1.0', compatible_2_0_0: () => true },
}));
const agreements = jest.mocked(getAgreements);
const sso = jest.mocked(getSsoSetting);
/**
 * The code under test puts `url` in the place of `%s`; `ownPage` below holds the params that
 * result from it. `customizeHandle` decides whether that page is opened at all.
 */
const setting = (customizeHandle: boolean) => ({
  success: true,
  data: { customizeHandle, ssoUrl: 'https://sso.test?to=%s', url: 'https://one.test' },
});
/**
 * Finds any customer at once and leaves the configuration as it is; as a spy it also counts the
 * lookups.
 */
const lookUp = jest.spyOn(AppManager, 'appUpdateServerByCid').mockImplementation(async () => getConfig());
const dispatch = jest.spyOn(store, 'dispatch');
const front = jest.spyOn(AppState, 'addEventListener');
const navigation = { navigate: jest.fn() } as unknown as jest.Mocked<PageNavigation<any>>;

const press = (title: string) => act(async () => fireEvent.press(screen.getByText(title)));
const choose = async (cid: string) => {
  fireEvent.changeText(screen.getByPlaceholderText('请输入客户号'), cid);
  await press('下一步');
};
const ownPage = ['SSOLoginPage', { ssoUrl: 'https://sso.test?to=https://one.test', referer: 'https://one.test' }];

// Clearing drops the recorded calls but keeps the implementations, so `lookUp` goes on working. It
// comes before rendering, so that `front.mock.lastCall` belongs to this test's page. The empty
// `act` lets the promises started on mounting settle.
beforeEach(async () => {
  jest.clearAllMocks();
  agreements.mockResolvedValue([]);
  sso.mockResolvedValue(setting(false));
  render(<LoginMy navigation={navigation} params={{}} />);
  await act(async () => {});
});

test('nothing of one customer stays when another one is chosen', async () => {
  // Keeps the first customer's answer open, so that the test can give it after the second one was
  // chosen.
  let answer!: (reply: ReturnType<typeof setting>) => void;
  sso.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  agreements.mockResolvedValueOnce([{ name: '隐私政策', url: '/privacy' }]);
  await choose('1001');
  expect(screen.getByText('《隐私政策》')).toBeTruthy();

  await press('返回');
  // The second customer's list fails on purpose: nothing overwrites the first list, so it would
  // still be seen if going back had not cleared it.
  agreements.mockRejectedValueOnce(new Error('down'));
  await choose('1008');
  await act(async () => answer(setting(true)));
  expect(screen.queryByText('《隐私政策》')).toBeNull();
  expect(navigation.navigate).not.toHaveBeenCalled();
});

test.each([
  ['the app comes to the front', async () => act(async () => front.mock.lastCall![1]('active'))],
  [
    'the user signs in',
    async () => {
      fireEvent.changeText(screen.getByPlaceholderText('请输入登录名'), 'li');
      fireEvent.changeText(screen.getByPlaceholderText('请输入密码'), 'secret');
      await press('登录');
    },
  ],
])('what a customer did not answer is asked again when %s', async (_when, happen) => {
  // Only the first question fails. The default set afterwards answers that the customer has a page
  // of its own.
  sso.mockRejectedValueOnce(new Error('no network'));
  await choose('1001');
  expect(navigation.navigate).not.toHaveBeenCalled();
  // Choosing the customer has already caused one lookup, which must not count below.
  lookUp.mockClear();
  sso.mockResolvedValue(setting(true));
  // The first time gets the missing answer and opens the page; the second time must find it
  // remembered, hence one navigation in all.
  await happen();
  await happen();
  expect(navigation.navigate.mock.calls).toEqual([ownPage]);
  // The empty list from the first round was an answer too, so it is not asked for again.
  expect(agreements).toHaveBeenCalledTimes(1);
  expect(lookUp).not.toHaveBeenCalled();
  expect(dispatch).not.toHaveBeenCalled();
});
