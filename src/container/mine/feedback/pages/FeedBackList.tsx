/*
 * Lists the problems reported within the user's current organisation, page by page. A row opens
 * the details by the problem's id, and the header button opens the form for a new one. The
 * organisation comes from the store and goes into the list's query, so a change of it asks for a
 * different list.
 */
import { useCallback } from 'react';
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { RefreshList } from '~/component/lists/RefreshList';
import { StatusTag } from '~/component/status/StatusTag';
import { millToString } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import { problemList, type FeedbackProblem } from '../api';
import { ReportButton } from '../components/ReportButton';
import { problemTypeOf } from '../problemTypes';

/** What the user has reported. The header's button reports something new. */
export default function FeedBackList({ navigation }: PageProps<'FeedBackList'>) {
  const orgId = useStoreState((state) => state.myMes.orgId);

  // Kept stable between renders while navigation stays the same, so rows needn't be redrawn for a
  // new function. "UNREAD" is the one status that shows as answered; any other, or none at all,
  // shows as waiting.
  const renderItem = useCallback(
    ({ item: { id, problemName, problemType, createdAt, status } }: ListRenderItemInfo<FeedbackProblem>) => (
      <Touch style={styles.row} onPress={() => navigation.navigate('FeedBackDetailPage', { fbId: id })}>
        <View style={styles.texts}>
          <Text style={styles.name} numberOfLines={lines(1)}>
            {problemName}
          </Text>
          <Text style={styles.text}>问题类型: {problemTypeOf(problemType).name}</Text>
          <Text style={styles.text}>申请时间: {millToString(createdAt)}</Text>
        </View>
        {status === 'UNREAD' ? (
          <StatusTag label="已反馈" />
        ) : (
          <StatusTag label="待反馈" color={themeVars.color_tag_waiting} />
        )}
      </Touch>
    ),
    [navigation],
  );

  // The paged description supplies the list's loading props. Renewing on return lets the list
  // catch up after a visit to the form or to a problem.
  return <RefreshList {...problemList(orgId)} renewsOnReturn renderItem={renderItem} />;
}
// Set on the component itself because the header is drawn outside the page's own render. The
// spread hands navigation on to the button.
FeedBackList.navigationOptions = (page: Pick<PageProps, 'navigation'>) => ({ headerRight: <ReportButton {...page} /> });

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  texts: { flex: 1, marginRight: themeVars.space_lg },
  name: themeText.title,
  text: { ...themeText.fact, marginTop: themeVars.space_sm },
});
