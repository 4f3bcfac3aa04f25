/** Colours that only community services have. */
export const look = {
  /** How far an activity or a service is. */
  open: '#F79911',
  underway: '#4FA04A',
  /** How a user stands with one. */
  waiting: '#F5A623',
  joined: '#38C82D',
  refused: '#DC4B4C',
} as const;
