/*
 * Lists the people in a published check-up with their score and health status, leaving out those
 * marked absent. The period comes with the route and stands outside the status view, so it shows
 * while the results are still loading. The results are taken from useRecord, which gets them
 * through the dispatched action, and not read from the store.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { formatNumber, millToDate } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { PublicityDetail } from '../api';
import { healthTexts } from '../healthTexts';
import { heartHealthTypes as types } from '../store';

/** The published results of one check-up. */
export default function PublicityReport({ params: { data } }: PageProps<'PublicityReport'>) {
  const { record, view } = useRecord<PublicityDetail | null>(() =>
    store.dispatch(loadAsync(types.GET_PUBLIC_DETAIL, data?.id ?? '')),
  );
  // The place is counted after the filter and serves as key, so it marks a position and not a
  // person. A status without an entry in healthTexts leaves the third cell blank, while name and
  // score still show.
  return (
    <ScrollView style={styles.page}>
      <Text style={styles.time}>
        公示时间：{millToDate(data?.publicityStartAt)}~{millToDate(data?.publicityEndAt)}
      </Text>
      <RequestStatusView {...view}>
        {record?.attendances
          ?.filter(({ status }) => status !== 'ABSENT')
          .map(({ userName, score, healthStatus = '' }, place) => (
            <View key={place} style={styles.row}>
              <Text style={styles.cell}>{userName}</Text>
              <Text style={[styles.cell, styles.middle]}>{formatNumber(score)}分</Text>
              <Text style={[styles.cell, styles.right, { color: healthTexts[healthStatus]?.color }]}>
                {healthTexts[healthStatus]?.text}
              </Text>
            </View>
          ))}
      </RequestStatusView>
    </ScrollView>
  );
}

/**
 * With flex 1 each of the three cells takes a third of the row, so the columns line up whatever
 * the length of the texts.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  time: { ...themeText.secondary, padding: themeVars.space_xl },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  cell: { ...themeText.reading, flex: 1 },
  middle: { textAlign: 'center' },
  right: { textAlign: 'right' },
});
