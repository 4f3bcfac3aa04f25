/*
 * Reads and writes members, and reads the organisations and dictionaries that go with them.
 * Answers pass through small converters before others see them, so codes come as text and
 * organisations as nodes for an accordion. Saving announces a change of the subject `member`.
 * Where a single record or an upload brings nothing usable, an error is thrown instead of an empty
 * result.
 */
import type { AccordionNode, NodePath } from '~/component/lists/accordionTree';
import { gone } from '~/core/request/failure';
import { eachRow, fields, flag, text } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { request, segment } from '~/core/request/request';

/**
 * Merges a key into the interface of another module, so that `changes: 'member'` in `saveMember`
 * type-checks.
 */
declare module '~/core/changes' {
  interface Subjects {
    /** What is recorded of the members of a branch, and who they are. */
    member: true;
  }
}

/**
 * Entries nest to any depth; `toEntry` goes down with them.
 */
export interface DictionaryEntry {
  codeId: string;
  codeName: string;
  children?: DictionaryEntry[];
}
/** The server's dictionaries by their names: "tag", "job", "degree". */
export type Dictionaries = Record<string, DictionaryEntry[] | undefined>;

export interface OrganisationNode {
  id: string;
  orgName: string;
  /** One that has members. */
  branch?: boolean;
  children?: OrganisationNode[];
}
export interface BranchNode extends AccordionNode {
  branch?: boolean;
}

/**
 * The explicit type is needed because the constant refers to itself in its own initialiser.
 */
const toEntry: (entry: DictionaryEntry) => DictionaryEntry = fields<DictionaryEntry>({
  codeId: text,
  // The arrow puts off reading `toEntry` until rows are converted. Named directly, it would be
  // read before it is initialised and throw.
  children: (rows) => eachRow(toEntry)(rows),
});
/**
 * Fetches all dictionaries and picks one; an unknown name gives an empty list.
 */
export const getDictionary = async (name: string): Promise<DictionaryEntry[]> =>
  eachRow(toEntry)((await getData<Dictionaries>('/api/dictionary/list'))?.[name] ?? []);

/**
 * Calls itself for the children and hands its own path down, so each node knows its place from the
 * root.
 */
export const toBranches = (organisations: OrganisationNode[], above: NodePath = []): BranchNode[] =>
  organisations.map(({ id, orgName: name, branch, children }, place) => {
    // The second child of the first organisation gets [0, 1]. Only the path [0] joins to '0', so
    // just the very first node starts unfolded, and only if it has children.
    const index = [...above, place];
    // An empty list of children becomes undefined, so a leaf looks the same whether the server
    // sent [] or nothing.
    const below = children?.length ? toBranches(children, index) : undefined;
    return {
      id,
      name,
      branch: flag(branch),
      index,
      selected: 'NOT_SELECTED',
      showChild: index.join() === '0' && !!below,
      children: below,
    };
  });
export const getOrganisations = () => getList<OrganisationNode>('/api/org/tree');
/**
 * Built from the same list that `getFirstBranch` reads; `getBranchTree` takes its rows from
 * another path.
 */
export const getOwnTree = async () => toBranches(await getOrganisations());
export const getBranchTree = async () => toBranches(await getList<OrganisationNode>('/api/org/trees'));

/**
 * Everything but the id may be missing, the nested `member` included, so readers have to allow for
 * gaps on both levels.
 */
export interface MemberRecord {
  id: string;
  userName?: string;
  loginName?: string;
  gender?: string;
  identity?: string;
  cellphone?: string;
  workplace?: string;
  belongOrgName?: string;
  member?: {
    /** Server path of the photo. */
    picture?: string;
    category?: string;
    dateOfProbationaryMember?: number;
    dateOfOfficialMember?: number;
    partyBranch?: string;
    orgName?: string;
    /** Codes of dictionary entries. */
    tag?: string;
    job?: string;
    jobChar?: string;
  };
}
/** A record as it is written. */
export interface MemberBody {
  userName: string;
  cellphone: string;
  workplace: string;
  picture: string;
  identity: string;
  gender: string;
  category: string;
  partyBranch: string;
  dateOfProbationaryMember?: number;
  dateOfOfficialMember?: number;
  tag?: string;
  job?: string;
  /** Only of a new one; under the server's key. */
  password?: string;
  loginName?: string;
}

/**
 * The codes sit one level down, hence a converter within a converter.
 */
const toMember = fields<MemberRecord>({
  member: fields<NonNullable<MemberRecord['member']>>({ tag: text, job: text }),
});
export async function getMember(id: string): Promise<MemberRecord> {
  const data = await getData<MemberRecord>(`/api/member/${segment(id)}`);
  // An empty answer is treated as a member that no longer exists, so callers never get null.
  if (!data) throw gone('成员不存在');
  return toMember(data);
}
/**
 * An empty id means a new member: it is sent by POST to the bare path, while an existing one is
 * replaced by PUT.
 */
export const saveMember = (id: string, body: MemberBody) =>
  request(`/api/member/${id && segment(id)}`, { method: id ? 'PUT' : 'POST', body, changes: 'member' });
/** The first organisation that the user sees. */
export async function getFirstBranch(): Promise<{ id: string; name: string } | undefined> {
  const [first] = await getOrganisations();
  // With no organisations `first` is undefined and is returned as such.
  return first && { id: first.id, name: first.orgName };
}
export async function uploadPhoto(path: string): Promise<string> {
  const type = 'multipart/form-data';
  const { data } = await request<{ url?: string }>('/api/storage/cms', {
    method: 'POST',
    headers: { 'Content-Type': type },
    form: [{ name: 'file', path, type, fileName: '67.jpg' }],
  });
  // An answer without an address counts as a failure, so no record can be saved with an undefined
  // picture from here.
  if (!data?.url) throw new Error('照片上传失败');
  return data.url;
}
