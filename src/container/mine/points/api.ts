import { getData } from '~/core/request/getList';
import { paged, type PagedReply } from '~/core/request/paged';

/** A user's points and places, altogether and in one year. A place is missing for who isn't ranked. */
export interface PeriodPoints {
  totalScore?: number;
  partyBranchRank?: number;
  systemRank?: number;
  /** Of the year. */
  score?: number;
  yearPartyBranchRank?: number;
  yearSystemRank?: number;
}

/** A place in the branch by all points. */
export interface TotalRank {
  userName?: string;
  orgName?: string;
  ranking?: number;
  totalScore?: number;
  avatar?: string;
}

/** A place in the branch by the points of a year: the rows come in their order and carry no number. */
export interface YearRank {
  name?: string;
  orgName?: string;
  score?: number;
  avatar?: string;
}

export interface PointsEntry {
  typeName: string;
  createdAt: number;
  /** The sign before the amount. */
  operator?: string;
  score: number;
  remark?: string;
}

export interface OrgRank {
  orgName?: string;
  totalScore?: number;
  rangeRanking?: number;
}

/** Of the user's own organisation. */
export type OrgPoints = Pick<OrgRank, 'orgName' | 'totalScore'>;

/** What something earns at a time, and at most in a day, month, quarter and year. */
export interface PointsRule {
  operator?: string;
  score: number;
  dayScores?: number;
  mothScores?: number;
  quarterScores?: number;
  yearScores?: number;
}
export type MemberRule = PointsRule & { creditName: string };
export type OrgRule = PointsRule & { name: string };

/** The user's own, with the place in the branch. */
export interface OwnPoints extends Pick<TotalRank, 'userName' | 'orgName' | 'totalScore' | 'avatar'> {
  orgRanking?: number;
}

export const getPeriodPoints = async (year: string): Promise<PeriodPoints> =>
  (await getData<PeriodPoints>('/api/credit/period/user', { year })) ?? {};
export const getOwnPoints = () => getData<OwnPoints>('/api/credit/user');
export const getOrgPoints = () => getData<OrgPoints>('/api/credit/group/auth');

const branches = '/api/credit/allGroup';
const orgRuleList = '/api/creditType';

/** What only the store keeps: the first page of each list, and the place of the user's organisation. */
export const stored = {
  branches: () => getData<PagedReply<OrgRank>>(branches),
  organisation: () => getData<OrgRank>('/api/credit/group'),
  memberRules: () => getData<PagedReply<OrgRule>>('/api/creditType/member', { current: 1, size: 20 }),
  orgRules: () => getData<PagedReply<OrgRule>>(orgRuleList, { current: 1, size: 20 }),
};

export const totalRanking = paged<TotalRank>(() => ({ url: '/api/credit/user/org/ranking' }));
export const orgRanking = paged<OrgRank>(() => ({ url: branches }));
export const pointsHistory = paged<PointsEntry>(() => ({ url: '/api/credit/user/history' }));

export const yearRanking = paged<YearRank, { year: string; orgId?: string }>((page, { year, orgId }) => ({
  url: '/api/credit/period/user/page',
  query: { ...page, year, orgId },
}));

export const memberRules = paged<MemberRule>(({ current, size }) => ({
  url: '/api/creditType/user',
  query: { current, size },
}));
export const orgRules = paged<OrgRule>(({ current, size }) => ({ url: orgRuleList, query: { current, size } }));
