import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { DatePickerView, withinBounds, type DatePickerMode } from '../fields/DatePickerView';
import { Popup } from './Popup';

type Time = Date | number;

export interface DatePopupProps {
  visible: boolean;
  onClose: () => void;
  /** Called with the date that "确定" takes. */
  onConfirm: (date: Date) => void;
  /** Where the wheels stand until they are turned; then they stay where they were left, until it changes. */
  value?: Time;
  mode?: DatePickerMode;
  minDate?: Time;
  maxDate?: Time;
}

function toDate(time?: Time | null): Date | undefined {
  const date = new Date(time ?? NaN);
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** A date picker on a sheet, with "取消" and "确定" above it. */
export function DatePopup({ visible, onClose, onConfirm, value, mode, minDate, maxDate }: DatePopupProps) {
  const [left, setLeft] = useState<Date>();
  const [created] = useState(() => new Date());
  const time = toDate(value)?.getTime();
  const [followed, follow] = useState(time);
  const [turning, setTurning] = useState(false);
  if (turning && !visible) setTurning(false);
  // A value that comes while the wheels are being turned waits until the popup has closed.
  if (time !== followed && !(turning && visible)) {
    follow(time);
    setLeft(undefined);
  }
  const bounds = { minDate: toDate(minDate), maxDate: toDate(maxDate) };
  const shown = withinBounds(left ?? toDate(followed) ?? bounds.minDate ?? created, bounds);
  const turn = (date: Date) => {
    setTurning(true);
    setLeft(date);
  };
  const confirm = () => {
    setLeft(shown);
    onConfirm(shown);
    onClose();
  };
  return (
    <Popup visible={visible} onClose={onClose}>
      <View style={styles.bar}>
        <Touch style={styles.button} onPress={onClose}>
          <Text style={styles.cancel}>取消</Text>
        </Touch>
        <Touch style={styles.button} onPress={confirm}>
          <Text style={styles.confirm}>确定</Text>
        </Touch>
      </View>
      <DatePickerView key={followed} {...bounds} mode={mode} value={shown} onChange={turn} />
    </Popup>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  button: { paddingHorizontal: themeVars.space_xl, paddingVertical: 14 },
  cancel: { fontSize: themeVars.font_size_heading, color: themeVars.color_text_dark_gray },
  confirm: { fontSize: themeVars.font_size_heading, color: themeVars.color_brand },
});
