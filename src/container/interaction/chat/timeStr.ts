import { dayjs, formatTime } from '~/core/timeUtils';

const day = 86_400_000;

/** How the label above a message says its time. */
export function getTimeStr(time: number): string {
  const today = dayjs().startOf('day').valueOf();
  const text = formatTime(time);
  if (time >= today && time < today + day) return text('HH:mm');
  return time >= today - day && time < today ? `昨天 ${text('HH:mm')}` : text('YYYY/MM/DD HH:mm:ss');
}
