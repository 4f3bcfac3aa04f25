import { number } from '~/core/request/fields';
/** "62.50%"; whatever is no number counts as 0. */
export const percent = (value: unknown): string => `${(number(value) ?? 0).toFixed(2)}%`;
