/*
 * Shows a place's key tasks as a table and, below it, a chart ranking their completion. The two
 * come from separate requests with separate states, so either can load or fail without hiding the
 * other. The table's title and head line stand outside the status view and are there from the
 * start.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import { getKeyRanking, getKeyTasks } from '../api';
import { DJColumnarView } from '../components/DJCharts';

/** How far the key tasks of an area or an organisation are. */
export default function KeyWorkPage({ params }: PageProps<'KeyWorkPage'>) {
  const { record: tasks, view } = useRecord(() => getKeyTasks(params));
  const ranking = useRecord(() => getKeyRanking(params));
  // Draws the head line as well as the task lines, which keeps their columns alike. Callers turn
  // values into text first: a missing rank or name becomes empty, a missing rate '0%'. Tasks use
  // their index as key, which cannot clash with 'head'.
  const row = (key: string, [rank, name, rate]: [string, string, string], isHead = false) => {
    const text = [styles.text, isHead && styles.strong];
    return (
      <View key={key} style={styles.row}>
        <Text style={[text, styles.rank]}>{rank}</Text>
        <Text style={[text, styles.name]} numberOfLines={lines(1)}>
          {name}
        </Text>
        <Text style={text}>{rate}</Text>
      </View>
    );
  };
  return (
    <ScrollView>
      <View style={styles.table}>
        <Text style={styles.title}>重点工作任务完成情况</Text>
        {row('head', ['排名', '任务名', '完成率'], true)}
        <RequestStatusView {...view}>
          {tasks?.map(({ rank, name, rate }, place) =>
            row(String(place), [`${rank ?? ''}`, name ?? '', `${rate ?? 0}%`]),
          )}
        </RequestStatusView>
      </View>
      <DJColumnarView type="1" title="重点工作任务完成排名" valueArr={ranking.record} view={ranking.view} />
    </ScrollView>
  );
}

/**
 * The rank has a fixed 48 and the name takes what is left, so names begin at the same place in
 * every line and the rate ends at the right edge.
 */
const styles = StyleSheet.create({
  table: { marginBottom: 10, backgroundColor: themeVars.color_fill },
  title: { ...themeText.title, padding: themeVars.space_xl, fontWeight: 'bold' },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
  },
  text: themeText.body,
  strong: { fontWeight: 'bold' },
  rank: { width: 48 },
  name: { flex: 1 },
});
