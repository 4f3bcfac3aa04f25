/*
 * Draws rows of equally wide cells from a list of column descriptions. Both tables leave the rows
 * to Lines and differ in titles and alignment: SimpleTable centres its cells under a title row,
 * HeaderlessTable spreads the columns from edge to edge.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { themeText, themeVars } from '~/theme/theme';

export interface Column<Row> {
  field: keyof Row & string;
  title?: string;
  /**
   * Tells columns apart for React. It is needed when two columns read the same field, since field
   * is the default.
   */
  key?: string;
  /**
   * Replaces the plain text of a cell. It gets the field's value, the whole row and the row's
   * index; a returned string is still wrapped in Text.
   */
  render?: (value: any, row: Row, index: number) => ReactNode;
}
interface TableProps<Row> {
  columns: Column<Row>[];
  data: readonly Row[];
  /** A tap anywhere on a row. */
  onPress?: (row: Row) => void;
}

const sides = { middle: 'center', start: 'flex-start', end: 'flex-end' } as const;
type Side = keyof typeof sides;

interface LinesProps<Row> extends TableProps<Row> {
  /**
   * Gives a column's side by its place, counted from 0. With three columns HeaderlessTable answers
   * start, middle, end; a single column is at place 0 and gets start.
   */
  sideOf: (place: number) => Side;
}

function Lines<Row extends object>({ columns, data, onPress, sideOf }: LinesProps<Row>) {
  // Without a tap handler a row is a plain View, so it doesn't react to touch.
  const Line = onPress ? Touch : View;
  return data.map((row, index) => (
    <Line
      key={(row as { key?: string }).key ?? index}
      style={[styles.line, index % 2 === 1 && styles.odd]}
      {...(onPress && { onPress: () => onPress(row) })}
    >
      {columns.map(({ field, key = field, render }, place) => {
        const value = row[field];
        // The ?? keeps a 0 visible and turns null and undefined into an empty cell.
        const cell = render ? render(value, row, index) : String(value ?? '');
        return (
          <View key={key} style={[styles.cell, { alignItems: sides[sideOf(place)] }]}>
            {typeof cell === 'string' ? <Text style={themeText.body}>{cell}</Text> : cell}
          </View>
        );
      })}
    </Line>
  ));
}

/** Rows of equal cells under their titles. */
export const SimpleTable = <Row extends object>({ columns, data }: TableProps<Row>) => (
  <View>
    <View style={[styles.line, styles.odd]}>
      {columns.map(({ field, key = field, title }) => (
        <View key={key} style={[styles.cell, { alignItems: 'center' }]}>
          <Text style={themeText.secondary}>{title}</Text>
        </View>
      ))}
    </View>
    <Lines columns={columns} data={data} sideOf={() => 'middle'} />
  </View>
);

/** The same without titles, from edge to edge. */
export const HeaderlessTable = <Row extends object>({ columns, ...table }: TableProps<Row>) => (
  <Lines
    {...table}
    columns={columns}
    sideOf={(place) => (place === 0 ? 'start' : place === columns.length - 1 ? 'end' : 'middle')}
  />
);

const styles = StyleSheet.create({
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  odd: { backgroundColor: themeVars.color_fill_base },
  cell: { flex: 1 },
});
