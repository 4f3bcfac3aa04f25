/*
 * Runs the hook with fake timers against a mocked server and mocked book storage, and compares the
 * percents that reach `reportBook`. `keep` sets the place on this phone, `getBookState` the
 * server's, and `sleep` puts the app away and back. Both places must be set before the hook is
 * rendered, since it asks for them while mounting. Unmounting saves once more and can add a report
 * of its own.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { bookSettingsStore } from '../bookSettingsStore';
import { getBookState, reportBook } from './api';
import { useProgressSync } from './useProgressSync';

jest.mock('./api', () => ({ getBookState: jest.fn(), reportBook: jest.fn(async () => {}) }));
jest.mock('../bookSettingsStore', () => ({ bookSettingsStore: { getBook: jest.fn(), getBookProgress: jest.fn() } }));
const reported = () => jest.mocked(reportBook).mock.calls.map(([, schedule]) => schedule);
/**
 * Undefined stands for a book without a record on this phone, which the hook opens at the server's
 * place.
 */
const keep = (progress?: number | string) => {
  jest.mocked(bookSettingsStore.getBookProgress).mockResolvedValue(progress);
  const kept = progress === undefined ? undefined : { id: 'b', user: 'one', progress };
  jest.mocked(bookSettingsStore.getBook).mockResolvedValue(kept);
};
/**
 * 30 000 ms is one interval of the hook, thus one save; `pass(0)` just lets pending promises
 * finish.
 */
const pass = (time = 30_000) => act(() => jest.advanceTimersByTimeAsync(time));
const listen = jest.spyOn(AppState, 'addEventListener');
/** The app is put away, and comes back once the server knows another place. */
const sleep = async (lastTime: number) => {
  const [, become] = listen.mock.lastCall!;
  become('background');
  await pass(0);
  jest.mocked(getBookState).mockResolvedValue({ lastTime });
  become('active');
  await pass(0);
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(reportBook).mockClear();
});
afterEach(() => jest.useRealTimers());

test('a second phone that begins the book leaves the place of the first alone until it is turned down', async () => {
  keep(0);
  jest.mocked(getBookState).mockResolvedValue({ lastTime: 62.35 });
  const { result, unmount } = renderHook(() => useProgressSync('b'));
  await pass();
  // 0.12 is below 62.35 and not behind the opening place 0, so it is held back until
  // `settleOtherPlace` makes 62.35 a known place.
  keep('0.12');
  await pass();
  expect(reported()).toEqual([]);
  expect(await result.current.otherPlace()).toBe(62.35);
  result.current.settleOtherPlace(62.35);
  await pass();
  expect(reported()).toEqual(['0.12']);
  unmount();
});

test('who turns back on the same phone is believed, and nothing is sent before the server has been heard', async () => {
  keep('50.00');
  jest.mocked(getBookState).mockRejectedValue(new Error('offline'));
  const { unmount } = renderHook(() => useProgressSync('b'));
  await pass();
  expect(reported()).toEqual([]);
  // The failed request was forgotten, so the next save asks anew. 50 is where this phone began and
  // isn't taken for another's; 20.00 goes out by the interval and again on unmounting.
  jest.mocked(getBookState).mockResolvedValue({ lastTime: 50 });
  keep('20.00');
  await pass();
  unmount();
  await pass(0);
  expect(reported()).toEqual(['20.00', '20.00']);
});

test('a place of another phone that is too near to be asked about is passed or turned back from, never written over', async () => {
  keep('48.00');
  jest.mocked(getBookState).mockResolvedValue({ lastTime: 50 });
  const { result } = renderHook(() => useProgressSync('b'));
  await pass();
  expect(await result.current.otherPlace()).toBe(0);
  // Opened at 48 with 50 on the server, the gap of 2 is not worth a question. 49 is still short of
  // 50 and held back; 47 lies behind 48 and counts as turning back, 51 as passing.
  keep('49.00');
  await pass();
  expect(reported()).toEqual([]);
  keep('47.00');
  await pass();
  keep('51.00');
  await pass();
  expect(reported()).toEqual(['47.00', '51.00']);
});

