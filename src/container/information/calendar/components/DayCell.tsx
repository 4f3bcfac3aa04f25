/*
 * Draws one day of a month grid as a pressable cell: the number in a round place and, below it, a
 * dot for a day with tasks. It keeps no state, so selection, fading and the mark come in as props,
 * and a press hands the cell's own `time` back to the parent.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { AppText } from '../../../../component/text/AppText';
import { themeText, themeVars } from '../../../../theme/theme';
import type { CalendarDay } from '../monthGrid';

interface DayCellProps extends CalendarDay {
  selected: boolean;
  /** Belongs to a neighbouring month. */
  faint: boolean;
  marked: boolean;
  onPress: (time: number) => void;
}

/**
 * A redraw is skipped while the props stay equal, so the parent has to pass the same `onPress`
 * function each time.
 */
export const DayCell = memo(function DayCell({ time, isCurrentDate, selected, faint, marked, onPress }: DayCellProps) {
  const date = new Date(time);
  return (
    <Touch
      accessibilityLabel={`${date.getMonth() + 1}月${date.getDate()}日${marked ? '，有任务' : ''}`}
      aria-selected={selected}
      style={styles.cell}
      onPress={() => onPress(time)}
    >
      <View style={[styles.place, selected && styles.selected, isCurrentDate && styles.today]}>
        <AppText style={[styles.number, faint && styles.faint, isCurrentDate && styles.numberOfToday]}>
          {date.getDate()}
        </AppText>
      </View>
      <View style={[styles.mark, marked && styles.marked]} />
    </Touch>
  );
});

const size = 32;
export const dayHeight = 46;

/**
 * Later styles win: today, when it is also selected, keeps the brand background, and its number is
 * never faint.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, height: dayHeight, alignItems: 'center', justifyContent: 'center', gap: 2 },
  place: { width: size, height: size, alignItems: 'center', justifyContent: 'center', borderRadius: size / 2 },
  selected: { backgroundColor: themeVars.color_bar_line },
  today: { backgroundColor: themeVars.color_brand },
  number: themeText.reading,
  faint: { color: themeVars.color_text_light_grey },
  numberOfToday: { color: themeVars.color_fill },
  mark: { width: 5, height: 5, borderRadius: 2.5 },
  marked: { backgroundColor: themeVars.color_brand },
});
