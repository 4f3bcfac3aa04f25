/*
 * Lists the members of one organisation with their warning counts and lets the user switch to
 * another organisation. The choice is made on the page `WarningPartySelect`, which receives
 * `selectParty` as a parameter. Each page of the list reports its total through `onTotal` on the
 * way to the rows.
 */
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
  /** Gets null as another organisation is chosen, until its list has answered. */
  onTotal: (total?: number | null) => void;
}

/** The members of an organisation with the number of their warnings. */
export function MemberCounts({ first, onTotal }: MemberCountsProps) {
  const navigation = usePageNavigation();
  // `first` is only the initial value; a later change of the prop does not alter the selection.
  const [selectedParty, setSelectedParty] = useState(first);
  const selectParty = (chosen: typeof first) => {
    // Choosing the same organisation again must not report null: the list's key stays the same, so
    // it is not mounted anew, and null could remain with no reply to replace it.
    if (chosen.id !== selectedParty.id) onTotal(null);
    setSelectedParty(chosen);
  };
  // Keying the list by organisation drops the old rows and the paging with them.
  return (
    <View style={styles.page}>
      <TitleArrowRow
        title={selectedParty.name}
        onPress={() => navigation.navigate('WarningPartySelect', { selectedParty, selectParty })}
      />
      <RefreshList
        key={selectedParty.id}
        {...memberCounts(selectedParty.id)}
        getStandardData={(page: PagedReply) => {
          // Reports the total in passing and returns the page unchanged.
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
