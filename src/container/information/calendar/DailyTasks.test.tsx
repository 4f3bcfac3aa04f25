/*
 * Renders the daily tasks page with a fake request function, navigation and clock, and checks what
 * it asks for and shows. Requests for the list stay pending in `asked` until a test answers or
 * fails them, so a test decides the order in which replies arrive. Leaving and returning are
 * played through the captured navigation listeners, or through those of AppState. The helpers rely
 * on `show` having been awaited first, since `last` reads the newest pending request.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert, AppState } from 'react-native';
import { RowList } from '~/component/lists/RowList';
import { request, RequestError } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import type { DailyTaskRecord } from '../tasks/api';
import DailyTasks from './pages/DailyTasks';

// Only `request` is replaced; the rest of the module stays real, so the RequestError built here is
// the class the page knows.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));

/**
 * Holds one listener for each event name: a later one for the same event takes the place of the
 * earlier.
 */
const listeners: Record<string, () => void> = {};
const navigation = {
  navigate: jest.fn(),
  isFocused: () => true,
  addListener: (event: string, listener: () => void) => {
    listeners[event] = listener;
    return () => {};
  },
} as unknown as PageNavigation;

interface Question {
  time: number;
  types?: string;
  answer: (...tasks: Partial<DailyTaskRecord>[]) => Promise<void>;
  fail: () => Promise<void>;
}
/** What was asked for the list, each with the ways to answer. */
let asked: Question[];
const last = () => asked.at(-1)!;
/**
 * Months count from 0, so this is 23 December 2026, in local time.
 */
const midnight = new Date(2026, 11, 23).getTime();

