import type { PaperAnswer } from '../../study/questions/questions';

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

export const cultivations = {
  cultivation: '道德修养',
  theory: '理论修养',
  style: '作风修养',
  discipline: '法纪修养',
  mission: '宗旨修养',
  politics: '政治修养',
};
export const characters = {
  sociability: '乐群性',
  tension: '紧张性',
  selfDiscipline: '自律性',
  independence: '独立性',
  experiment: '实验性',
  apprehension: '忧虑性',
  privateness: '世故性',
  fantasy: '幻想性',
  skepticism: '怀疑性',
  susceptibility: '敏感性',
  braveness: '敢为性',
  persistence: '有恒性',
  excitability: '兴奋性',
  strength: '恃强性',
  stability: '稳定性',
  intelligence: '聪慧性',
};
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
  partyAbility?: { user?: Figures<typeof cultivations>; org?: Figures<typeof cultivations> } | null;
  /** Each from -6 to 6. */
  fourMat?: { x: number; y: number }[] | null;
  kte?: Figures<typeof characters>;
}

export interface ExamAnswers {
  attendanceId: string;
  /** For the paper about another member: one's own attendance. */
  graderId?: string;
  answer: PaperAnswer[];
}
