/** A count as small marks and bars show it. */
export const shortCount = (count: number | string): string => (Number(count) > 99 ? '99+' : String(count));
