/*
 * Renders the list components with fake timers and checks what a user would see: the refresh
 * indicator, the empty view, the rows and the footer. Each test drives one list through successive
 * props with `rerender`, so the order of steps matters: later expectations rest on what the
 * mounted list remembers from earlier ones.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, FlatList, RefreshControl, Text } from 'react-native';
import { PageContext } from '~/navigation/PageContext';
import { FooterFlatList } from './FooterFlatList';
import { FlatListOnScrollBeginDrag, RefreshFlatList } from './RefreshFlatList';
import { SimpleFlatList } from './SimpleFlatList';

/**
 * The third row repeats the key of the first under another id, so the ids on screen tell which of
 * the two was kept.
 */
const rows = ['a', 'b', 'a'].map((key, id) => ({ key, id }));
const renderItem = ({ item }: { item: { id: number } }) => <Text testID="row">{item.id}</Text>;
const spins = () => screen.UNSAFE_getByType(RefreshControl).props.refreshing;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('starts its first load by itself and keeps the empty view for afterwards', () => {
  const onRefresh = jest.fn();
  const list = (refreshing: boolean) => (
    <RefreshFlatList
      data={[]}
      renderItem={renderItem}
      refreshing={refreshing}
      onRefresh={onRefresh}
      ListEmptyComponent={<Text>空</Text>}
    />
  );
  render(list(false));
  // The indicator turns although `refreshing` is false, since the first load is still due.
  expect(spins()).toBe(true);
  expect(screen.queryByText('空')).toBeNull();
  screen.rerender(list(true));
  act(() => {
    jest.advanceTimersByTime(100);
  });
  // One call without arguments: turning `refreshing` on before the timer ran neither cancels the
  // first load nor adds a second.
  expect(onRefresh.mock.calls).toEqual([[]]);
  expect(screen.queryByText('空')).toBeNull();
  screen.rerender(list(false));
  expect(spins()).toBe(false);
  screen.getByText('空');
  // Once a load has ended empty, a further refresh no longer hides the empty view.
  screen.rerender(list(true));
  screen.getByText('空');
});

test('a drag closes the open swipe rows where that is asked for', () => {
  const close = jest.fn();
  const dragged = jest.fn();
  const listener = DeviceEventEmitter.addListener(FlatListOnScrollBeginDrag, close);
  const drag = () => fireEvent(screen.UNSAFE_getByType(FlatList), 'scrollBeginDrag', { nativeEvent: {} });
  render(<RefreshFlatList data={rows} renderItem={renderItem} onScrollBeginDrag={dragged} />);
  drag();
  expect(close).not.toHaveBeenCalled();
  screen.rerender(<RefreshFlatList data={rows} renderItem={renderItem} emitOnBeginDrag onScrollBeginDrag={dragged} />);
  drag();
  expect(close).toHaveBeenCalledTimes(1);
  // The list's own handler runs on both drags, with and without `emitOnBeginDrag`; the event went
  // out on the second alone.
  expect(dragged).toHaveBeenCalledTimes(2);
  // The emitter is shared by the whole module registry, so a listener left on it would outlive
  // this test.
  listener.remove();
});

test.each([
  ['SimpleFlatList', SimpleFlatList, '正在加载...', '没有更多数据', false],
  ['FooterFlatList', FooterFlatList, '加载中...', '到底啦！', true],
] as const)('%s leaves out repeated rows and says whether more may come', (_name, List, more, end, always) => {
  render(<List data={rows} renderItem={renderItem} loading />);
  expect(screen.getAllByTestId('row').map((row) => row.props.children)).toEqual([0, 1]);
  screen.getByText(more);
  screen.rerender(<List data={rows} renderItem={renderItem} />);
  screen.getByText(end);
  screen.rerender(<List data={[]} renderItem={renderItem} />);
  // Without rows, SimpleFlatList drops its footer while FooterFlatList still shows the end text.
  expect(!!screen.queryByText(end)).toBe(always);
});

test('shows no refresh indicator while its page still moves in', () => {
  let end = () => {};
  // Stands in for the page's navigation and keeps the listener, so that the test itself decides
  // when the move ends.
  const page: any = {
    addListener: (_event: string, listener: () => void) => {
      end = listener;
      return () => {};
    },
  };
  render(
    <PageContext.Provider value={page}>
      <SimpleFlatList data={rows} renderItem={renderItem} refreshing onRefresh={jest.fn()} />
    </PageContext.Provider>,
  );
  expect(spins()).toBe(false);
  act(() => end());
  expect(spins()).toBe(true);
});
