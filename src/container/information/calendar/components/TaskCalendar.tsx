import { Calendar } from '~/component/calendar/Calendar';
import { useDayMarks } from '../useDayMarks';

/** A calendar with a mark on each day that holds tasks. */
export function TaskCalendar({ onPress }: { onPress: (day: number) => void }) {
  const { marks, ask } = useDayMarks();
  return (
    <Calendar
      onPress={onPress}
      onShow={ask}
      lookOf={(_day, month, place) => (marks[month]?.[place] ? { marked: true, note: '有任务' } : {})}
    />
  );
}
