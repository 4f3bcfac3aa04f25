import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import SelectVillage from './pages/SelectVillage';
import ThreeMore from './pages/ThreeMore';
import ThreeService from './pages/ThreeService';
import { cellsOf } from './table';

// Only `request` is replaced. The rest of the module stays real, so the addresses and queries that
// the tests look at are built by the code of the app.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const asked = jest.mocked(request);

// JavaScript puts whole-number keys first and in rising order, so "2" and "10" come before "金额"
// although the text has them otherwise. Broken JSON and a missing text give no table, whereas a
// list or a number gives one cell without a label.
test.each([
  ['<p>1</p>', undefined],
  [undefined, undefined],
  ['{"金额":5,"10":"后","2":{"a":1},"无":null}', ['2:{"a":1}', '10:后', '金额:5', '无:']],
  ['[["支部"]]', ['undefined:[["支部"]]']],
  ['5', ['undefined:5']],
])('the text %s as a table: %j', (txt, cells) =>
  expect(cellsOf(txt)?.map(({ label, text }) => `${label}:${text}`)).toEqual(cells),
);

describe('what a channel makes public', () => {
  // With a total of 25, page 3 gets min(10, 25 - 20) = 5 rows. Behind the last page the length is
  // negative, which `Array.from` takes as 0.
  const tenOf = (total: number, current: number, size = 10) =>
    Array.from({ length: Math.min(size, total - (current - 1) * size) }, (_, place) => ({
      id: `${current}-${place}`,
      title: `第${current}页`,
    }));
  /** A server with so many items, of which its pages bring so many each. */
  const serve = (total: number, size?: number) =>
    asked.mockImplementation(async (_url, { query }) => {
      const { current } = query as any;
      return { data: { body: tenOf(total, current, size), totalCount: total } } as any;
    });
  // The page number of every request in order, failed ones included.
  const pages = () => asked.mock.calls.map(([, { query }]) => (query as any).current);
  // Runs a second of fake time, and the promises that settle in it, inside `act`, so that the
  // state is up to date before the next check.
  const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));
  const end = async () => {
    // No real scrolling happens in the test renderer, so the handler of the list is called
    // directly.
    act(() => void screen.UNSAFE_getByType(FlatList).props.onEndReached?.({ distanceFromEnd: 0 }));
    await pass();
  };
  const open = () => {
    const navigation = {
      state: { key: '1', params: {} },
      addListener: () => () => {},
      isFocused: () => true,
    } as unknown as PageNavigation<any>;
    const params = { params: { id: 'c' } as any, current: { id: 'gis' } };
    render(
      <PageContext.Provider value={navigation}>
        <ThreeMore navigation={navigation} params={params} />
      </PageContext.Provider>,
    );
    return pass();
  };
  beforeEach(() => {
    jest.useFakeTimers();
    asked.mockReset();
  });
  // The tests further down wait with `act` alone and need the real timers back.
  afterEach(() => jest.useRealTimers());

  test('comes page by page until all is there, also after a page that failed', async () => {
    serve(25);
    await open();
    expect(asked.mock.calls[0]![1].query).toEqual({
      channelId: 'c',
      gisId: 'gis',
      current: 1,
      size: 10,
      showTxt: true,
    });
    screen.getByText('加载中...');
    // Fails the next request only; the ones after it fall back to `serve`.
    asked.mockRejectedValueOnce(new Error());
    await end();
    fireEvent.press(screen.getByText('点击重试'));
    await pass();
    // The first round fetches page 3 with its 5 rows. The other two must ask for nothing, which is
    // why the list of pages ends at a single 3.
    for (let times = 0; times < 3; times++) await end();
    expect(pages()).toEqual([1, 2, 2, 3]);
    screen.getByText('到底啦！');
  });

  test('a full page with a row that comes twice is not the last one', async () => {
    serve(12);
    const rows = tenOf(12, 1);
    // Ten rows with nine different ids. The end is judged by the ten that the page brought;
    // counting the nine would stop the list with rows still to come.
    asked.mockResolvedValueOnce({ data: { body: [rows[0], ...rows.slice(0, 9)], totalCount: 12 } } as any);
    await open();
    await end();
    expect(pages()).toEqual([1, 2]);
  });

  test('ends at a page that is not full', async () => {
    // Seven rows are fewer than the ten asked for, so the list ends there although the total says
    // 25.
    serve(25, 7);
    await open();
    await end();
    expect(pages()).toEqual([1]);
    screen.getByText('到底啦！');
  });
});

test('who tries again once the connection is back gets the own area too', async () => {
  const navigation = { isOpen: () => true, setOptions: jest.fn() } as unknown as jest.Mocked<PageNavigation<any>>;
  // Everything fails until the implementation is replaced below, so the first reading leaves the
  // page without the user's area. The retry therefore has to ask for it again, and not only for
  // the channels.
  asked.mockReset().mockRejectedValue(new Error());
  render(
    <PageContext.Provider value={navigation}>
      <ThreeService navigation={navigation} params={{}} />
    </PageContext.Provider>,
  );
  await act(async () => {});
  expect(navigation.setOptions).not.toHaveBeenCalled();
  const auth = { belongOrgId: '1', belongVillageName: '云杉村' };
  asked.mockImplementation(async (url) => ({ data: url.endsWith('auth/swgk') ? auth : [] }) as any);
  await act(async () => fireEvent.press(screen.getByText('点击重试')));
  expect(navigation.setOptions).toHaveBeenCalledWith({ title: '云杉村' });
});

