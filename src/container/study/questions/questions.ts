export const QuestionType = {
  SINGLE_CHOICE: 'SINGLE_CHOICE',
  MULTIPLE_CHOICE: 'MULTIPLE_CHOICE',
  TRUE_OR_FALSE: 'TRUE_OR_FALSE',
  COMPLETION: 'COMPLETION',
} as const;

/** A question as papers bring it. */
export interface PaperQuestion {
  /** One of `QuestionType`. */
  qtype: string;
  title: string;
  /** Texts of the options by their keys, each one character. */
  choices?: Record<string, string> | null;
  /** By it an answer finds its question. */
  refId: string;
  score?: number;
  /** Why the right answer is right; only in answered records. */
  analysis?: string;
}

export interface PaperData {
  id?: string;
  paperName?: string;
  paperContent?: PaperQuestion[] | null;
}

/** Unanswered questions have none. */
export interface PaperAnswer {
  refId: string;
  /** The chosen keys in ascending order, or the typed text. */
  answer: string;
}

export interface Option {
  key: string;
  answer: string;
}

/** Such questions never have options of their own. */
export const trueOrFalse: Option[] = [
  { key: 'T', answer: '是' },
  { key: 'F', answer: '否' },
];

/** The answer once this key is pressed: added in its place, or taken away. */
export const withKey = (answer: string, key: string): string =>
  answer.includes(key) ? answer.replace(key, '') : [...answer, key].sort().join('');
