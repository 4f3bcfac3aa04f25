/*
 * Tests the page by year and the choice between the two pages, with the real store and a faked
 * request. Questions for a year's points stay open until a test answers them, which lets it check
 * the screen before an answer and give answers out of order. Lists are answered at once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { UserProfile } from '~/core/profile';
import { request } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { mineSlices, sessionSlices } from '../store';
import { mineTypes } from '../types';
import type { PeriodPoints } from './api';
import UserIntegration from './pages/UserIntegration';
import UserIntergrationRoter from './pages/UserIntergrationRoter';

// The fake has no answer of its own; beforeEach gives it one.
jest.mock('~/core/request/request', () => ({ request: jest.fn() }));
// A plain string makes React Native render a bare element of that name, so no picture is loaded.
jest.mock('~/component/CachedImages', () => ({ CachedImage: 'CachedImage' }));

const navigation = {
  // Returns a function because subscribers expect one to unsubscribe with.
  addListener: () => () => {},
  replace: jest.fn(),
  state: { params: {} },
} as unknown as PageNavigation;
const thisYear = new Date().getFullYear();
const figures: PeriodPoints = {
  totalScore: 199,
  partyBranchRank: 5,
  systemRank: 35,
  score: 91.5,
  yearPartyBranchRank: 2,
  yearSystemRank: 16,
};
/** Open questions for a year's points, each with the way to answer it. */
let open: { year: string; answer: (data: PeriodPoints) => void }[];

// The store is shared by all tests of the file, so the reducers are added once.
store.addAsyncReducer({ ...mineSlices, ...sessionSlices });
beforeEach(() => {
  jest.useFakeTimers();
  // Forgets earlier calls, which the last test needs as it reads the first call of replace.
  jest.clearAllMocks();
  open = [];
  jest.mocked(request).mockImplementation(async (url, { query }) => {
    // The order of the checks matters: the address of the yearly ranking also contains
    // '/period/user', so '/page' has to be sorted out before the rest is treated as a question for
    // figures.
    if (!url.includes('/period/user')) return { success: true, data: { records: [], total: 0 } };
    if (url.endsWith('/page')) return { success: true, data: { records: [{ name: '甲' }, { name: '乙' }], total: 2 } };
    const { year } = query as { year: string };
    return new Promise((resolve) => {
      open.push({ year, answer: (data) => resolve({ success: true, data }) });
    });
  });
});
afterEach(() => jest.useRealTimers());

/**
 * Moves the fake clock inside act, so that promises and state changes settle; 0 milliseconds is
 * enough for what is already due.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const tap = (text: string | RegExp) => fireEvent.press(screen.getByText(text));

/**
 * Fills the store before rendering, so the page finds the user's type and own points at its first
 * render.
 */
async function show(type: UserProfile['type']) {
  void store.dispatch(loadData(mineTypes.GET_MY_MESSAGE_SUCCESS, { id: '1', type, partyBranch: 'org-12' }));
  void store.dispatch(
    loadData(mineTypes.GET_USER_INTEGRAL_SUCCESS, { userName: '林晓雨', totalScore: 199, orgRanking: 5 }),
  );
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        <UserIntegration navigation={navigation} params={{}} />
      </PageContext.Provider>
    </Provider>,
  );
  await pass(0);
}

test('the own row shows the place by all points, then the one of the year', async () => {
  await show('MEMBER');
  // The user's own points are in the store already, but the row waits for the period's answer.
  expect(screen.queryByText('林晓雨')).toBeNull();
  await act(async () => open[0]!.answer(figures));
  expect(screen.getByText('199.00分')).toBeTruthy();
  expect(screen.getAllByText('5')).toHaveLength(2); // among the figures and at the own row

  tap('年度积分');
  await pass(1000);
  expect(screen.getByText('91.50分')).toBeTruthy();
  // The own row takes 2 from yearPartyBranchRank; 乙 has no number and gets it from index 1 + 1.
  expect(screen.getAllByLabelText('第2名')).toHaveLength(2); // the own row and the second of the list
  expect(jest.mocked(request).mock.calls.at(-1)).toMatchObject([
    '/api/credit/period/user/page',
    { query: { year: String(thisYear), orgId: 'org-12', current: 1, size: 20 } },
  ]);
});

// MASSES users keep the place among their figures, which is the one match; ACTIVIST users lose
// that too.
test.each([
  ['ACTIVIST' as const, 0],
  ['MASSES' as const, 1],
])('%s users have no rankings, and %i places in a branch', async (type, count) => {
  await show(type);
  await act(async () => open[0]!.answer(figures));
  expect(screen.queryAllByText('支部排名')).toHaveLength(count);
  expect(screen.queryByText('林晓雨')).toBeNull();
});

test('a late answer for a year that was left behind is dropped', async () => {
  await show('MEMBER');
  await act(async () => open[0]!.answer(figures));
  tap('年度积分');
  // One question from mounting and two from the popup make three, all for the same year.
  for (let times = 0; times < 2; times++) {
    tap(`${thisYear}年度`);
    tap('确定'); // the same year again asks again
    await pass(0);
  }
  expect(open.map(({ year }) => year)).toEqual(Array(3).fill(String(thisYear)));
  // The newest question is answered first and the older one after it, so a page that took the last
  // answer to arrive would show 2.00.
  await act(async () => open[2]!.answer({ ...figures, score: 3 }));
  await act(async () => open[1]!.answer({ ...figures, score: 2 }));
  expect(screen.getByText('3.00')).toBeTruthy();
  expect(screen.queryByText('2.00')).toBeNull();
});

test.each([
  [true, 'UserIntegration'],
  [false, 'UserIntegration18'],
])('the menus lead to the page for the server (1.9.0 reached: %s)', (reached, page) => {
  jest.spyOn(ServerVersion, 'serverIsGreaterThanOrEqualTo').mockReturnValue(reached);
  render(<UserIntergrationRoter navigation={navigation} params={{}} />);
  expect(jest.mocked(navigation.replace).mock.calls[0]![0]).toBe(page);
});
