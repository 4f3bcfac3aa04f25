/*
 * Tests the reader's hooks for loading, reading credit and reading aloud without a server. The
 * request function is a mock and time is faked, so each test decides what is answered and when,
 * then counts the requests or the calls made to the page.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { interrupted } from '../../../../test/interrupted';
import { useContent } from './useContent';
import { useReadAloud } from './useReadAloud';
import { useReadingCredit } from './useReadingCredit';

// Only request is replaced; everything else in the module stays real.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const asked = request as unknown as jest.Mock;
/**
 * Advancing by 0 ms lets promises that are already settled run their callbacks inside act, without
 * moving the clock.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

beforeEach(() => {
  jest.useFakeTimers();
  asked.mockReset();
});
afterEach(() => jest.useRealTimers());

test('an item is asked for once, however often its drawing is begun', async () => {
  asked.mockResolvedValue({ data: { id: '7', title: '' } });
  const Interrupted = interrupted();
  renderHook(() => useContent('7', false), {
    wrapper: ({ children }) => (
      <PageContext.Provider value={{} as PageNavigation}>
        <Interrupted>{children}</Interrupted>
      </PageContext.Provider>
    ),
  });
  await settle();
  expect(asked).toHaveBeenCalledTimes(1);
});

// Columns: replies in order, requests expected, whether a toast shows. -1 means not known yet and
// leads to another request; 0 ends the asking without a toast, and so does an error.
test.each([
  [[-1, -1, 5], 3, true],
  [[0], 1, false],
  [[-1, new Error()], 2, false],
])('reading credit %j', async (replies, requests, shows) => {
  const toast = jest.spyOn(Toast, 'showCustomElement').mockImplementation(() => {});
  for (const reply of replies) {
    if (typeof reply === 'number') asked.mockResolvedValueOnce({ data: reply });
    else asked.mockRejectedValueOnce(reply);
  }
  renderHook(() => useReadingCredit('u'));
  // Long enough for every repeated request, and for one too many to be noticed.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(asked).toHaveBeenCalledTimes(requests);
  expect(toast).toHaveBeenCalledTimes(shows ? 1 : 0);
  toast.mockRestore();
});

// The reply is -1 throughout, so without the unmount the hook would go on asking.
test('a closed reader asks for no more credit', async () => {
  asked.mockResolvedValue({ data: -1 });
  const { unmount } = renderHook(() => useReadingCredit('u'));
  await settle();
  unmount();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(asked).toHaveBeenCalledTimes(1);
});

test('reading aloud that was stopped, or ended by a film, before its token came stays off', async () => {
  const call = jest.fn();
  const { result } = renderHook(() => useReadAloud({ current: { call, goBack() {} } }));
  // Filled in by the promise below, which lets the test hold the token back until after the second
  // effective tap.
  let answer = (_reply: object) => {};
  asked.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const tap = () => act(() => result.current.toggle());
  tap();
  expect(result.current.reading).toBe(true);
  tap(); // within the guard's time
  expect(result.current.reading).toBe(true);
  // Gets past the guard, so that the next tap counts and stops the reading.
  await act(() => jest.advanceTimersByTimeAsync(600));
  tap();
  answer({ access_token: 'late' });
  await settle();
  expect(result.current.reading).toBe(false);
  // beginReadNews is missing although the token did arrive: a late token must not start a reading
  // that was called off.
  expect(call.mock.calls).toEqual([['stopReadNews']]);

  // The same promise serves again and is already resolved, so this time the token comes while
  // reading is still wanted.
  await act(() => jest.advanceTimersByTimeAsync(600));
  tap();
  await settle();
  expect(call).toHaveBeenLastCalledWith('beginReadNews', 'late', 'android');

  call.mockClear();
  act(() => result.current.stop());
  await act(() => jest.advanceTimersByTimeAsync(600));
  tap();
  // Ends the reading between the tap and the arrival of the token; again no beginReadNews may
  // follow.
  act(() => result.current.ended());
  await settle();
  expect(call.mock.calls).toEqual([['stopReadNews']]);
});
