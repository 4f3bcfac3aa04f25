import { useCallback, useRef, useState } from 'react';
import type { CalendarDay } from '~/component/calendar/monthGrid';
import { flag } from '~/core/request/fields';
import { getDayMarks } from './api';

/** Which days of the months that were asked for hold tasks, by month. Each month is asked for once. */
export function useDayMarks() {
  const [marks, setMarks] = useState<Record<number, boolean[]>>({});
  const asked = useRef(new Set<number>());
  const ask = useCallback((months: ReadonlyMap<number, CalendarDay[]>) => {
    for (const [offset, days] of months) {
      if (asked.current.has(offset)) continue;
      asked.current.add(offset);
      getDayMarks(days[0]!.time, days.at(-1)!.time)
        .then((answer) => {
          const days = (answer ?? []).map((day) => flag(day?.exist));
          setMarks((known) => ({ ...known, [offset]: days }));
        })
        .catch(() => {}); // a month without marks is still a calendar
    }
  }, []);
  return { marks, ask };
}
