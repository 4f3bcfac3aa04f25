/** Colours that only community services have. */
export const look = {
  // how a user stands with an activity
  waiting: '#F5A623',
  joined: '#38C82D',
  refused: '#DC4B4C',
} as const;
