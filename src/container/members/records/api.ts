import type { AccordionNode, NodePath } from '../../../component/lists/accordionTree';
import { getList } from '../../../core/request/getList';
import { request } from '../../../core/request/request';

export interface DictionaryEntry {
  codeId: string;
  codeName: string;
  children?: DictionaryEntry[] | null;
}
/** The server's dictionaries by their names: "tag", "job", "degree". */
export type Dictionaries = Record<string, DictionaryEntry[] | undefined>;

export interface OrganisationNode {
  id: string;
  orgName: string;
  /** One that has members. */
  branch?: boolean;
  children?: OrganisationNode[] | null;
}
export interface BranchNode extends AccordionNode {
  branch?: boolean;
}

export const getDictionary = async (name: string): Promise<DictionaryEntry[]> =>
  (await request<Dictionaries>('/api/dictionary/list', { method: 'GET' })).data?.[name] ?? [];

export const toBranches = (organisations: OrganisationNode[], above: NodePath = []): BranchNode[] =>
  organisations.map(({ id, orgName: name, branch, children }, place) => {
    const index = [...above, place];
    const below = children?.length ? toBranches(children, index) : undefined;
    return {
      id,
      name,
      branch,
      index,
      selected: 'NOT_SELECTED',
      showChild: index.join() === '0' && !!below,
      children: below,
    };
  });
export const getOwnTree = async () => toBranches(await getList<OrganisationNode>('/api/org/tree'));
export const getBranchTree = async () => toBranches(await getList<OrganisationNode>('/api/org/trees'));
