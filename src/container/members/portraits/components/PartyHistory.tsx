/*
 * Draws a member's history as a timeline, with a dot and a text for an event and a vertical line
 * joining the dots. `showDetail` only chooses how many of the loaded events are drawn. The line is
 * made of pieces, one to a row, which are cut off at the first dot and, when unfolded, at the
 * last.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { ListCell } from '~/component/rows/ListCell';
import { NoDataView } from '~/component/status/NoDataView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { timeText } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import { getHistory } from '../api';

/** How a member came this far: the latest event, or all of them. */
export function PartyHistory({ userId }: { userId?: string }) {
  // `onFailure` does nothing, as a failure shows through `view` in the place of this part.
  const { record: data, view } = useRecord(() => getHistory({ userId }), { onFailure() {} });
  const [showDetail, setShowDetail] = useState(false);
  if (!data) return <RequestStatusView isPart {...view} style={styles.place} />;
  if (!data.length) return <NoDataView />;
  const hasMore = data.length > 1;
  // Nothing is sorted: folded, the first event of the reply stands for the latest, so the list has
  // to come newest first.
  const events = showDetail ? data : data.slice(0, 1);
  return (
    <View style={styles.block}>
      {events.map(({ event, time }, place) => (
        <View key={place} style={styles.event}>
          <View
            style={[
              styles.line,
              !place && styles.fromDot,
              showDetail && place === events.length - 1 && styles.toDot,
              !hasMore && styles.none,
            ]}
          />
          <View style={[styles.dot, !place && styles.first]} />
          <ListCell
            title={event}
            subTitle={timeText(time, 'YYYY-MM-DD')}
            subTitleStyle={themeText.fact}
            style={styles.cell}
          />
        </View>
      ))}
      {hasMore && (
        <Touch quiet style={styles.toggle} onPress={() => setShowDetail(!showDetail)}>
          {!showDetail && <View style={styles.line} />}
          <Text style={styles.word}>{showDetail ? '收起全部历程' : '展开全部历程'}</Text>
        </Touch>
      )}
    </View>
  );
}

const dotTop = 18;
const styles = StyleSheet.create({
  place: { minHeight: 150, backgroundColor: themeVars.color_fill },
  block: { backgroundColor: themeVars.color_fill },
  event: { minHeight: 70, paddingLeft: 32 },
  line: {
    position: 'absolute',
    left: 19.5,
    top: 0,
    bottom: 0,
    width: 1,
    backgroundColor: themeVars.color_off,
  },
  fromDot: { top: dotTop + 4 },
  toDot: { bottom: undefined, height: dotTop + 4 },
  none: { height: 0 },
  dot: {
    position: 'absolute',
    left: 16,
    top: dotTop,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: themeVars.color_off,
  },
  first: { backgroundColor: themeVars.color_brand },
  cell: { minHeight: 70 },
  toggle: { minHeight: 40, justifyContent: 'center', paddingLeft: 48 },
  word: { ...themeText.fact, color: themeVars.color_brand },
});
