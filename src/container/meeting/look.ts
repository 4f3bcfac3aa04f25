/** Colours that only video meetings and broadcasts have: the ground under what plays. */
export const look = { stage: '#080C20' } as const;
