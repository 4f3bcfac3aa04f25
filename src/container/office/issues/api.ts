/*
 * Reads and changes the issues that go to a meeting: a paged list, one record, an opinion and a
 * conclusion. Both writes name the subject 'issue', the same one that the list carries and the
 * detail page says it shows, which ties them together without one knowing the other.
 */
import { gone } from '~/core/request/failure';
import { fields, flag } from '~/core/request/fields';
import { getData, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** What a meeting may be about, and how far its approval is. */
    issue: true;
  }
}

export interface IssueRow {
  id: string;
  title: string;
  categoryName?: string;
  createdAt: number;
  status: string;
}

export interface IssueOpinion {
  userId: string;
  userName: string;
  avatar?: string;
  discuss?: string;
  result: 'AGREE' | 'DISAGREE';
  createdAt?: number;
}

export interface IssueRecord {
  title: string;
  categoryName?: string;
  content?: string;
  createdName?: string;
  createdAt?: number;
  status: string;
  /**
   * Optional as the server sends it, but issue() puts the result of rowsOf in its place, so its
   * callers read the lists without a check.
   */
  fileList?: { filePath: string }[];
  /** Who is named for the approval. */
  userList?: { id: string; userName: string; avatar?: string }[];
  disList?: IssueOpinion[];
  /** The user may give an opinion, or conclude the approval. */
  disLogin?: boolean;
  approvalLogin?: boolean;
  conclusion?: string;
  cancelConclusion?: string;
}

export const issues = paged<IssueRow, { status: string }>(
  (page, { status }) => ({ url: '/api/imIssue/list', query: { ...page, status } }),
  'issue',
);

const toIssue = fields<IssueRecord>({ disLogin: flag, approvalLogin: flag });
export async function issue(id?: string) {
  const data = await getData<IssueRecord>('/api/imIssue/details', { id });
  // An empty answer becomes a failure here, so a caller that gets a record never has to handle
  // null.
  if (!data) throw gone('议题不存在或已删除');
  const { fileList, userList, disList } = data;
  // The lists must come after the spread, or the raw ones would overwrite them.
  return { ...toIssue(data), fileList: rowsOf(fileList), userList: rowsOf(userList), disList: rowsOf(disList) };
}

export const giveOpinion = (body: { discuss: string; issueId?: string; result: 'AGREE' | 'DISAGREE' }) =>
  request('/api/imIssue/disAdd', { method: 'POST', body, changes: 'issue' });
/**
 * The issue goes as id here, but as issueId in giveOpinion.
 */
export const conclude = (body: { id?: string; conclusion: string; status: 'AGREE' | 'DISAGREE' | 'CANCEL' }) =>
  request('/api/imIssue/approval', { method: 'PUT', body, changes: 'issue' });
