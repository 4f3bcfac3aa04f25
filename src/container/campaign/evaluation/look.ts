/** The colour of the best grade, which no other page has. */
export const look = { perfect: '#68CDA4' } as const;
