import { fields, flag } from '~/core/request/fields';
import { getData } from '~/core/request/getList';
import { request } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** Whether the user has signed in for study today. */
    signIn: true;
  }
}

/** The question of the day, and how the user stands with it. */
export interface StudySignInRecord {
  question?: {
    id: string;
    /** One of `QuestionType`. */
    qtype?: string;
    content?: {
      title?: string;
      choices?: Record<string, string>;
      /** The right one. */
      answer?: string;
    };
  };
  /** The user's points. */
  credit?: number;
  signCount?: number;
  latestSignin?: number;
  /** Answered today, and then whether rightly and what. */
  alreadySignin?: boolean;
  result?: boolean;
  answer?: string;
}

const path = '/api/main/learnSignin';

const toRecord = fields<StudySignInRecord>({ alreadySignin: flag, result: flag });

export const todaysQuestion = async (): Promise<StudySignInRecord> =>
  toRecord((await getData<StudySignInRecord>(`${path}/get`)) ?? {});

export const signInForStudy = (answer: string, questionId: string) =>
  request(`${path}/signin`, { method: 'POST', body: { answer, questionId }, changes: 'signIn' });
