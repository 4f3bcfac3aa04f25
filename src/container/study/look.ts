/** Colours that only studying has. */
export const look = {
  right: '#97C158',
  /** Marks under a banner: of the picture shown, and of the others. */
  mark: '#CFCFCF',
  marks: '#EAEAEA',
  noPicture: '#ddd',
} as const;
