/*
 * Drives the paged list through its props, its handle and the props of the FlatList inside it,
 * against a fake server and fake timers, and checks what is asked for, what is drawn and when a
 * failure is told. `serve`, or a mock of the test's own, answers the requests; `draw` mounts the
 * list and gives back its handle; `wait` moves the clock so that replies and state changes take
 * effect. `sent`, `shown` and `ids` then read the requests, the drawn rows and the held rows.
 * Replies must be set up before the clock moves, because the first request goes out 100 ms after
 * mounting.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useRef, useState } from 'react';
import { FlatList, Text } from 'react-native';
import { gone } from '~/core/request/failure';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { Toast } from '../LGWidget/Toast';
import { RefreshList, type RefreshListHandle, type RefreshListProps } from './RefreshList';

// Jest lifts these mocks above the imports, so the list and the test share the same mocked
// function and no request reaches a network.
jest.mock('~/core/request/request', () => ({ request: jest.fn() }));
jest.mock('../LGWidget/Toast', () => ({ Toast: { fail: jest.fn(), isWaiting: () => false } }));

/**
 * `key` is optional because rows are told apart both with and without one; the tests use both
 * sorts.
 */
interface Item {
  id: number;
  key?: string;
}

const ask = request as jest.Mock;
const fail = Toast.fail as jest.Mock;
/**
 * The async form lets promises settle between timers, and `act` applies the state changes that
 * follow. So `wait(0)` is enough for a reply that has no delay of its own.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * The first request leaves at 100 ms, and its rows show no sooner than 800 ms after that. A reply
 * that takes 200 ms is in at 300 and drawn at 900.
 */
const opened = 100 + 800;

/** A server list of so many rows; without a total when `total` is false. */
const serve = (rows: number, { total = true, after = 0 } = {}) =>
  ask.mockImplementation(async (_url: string, { query: { current, size } }: any) => {
    // This delay runs on the fake clock, so the reply stays under way until the test waits that
    // long.
    if (after) await new Promise((resolve) => setTimeout(resolve, after));
    // Pages count from 1: with 45 rows, page 3 of size 20 cuts from 40 to 60 and gets the last
    // five, and page 4 is empty.
    const records = Array.from({ length: rows }, (_row, id) => ({ id })).slice((current - 1) * size, current * size);
    return { data: { records, ...(total && { total: rows }) } };
  });

/**
 * One pair of page and size for each request, in the order they were sent.
 */
const sent = () => ask.mock.calls.map(([, { query }]) => [query.current, query.size]);
/**
 * Rows hidden from accessibility are not found by this query, so rows that are mounted but greyed
 * out do not count as shown.
 */
const shown = () => screen.queryAllByTestId('row').map((row) => row.props.children);
/**
 * Reads what the list holds, which can be more than the list view has drawn so far.
 */
const ids = (list: { current: RefreshListHandle<Item> | null }) => list.current!.getDataSource().map(({ id }) => id);

function draw(props: Partial<RefreshListProps<Item>> = {}) {
  const list = createRef<RefreshListHandle<Item>>();
  render(
    <RefreshList<Item>
      ref={list}
      getRequestParam={({ query }) => ({ url: '/api/rows', method: 'GET', query })}
      renderItem={({ item }) => <Text testID="row">{item.id}</Text>}
      {...props}
    />,
  );
  return list;
}

/** The end of the list comes into view. */
const reachEnd = async () => {
  // The list passes no `onEndReached` once it has loaded all, hence the `?.`: reaching the end of
  // a complete list does nothing, and tests may call this more often than there are pages.
  act(() => void screen.UNSAFE_getByType(FlatList).props.onEndReached?.({ distanceFromEnd: 0 }));
  await wait(0);
};

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but keeps the implementations, so a test that needs certain replies
  // has to set them itself.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('opens with the first page, never with the empty view', async () => {
  serve(45, { after: 200 });
  draw();
  // Stops one millisecond short of the first request, so that the next wait pins the moment it
  // leaves.
  await wait(99);
  expect(ask).not.toHaveBeenCalled();
  await wait(1);
  // The same page number goes out under three names and the size under two.
  expect(ask).toHaveBeenCalledWith('/api/rows', {
    method: 'GET',
    query: { current: 1, size: 20, pageNo: 1, pageNum: 1, pageSize: 20 },
  });
  // The reply arrives 200 ms into this wait, yet the rows are held back until the full 800 ms are
  // over. Until then the empty view must not flash up.
  await wait(799);
  expect(shown()).toHaveLength(0);
  expect(screen.queryByText('暂无内容')).toBeNull();
  await wait(1);
  expect(shown()).toHaveLength(20);
  screen.getByText('正在加载...');
});

