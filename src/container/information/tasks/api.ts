import { fields, flag } from '~/core/request/fields';
import { getList } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** What the user is reminded of, and what of it is pinned. */
    reminder: true;
  }
}

/** A task of one day. */
export interface DailyTaskRecord {
  id: string;
  /** Of the record that the task is about. */
  refId: string;
  name: string;
  /** Says which page opens. */
  type: string;
  addr?: string;
  startAt?: number;
  /** The end for servers before 2.0.0; later ones put it into `refEnd`. */
  endAt?: number;
  refEnd?: number;
  userStatus?: 'NOTSTART' | 'PROCESSING' | 'NOTFINISHED' | 'OVER';
  /** Pinned to the top of its day. */
  top?: boolean;
}

/** A reminder, as the to-do list shows it. */
export type TodoRecord = Pick<DailyTaskRecord, 'id' | 'refId' | 'name' | 'type' | 'addr' | 'startAt' | 'top'>;

export const toTask = fields<DailyTaskRecord>({ top: flag });

/** What is still to be done today. */
export const getTodaysTasks = async (): Promise<DailyTaskRecord[]> =>
  (await getList<DailyTaskRecord>('/api/remind/task/self', { fromApp: true, index: true })).map(toTask);

/** Beyond its limit the server refuses with `errorCode` "max_limit_error", unless it is forced. */
export const pinTask = (pin: boolean, query: { taskId: string; time: number; force: boolean }) =>
  request('/api/remind/task/top', { method: pin ? 'PUT' : 'DELETE', query, changes: 'reminder' });

/** A page of the user's reminders: of one type or, with an empty text, of all. */
export const reminders = paged<TodoRecord, { type: string; ownOnly: boolean }>(
  (page, { type, ownOnly }) => ({
    url: '/api/remind/user',
    query: { ...(ownOnly && { createdBy: 'myself' }), fromApp: true, ...page, type },
  }),
  'reminder',
  toTask,
);
