/** Colours that only members and organisations have. */
export const look = {
  transferDone: '#009944',
  transferOut: '#ffa500',
  transferIn: '#0161e4',
  /** Members in the chart of their organisation. */
  members: '#D2866B',
  step: '#888',
  stepDone: '#E4322B',
  /** Points of a party group. */
  score: '#8A5A2B',
  scoreGround: '#FBF0DF',
} as const;
