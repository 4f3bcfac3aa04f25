/** Colours that only paying has. */
export const look = { key: '#1677FF', keyGround: '#E8EAEE', chosenMonth: '#FFF4F3' } as const;
