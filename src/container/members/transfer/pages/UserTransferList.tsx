/*
 * Shows the rows that ownTransfers supplies in a refreshable list; a tap hands the whole record to
 * the detail page as data, not just an id.
 */
import { RefreshList } from '~/component/lists/RefreshList';
import type { PageProps } from '~/navigation/navigation.types';
import { ownTransfers } from '../api';
import { TransferHead } from '../components/TransferHead';

/** The user's own applications. */
export default function UserTransferList({ navigation }: PageProps<'UserTransferList'>) {
  return (
    <RefreshList
      {...ownTransfers()}
      renderItem={({ item: data }) => (
        <TransferHead transfer={data} onPress={() => navigation.navigate('UserTransferDetail', { data })} />
      )}
    />
  );
}
