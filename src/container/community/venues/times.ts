import { dayjs, formatTime, millToString } from '~/core/timeUtils';
import { weekdays } from '../centres/weekdays';
import type { OpeningTimes, Period, VenueDayEntry, VenueTimeSlot } from './api';

const hour = 3_600_000;

export const openingText = ({ openRange, amStart, amEnd, pmStart, pmEnd }: OpeningTimes): string =>
  `每周${weekdays(openRange)}上午:${amStart ?? '--'}～${amEnd ?? '--'}，下午:${pmStart ?? '--'}～${pmEnd ?? '--'}`;

export const dateOf = (day: VenueDayEntry['day']): string => formatTime(day)('YYYY-MM-DD');

/** The moments of a slot. One that ends no later than it starts ends on the next day. */
export function periodOf(day: VenueDayEntry['day'], { groupStartTime, groupEndTime }: VenueTimeSlot) {
  const start = dayjs(`${dateOf(day)} ${groupStartTime}`);
  const end = dayjs(`${dateOf(day)} ${groupEndTime}`);
  return { startDate: start.valueOf(), endDate: (end.isAfter(start) ? end : end.add(1, 'day')).valueOf() };
}

/** Until when the booking of these slots can be taken back. */
export const cancelUntil = (day: VenueDayEntry['day'], slots: VenueTimeSlot[]): string =>
  `${millToString(Math.min(...slots.map((slot) => periodOf(day, slot).startDate)) - hour)}前可取消预约`;

/** Whether every slot of a day is booked. */
export const isFull = ({ timeGroups }: VenueDayEntry): boolean =>
  !!timeGroups?.length && timeGroups.every(({ groupFlag }) => groupFlag === 2);

/** An end on the same day is told by its time alone. */
export function periodText({ startAt, endAt }: Period): string {
  if (!startAt || !endAt) return '';
  const isSameDay = dayjs(startAt).isSame(endAt, 'day');
  return `${formatTime(startAt)('YYYY-MM-DD HH:mm')}~${formatTime(endAt)(isSameDay ? 'HH:mm' : 'YYYY-MM-DD HH:mm')}`;
}
