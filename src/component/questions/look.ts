/** Colours that only questions have. */
export const look = {
  right: '#97C158',
  /** The number of a question without an answer. */
  unanswered: '#ddd',
} as const;
