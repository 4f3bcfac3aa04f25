/*
 * Lists, reports and reads the user's problems on the server. The list and the report name the
 * same subject, 'feedback', which is how a new report is tied to the lists that depend on it.
 */
import { gone } from '~/core/request/failure';
import { getData } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

declare module '~/core/changes' {
  // Merges into the interface of the changes module, which makes 'feedback' a known subject name
  // there.
  interface Subjects {
    /** Problems that the user has reported. */
    feedback: true;
  }
}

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

export const problemList = paged<FeedbackProblem, string | undefined>(
  ({ pageNum, pageSize }, orgId) => ({ url: '/api/fbProblem/list', query: { pageNum, pageSize, orgId } }),
  'feedback',
);

export const reportProblem = (problem: NewProblem) =>
  request('/api/fbProblem/add', { method: 'POST', body: problem, changes: 'feedback' });

export async function getProblem(id?: string): Promise<FeedbackDetail> {
  const data = await getData<FeedbackDetail>('/api/fbProblem/details', { id });
  // An empty answer becomes an error here, so callers get either a whole record or a rejection and
  // needn't handle a missing one.
  if (!data) throw gone('内容不存在或已删除');
  return data;
}
