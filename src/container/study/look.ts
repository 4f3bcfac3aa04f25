/** Colours that only studying has. */
export const look = {
  right: '#97C158',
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
} as const;
