import { toPaper, type Paper, type PaperAnswer, type PaperQuestion } from '~/component/questions/questions';
import { failureText, gone } from '~/core/request/failure';
import { fields, flag } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { paged, type PagedReply } from '~/core/request/paged';
import type { Query } from '~/core/request/query';
import { request } from '~/core/request/request';
import type { StudyExamStatus } from './states';

declare module '~/core/changes' {
  interface Subjects {
    /** How the user stands with an exam. */
    exam: true;
  }
}

export type StudyExamState = Exclude<keyof typeof StudyExamStatus, 'TODO' | 'DONE'>;

/** A row of the user's exams. */
export interface StudyExamRecord {
  examId: string;
  examName: string;
  status: StudyExamState;
  scope?: 'ANONYMOUS' | 'ALL';
  /** "NO_SCORE": nobody gets points. */
  paperType?: string;
  /** How many took part. */
  completedCount?: number;
  score?: number;
  endAt: number;
}

export interface StudyExamDetailRecord {
  id: string;
  questionCount?: number;
  startedAt?: number;
  endAt?: number;
  /** Minutes to answer in. */
  duration?: number;
  scope?: string;
  /** Neither here nor below when there are no points, or no mark to reach. */
  totalScore?: number;
  passScore?: number;
  /** The first one is answered. */
  paperIds?: string[];
  /** The server's time. */
  ts?: number;
}

/** A paper as it was answered and judged. */
export interface ExamAnswerRecord {
  contents?: PaperQuestion[];
  answer?: PaperAnswer[];
  /** In the order of the questions; nothing while they are withheld. */
  rightAnswer?: { answer: string }[];
  totalScore?: number;
  getScore?: number;
}

const ownList = '/api/es/user/list';
export const ownExams = paged<StudyExamRecord, 'TODO' | 'DONE'>(
  ({ current, size, ...page }, status) => ({
    url: ownList,
    query: { ...page, current, size, pageNum: current, pageSize: size, status },
  }),
  'exam',
);
/** One page of them, for the store. */
export const examList = (query?: Query) => getData<PagedReply<StudyExamRecord>>(ownList, query);

/** Whether the user has handed in, and until when that can be done. */
export interface ExamStanding {
  taken?: boolean;
  endAt?: number;
  examName?: string;
}
export const standingIn = async (examId?: string): Promise<ExamStanding> =>
  fields<ExamStanding>({ taken: flag })((await getData<ExamStanding>('/api/es/user/info', { examId })) ?? {});

export async function examDetail(id?: string): Promise<StudyExamDetailRecord> {
  const exam = await getData<StudyExamDetailRecord>('/api/es/exam', { id });
  if (!exam?.id) throw gone('考试不存在或已删除');
  return exam;
}

export interface ExamStart {
  examId?: string;
  paperId?: string;
  userId: string;
  /** For anonymous exams. */
  userName?: string;
}
/** Answers the number under which the paper is handed in. */
export const startExam = async (body: ExamStart): Promise<string> =>
  (await request<string>('/api/es/exam/start', { method: 'POST', body })).data ?? '';

/** Whether the server refuses because it has the paper already. */
export const paperIsIn = (error: unknown): boolean => failureText(error, '') === '您已经完成考试';

export const handInPaper = (answers: readonly PaperAnswer[], histId: string) =>
  request('/api/es/exam/end', { method: 'POST', body: { answers, histId }, changes: 'exam' });

export const examPaper = async (id?: string): Promise<Partial<Paper>> =>
  toPaper((await getData<Paper>('/api/es/paper', { id })) ?? {});

const middleAnswer = '/api/es/exam/middle/answer';

/** What was answered so far, here or on another phone. */
export const keptAnswers = async (examId: string, userId: string): Promise<PaperAnswer[]> =>
  (await getData<{ answer?: PaperAnswer[] }>(middleAnswer, { examId, userId }))?.answer ?? [];

export const keepAnswers = (examId: string, userId: string, answer: readonly PaperAnswer[]) =>
  request(middleAnswer, { method: 'POST', body: { answer, examId, updatedAt: new Date(), userId } });

/** The papers with which members check themselves. */
export const selfCheckPapers = async () =>
  (await getList<Paper>('/api/es/paper/field', { fieldId: '1e850469dba5f9091b9f1e521d521ed' })).map(toPaper);

/** The name under which the user sits anonymous exams. One that is given is saved. */
export const anonymousName = async (given?: { userName: string }): Promise<string | undefined> =>
  (await getData<{ userName?: string }>('/api/user/anonymous', given))?.userName;

/** Places among the branch and among all. */
export interface ExamRank {
  rankOforg?: number | string;
  rankOfTotal?: number | string;
}
export const examRank = async (examId: string): Promise<ExamRank> =>
  (await getData<ExamRank>('/api/es/user/rank', { examId })) ?? {};

export const answeredPaper = async (examId: string): Promise<ExamAnswerRecord> =>
  (await getData<ExamAnswerRecord>('/api/es/user/record', { examId })) ?? {};
