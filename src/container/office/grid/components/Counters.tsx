/*
 * Draws two figures side by side, each above its name, for the rows of areas and of people.
 */
import { StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';

/**
 * A count that the server left out is shown as 0.
 */
const counter = (name: string, count?: number) => (
  <View style={styles.counter}>
    <Text style={styles.count}>{count ?? 0}</Text>
    <Text style={themeText.fact}>{name}</Text>
  </View>
);

/** How many problems wait, and how many there were. */
export const Counters = ({ unSolveCount, count }: { unSolveCount?: number; count?: number }) => (
  <View style={styles.row}>
    {counter('待处理', unSolveCount)}
    {counter('总计', count)}
  </View>
);

/**
 * In a row 300 wide each counter takes at least 60 and the gap 60, which leaves 60 at either side.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: '20%', marginTop: themeVars.space_lg },
  counter: { minWidth: '20%', alignItems: 'center' },
  count: { fontSize: themeVars.font_size_figure, fontWeight: 'bold', color: themeVars.color_text_base },
});
