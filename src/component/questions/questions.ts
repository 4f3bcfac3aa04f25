import { eachRow, fields } from '~/core/request/fields';

export const QuestionType = {
  SINGLE_CHOICE: 'SINGLE_CHOICE',
  MULTIPLE_CHOICE: 'MULTIPLE_CHOICE',
  TRUE_OR_FALSE: 'TRUE_OR_FALSE',
  COMPLETION: 'COMPLETION',
} as const;

/** What those with options are called. */
export const kindNames: Record<string, string | undefined> = {
  SINGLE_CHOICE: '单选',
  MULTIPLE_CHOICE: '多选',
  TRUE_OR_FALSE: '判断',
};

interface Option {
  /** One character, where answers join them. */
  key: string;
  answer: string;
}

/** Texts by their keys, or a list. */
export type Options = Record<string, string> | readonly (Partial<Option> & Pick<Option, 'answer'>)[] | undefined;

/** One question of a paper, as the server sends it. */
export interface PaperQuestion {
  /** A `QuestionType`. */
  qtype: string;
  title: string;
  choices?: Options;
  /** What answers point to. */
  refId: string;
  score?: number;
  /** Explains the right answer; only where the paper is looked at afterwards. */
  analysis?: string;
}

export interface Paper {
  id: string;
  paperName: string;
  paperContent?: PaperQuestion[];
}

export const toPaper = fields<Paper>({
  paperContent: eachRow((question: PaperQuestion) => ({ ...question, title: question.title ?? '' })),
});

/** The keys chosen, in ascending order, or the text typed; an unanswered question has none. */
export interface PaperAnswer {
  refId: string;
  answer: string;
}

/** A question together with what was answered. */
export interface PagerQuestion {
  title: string;
  refId: string;
  type: string;
  score?: number;
  options?: Options;
  /** Empty when unanswered. */
  selectedAnswer: string;
  /** Only when looking back. */
  rightAnswer?: string;
  /** false hides the keys of the options. */
  showKey?: boolean;
  analysis?: string;
  isRight?: boolean;
}

const yesOrNo: Option[] = [
  { key: 'T', answer: '是' },
  { key: 'F', answer: '否' },
];

/** The options in the server's order; true-or-false questions always offer the same two. */
export function optionsOf(type: string, options: Options): Option[] {
  if (type === QuestionType.TRUE_OR_FALSE) return yesOrNo;
  if (Array.isArray(options)) return options.map(({ key, answer }, place) => ({ key: key || String(place), answer }));
  return Object.entries(options ?? {}).map(([key, answer]) => ({ key, answer }));
}

/** The answer to a question of several choices once this one was pressed. */
export const toggled = (answer: string, key: string): string =>
  answer.includes(key) ? answer.replace(key, '') : [...answer, key].sort().join('');

/** What was answered, in the paper's order. */
export const answersOf = (questions: readonly PagerQuestion[]): PaperAnswer[] =>
  questions.flatMap(({ refId, selectedAnswer }) => (selectedAnswer ? [{ refId, answer: selectedAnswer }] : []));

/** The questions of a paper with the answers that belong to them; each answer is used once. */
export function withAnswers(questions: readonly PaperQuestion[], answers: readonly PaperAnswer[]): PagerQuestion[] {
  const left = [...answers];
  return questions.map(({ qtype, choices, ...question }) => {
    const place = left.findIndex(({ refId }) => refId === question.refId);
    const [found] = place < 0 ? [] : left.splice(place, 1);
    return { ...question, type: qtype, options: choices, selectedAnswer: found?.answer ?? '' };
  });
}

/** An answer as it is shown: the keys of true-or-false questions stand nowhere on the page. */
export const shownAnswer = (type: string | undefined, answer = ''): string =>
  (type === QuestionType.TRUE_OR_FALSE && yesOrNo.find(({ key }) => key === answer)?.answer) || answer;
