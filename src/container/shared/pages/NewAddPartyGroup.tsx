/*
 * Works like `NewAddGroup`, but with the party groups as its source; title and groups again win
 * over the params.
 */
import { partyGroups } from '~/component/pickers/api';
import { GroupPicker } from '~/component/pickers/GroupPicker';
import type { PageProps } from '~/navigation/navigation.types';

export default function NewAddPartyGroup({ params }: PageProps<'NewAddPartyGroup'>) {
  return <GroupPicker {...params} title="按党小组选" groups={partyGroups()} />;
}
