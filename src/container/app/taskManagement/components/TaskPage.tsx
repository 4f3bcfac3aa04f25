import { useState } from 'react';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { Routes } from '~/navigation/routes';
import { useTask } from '../useTask';
import { TaskDetail } from './TaskDetail';
import { TaskForm } from './TaskForm';

interface TaskPageProps {
  params: Routes['TaskManagementDetail'];
  /** The server is of 2.0.0 or later. */
  isNew: boolean;
}

/** A task: its form while it is written, then what all who have to do with it see. */
export function TaskPage({ params, isNew }: TaskPageProps) {
  const handle = useTask(params.id ?? '');
  const [opened] = useState(() => Date.now());
  const parentId = params.parentId ?? handle.task?.record.parentId ?? '';
  return (
    <RequestStatusView {...handle.view}>
      {handle.isEdited ? (
        <TaskForm handle={handle} parentId={parentId} isNew={isNew} earliest={opened} />
      ) : (
        <TaskDetail handle={handle} isNew={isNew} />
      )}
    </RequestStatusView>
  );
}
