/*
 * Builds a tree of 5021 organisations in memory and shows it in a list where several can be
 * chosen. A row holds no state: its presses hand the node's index path to the list's handle, which
 * changes the selection or the unfolding.
 */
import { useCallback, useRef } from 'react';
import { AccordionSelectList, type AccordionSelectListHandle } from '~/component/lists/AccordionSelectList';
import { SELECTMODE, SELECTSTATUS, type AccordionNode } from '~/component/lists/accordionTree';
import { TreeRow } from '~/component/pickers/TreeRow';

/** 1 + 20 + 200 + 4800 organisations. */
const widths = [1, 20, 10, 24];
/**
 * Read by depth, like `widths`, so both need the same number of entries.
 */
const names = ['市委员会', '委员会', '总支部', '支部'];

/**
 * Builds all the levels at once. Below [0, 4], `widths[2]` gives ten entries with ids 0-4-0 to
 * 0-4-9, the first named 第1总支部. A path of four finds no width, so 0 ends the recursion. Only the
 * root, whose path is empty, starts unfolded.
 */
const below = (path: number[]): AccordionNode[] =>
  Array.from({ length: widths[path.length] ?? 0 }, (_, place) => {
    const index = [...path, place];
    return {
      id: index.join('-'),
      name: `第${place + 1}${names[path.length]}`,
      selected: SELECTSTATUS.NOT_SELECTED,
      showChild: !path.length,
      index,
      children: below(index),
    };
  });

const load = async () => below([]);

export default function TreeList() {
  const list = useRef<AccordionSelectListHandle>(null);
  // The ref is read at the moment of the press, so this function needs no dependencies and stays
  // the same between renders.
  const renderItem = useCallback(
    ({ item }: { item: AccordionNode }) => (
      <TreeRow
        node={item}
        onToggle={() => list.current?.changeSelected(item.index)}
        onExpand={() => void list.current?.changeShowChild(item.index)}
      />
    ),
    [],
  );
  return <AccordionSelectList ref={list} selectMode={SELECTMODE.MULTIPLE} renderData={load} renderItem={renderItem} />;
}
