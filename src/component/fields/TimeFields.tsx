/*
 * Pairs a start and an end time and reports each change with only the time that was changed, so
 * the owner merges it into what it holds. An end before the start is raised to the start.
 */
import { useState } from 'react';
import { DateTimePickerField } from './DateTimePickerField';

interface TimeFieldsProps {
  start: Date;
  end: Date;
  startLocked?: boolean;
  onChange: (times: { start?: Date; end?: Date }) => void;
}

const year = 365 * 24 * 3_600_000;

export function TimeFields({ start, end, startLocked, onChange }: TimeFieldsProps) {
  // Worked out once on mount, so the limit stays the same across renders.
  const [latest] = useState(() => Date.now() + year);
  return (
    <>
      <DateTimePickerField
        label="开始时间"
        disabled={startLocked}
        value={start}
        maxDate={latest}
        onChange={(time) => onChange({ start: time })}
      />
      <DateTimePickerField
        label="结束时间"
        value={end}
        minDate={start}
        onChange={(time) => onChange({ end: time < start ? start : time })}
      />
    </>
  );
}
