import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import type { CalendarDay } from './monthGrid';

/** What a day shows besides its number. */
export interface DayLook {
  /** Of a neighbouring month, unless the owner has another use for it. */
  faint?: boolean;
  /** A dot under the number, or this text in its place. */
  marked?: boolean;
  label?: string;
  labelColor?: string;
  /** Follows the date for those who hear the page. */
  note?: string;
}

interface DayCellProps extends CalendarDay, DayLook {
  height: number;
  selected: boolean;
  /** The week of the month that it stands in. */
  row: number;
  onPress: (time: number, row: number) => void;
}

export const DayCell = memo(function DayCell({
  time,
  isCurrentDate,
  height,
  selected,
  faint,
  marked,
  label,
  labelColor,
  note = label,
  row,
  onPress,
}: DayCellProps) {
  const date = new Date(time);
  return (
    <Touch
      accessibilityLabel={`${date.getMonth() + 1}月${date.getDate()}日${note ? `，${note}` : ''}`}
      aria-selected={selected}
      style={[styles.cell, { height }]}
      onPress={() => onPress(time, row)}
    >
      <View style={[styles.place, selected && styles.selected, isCurrentDate && styles.today]}>
        <Text
          maxFontSizeMultiplier={1.2}
          style={[styles.number, faint && !selected && styles.faint, isCurrentDate && styles.numberOfToday]}
        >
          {date.getDate()}
        </Text>
      </View>
      {label === undefined ? (
        <View style={[styles.mark, marked && styles.marked]} />
      ) : (
        <Text maxFontSizeMultiplier={1.2} style={[styles.label, { color: labelColor }]}>
          {label}
        </Text>
      )}
    </Touch>
  );
});

const size = 32;

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  place: { width: size, height: size, alignItems: 'center', justifyContent: 'center', borderRadius: size / 2 },
  selected: { backgroundColor: themeVars.color_bar_line },
  today: { backgroundColor: themeVars.color_brand },
  number: themeText.reading,
  faint: { color: themeVars.color_text_light_grey },
  numberOfToday: { color: themeVars.color_fill },
  mark: { width: 5, height: 5, borderRadius: 2.5 },
  marked: { backgroundColor: themeVars.color_brand },
  label: { minHeight: 14, fontSize: themeVars.font_size_badge, lineHeight: 14 },
});
