/*
 * Shows a date as text in a form row and lets the user change it in a popup. A press on the row
 * opens the popup, and the confirmed date goes straight to the owner's onChange. The row itself
 * changes only when the owner passes the new date back as value, since the only state kept here is
 * whether the popup is open.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, Text } from 'react-native';
import { timeText } from '~/core/timeUtils';
import { themeVars } from '~/theme/theme';
import { DatePopup, type DatePopupProps } from '../popups/DatePopup';
import { ArrowIcon } from '../rows/ArrowIcon';
import { FieldRow, type FieldLabelProps } from './FieldRow';

/** What an owner can do with a date field. */
export interface DateFieldHandle {
  /** Closes the picker, as "取消" does. */
  handCancel(): void;
}

export interface DateFieldProps
  extends FieldLabelProps, Pick<DatePopupProps, 'value' | 'mode' | 'minDate' | 'maxDate'> {
  onChange: (date: Date) => void;
  disabled?: boolean;
  ref?: Ref<DateFieldHandle>;
}

interface Look {
  grey?: boolean;
  isRight?: boolean;
}

/** Behind `DateTimePickerField` and `LabeledDateTimeField`; pages take one of those. */
export function DateField({
  label,
  labelStyle,
  disabled,
  grey,
  isRight,
  onChange,
  ref,
  ...picker
}: DateFieldProps & Look) {
  const [open, setOpen] = useState(false);
  // What the rest object holds goes on to the popup unchanged. Here value and mode also decide the
  // row's text: only "date" leaves out hours and minutes.
  const { value, mode } = picker;
  const close = () => setOpen(false);
  // React keeps setOpen the same across renders, so the empty dependency list can't leave a stale
  // handle. Closing this way calls no onChange.
  useImperativeHandle(ref, () => ({ handCancel: () => setOpen(false) }), []);
  return (
    <>
      <FieldRow label={label} labelStyle={labelStyle} onPress={disabled ? undefined : () => setOpen(true)}>
        <Text style={[styles.value, !value ? styles.empty : grey && styles.locked, isRight && styles.right]}>
          {timeText(value, mode === 'date' ? 'YYYY-MM-DD' : 'YYYY-MM-DD HH:mm') || '请选择'}
        </Text>
        {!disabled && <ArrowIcon />}
      </FieldRow>
      <DatePopup {...picker} visible={open} onClose={close} onConfirm={onChange} />
    </>
  );
}

const styles = StyleSheet.create({
  value: {
    flex: 1,
    paddingVertical: themeVars.space_md,
    lineHeight: 24,
    fontSize: themeVars.font_size_heading,
    color: themeVars.color_text_base,
  },
  empty: { color: themeVars.color_text_light_grey },
  // still to be read, unlike "请选择"
  locked: { color: themeVars.color_text_dark_gray },
  right: { textAlign: 'right' },
});
