/*
 * Drives `useRenewal` through two hand-made pages, with no real navigation behind them. `draw`
 * renders the hook for the lower page; covering and uncovering it fires the blur and focus
 * listeners that the hook has registered, `turnTab` changes what `InView` says, and `beginChange`
 * starts a change whose returned function ends it. The mocked `renew` records each request, with
 * true where a change was the reason and false where the page was merely due.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { InView } from '~/navigation/InView';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { setTopPage } from '~/navigation/topPage';
import { beginChange } from './changes';
import { useRenewal, type RenewalOptions } from './useRenewal';

/** A page below another one, which it can be covered by and shown again after. */
function makePage(key: string) {
  const listeners: Record<string, () => void> = {};
  let isFocused = true;
  const page = {
    state: { key },
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      listeners[event] = listener;
      return () => {};
    },
  } as unknown as PageNavigation;
  const show = (focused: boolean) => () => {
    isFocused = focused;
    // `beginChange` is given no page, so the one on top must be set before the listeners run: the
    // hook skips changes that carry its own page's key.
    if (focused) setTopPage(page);
    act(() => listeners[focused ? 'focus' : 'blur']?.());
  };
  return { page, cover: show(false), uncover: show(true) };
}
const above = makePage('above');

function draw(renewed: RenewalOptions, isCovered = false) {
  const below = makePage('below');
  // Runs before the hook is rendered, while no listener exists yet; the hook then reads
  // `isFocused()` as false and starts out as left.
  if (isCovered) below.cover();
  else below.uncover();
  let inView = true;
  const renew = jest.fn(async (_isChanged: boolean) => true);
  const wrapper = ({ children }: PropsWithChildren) => (
    <PageContext.Provider value={below.page}>
      <InView.Provider value={inView}>{children}</InView.Provider>
    </PageContext.Provider>
  );
  const { rerender, result } = renderHook(() => useRenewal(renew, renewed), { wrapper });
  const cover = () => {
    below.cover();
    above.uncover();
  };
  const turnTab = (shown: boolean) => {
    inView = shown;
    rerender({});
  };
  return { renew, asked: result.current, cover, uncover: below.uncover, turnTab };
}

/**
 * The hook looks in a timer without delay after a change ends; this later timer resolves only once
 * that one has run.
 */
const nextTurn = () => act(() => new Promise((resolve) => setTimeout(resolve, 1)));
const vote: any = 'vote';
const wish: any = 'wish';

test('what was changed on the page above is asked for once on the return, other things never', () => {
  const { renew, cover, uncover } = draw({ shows: [vote, 'comment' as any] });
  cover();
  beginChange(wish)();
  uncover();
  expect(renew).not.toHaveBeenCalled();
  cover();
  beginChange(vote)();
  expect(renew).not.toHaveBeenCalled();
  uncover();
  expect(renew.mock.calls).toEqual([[true]]);
  cover();
  uncover();
  expect(renew).toHaveBeenCalledTimes(1);
});

test('what came while another page lay above it already is asked for again when it is first seen', () => {
  const { renew, uncover } = draw({ renewsOnReturn: true }, true);
  expect(renew).not.toHaveBeenCalled();
  uncover();
  expect(renew).toHaveBeenCalledTimes(1);
});

test('a change that is answered only after the return is heard of; one made on the page itself is not asked for', async () => {
  const { renew, cover, uncover } = draw({ shows: vote });
  beginChange(vote)();
  expect(renew).not.toHaveBeenCalled();
  cover();
  uncover(); // its own change, too, may have touched what others show
  renew.mockClear();
  cover();
  // Begun while the other page is on top, so it doesn't count as the lower page's own although it
  // ends after the return.
  const end = beginChange(vote);
  uncover();
  expect(renew).not.toHaveBeenCalled();
  end();
  await nextTurn();
  expect(renew).toHaveBeenCalledTimes(1);
});

test('who has made a change and asks anew as soon as it is answered is the only one to ask', async () => {
  const { renew, asked, cover, uncover } = draw({ shows: vote });
  cover();
  const end = beginChange(vote);
  uncover();
  end();
  // Marks all changes so far as seen before the hook's timer fires, so its look finds nothing to
  // ask for.
  asked();
  await nextTurn();
  expect(renew).not.toHaveBeenCalled();
});

test('what could not be had is asked for at the next look', async () => {
  const { renew, cover, uncover } = draw({ shows: vote });
  renew.mockResolvedValueOnce(false);
  cover();
  beginChange(vote)();
  uncover();
  // Lets the false answer arrive, which puts back the older `seen`; without that the next focus
  // would find no change.
  await act(async () => {});
  cover();
  uncover();
  await act(async () => {});
  expect(renew).toHaveBeenCalledTimes(2);
});

test('under a tab that is not chosen nothing is asked for until it is seen', () => {
  const { renew, cover, uncover, turnTab } = draw({ renewsOnReturn: true });
  turnTab(false);
  cover();
  uncover();
  expect(renew).not.toHaveBeenCalled();
  // The focus under the hidden tab has left `isDue` set, and showing the tab uses it up. No change
  // was made, hence false.
  turnTab(true);
  expect(renew.mock.calls).toEqual([[false]]);
  turnTab(false);
  turnTab(true);
  expect(renew).toHaveBeenCalledTimes(1);
});

test('what the page above says only as it closes is waited for, and asked for once', () => {
  jest.useFakeTimers();
  const { renew, cover, uncover } = draw({ renewsOnReturn: 300 });
  cover();
  uncover();
  jest.advanceTimersByTime(299);
  expect(renew).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(renew).toHaveBeenCalledTimes(1);
  cover();
  uncover();
  // The blur clears the waiting timer, so the second return asks nothing even after 1000 ms.
  cover(); // opened again at once
  jest.advanceTimersByTime(1000);
  expect(renew).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('after a minute away from the app all is asked for again as soon as it is seen, a short look elsewhere asks nothing', () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { renew, cover, uncover } = draw({ shows: vote });
  const become = (state: AppStateStatus) => act(() => listen.mock.lastCall![1](state));
  const leaveFor = (time: number) => {
    become('background');
    jest.advanceTimersByTime(time);
    become('active');
  };
  // Each absence is measured alone: coming back resets the start, so these 59 seconds add nothing
  // to the next 60.
  leaveFor(59_000);
  expect(renew).not.toHaveBeenCalled();
  leaveFor(60_000);
  expect(renew.mock.calls).toEqual([[false]]);
  cover();
  // The page is covered when the app becomes active, so it is only marked as due and asked for at
  // the next focus.
  leaveFor(60_000);
  expect(renew).toHaveBeenCalledTimes(1);
  uncover();
  expect(renew).toHaveBeenCalledTimes(2);
  become('background');
  // The distance is taken without its sign: an hour backwards counts as 3,600,000 ms away, well
  // over the 60,000 needed.
  jest.setSystemTime(Date.now() - 3_600_000); // the clock was set back meanwhile
  become('active');
  expect(renew).toHaveBeenCalledTimes(3);
  listen.mockRestore();
  jest.useRealTimers();
});