test('the rows come all the same when the clock is set back while they are asked for', async () => {
  serve(45, { after: 200 });
  draw();
  await wait(200);
  // The request left at 100 ms and is answered at 300, so the clock jumps back an hour in between.
  // A remaining wait worked out from the wall clock would grow by that hour and the rows would
  // stay away.
  jest.setSystemTime(Date.now() - 3_600_000);
  await wait(800);
  expect(shown()).toHaveLength(20);
});

test('reads page after page until all rows are there, one at a time', async () => {
  serve(45, { after: 50 });
  const list = draw();
  await wait(opened);
  // Pages 2 and 3 bring rows 20 to 44. The round for page 4 finds the list complete and must send
  // nothing.
  for (let page = 2; page <= 4; page++) {
    await reachEnd();
    await reachEnd(); // while the page is still on its way
    await wait(50);
  }
  expect(sent()).toEqual([
    [1, 20],
    [2, 20],
    [3, 20],
  ]);
  expect(ids(list)).toHaveLength(45);
  screen.getByText('没有更多数据');
});

test('a reader at the end gets the next page though the list view has not told of it', async () => {
  serve(45);
  // Passing `undefined` explicitly replaces the list's own `onEndReached`, since the caller's
  // props are spread after it. That leaves the check after scrolling has come to rest as the one
  // way to the next page.
  draw({ onEndReached: undefined });
  await wait(opened);
  const view = screen.UNSAFE_getByType(FlatList).props;
  act(() => {
    view.onLayout({ nativeEvent: { layout: { height: 800 } } });
    view.onContentSizeChange(390, 2000);
    // Here 2000 - 600 - 800 = 600 points are left below the view, far more than the threshold of
    // 0.02 * 800 = 16, so nothing is asked for.
    view.onScroll({ nativeEvent: { contentOffset: { y: 600 } } });
  });
  await wait(300);
  expect(sent()).toEqual([[1, 20]]);
  // Now 2000 - 1200 - 800 = 0 is within the 16 points. The request follows once 300 ms have passed
  // without another scroll event.
  act(() => view.onScroll({ nativeEvent: { contentOffset: { y: 1200 } } }));
  await wait(300);
  expect(sent()).toEqual([
    [1, 20],
    [2, 20],
  ]);
});

test('without a total, only an empty page ends the list', async () => {
  // The first page is full and the second empty. With no total to compare with, the list learns of
  // its end from that second reply.
  serve(20, { total: false });
  draw();
  await wait(opened);
  screen.getByText('正在加载...');
  await reachEnd();
  screen.getByText('没有更多数据');
  expect(sent()).toEqual([
    [1, 20],
    [2, 20],
  ]);
});

test('a plain list is all there is, also with a row that comes twice and one that is missing', async () => {
  // A bare array carries no paging, so it counts as complete after one request. The null and the
  // second row with id 2 are dropped.
  ask.mockResolvedValue({ data: [{ id: 1 }, { id: 2 }, { id: 2 }, null] });
  draw();
  await wait(opened);
  expect(shown()).toEqual([1, 2]);
  screen.getByText('没有更多数据');
  expect(ask).toHaveBeenCalledTimes(1);
});

test('asks the owner whether the list is complete, and hands on what comes under other names', async () => {
  ask.mockResolvedValue({ data: { list: [{ id: 7 }, { id: 8 }] } });
  const getIsLoadAll = jest.fn(() => true);
  draw({ getStandardData: ({ list }) => ({ records: list }), dataToModel: ({ id }) => ({ id: id * 2 }), getIsLoadAll });
  await wait(opened);
  expect(shown()).toEqual([14, 16]);
  // The owner is given the page as `getStandardData` returned it and the rows as `dataToModel`
  // made them, so the ids are doubled in the second argument but not in the first.
  expect(getIsLoadAll).toHaveBeenCalledWith({ records: [{ id: 7 }, { id: 8 }] }, [{ id: 14 }, { id: 16 }]);
  screen.getByText('没有更多数据');
});

test('shows what an empty list says', async () => {
  serve(0);
  draw({ nodataTitle: '暂无通知' });
  await wait(opened);
  screen.getByText('暂无通知');
  expect(screen.queryByText('没有更多数据')).toBeNull();
});

