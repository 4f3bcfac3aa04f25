/*
 * Offers the task templates whose name is searched for and lets the user choose one. The result
 * goes back through `selectUser`, which gets templates here in spite of its name.
 */
import { plainFooter } from '~/component/lists/ListFooter';
import { SearchPicker } from '~/component/pickers/SearchPicker';
import type { PageProps } from '~/navigation/navigation.types';
import { taskTemplates } from '../api';

/** The form that participants of a task fill in. */
export default function TaskSelectTemplate({ params: { selectedUser, selectUser } }: PageProps<'TaskSelectTemplate'>) {
  return (
    <SearchPicker
      single
      found={(name) => taskTemplates({ name })}
      textOf={({ tableName }) => ({ title: tableName })}
      selected={selectedUser}
      onFinish={selectUser}
      rowHeight={44}
      {...plainFooter}
    />
  );
}
