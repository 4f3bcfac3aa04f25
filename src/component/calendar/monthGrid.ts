export interface CalendarDay {
  /** Its beginning, in milliseconds. */
  time: number;
  isCurrentMonth: boolean;
  /** Today, in the month that it belongs to. */
  isCurrentDate: boolean;
}

export const daysOfWeek = 7;
const weeks = 6;

export const startOfDay = (time: number): number => new Date(time).setHours(0, 0, 0, 0);

/** Six weeks from the Sunday on or before the first of a month, which is counted from the current one. */
export function monthGrid(offset: number): CalendarDay[] {
  const now = new Date();
  const today = startOfDay(now.getTime());
  const first = new Date(now.getFullYear(), now.getMonth() + offset, 1);
  const [year, month] = [first.getFullYear(), first.getMonth()];
  return Array.from({ length: weeks * daysOfWeek }, (_, place) => {
    const day = new Date(year, month, 1 - first.getDay() + place);
    const time = day.getTime();
    return { time, isCurrentMonth: day.getMonth() === month, isCurrentDate: offset === 0 && time === today };
  });
}

/** The week of a grid that holds today. */
export const rowOfToday = (): number =>
  Math.floor(monthGrid(0).findIndex(({ isCurrentDate }) => isCurrentDate) / daysOfWeek);
