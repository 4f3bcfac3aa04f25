import { StyleSheet, View } from 'react-native';
import { EmptyListView } from '~/component/status/EmptyListView';
import { NoContentView } from '~/component/status/NoContentView';
import { themeVars } from '~/theme/theme';
import type { Place } from '../api';
import { loadTopic, type Topic } from '../topics';
import { useLoaded } from '../usePart';
import { DJColumnarDoubleView, DJMapPieView } from './DJCharts';

const nothing = { ranking: [], pies: [] };

/** The figures of one topic, loaded each time it is chosen. */
export function TopicView({ topic, place }: { topic: Topic; place: Place }) {
  const hasPlace = !!(place.id || place.orgId);
  const { data: figures, status } = useLoaded(async () => (hasPlace ? loadTopic(topic, place) : undefined));
  const isLoading = hasPlace && status === 'loading';
  const { ranking, pies } = figures ?? nothing;
  const parts = pies.filter((pie) => pie.dataList.length);
  // a problem list without a ranking shows its empty chart
  if (figures && !ranking.length && !parts.length && !topic.piesNeedRanking) {
    return (
      <View style={styles.empty}>
        {topic.emptyTitle ? <NoContentView title={topic.emptyTitle} /> : <EmptyListView />}
      </View>
    );
  }
  return (
    <>
      {(isLoading || ranking.length > 0 || topic.alwaysChart) && (
        <DJColumnarDoubleView
          title={topic.title}
          valueArr={isLoading ? undefined : ranking}
          tagName0={topic.tagName0}
          tagName1={topic.tagName1}
        />
      )}
      {parts.map((pie) => (
        <DJMapPieView key={pie.title} {...pie} />
      ))}
    </>
  );
}

const styles = StyleSheet.create({ empty: { minHeight: 390, backgroundColor: themeVars.color_fill } });
