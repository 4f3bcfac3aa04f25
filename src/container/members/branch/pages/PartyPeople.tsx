/*
 * Lists the members of the branch under a bar of its own. One right, worked out from the profile,
 * governs two things: whether the bar offers to add a member, and whether a tap on a row opens the
 * record or calls.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { RefreshList } from '~/component/lists/RefreshList';
import { isAfterSending } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { branchMembers } from '../api';
import { BranchMemberRow } from '../components/BranchMemberRow';
import { isAllowEdit } from '../ownBranch';

/** The telephone numbers of the user's branch. */
export default function PartyPeople({ navigation }: PageProps<'PartyPeople'>) {
  // Read once when the page opens, so the button and the rows agree for as long as it stays open.
  const [mayEdit] = useState(() => isAllowEdit(store.getState().myMes));
  return (
    <View style={styles.page}>
      <NavBar
        title="支部通讯录"
        rightTitle={mayEdit ? '新增' : undefined}
        rightOnPress={() => isAfterSending() || navigation.navigate('AddDYInformationPage', { isEdit: false })}
      />
      <RefreshList
        {...branchMembers({})}
        renderItem={({ item }) => <BranchMemberRow member={item} isAllowEdit={mayEdit} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
