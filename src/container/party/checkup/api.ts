import { toPaper, type Paper, type PaperAnswer } from '~/component/questions/questions';
import { toPoint, type FourMatPoint } from '~/container/members/portraits/api';
import type { factors, virtues } from '~/container/members/portraits/axes';
import { eachRow, fields } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { request, segment } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** Which check-ups there are for the user, and whose results are published. */
    checkups: true;
    /** One's own part in a check-up: leave and the self check. */
    checkup: true;
    /** How one has graded others in it. */
    peerCheck: true;
  }
}

/** A check-up in the member's list. */
export interface AppointmentRow {
  /** The member's attendance: by it all else of the check-up is found. */
  attendanceId: string;
  appointmentName: string;
  beginAt: number;
  endAt: number;
  /** A key of `statusEnum`. */
  status: string;
  /** The server's clock when it answered. */
  now: number;
}

export interface AttendanceDetail {
  /** Leave and report go by this one. */
  id: string;
  attendanceId: string;
  status: string;
  now: number;
  appointmentEndAt: number;
  /** Missing until given, as the other two. */
  selfScore?: number;
  exchangeScore?: number;
  organizationScore?: number;
  score?: number;
  healthStatus?: string;
  absentDescription?: string;
  /** The phone's clock when the answer came. */
  appTimeStamp: number;
}

/** A member whom one has to grade. */
export interface ExchangeEntry {
  /** His attendance, and one's own. */
  attendanceId: string;
  grader: string;
  username: string;
  score?: number;
}

export interface ReportPartScore {
  itemScore?: number;
  /** Share of the whole, in percent. */
  proportion?: number;
  /** What it adds to the whole. */
  reportScore?: number;
}

/** Each from 0 to 100. */
type Figures<Names> = Partial<Record<keyof Names, number>>;

export interface CheckupReport {
  /** Missing until the report is made. */
  score?: number;
  healthStatus?: string;
  endAt?: number;
  username?: string;
  selfExam?: ReportPartScore;
  exchangeExam?: ReportPartScore & { evaluationCount?: number };
  organizationItem?: ReportPartScore & { evaluations?: { name: string; score?: number }[]; draws?: number };
  daily?: ReportPartScore;
  ai?: ReportPartScore;
  suggest?: string;
  partyAbility?: { user?: Figures<typeof virtues>; org?: Figures<typeof virtues> };
  /** Each from -6 to 6. */
  fourMat?: FourMatPoint[];
  kte?: Figures<typeof factors>;
}

const toReport = fields<CheckupReport>({
  fourMat: eachRow(toPoint),
  organizationItem: fields<NonNullable<CheckupReport['organizationItem']>>({
    evaluations: eachRow((item: { name: string; score?: number }) => ({ ...item, name: item.name ?? '' })),
  }),
});

interface Attendance {
  attendanceId: string;
}
/** One's own attendance, and that of the one who is graded. */
interface PeerCheck extends Attendance {
  graderId: string;
}
interface Answers {
  answer: PaperAnswer[];
}

export const checkups = () => getList<AppointmentRow>('/api/attendance/current', {});
export const checkup = async ({ attendanceId }: Attendance): Promise<AttendanceDetail | null> => {
  const detail = await getData<AttendanceDetail>(`/api/attendance/current/${segment(attendanceId)}/`);
  return detail && { ...detail, appTimeStamp: Date.now() };
};
export const askForLeave = (leave: Attendance & { content: string }) =>
  request(`/api/attendance/${segment(leave.attendanceId)}/absent`, { method: 'POST', body: leave, changes: 'checkup' });
export const makeReport = async ({ attendanceId }: Attendance): Promise<CheckupReport> => {
  const path = `/api/attendance/${segment(attendanceId)}/report`;
  return toReport((await request<CheckupReport>(path, { method: 'POST', body: {} })).data ?? {});
};

const selfCheck = (attendanceId: string) => `/api/soloEvaluation/${segment(attendanceId)}/self`;
const paperAt = async (path: string): Promise<Paper | null> => {
  const paper = await getData<Paper>(path);
  return paper && toPaper(paper);
};
export const selfPaper = ({ attendanceId }: Attendance) => paperAt(selfCheck(attendanceId));
export const handInSelfCheck = ({ attendanceId, answer }: Attendance & Answers) =>
  request(selfCheck(attendanceId), { method: 'POST', body: answer, changes: 'checkup' });

const peerCheck = ({ graderId, attendanceId }: PeerCheck) =>
  `/api/soloEvaluation/${segment(graderId)}/exchange/${segment(attendanceId)}`;
/** Whom one has to grade, by one's own attendance. */
export const peers = (attendanceId: string) =>
  getList<ExchangeEntry>(`/api/soloEvaluation/${segment(attendanceId)}/exchange/list`, {});
export const peerPaper = (about: PeerCheck) => paperAt(peerCheck(about));
export const handInPeerCheck = ({ answer, ...about }: PeerCheck & Answers) =>
  request(peerCheck(about), { method: 'POST', body: answer, changes: 'peerCheck' });
