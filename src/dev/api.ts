/*
 * Requests of the development pages: a list of visits, a call that adds one, and a list whose
 * address is picked by the kind of trouble. The adding call and the list of visits name the same
 * subject, 'visit', and have to stay in step.
 */
import { paged } from '../core/request/paged';
import { request } from '../core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    visit: true;
  }
}

export interface Visit {
  id: string;
  title: string;
  kind: string;
  /** Who was visited. */
  userName: string;
  date: number;
}

export const visitKinds = ['入户走访', '困难慰问', '谈心谈话'];

export const visits = paged<Visit, { kind: string }>(
  (page, { kind }) => ({ url: '/api/dev/visits', query: { ...page, kind } }),
  'visit',
);

/**
 * Omit takes the id out, so the caller does not supply one.
 */
export const addVisit = (visit: Omit<Visit, 'id'>) =>
  request('/api/dev/visits', { method: 'POST', body: visit, changes: 'visit' });

/** How the server treats a list, to see what the list makes of it. */
export const troubles = {
  slow: '三秒后',
  first: '首页失败',
  more: '后页失败',
  damaged: '坏数据',
  repeated: '重复页',
  empty: '无内容',
  none: '无数据',
};
export type Trouble = keyof typeof troubles;

export const troubledVisits = paged<Visit, { trouble: Trouble }>((page, { trouble }) => ({
  url: `/api/dev/troubles/${trouble}`,
  query: page,
}));
