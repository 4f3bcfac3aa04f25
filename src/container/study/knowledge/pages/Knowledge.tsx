/*
 * Shows a course's title and, once the page reports itself opened, a chart of its knowledge
 * points. The inner component dispatches the load, and knowledgeGraph turns the record it gets
 * back into chart options.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Chart } from '~/component/charts/Chart';
import { useRecord } from '~/component/status/useRecord';
import { mineTypes } from '~/container/mine/types';
import type { PageProps } from '~/navigation/navigation.types';
import { useOpened } from '~/navigation/useOpened';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { knowledgeGraph, type Knowledge as Graph } from '../knowledgeGraph';

/**
 * A component of its own so that its hooks, and with them the request, start when it is mounted,
 * which Knowledge holds back until useOpened says so.
 */
function KnowledgeChart({ courseId }: { courseId?: string }) {
  const { height } = useWindowDimensions();
  const { record, view } = useRecord<Graph>(
    () => store.dispatch(loadAsync(mineTypes.GET_PERSON_KNOWLEDGE, { courseId })),
    { onFailure() {} },
  );
  // Until a record is there, option stays falsy and no graph is built from nothing; view carries
  // the state of loading to the chart. The height follows the window, so 800 gives a chart of 700.
  return <Chart height={height - 100} option={record && knowledgeGraph(record)} view={view} />;
}

/** What a course teaches, as points that belong together. */
export default function Knowledge({ params: { useId, title = '' } }: PageProps<'Knowledge'>) {
  const isReady = useOpened();
  return (
    <View style={styles.page}>
      <Text style={styles.title}>{`课程知识点：${title}`}</Text>
      {isReady && <KnowledgeChart courseId={useId} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  title: {
    ...themeText.title,
    padding: themeVars.space_lg,
    fontSize: themeVars.font_size_nav_heading,
    color: themeVars.color_text_black,
  },
});
