/** Colours that only studying has. */
export const look = {
  /** The kind of a test's question. */
  kind: '#f00',
  choice: '#e1e1e1',
  choiceLine: '#ddd',
  chosen: 'rgba(0,255,0,0.1)',
  chosenLine: '#0F0',
  /** A test that was handed in. */
  done: '#036612',
  doneSize: 30,
  /** Marks under a banner: of the picture shown, and of the others. */
  mark: '#CFCFCF',
  marks: '#EAEAEA',
  noPicture: '#ddd',
  /** The button of a book that is being read aloud. */
  reading: '#e88',
  /** What is chosen in a book's menus, and the frame of the colours that are in use. */
  chosenTab: '#f77',
  swatchFrame: '#888',
  largestLetter: 24,
  bookLetters: 18,
  coverShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
  panelShadow: '0 -2px 8px rgba(0, 0, 0, 0.12)',
  /** The ring of those who have not finished yet, on a coloured ground. */
  ring: '#fff8',
  /** What the score of an exam fills. */
  gauge: '#EBEBEB',
  // the portrait of a summary's writer
  virtueLine: '#D2866B',
  virtueArea: 'rgba(158,195,219,.9)',
  trait: '#E4322B',
  // the points of a course
  point: 'black',
  pointEdge: 'rgba(0,0,0,0.4)',
  pointName: 'red',
  /** Of the page that tries out how a book is divided. */
  bookSize: 35,
} as const;

/** How the pages of a book may look; its own page knows the same colours by these names. */
export const readerThemes = [
  { name: 'yellow', label: '米黄', color: '#000', ground: '#fafade', border: '#ddd' },
  { name: 'light', label: '白色', color: '#000', ground: '#fff', border: '#ddd' },
  { name: 'green', label: '绿色', color: '#000', ground: '#c5e6c5', border: '#bbb' },
  { name: 'dark', label: '夜间', color: '#9e9e9e', ground: '#212121', border: '#444' },
] as const;
export type ReaderTheme = (typeof readerThemes)[number];
