/*
 * Runs the person, group and organisation pickers, and the pages that gather their choices,
 * against a mocked `request`. The pages and the code between them and `request` are real, so the
 * tests cover queries, marks and results together. `open` renders a page with a fake navigation
 * and lets the fake clock run until its data is shown. The tests then tap by visible text and look
 * at what the callbacks got.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { SELECTMODE } from '~/component/lists/AccordionSelectList';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import V20TMPersonSelect from '../app/taskManagement/pages/V20TMPersonSelect';
import NewAddGroup from './pages/NewAddGroup';
import NewAddParty from './pages/NewAddParty';
import NewAddPerson from './pages/NewAddPerson';
import NewPersonSelect from './pages/NewPersonSelect';

jest.mock('~/core/request/request', () => ({ request: jest.fn() }));
// A string stands in as a host element, so no picture is loaded.
jest.mock('~/component/CachedImages', () => ({ CachedImage: 'CachedImage' }));

const asked = jest.mocked(request);
const navigation = {
  navigate: jest.fn(),
  pop: jest.fn(),
  isOpen: () => true,
} as unknown as jest.Mocked<PageNavigation>;

// Clearing forgets the calls but keeps the implementations, so a test has to arrange its own
// answer and not count on a fresh `request`.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

/**
 * The async form also lets promises settle between the timers, and `act` takes in the renders that
 * follow. With 0 it passes on replies without moving the clock.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * Holds for each request that follows, until another answer is set.
 */
const answer = (data: unknown) => asked.mockResolvedValue({ success: true, data });
const tap = (text: string) => fireEvent.press(screen.getByText(text));
const mark = (name: string) => screen.getByRole('checkbox', { name });

/**
 * Gives the navigation both as a prop and through the context, for components further down that
 * take it from there.
 */
async function open(Page: ComponentType<any>, params: object) {
  render(
    <PageContext.Provider value={navigation}>
      <Page navigation={navigation} params={params} />
    </PageContext.Provider>,
  );
  await pass(1000); // loads
  await pass(1000); // and shows what came
}

const person = (id: string, userName: string) => ({ id, userName, orgName: '第一党支部', avatar: '' });
const wang = person('1', '王秀兰');
const li = person('2', '李文博');

describe('persons', () => {
  it('shows only the rows for the text in the field, whatever order the replies come in', async () => {
    const replies: Record<string, (rows: object[]) => void> = {};
    // Holds the open replies by search text, so that the test can answer them in an order of its
    // own.
    asked.mockImplementation(
      (_url, { query }) =>
        new Promise((resolve) => {
          const { searchValue } = query as { searchValue: string };
          replies[searchValue] = (records) => resolve({ success: true, data: { records, total: records.length } });
        }),
    );
    await open(NewAddPerson, {});
    // The first load searches for the empty text.
    replies['']!([wang, li]);
    await pass(1000);

    const field = screen.getByPlaceholderText('请输入党员姓名');
    fireEvent.changeText(field, '李');
    fireEvent.changeText(field, '李文');
    // The newer search is answered first. The reply for '李' comes after it and still has 王秀兰 in
    // it, so it must be dropped.
    replies['李文']!([li]);
    await pass(0);
    replies['李']!([wang, li]);
    await pass(1000);
    expect(screen.queryByText('王秀兰')).toBeNull();
    expect(screen.getByText('李文博')).toBeTruthy();
    expect(asked).toHaveBeenLastCalledWith('/api/org/prev-user', {
      method: 'GET',
      query: expect.objectContaining({ current: 1, searchValue: '李文', id: null, type: 'ACTIVITY' }),
    });
  });

  it('keeps to the greatest number, and hands on whom the list does not show', async () => {
    answer({ records: [wang, li], total: 2 });
    const info = jest.spyOn(Toast, 'info').mockImplementation(() => {});
    const selectPerson = jest.fn();
    // Chosen before, but not among the records of the answer.
    const host = person('9', '赵国栋');
    await open(NewAddPerson, { selectPerson, selectedPerson: [host, wang], maxCount: 2 });

    // Two are already chosen, the hidden host among them, so a third is refused.
    tap('李文博');
    expect(info).toHaveBeenCalledWith('最多选择2个人');
    // Taking 王秀兰 away frees a place, which 李文博 then fills; the host stays first in the result.
    tap('王秀兰');
    tap('李文博');
    tap('完成');
    expect(selectPerson).toHaveBeenCalledWith([host, li]);
    expect(navigation.pop).toHaveBeenCalledTimes(1);
  });
});

it('asks for all groups at once', async () => {
  // Thirty rows, enough for a list that loads by pages to ask again at its end; the one call
  // counted below shows that this one doesn't.
  const groups = Array.from({ length: 30 }, (_group, index) => ({ id: `${index}`, name: `第${index}组` }));
  answer(groups);
  const selectGroup = jest.fn();
  await open(NewAddGroup, { selectGroup, selectedGroup: [groups[3]] });
  fireEvent(screen.getByText('第0组'), 'endReached');
  await pass(1000);
  expect(asked).toHaveBeenCalledTimes(1);
  tap('第1组');
  // This group was chosen at the start, so the tap takes it away. The two others come back in the
  // order of the taps, 1 before 0, not in that of the list.
  tap('第3组');
  tap('第0组');
  tap('完成');
  expect(selectGroup).toHaveBeenCalledWith([groups[1], groups[0]]);
});

