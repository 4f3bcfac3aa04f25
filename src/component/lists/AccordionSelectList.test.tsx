/*
 * Tests the list through its handle, as its owner uses it: nodes are expanded and selected by
 * their path, and the drawn rows are compared as one line of text. `tree` writes the nodes in
 * short form, `show` draws the list and waits for its top level, and `expand` and `select` then
 * act on it. `list` and `drawn` are shared by all tests, so `show` has to come first in each.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { AccordionSelectList, type AccordionSelectListHandle, type SELECTMODE } from './AccordionSelectList';
import type { AccordionNode } from './accordionTree';

/** "a(b c)" is a node "a" with the children "b" and "c". A plus marks an expanded one. */
function tree(text: string): AccordionNode[] {
  const parts = text.match(/[()]|[^\s()]+/g) ?? [];
  // All levels take from the same `parts`. A closing bracket ends the innermost one, and the level
  // above goes on with the part after it.
  const level = (path: number[]): AccordionNode[] => {
    const nodes: AccordionNode[] = [];
    for (let part = parts.shift(); part && part !== ')'; part = parts.shift()) {
      const index = [...path, nodes.length];
      if (part === '(') nodes.push({ ...nodes.pop()!, children: level([...path, nodes.length - 1]) });
      else {
        // The plus goes into `showChild` alone: "a+" has the id and name "a".
        const id = part.replace('+', '');
        nodes.push({ id, name: id, index, selected: 'NOT_SELECTED', showChild: part.includes('+') });
      }
    }
    return nodes;
  };
  return level([]);
}

const list = createRef<AccordionSelectListHandle>();
const drawn = jest.fn();
/**
 * Marks the state behind the name: "a*" is selected, "a-" partly, "a" not. Each call is noted in
 * `drawn`, which tells rows drawn anew from those left alone.
 */
const renderItem = ({ item }: { item: AccordionNode }) => {
  drawn(item.id);
  return (
    <Text testID="row">{item.name + { SELECTED: '*', NOT_SELECTED: '', PARTIALLY_SELECTED: '-' }[item.selected!]}</Text>
  );
};
const rows = () =>
  screen
    .queryAllByTestId('row')
    .map(({ props }) => props.children)
    .join(' ');
const ids = (result: unknown) => (result as AccordionNode[]).map(({ id }) => id).join(' ');

async function show(renderData: jest.Mock | string, selectMode?: SELECTMODE) {
  const load = typeof renderData === 'string' ? jest.fn(async () => tree(renderData)) : renderData;
  render(<AccordionSelectList ref={list} renderData={load} selectMode={selectMode} renderItem={renderItem} />);
  // Lets the promise of the top level settle, without which no row would be there yet.
  await act(async () => {});
  return load;
}
const expand = (...path: number[]) => act(() => list.current!.changeShowChild(path));
const select = (...path: number[]) => {
  let result: unknown;
  act(() => {
    // Kept in a variable, since `act` doesn't hand back what its callback returns.
    result = list.current!.changeSelected(path);
  });
  return result;
};

