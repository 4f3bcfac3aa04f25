import type { PageRequest } from '../../../component/lists/RefreshList';
import { request } from '../../../core/request/request';

export type ProblemType = 'SYSTEM' | 'PARTY' | 'OTHER';

export interface FeedbackProblem {
  id: string;
  problemName?: string;
  problemType?: ProblemType;
  /** "UNREAD" once there is an answer that the user may read. */
  status?: string;
  createdAt: number;
}

export interface Solution {
  content?: string;
  createdAt: number;
  userName?: string;
}

export interface FeedbackDetail extends FeedbackProblem {
  problemContent?: string;
  solutionList?: Solution[];
}

export interface NewProblem {
  problemName: string;
  problemType: ProblemType;
  problemContent: string;
}

export const problemList =
  (orgId?: string) =>
  ({ method, query: { pageNum, pageSize } }: PageRequest) => ({
    url: '/api/fbProblem/list',
    method,
    query: { pageNum, pageSize, orgId },
  });

export const reportProblem = (problem: NewProblem) => request('/api/fbProblem/add', { method: 'POST', body: problem });

export const getProblem = (id: string) =>
  request<FeedbackDetail>('/api/fbProblem/details', { method: 'GET', query: { id } });
