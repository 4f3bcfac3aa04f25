import { getList } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

type Scores<Field extends string> = Partial<Record<Field, number>>;
interface Comparison<Values> {
  /** Of the member. */
  user?: Values | null;
  /** The average of the organisation. */
  org?: Values | null;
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
export interface HistoryEvent {
  event?: string;
  time?: number;
}
export interface StudyScores {
  records?: { name?: string; courseScore?: number }[];
}
export interface AnalysisBucket {
  range?: string;
  ct?: number;
}

/** Without a user the server answers for whoever asks. */
type Of = { userId?: string };
const get = async <T>(path: string, query: Of): Promise<T | null> =>
  (await request<T>(path, { method: 'GET', query })).data;
export const getHistory = (query: Of) => getList<HistoryEvent>('/api/member/history', query);
export const getCultivation = (query: Of) => get<CultivationComparison>('/api/ai/org/party', query);
export const getFourMat = (query: Of) => get<FourMatPoint[]>('/api/ai/user/4mat', query);
export const getFactors = (query: Of) => get<KteComparison>('/api/ai/org/kte', query);

export interface RankedBranch {
  id: string;
  orgName: string;
  totalScore?: number;
}
export const rankedBranches = paged<RankedBranch, { searchValue: string }>((page, { searchValue }) => ({
  url: '/api/org/page',
  query: { ...page, searchValue, isBranch: true },
}));

export interface RankedMember {
  id?: string;
  userName?: string;
  orgName?: string;
  score?: number;
  avatar?: string | null;
}
export const rankedMembers = paged<RankedMember, { groupId?: string }>(({ pageNo, pageSize }, { groupId }) => ({
  url: '/api/member/portrait',
  query: { pageNo, pageSize, searchValue: '', groupId },
}));

export interface GroupPermission {
  hasPermission?: boolean;
  id?: string;
  name?: string;
}
/** Whether the user also sees the ranking of his party group. */
export const getGroupPermission = async (): Promise<GroupPermission> =>
  (await request<GroupPermission>('/api/org/party/has/permission', { method: 'GET' })).data ?? {};
