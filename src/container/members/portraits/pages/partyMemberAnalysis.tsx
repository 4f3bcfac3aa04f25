import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { getGroupPermission, type GroupPermission } from '../api';
import { MemberRanking } from '../components/MemberRanking';

/** Members by their points, and for some those of their own party group beside them. */
export default function PartyMemberAnalysis({ params }: PageProps<'partyMemberAnalysis'>) {
  const title = params.title || '党员画像';
  const [group, setGroup] = useState<GroupPermission>();
  useEffect(() => {
    getGroupPermission().then(setGroup, () => setGroup({}));
  }, []);
  return (
    <View style={styles.page}>
      <NavBar title={title} />
      {!group && <RequestStatusView status="loading" />}
      {group?.hasPermission && group.id ? (
        <Tabs eager>
          <Tab tabLabel="党员列表">
            <MemberRanking title={title} />
          </Tab>
          <Tab tabLabel={group.name ?? ''}>
            <MemberRanking title={title} groupId={group.id} />
          </Tab>
        </Tabs>
      ) : (
        group && <MemberRanking title={title} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
