/*
 * Runs the stored-profile logic against a mocked `./api`, with the real store and phone storage
 * modules in between. Each test sets what the phone keeps and how `getMyself` answers, dispatches
 * an action, lets time pass and then looks at `myMes` or at storage. Store, storage and mocks are
 * shared, so what one test leaves behind is there for the next. `beforeEach` restores only the
 * token and the kept profile of `li`, and each test sets `userId` or logs in for itself.
 */
import { changeStoredProfile, profileKey } from '~/core/profile';
import { AppManager } from '~/life/AppManager';
import { socketStore } from '~/messaging/socketStore';
import { storage } from '~/platform/storage';
import { loadAsync, loadData, RM_TOKEN, SAVE_TOKEN } from '~/store/actions';
import { store } from '~/store/store';
import { getMyself, login } from './api';
import { startSession } from './session';
import { mineTypes } from './types';

startSession();

// Jest lifts this call above the imports, so the session code gets the mocked api too, although
// `startSession()` stands earlier.
jest.mock('./api');
const asked = jest.mocked(getMyself);
/**
 * Gives the store's tasks 20 ms of real time. Under fake timers this promise would stay open, so
 * the test with fake timers moves the clock with `pass` instead.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 20));
const load = async () => {
  void store.dispatch(loadAsync(mineTypes.GET_MY_MESSAGE));
  await wait();
};

beforeEach(async () => {
  void store.dispatch(loadData(SAVE_TOKEN, 'token'));
  await storage.setItem(profileKey, JSON.stringify({ id: 'li', userName: '李明' }));
});

// The kept profile has the id `li`. With `userId` set to `wang` the ids differ, so only the id is
// shown, marked as preliminary, and nothing of `li` leaks into it.
test('the profile kept on the phone is shown to its own user only', async () => {
  asked.mockRejectedValue(new Error('down'));
  await storage.setItem('userId', 'li');
  await load();
  expect(store.getState().myMes.userName).toBe('李明');
  await storage.setItem('userId', 'wang');
  await load();
  expect(store.getState().myMes).toEqual({ id: 'wang', isPreliminary: true });
});

test('a user whose profile the phone lacks is known by the login, and asked for until the profile is there', async () => {
  await storage.setItem('userId', 'wang');
  await storage.setItem('userName', '王芳');
  jest.useFakeTimers();
  const pass = (time: number) => jest.advanceTimersByTimeAsync(time);
  // Drops the lasting rejection set by the test before. The two single rejections are then used up
  // first, and the third call gets the profile.
  asked.mockReset();
  asked.mockRejectedValueOnce(new Error('down')).mockRejectedValueOnce(new Error('down'));
  asked.mockResolvedValue({ success: true, data: { id: 'wang', userName: '王芳', paths: ['am.activity'] } });
  void store.dispatch(loadAsync(mineTypes.GET_MY_MESSAGE));
  // Shortly before five seconds there has been one request and no retry yet, while the name from
  // the login already shows.
  await pass(4900);
  expect(asked).toHaveBeenCalledTimes(1);
  expect(store.getState().myMes).toMatchObject({ id: 'wang', userName: '王芳' });
  await pass(60_000);
  // Two failures and one success make three calls. The rest of the minute adds none, so a success
  // ends the retries, and the loaded profile no longer carries `isPreliminary`.
  expect(asked).toHaveBeenCalledTimes(3);
  expect(store.getState().myMes).toEqual({ id: 'wang', userName: '王芳', paths: ['am.activity'] });

  // Without a kept profile a failed request would be repeated, as above. Signing out after 100 ms
  // must stop that, so the count stays at one for the whole minute.
  await storage.removeItem(profileKey);
  asked.mockReset();
  asked.mockRejectedValue(new Error('down'));
  void store.dispatch(loadAsync(mineTypes.GET_MY_MESSAGE));
  await pass(100);
  void store.dispatch(loadData(RM_TOKEN));
  await pass(60_000);
  expect(asked).toHaveBeenCalledTimes(1);
  // The later tests wait on real timeouts and would hang without this.
  jest.useRealTimers();
});

jest.spyOn(AppManager, 'userLogin').mockImplementation(() => {});
jest.spyOn(socketStore, '_bindChannel').mockImplementation(() => {});
test('an id that is a number is kept as a text, which the phone takes, and stays a number for all others', async () => {
  const user = { id: 12, userName: '王芳' } as any;
  jest.mocked(login).mockResolvedValue({ success: true, data: { ...user, token: 'new' } });
  asked.mockRejectedValue(new Error('down'));
  void store.dispatch(loadAsync(mineTypes.GET_TOKEN, {}));
  await wait();
  // Storage gets the text '12' after the login and again after the profile has loaded, while
  // `myMes.id` stays the number 12, which `toBe` tells apart from '12'.
  expect(await storage.getItem('userId')).toBe('12');
  asked.mockResolvedValue({ success: true, data: user });
  await load();
  expect(await storage.getItem('userId')).toBe('12');
  expect(store.getState().myMes.id).toBe(12);
});

test('a field that was just saved shows also when the profile can’t be loaded', async () => {
  asked.mockRejectedValue(new Error('down'));
  await storage.setItem('userId', 'li');
  await changeStoredProfile({ email: 'li@example.com' });
  await load();
  expect(store.getState().myMes).toEqual({ id: 'li', userName: '李明', email: 'li@example.com' });
});

test('neither an empty answer nor one that comes after signing out changes what is kept', async () => {
  await storage.setItem('userId', 'li');
  asked.mockResolvedValueOnce({ success: true, data: null as any });
  await load();
  expect(store.getState().myMes.userName).toBe('李明');

  // Holds the reply back so that it arrives after the token and `userId` are gone. It must neither
  // bring `userId` back nor overwrite the kept name.
  let answer!: (reply: any) => void;
  asked.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await load();
  void store.dispatch(loadData(RM_TOKEN));
  await storage.removeItem('userId');
  answer({ success: true, data: { id: 'li', userName: '新名' } });
  await wait();
  expect(await storage.getItem('userId')).toBeNull();
  expect(await storage.getRecord(profileKey)).toMatchObject({ userName: '李明' });
});