test('a failed refresh keeps the rows and says why; the failed page is asked for again', async () => {
  serve(45);
  const list = draw();
  await wait(opened);

  // Two failures are needed because a refresh through the handle quietly tries once more. The
  // message comes after the second one, 2000 ms on.
  ask.mockRejectedValueOnce(new Error('')).mockRejectedValueOnce(new Error(''));
  act(() => list.current!.refresh());
  await wait(1999);
  expect(fail).not.toHaveBeenCalled();
  await wait(1);
  expect(fail).toHaveBeenLastCalledWith('网络连接失败!');
  expect(ids(list)).toHaveLength(20);

  // A further page gets no quiet second try: its failure is told at once. The page count must not
  // move on either, or rows 20 to 39 would be skipped.
  ask.mockRejectedValueOnce(new Error('没有权限'));
  await reachEnd();
  expect(fail).toHaveBeenLastCalledWith('没有权限');
  await reachEnd();
  expect(sent().slice(-2)).toEqual([
    [2, 20],
    [2, 20],
  ]);
  expect(ids(list)).toHaveLength(40);
});

test.each([true, false])(
  'one lost reply after a step is made up for, in place: %s; after a pull it is told',
  async (inPlace) => {
    serve(2);
    const list = draw();
    await wait(opened);
    // The server now has a third row, so seeing it proves that the second try was answered and not
    // merely that the old rows were kept.
    serve(3);
    ask.mockRejectedValueOnce(new Error('网络异常'));
    act(() => list.current!.refresh(inPlace));
    await wait(2000);
    expect(shown()).toEqual([0, 1, 2]);
    expect(fail).not.toHaveBeenCalled();

    ask.mockRejectedValueOnce(new Error('网络异常'));
    // A pull tells its first failure straight away, unlike a refresh through the handle.
    act(() => screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh());
    await wait(0);
    expect(fail).toHaveBeenCalledWith('网络异常');
  },
);

test('a reload in place reads all that was seen, and the next page goes on after it', async () => {
  serve(300);
  const list = draw();
  await wait(opened);
  act(() => list.current!.refresh(true));
  await wait(0);
  // With 20 rows held, the reload asks for 40 in one request. That equals pages 1 and 2 of size
  // 20, so the next page to ask for is 3.
  expect(sent().at(-1)).toEqual([1, 40]);
  await reachEnd();
  expect(sent().at(-1)).toEqual([3, 20]);
  expect(ids(list)).toEqual(Array.from({ length: 60 }, (_row, id) => id));

  // Pages 4 to 7 bring the list to 140 rows. The reload is capped at 100, the 40 rows behind them
  // stay, and reading goes on with page 8.
  for (let page = 0; page < 4; page++) await reachEnd();
  act(() => list.current!.refresh(true));
  await wait(0);
  expect(sent().at(-1)).toEqual([1, 100]);
  expect(ids(list)).toHaveLength(140); // the reader may stand behind the hundredth
  await reachEnd();
  expect(sent().at(-1)).toEqual([8, 20]);

  // When both tries of a reload in place fail, nothing is told and all 160 rows stay, as the
  // reader did not ask for it.
  ask.mockRejectedValueOnce(new Error('网络异常')).mockRejectedValueOnce(new Error('网络异常'));
  act(() => list.current!.refresh(true));
  await wait(2000);
  expect(fail).not.toHaveBeenCalled();
  expect(ids(list)).toEqual(Array.from({ length: 160 }, (_row, id) => id));
});

test('a large page is reloaded in place as a whole', async () => {
  serve(10);
  const list = draw({ size: 200 });
  await wait(opened);
  act(() => list.current!.refresh(true));
  await wait(0);
  // The cap of 100 must not cut a page that is larger by itself; half a page would put later page
  // numbers out of step.
  expect(sent().at(-1)).toEqual([1, 200]);
});

