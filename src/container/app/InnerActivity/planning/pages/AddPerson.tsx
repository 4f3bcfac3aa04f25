/*
 * Passes the typed text and the activity's id to participants() as the search, and shows each hit
 * by name, organisation and picture. Earlier selection, limit and result handler go from the
 * caller's params straight to SearchPicker.
 */
import { plainFooter } from '~/component/lists/ListFooter';
import { SearchPicker } from '~/component/pickers/SearchPicker';
import type { PageProps } from '~/navigation/navigation.types';
import { participants } from '../api';

/** Persons who can take part in an activity. */
export default function AddPerson({ params }: PageProps<'AddPerson'>) {
  const { selectedUser, selectUser, activityId, maxCount } = params;
  return (
    <SearchPicker
      {...plainFooter}
      found={(text) => participants({ text, activityId })}
      textOf={({ userName, orgName, avatar }) => ({ title: userName, subTitle: orgName, avatar: avatar ?? '' })}
      selected={selectedUser}
      maxCount={maxCount}
      onFinish={selectUser}
    />
  );
}
