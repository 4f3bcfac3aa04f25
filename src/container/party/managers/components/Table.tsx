import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '../../../../theme/theme';

export interface Column<Row> {
  field: keyof Row & string;
  title?: string;
  key?: string;
  render?: (value: any, row: Row, index: number) => ReactNode;
}
interface TableProps<Row> {
  columns: Column<Row>[];
  data: readonly Row[];
}

const sides = { middle: 'center', start: 'flex-start', end: 'flex-end' } as const;
type Side = keyof typeof sides;

function Lines<Row extends object>({ columns, data, sideOf }: TableProps<Row> & { sideOf: (place: number) => Side }) {
  return data.map((row, index) => (
    <View key={(row as { key?: string }).key ?? index} style={[styles.line, index % 2 === 1 && styles.odd]}>
      {columns.map(({ field, key = field, render }, place) => {
        const value = row[field];
        const cell = render ? render(value, row, index) : String(value ?? '');
        return (
          <View key={key} style={[styles.cell, { alignItems: sides[sideOf(place)] }]}>
            {typeof cell === 'string' ? <Text style={themeText.body}>{cell}</Text> : cell}
          </View>
        );
      })}
    </View>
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
export const HeaderlessTable = <Row extends object>({ columns, data }: TableProps<Row>) => (
  <Lines
    columns={columns}
    data={data}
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