test('late replies never overwrite the newest refresh', async () => {
  serve(45);
  const list = draw();
  await wait(opened);
  // Holds back the replies so that the test can answer them out of order: 0 is the second page, 1
  // the refresh and 2 the refresh in place.
  const replies: ((rows: number[]) => void)[] = [];
  ask.mockImplementation(
    () =>
      new Promise((resolve) =>
        replies.push((rows) => resolve({ data: { records: rows.map((id) => ({ id })), total: 45 } })),
      ),
  );
  await reachEnd();
  // Each refresh has an `act` of its own. Within one, React would batch the two state changes and
  // only the last refresh would be sent.
  act(() => list.current!.refresh());
  act(() => list.current!.refresh(true)); // the filter changed while the refresh was under way
  await reachEnd(); // waits for the refresh
  expect(replies).toHaveLength(3);
  // The newest request is answered first. The two older replies must then be discarded, whether
  // they replace the rows or add to them.
  replies[2]!([3]);
  await wait(800);
  replies[1]!([2]);
  replies[0]!([1]);
  await wait(800);
  expect(ids(list)).toEqual([3]);
});

test('emptied first, the list shows its empty view until the page comes', async () => {
  serve(45);
  const list = draw();
  await wait(opened);
  // The rows go at once, before any reply, and the empty view stands in for the 800 ms until the
  // new page may show.
  act(() => list.current!.refresh(false, true));
  screen.getByText('暂无内容');
  await wait(800);
  expect(shown()).toHaveLength(20);
});

test('edits hit the row that is shown at the position', async () => {
  ask.mockResolvedValue({
    data: { records: ['a', 'b', 'a', 'c'].map((key, id) => ({ id, key })), total: 4 },
  });
  const list = draw();
  await wait(opened);
  // The third row repeats key `a` and is left out, so position 2 means the row with id 3, not the
  // one the server sent third.
  expect(shown()).toEqual([0, 1, 3]);
  expect(list.current!.getItem(2)).toEqual({ id: 3, key: 'c' });
  act(() => list.current!.refreshItem(2, { id: 30, key: 'c' }));
  // A new row goes to the front and moves the others down by one, so `removeItem(1)` below takes
  // out id 0.
  act(() => list.current!.addItem({ id: 9, key: 'z' }));
  expect(shown()).toEqual([9, 0, 1, 30]);
  act(() => list.current!.removeItem(1));
  expect(shown()).toEqual([9, 1, 30]);
  expect(ids(list)).toEqual([9, 1, 30]);
});

test('what was done to rows while they were asked for again holds', async () => {
  serve(45);
  const list = draw();
  await wait(opened);
  serve(45, { after: 500 });
  // The reply under way still has rows 0, 1 and 2 unchanged. The three edits that follow must be
  // applied to it again, or it would undo them.
  act(() => list.current!.refresh(true));
  act(() => list.current!.refreshItem(1, { id: 1, key: 'read' }));
  // Positions refer to the list as it is at that moment, so row 1 is edited before row 0 goes and
  // moves it up.
  act(() => list.current!.removeItem(0));
  act(() => list.current!.removeWhere(({ id }) => id === 2));
  await wait(500);
  expect(list.current!.getDataSource().slice(0, 2)).toEqual([{ id: 1, key: 'read' }, { id: 3 }]);
  // This request leaves after the edits, so its reply counts as knowing them and is taken as it
  // is: rows 0 and 1 are back.
  act(() => list.current!.refresh(true)); // the next one knows of it
  await wait(500);
  expect(ids(list).slice(0, 2)).toEqual([0, 1]);
});

test('a row changed in the copy and handed back is drawn anew, no other one', async () => {
  serve(3);
  const drawn = jest.fn();
  const list = draw({
    renderItem: ({ item }) => {
      drawn(item.id);
      return <Text testID="row">{item.id}</Text>;
    },
  });
  await wait(opened);
  drawn.mockClear();
  // The rows are memoised by the identity of their item, so one new object draws one row and
  // leaves the two others alone.
  act(() => list.current!.refreshItem(1, { ...list.current!.getItem(1), id: 5 }));
  expect(drawn.mock.calls).toEqual([[5]]);
  const rows = list.current!.getDataSource();
  // This changes a row that was handed out. It can be drawn anew only if it reaches the row
  // component as another object than the one drawn before.
  rows[0]!.id = 6;
  act(() => list.current!.setDataSource(rows));
  expect(shown()).toEqual([6, 5, 2]);
});

test('a row that cannot be read leaves out itself alone', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  serve(45);
  const list = draw({
    dataToModel: (item) => {
      // The error must cost one row, not its whole page: of 45 rows 44 remain, and no failure is
      // told.
      if (item.id === 25) throw new Error('damaged');
      return item;
    },
  });
  await wait(opened);
  await reachEnd();
  await reachEnd();
  expect(fail).not.toHaveBeenCalled();
  expect(ids(list)).toHaveLength(44);
});

