import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { request } from '~/core/request/request';
import { useReadingAloud } from './useReadingAloud';

jest.mock('~/core/request/request', () => ({ request: jest.fn() }));
const asked = request as jest.Mock;
const toast = jest.spyOn(Toast, 'info').mockImplementation(() => {});
const hideMenus = jest.fn();
const send = jest.fn();
/**
 * Flattens the orders for comparison: a token order becomes `token one`, while `read` has no
 * `args`, which the filter drops.
 */
const sent = () => send.mock.calls.map(([{ method, args }]) => [method, args].filter(Boolean).join(' '));

beforeEach(async () => {
  jest.clearAllMocks();
  await AsyncStorage.clear();
  // `clearAllMocks` forgets calls but keeps implementations; the reset also drops replies that an
  // earlier test had queued.
  asked.mockReset().mockResolvedValue({ access_token: 'one' });
});

async function open() {
  const { result, unmount } = renderHook(() => useReadingAloud({ send, hideMenus }));
  await act(async () => {});
  return { result, unmount, press: () => act(async () => result.current.toggle()) };
}

test('starts under hidden menus, waits for the first sound, stops at once', async () => {
  const { result, press } = await open();
  await press();
  expect(hideMenus).toHaveBeenCalledTimes(1);
  expect(sent()).toEqual(['token one', 'read']);
  await press();
  expect(toast.mock.calls).toEqual([['语音加载中，请稍后!']]);
  expect(result.current.reading).toBe(true);

  act(() => result.current.reactions.preparedReading());
  await press();
  expect(result.current.reading).toBe(false);
  expect(sent()).toEqual(['token one', 'read', 'unread']);
  // Mounting and starting share one request: the start finds the token at hand.
  expect(asked).toHaveBeenCalledTimes(1);
});

test('a failure says so and leaves the button ready; a refused token is replaced', async () => {
  asked.mockRejectedValue(new Error('offline'));
  const { result, press } = await open();
  expect(toast).not.toHaveBeenCalled();
  await press();
  expect(toast.mock.calls).toEqual([['网络异常，请稍后使用语音阅读!']]);
  expect(result.current.reading).toBe(false);

  // Each row is a failure and the token its start must send. The network error keeps `one`; the
  // failed synthesis makes the next start fetch `two`, which then outlives the book's end.
  const failures: [string | undefined, string][] = [
    ['Network request failed', 'one'],
    ['语音合成失败，请稍后重试', 'one'],
    [undefined, 'two'], // the book's end
    [undefined, 'two'],
  ];
  // Queued replies go before the standing rejection, so a third request would fail and show up as
  // missing orders.
  asked.mockResolvedValueOnce({ access_token: 'one' }).mockResolvedValueOnce({ access_token: 'two' });
  for (const [failure, token] of failures) {
    toast.mockClear();
    send.mockClear();
    await press();
    expect(sent()).toEqual([`token ${token}`, 'read']);
    act(() => result.current.reactions.unread(failure));
    expect(result.current.reading).toBe(false);
    expect(toast).toHaveBeenCalledTimes(failure ? 1 : 0);
  }
});

test('a token that comes after the reader has closed starts nothing', async () => {
  let answer = (_reply: object) => {};
  // One unanswered promise serves both the mount's request and the start's, so the start is still
  // waiting when the hook unmounts.
  asked.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const { press, unmount } = await open();
  await press();
  unmount();
  await act(async () => answer({ access_token: 'late' }));
  expect(send).not.toHaveBeenCalled();
  expect(toast).not.toHaveBeenCalled();
});
