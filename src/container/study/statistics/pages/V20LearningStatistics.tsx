/*
 * Shows two cards, for party members and for activists, above one list of both kinds. A single
 * request serves it all: the reply's figures go to the cards through `setFigures`, its page to the
 * list. The cards are the list's header and so scroll away with the rows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { SectionTitle } from '~/component/rows/SectionTitle';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { branchMembers, type BranchFigures } from '../api';
import { GroupCard } from '../components/GroupCard';
import { memberRow } from '../components/MemberRow';

const renderItem = memberRow(true);

/** A branch, its party members and its activists. */
export default function V20LearningStatistics({ params: { id } }: PageProps<'V20LearningStatistics'>) {
  const [figures, setFigures] = useState<BranchFigures>();
  // The empty object only makes destructuring possible before the first reply. The cards test
  // `figures` itself, so that "not known yet" isn't mistaken for a row of zeros.
  const { total, joinTotal, finishTotal, acTotal, acJoinTotal, acFinishTotal } = figures ?? {};
  return (
    <RefreshList
      {...branchMembers(id, setFigures)}
      renderItem={renderItem}
      ListHeaderComponent={
        <>
          <View style={styles.cards}>
            <GroupCard name="党员" icon="group" figures={figures && [total, joinTotal, finishTotal]} />
            <GroupCard name="积极分子" icon="star" figures={figures && [acTotal, acJoinTotal, acFinishTotal]} />
          </View>
          <SectionTitle hiddenSpace title="支部成员学习进度" />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', gap: themeVars.space_lg, padding: themeVars.space_lg },
});
