import {
  memo,
  startTransition,
  useCallback,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
  type Ref,
} from 'react';
import { FlatList, type FlatListProps, type ListRenderItem, type ListRenderItemInfo } from 'react-native';
import {
  changeAt,
  nodeAt,
  SELECTMODE,
  SELECTSTATUS,
  selectedNodes,
  shownRows,
  toggle,
  type AccordionNode,
  type NodePath,
  type Nodes,
} from './accordionTree';

export { SELECTMODE, SELECTSTATUS, type AccordionNode, type NodePath } from './accordionTree';

/** In the single mode the selected node or an empty record, in the others a list, without a mode nothing. */
export type AccordionSelection<Node> = Node | Record<string, never> | Node[] | undefined;

export interface AccordionSelectListHandle<Node extends AccordionNode = AccordionNode> {
  /** Expands or collapses a node. Fails with the loader's error, and the node stays collapsed. */
  changeShowChild(path: NodePath): Promise<void>;
  /** What a tap on the node's mark does. Answers what is selected then. */
  changeSelected(path: NodePath): AccordionSelection<Node>;
  getSelected(): AccordionSelection<Node>;
  /** The whole tree as far as it is loaded. */
  getDataSource(): readonly Node[];
  getItem(path: NodePath): Node;
}

interface AccordionSelectListProps<Node extends AccordionNode> extends Omit<
  FlatListProps<Node>,
  'data' | 'renderItem'
> {
  /**
   * Loads the nodes below a node; at first it is called with an empty record and path for the top level, later for each
   * node that is expanded without having children. Each node carries its whole path.
   */
  renderData: (node: Partial<Node>, path: NodePath) => Promise<readonly Node[] | void | null>;
  /** The top level where the owner has it already: it is drawn at once, and not asked for. */
  top?: readonly Node[];
  selectMode?: SELECTMODE;
  /** Keep it the same function from one drawing to the next, and only rows whose node changed are drawn anew. */
  renderItem: ListRenderItem<Node>;
  ref?: Ref<AccordionSelectListHandle<Node>>;
}

interface NodeRowProps extends ListRenderItemInfo<any> {
  draw: ListRenderItem<any>;
}
const NodeRow = memo(
  ({ draw, ...row }: NodeRowProps) => draw(row),
  (old, next) => old.item === next.item && old.index === next.index && old.draw === next.draw,
);

const chosenAlone = (nodes: Nodes, mode?: SELECTMODE): NodePath | undefined =>
  mode === SELECTMODE.SINGLE ? selectedNodes(nodes, 'multiplewithoutrelevance')[0]?.index : undefined;

/** A tree as a list of rows; the rows below a node appear when it is expanded, and are loaded only then. */
export function AccordionSelectList<Node extends AccordionNode = AccordionNode>({
  renderData,
  top,
  selectMode,
  renderItem,
  ref,
  ...list
}: AccordionSelectListProps<Node>) {
  const [tree, setTree] = useState<Nodes>(top ?? []);
  /** Ahead of the state, for an owner that changes several nodes in a row. */
  const current = useRef(tree);
  const [atFirst] = useState(() => chosenAlone(tree, selectMode));
  const single = useRef(atFirst);
  const loading = useRef(new Map<string, Promise<void>>());
  const load = useRef(renderData);
  const isThere = !!top;
  useEffect(() => {
    load.current = renderData;
  });

  const change = useCallback((next: Nodes) => {
    current.current = next;
    startTransition(() => setTree(next)); // however many rows change, taps and scrolling go first
  }, []);

  useEffect(() => {
    if (isThere) return;
    const start = async () => {
      const first = (await load.current({}, [])) ?? [];
      single.current = chosenAlone(first, selectMode);
      change(first);
    };
    start().catch(() => {}); // the loader tells the user
  }, [change, isThere, selectMode]);

  useImperativeHandle(ref, () => {
    const expand = async (path: NodePath) => {
      const node = nodeAt(current.current, path) as Node;
      const children = node.children?.length ? node.children : ((await load.current(node, path)) ?? []);
      change(changeAt(current.current, path, (now) => ({ ...now, children, showChild: true })));
    };
    const getSelected = () => {
      if (!selectMode) return undefined;
      if (selectMode !== SELECTMODE.SINGLE) return selectedNodes(current.current, selectMode) as Node[];
      return single.current ? (nodeAt(current.current, single.current) as Node) : {};
    };
    const mark = (path: NodePath | undefined, selected: SELECTSTATUS) => {
      if (path) change(changeAt(current.current, path, (node) => ({ ...node, selected })));
    };
    return {
      async changeShowChild(path) {
        if (nodeAt(current.current, path).showChild) {
          change(changeAt(current.current, path, (node) => ({ ...node, showChild: false })));
          return;
        }
        // A second tap while the children load joins the first.
        const key = path.join();
        const running = loading.current.get(key) ?? expand(path).finally(() => loading.current.delete(key));
        loading.current.set(key, running);
        await running;
      },
      changeSelected(path) {
        if (selectMode === SELECTMODE.SINGLE) {
          mark(single.current, SELECTSTATUS.NOT_SELECTED);
          mark(path, SELECTSTATUS.SELECTED);
          single.current = path;
        } else if (selectMode) change(toggle(current.current, path, selectMode));
        return getSelected();
      },
      getSelected,
      getDataSource: () => current.current as readonly Node[],
      getItem: (path) => nodeAt(current.current, path) as Node,
    };
  }, [change, selectMode]);

  const rows = useMemo(() => shownRows(tree) as Node[], [tree]);
  return (
    <FlatList
      initialNumToRender={20}
      keyExtractor={(node) => node.index.join('-')}
      {...list}
      data={rows}
      renderItem={(row) => <NodeRow {...row} draw={renderItem} />}
    />
  );
}
