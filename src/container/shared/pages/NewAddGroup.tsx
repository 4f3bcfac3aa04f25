/*
 * Passes the params on to `GroupPicker` with the chat groups as its source; title and groups come
 * after the spread, so params can't replace them.
 */
import { chatGroups } from '~/component/pickers/api';
import { GroupPicker } from '~/component/pickers/GroupPicker';
import type { PageProps } from '~/navigation/navigation.types';

export default function NewAddGroup({ params }: PageProps<'NewAddGroup'>) {
  return <GroupPicker {...params} title="按群组选" groups={chatGroups()} />;
}
