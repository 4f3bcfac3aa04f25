/*
 * Drives `usePageParts` with replies that each test settles by hand, under fake timers. Every call
 * of `ask` adds a pair of open answers to `asked`, so the index there tells which load a reply
 * belongs to. A stub navigation keeps the page's listeners, with which a test leaves the page and
 * returns to it.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { beginChange } from '~/core/changes';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { interrupted } from '../../../../test/interrupted';
import { usePageParts } from './usePageParts';

interface Parts {
  top: string;
  foot: string;
}
type Answer = { resolve: (value: string) => void; reject: (error: Error) => void };

/**
 * Index 0 belongs to the opening, 1 to the next load, and so on; `beforeEach` empties it.
 */
let asked: Record<keyof Parts, Answer>[];
const listeners = new Map<string, () => void>();
let covered = false;
const navigation = {
  state: { key: 'home' },
  // The hook reads this when a pulled load fails, not when it starts.
  isFocused: () => !covered,
  addListener(event: string, listener: () => void) {
    listeners.set(event, listener);
    return () => {};
  },
} as unknown as PageNavigation;
const wrapper = ({ children }: { children: ReactNode }) => (
  <PageContext.Provider value={navigation}>{children}</PageContext.Provider>
);

/**
 * A promise runs its executor at once, so `answers` is filled before it is pushed.
 */
const ask = () => {
  const answers = {} as Record<keyof Parts, Answer>;
  const wait = (name: keyof Parts) =>
    new Promise<string>((resolve, reject) => {
      answers[name] = { resolve, reject };
    });
  const promises = { top: wait('top'), foot: wait('foot') };
  asked.push(answers);
  return promises;
};
/**
 * Made once, outside the drawing: `load` depends on it, and a new array at each drawing would run
 * the layout effect, and so the requests, again and again.
 */
const main = ['top', 'foot'] as const;
/**
 * Even 0 ms lets settled promises run their callbacks, inside `act` so that the state they set is
 * drawn.
 */
const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const open = () => renderHook(() => usePageParts<Parts>(ask, main), { wrapper }).result;
/**
 * 1000 ms outlasts the 800 ms that a pull takes at least, so the page is at rest when a test goes
 * on.
 */
const opened = async () => {
  const page = open();
  asked[0]!.top.resolve('顶');
  asked[0]!.foot.resolve('底');
  await pass(1000);
  return page;
};
const returnToPage = () =>
  act(() => {
    listeners.get('blur')!();
    listeners.get('focus')!();
  });

const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});

beforeEach(() => {
  jest.useFakeTimers();
  asked = [];
  fail.mockClear();
});
afterEach(() => jest.useRealTimers());

it('shows each part of an opening page when it comes; what fails is told once and keeps nothing back', async () => {
  const page = open();
  asked[0]!.foot.resolve('底');
  await pass();
  expect(page.current).toMatchObject({ parts: { foot: '底' }, failed: [], refreshing: true });
  asked[0]!.top.reject(new Error('网络连接超时，请稍后重试'));
  // The opening counts as a pull, so `refreshing` holds for 800 ms although the failure is known
  // earlier.
  await pass(800);
  expect(page.current).toMatchObject({ parts: { foot: '底' }, failed: ['top'], refreshing: false });
  expect(fail.mock.calls).toEqual([['网络连接超时，请稍后重试']]);
});

it('asks once, however often its drawing is begun', async () => {
  const Interrupted = interrupted();
  renderHook(() => usePageParts<Parts>(ask, main), {
    wrapper: ({ children }) => <Interrupted>{wrapper({ children })}</Interrupted>,
  });
  await pass();
  // The request leaves in a layout effect; a drawing that is begun and dropped does not get that
  // far.
  expect(asked).toHaveLength(1);
});

