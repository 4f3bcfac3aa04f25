/*
 * Shows the shared task page in the variant for servers that fail the 2.0.0 check.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { TaskPage } from '../components/TaskPage';

export default function OldTaskManagementDetail({ params }: PageProps<'OldTaskManagementDetail'>) {
  return <TaskPage params={params} isNew={false} />;
}