describe('expanding', () => {
  it('asks for the children of a node once, and again while there are none', async () => {
    const load = jest.fn(async (node: Partial<AccordionNode>) => {
      if (!node.id) return tree('a b');
      return node.id === 'a' ? [{ ...tree('c')[0]!, index: [0, 0] }] : undefined;
    });
    await show(load);
    expect(load).toHaveBeenLastCalledWith({}, []);
    await expand(0);
    expect(load).toHaveBeenLastCalledWith(expect.objectContaining({ id: 'a' }), [0]);
    expect(rows()).toBe('a c b');
    await expand(0);
    expect(rows()).toBe('a b');
    await expand(0);
    expect(rows()).toBe('a c b');
    // One call for the top and one for "a": opening it a second time uses the children it has.
    expect(load).toHaveBeenCalledTimes(2);

    await expand(1);
    expect(list.current!.getItem([1]).showChild).toBe(true);
    await expand(1);
    await expand(1);
    // "b" got no children, so both of its openings ask, 2 + 2 = 4; closing it in between doesn't.
    expect(load).toHaveBeenCalledTimes(4);
    expect(rows()).toBe('a c b');
  });

  it('loads once for two quick taps, and keeps what was selected meanwhile', async () => {
    let answer: (nodes: AccordionNode[]) => void = () => {};
    const load = jest.fn((node: Partial<AccordionNode>) =>
      node.id ? new Promise<AccordionNode[]>((resolve) => (answer = resolve)) : Promise.resolve(tree('a b')),
    );
    await show(load, 'multiple');
    // Both start before the answer is there. They are awaited only after it, or the test would
    // wait forever.
    const taps = [list.current!.changeShowChild([0]), list.current!.changeShowChild([0])];
    select(1);
    await act(async () => {
      answer([{ ...tree('c')[0]!, index: [0, 0] }]);
      await Promise.all(taps);
    });
    expect(load).toHaveBeenCalledTimes(2);
    // The second tap neither loads nor closes "a" again, and the late children don't overwrite the
    // mark that "b" got meanwhile.
    expect(rows()).toBe('a c b*');
  });

  it('leaves a node collapsed whose children fail, and the list empty when the top does', async () => {
    const load = jest.fn(async (node: Partial<AccordionNode>) => {
      if (node.id) throw new Error('网络连接失败');
      return tree('a');
    });
    await show(load);
    await expect(list.current!.changeShowChild([0])).rejects.toThrow('网络连接失败');
    expect(list.current!.getItem([0]).showChild).toBe(false);
    screen.unmount();
    await show(jest.fn().mockRejectedValue(new Error()), 'multiple');
    expect(rows()).toBe('');
    expect(list.current!.getSelected()).toEqual([]);
  });
});

describe('selecting', () => {
  it('moves the one choice in the single mode, and never clears it', async () => {
    await show('a+(b c)', 'single');
    expect(list.current!.getSelected()).toEqual({});
    select(0, 0);
    expect(select(0, 1)).toMatchObject({ id: 'c', selected: 'SELECTED' });
    expect(select(0, 1)).toMatchObject({ id: 'c' });
    // The parent of the choice stays unmarked: the single mode sums nothing up.
    expect(rows()).toBe('a b c*');
  });

  it('carries a state down and sums it up in the multiple mode', async () => {
    await show('a+(b+(c d) e) f', 'multiple');
    // Each step goes on from the one before. The result names only the topmost selected nodes: "a"
    // stands for all below it, and once "c" is cleared, "d" and "e" are named instead.
    const steps: [path: number[], result: string, rows: string][] = [
      [[0], 'a', 'a* b* c* d* e* f'],
      [[0, 0, 0], 'd e', 'a- b- c d* e* f'],
      [[0, 1], 'd', 'a- b- c d* e f'],
      [[0, 0], 'b', 'a- b* c* d* e f'], // a partly selected one becomes selected
      [[0, 1], 'a', 'a* b* c* d* e* f'],
      [[0], '', 'a b c d e f'],
    ];
    for (const [path, result, shown] of steps) {
      expect(ids(select(...path))).toBe(result);
      expect(rows()).toBe(shown);
    }
  });

  it('selects each node for itself without relevance, and counts below its parents', async () => {
    await show('a+(b+(c d) e)', 'multiplewithoutrelevance');
    select(0, 0, 0);
    select(0, 0);
    // In the order of the tree, not of the choice, which was c, b, e.
    expect(ids(select(0, 1))).toBe('b c e');
    expect(rows()).toBe('a b* c* d e*');
    // "a" counts b, c and e at whatever depth; "b" counts only c, not itself.
    expect([[0], [0, 0]].map((path) => list.current!.getItem(path).childSelectedAmount)).toEqual([3, 1]);
  });

  it('does nothing without a mode', async () => {
    await show('a');
    expect(select(0)).toBeUndefined();
    expect(rows()).toBe('a');
  });

  it('draws only the rows that changed, and what it handed out stays as it was', async () => {
    await show('a+(b c) d+(e f)', 'multiple');
    const before = list.current!.getDataSource();
    drawn.mockClear();
    select(0, 1);
    // "a" is drawn since it is now partly selected. "b" and the whole branch of "d" are left
    // alone.
    expect(drawn.mock.calls.flat()).toEqual(['a', 'c']);
    // The change is made in copies, so an owner may go on using the tree it was given earlier.
    expect(before[0]!.selected).toBe('NOT_SELECTED');
  });
});
