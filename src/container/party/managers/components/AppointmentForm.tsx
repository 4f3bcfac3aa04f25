/*
 * Draws the name, start, end and to-do fields of a booking whose values the parent holds. Each
 * edit goes up through onChange as a patch with the one changed field, which the parent must
 * merge, and comes back down through values. The two times limit each other's pickers.
 */
import { useState } from 'react';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SwitchListItem } from '~/component/rows/SwitchListItem';
import type { AppointmentRequest } from '../api';

interface AppointmentFormProps {
  values: Partial<AppointmentRequest>;
  onChange: (change: Partial<AppointmentRequest>) => void;
}

/**
 * In milliseconds: 180 days of 86,400,000.
 */
const halfYear = 15_552_000_000;

export function AppointmentForm({ values, onChange }: AppointmentFormProps) {
  // Read once on mount, so the pickers' bounds stay put while the form is redrawn.
  const [created] = useState(() => Date.now());
  const { name = '', beginAt, endAt, task = false } = values;
  const last = created + halfYear;
  return (
    <>
      <LabeledTextInput
        label="预约名称"
        placeholder="请输入"
        maxLength={64}
        value={name}
        onChangeText={(text) => onChange({ name: text.trim() ? text : '' })}
      />
      <DateTimePickerField
        label="开始时间"
        value={beginAt}
        minDate={created}
        maxDate={endAt ?? last}
        onChange={(time) => onChange({ beginAt: time.getTime() })}
      />
      <DateTimePickerField
        label="结束时间"
        value={endAt}
        minDate={beginAt ?? created}
        maxDate={last}
        onChange={(time) => onChange({ endAt: Math.max(time.getTime(), beginAt ?? 0) })}
      />
      <SwitchListItem title="进入待办事项" value={task} onChange={(on) => onChange({ task: on })} />
    </>
  );
}