test.each([[{ id: 1, key: 'a' }], [{ id: 1 }]])('of a page that comes for ever, %j is shown once', async (row) => {
  // The spread makes a new object for each reply, so a repeated row has to be recognised by its
  // content and not by its identity.
  ask.mockImplementation(async () => ({ data: { records: [{ ...row }] } }));
  draw();
  await wait(opened);
  await reachEnd();
  // One arrival at the end sends four requests: a page without new rows makes the list go on to
  // the next by itself. After page 5 it gives up, or it would ask for ever.
  expect(sent().map(([page]) => page)).toEqual([1, 2, 3, 4, 5]);
  screen.getByText('没有更多数据');
});

test('what comes in front on the server meanwhile shows no row twice, also one that has changed', async () => {
  let rows = Array.from({ length: 30 }, (_row, id) => ({ id, replies: 0 }));
  ask.mockImplementation(async (_url, { query: { current, size } }) => ({
    data: { records: rows.slice((current - 1) * size, current * size).map((row) => ({ ...row })), total: rows.length },
  }));
  const list = draw();
  await wait(opened);
  // Two new rows in front push ids 18 and 19 onto page 2. Their `replies` have changed too, so
  // they must be matched by id and not by comparing whole rows.
  rows = [98, 99, ...ids(list), ...rows.slice(20).map(({ id }) => id)].map((id) => ({ id, replies: 1 }));
  await reachEnd();
  expect(ids(list)).toEqual(rows.slice(2).map(({ id }) => id));
});

// An id that all rows share tells none of them apart. Matching by it alone would leave one row of
// 40.
test.each([undefined, '', 0])('no row is missing where the ids of all are %j', async (id) => {
  ask.mockImplementation(async (_url, { query: { current, size } }) => ({
    data: { records: Array.from({ length: size }, (_row, place) => ({ id, name: `${current}-${place}` })), total: 40 },
  }));
  const list = draw();
  await wait(opened);
  await reachEnd();
  expect(list.current!.getDataSource()).toHaveLength(40);
});

test.each([
  ['rows removed here and on the server', [0, 3], 2, [1, 20]],
  ['a row that only this list has removed', [0], 0, [2, 20]],
  ['a row added in front', [], -1, [2, 20]],
])('after %s the next page neither skips nor repeats a row', async (_case, removed, gone, page) => {
  let rows = Array.from({ length: 60 }, (_row, id) => ({ id }));
  ask.mockImplementation(async (_url, { query: { current, size } }) => ({
    data: { records: rows.slice((current - 1) * size, current * size), total: rows.length },
  }));
  const list = draw();
  await wait(opened);
  // Goes from the back, since removing position 0 first would put id 4 at position 3.
  for (const position of removed.toReversed()) act(() => list.current!.removeItem(position));
  if (gone > 0) rows = rows.filter(({ id }) => !removed.includes(id));
  if (gone < 0) {
    rows = [{ id: 99 }, ...rows];
    act(() => list.current!.addItem({ id: 99 }));
  }
  await reachEnd();
  expect(sent()).toContainEqual(page);
  for (let more = 0; more < 3; more++) await reachEnd();
  expect(ids(list)).toEqual([
    ...(gone < 0 ? [99] : []),
    ...Array.from({ length: 60 }, (_row, id) => id).filter((id) => !removed.includes(id)),
  ]);
});

test('when an own row was deleted, what others have added meanwhile does not stand below the old rows', async () => {
  let rows = Array.from({ length: 45 }, (_row, id) => ({ id }));
  ask.mockImplementation(async (_url, { query: { current, size } }) => ({
    data: { records: rows.slice((current - 1) * size, current * size), total: rows.length },
  }));
  const list = draw();
  await wait(opened);
  // The server's page 1 is now 98, 99 and then 0 to 18 without 5. Reading it again to close the
  // gap brings two unknown rows, which belong above the old ones and must not be appended.
  rows = [{ id: 98 }, { id: 99 }, ...rows.filter(({ id }) => id !== 5)];
  act(() => list.current!.removeItem(5));
  for (let more = 0; more < 3; more++) await reachEnd();
  expect(ids(list)).toEqual(rows.slice(2).map(({ id }) => id));
});

