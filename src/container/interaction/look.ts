/** Colours that only chats have. */
export const look = { send: '#0099ee' } as const;
