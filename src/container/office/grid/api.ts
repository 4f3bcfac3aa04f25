import { gone } from '~/core/request/failure';
import { fields, flag } from '~/core/request/fields';
import { getData } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** What a household needs help with. */
    gridProblem: true;
  }
}

export interface GridProblemRow {
  problemId: string;
  /** Head of the household. */
  headHolder?: string;
  gisName?: string;
  typeChar?: string;
  createdByName?: string;
  createdAt: number;
  content?: string;
  status: string;
}

interface Counts {
  id: string;
  name: string;
  unSolveCount?: number;
  count?: number;
}
export type GridAreaCount = Counts;
export interface GridManCount extends Counts {
  avatar?: string;
  /** false: he no longer works there. */
  gridManFlag?: boolean;
}

export interface GridProcessEntry {
  id: string;
  dealUserName?: string;
  avatar?: string;
  /** Missing while the step is open. */
  dealAt?: number;
  /** "REPORT": handed on to the next one's grid man. */
  status?: string;
  result?: string;
}

export interface GridProblemRecord extends Omit<GridProblemRow, 'problemId'> {
  /** Paths on the server. */
  files?: string[];
  processList?: GridProcessEntry[];
  canSolve?: boolean;
  /** To whom the problem can be reported. */
  parentGridMan?: { id?: string; userName?: string };
  evaluate?: { level?: number; details?: string; createdAt?: number };
}

/** Of one person; an empty id stands for oneself. */
export const problems = paged<GridProblemRow, { userId: string }>(
  (page, { userId }) => ({ url: '/api/problem/app/myList', query: { ...page, userId } }),
  'gridProblem',
);
export const gridAreas = paged<GridAreaCount, { searchValue: string; isAsc: boolean }>(
  (page, filter) => ({ url: '/api/problem/app/problemCount', query: { ...page, ...filter } }),
  'gridProblem',
);
export const gridMen = paged<GridManCount, { gisId: string }>(
  (page, { gisId }) => ({ url: '/api/problem/app/grid/problemCount', query: { ...page, gisId } }),
  'gridProblem',
  fields<GridManCount>({ gridManFlag: flag }),
);

export async function problem(id?: string): Promise<GridProblemRecord> {
  const data = await getData<GridProblemRecord>('/api/problem/info', { id });
  if (!data) throw gone('问题不存在或已删除');
  return fields<GridProblemRecord>({ canSolve: flag })(data);
}

export const solve = (body: { problemId?: string; report: boolean; result: string; gridManId: string }) =>
  request('/api/problem/solve', { method: 'POST', body, changes: 'gridProblem' });
export const setPassCode = (id: string, newPassword: string) =>
  request('/api/gridMan/password', { method: 'POST', query: { id, newPassword } });
