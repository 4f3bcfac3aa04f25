import { formatTime } from '~/core/timeUtils';

const whole = 'YY/MM/DD HH:mm';

export const shownTime = (time?: number): string => (time && formatTime(time)(whole)) || '--';

/** From when until when; the end without what the start has said already. */
export function shortSpan(start?: number, end?: number): string {
  if (!start || !end) return shownTime(start);
  const [day, year] = ['YY/MM/DD ', 'YY/'].map((pattern) => formatTime(start)(pattern) ?? '') as [string, string];
  return `${shownTime(start)} 至 ${shownTime(end).replace(day, '').replace(year, '')}`;
}
