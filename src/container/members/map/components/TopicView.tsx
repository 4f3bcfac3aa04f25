/*
 * Loads one topic's figures for a place and draws them as a ranking chart followed by pies. The
 * request's state goes into the chart's `view`, so the chart also stands for loading and failure
 * while there are no figures.
 */
import { StyleSheet, View } from 'react-native';
import { EmptyListView } from '~/component/status/EmptyListView';
import { NoContentView } from '~/component/status/NoContentView';
import { useRecord } from '~/component/status/useRecord';
import { themeVars } from '~/theme/theme';
import type { Place } from '../api';
import { loadTopic, type Topic, type TopicFigures } from '../topics';
import { DJColumnarDoubleView, DJMapPieView } from './DJCharts';

const nothing: TopicFigures = { ranking: [], pies: [] };

/** The figures of one topic, loaded each time it is chosen. */
export function TopicView({ topic, place }: { topic: Topic; place: Place }) {
  // Without either id no request goes out and the empty figures stand in, so the chart then
  // appears just for a topic with `alwaysChart`.
  const hasPlace = !!(place.id || place.orgId);
  const { record: figures, view } = useRecord(async () => (hasPlace ? loadTopic(topic, place) : nothing));
  const { ranking, pies } = figures ?? nothing;
  // Pies without data are dropped first, so a topic whose pies are all empty counts as having none
  // in the test below.
  const parts = pies.filter((pie) => pie.dataList.length);
  // a problem list without a ranking shows its empty chart
  if (hasPlace && figures && !ranking.length && !parts.length && !topic.piesNeedRanking) {
    return (
      <View style={styles.empty}>
        {topic.emptyTitle ? <NoContentView title={topic.emptyTitle} /> : <EmptyListView />}
      </View>
    );
  }
  return (
    <>
      {(!figures || ranking.length > 0 || topic.alwaysChart) && (
        <DJColumnarDoubleView
          title={topic.title}
          valueArr={figures?.ranking}
          view={view}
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
