/*
 * Holds the requests of an activity's detail pages: signing in, taking part, reminding, adding
 * people and sharing experiences. Participants come in two steps: `participantOrgs` pages through
 * organisations, and the id of one of them goes to `participantsOf` for its people. Requests that
 * alter who takes part or how they stand name `activity` as the subject they change.
 */
import { fields, text } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

/** Whether the face service knows the user. */
export const hasFace = async (): Promise<boolean> => {
  const data = await getData<object | string>('/api/ruvoSmUserFace/get');
  // The answer may be an object or a string. { file: 'f.jpg' } counts as known, while null, an
  // empty string and {} count as unknown.
  return !!data && (typeof data !== 'object' || Object.keys(data).length > 0);
};

export const mayJoinMeeting = (meetingNumber?: string) =>
  request('/api/amUser2activity/join/status/check', { method: 'GET', query: { meetingNumber } });

/**
 * The activity travels in the query; the body is sent as an empty object.
 */
export const signInByCode = (activityId: string) =>
  request('/api/amSweep/signin', { method: 'POST', query: { activityId }, body: {}, changes: 'activity' });

export interface ParticipantOrg {
  id: string;
  orgName: string;
}

export interface ParticipantRecord {
  userId: string;
  userName: string;
  userAvatar?: string;
  /** "1" signed in. */
  signin?: string;
  /** "2" on leave. */
  status?: string;
  /** Set when somebody else signed them in. */
  signinType?: string | number;
  signinAt?: number;
  presentOrAbsentAt?: number;
  /** Why they are on leave. */
  remark?: string;
}

/**
 * Shared by both steps, so that the people asked for match the list their organisation was found
 * in.
 */
interface ParticipantFilter {
  activityId?: string;
  status: number;
}

export const participantOrgs = paged<ParticipantOrg, ParticipantFilter>((page, { activityId, status }) => ({
  url: '/api/amUser2activity/orgForPage',
  query: { ...page, activityId, status },
}));

/**
 * `signin` and `status` pass through `text` because they are compared with strings such as "1" and
 * "2". The people of an organisation come as one list, not in pages.
 */
export const participantsOf = async (orgId: string, { activityId, status }: ParticipantFilter) =>
  (await getList<ParticipantRecord>('/api/amUser2activity/userList', { orgId, activityId, status })).map(
    fields<ParticipantRecord>({ signin: text, status: text }),
  );

/**
 * The body carries the participant's `userId` under the name `uuid`.
 */
export const signInFor = (activityId: string, userId: string) =>
  request('/api/amUser2activity/repSignIn', {
    method: 'PUT',
    body: { activityId, uuid: userId },
    changes: 'activity',
  });

export const remindAbsent = (activityId?: string) =>
  request('/api/amActivity/remind', { method: 'POST', body: { activityId, type: 0 } });

/**
 * The four lists are required, so a caller passes an empty one where nobody was chosen that way.
 */
interface AddedPeople {
  activityId?: string;
  groupIds: string[];
  members: string[];
  orgIds: string[];
  teamIds: string[];
}

export const addPeople = (body: AddedPeople) =>
  request('/api/amActivity/addUserTemp', { method: 'POST', body, changes: 'activity' });

export interface ExperienceRecord {
  id: string;
  userName: string;
  userAvatar?: string;
  feeling: string;
  createdBy: string;
  createdAt: number;
}

/** All in one reply. */
export const experiences = paged<ExperienceRecord, string>(
  (_page, activityId) => ({ url: '/api/interactive/amFeeling/list', query: { activityId } }),
  'comment',
);

export const addExperience = (activityId: string, feeling: string) =>
  request('/api/interactive/amFeeling/add', { method: 'POST', body: { activityId, feeling } });

export const deleteExperience = (id: string) =>
  request('/api/interactive/amFeeling/delete', { method: 'DELETE', query: { id } });
