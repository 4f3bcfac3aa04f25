/** Colours that only studying has. */
export const look = { right: '#97C158' } as const;
