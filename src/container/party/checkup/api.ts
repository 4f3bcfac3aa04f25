import type { factors, virtues } from '~/container/members/portraits/axes';
import type { PaperAnswer } from '~/container/study/questions/questions';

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
  selfScore?: number | null;
  exchangeScore?: number | null;
  organizationScore?: number | null;
  score?: number | null;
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
  score?: number | null;
}

export interface ReportPartScore {
  itemScore?: number;
  /** Share of the whole, in percent. */
  proportion?: number;
  /** What it adds to the whole. */
  reportScore?: number;
}

/** Each from 0 to 100. */
type Figures<Names> = Partial<Record<keyof Names, number>> | null;

export interface CheckupReport {
  /** Missing until the report is made. */
  score?: number | null;
  healthStatus?: string;
  endAt?: number;
  username?: string;
  selfExam?: ReportPartScore | null;
  exchangeExam?: (ReportPartScore & { evaluationCount?: number }) | null;
  organizationItem?:
    | (ReportPartScore & { evaluations?: { name: string; score?: number }[] | null; draws?: number })
    | null;
  daily?: ReportPartScore | null;
  ai?: ReportPartScore | null;
  suggest?: string;
  partyAbility?: { user?: Figures<typeof virtues>; org?: Figures<typeof virtues> } | null;
  /** Each from -6 to 6. */
  fourMat?: { x: number; y: number }[] | null;
  kte?: Figures<typeof factors>;
}

export interface ExamAnswers {
  attendanceId: string;
  /** For the paper about another member: one's own attendance. */
  graderId?: string;
  answer: PaperAnswer[];
}
