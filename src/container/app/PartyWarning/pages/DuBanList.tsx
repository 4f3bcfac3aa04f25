/*
 * Fetches one warning with its records by the id from the route, and shows the warning on a card
 * followed by a card for each record. The request's state goes to RequestStatusView, while the
 * page's heading stands outside it and is drawn from whatever is known so far.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { NoDataView } from '~/component/status/NoDataView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { timeText } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { getUrges } from '../api';
import { LevelBadge } from '../components/LevelBadge';
import { WarningPage } from '../components/WarningPage';

/** A warning with all that was said about it. */
export default function DuBanList({ params: { id = '' } }: PageProps<'DuBanList'>) {
  const { record, view } = useRecord(() => getUrges(id), { onFailure() {} });
  // Before there is a record both are undefined, which shows neither rows nor the notice that
  // there are none; that notice needs an array that is really empty.
  const { records, warning } = record ?? {};
  // The heading takes orgName if there is one, otherwise the member: a userName "A" without an
  // organisation gives "A | --", and before the answer it reads "-- | --". Using || puts the
  // dashes in place of empty strings too.
  const { ruleLabel, ruleDescription, state, orgName, userName, userBelongOrgName } = warning ?? {};
  return (
    <WarningPage title="被督办记录" name={orgName || `${userName || '--'} | ${userBelongOrgName || '--'}`}>
      <RequestStatusView {...view}>
        <ScrollView contentContainerStyle={styles.cards}>
          <View style={[styles.card, styles.warning]}>
            <LevelBadge state={state} inRow={false} />
            <Text style={styles.title}>{`${ruleLabel || '--'}|${ruleDescription || '--'}`}</Text>
          </View>
          {records?.length === 0 && <NoDataView message="暂无督办记录" style={styles.none} />}
          {records?.map((record) => (
            <View key={record.id} style={styles.card}>
              <Text style={themeText.reading}>督办意见：{record.content || '--'}</Text>
              <View style={styles.facts}>
                <Text style={[themeText.fact, styles.author]}>{record.urgeUserName}</Text>
                <Text style={themeText.fact}>{timeText(record.createdAt, 'YYYY-MM-DD HH:mm:ss')}</Text>
              </View>
            </View>
          ))}
        </ScrollView>
      </RequestStatusView>
    </WarningPage>
  );
}

/**
 * The style "warning" is laid over "card", so its row direction and gap win. In "title" the weight
 * follows the spread for the same reason.
 */
const styles = StyleSheet.create({
  cards: { gap: themeVars.space_md, padding: themeVars.space_xl, paddingTop: 0 },
  card: {
    gap: themeVars.space_md,
    padding: themeVars.space_xl,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
  warning: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_lg },
  title: { ...themeText.title, flex: 1, fontWeight: 'bold' },
  none: { height: 200 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: themeVars.space_md },
  author: { flexGrow: 1 },
});
