import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { takeTap } from '~/core/tapGuard';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { WindowLayers } from '../LGWidget/Window';
import type { AccordionNode, NodePath } from '../lists/accordionTree';
import { TreePicker, type TreePickerProps } from './TreePicker';

const navigation = { pop: jest.fn(), isOpen: () => true } as unknown as jest.Mocked<PageNavigation>;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

/**
 * The async form also lets promises settle between timers, so a load and the redraw after it are
 * done when this returns.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * Waits longer than the 500 ms of a double tap, so that two calls in a row on one element both
 * count.
 */
const tap = async (element: Parameters<typeof fireEvent.press>[0]) => {
  fireEvent.press(element);
  await pass(1000);
};
const mark = (name: string) => screen.getByRole('checkbox', { name });
const ids = (nodes: readonly AccordionNode[]) => nodes.map(({ id }) => id);

/**
 * `props` come last and may replace `onFinish`; the mock returned here is then never called.
 */
async function open(props: Partial<TreePickerProps<AccordionNode>>) {
  const onFinish = jest.fn();
  render(
    <PageContext.Provider value={navigation}>
      <TreePicker title="选择" load={async () => []} onFinish={onFinish} {...props} />
      <WindowLayers />
    </PageContext.Provider>,
  );
  await pass(1000);
  return onFinish;
}

/** Two at each level, "a" and "b" at the top, "aa" and "ab" below the first. */
const level = ({ id = '' }: Partial<AccordionNode>, path: NodePath): AccordionNode[] =>
  ['a', 'b'].map((sign, place) => ({ id: id + sign, name: id + sign, index: [...path, place] }));

// Both nodes below "a" arrive marked because "a" is, and the tap on "ab" takes that one off. "a"
// is then chosen only in part, which leaves "aa" alone in the choice.
it('loads level by level; what lies below a chosen one is chosen too', async () => {
  const load = jest.fn(async (node: Partial<AccordionNode>, path: NodePath) => level(node, path));
  const onFinish = await open({ load, canOpen: ({ index }) => index.length < 2 });
  fireEvent.press(mark('a')); // a double tap chooses once
  await tap(mark('a'));
  // Set only now, when the top has loaded, so the failure hits the load below "a". The node stays
  // closed and without children, and the next tap on it asks again.
  load.mockRejectedValueOnce(new Error('网络连接失败!'));
  await tap(screen.getByText('a'));
  expect(screen.getByText('网络连接失败!')).toBeTruthy();
  expect(screen.queryByText('aa')).toBeNull();
  await tap(screen.getByText('a'));
  await tap(mark('ab'));
  await tap(screen.getByText('完成'));
  expect(ids(onFinish.mock.lastCall[0])).toEqual(['aa']);
  // The tree holds all that was loaded, chosen or not.
  expect(ids(onFinish.mock.lastCall[1][0].children)).toEqual(['aa', 'ab']);
});

it('is chosen from by name, too, where nothing lies below', async () => {
  // Without children and without `canOpen` a row has nothing to open, so a tap on its name toggles
  // it.
  const onFinish = await open({ load: async () => level({}, []) });
  fireEvent.press(screen.getByText('b')); // a double tap chooses once
  await tap(screen.getByText('b'));
  await tap(screen.getByText('完成'));
  expect(ids(onFinish.mock.lastCall[0])).toEqual(['b']);
});

describe('opened by a slow double tap', () => {
  const spot = { pageX: 30, pageY: 300 };
  // Presses at the very spot of the tap that opened the picker, and doesn't wait as `tap` does.
  const hit = (element: ReturnType<typeof mark>) => fireEvent.press(element, { nativeEvent: spot });
  const isMarked = (name: string) => mark(name).props.accessibilityState.checked;
  // Runs after the outer `beforeEach`, so the fake clock is already in place.
  beforeEach(() => takeTap({ current: null }, '按组织选', spot));

  it('ticks nothing by the second tap, but by the next one', async () => {
    await open({ load: async () => level({}, []) });
    hit(mark('a'));
    await pass(100);
    expect(isMarked('a')).toBe(false);
    // Only 100 ms after the refused tap, yet it counts: a refused tap is remembered with time 0
    // and can't make this one a double.
    hit(mark('a'));
    await pass(100);
    expect(isMarked('a')).toBe(true);
  });

  it('ticks what is tapped below a node that was opened', async () => {
    await open({ load: async (node, path) => level(node, path), canOpen: ({ index }) => index.length < 2 });
    // Opening a node is noted as a tap as well, so the tick that follows is no longer the picker's
    // first and isn't refused.
    fireEvent.press(screen.getByText('a'));
    await pass(500);
    hit(mark('aa'));
    await pass(100);
    expect(isMarked('aa')).toBe(true);
  });
});

it('stays open until what follows "完成" allows it to close', async () => {
  // Only the first answer is false; the second call returns undefined, which lets the page close.
  const onFinish = jest.fn().mockResolvedValueOnce(false);
  await open({ load: async () => level({}, []), onFinish });
  await tap(screen.getByText('完成'));
  expect(navigation.pop).not.toHaveBeenCalled();
  await tap(screen.getByText('完成'));
  expect(navigation.pop).toHaveBeenCalledTimes(1);
});

it('shows the earlier choice, and marks only where one can choose', async () => {
  // Both levels come at once, so nothing is loaded on opening. `showSelected` opens "b" on the way
  // to "ba", while "a" stays closed and its children don't appear among the marks.
  const tree = level({}, []).map((node) => ({ ...node, children: level(node, node.index) }));
  const onFinish = await open({
    load: async () => tree,
    selected: [{ id: 'ba' }],
    showSelected: true,
    selectMode: 'single',
    canChoose: ({ id }) => id.length > 1,
  });
  expect(screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityLabel)).toEqual(['ba', 'bb']);
  // `getByRole` throws when nothing fits, so the call itself is the check.
  screen.getByRole('checkbox', { name: 'ba', checked: true });
  await tap(mark('bb'));
  screen.getByRole('checkbox', { name: 'ba', checked: false });
  await tap(screen.getByText('完成'));
  expect(ids(onFinish.mock.lastCall[0])).toEqual(['bb']);
});

it.each([
  ['multiple', false, ['b', 'elsewhere']],
  ['multiple', true, ['a', 'b', 'elsewhere']],
  ['single', true, ['a']],
] as const)(
  'where %s can be chosen, what lies outside the tree stays chosen (tapped: %s)',
  async (selectMode, taps, all) => {
    // Only "b" is in the tree. Untapped, it is given back from where the tree was marked at the
    // start; after a tap the list is asked, which gives "a" and "b". "elsewhere" is appended last
    // in multiple mode, and dropped in single mode, where "a" takes the place of "b".
    const selected = [{ id: 'b' }, { id: 'elsewhere' }];
    const onFinish = await open({ load: async () => level({}, []), selected, selectMode });
    if (taps) await tap(mark('a'));
    await tap(screen.getByText('完成'));
    expect(ids(onFinish.mock.lastCall[0])).toEqual(all);
  },
);

it('asks again for a tree that did not come', async () => {
  // Only the first call fails; the retry falls through to the function that gives "a" and "b".
  const load = jest.fn(async () => level({}, [])).mockRejectedValueOnce(new Error('超时'));
  await open({ load });
  await tap(screen.getByText('点击重试'));
  mark('a');
});
