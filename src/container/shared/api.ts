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
);

export const attachToTask = (attachment: { name: string; url: string; taskId: string }) =>
  request('/api/task/v2/atta', { method: 'POST', body: attachment, changes: 'task' });

export const deleteTaskAttachment = (id: string) =>
  request(`/api/task/v2/atta/${segment(id)}`, { method: 'DELETE', changes: 'task' });
