import { number } from '~/core/request/fields';
import { rowsOf } from '~/core/request/getList';
import type { ExamContent, ExamQuestion } from './api';

/** A question's answer as the form keeps it: the codes of what is chosen, in their order; empty for none. */
export type ExamAnswer = string;

const trueOrFalse = [
  { code: 'T', content: '是' },
  { code: 'F', content: '否' },
];

interface Kind {
  label: string;
  /** What can be chosen does not come with the question. */
  fixed?: typeof trueOrFalse;
  several?: boolean;
}

const kinds: Record<string, Kind> = {
  SINGLE_CHOICE: { label: '单选' },
  MULTIPLE_CHOICE: { label: '多选', several: true },
  TRUE_OR_FALSE: { label: '判断', fixed: trueOrFalse },
};

export const kindOf = ({ type }: ExamQuestion): Kind => kinds[type?.toUpperCase()] ?? { label: '' };

export const choicesOf = (question: ExamQuestion) => kindOf(question).fixed ?? rowsOf(question.options);

/** The answer after a tap on one of the choices. */
export function choose(question: ExamQuestion, answer: ExamAnswer, code: string): ExamAnswer {
  if (!kindOf(question).several) return code;
  const others = [...answer].filter((other) => other !== code);
  return (others.length < answer.length ? others : [...others, code]).sort().join('');
}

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

/** In hundredths, or sums of decimals would leave remainders. */
export const scoreOf = ({ questions }: ExamContent): number =>
  questions.reduce((sum, { resultScore }) => sum + Math.round((number(resultScore) ?? 0) * 100), 0) / 100;
