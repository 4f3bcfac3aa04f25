/*
 * Joins a text field to a list of members. Only submitting the field changes the search value, so
 * typing alone asks for nothing; the value goes into branchMembers, whose result is spread into
 * the list as props. The list starts out with an empty search value.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { themeVars } from '~/theme/theme';
import { branchMembers, type BranchMember } from '../api';
import { BranchMemberRow } from './BranchMemberRow';

/** Finds members of the branch by their names. */
export function MemberSearch({ isAllowEdit }: { isAllowEdit: boolean }) {
  const list = useRef<RefreshListHandle<BranchMember>>(null);
  const [searchValue, setSearchValue] = useState('');
  return (
    <View style={styles.page}>
      <LabeledTextInput
        autoFocus
        placeholder="搜索..."
        returnKeyType="search"
        containerStyle={styles.box}
        style={styles.field}
        onSubmitEditing={({ nativeEvent }) => {
          // Spaces around the words are dropped, so " li " searches for the same as "li".
          setSearchValue(nativeEvent.text.trim());
          // Submitting the same words again changes no state and renders nothing anew, so the list
          // has to be told through its handle.
          list.current?.refresh();
        }}
      />
      <RefreshList
        {...branchMembers({ searchValue })}
        ref={list}
        renderItem={({ item }) => <BranchMemberRow member={item} isAllowEdit={isAllowEdit} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  box: { minHeight: 35, margin: 10, borderRadius: themeVars.radius_sm, backgroundColor: themeVars.color_fill_base },
  field: { height: 35 },
});
