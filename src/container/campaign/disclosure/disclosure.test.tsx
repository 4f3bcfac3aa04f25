import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import SelectVillage from './pages/SelectVillage';
import ThreeService from './pages/ThreeService';
import { cellsOf } from './table';
import { useContents } from './useContents';

jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const asked = jest.mocked(request);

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
  /** A server with so many items, of which its pages bring so many each. */
  const serve = (total: number, size = 10) =>
    asked.mockImplementation(async (_url, { query }) => {
      const { current } = query as any;
      const count = Math.min(size, total - (current - 1) * size);
      return {
        data: { body: Array.from({ length: count }, () => ({ id: String(current) })), totalCount: total },
      } as any;
    });
  const pages = () => asked.mock.calls.map(([, { query }]) => (query as any).current);
  const open = async () => {
    const { result } = renderHook(() => useContents('c', 'gis'));
    await act(async () => {});
    return { result, end: () => act(async () => result.current.loadMore()) };
  };
  beforeEach(() => asked.mockReset());

  test('comes page by page until all is there', async () => {
    serve(25);
    const { result, end } = await open();
    expect(result.current.hasMore).toBe(true);
    for (let times = 0; times < 4; times++) await end();
    expect(pages()).toEqual([1, 2, 3]);
    expect([result.current.rows.length, result.current.hasMore]).toEqual([25, false]);
  });

  test('ends at a page that is not full', async () => {
    serve(25, 7);
    const { result, end } = await open();
    await end();
    expect(pages()).toEqual([1]);
    expect(result.current.hasMore).toBe(false);
  });

  test('a page that failed is asked for again at the next end, and a first one on demand', async () => {
    asked.mockRejectedValueOnce(new Error());
    const { result, end } = await open();
    expect(result.current.status).toBe('fail');
    serve(25);
    await act(async () => result.current.retry());
    asked.mockRejectedValueOnce(new Error());
    await end();
    expect(result.current.rows).toHaveLength(10);
    await end();
    expect(pages()).toEqual([1, 1, 2, 2]);
    expect(result.current.rows).toHaveLength(20);
  });
});

test('who tries again once the connection is back gets the own area too', async () => {
  const navigation = { isOpen: () => true, setOptions: jest.fn() } as unknown as jest.Mocked<PageNavigation<any>>;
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
  expect(screen.getAllByRole('button').map((chip) => chip.props.accessibilityLabel ?? '')).toHaveLength(4);
  for (const missing of ['组', '丁村']) expect(screen.queryByText(missing)).toBeNull();
  fireEvent.press(screen.getByText('支部'));
  expect(getData).toHaveBeenCalledWith(expect.objectContaining({ id: 'swgkBelongFlag', gisName: '支部' }));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
