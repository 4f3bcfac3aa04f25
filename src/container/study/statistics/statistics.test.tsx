/*
 * Renders two of the statistics pages against a mocked request and reads what they show and ask
 * for. `open` sets the reply, renders the page within a navigation context and lets time run until
 * the list has loaded. Timers are faked, so any step that causes loading has to be followed by
 * `pass`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { request } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import LearningStatisticsList from './pages/LearningStatisticsList';
import V20LearningStatistics from './pages/V20LearningStatistics';

// The other exports stay real, since the code under test may use them as well; just the call to
// the server is replaced.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const asked = jest.mocked(request);
const navigation = {
  navigate: jest.fn(),
  isFocused: () => true,
  addListener: () => () => {},
} as unknown as jest.Mocked<PageNavigation<any>>;
/**
 * Moves the fake clock on by 1.5 seconds and lets promises settle in between, inside `act` so that
 * the state updates are rendered.
 */
const pass = () => act(async () => jest.advanceTimersByTimeAsync(1500));
const open = async (page: ReactNode, data: object) => {
  // Set before rendering, because the page asks as soon as it is mounted. Each later request gets
  // the same reply.
  asked.mockResolvedValue({ success: true, data } as any);
  render(<PageContext.Provider value={navigation}>{page}</PageContext.Provider>);
  await pass();
};

beforeEach(() => {
  // Forgets earlier calls, so that `names` and `lastCall` see this test's requests alone.
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

/**
 * The first has null for a number and must read 0.00%; the fourth is the first place without a
 * medal.
 */
const branches = ['甲', '乙', '丙', '丁'].map((name, place) => ({ id: name, name, number: place ? 90.5 : null }));
const names = () => asked.mock.calls.map(([, { query }]) => (query as { name: string }).name);

test('branches are searched when the user says so; an emptied search does nothing', async () => {
  await open(<LearningStatisticsList navigation={navigation} params={{}} />, { records: branches, total: 4 });
  expect(asked.mock.lastCall![1].query).toEqual({ current: 1, pages: 20, name: '' });
  expect(screen.getByText('0.00%')).toBeTruthy();
  expect(screen.getByLabelText('第4名')).toHaveTextContent('4');
  const field = screen.getByLabelText('请输入支部名称...');
  // Typing and submitting are two events, and the text travels with both.
  const search = async (text: string) => {
    fireEvent.changeText(field, text);
    fireEvent(field, 'submitEditing', { nativeEvent: { text } });
    await pass();
  };
  await search('甲');
  expect(names()).toEqual(['', '甲']);
  await search('');
  expect(names()).toHaveLength(2);

  // Sends the tap to the page for older servers.
  jest.spyOn(ServerVersion, 'compatible_2_0_0').mockReturnValue(false);
  await act(async () => fireEvent.press(screen.getByText('乙')));
  expect(navigation.navigate).toHaveBeenCalledWith('LearningStatistics', { title: '乙', id: '乙' });
});

test('a branch tells who has finished, who lags and who stays out', async () => {
  const member = (name: string, more: object) => ({ id: name, name, type: 'MEMBER', joinStudy: true, ...more });
  const records = [member('甲', { number: 62.5 }), member('乙', { joinStudy: false, number: 100 })];
  // `acJoinTotal` and `acFinishTotal` are left out on purpose: they count as 0, so the activists'
  // card tells 2 - 0 = 2 outside.
  const figures = { total: 8, joinTotal: 6, finishTotal: 3, acTotal: 2, page: { records, total: 2 } };
  await open(<V20LearningStatistics navigation={navigation} params={{ id: 'b' }} />, figures);
  expect(screen.getByLabelText('党员：完成人数3，总人数8，未参与人数2')).toBeTruthy();
  expect(screen.getByLabelText('积极分子：完成人数0，总人数2，未参与人数2')).toBeTruthy();
  expect(screen.getByText('62.50%')).toBeTruthy();
  expect(screen.getByText('未参加')).toBeTruthy();
  // 乙 has 100 percent but takes no part, and the note replaces the percentage.
  expect(screen.queryByText('100.00%')).toBeNull();
});