test('a book that was turned back to its beginning is no longer open further on', async () => {
  keep('60.00');
  jest.mocked(getBookState).mockResolvedValue({ lastTime: 60 });
  const { unmount } = renderHook(() => useProgressSync('b'));
  await pass(0);
  // Zero is reported because a known place, 60, is above it; in a new book it would be held back.
  keep('0.00');
  unmount();
  await pass(0);
  expect(reported()).toEqual(['0.00']);
});

test.each([
  ['a new book', 0, '0.00'],
  ['a book that is open further on on another phone', 62.35, '40.00'],
])('who leafs %s to its end and back has not read it', async (_what, lastTime, place) => {
  keep(0);
  jest.mocked(getBookState).mockResolvedValue({ lastTime });
  const { result, unmount } = renderHook(() => useProgressSync('b'));
  await pass(0);
  // Reports 100 and makes it a known place, so the save on unmounting may send the lower one, even
  // 40.00 where the server had 62.35.
  result.current.reachEnd();
  keep(place);
  unmount();
  await pass(0);
  expect(reported()).toEqual([100, place]);
});

// A delay of 0 beats the patience of 3000 ms: the book opens at 62.35, which is then no other
// phone's place. With 5000 it opens at 0, and 62.35 is left for a question.
test.each([
  ['goes on where he was on another', 0, 62.35, 0],
  ['waits no longer for a slow server than for a page', 5000, 0, 62.35],
])('who has not read the book on this phone %s', async (_what, delay, begins, isAsked) => {
  keep(undefined);
  jest
    .mocked(getBookState)
    .mockImplementation(() => new Promise((resolve) => setTimeout(resolve, delay, { lastTime: 62.35 })));
  const { result, unmount } = renderHook(() => useProgressSync('b'));
  const opening = result.current.beginning();
  await pass(3000);
  expect(await opening).toEqual({ progress: begins });
  await pass(5000);
  expect(await result.current.otherPlace()).toBe(isAsked);
  keep(begins);
  unmount();
  await pass(0);
  expect(reported()).toEqual(begins ? [begins] : []);
});

test.each([
  ['another phone has gone on', true, 48, '48.20', 60, '49.00', []],
  ['another phone has gone on from a place that was turned back to here', true, 48, '20.00', 30, '20.50', []],
  ['another phone is a little beyond where the book was opened', true, 48, '20.00', 52, '19.00', []],
  ['another phone has come to where this one was before it turned back', true, 48, '20.00', 70.64, '21.00', []],
  ['the server has not heard of turning back here', false, 48, '20.00', 70.64, '21.00', ['21.00']],
  ['nor could it be reached before', false, undefined, '20.00', 48, '21.00', ['21.00']],
])('a book stays open while the phone sleeps: %s', async (_what, replies, first, place, lastTime, after, heard) => {
  keep('48.00');
  jest.mocked(getBookState).mockImplementation(async () => {
    if (first) return { lastTime: first };
    throw new Error('offline');
  });
  jest.mocked(reportBook).mockImplementation(async () => {
    if (!replies) throw new Error('no reply');
    return { success: true, data: null };
  });
  const { unmount } = renderHook(() => useProgressSync('b'));
  // Set after the hook has asked for its beginning, 48.00, so the first interval tries to report
  // 70.64. If the reply is lost, 70.64 stays among the known places and counts as this phone's
  // own; after a reply just the newest place stays known.
  keep('70.64');
  await pass();
  keep(place);
  await sleep(lastTime);
  jest.mocked(reportBook).mockClear();
  keep(after);
  unmount();
  await pass(0);
  expect(reported()).toEqual(heard);
});

test('who turns down a place is asked again about one that was reached while the question stood', async () => {
  keep('10.00');
  jest.mocked(getBookState).mockResolvedValue({ lastTime: 60 });
  const { result } = renderHook(() => useProgressSync('b'));
  await pass(0);
  expect(await result.current.otherPlace()).toBe(60);
  await sleep(80);
  // Settles 60 alone. The server's 80, heard on coming back, isn't known, so 10.00 is still held
  // back.
  result.current.settleOtherPlace(60);
  await pass();
  expect(reported()).toEqual([]);
});
