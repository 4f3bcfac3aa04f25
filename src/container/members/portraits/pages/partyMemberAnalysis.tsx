/*
 * Shows the ranking of members, and a second one for a party group if the user may see it. The
 * permission is asked first and decides the layout: a spinner while it loads, two tabs when it is
 * granted, else the plain ranking. A failed request thus still leaves the plain ranking, with the
 * failure shown above it.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { FailedParts } from '~/component/status/FailedParts';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { getGroupPermission } from '../api';
import { MemberRanking } from '../components/MemberRanking';

/** Members by their points, and for some those of their own party group beside them. */
export default function PartyMemberAnalysis({ params }: PageProps<'partyMemberAnalysis'>) {
  // Handed on to the rankings as well as to the bar.
  const title = params.title || '党员画像';
  // The empty handler leaves the telling of a failure to `FailedParts`.
  const permission = useRecord(getGroupPermission, { onFailure() {} });
  // Empty until the answer is there. The tabs need both `hasPermission` and an id, since the
  // second ranking is asked for by that id.
  const group = permission.record;
  return (
    <View style={styles.page}>
      <NavBar title={title} />
      <FailedParts parts={[permission]} />
      {permission.status === 'loading' ? (
        <RequestStatusView status="loading" />
      ) : group?.hasPermission && group.id ? (
        <Tabs eager>
          <Tab tabLabel="党员列表">
            <MemberRanking title={title} />
          </Tab>
          <Tab tabLabel={group.name ?? ''}>
            <MemberRanking title={title} groupId={group.id} />
          </Tab>
        </Tabs>
      ) : (
        <MemberRanking title={title} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
