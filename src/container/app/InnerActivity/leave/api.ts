/*
 * Files requests for leave, lists them, reads them one by one and sends the decision on them.
 * There are two pairs of detail and decision calls, one under /api/leave and one mostly under
 * /api/amLeave, and a page has to take both from the same pair. Each write names 'activity' as
 * what it changes, the word that the paged list carries too.
 */
import { getData } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

export type LeaveStatus = 'PENDING' | 'AGREE' | 'DISAGREE';

/** Somebody's request not to take part in an activity. */
export interface LeaveRecord {
  id: string;
  userName: string;
  avatar?: string;
  reason: string;
  status: LeaveStatus;
  /** The approver's opinion. */
  result?: string;
  /** The activity's name. */
  name?: string;
  address?: string;
  startTime?: number;
  endTime?: number;
  activityId?: string;
  /** Goes back with the decision as it came. */
  leave2delId?: string;
}

export interface Decision {
  status: Exclude<LeaveStatus, 'PENDING'>;
  result: string;
}

export const askForLeave = (activityId: string, reason: string) =>
  request('/api/amLeave/addLeave', { method: 'POST', body: { activityId, reason }, changes: 'activity' });

export const leaveRequests = paged<LeaveRecord, { activityId?: string }>(
  (page, { activityId }) => ({ url: '/api/amLeave/list', query: { ...page, activityId } }),
  'activity',
);

/**
 * Throws when nothing comes back, so a caller gets a record or a rejected promise and never has to
 * test for an empty answer.
 */
async function leaveFrom(url: string, id: string): Promise<Partial<LeaveRecord>> {
  const data = await getData<LeaveRecord>(url, { id });
  if (!data) throw new Error('获取数据失败');
  return data;
}

export const leaveDetails = (id: string) => leaveFrom('/api/leave/details', id);
export const activityLeaveDetails = (id: string) => leaveFrom('/api/amLeave/details', id);

export const decideLeave = (id: string, { status, result }: Decision) =>
  request('/api/leave/deal', { method: 'PUT', query: { id, result, status }, changes: 'activity' });

/**
 * Needs the loaded record and not just its id, since the activity's id and leave2delId go back in
 * the body.
 */
export const decideActivityLeave = (leave: Partial<LeaveRecord>, { status, result }: Decision) =>
  request('/api/amLeave/del', {
    method: 'PUT',
    body: { activityId: leave.activityId, leave2delId: leave.leave2delId, leaveId: leave.id, result, status },
    changes: 'activity',
  });
