/*
 * Lays out one numbered cell per question in a wrapping grid that can scroll. `NumberGrid` passes
 * each cell its colour and state as plain values, and the memoised `Cell` compares them one by
 * one, so new cell objects with equal contents cause no redraw. For that to work the tap handler
 * must stay the same too, which a ref and a stable callback take care of.
 */
import { memo, useCallback, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { AppText } from '~/component/text/AppText';
import { themeVars } from '~/theme/theme';

export interface NumberCell {
  color: string;
  /** The colour in words, for those who hear the page. */
  state?: string;
  /** On a pale cell. */
  dark?: boolean;
}

interface CellProps extends NumberCell {
  /**
   * A share of the row: 8 columns give 12.5%, so the ninth cell wraps to the next row.
   */
  width: `${number}%`;
  place: number;
  round: boolean;
  onSelect?: (place: number) => void;
}

/** Drawn anew only when its own question changes: a paper may have a hundred. */
const Cell = memo(function Cell({ width, place, color, state, dark, round, onSelect }: CellProps) {
  const number = <AppText style={[styles.text, dark && styles.darkText]}>{place + 1}</AppText>;
  // Place 0 with the state 已答 reads 第1题，已答; without a state it is just 第1题.
  const label = `第${place + 1}题${state ? `，${state}` : ''}`;
  const look = [styles.number, round && styles.round, { backgroundColor: color }];
  // Without a handler the cell is announced as an image, not as something to press.
  return onSelect ? (
    <Touch tight accessibilityLabel={label} style={[styles.cell, { width }]} onPress={() => onSelect(place)}>
      <View style={look}>{number}</View>
    </Touch>
  ) : (
    <View accessible accessibilityRole="image" accessibilityLabel={label} style={[styles.cell, { width }]}>
      <View style={look}>{number}</View>
    </View>
  );
});

export interface NumberGridProps {
  cells: readonly NumberCell[];
  round?: boolean;
  /** Beyond it the numbers scroll; without it all of them stand there. */
  maxHeight?: number;
  /** So many to a row. */
  columns?: number;
  onSelect?: (place: number) => void;
}

/** The numbers of all questions. */
export function NumberGrid({ cells, round = false, maxHeight, columns = 8, onSelect }: NumberGridProps) {
  // Parents often pass a new function with each render. The ref holds the newest one, so a cell
  // that wasn't redrawn still calls the current handler and not an outdated one.
  const latest = useRef(onSelect);
  useEffect(() => {
    latest.current = onSelect;
  });
  // The empty dependency list keeps this function the same for the grid's whole life. Cells get it
  // only when `onSelect` is given, since its presence decides whether they can be pressed.
  const select = useCallback((place: number) => latest.current?.(place), []);
  return (
    <ScrollView style={[styles.grid, { maxHeight }]} contentContainerStyle={styles.cells}>
      {cells.map((cell, place) => (
        <Cell
          key={place}
          {...cell}
          width={`${100 / columns}%`}
          place={place}
          round={round}
          onSelect={onSelect && select}
        />
      ))}
    </ScrollView>
  );
}

/**
 * The radius of 17 is half of the 34 by 34 square, which makes it a circle. The cell around it is
 * 44 high, so the area for a tap is larger than what is coloured.
 */
const styles = StyleSheet.create({
  grid: { flexGrow: 0, flexShrink: 0, backgroundColor: themeVars.color_fill },
  cells: { flexDirection: 'row', flexWrap: 'wrap', padding: themeVars.space_md },
  cell: { height: 44, alignItems: 'center', justifyContent: 'center' },
  number: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center', borderRadius: themeVars.radius_sm },
  round: { borderRadius: 17 },
  text: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
  darkText: { color: themeVars.color_text_dark_gray },
});