describe('organisations', () => {
  // One parent with two leaves, one with an empty `children` and one with none, so both forms have
  // to work.
  const organisations = [
    {
      id: 'top',
      orgName: '党委',
      children: [
        { id: 'a', orgName: '第一党支部', children: [] },
        { id: 'b', orgName: '第二党支部' },
      ],
    },
  ];
  const ids = (selectParty: jest.Mock) => selectParty.mock.lastCall[0].map(({ id }: { id: string }) => id);

  // Each row gives the ids chosen before, the marks they must lead to and the ids handed back
  // untouched. With 'b' alone the parent is 'mixed'; in the single mode 'a' and 'b' come down to
  // the first.
  it.each([
    { before: ['b'], marks: { 党委: 'mixed' as const, 第一党支部: false, 第二党支部: true }, result: ['b'] },
    // the one above marks those below it, which must not take their own mark away
    { before: ['top', 'a'], marks: { 党委: true, 第一党支部: true, 第二党支部: true }, result: ['top', 'a'] },
    // who may see less than whoever has chosen before takes nothing away
    { before: ['elsewhere', 'a'], marks: { 党委: 'mixed' as const, 第一党支部: true }, result: ['a', 'elsewhere'] },
    {
      before: ['a', 'b'],
      selectMode: SELECTMODE.SINGLE,
      marks: { 第一党支部: true, 第二党支部: false },
      result: ['a'],
    },
  ])('marks $before again and hands back $result', async ({ before, selectMode, marks, result }) => {
    answer(organisations);
    const selectParty = jest.fn();
    // The earlier choice has ids and no names, so the tree has to find its nodes by id.
    await open(NewAddParty, { selectParty, selectMode, selectedParty: before.map((id) => ({ id })) });
    // `getByRole` throws when no checkbox fits, so the lookup is itself the check.
    for (const [name, checked] of Object.entries(marks)) screen.getByRole('checkbox', { name, checked });
    tap('完成');
    expect(ids(selectParty)).toEqual(result);
  });

  it('hands back one for all below it once the last of them is chosen', async () => {
    answer(organisations);
    const selectParty = jest.fn();
    await open(NewAddParty, { selectParty, selectedParty: [{ id: 'a' }] });
    // 'a' was chosen already, so 'b' completes the parent, and 'top' comes back in place of the
    // two.
    fireEvent.press(mark('第二党支部'));
    tap('完成');
    expect(ids(selectParty)).toEqual(['top']);
  });

  it('hands back a list of one in the single mode', async () => {
    answer(organisations);
    const selectParty = jest.fn();
    await open(NewAddParty, { selectParty, selectMode: SELECTMODE.SINGLE });
    fireEvent.press(mark('第一党支部'));
    // The second press replaces the first choice, so 'b' comes back alone.
    fireEvent.press(mark('第二党支部'));
    tap('完成');
    expect(ids(selectParty)).toEqual(['b']);
  });

  // Rejected, empty and never settled: in none of the three is there a node to match, and the old
  // choice must come back with its name.
  it.each([
    ['fails to load', () => asked.mockRejectedValue(new Error('网络连接失败!'))],
    ['is empty', () => answer([])],
    ['is still loading', () => asked.mockReturnValue(new Promise(() => {}))],
  ])('keeps what was chosen before when the tree %s', async (_case, arrange) => {
    arrange();
    const selectParty = jest.fn();
    const selectedParty = [{ id: 'a', name: '第一党支部' }];
    await open(NewAddParty, { selectParty, selectedParty });
    tap('完成');
    expect(selectParty).toHaveBeenCalledWith(selectedParty);
  });
});

describe('the hub', () => {
  it('puts the choices of its pickers together and leaves closing to its caller', async () => {
    const onSelected = jest.fn();
    const group = [{ id: 'g', name: '学习小组' }];
    await open(NewPersonSelect, { onSelected, group, title: '不用' });
    expect(screen.getByText('学习小组')).toBeTruthy();

    tap('按人员选');
    // The picker itself never opens. The test takes the params of the last `navigate` and calls
    // their callback in its place.
    const [route, params] = navigation.navigate.mock.lastCall!;
    expect(route).toBe('NewAddPerson');
    expect(params).toMatchObject({ selectedPerson: [] });
    act(() => params!.selectPerson([wang, li]));
    expect(screen.getByText('王秀兰、李文博')).toBeTruthy();

    tap('按群组选');
    // An empty choice must clear the group from before, not be taken for no answer.
    act(() => navigation.navigate.mock.lastCall![1]!.selectGroup([]));
    expect(screen.queryByText('学习小组')).toBeNull();

    tap('完成');
    expect(onSelected).toHaveBeenCalledWith({ users: [wang, li], group: [], party: [], partyGroup: [] }, navigation);
    expect(navigation.pop).not.toHaveBeenCalled();
  });

  it('counts the choices for a task', async () => {
    const party = ['a', 'b', 'c'].map((id) => ({ id, name: id }));
    await open(V20TMPersonSelect, { party, title: '修改人员' });
    expect(screen.getByText('修改人员')).toBeTruthy();
    // Organisations are the one kind chosen here, so a single line may show a count.
    expect(screen.getAllByText(/选择了/)).toHaveLength(1);
    expect(screen.getByText('选择了3个组织')).toBeTruthy();
    tap('按组织选');
    expect(navigation.navigate).toHaveBeenCalledWith(
      'V20TMAddParty',
      expect.objectContaining({ selectedParty: party }),
    );
  });
});
