/** How taps on a tree's marks select. */
export const SELECTMODE = {
  SINGLE: 'single',
  /** A node carries its state down to its children; its parents sum theirs up. */
  MULTIPLE: 'multiple',
  /** Each node for itself. */
  MULTIPLEWITHOUTRELEVANCE: 'multiplewithoutrelevance',
} as const;
export type SELECTMODE = (typeof SELECTMODE)[keyof typeof SELECTMODE];

export const SELECTSTATUS = {
  SELECTED: 'SELECTED',
  NOT_SELECTED: 'NOT_SELECTED',
  PARTIALLY_SELECTED: 'PARTIALLY_SELECTED',
} as const;
export type SELECTSTATUS = (typeof SELECTSTATUS)[keyof typeof SELECTSTATUS];

/** Positions from the top of the tree, counted from 0. */
export type NodePath = readonly number[];

/**
 * A node of a tree list. The list never changes one: what changes is replaced, so that a row is drawn anew exactly when
 * its node is another one, and whatever is handed out stays as it was.
 */
export interface AccordionNode {
  readonly id: string;
  readonly name: string;
  readonly selected?: SELECTSTATUS;
  /** Expanded. */
  readonly showChild?: boolean;
  readonly index: NodePath;
  readonly children?: readonly AccordionNode[] | null;
  /** How many nodes below are selected, where each is selected for itself. */
  readonly childSelectedAmount?: number;
}

export type Nodes = readonly AccordionNode[];

export const nodeAt = (nodes: Nodes, path: NodePath): AccordionNode =>
  path.reduce<{ children?: Nodes | null }>((node, place) => node.children![place]!, {
    children: nodes,
  }) as AccordionNode;

/** The tree with another node at the path. Its parents are worked out anew, the lowest first. */
export function changeAt(
  nodes: Nodes,
  [place = 0, ...below]: NodePath,
  change: (node: AccordionNode) => AccordionNode,
  sumUp = (parent: AccordionNode) => parent,
): Nodes {
  return nodes.map((node, at) => {
    if (at !== place) return node;
    if (!below.length) return change(node);
    return sumUp({ ...node, children: changeAt(node.children!, below, change, sumUp) });
  });
}

/** The nodes whose parents are all expanded, in the order of the tree. */
export function shownRows(nodes: Nodes, rows: AccordionNode[] = []): AccordionNode[] {
  for (const node of nodes) {
    rows.push(node);
    if (node.showChild && node.children) shownRows(node.children, rows);
  }
  return rows;
}

const { SELECTED, NOT_SELECTED, PARTIALLY_SELECTED } = SELECTSTATUS;
const toggled = ({ selected }: AccordionNode) => (selected === SELECTED ? NOT_SELECTED : SELECTED);

/** The node and everything below it in one state; what is in it already stays as it is. */
function carryDown(node: AccordionNode, selected: SELECTSTATUS): AccordionNode {
  const children = node.children?.map((child) => carryDown(child, selected));
  if (node.selected === selected && !children?.some((child, at) => child !== node.children![at])) return node;
  return children ? { ...node, selected, children } : { ...node, selected };
}

function sumStates(parent: AccordionNode): AccordionNode {
  const states = new Set(parent.children!.map((child) => child.selected));
  if (states.has(PARTIALLY_SELECTED) || (states.has(SELECTED) && states.has(NOT_SELECTED)))
    return { ...parent, selected: PARTIALLY_SELECTED };
  const only = [SELECTED, NOT_SELECTED].find((state) => states.has(state));
  return only ? { ...parent, selected: only } : parent;
}

const countSelected = (parent: AccordionNode): AccordionNode => ({
  ...parent,
  childSelectedAmount: parent.children!.reduce(
    (sum, child) => sum + (child.childSelectedAmount ?? 0) + (child.selected === SELECTED ? 1 : 0),
    0,
  ),
});

/** What a tap on a node's mark makes of the tree in the two multiple modes. */
export const toggle = (nodes: Nodes, path: NodePath, mode: SELECTMODE): Nodes =>
  mode === SELECTMODE.MULTIPLE
    ? changeAt(nodes, path, (node) => carryDown(node, toggled(node)), sumStates)
    : changeAt(nodes, path, (node) => ({ ...node, selected: toggled(node) }), countSelected);

/** Selected nodes in the order of the tree. With relevance, one stands for all that lies below it. */
export function selectedNodes(nodes: Nodes, mode: SELECTMODE): AccordionNode[] {
  const related = mode === SELECTMODE.MULTIPLE;
  return nodes.flatMap((node) => {
    const own = node.selected === SELECTED ? [node] : [];
    const below = related ? node.selected === PARTIALLY_SELECTED : true;
    return below && node.children ? [...own, ...selectedNodes(node.children, mode)] : own;
  });
}

/** The nodes with these ids, at any depth. */
export const nodesWith = (ids: ReadonlySet<string>, nodes: Nodes): AccordionNode[] =>
  nodes.flatMap((node) => [...(ids.has(node.id) ? [node] : []), ...nodesWith(ids, node.children ?? [])]);

/**
 * The tree with the nodes of these ids chosen as by a tap on each, the first alone in the single mode, and where they
 * are. `show` opens the nodes above them.
 */
export function markedTree(nodes: Nodes, ids: ReadonlySet<string>, mode: SELECTMODE, show = false) {
  const single = mode === SELECTMODE.SINGLE;
  const marked = nodesWith(ids, nodes)
    .slice(0, single ? 1 : undefined)
    .map(({ index }) => index);
  let tree = nodes;
  for (const path of marked) {
    // one above may have marked it already
    if (nodeAt(tree, path).selected !== SELECTED)
      tree = single ? changeAt(tree, path, (node) => ({ ...node, selected: SELECTED })) : toggle(tree, path, mode);
    if (show)
      tree = changeAt(
        tree,
        path,
        (node) => node,
        (parent) => ({ ...parent, showChild: true }),
      );
  }
  return { tree, marked };
}
