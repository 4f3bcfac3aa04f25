import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dayjs } from '~/core/timeUtils';
import { WheelPicker } from './WheelPicker';

export type DatePickerMode = 'year' | 'month' | 'date' | 'time' | 'datetime';

interface Bounds {
  minDate?: Date;
  maxDate?: Date;
}

interface DatePickerViewProps extends Bounds {
  mode?: DatePickerMode;
  value: Date;
  onChange: (date: Date) => void;
}

/** The date itself, or the bound that it lies beyond; the earliest date wins over the latest. */
export function withinBounds(date: Date, { minDate, maxDate }: Bounds): Date {
  const early = maxDate && date > maxDate ? maxDate : date;
  return minDate && early < minDate ? minDate : early;
}

const counted = (from: number, to: number, unit: string) =>
  Array.from({ length: to - from + 1 }, (_, place) => String(from + place).padStart(2, '0') + unit);
const months = counted(1, 12, '月');
const days = [28, 29, 30, 31].map((last) => counted(1, last, '日'));
const hours = counted(0, 23, '时');
const minutes = counted(0, 59, '分');

const columnsOf: Record<DatePickerMode, number[]> = {
  year: [0],
  month: [0, 1],
  date: [0, 1, 2],
  time: [3, 4],
  datetime: [0, 1, 2, 3, 4],
};
const names = ['年', '月', '日', '时', '分'];

/** Unless told otherwise: early enough for the birth of the oldest members. */
const earliestYear = 1920;

function yearsFor(date: Date, { minDate, maxDate }: Bounds) {
  const firstYear = minDate?.getFullYear() ?? Math.min(earliestYear, date.getFullYear());
  const lastYear = maxDate?.getFullYear() ?? Math.max(new Date().getFullYear() + 30, date.getFullYear());
  return { firstYear, years: counted(firstYear, lastYear, '年') };
}

/** Wheels for a day, a time or both. A wheel that is turned beyond a bound comes back to it. */
export function DatePickerView({ mode = 'datetime', value, onChange, ...bounds }: DatePickerViewProps) {
  const shown = withinBounds(value, bounds);
  const [{ firstYear, years }] = useState(() => yearsFor(shown, bounds));
  /** The day last chosen comes back when a month that is too short for it has passed. */
  const chosenDay = useRef(shown.getDate());
  /** So do month and time, when days beyond a bound have passed. */
  const chosenMonth = useRef(shown.getMonth());
  const chosenTime = useRef(shown);

  const columns = columnsOf[mode];
  const lists = [years, months, days[dayjs(shown).daysInMonth() - 28]!, hours, minutes];
  const places = [
    shown.getFullYear() - firstYear,
    shown.getMonth(),
    shown.getDate() - 1,
    shown.getHours(),
    shown.getMinutes(),
  ];

  const turn = (column: number, place: number) => {
    if (column === 2) chosenDay.current = place + 1;
    const isTime = column > 2;
    const [year = 0, month = 0, , hour = 0, minute = 0] = places.map((old, at) => (at === column ? place : old));
    const turned = new Date(shown);
    if (isTime) turned.setHours(hour, minute, 0, 0);
    else {
      if (column > 0) chosenMonth.current = month;
      const last = new Date(firstYear + year, chosenMonth.current + 1, 0).getDate();
      turned.setFullYear(firstYear + year, chosenMonth.current, Math.min(chosenDay.current, last));
      if (columns.includes(4)) turned.setHours(chosenTime.current.getHours(), chosenTime.current.getMinutes(), 0, 0);
    }
    const date = withinBounds(turned, bounds);
    if (isTime) chosenTime.current = date;
    onChange(date);
  };

  return (
    <View style={styles.wheels}>
      {columns.map((column) => (
        <WheelPicker
          key={column}
          accessibilityLabel={names[column]!}
          items={lists[column]!}
          index={places[column]!}
          onTurn={(place) => turn(column, place)}
          style={column === 0 && styles.year}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', paddingHorizontal: 8 },
  year: { flex: 1.3 },
});
