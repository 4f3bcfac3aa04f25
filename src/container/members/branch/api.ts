/*
 * Requests about a branch: its introduction, leaders, groups and members. Members come in two ways
 * from one address, as a single first page or page by page with a search text.
 */
import { fields, text } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { paged, type PagedReply } from '~/core/request/paged';
import { segment } from '~/core/request/request';

export interface OrgIntro {
  orgName?: string;
  /** HTML. */
  orgIntro?: string;
}
export interface BranchLeader {
  userName?: string;
  avatar?: string;
  phoneNum?: string;
  postList?: string[];
}
export interface BranchMember {
  id?: string;
  userName?: string;
  cellphone?: string;
  avatar?: string;
}
export interface PartyGroup {
  id: string;
  name: string;
  score?: number;
  users?: BranchMember[];
}

/**
 * Names no organisation; the address itself stands for the user's own branch.
 */
const members = '/api/member/myself';
type Members = PagedReply<BranchMember>;

const toIntro = fields<OrgIntro>({ orgIntro: text });
/**
 * A reply without data becomes an empty introduction, not an error.
 */
export const getIntro = async (orgId: string): Promise<OrgIntro> =>
  toIntro((await getData<OrgIntro>('/api/org/getOrgIntro', { orgId })) ?? {});
export const getLeaders = (orgId: string) => getList<BranchLeader>('/api/org/leaderGroup/leaderListApp', { orgId });
/**
 * The id is part of the path here, hence `segment`; elsewhere it goes into the query.
 */
export const getGroups = (orgId: string) =>
  getList<PartyGroup>(`/api/org/party/${segment(orgId)}/groups`, { score: true });

/** The first of the user's own branch, and how many there are. */
export const getBranchMembers = async (): Promise<Members> => (await getData<Members>(members)) ?? { records: [] };
/**
 * The filter is spread beside the page numbers, so `searchValue` becomes a query parameter.
 */
export const branchMembers = paged<BranchMember, { searchValue?: string }>(
  ({ pageNo, pageSize }, filter) => ({ url: members, query: { pageNo, pageSize, ...filter } }),
  'member',
);
