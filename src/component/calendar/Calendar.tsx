/*
 * Shows the week of the chosen day, or unfolded its month between two neighbours, and reports each
 * choice to the owner. Offset, date and row sit in one state and change together: the offset says
 * which grids `monthGrid` makes, the row which week stays in sight when folded. A tap goes from
 * `DayCell` through a callback that never changes to `choose`; a swipe goes from `MonthPager`
 * through `turn` to the same place. Unfolding mounts the month, moves the window, then fills in
 * the neighbours.
 */
import { startTransition, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { formatTime } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { IconFont } from '../pictures/IconFont';
import { AppText } from '../text/AppText';
import { DayCell, type DayLook } from './DayCell';
import { daysOfWeek, monthGrid, rowOfToday, startOfDay, type CalendarDay } from './monthGrid';
import { MonthPager } from './MonthPager';

interface CalendarProps {
  /** Given the chosen day; for today the moment of the choice. */
  onPress: (day: number) => void;
  /** What a day shows besides its number: `month` counts from the current one, `place` from the first cell. */
  lookOf: (day: CalendarDay, month: number, place: number) => DayLook;
  /** Told which months are shown, by the same count. */
  onShow?: (months: ReadonlyMap<number, CalendarDay[]>) => void;
  heading?: string;
  /**
   * Read when the calendar mounts; a later change has no effect.
   */
  startsOpen?: boolean;
  /**
   * Height of one week. At 46 the window goes from 46 folded to 276 unfolded.
   */
  dayHeight?: number;
}

/**
 * Must match the 42 days that `monthGrid` returns, seven to a row.
 */
const rows = [0, 1, 2, 3, 4, 5];
/**
 * A function, so that each return to today reads the clock again. The date keeps its time of day,
 * which is why a cell is compared with `startOfDay` of it.
 */
const today = () => ({ offset: 0, selectedDate: Date.now(), selectedRow: rowOfToday() });

const unfolding = 180;

/**
 * Lets the week open into its month. How far it has opened goes from 0 to 1; the months beside it are drawn once it is
 * open, which takes an old phone as long again.
 */
function useUnfolding(open: boolean) {
  // Starts at the end that `open` names, so a calendar that begins unfolded does not move.
  const [progress] = useState(() => new Animated.Value(Number(open)));
  // Begins at 'month' even when open from the start: the animation from 1 to 1 still runs, and its
  // end brings in the neighbours.
  const [state, setState] = useState<'week' | 'month' | 'months'>(open ? 'month' : 'week');
  // Set while rendering, so that the month is mounted before the effect starts to move it. Folding
  // has no such step, as the month must stay until the motion is over.
  if (open && state === 'week') setState('month');
  useEffect(() => {
    // The native driver cannot animate `height`, which follows this value.
    const motion = Animated.timing(progress, { toValue: Number(open), duration: unfolding, useNativeDriver: false });
    // Turned back halfway, the stopped motion reports `finished` as false, so it cannot set the
    // state of the direction that was given up.
    motion.start(({ finished }) => finished && setState(open ? 'months' : 'week'));
    return () => motion.stop();
  }, [open, progress]);
  return { progress, showAll: state !== 'week', isComplete: state === 'months' };
}

/** One week, or unfolded the whole month, to choose a day from. */
export function Calendar({
  onPress,
  lookOf,
  onShow,
  heading = 'YYYY年MM月DD日',
  startsOpen = false,
  dayHeight = 46,
}: CalendarProps) {
  const [{ offset, selectedDate, selectedRow }, setPlace] = useState(today);
  const [open, setOpen] = useState(startsOpen);
  const { progress, showAll, isComplete } = useUnfolding(open);
  // Keyed by offset: at offset 2 the keys are 1, 2 and 3 unfolded, and just 2 folded. The map
  // stays the same object between changes, so `onShow` is not called at every render.
  const months = useMemo(() => {
    const shown = showAll ? [offset - 1, offset, offset + 1] : [offset];
    return new Map(shown.map((month) => [month, monthGrid(month)]));
  }, [offset, showAll]);
  // The owner should keep `onShow` stable: a new function runs this again, and one that sets state
  // there could loop.
  useEffect(() => onShow?.(months), [months, onShow]);

  // With rows of 46 and row 4 chosen, the window grows from 46 to 276 while the month in it slides
  // from -184 to 0. The chosen week is in view all the way.
  const between = (folded: number, unfolded: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [folded, unfolded] });
  const choose = (place: ReturnType<typeof today>) => {
    setPlace(place);
    onPress(place.selectedDate);
  };
  // Stays the same, so that a turn draws only the days that come.
  const tapped = useRef((_time: number, _row: number) => {});
  // Runs after every render, so the unchanging `tap` still finds the current `offset` and
  // `onPress`. Calling them from `tap` directly would freeze those of the first render.
  useEffect(() => {
    // Keeps `offset` even for a day of a neighbouring month: 1 February 2026, tapped in January's
    // grid, is chosen there in row 5.
    tapped.current = (time, row) => choose({ offset, selectedDate: time, selectedRow: row });
  });
  const tap = useCallback((time: number, row: number) => tapped.current(time, row), []);
  const turn = (step: number) => {
    // The grid begins on the Sunday on or before the first, so the first lies within its first
    // seven cells. The search therefore finds it, and row 0 is right.
    const first = monthGrid(offset + step).find(({ isCurrentMonth }) => isCurrentMonth)!;
    // In small portions: the month that is turned to stands there already.
    startTransition(() => choose({ offset: offset + step, selectedDate: first.time, selectedRow: 0 }));
  };

  // Grids overlap, so the month is compared as well as the day, or one date could be marked in two
  // of them. What `lookOf` returns is spread after `faint` and can replace it.
  const drawWeek = (month: number, days: CalendarDay[], row: number) => (
    <View key={row} style={styles.week}>
      {days.slice(row * daysOfWeek, (row + 1) * daysOfWeek).map((day, place) => (
        <DayCell
          key={day.time}
          {...day}
          selected={month === offset && day.time === startOfDay(selectedDate)}
          height={dayHeight}
          faint={showAll && !day.isCurrentMonth}
          {...lookOf(day, month, row * daysOfWeek + place)}
          row={row}
          onPress={tap}
        />
      ))}
    </View>
  );

  // Neighbours get an empty page of full height until `isComplete`, so the pager has its three
  // pages from the start.
  return (
    <View style={styles.calendar}>
      <View style={styles.header}>
        <Touch accessibilityLabel="回到今天" style={styles.today} onPress={() => choose(today())}>
          <View style={styles.todayBox}>
            <AppText style={styles.todayText}>今</AppText>
          </View>
        </Touch>
        <Text style={styles.date}>{formatTime(selectedDate)(heading)}</Text>
      </View>
      <View style={styles.week}>
        {[...'日一二三四五六'].map((name) => (
          <Text key={name} style={styles.weekday} maxFontSizeMultiplier={1.3}>
            {name}
          </Text>
        ))}
      </View>
      {showAll ? (
        <Animated.View style={[styles.window, { height: between(dayHeight, rows.length * dayHeight) }]}>
          <Animated.View style={{ transform: [{ translateY: between(-selectedRow * dayHeight, 0) }] }}>
            <MonthPager offset={offset} onTurn={turn}>
              {[...months].map(([month, days]) => (
                <View key={month} style={{ height: rows.length * dayHeight }} aria-hidden={month !== offset}>
                  {(isComplete || month === offset) && rows.map((row) => drawWeek(month, days, row))}
                </View>
              ))}
            </MonthPager>
          </Animated.View>
        </Animated.View>
      ) : (
        drawWeek(offset, months.get(offset)!, selectedRow)
      )}
      <Touch accessibilityLabel={open ? '收起日历' : '展开日历'} style={styles.fold} onPress={() => setOpen(!open)}>
        <IconFont name="unfold" size={16} color={themeVars.color_text_light_grey} style={open && styles.turned} />
      </Touch>
    </View>
  );
}

const touchSize = 44;
const boxSize = 28;

const styles = StyleSheet.create({
  calendar: { backgroundColor: themeVars.color_fill },
  header: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: themeVars.space_md },
  today: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  todayBox: {
    width: boxSize,
    height: boxSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: themeVars.color_brand,
    borderRadius: themeVars.radius_sm,
  },
  todayText: { fontSize: themeVars.font_size_base, color: themeVars.color_brand },
  date: {
    ...themeText.title,
    flex: 1,
    marginRight: touchSize, // keeps the text in the middle of the page
    textAlign: 'center',
    fontWeight: 'bold',
  },
  week: { flexDirection: 'row' },
  window: { overflow: 'hidden' },
  weekday: { ...themeText.fact, flex: 1, textAlign: 'center', lineHeight: 24 },
  fold: { height: touchSize, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
});
