import { setConfig } from '~/core/environment';
import { AppManager } from '~/life/AppManager';
import { send } from '~/platform/http';
import { loadData, SAVE_TOKEN } from '~/store/actions';
import { store } from '~/store/store';
import { startSession } from '../session';
import { mineTypes } from '../types';
import { signOut } from './signOut';

startSession();

jest.mock('~/platform/http');
jest.mock('~/platform/pushService', () => ({
  pushService: { setTags() {}, setAlias() {}, deleteAlias() {}, getRegistrationId: async () => 'phone-1' },
}));
const http = jest.mocked(send);
const answer = (data: unknown, status = 200) => ({ url: '', status, headers: {}, text: JSON.stringify(data) });
const tie = ['/api/push/pushUser2reg/associated', 0];
const untie = ['/api/push/pushUser2reg/associated', 1];
const end = ['/api/auth/logout', undefined];
const sent = () =>
  http.mock.calls
    .map(([{ url, body }]) => [url.replace('http://s', ''), body && JSON.parse(body).type])
    .filter(([path]) => [tie, end].some(([known]) => path === known));

let logins = 0;

beforeEach(() => {
  jest.useFakeTimers();
  setConfig({ server: 'http://s', im: '', updateServer: '', goldMaster: '', appName: '', cid: '1' });
  void store.dispatch(loadData(SAVE_TOKEN, `token-${++logins}`));
  void store.dispatch(loadData(mineTypes.GET_MY_MESSAGE_SUCCESS, { id: 'li' }));
  http.mockReset();
  http.mockResolvedValue(answer({ success: true, data: null }));
});
afterEach(() => jest.useRealTimers());

test('the phone is untied while the server still knows the login, and only once', async () => {
  await signOut();
  AppManager.userLogout();
  await jest.advanceTimersByTimeAsync(0);
  expect(sent()).toEqual([untie, end]);
});

test('it waits five seconds for that, and ties the phone again when the user stays signed in', async () => {
  http.mockReturnValueOnce(new Promise(() => {}));
  http.mockResolvedValueOnce(answer({ success: false }, 500));
  const leaving = signOut().catch(() => 'stays');
  await jest.advanceTimersByTimeAsync(4900);
  expect(sent()).toEqual([untie]);
  await jest.advanceTimersByTimeAsync(200);
  expect(await leaving).toBe('stays');
  await jest.advanceTimersByTimeAsync(0);
  expect(sent()).toEqual([untie, end, tie]);
});
