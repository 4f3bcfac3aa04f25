/*
 * Runs `useRecord` inside a hand-made page and checks what it reports while a record is loaded,
 * reloaded, refused or lost. The tests feed `read` with mocked answers and drive the hook by
 * `load`, `renew` or a blur followed by a focus, with `act` letting state settle before the result
 * is read. The page's listeners land in a table shared by the tests, which fire the events from
 * there.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { beginChange } from '~/core/changes';
import { RequestError } from '~/core/request/failure';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { useRecord } from './useRecord';

const listeners: Record<string, () => void> = {};
const page = {
  state: {},
  // Stays true, so whether an answer is late depends on the round alone.
  isOpen: () => true,
  isFocused: () => true,
  addListener: (event: string, listener: () => void) => {
    listeners[event] = listener;
    return () => {};
  },
} as unknown as PageNavigation;
const wrapper = ({ children }: PropsWithChildren) => (
  <PageContext.Provider value={page}>{children}</PageContext.Provider>
);
/**
 * Fails without being a refusal: the status stays 'fail' and another try is offered.
 */
const failing = () => Promise.reject(new Error('网络连接失败!'));

test('a quiet reload that fails leaves what is shown, but no page that waits for ever', async () => {
  // Never settles, so the status is still 'loading' when the quiet reload starts.
  const read = jest.fn<Promise<string>, []>(() => new Promise(() => {}));
  const { result } = renderHook(() => useRecord(read, { onFailure() {} }), { wrapper });
  read.mockImplementation(failing);
  await act(() => result.current.load(true)); // the user has come back while the first load was still under way
  // The quiet reload has raised the round, so an answer to the first load would be dropped as
  // late; its failure has to end the waiting for both.
  expect(result.current.status).toBe('fail');
  read.mockResolvedValue('会议室');
  await act(() => result.current.load());
  read.mockImplementation(failing);
  await act(() => result.current.load(true));
  // This time 'success' stood before the quiet reload, and its failure leaves that and the record
  // alone.
  expect(result.current).toMatchObject({ record: '会议室', status: 'success' });
});

const refusal = new RequestError('微心愿不存在或已删除', { res: { errorMsg: '微心愿不存在或已删除' } });

test("the server's own words stand in the page, where asking again would not help", async () => {
  const tell = jest.fn();
  const read = jest.fn().mockRejectedValue(refusal);
  const useViewed = () => {
    // Reading `view` during the render marks the hook as viewed. That has to happen before the
    // load fails, or the refusal would go to `onFailure` as well.
    const { view, load } = useRecord(read, { onFailure: tell });
    return { view, load };
  };
  const { result } = renderHook(useViewed, { wrapper });
  await act(async () => {});
  expect(result.current.view).toMatchObject({
    status: 'failWithoutReload',
    failWithoutReloadTitle: '微心愿不存在或已删除',
  });
  expect(tell).not.toHaveBeenCalled();
  read.mockImplementation(failing);
  await act(() => result.current.load());
  expect(result.current.view.status).toBe('fail');
  expect(tell).toHaveBeenCalledTimes(1);
});

test("a page that doesn't show them is told the server's own words as any failure", async () => {
  const tell = jest.fn();
  // Takes `record` alone and never touches `view`, so the refusal is told.
  renderHook(() => useRecord(() => Promise.reject(refusal), { onFailure: tell }).record, { wrapper });
  await act(async () => {});
  expect(tell).toHaveBeenCalledWith(refusal);
});

test('what the page has asked for itself after a change is not asked for again on the next return', async () => {
  const subject: any = 'vote';
  const read = jest.fn(async () => '会议室');
  const { result } = renderHook(() => useRecord(read, { shows: subject }), { wrapper });
  const comeBack = () =>
    act(async () => {
      listeners.blur!();
      listeners.focus!();
    });
  beginChange(subject)();
  await act(() => result.current.load(true));
  await comeBack();
  // One read on mounting and one by `load(true)`; the return has added none. Only the next change
  // brings the third.
  expect(read).toHaveBeenCalledTimes(2);
  beginChange(subject)();
  await comeBack();
  expect(read).toHaveBeenCalledTimes(3);
});

test('one lost reply after a change is made up for; a first load is told at once', async () => {
  jest.useFakeTimers();
  const tell = jest.fn();
  const read = jest.fn().mockRejectedValueOnce(new Error('')).mockResolvedValueOnce('待审批');
  const { result } = renderHook(() => useRecord(read, { onFailure: tell }), { wrapper });
  await act(async () => {});
  // A load that isn't quiet passes false to `surely`, and its one rejection is told right away.
  expect(tell).toHaveBeenCalledTimes(1);
  await act(() => result.current.load());
  read.mockRejectedValueOnce(new Error('')).mockResolvedValueOnce('已通过');
  // Left pending on purpose: `renew` passes true to `surely`, and the second read comes only as
  // the fake clock is moved on.
  act(() => void result.current.renew());
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(result.current).toMatchObject({ record: '已通过', status: 'success', renewal: undefined });
  expect(tell).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('what the page was opened with is shown at once and not asked for', async () => {
  const read = jest.fn(async () => '会议室');
  const { result } = renderHook(() => useRecord(read, { known: '活动室' }), { wrapper });
  expect(result.current).toMatchObject({ record: '活动室', status: 'success' });
  // A known record starts as 'success' and skips the load on mounting.
  expect(read).not.toHaveBeenCalled();
  await act(() => result.current.load(true));
  expect(result.current.record).toBe('会议室');
});

test('what can be done with a record stays while it is read again for no reason, also when that fails', async () => {
  const read = jest.fn(async () => '会议室');
  const { result } = renderHook(() => useRecord(read, { renewsOnReturn: true, onFailure() {} }), { wrapper });
  await act(async () => {});
  const comeBack = () =>
    act(async () => {
      listeners.blur!();
      listeners.focus!();
    });
  // Replaced by the promise's own `resolve`, so the test can look at `renewal` before the reply
  // arrives.
  let answer = (_found: string) => {};
  read.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  await comeBack();
  expect(result.current.renewal).toBeUndefined();
  await act(async () => answer('活动室'));
  read.mockImplementation(failing);
  await comeBack();
  expect(result.current).toMatchObject({ record: '活动室', status: 'success', renewal: undefined });
  await act(() => result.current.renew());
  // With 'fail' standing, a return that fails too goes through 'loading' back to 'fail' and
  // doesn't clear it.
  await comeBack();
  expect(result.current.renewal).toBe('fail');
});
