import type { AttendanceDetail } from './api';

const units = [
  [86_400_000, '天'],
  [3_600_000, '小时'],
  [60_000, '分'],
] as const;

/** How long the check-up still takes, by the server's clock as it was when the detail came. */
export const timeLeft = ({ appointmentEndAt = 0, now = 0, appTimeStamp = 0 }: Partial<AttendanceDetail> = {}): number =>
  appointmentEndAt - (Date.now() + now - appTimeStamp);

/** "2天3小时4分5秒"; a unit counts only when more than one whole is left. Nothing once the time has come. */
export function countdown(left: number): string {
  if (left <= 0) return '';
  let text = '';
  let rest = left;
  for (const [unit, name] of units) {
    if (rest <= unit) continue;
    text += Math.floor(rest / unit) + name;
    rest %= unit;
  }
  return `${text}${Math.floor(rest / 1000)}秒`;
}
