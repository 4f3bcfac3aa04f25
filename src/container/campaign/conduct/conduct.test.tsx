/*
 * Checks the figures derived from grades and counts, and how the search behaves when answers come
 * late or fail. Just `request` is replaced, so the api functions, their conversions and the
 * component run for real on top of it. The search tests decide when and with what each request is
 * answered, then look at what is on the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { request } from '~/core/request/request';
import { getStats } from './api';
import { PersonSearch } from './components/PersonSearch';
import { attitudeShares, gradeText, hasNoGrade, percentText, starShares } from './shares';

// Jest lifts this call above the imports, so the api module already gets the mock. The spread
// keeps the other exports, such as `segment`, as they are.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));

test('grades have two places where they are long, and none is 0', () => {
  expect([4.5, 4.125, 4.33333, 3, undefined].map(gradeText)).toEqual(['4.5', '4.125', '4.33', '3', '0']);
  expect([0, undefined, 0.5].map(hasNoGrade)).toEqual([true, true, false]);
});

test('shares are parts of all that was given, also of nothing', () => {
  // The counts add up to 4, so the one vote for three stars is 1/4 and the two for five stars are
  // 2/4.
  const gradeCounts = [0, 0, 1, 1, 2].map((count, place) => ({ grade: place + 1, count }));
  expect(starShares({ details: { gradeCounts } }).map((entry) => entry.name + percentText(entry))).toEqual([
    '1星0%',
    '2星0%',
    '3星25%',
    '4星25%',
    '5星50%',
  ]);
  // Codes without a count still get an entry with rate 0, which keeps the order that the ring
  // colours rely on.
  expect(attitudeShares({ details: { attitudeCounts: { SATISFACTION: 3, SOMEWHAT_SATISFACTION: 1 } } })).toEqual([
    { name: '满意', rate: 0.75 },
    { name: '基本满意', rate: 0.25 },
    { name: '一般', rate: 0 },
    { name: '不满意', rate: 0 },
  ]);
  // A total of 0 must give 0 and not the NaN of 0 / 0.
  expect(attitudeShares({}).map(percentText)).toEqual(['0%', '0%', '0%', '0%']);
});

test('the answer to an older search never takes the place of the newer one', async () => {
  // One resolver for each request, in the order of sending, so the test can answer them in another
  // order.
  const answers: ((names: string[]) => void)[] = [];
  jest.mocked(request).mockImplementation(
    () =>
      new Promise((resolve) => {
        answers.push((names) => resolve({ data: names.map((name) => ({ userId: name, name })) } as any));
      }),
  );
  render(<PersonSearch visible companyId="1" onClose={() => {}} renderPerson={({ name }) => <Text>{name}</Text>} />);
  const search = (text: string) =>
    act(async () => {
      fireEvent(screen.getByPlaceholderText('搜索...'), 'submitEditing', { nativeEvent: { text } });
    });
  // Has to come before the real searches: the check that follows needs a mock that nothing has
  // called yet.
  await search('');
  expect(request).not.toHaveBeenCalled();
  await search('王');
  await search('李');
  // The second request is answered first; the first then arrives with an outdated number.
  await act(async () => answers[1]!(['李文博']));
  await act(async () => answers[0]!(['王文博']));
  screen.getByText('李文博');
  expect(screen.queryByText('王文博')).toBeNull();
});

test('a search that failed can be tried again, and says nothing about who there is', async () => {
  jest.mocked(request).mockRejectedValueOnce(new Error());
  render(<PersonSearch visible companyId="1" onClose={() => {}} renderPerson={({ name }) => <Text>{name}</Text>} />);
  await act(async () => {
    fireEvent(screen.getByPlaceholderText('搜索...'), 'submitEditing', { nativeEvent: { text: '王' } });
  });
  // After a failure, saying that there are no results would be untrue.
  expect(screen.queryByText('无搜索结果')).toBeNull();
  jest.mocked(request).mockResolvedValueOnce({ data: [] } as any);
  await act(async () => fireEvent.press(screen.getByText('点击重试')));
  screen.getByText('无搜索结果');
});

test('no star at all is a grade as well', async () => {
  // The null row is dropped before the total is taken, which leaves 2 votes and 50% for each.
  const gradeCounts = [0, 5, null].map((grade) => ({ grade, count: 1 }));
  jest.mocked(request).mockResolvedValueOnce({ data: { details: { gradeCounts } } } as any);
  expect(starShares(await getStats('1')).map((entry) => entry.name + percentText(entry))).toEqual(['0星50%', '5星50%']);
});