test('an empty disclosure is not taken for what a failed one would show, nor one area for the next', async () => {
  // These are filled anew by each request for the parts, so a call settles the latest one. That
  // lets the test look at the page while a request is still open.
  let answer = (_data: object[]) => {};
  let fail = () => {};
  const auth = { belongOrgId: '1', hasAuth: true, authGis: [] };
  asked.mockReset().mockImplementation((url) => {
    if (url.endsWith('auth/swgk')) return Promise.resolve({ data: auth } as any);
    if (!url.endsWith('channel/swgk')) return Promise.resolve({ data: [] } as any);
    return new Promise((resolve, reject) => {
      answer = (data) => resolve({ data } as any);
      fail = () => reject(new Error());
    });
  });
  const navigation = { state: { params: {} }, isOpen: () => true, setOptions: jest.fn(), navigate: jest.fn() };
  render(
    <PageContext.Provider value={navigation as any}>
      <ThreeService navigation={navigation as any} params={{}} />
    </PageContext.Provider>,
  );
  const choose = async () => {
    // `setOptions` is called with bare titles too, so the last call that brought a button is
    // searched for.
    const { headerRight } = navigation.setOptions.mock.calls.findLast(([options]) => options.headerRight)![0];
    headerRight.props.onPress();
    await act(async () => navigation.navigate.mock.lastCall![1].getData({ id: '2', gisName: '云杉村' }));
  };
  await act(async () => answer([]));
  screen.getByText('暂无数据');
  await choose();
  // The reading before it succeeded with no parts, so there is nothing to keep and the retry has
  // to appear.
  await act(async () => fail());
  fireEvent.press(screen.getByText('点击重试'));
  await act(async () => answer([{ id: 'a', name: '党务', path: 'a' }]));
  screen.getByText('党务');
  await choose();
  // While the next area loads, the old parts must not pass for its own; once that reading has
  // failed they are shown again.
  expect(screen.queryByText('党务')).toBeNull();
  await act(async () => fail());
  screen.getByText('党务');
});

test('nothing can be opened before it is known whose it is', async () => {
  let tell = (_auth: object) => {};
  asked.mockImplementation((url) => {
    if (url.endsWith('auth/swgk')) return new Promise((resolve) => (tell = (data) => resolve({ data } as any)));
    // The name is the last piece of the address: the part is called "swgk", and the channel below
    // it, found through the path "dues", is called "dues".
    return Promise.resolve({ data: [{ id: url, name: url.split('/').at(-1), path: 'dues' }] } as any);
  });
  const navigation = { state: { params: {} }, isOpen: () => true, setOptions: jest.fn(), navigate: jest.fn() };
  render(
    <PageContext.Provider value={navigation as any}>
      <ThreeService navigation={navigation as any} params={{}} />
    </PageContext.Provider>,
  );
  await act(async () => {});
  expect(screen.queryByText('dues')).toBeNull();
  // There is no `belongOrgId`, so the first village of the first group that has children becomes
  // the area.
  await act(async () => tell({ authGis: [{ id: 'group', children: [{ id: 'village', gisName: '云杉村' }] }] }));
  fireEvent.press(screen.getByText('dues'));
  await act(async () => {});
  expect(navigation.navigate).toHaveBeenCalledWith(
    'ThreeMore',
    expect.objectContaining({ current: expect.objectContaining({ id: 'village' }) }),
  );
});

test('offers the own area, villages in their groups, and a group that is a village itself', () => {
  const navigation = { isOpen: () => true, goBack: jest.fn() } as unknown as PageNavigation<any>;
  const getData = jest.fn();
  const village = (id: string) => ({ id, gisName: id });
  const data = [
    { id: '1', gisName: '镇', children: [village('甲村'), village('乙村')] },
    { id: '2', gisName: '丙村', village: true, children: [village('组')] },
    { id: '3', gisName: '丁村', village: true },
  ];
  render(
    <PageContext.Provider value={navigation}>
      <SelectVillage navigation={navigation} params={{ data, belongOrgName: '支部', getData }} />
    </PageContext.Provider>,
  );
  // The four are 支部, 甲村, 乙村 and 丙村. 丙村 stands for itself, which hides 组 below it, and 丁村 has no
  // list of children and is left out.
  expect(screen.getAllByRole('button').map((chip) => chip.props.accessibilityLabel ?? '')).toHaveLength(4);
  for (const missing of ['组', '丁村']) expect(screen.queryByText(missing)).toBeNull();
  fireEvent.press(screen.getByText('支部'));
  expect(getData).toHaveBeenCalledWith(expect.objectContaining({ id: 'swgkBelongFlag', gisName: '支部' }));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