test.each([[null], [{}], [{ records: null }], [{ records: [null] }], [{ total: 0 }]])(
  'takes %j for an empty list',
  async (data) => {
    ask.mockResolvedValue({ data });
    // `page.total` throws when the page is null, yet even this reply has to end in the empty view
    // and without a message.
    draw({ getStandardData: (page) => ({ ...page, total: page.total }) });
    await wait(opened + 300);
    screen.getByText('暂无内容');
    expect(fail).not.toHaveBeenCalled();
  },
);

test('a first load that failed says so and begins anew by a tap; what the engine says reaches nobody', async () => {
  serve(3);
  ask.mockRejectedValueOnce(new TypeError("Cannot read properties of null (reading 'total')"));
  draw();
  await wait(opened);
  // The text of a `TypeError` comes from the JavaScript engine, so a general message takes its
  // place, and it is told once.
  expect(fail.mock.calls).toEqual([['网络连接失败!']]);
  expect(screen.queryByText('暂无内容')).toBeNull();
  fireEvent.press(screen.getByText('点击重试'));
  // The failure view goes as soon as the new try starts, while the rows still need their 800 ms.
  await wait(0);
  expect(screen.queryByText('加载失败')).toBeNull();
  await wait(800);
  expect(shown()).toEqual([0, 1, 2]);
});

test("a list that the server refuses says why in the server's own words; a pull asks again", async () => {
  serve(3);
  ask.mockRejectedValueOnce(gone('您没有查看权限'));
  draw();
  await wait(opened);
  screen.getByText('您没有查看权限');
  // A refusal offers no retry button, but pulling stays possible and can bring the rows.
  expect(screen.queryByText('点击重试')).toBeNull();
  act(() => screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh());
  await wait(opened);
  expect(shown()).toEqual([0, 1, 2]);
});

test('a list under another page says nothing over that one', async () => {
  ask.mockRejectedValueOnce(new Error('down'));
  // The list asks `isFocused` of its page before it shows a message. The failure still stands in
  // the list itself, for when the page is seen again.
  const covered = { isFocused: () => false } as PageNavigation;
  render(
    <PageContext.Provider value={covered}>
      <RefreshList getRequestParam={() => ({ url: '/api/rows', method: 'GET' })} renderItem={() => null} />
    </PageContext.Provider>,
  );
  await wait(opened);
  screen.getByText('加载失败');
  expect(fail).not.toHaveBeenCalled();
});

test('a further page that failed says so below the rows, where a tap asks again', async () => {
  serve(45);
  const list = draw();
  await wait(opened);
  ask.mockRejectedValueOnce(new Error('没有权限'));
  await reachEnd();
  expect(fail).toHaveBeenLastCalledWith('没有权限');
  expect(screen.queryByText('正在加载...')).toBeNull();
  await wait(1000);
  // No request goes out by itself after the failure: the count stays at the first page and the
  // failed one.
  expect(ask).toHaveBeenCalledTimes(2);
  fireEvent.press(screen.getByText('点击重试'));
  await wait(0);
  expect(ids(list)).toHaveLength(40);
  screen.getByText('正在加载...');
});

