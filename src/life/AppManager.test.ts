/*
 * Runs AppManager against a mocked HTTP layer and cookie module, and checks the configuration,
 * store and storage it leaves behind. A test queues its replies first, then calls AppManager,
 * which uses them up in order. Module state such as the remembered authentication answer lasts
 * from one test to the next, so the order of the tests matters.
 */
import { startSession } from '../container/mine/session';
import { Crypto } from '../core/crypto';
import { getConfig, init, setConfig } from '../core/environment';
import { networkRecord } from '../core/request/record';
import { PushManager } from '../messaging/PushManager';
import { socketStore } from '../messaging/socketStore';
import { clearCookies } from '../platform/cookies';
import { send } from '../platform/http';
import { storage } from '../platform/storage';
import * as types from '../store/actions';
import { loadData } from '../store/actions';
import { store } from '../store/store';
import { AppManager } from './AppManager';

startSession();

jest.mock('../platform/http');
jest.mock('../platform/cookies');
const http = jest.mocked(send);

/** What the update server sends: an enciphered record. */
const answer = (record: object | string) => {
  // A string goes out as it stands, for text that can't be deciphered and for replies that are
  // plain JSON; an object is enciphered, as lookUp expects.
  const text = typeof record === 'string' ? record : Crypto.OCEncryp(JSON.stringify(record));
  http.mockResolvedValueOnce({ url: '', status: 200, headers: {}, text });
};
const noNetwork = () => http.mockRejectedValueOnce(new TypeError('Network request failed'));

beforeEach(async () => {
  // Reset also drops one-time replies that an earlier test queued and didn't use.
  http.mockReset();
  // Answers requests that no test queued a reply for, such as those userLogin starts without
  // waiting. As a refusal it must leave the authentication answer unknown, or the last test would
  // find it already remembered.
  http.mockResolvedValue({ url: '', status: 200, headers: {}, text: '{"success":false}' });
  await storage.removeItem('AppConfigKey');
});

describe('finding the customer', () => {
  test('asks in cipher and works with the answer from then on', async () => {
    answer({ success: true, server: 'https://one.test/dj/', im: 'ws://one.test/im' });
    // The reply ends in a slash and the result doesn't: lookUp returns what getConfig gives after
    // setConfig, not the raw answer.
    await expect(AppManager.appUpdateServerByCid('1001')).resolves.toMatchObject({ server: 'https://one.test/dj' });
    const input = new URL(http.mock.calls[0]![0].url).searchParams.get('input')!;
    expect(JSON.parse(Crypto.OCDecrypt(input))).toEqual({
      cid: '1001',
      time: expect.any(Number),
      clientUniqueCode: expect.any(String),
    });
    expect(await storage.getRecord('AppConfigKey')).toMatchObject({ cid: '1001', im: 'ws://one.test/im' });
  });

  test.each<[string, () => unknown, string]>([
    ['an unknown number', () => answer({ success: false, mark: '找不到目标' }), '客户号不存在'],
    ['another reason', () => answer({ success: false, mark: '已停用' }), '已停用'],
    ['a refusal with a text', () => answer({ success: false, errorMsg: '稍后再试' }), '稍后再试'],
    ['no network', noNetwork, '网络连接失败!'],
    ['an answer that nobody can read', () => answer('<html>'), '网络异常，请稍后重试'],
    ['an address that is none', () => answer({ success: true, server: 'javascript:alert(1)' }), '服务器地址无效'],
  ])('%s is told, and changes nothing', async (_name, reply, message) => {
    setConfig({ ...getConfig(), server: 'http://before', cid: '7' });
    // With nothing stored there is no earlier answer to fall back on, so the error reaches the
    // caller.
    await storage.removeItem('AppConfigKey');
    reply();
    await expect(AppManager.appUpdateServerByCid('1002')).rejects.toThrow(message);
    expect(getConfig()).toMatchObject({ server: 'http://before', cid: '7' });
  });

  test('falls back on what is known of the same customer only', async () => {
    await storage.setItem('AppConfigKey', JSON.stringify({ server: 'http://known', cid: '1003' }));
    noNetwork();
    await expect(AppManager.appUpdateServerByCid('1003')).resolves.toMatchObject({ server: 'http://known' });
    // The stored record belongs to 1003, so a failed question about 1004 finds no fallback and
    // rejects.
    noNetwork();
    await expect(AppManager.appUpdateServerByCid('1004')).rejects.toThrow('网络连接失败!');
  });
});

test('a kept login is restored at launch, with the steps that follow a login, whatever is known of the user', async () => {
  await init();
  const connect = jest.spyOn(socketStore, 'init').mockImplementation(() => {});
  const announce = jest.spyOn(PushManager, 'registerNotification').mockImplementation(() => {});
  await storage.setItem('token', 'kept');
  await storage.setItem('@@mine_MY_MESSAGE', JSON.stringify({ id: 'u1', userName: '李明' }));
  // The stored profile says u1 but the signed-in id is u2, so the launch has to go by the id and
  // leave the profile aside.
  await storage.setItem('userId', 'u2');
  await AppManager.appDidLaunch();
  expect(store.getState().token).toBe('kept');
  await storage.setItem('userId', 'u1');
  await AppManager.appDidLaunch();
  expect(announce.mock.calls).toEqual([['u2'], ['u1']]); // the profile was that of the user before
  expect(connect).toHaveBeenCalledTimes(2);
  // Without a token the launch clears the one in the store but doesn't run the sign-out steps, so
  // the cookies stay.
  await storage.removeItem('token');
  await AppManager.appDidLaunch();
  expect(clearCookies).not.toHaveBeenCalled();
});

test('signing out forgets the login whatever fails on the way', async () => {
  for (const key of ['token', 'userId', 'userName', 'loginName', 'userAvatar', 'lastUpdateDay']) {
    await storage.setItem(key, 'x');
  }
  void store.dispatch(loadData(types.SAVE_TOKEN, 'leaving'));
  networkRecord.push({ name: 'myself', request: { url: '/api/user/myself', options: {} } });
  // Throws at once instead of rejecting, which takes the catch branch of runAll; the steps listed
  // after it still have to run.
  const untie = jest.spyOn(PushManager, 'removeRegisterNotification').mockImplementation(() => {
    throw new Error('no push service');
  });
  const close = jest.spyOn(socketStore, 'logout').mockImplementation(() => {});
  // runAll logs the thrown error before userLogout returns, so the console can be restored right
  // after the call.
  const noise = jest.spyOn(console, 'error').mockImplementation(() => {});
  AppManager.userLogout();
  noise.mockRestore();
  // The token leaves the store in the first step, yet this later one still gets it, because
  // userLogout reads the state before running any step.
  expect(untie.mock.calls[0]![1]).toBe('leaving');
  expect(close).toHaveBeenCalled();
  expect(store.getState().token).toBe('');
  expect(await storage.getItem('token')).toBeNull();
  expect(await storage.getItem('userName')).toBeNull();
  expect(networkRecord).toEqual([]);
  expect(clearCookies).toHaveBeenCalledTimes(1);
});

test('compulsory authentication is asked until it is known, then remembered', async () => {
  noNetwork();
  // A failure gives false without remembering it, so the next call asks again and can turn to
  // true.
  expect(await AppManager.isCompulsoryAuth()).toBe(false);
  answer('{"success":true,"data":true}');
  expect(await AppManager.isCompulsoryAuth()).toBe(true);
  const asked = http.mock.calls.length;
  expect(await AppManager.isCompulsoryAuth()).toBe(true);
  expect(http.mock.calls).toHaveLength(asked);
});
