/** Colours that only activities have: how far one is. */
export const look = { open: '#F79911', underway: '#4FA04A' } as const;
