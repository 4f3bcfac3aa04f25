import { useCallback, useEffect, useRef, useState, type ReactNode } from 'react';
import { usePageNavigation } from '~/navigation/PageContext';
import { AccordionSelectList, type AccordionSelectListHandle } from '../lists/AccordionSelectList';
import {
  markedTree,
  nodeAt,
  nodesWith,
  SELECTMODE,
  SELECTSTATUS,
  type AccordionNode,
  type NodePath,
} from '../lists/accordionTree';
import { prepared } from '../prepared';
import { EmptyListView } from '../status/EmptyListView';
import { RequestStatusView } from '../status/RequestStatusView';
import { useRecord } from '../status/useRecord';
import { PickerPage } from './PickerPage';
import { TreeRow } from './TreeRow';
import { doubleTaps } from './useChoice';

export interface TreePickerProps<Node extends AccordionNode> {
  title: string;
  /** Of the text at the left of the bar; an empty one shows the arrow back. */
  leftTitle?: string;
  /**
   * Loads the nodes at the top, asked with an empty record and path, and later those below a node that opens and has
   * none yet. Each node carries its whole path; marks and openings that it comes with stand.
   */
  load: (node: Partial<Node>, path: NodePath) => Promise<readonly Node[]>;
  /** What was chosen before; it is marked as far as the tree holds it. The rest stays chosen where several can be. */
  selected?: readonly { id: string }[] | null;
  /** Opens the way to what was chosen before. */
  showSelected?: boolean;
  selectMode?: SELECTMODE;
  /** Which nodes have a mark to choose them by; without it all. */
  canChoose?: (node: Node) => boolean;
  /** Which nodes have something below them, where it is loaded only when they open. */
  canOpen?: (node: Node) => boolean;
  /** Stands before a node's name. */
  renderIcon?: (node: Node) => ReactNode;
  /**
   * Gets the choice, a list in every mode, and the tree as it stands, which `load` may start from next time. Then the
   * page closes, unless this answers false or a promise of it.
   */
  onFinish: (chosen: Node[], tree: readonly Node[]) => unknown;
}

/** The tree as it came, and where in it stands what was chosen before. */
interface Start<Node> {
  tree: readonly Node[];
  marked: readonly NodePath[];
}

/** Chooses from a tree: organisations, branches, devices, dictionaries. */
export function TreePicker<Node extends AccordionNode = AccordionNode>({
  title,
  leftTitle,
  load,
  selected,
  showSelected,
  selectMode = SELECTMODE.MULTIPLE,
  canChoose,
  canOpen,
  renderIcon,
  onFinish,
}: TreePickerProps<Node>) {
  const navigation = usePageNavigation();
  const list = useRef<AccordionSelectListHandle<Node>>(null);
  const tapped = useRef(false);
  const [isDouble] = useState(doubleTaps);
  /** As they are now; the rows stay as they are drawn. */
  const latest = useRef({ load, selected, canChoose, canOpen, renderIcon });
  useEffect(() => {
    latest.current = { load, selected, canChoose, canOpen, renderIcon };
  });

  const readTop = async (): Promise<Start<Node>> => {
    const ids = new Set(selected?.map(({ id }) => id));
    return markedTree(await load({}, []), ids, selectMode, showSelected) as unknown as Start<Node>;
  };
  const { record: start = { tree: [], marked: [] }, status, load: loadTop } = useRecord(readTop, { onFailure() {} });

  const renderData = async (node: Partial<Node>, path: NodePath) => {
    const below = await load(node, path);
    // the mark of a node stands for all below it, also for what nobody had seen yet
    const all = selectMode === SELECTMODE.MULTIPLE && node.selected === SELECTSTATUS.SELECTED;
    return all ? below.map((child) => ({ ...child, selected: SELECTSTATUS.SELECTED })) : below;
  };

  const expand = useCallback(
    async ({ index, showChild, children }: Node) => {
      isDouble(`opens ${index}`); // whoever has opened a node means what he ticks next
      const turn = async () => list.current?.changeShowChild(index);
      await (showChild || children?.length ? turn() : prepared('加载中...', turn));
    },
    [isDouble],
  );

  const renderItem = useCallback(
    ({ item }: { item: Node }) => (
      <TreeRow
        node={item}
        opens={latest.current.canOpen?.(item)}
        icon={latest.current.renderIcon?.(item)}
        onToggle={
          (latest.current.canChoose?.(item) ?? true)
            ? () => {
                if (isDouble(item.id)) return;
                tapped.current = true;
                list.current?.changeSelected(item.index);
              }
            : undefined
        }
        onExpand={() => expand(item)}
      />
    ),
    [expand, isDouble],
  );

  const choice = (): Node[] => {
    if (!start.tree.length) return [...(selected ?? [])] as Node[]; // nothing to choose from takes nothing away
    if (selected && !tapped.current) return start.marked.map((path) => nodeAt(start.tree, path) as Node);
    return [list.current!.getSelected()].flat().filter((node): node is Node => !!node?.id);
  };
  const finish = async () => {
    const tree = list.current?.getDataSource() ?? start.tree;
    const held = nodesWith(new Set(selected?.map(({ id }) => id)), tree).map(({ id }) => id);
    const isMultiple = selectMode === SELECTMODE.MULTIPLE && start.tree.length > 0;
    const others = isMultiple ? (selected?.filter(({ id }) => !held.includes(id)) ?? []) : [];
    if ((await onFinish([...choice(), ...(others as Node[])], tree)) !== false) navigation.pop();
  };
  return (
    <PickerPage title={title} leftTitle={leftTitle} onFinish={finish}>
      <RequestStatusView status={status} onReload={() => void loadTop()}>
        {start.tree.length ? (
          <AccordionSelectList
            ref={list}
            top={start.tree}
            selectMode={selectMode}
            renderData={renderData}
            renderItem={renderItem}
          />
        ) : (
          <EmptyListView />
        )}
      </RequestStatusView>
    </PickerPage>
  );
}
