import { withAnswers, type PagerQuestion } from '~/component/questions/questions';
import { rowsOf } from '~/core/request/getList';
import type { ExamAnswerRecord } from './api';

export interface ExamResult {
  questions: PagerQuestion[];
  /** How many were answered rightly; all of them while nobody may know. */
  right: number;
  /** The right answers are still kept back. */
  isWithheld: boolean;
  hasNoScore: boolean;
  score?: number;
  total: number;
}

/** An answered paper as its result page and the look back show it. */
export function resultOf({ contents, answer, rightAnswer, totalScore, getScore }: ExamAnswerRecord): ExamResult {
  const isWithheld = !rightAnswer?.length;
  const questions = withAnswers(rowsOf(contents), rowsOf(answer)).map((question, place) => {
    const right = isWithheld ? question.selectedAnswer : (rightAnswer[place]?.answer ?? '');
    return { ...question, rightAnswer: right, isRight: question.selectedAnswer === right };
  });
  return {
    questions,
    right: questions.filter(({ isRight }) => isRight).length,
    isWithheld,
    hasNoScore: !totalScore,
    score: getScore,
    total: totalScore ?? 0,
  };
}
