/*
 * Lets the server refuse the login with status 401 and checks whether the user is signed out at
 * once or asked first. Real pages are opened and filled in, the native alert is replaced by a spy,
 * and its buttons are pressed through the recorded arguments. The outcome is read from the token
 * in the store.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { withExitConfirm } from '~/component/questions/withExitConfirm';
import { request } from '~/core/request/request';
import { PageContext } from '~/navigation/PageContext';
import * as http from '~/platform/http';
import { loadData, SAVE_TOKEN } from '~/store/actions';
import { store } from '~/store/store';
import { openPage } from '../../test/openPage';
import { AppManager } from './AppManager';

// Registers the handler for an expired login; without it no 401 would lead to the question or the
// sign-out.
AppManager.init();
const asked = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/**
 * Presses a button of the latest alert, so a question must have been asked before.
 */
const answer = (text: string) =>
  act(async () => asked.mock.lastCall![2]!.find((button) => button.text === text)!.onPress!());
const isSignedIn = () => !!store.getState().token;

let logins = 0;
/** From now on the server knows the login no more. */
const expire = () => {
  // Each expiry gets a token of its own. loginExpired remembers the token with which the user
  // stayed, and a repeated one would suppress the question in a later test.
  void store.dispatch(loadData(SAVE_TOKEN, `login ${++logins}`));
  const text = JSON.stringify({ success: false, error: 'Unauthorized' });
  jest.spyOn(http, 'send').mockImplementation(async ({ url }) => ({ url, status: 401, headers: {}, text }));
};
/** What the app asks for by itself. */
const renew = (count = 1) =>
  act(async () => {
    for (let each = 0; each < count; each++) request('/api/news', { method: 'GET' }).catch(() => {});
  });

beforeEach(() => {
  // Unmounts the page of the test before, so that its unsent text doesn't count here.
  cleanup();
  asked.mockClear();
});

test('whoever is writing is asked once, may stay to copy it, and is asked again when he sends it', async () => {
  await openPage('ActivityLeave', { id: '1' });
  expire();
  const field = screen.getByLabelText('请假理由');
  await act(async () => fireEvent.changeText(field, '外出参加培训'));
  // The first of the five refusals opens the question; the others find it still open and return.
  await renew(5);
  expect(asked).toHaveBeenCalledTimes(1);
  expect(asked.mock.calls[0]![0]).toBe('登录已过期，未提交的内容将丢失');
  expect(isSignedIn()).toBe(true);

  await answer('稍后');
  // He has stayed with this very token, so requests the app makes by itself stay silent.
  await renew(5);
  expect(asked).toHaveBeenCalledTimes(1);
  // Sending counts as submitting, which overrides the earlier choice to stay.
  await act(async () => fireEvent.press(screen.getByText('请假')));
  expect(asked).toHaveBeenCalledTimes(2);
  await answer('稍后');
  await act(async () => Toast.loading('正在检查...')); // a payment
  await renew();
  expect(asked).toHaveBeenCalledTimes(3);
  expect(isSignedIn()).toBe(true);
  await answer('重新登录');
  expect(isSignedIn()).toBe(false);
});

test('once the text is gone, the next reply signs out as ever', async () => {
  await openPage('ActivityLeave', { id: '1' });
  expire();
  const field = screen.getByLabelText('请假理由');
  await act(async () => fireEvent.changeText(field, '外出'));
  await renew();
  await answer('稍后');
  const told = jest.spyOn(Toast, 'fail');
  // With the field empty nothing would be lost, and that is checked before the remembered choice
  // to stay.
  await act(async () => fireEvent.changeText(field, ''));
  await renew();
  expect(isSignedIn()).toBe(false);
  expect(told).toHaveBeenCalledWith('登录过期，请重新登录', 1);
});

test('who looks for an upgrade is told that his login has ended, and nothing after it', async () => {
  await openPage('VersionInformation', {});
  const told = [jest.spyOn(Toast, 'fail'), jest.spyOn(Toast, 'success')];
  told.forEach((spy) => spy.mockClear());
  expire();
  await act(async () => fireEvent.press(screen.getByText('检查更新')));
  // Leaves time for a second message to appear, which the exact list below would then show.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(told.flatMap(({ mock }) => mock.calls.map(([text]) => text))).toEqual(['登录过期，请重新登录']);
});

test.each([
  ['keeps its answers signs out at once: its clock runs on', undefined, true, false],
  ['loses them asks', '退出将不保存答案', true, true],
  ['was thrown away, and still slides out, signs out at once', '退出将不保存答案', false, false],
])('a paper that %s', async (_what, message, isOpen, isAsked) => {
  const navigation = { state: { key: 'paper' }, isOpen: () => isOpen, addListener: () => () => {} } as any;
  const Paper = withExitConfirm(() => null, message);
  render(
    <PageContext.Provider value={navigation}>
      <Paper navigation={navigation} params={{}} />
    </PageContext.Provider>,
  );
  expire();
  await renew();
  // While the question waits for an answer the token stays; without a question it is gone already.
  expect(isSignedIn()).toBe(isAsked);
  expect(asked).toHaveBeenCalledTimes(isAsked ? 1 : 0);
});
