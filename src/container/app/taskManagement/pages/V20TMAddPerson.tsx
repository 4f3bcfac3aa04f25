/*
 * Opens the person picker on taskMembers; the page's params come first, so the props written after
 * them win.
 */
import { taskMembers } from '~/component/pickers/api';
import { PersonPicker } from '~/component/pickers/PersonPicker';
import type { PageProps } from '~/navigation/navigation.types';

/** Persons for a task. */
export default function V20TMAddPerson({ params }: PageProps<'V20TMAddPerson'>) {
  return <PersonPicker {...params} placeholder="请输入人员姓名" subTitleNumberOfLines={6} persons={taskMembers} />;
}
