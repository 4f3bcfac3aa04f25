import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { TitleArrowRow } from '~/component/rows/TitleArrowRow';
import type { PagedReply } from '~/core/request/paged';
import { usePageNavigation } from '~/navigation/PageContext';
import { memberCounts } from '../api';
import { CountRow } from './CountRow';

interface MemberCountsProps {
  first: { id: string; name: string };
  onTotal: (total?: number) => void;
}

/** The members of an organisation with the number of their warnings. */
export function MemberCounts({ first, onTotal }: MemberCountsProps) {
  const navigation = usePageNavigation();
  const [selectedParty, setSelectedParty] = useState(first);
  return (
    <View style={styles.page}>
      <TitleArrowRow
        title={selectedParty.name}
        onPress={() => navigation.navigate('WarningPartySelect', { selectedParty, selectParty: setSelectedParty })}
      />
      <RefreshList
        key={selectedParty.id}
        {...memberCounts(selectedParty.id)}
        getStandardData={(page: PagedReply) => {
          onTotal(page.total);
          return page;
        }}
        renderItem={({ item: member }) => (
          <CountRow
            isRound
            name={member.userName}
            avatar={member.avatar}
            picture={require('~/images/head_88x88.png')}
            counts={member}
            onPress={() => navigation.navigate('MemberWarningDetailList', { id: member.userId, name: member.userName })}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
