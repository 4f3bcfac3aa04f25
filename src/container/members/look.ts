/** Colours that only members and organisations have. */
export const look = {
  transferDone: '#009944',
  transferOut: '#ffa500',
  transferIn: '#0161e4',
  /** Members in the chart of their organisation. */
  members: '#D2866B',
  /** Bars of rates, and of counts beside them. */
  rate: '#3398DB',
  count: '#FFAE08',
  step: '#888',
  stepDone: '#E4322B',
  /** Points of a party group. */
  score: '#8A5A2B',
  scoreGround: '#FBF0DF',
  // the party map
  area: '#A1D2FF',
  areaChosen: '#3092ED',
  areaBorder: '#fff',
  areaName: '#6599C9',
  areaNameChosen: '#fa4f04',
  place: 'red',
  placeShadow: '#333',
  areaNameSize: 12,
  areaNameChosenSize: 17,
  /** On the poster, which has to fit whole. */
  posterLetters: 9,
} as const;
