import { rowsOf } from '~/core/request/getList';
import { SELECTSTATUS, type AccordionNode, type NodePath } from '../lists/accordionTree';
import type { Organisation } from './api';

/** The server's organisations as nodes of a tree list: none is chosen, and only the first at the top is expanded. */
export const toNodes = (organisations: Organisation[] | undefined, above: NodePath = []): AccordionNode[] =>
  rowsOf(organisations).map(({ id, orgName, children }, position) => {
    const index = [...above, position];
    return {
      id,
      name: orgName,
      selected: SELECTSTATUS.NOT_SELECTED,
      showChild: index.join() === '0' && !!children?.length,
      index,
      children: toNodes(children, index),
    };
  });
