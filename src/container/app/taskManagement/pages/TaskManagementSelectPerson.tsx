/*
 * Feeds a search picker with users and gives the result to `selectUser`. The params set the
 * variant: 'callMeeting' focuses the field at once, 'SINGLE' limits the choice to one.
 */
import { foundUsers } from '~/component/pickers/api';
import { SearchPicker } from '~/component/pickers/SearchPicker';
import type { PageProps } from '~/navigation/navigation.types';

/** Members of an organisation; for a video meeting a typed name finds those of all. */
export default function TaskManagementSelectPerson({ params }: PageProps<'TaskManagementSelectPerson'>) {
  const { selectedUser, selectUser, orgId, type, selectMode } = params;
  const forMeeting = type === 'callMeeting';
  // `everywhere` needs a text too: until something is typed, a meeting asks for no wider search
  // than other uses.
  return (
    <SearchPicker
      placeholder={forMeeting ? '请输入名字' : '请输入'}
      autoFocus={forMeeting}
      found={(text) => foundUsers({ text, orgId, everywhere: forMeeting && !!text })}
      textOf={({ userName, orgName, avatar }) => ({ title: userName, subTitle: orgName, avatar: avatar ?? '' })}
      selected={selectedUser}
      single={selectMode === 'SINGLE'}
      onFinish={selectUser}
    />
  );
}
