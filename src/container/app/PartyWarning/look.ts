/** Colours that only warnings have. */
export const look = {
  alert: '#FFAC24',
  serious: '#F46A43',
  chosen: '#FF8B08',
  way: '#459AFF',
};