beforeEach(() => {
  jest.clearAllMocks();
  // The clock stands at nine in the morning, which tells a request for the present moment from one
  // for a chosen day, which carries midnight.
  jest.useFakeTimers({ now: midnight + 9 * 3600_000 });
  jest.spyOn(ServerVersion, 'compatible_2_0_0').mockReturnValue(true);
  asked = [];
  jest.mocked(request).mockImplementation((url, { query }) => {
    // Day counts are answered at once and never enter `asked`, so its length counts the requests
    // for the list. The second day of each reply is the one with tasks.
    if (url.endsWith('/selfCount'))
      return Promise.resolve({ success: true, data: [{ exist: false }, { exist: true }] });
    return new Promise((resolve, reject) => {
      asked.push({
        ...(query as { time: number }),
        // Settling inside act lets the page finish its updates before the next expectation runs.
        answer: (...data) => act(async () => resolve({ success: true, data })),
        fail: () => act(async () => reject(new RequestError('网络连接失败!'))),
      });
    });
  });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const tap = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * The id equals the name, which is why the pinning test expects a taskId of '今天'.
 */
const task = (name: string, type = 'PAY'): Partial<DailyTaskRecord> => ({ id: name, name, type, refId: `${name}-1` });
const show = () => {
  render(
    <PageContext.Provider value={navigation}>
      <DailyTasks />
    </PageContext.Provider>,
  );
  // Lets replies that are already resolved, such as the day counts, reach the page.
  return act(async () => {});
};

test('shows the tasks of the day that was chosen last, whichever answer comes last', async () => {
  await show();
  expect(last()).toMatchObject({ time: midnight + 9 * 3600_000, fromApp: true });
  // Without a chosen type the key must be missing altogether, not merely empty.
  expect(last()).not.toHaveProperty('types');
  // A task whose type the page doesn't know is left out of the list.
  await last().answer(task('今天'), task('没有页面', 'UNKNOWN'));
  expect(screen.queryByText('没有页面')).toBeNull();

  tap(/^12月24日/);
  tap(/^12月25日/);
  // Entry 0 is the first load, so the two taps are entries 1 and 2. The 25th is answered first,
  // and the late reply for the 24th must not replace it.
  const [, tomorrow, after] = asked;
  expect(after!.time).toBe(new Date(2026, 11, 25).getTime());
  await after!.answer(task('后天'));
  await tomorrow!.answer(task('明天'));
  expect(screen.getByText('后天')).toBeTruthy();
  expect(screen.queryByText('明天')).toBeNull();

  fireEvent.press(screen.getByRole('radio', { name: '党费缴纳' }));
  expect(last()).toMatchObject({ time: after!.time, types: 'PAY' });
  act(() => {
    listeners.blur!();
    listeners.focus!();
  });
  // The opening, two days, the filter and the return make five.
  expect(asked).toHaveLength(5);
  await last().answer();
  expect(screen.getByText('今日无任务，放松一下')).toBeTruthy();
});

test('back on the page the tasks are asked for again without a word', async () => {
  await show();
  await last().answer(task('今天'));
  // Read from the prop, since a refresh in progress shows no text to search for.
  const isRefreshing = () => screen.UNSAFE_getByType(RowList).props.refreshing;
  // The failure comes first, to show that a silent reload that fails doesn't keep the next one
  // from working.
  for (const end of [() => last().fail(), () => last().answer(task('新的'))]) {
    act(() => {
      listeners.blur!();
      listeners.focus!();
    });
    expect(isRefreshing()).toBe(false);
    await end();
    expect(isRefreshing()).toBe(false);
  }
  expect(asked).toHaveLength(3);
  expect(screen.getByText('新的')).toBeTruthy();
});

test('taken up again the next morning, it shows the new day in its own week, and the chosen type', async () => {
  jest.setSystemTime(new Date(2026, 9, 31, 22)); // the last row of its month
  // Has to be in place before the page renders, because `become` finds the page's listeners in the
  // calls recorded here.
  const listen = jest.spyOn(AppState, 'addEventListener');
  const become = (state: 'background' | 'active') =>
    act(async () => listen.mock.calls.forEach(([, heard]) => heard(state)));
  await show();
  fireEvent.press(screen.getByRole('radio', { name: '党费缴纳' }));
  await last().answer(task('昨天'));
  await become('background');
  const morning = new Date(2026, 10, 1, 8).getTime();
  jest.setSystemTime(morning); // no timer runs while the phone sleeps
  await become('active');
  expect(last()).toMatchObject({ time: morning, types: 'PAY' });
  await last().fail();
  expect(screen.getByText('加载失败，点击重试')).toBeTruthy();
  expect(screen.getByText('2026年11月01日')).toBeTruthy();
  // 31 October 2026 is a Saturday and 1 November a Sunday. In weeks that begin on Sunday they
  // share no row, so the 7th appears only if the calendar has moved on.
  expect(screen.getByRole('button', { name: /^11月7日/ })).toBeTruthy();
});

test('a failure leaves what is shown, and says when that belongs to another day', async () => {
  await show();
  await last().answer(task('今天'));
  tap('回到今天');
  tap(/^12月24日/);
  // The list of the 23rd stays although the 24th is chosen, with the retry text beside it. The
  // retry is answered with no tasks, and both disappear.
  await last().fail();
  expect(screen.getByText('今天')).toBeTruthy();
  tap('加载失败，点击重试');
  await last().answer();
  expect(screen.queryByText('加载失败，点击重试')).toBeNull();
  expect(screen.queryByText('今天')).toBeNull();
});

test('marks the days with tasks, and has no filter on older servers', async () => {
  jest.mocked(ServerVersion.compatible_2_0_0).mockReturnValue(false);
  await show();
  tap('展开日历');
  await act(async () => {});
  // December 2026 begins on a Tuesday, so a grid from Sunday starts on 29 November, and its second
  // day is the 30th.
  expect(screen.getAllByLabelText(/有任务$/).map(({ props }) => props.accessibilityLabel)).toContain(
    '11月30日，有任务',
  );
  expect(screen.queryByRole('radio')).toBeNull();
  expect(jest.mocked(request).mock.calls.filter(([url]) => url.endsWith('/selfCount'))).toHaveLength(3);
});

test('a reply without data is a day without tasks', async () => {
  // Replaces the whole fake from beforeEach, so nothing enters `asked` here and `last` can't be
  // used.
  jest.mocked(request).mockResolvedValue({ success: true, data: null });
  await show();
  expect(screen.getByText('今日无任务，放松一下')).toBeTruthy();
});

test('pinning beyond the limit asks first', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  await show();
  await last().answer(task('今天'));
  const refusal = new RequestError('每天最多置顶3条', { res: { errorCode: 'max_limit_error' } });
  // These two replies serve the two pin requests, in this order. Later requests fall back to the
  // fake from beforeEach.
  jest.mocked(request).mockRejectedValueOnce(refusal).mockResolvedValueOnce({ success: true, data: null });
  await act(async () => tap('置顶'));
  // The third argument of Alert.alert is its buttons; pressing '继续' sends the pin again with force
  // set.
  await act(async () => alert.mock.calls[0]![2]!.find(({ text }) => text === '继续')!.onPress!());
  const sent = jest.mocked(request).mock.calls.filter(([url]) => url.endsWith('/top'));
  expect(sent.map(([, options]) => options)).toMatchObject([
    { method: 'PUT', query: { taskId: '今天', time: midnight + 9 * 3600_000, force: false } },
    { method: 'PUT', query: { force: true } },
  ]);
  // The first load and one more after the pin went through; the refused attempt asks for no list.
  expect(asked).toHaveLength(2);
});
