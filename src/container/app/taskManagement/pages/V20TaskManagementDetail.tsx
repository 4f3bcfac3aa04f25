/*
 * Shows the shared task page in the variant for servers that pass the 2.0.0 check.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { TaskPage } from '../components/TaskPage';

export default function V20TaskManagementDetail({ params }: PageProps<'V20TaskManagementDetail'>) {
  return <TaskPage params={params} isNew />;
}
