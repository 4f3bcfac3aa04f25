/*
 * Reads and writes everything about volunteer services: the services, their members, comments and
 * photos, and the requests for leave. Lists come through paged sources, while single services and
 * leave requests pass through converters for some of their fields. Enrolling, cancelling, asking
 * for leave and deciding on it announce a change under one key, the same that the service list and
 * the leave list are given.
 */
import { fields, flag, number } from '~/core/request/fields';
import { getData, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import type { PagedReply } from '~/core/request/paged';
import { request } from '~/core/request/request';
import { send, type Participant, type ServiceCommentRecord, type SignCounts } from '../gatherings/api';
import { volunteerPath as path } from '../gatherings/twins';
import { getOne } from '../getOne';

/** A volunteer service as lists show it. */
export interface ServiceRow {
  id: string;
  name: string;
  /** Server path of the cover. */
  cover?: string;
  status: string;
  address?: string;
  startTime: number;
  endTime: number;
  /** Places offered, and places taken. */
  recruitment?: number;
  enrollCount?: number;
}

export interface VolunteerPhotoRecord {
  id: string;
  /** Server paths of the picture and of a small one. */
  url: string;
  thumbnails: string;
  name?: string;
}

/** A service as its own page shows it, for this user. */
export interface VolunteerServiceRecord extends Omit<ServiceRow, 'enrollCount'>, SignCounts {
  userStatus?: string;
  /** "Y" once the user has signed in. */
  sign?: string;
  /** The user leads it. */
  isCreated?: boolean;
  /** Points for taking part. */
  integral?: number;
  /**
   * Places taken and places left, both as the server counts them; a row of the list has to
   * subtract instead.
   */
  hasRecruitment?: number;
  lackRecruitment?: number;
  enrollStartTime?: number;
  enrollEndTime?: number;
  /**
   * With "invitation" the detail page leaves out the line on who may enrol; otherwise enrollobj
   * decides it, "private" standing for members of the own organisation.
   */
  joinway?: string;
  enrollobj?: string;
  orgName?: string;
  linkman?: string;
  linkphone?: string;
  content?: string;
  /** Why the user's leave was refused. */
  approveOpinion?: string;
  /**
   * The detail page shows the second number as a badge unless it is zero or missing, and otherwise
   * the first as a count of people.
   */
  approveAskLeaveNum?: number;
  notApproveAskLeaveNum?: number;
  signRecord?: string | number;
}

/**
 * A new field that needs converting has to be named here as well as in the interface.
 */
const toService = fields<VolunteerServiceRecord>({
  isCreated: flag,
  integral: number,
  hasRecruitment: number,
  lackRecruitment: number,
});

export const volunteerServices = paged<ServiceRow>(
  ({ pageNum, pageSize }) => ({ url: `${path}/pc/list`, query: { pageNum, pageSize, status: '' } }),
  'volunteer',
);

/**
 * The album comes as a plain array, not wrapped in a page with records.
 */
export const getPhotos = async (id: string): Promise<VolunteerPhotoRecord[]> =>
  rowsOf(await getData<VolunteerPhotoRecord[]>(`${path}/photoList`, { volunteerServiceId: id }));

export const getService = async (id: string): Promise<VolunteerServiceRecord> =>
  toService(await getOne<VolunteerServiceRecord>('志愿服务', `${path}/pc/getById`, { id }));

/**
 * Makes a reader for the start of a paged list: it asks for page 1 alone, with at most pageSize
 * rows. T is fixed where the reader is made, so its callers need only the id of the service.
 */
const first =
  <T>(list: string, pageSize: number) =>
  async (volunteerServiceId: string): Promise<T[]> =>
    rowsOf((await getData<PagedReply<T>>(`${path}/${list}`, { volunteerServiceId, pageNum: 1, pageSize }))?.records);
export const firstComments = first<ServiceCommentRecord>('commentList', 3);
export const firstMembers = first<Participant>('joinPersonList', 6);

/**
 * Passed in shorthand below, so renaming this constant would rename the option itself.
 */
const changes = 'volunteer';
export const enrol = (id: string) => send(`${path}/vsEnroll`, { id }, { changes });
export const cancelEnrolment = (id: string) => send(`${path}/cancelEnroll`, { id }, { changes });
export const askForLeave = (id: string, reason: string) => send(`${path}/leave`, { id, reason }, { changes });

export const members = paged<Participant, string>(({ pageNum, pageSize }, volunteerServiceId) => ({
  url: `${path}/joinPersonList`,
  query: { pageNum, pageSize, volunteerServiceId },
}));

export const addPhoto = (volunteerServiceId: string, photos: Omit<VolunteerPhotoRecord, 'id'>[]) =>
  request(`${path}/addPhoto`, { method: 'POST', body: { volunteerServiceId, photos } });
/**
 * The body is a list of ids, even for a single photo.
 */
export const delPhoto = (id: string) => request(`${path}/delPhoto`, { method: 'DELETE', body: [id] });

/** Somebody who can't come. */
export interface LeaveRequest {
  id: string;
  userName: string;
  avatar?: string;
  reason?: string;
  /** Decided, and how. */
  isApprove?: boolean;
  approveResult?: 'pass' | 'reject';
  approveOpinion?: string;
}
const toRequest = fields<LeaveRequest>({ isApprove: flag });
/**
 * This id is that of the service, whereas getLeaveRequest and decideLeave take that of the
 * request.
 */
export const leaveRequests = paged<LeaveRequest, string>(
  (page, id) => ({ url: `${path}/askLeavelist`, query: { ...page, id } }),
  'volunteer',
  toRequest,
);
export const getLeaveRequest = async (id: string) =>
  toRequest(await getOne<LeaveRequest>('请假', `${path}/askLeaveDetail`, { id }));
export const decideLeave = (askLeaveId: string, approveResult: 'pass' | 'reject', approveOpinion: string) =>
  request(`${path}/askLeaveApprove`, { method: 'POST', body: { askLeaveId, approveOpinion, approveResult }, changes });
