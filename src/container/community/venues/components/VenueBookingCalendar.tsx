/*
 * Turns the list of days into a lookup by date and lets Calendar ask it for the look of each day
 * it draws. A tap on a day goes straight to the parent.
 */
import { useMemo } from 'react';
import { Calendar } from '~/component/calendar/Calendar';
import { look } from '~/container/community/look';
import { themeVars } from '~/theme/theme';
import type { VenueDayEntry } from '../api';
import { dateOf, isFull } from '../times';

interface VenueBookingCalendarProps {
  days: VenueDayEntry[];
  onPress: (day: number) => void;
}

/** A month with a word on each day that can be booked. */
export function VenueBookingCalendar({ days, onPress }: VenueBookingCalendarProps) {
  // Both this key and the lookup below go through dateOf, so an entry's day and the calendar's
  // time meet on the same date.
  const entries = useMemo(() => new Map(days.map((entry) => [dateOf(entry.day), entry])), [days]);
  return (
    <Calendar
      startsOpen
      heading="YYYY年MM月"
      dayHeight={54}
      onPress={onPress}
      lookOf={({ time }) => {
        const entry = entries.get(dateOf(time));
        // A day without an entry is faint; one with an entry but no dayFlag looks normal and has
        // no word.
        if (!entry?.dayFlag) return { faint: !entry, label: '' };
        const full = isFull(entry);
        return {
          faint: false,
          label: full ? '预约满' : '可预约',
          labelColor: full ? themeVars.color_text_black : look.free,
        };
      }}
    />
  );
}
