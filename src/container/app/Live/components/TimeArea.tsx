/*
 * Shows a date and time and opens a popup to change them. The parent owns the value: a confirmed
 * date goes straight to `onChange` and appears here only once it comes back as `value`. The
 * component itself remembers just whether the popup is open.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { DatePopup } from '~/component/popups/DatePopup';
import { dayjs } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';

interface TimeAreaProps {
  label: string;
  value: Date;
  /**
   * Called on confirming only; closing the popup leaves the value alone.
   */
  onChange: (value: Date) => void;
  isRight?: boolean;
}

/** A day and its time, large; a tap changes them. */
export function TimeArea({ label, value, onChange, isRight }: TimeAreaProps) {
  const [open, setOpen] = useState(false);
  const time = dayjs(value);
  // Is false or undefined on the left side, which React Native skips in a style array.
  const side = isRight && styles.right;
  return (
    <>
      <Touch
        style={styles.area}
        accessibilityLabel={`${label}${time.format('M月D日 HH:mm')}`}
        onPress={() => setOpen(true)}
      >
        <Text style={[themeText.secondary, side]}>{label}</Text>
        <Text style={[themeText.body, side]}>{time.format('MM月DD日 ddd')}</Text>
        <Text style={[styles.time, side]}>{time.format('HH:mm')}</Text>
      </Touch>
      <DatePopup visible={open} onClose={() => setOpen(false)} onConfirm={onChange} value={value} />
    </>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, gap: themeVars.space_xs },
  right: { textAlign: 'right' },
  time: { ...themeText.title, fontSize: themeVars.font_size_figure },
});
