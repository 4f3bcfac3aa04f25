/** "62.50%"; whatever is no number counts as 0. */
export const percent = (value: unknown): string => `${(typeof value === 'number' ? value : 0).toFixed(2)}%`;
