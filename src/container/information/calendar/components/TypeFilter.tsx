/*
 * Shows the task types as a line of chips above the list, and on demand as a sheet that covers
 * both line and list. The chosen type belongs to the parent: a press reports it through
 * `onSelect`, and it comes back as `type`. What is kept here is whether the sheet is open and
 * where each chip of the line begins, so that the line can scroll to a type chosen in the sheet.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Dimensions, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Backdrop } from '~/component/popups/Backdrop';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { useOwnBackKey } from '~/navigation/useOwnBackKey';
import { themeText, themeVars } from '~/theme/theme';
import { taskTypes } from '../taskTypes';

interface TypeFilterProps {
  type: string;
  onSelect: (type: string) => void;
  /** The list, over which all types can be unfolded. */
  children: ReactNode;
}

/** Narrows the tasks to one type. */
export function TypeFilter({ type: chosen, onSelect, children }: TypeFilterProps) {
  const [open, setOpen] = useState(false);
  useOwnBackKey(open, () => setOpen(false));

  // a type chosen among all of them may lie outside the line
  const line = useRef<ScrollView>(null);
  // Filled by `onLayout` of the chips in the line. A ref is enough, since nothing drawn depends on
  // it and a new place needs no redraw.
  const places = useRef<Record<string, number>>({});
  useEffect(() => {
    const place = places.current[chosen];
    // A chip that has not been laid out yet has no place, and then the line stays where it is.
    if (place === undefined) return;
    // Leaves the chip a third of the window from the left edge: in a window 390 wide, a chip at
    // 500 scrolls the line to 370. One at 100 would give -30, which becomes 0.
    line.current?.scrollTo({ x: Math.max(0, place - Dimensions.get('window').width / 3), animated: true });
  }, [chosen]);

  const drawChips = (keepPlaces: boolean) =>
    taskTypes.map(([type, title]) => (
      <Touch
        key={type}
        onLayout={({ nativeEvent }) => {
          // Chips in the sheet wrap into rows, so their `x` says nothing about the line and would
          // overwrite the right places.
          if (keepPlaces) places.current[type] = nativeEvent.layout.x;
        }}
        style={styles.touch}
        accessibilityRole="radio"
        aria-checked={type === chosen}
        onPress={() => onSelect(type)}
      >
        <Text style={[styles.chip, type === chosen && styles.chosen]}>{title}</Text>
      </Touch>
    ));

  // The sheet comes after the children so that it lies over them. Choosing a chip in it leaves it
  // open; the heading, the backdrop and the back key fold it.
  return (
    <View style={styles.frame}>
      <View style={styles.bar} accessibilityRole="radiogroup">
        <ScrollView ref={line} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.line}>
          {drawChips(true)}
        </ScrollView>
        <Touch accessibilityLabel="展开筛选" style={styles.arrow} onPress={() => setOpen(true)}>
          <ArrowIcon direction="down" />
        </Touch>
      </View>
      {children}
      {open && (
        <View style={StyleSheet.absoluteFill}>
          <Touch accessibilityLabel="收起筛选" style={styles.heading} onPress={() => setOpen(false)}>
            <Text style={styles.title}>筛选</Text>
            <ArrowIcon direction="up" />
          </Touch>
          <ScrollView style={styles.sheet} contentContainerStyle={styles.all}>
            {drawChips(false)}
          </ScrollView>
          <View style={styles.rest}>
            <Backdrop onPress={() => setOpen(false)} />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * Bar and heading share this height, so the heading of the open sheet covers the bar exactly where
 * it was.
 */
const barHeight = 44;

const styles = StyleSheet.create({
  frame: { flex: 1, marginTop: themeVars.space_md },
  bar: { minHeight: barHeight, flexDirection: 'row', backgroundColor: themeVars.color_fill },
  line: { paddingHorizontal: themeVars.space_md },
  touch: { minHeight: barHeight, justifyContent: 'center', padding: themeVars.space_xs },
  chip: {
    overflow: 'hidden',
    paddingHorizontal: themeVars.space_lg,
    borderRadius: 28, // round also when letters are twice as large
    fontSize: themeVars.font_size_base,
    lineHeight: 28,
    color: themeVars.color_text_dark_gray,
    backgroundColor: themeVars.color_fill_base,
  },
  chosen: { color: themeVars.color_fill, backgroundColor: themeVars.color_status_yellow },
  arrow: { width: barHeight, alignItems: 'center', justifyContent: 'center' },
  heading: {
    minHeight: barHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: themeVars.space_lg,
    paddingRight: 13, // the arrow stays where the one of the bar is
    backgroundColor: themeVars.color_fill,
  },
  title: { ...themeText.body, fontWeight: 'bold' },
  sheet: { flexGrow: 0, flexShrink: 1, backgroundColor: themeVars.color_fill },
  all: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: themeVars.space_md,
    paddingBottom: themeVars.space_md,
  },
  rest: { flex: 1 },
});
