import type { PageRequest } from '../../../component/lists/RefreshList';
import { request } from '../../../core/request/request';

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
  operator: string;
  score: number;
  remark?: string;
}

export interface OrgRank {
  orgName?: string;
  totalScore?: number;
  rangeRanking?: number;
}

/** What something earns at a time, and at most in a day, month, quarter and year. */
export interface PointsRule {
  operator: string;
  score: number;
  dayScores?: number;
  mothScores?: number;
  quarterScores?: number;
  yearScores?: number;
}
export type MemberRule = PointsRule & { creditName: string };
export type OrgRule = PointsRule & { name: string };

export const getPeriodPoints = (year: string) =>
  request<PeriodPoints>('/api/credit/period/user', { method: 'GET', query: { year } });

const listAt =
  (url: string) =>
  ({ method, query }: PageRequest) => ({ url, method, query });

export const totalRanking = listAt('/api/credit/user/org/ranking');
export const orgRanking = listAt('/api/credit/allGroup');
export const pointsHistory = listAt('/api/credit/user/history');

export const yearRanking =
  (year: string, orgId?: string) =>
  ({ method, query }: PageRequest) => ({
    url: '/api/credit/period/user/page',
    method,
    query: { ...query, year, orgId },
  });

const rulesAt =
  (url: string) =>
  ({ method, query: { current, size } }: PageRequest) => ({ url, method, query: { current, size } });

export const memberRules = rulesAt('/api/creditType/user');
export const orgRules = rulesAt('/api/creditType');