describe('a filter', () => {
  let change: (filter: string, wait?: Promise<void>) => Promise<void>;
  function Filtered({ inPlace }: { inPlace?: boolean }) {
    const [filter, setFilter] = useState('');
    const list = useRef<RefreshListHandle<Item>>(null);
    change = async (next, before) => {
      await before;
      // The refresh is called before the filter is set. This works because the handle merely
      // stores the wish as state, and the request leaves in an effect after the next drawing,
      // which has the new filter.
      list.current!.refresh(inPlace);
      setFilter(next);
    };
    return (
      <RefreshList<Item>
        ref={list}
        getRequestParam={({ query }) => ({ url: '/api/rows', method: 'GET', query: { ...query, filter } })}
        renderItem={({ item }) => <Text testID="row">{item.id}</Text>}
      />
    );
  }
  const asked = () => ask.mock.calls.map(([, { query }]) => query.filter);

  test.each([undefined, Promise.resolve()])('set in the same breath is asked for, also after %s', async (before) => {
    serve(3);
    render(<Filtered />);
    await wait(opened);
    await act(() => change('a', before));
    await act(() => change('b', before));
    expect(asked()).toEqual(['', 'a', 'b']);
  });

  test('is answered with one page, however far the old rows were read', async () => {
    serve(100);
    render(<Filtered inPlace />);
    await wait(opened);
    for (let page = 0; page < 3; page++) await reachEnd();
    await act(() => change('a'));
    await wait(0);
    // The same question would be reloaded in place with all the rows read so far. A changed filter
    // makes it a new question, so it starts with a single page.
    expect(sent().at(-1)).toEqual([1, 20]);
    await reachEnd();
    expect(sent().at(-1)).toEqual([2, 20]);
  });

  test('lets the rows of the old one step back, and never passes them off as found when it fails', async () => {
    serve(30);
    render(<Filtered inPlace />);
    await wait(opened);
    let refuse = (_error: Error) => {};
    // Keeps the rejecting function, so that the test decides when the request fails.
    ask.mockImplementationOnce(() => new Promise((_resolve, reject) => (refuse = reject)));
    await act(() => change('a'));
    await wait(299);
    expect(shown()).toHaveLength(20);
    // After 300 ms without an answer the old rows are greyed out. They stay mounted but are hidden
    // from accessibility, which is why only the query that includes hidden elements finds them.
    await wait(1);
    expect(shown()).toEqual([]); // grey, and out of reach
    expect(screen.getAllByTestId('row', { includeHiddenElements: true })).toHaveLength(20);
    refuse(new Error('没有权限'));
    await wait(0);
    // Unlike a reload of the same question in place, this failure is told, since the rows on
    // screen do not answer the new filter.
    expect(fail).toHaveBeenCalledWith('没有权限');
    expect(shown()).toEqual([]);
    screen.getByText('点击重试');

    await act(() => change('b'));
    await wait(0);
    expect(shown()).toHaveLength(20);
  });
});

test('begins at its top when another question is asked, and stays where it was in place', async () => {
  serve(45);
  let kind = 'a';
  const list = createRef<RefreshListHandle<Item>>();
  const page = () => (
    <RefreshList<Item>
      ref={list}
      getRequestParam={({ query }) => ({ url: '/api/rows', method: 'GET', query: { ...query, kind } })}
      renderItem={() => null}
    />
  );
  const { rerender } = render(page());
  await wait(opened);
  const layOut = (height: number) => act(() => view.props.onLayout({ nativeEvent: { layout: { height } } }));
  const view = screen.UNSAFE_getByType(FlatList);
  const scroll = jest.spyOn(view.instance, 'scrollToOffset').mockImplementation(() => {});
  // The list skips the jump when its last known offset is 0, so it has to be scrolled down first.
  act(() => view.props.onScroll({ nativeEvent: { contentOffset: { y: 900 } } }));
  act(() => list.current!.refresh(true));
  await wait(0);
  expect(scroll).not.toHaveBeenCalled();
  kind = 'b';
  rerender(page());
  serve(45, { after: 3000 });
  act(() => list.current!.refresh(true));
  // The jump belongs to the answer, not to the request: the reader stays put for the 3000 ms that
  // the old rows are there.
  await wait(2999);
  expect(scroll).not.toHaveBeenCalled();
  await wait(1);
  expect(scroll.mock.calls).toEqual([[{ offset: 0, animated: false }]]);
  // No scroll event has confirmed the jump, so the next layout repeats it.
  layOut(800); // it was covered until now, and has not moved
  expect(scroll).toHaveBeenCalledTimes(2);
  // A scroll event settles the jump. The later layout at offset 900 must therefore leave the
  // reader where he is.
  act(() => view.props.onScroll({ nativeEvent: { contentOffset: { y: 0 } } }));
  act(() => view.props.onScroll({ nativeEvent: { contentOffset: { y: 900 } } }));
  layOut(400);
  expect(scroll).toHaveBeenCalledTimes(2);
});

test('hands the last row to the owner for every page but the first', async () => {
  serve(45);
  draw({ getRequestParam: ({ query, lastItem }) => ({ url: '/api/rows', method: 'GET', query, body: lastItem }) });
  await wait(opened);
  await reachEnd();
  // The first page has no row before it and gets an empty object. The second gets the last row
  // held, id 19.
  expect(ask.mock.calls.map(([, { body }]) => body)).toEqual([{}, { id: 19 }]);
});

test('a list that its owner refreshes as it opens is asked for once', async () => {
  serve(3);
  const list = draw();
  // The refresh comes before the 100 ms of the opening are over, so the two have to merge into one
  // request.
  act(() => list.current!.refresh(true));
  await wait(opened);
  expect(shown()).toHaveLength(3);
  expect(ask).toHaveBeenCalledTimes(1);
});