it('opens anew by the next pull when nothing came', async () => {
  const page = open();
  for (const answer of Object.values(asked[0]!)) answer.reject(new Error('网络连接失败!'));
  await pass(800);
  expect(page.current).toMatchObject({ parts: {}, isEmpty: true, refreshing: false });
  // Both parts failed, but `Promise.all` rejects once, with the first error.
  expect(fail).toHaveBeenCalledTimes(1);
  // Without content the next load opens the page again: it clears `failed` and shows `top` before
  // `foot` has come.
  act(() => void page.current.refresh(true));
  expect(page.current).toMatchObject({ failed: [], refreshing: true });
  asked[1]!.top.resolve('顶');
  await pass();
  expect(page.current.parts).toEqual({ top: '顶' });
});

it('changes an open page in one step, and not at all when a part fails', async () => {
  const page = await opened();
  act(() => void page.current.refresh(true));
  asked[1]!.top.resolve('新顶');
  asked[1]!.foot.resolve('新底');
  // Both replies are in, but the change waits for the rest of the 800 ms: 700 here and 100 below.
  await pass(700);
  expect(page.current).toMatchObject({ parts: { top: '顶', foot: '底' }, refreshing: true });
  await pass(100);
  expect(page.current).toMatchObject({ parts: { top: '新顶', foot: '新底' }, refreshing: false });

  act(() => void page.current.refresh(true));
  asked[2]!.top.resolve('更新');
  asked[2]!.foot.reject(new Error('500'));
  await pass(800);
  // Neither the new `top` nor the failed `foot` touches a part that already has a value, so
  // `failed` stays empty too.
  expect(page.current).toMatchObject({ parts: { top: '新顶', foot: '新底' }, failed: [], refreshing: false });
  expect(fail).toHaveBeenCalledTimes(1);
});

it('fills in what is missing, also when a refresh fails', async () => {
  const page = open();
  asked[0]!.top.resolve('顶');
  asked[0]!.foot.reject(new Error('500'));
  await pass(800);
  returnToPage();
  asked[1]!.foot.resolve('底');
  // This spoils the refresh as a whole, yet `foot` was missing and is filled in on its own.
  asked[1]!.top.reject(new Error('500'));
  await pass();
  expect(page.current).toMatchObject({ parts: { top: '顶', foot: '底' }, failed: [] });
});

it('leaves it unsaid when another page lies over this one', async () => {
  const page = open();
  covered = true;
  asked[0]!.foot.reject(new Error('500'));
  asked[0]!.top.resolve('顶');
  await pass(800);
  // Set back before the expectations, so that a failing one does not leave it set for later tests.
  covered = false;
  expect(page.current).toMatchObject({ parts: { top: '顶' }, failed: ['foot'] });
  expect(fail).not.toHaveBeenCalled();
});

it('refreshes without a word when the page is shown again, and never goes back to older replies', async () => {
  const page = await opened();
  act(() => void page.current.refresh(true));
  returnToPage();
  expect(asked).toHaveLength(3);
  // The newest load is answered first. Once its values are shown, replies of lower runs are
  // dropped, so 顶2 stays when 顶1 arrives.
  for (const [run, answers] of [...asked.entries()].reverse()) {
    answers.top.resolve(`顶${run}`);
    answers.foot.resolve(`底${run}`);
    await pass();
  }
  await pass(800);
  expect(page.current).toMatchObject({ parts: { top: '顶2', foot: '底2' }, refreshing: false });

  returnToPage();
  // Returning is no pull: it shows no `refreshing`, and its failure below brings no toast.
  expect(page.current.refreshing).toBe(false);
  asked[3]!.top.reject(new Error('500'));
  await pass(800);
  expect(page.current.parts).toEqual({ top: '顶2', foot: '底2' });
  expect(fail).not.toHaveBeenCalled();
});

it('asks again when the server hears of the signing in only after its page was left', async () => {
  await opened();
  const arrive = beginChange('signIn');
  returnToPage();
  // The return asks while the change is still under way; its end brings the third request.
  expect(asked).toHaveLength(2);
  arrive();
  await pass();
  expect(asked).toHaveLength(3);
});
