/*
 * Edits a start and an end that the caller holds; each field reports only its own time.
 */
import { DateTimePickerField } from '../../../../../component/fields/DateTimePickerField';

interface TimeFieldsProps {
  start: Date;
  end: Date;
  startLocked?: boolean;
  onChange: (times: { start?: Date; end?: Date }) => void;
}

/**
 * How far ahead of now a start may lie.
 */
const year = 365 * 24 * 3_600_000;

/**
 * An end picked before the start is raised to it: with a start at 10:00, picking 09:00 reports
 * 10:00.
 */
export const TimeFields = ({ start, end, startLocked, onChange }: TimeFieldsProps) => (
  <>
    <DateTimePickerField
      label="开始时间"
      disabled={startLocked}
      value={start}
      maxDate={Date.now() + year}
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
