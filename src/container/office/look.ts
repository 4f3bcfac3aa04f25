/** Colours that only these pages have. */
export const look = { link: '#3A7BDD' } as const;
