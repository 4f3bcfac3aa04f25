import { fields, number } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { request, segment } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** Which check-ups an organisation has booked, and called off. */
    checkupBooking: true;
    /** How it has scored those who take part. */
    checkupScore: true;
    /** Which results everybody may read. */
    checkupPublicity: true;
  }
}

/** A check-up that the manager's organisation has booked. */
export interface OrgAppointmentRow {
  id: string;
  name: string;
  status: string;
  beginAt: number;
  /** Why it was cancelled. */
  description?: string;
  title?: string;
}

export interface AttendanceRow {
  /** Evaluation and report go by this one. */
  id: string;
  userName: string;
  status: string;
  /** Why he is on leave. */
  absentDescription?: string;
  /** Missing until the organisation has scored him. */
  organizationScore?: number;
  score?: number;
  healthStatus?: string;
}

export interface AppointmentDetail {
  organizationName?: string;
  beginAt?: number;
  endAt?: number;
  status?: string;
  attendanceCount?: number;
  attendances?: AttendanceRow[];
}

export interface PublicityRow {
  id: string;
  name: string;
  beginAt: number;
  publicityStatus: string;
}

/** A member who can be booked. */
export interface OutMemberRow {
  userId: string;
  userName: string;
  orgName?: string;
  lastAppointmentAt?: number;
}

export interface AppointmentRequest {
  name: string;
  beginAt: number;
  endAt: number;
  /** It goes into the to-dos of those who take part. */
  task: boolean;
  userIds: string[];
}

export interface EvaluationItem {
  id: string;
  name: string;
}

export interface OrgEvaluation {
  /** Red lines touched: with one, all scores are 0. */
  draws?: number;
  drawsDescription?: string;
  /** Scores are sent as typed. */
  evaluations?: { name: string; score: number | string }[];
}

export const bookedCheckups = () => getList<OrgAppointmentRow>('/api/appointment/currentOrganization', {});
export const bookedCheckup = (id: string) => getData<AppointmentDetail>(`/api/appointment/${segment(id)}/attendances`);
export const bookableMembers = async (): Promise<OutMemberRow[]> =>
  (await getList<OutMemberRow>('/api/appointment/outMember/list', {})).map((member) => ({
    ...member,
    userName: member.userName ?? '',
  }));
export const bookCheckup = (booking: AppointmentRequest) =>
  request('/api/appointment/', { method: 'POST', body: booking, changes: 'checkupBooking' });
export const cancelCheckup = (cancelled: { id: string; content: string }) =>
  request(`/api/appointment/${segment(cancelled.id)}`, {
    method: 'DELETE',
    body: cancelled,
    changes: 'checkupBooking',
  });

const evaluation = (attendanceId: string) => `/api/organizationEvaluation/${segment(attendanceId)}`;
export const evaluationItems = () => getList<EvaluationItem>('/api/organizationEvaluationItem/list', {});
export const evaluationOf = async (attendanceId: string) =>
  fields<OrgEvaluation>({ draws: number })((await getData<OrgEvaluation>(evaluation(attendanceId))) ?? {});
export const evaluatePerson = ({ id, data }: { id: string; data: OrgEvaluation }) =>
  request(evaluation(id), { method: 'POST', body: data, changes: 'checkupScore' });

export const checkupsToPublish = () => getList<PublicityRow>('/api/appointment/approvalList', {});
export const decideOnPublicity = (decision: { appointmentId: string; approvalFlag: boolean }) =>
  request('/api/appointment/approval', { method: 'POST', body: decision, changes: 'checkupPublicity' });
