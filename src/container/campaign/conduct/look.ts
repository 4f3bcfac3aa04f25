/** Colours that only these pages have. */
export const look = {
  grade: '#F5A623',
  /** Of the attitudes, from the best to the worst. */
  attitudes: ['#F5A623', '#FEDA3D', '#A8E32D', '#0A93FE'],
  /** Of the share that a ring names in its middle. */
  ringLetters: 30,
} as const;
