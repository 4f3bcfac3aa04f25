import { isRefusal } from '~/core/request/failure';
import { fields, flag } from '~/core/request/fields';
import { firstRows } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

/** An attachment of a task. */
export interface TaskAttachment {
  id: string;
  /** Path on the server. */
  url: string;
  name?: string;
  /** Whether it is the signed-in user's own. */
  selfData?: boolean;
}

export const taskAttachments = paged<TaskAttachment, { taskId: string; seeAll?: string | boolean }>(
  (page, { taskId, seeAll }) => ({
    url: `/api/task/v2/atta/${segment(taskId)}`,
    query: { ...page, edit: true, other: seeAll },
  }),
  'task',
  fields<TaskAttachment>({ selfData: flag }),
);

interface Attaching {
  name: string;
  url: string;
  taskId: string;
}

async function isAttached({ url, taskId }: Attaching): Promise<boolean> {
  return (await firstRows(taskAttachments({ taskId }), 100)).some((row) => row.url === url);
}

/** When no answer comes it looks whether the file is there: sent again, it would be there twice. */
export async function attachToTask(body: Attaching): Promise<void> {
  try {
    await request('/api/task/v2/atta', { method: 'POST', body, changes: 'task' });
  } catch (error) {
    if (isRefusal(error) || !(await isAttached(body).catch(() => false))) throw error;
  }
}

export const deleteTaskAttachment = (id: string) =>
  request(`/api/task/v2/atta/${segment(id)}`, { method: 'DELETE', changes: 'task' });
