/*
 * Shows one member as a list cell and settles what a tap does: open the record, hand the cellphone
 * to call, or nothing. The flags come from the caller, and isPlain wins over isAllowEdit, since
 * the cell then gets no handler at all.
 */
import { StyleSheet } from 'react-native';
import { Head } from '~/component/pictures/Head';
import { ListCell } from '~/component/rows/ListCell';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText } from '~/theme/theme';
import type { BranchMember } from '../api';
import { call } from '../call';

interface BranchMemberRowProps {
  member: BranchMember;
  /** The tap opens the record, not the dialler. */
  isAllowEdit?: boolean;
  /** The row only shows. */
  isPlain?: boolean;
}

export function BranchMemberRow({ member, isAllowEdit, isPlain }: BranchMemberRowProps) {
  const navigation = usePageNavigation();
  // A member without an id still gives the record page a string, though an empty one.
  const { id = '', userName, cellphone, avatar } = member;
  // A missing cellphone needs no check here, because call answers it with a toast.
  const press = () => (isAllowEdit ? navigation.navigate('DYInfoShowPage', { id }) : call(cellphone));
  return (
    <ListCell
      title={userName}
      subTitle={cellphone}
      subTitleStyle={themeText.fact}
      leftComponent={<Head avatar={avatar ?? ''} />}
      style={styles.row}
      onPress={isPlain ? undefined : press}
    />
  );
}

const styles = StyleSheet.create({ row: { minHeight: 64 } });
