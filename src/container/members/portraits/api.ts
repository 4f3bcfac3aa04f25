/*
 * Holds the requests behind the portraits and the shapes of their replies. Single records go
 * through `getData`, plain rows through `getList`, and the two rankings through `paged`, whose
 * results are spread into a list that loads page by page. The 4mat points and the group permission
 * are also passed through field readers before they are handed out. Most reply fields are
 * optional, so the code that draws them has to cope with gaps.
 */
import { eachRow, fields, flag, number } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { segment } from '~/core/request/request';

/**
 * A score may be missing, which is not the same as 0: `along` hands on undefined, whereas
 * `trendChart` puts a 0 in its place.
 */
type Scores<Field extends string> = Partial<Record<Field, number>>;
interface Comparison<Values> {
  /** Of the member. */
  user?: Values;
  /** The average of the organisation. */
  org?: Values;
}

/** From 0 to 100. */
export type CultivationScores = Scores<'cultivation' | 'theory' | 'style' | 'discipline' | 'mission' | 'politics'>;
export type CultivationComparison = Comparison<CultivationScores>;
export type PartyTrendPoint = CultivationScores & { createAt?: number };
/** Sixteen sides of a character, from 0 to 100. */
export type KteFactors = Scores<keyof typeof import('./axes').factors>;
export type KteComparison = Comparison<KteFactors>;
export interface FourMatPoint {
  x: number;
  y: number;
}
/**
 * `fourMatChart` still drops points whose coordinates aren't finite, so a reader's result needn't
 * be a usable point.
 */
export const toPoint = fields<FourMatPoint>({ x: number, y: number });
export interface HistoryEvent {
  event?: string;
  time?: number;
}
export interface StudyScores {
  records?: { name?: string; courseScore?: number }[];
}
/**
 * `sharesChart` uses a bucket only if it has both a name in `range` and a count above 0.
 */
export interface AnalysisBucket {
  range?: string;
  ct?: number;
}

/** Without a user or an organisation the server answers for whoever asks. */
type Of = { userId?: string; orgId?: string };
export const getHistory = (query: Of) => getList<HistoryEvent>('/api/member/history', query);
export const getCultivation = (query: Of) => getData<CultivationComparison>('/api/ai/org/party', query);
/**
 * A missing reply becomes an empty list before the rows are read, so callers get a list and not
 * null.
 */
export const getFourMat = async (query: Of): Promise<FourMatPoint[]> =>
  eachRow(toPoint)((await getData<FourMatPoint[]>('/api/ai/user/4mat', query)) ?? []);
export const getFactors = (query: Of) => getData<KteComparison>('/api/ai/org/kte', query);
export const getOwnCultivation = (query: Of) => getData<CultivationScores>('/api/ai/user/party', query);
export const getOwnFactors = (query: Of) => getData<KteFactors>('/api/ai/user/kte', query);
/** The last so many periods. */
export const getTrend = (query: Of & { offset: number }) => getList<PartyTrendPoint>('/api/ai/org/party/trend', query);

/**
 * The study scores count their pages under `pageNum`, while `rankedMembers` sends `pageNo`; the
 * two names can't be swapped.
 */
type Page = { pageNum: number; pageSize: number };
export const getOwnStudyScores = (page: Page) => getData<StudyScores>('/api/course/user/score/list', page);
/**
 * The id is made into a path segment, and `of` is also passed on whole, with the id in it.
 */
export const getStudyScores = (of: Page & { id: string }) =>
  getData<StudyScores>(`/api/course/user/${segment(of.id)}/score/`, of);
/** How members are spread over types, degrees, ... */
export const getShares = (name: 'memberType' | 'degree' | 'memberDate' | 'age' | 'category' | 'job') =>
  getList<AnalysisBucket>(`/api/member/analyse/${name}`);

export interface RankedBranch {
  id: string;
  orgName: string;
  totalScore?: number;
}
/**
 * `isBranch` is fixed, so a search is always among branches, whatever text is given.
 */
export const rankedBranches = paged<RankedBranch, { searchValue: string }>((page, { searchValue }) => ({
  url: '/api/org/page',
  query: { ...page, searchValue, isBranch: true },
}));

export interface RankedMember {
  id?: string;
  userName?: string;
  orgName?: string;
  score?: number;
  avatar?: string;
}
/**
 * The search text is always empty here; only `groupId` narrows the ranking, and without it the
 * members of all groups are meant.
 */
export const rankedMembers = paged<RankedMember, { groupId?: string }>(({ pageNo, pageSize }, { groupId }) => ({
  url: '/api/member/portrait',
  query: { pageNo, pageSize, searchValue: '', groupId },
}));

/**
 * A missing reply is read as `{}`, so `getGroupPermission` resolves to an object in that case too.
 */
export interface GroupPermission {
  hasPermission?: boolean;
  id?: string;
  name?: string;
}
/** Whether the user also sees the ranking of his party group. */
export const getGroupPermission = async (): Promise<GroupPermission> =>
  fields<GroupPermission>({ hasPermission: flag })(
    (await getData<GroupPermission>('/api/org/party/has/permission')) ?? {},
  );
