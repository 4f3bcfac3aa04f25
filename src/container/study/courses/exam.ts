import { optionsOf, QuestionType, toggled } from '~/component/questions/questions';
import { number } from '~/core/request/fields';
import { rowsOf } from '~/core/request/getList';
import type { ExamContent, ExamQuestion } from './api';

/** A question's answer as the form keeps it: the codes of what is chosen, in their order; empty for none. */
export type ExamAnswer = string;

/** One of `QuestionType`, which the server may write in small letters. */
export const kindOf = ({ type }: ExamQuestion): string => type?.toUpperCase() ?? '';

export const choicesOf = (question: ExamQuestion) =>
  optionsOf(
    kindOf(question),
    rowsOf(question.options).map(({ code, content }) => ({ key: code, answer: content })),
  );

/** The answer after a tap on one of the choices. */
export const choose = (question: ExamQuestion, answer: ExamAnswer, code: string): ExamAnswer =>
  kindOf(question) === QuestionType.MULTIPLE_CHOICE ? toggled(answer, code) : code;

/** The server reads the answers of each kind in a form of its own; kinds in capitals go as they are. */
function sent({ type, resultAnswer }: ExamQuestion): ExamQuestion['resultAnswer'] {
  if (type === 'true_or_false') return resultAnswer === 'T' ? 'true' : 'false';
  if (type === 'multiple_choice') return typeof resultAnswer === 'string' ? [...resultAnswer] : [];
  return resultAnswer;
}

/** What is handed in: the test as it came, with the answers in it. */
export const toSubmission = (exam: ExamContent): ExamContent => ({
  ...exam,
  questions: exam.questions.map((question) => ({ ...question, resultAnswer: sent(question) })),
});

export const scoreOf = ({ questions }: ExamContent): number =>
  questions.reduce((sum, { resultScore }) => sum + (number(resultScore) ?? 0), 0);
