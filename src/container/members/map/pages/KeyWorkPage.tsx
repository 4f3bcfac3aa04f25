import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { getKeyRanking, getKeyTasks } from '../api';
import { DJColumnarView } from '../components/DJCharts';
import { useLoaded, usePart } from '../usePart';

/** How far the key tasks of an area or an organisation are. */
export default function KeyWorkPage({ params }: PageProps<'KeyWorkPage'>) {
  const tasks = usePart(() => getKeyTasks(params));
  const { data: ranking = [], status } = useLoaded(() => getKeyRanking(params));
  const row = (key: string, [rank, name, rate]: [string, string, string], isHead = false) => {
    const text = [styles.text, isHead && styles.strong];
    return (
      <View key={key} style={styles.row}>
        <Text style={[text, styles.rank]}>{rank}</Text>
        <Text style={[text, styles.name]} numberOfLines={1}>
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
        {tasks?.map(({ rank, name, rate }, place) =>
          row(String(place), [`${rank ?? ''}`, name ?? '', `${rate ?? 0}%`]),
        )}
      </View>
      <DJColumnarView title="重点工作任务完成排名" valueArr={status === 'loading' ? undefined : ranking} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  table: { marginBottom: 10, backgroundColor: themeVars.color_fill },
  title: { ...themeText.title, padding: themeVars.space_xl, fontWeight: 'bold' },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
  },
  text: themeText.body,
  strong: { fontWeight: 'bold' },
  rank: { width: 48 },
  name: { flex: 1 },
});
