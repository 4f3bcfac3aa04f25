/*
 * Gives `PersonPicker` a source that searches the members by the typed text and the `activityId`
 * from the params.
 */
import { activityMembers } from '~/component/pickers/api';
import { PersonPicker } from '~/component/pickers/PersonPicker';
import type { PageProps } from '~/navigation/navigation.types';

/** Persons for an activity. */
export default function NewAddPerson({ params }: PageProps<'NewAddPerson'>) {
  return (
    <PersonPicker
      {...params}
      placeholder="请输入党员姓名"
      persons={({ text }) => activityMembers({ text, activityId: params.activityId })}
    />
  );
}
