import { request, segment } from '../../core/request/request';

// ---- Comments on content items ----

/** What a content item is; goes with every request about its comments. */
export const CommentType = { CMS: 'cms', COURSE: 'course' } as const;
export type CommentType = (typeof CommentType)[keyof typeof CommentType];

export interface DiscussRecord {
  id: string;
  /** Whether the signed-in user may withdraw it. */
  shield?: boolean;
  contentId: string;
  userId?: string;
  userName: string;
  /** A path on the server; may be empty. */
  userAvatar?: string;
  /** Author of the reply that this one answers. */
  prevUserName?: string;
  content: string;
  discussedAt: number;
  /** Replies under a floor; missing on the replies themselves. */
  floorDiscussCount?: number;
}

export interface NewComment {
  content: string;
  /** The reply that is answered. */
  parentId?: string | null;
  /** The floor that it belongs to; none for a new floor. */
  floorId?: string | null;
  type: string;
}

/** Where the comments on a content item lie. Its floors come with `pageNo`, `size` and `type`, a floor's replies with `floorId` too. */
export const discussPath = (contentId: string): string => `/api/cms/content1/${segment(contentId)}/discuss`;

export async function countComments(contentId: string, type: string): Promise<number> {
  const { data } = await request<{ total: number }>(discussPath(contentId), { method: 'GET', query: { type } });
  return data.total;
}

export const postComment = (contentId: string, comment: NewComment) =>
  request(discussPath(contentId), { method: 'POST', body: comment });

export const shieldComment = (contentId: string, id: string) =>
  request(`${discussPath(contentId)}/${segment(id)}/shield`, { method: 'PUT' });

// ---- Files ----

/** Sends a file of the phone to the server and answers its path there. */
export async function uploadFile({ path, name }: { path: string; name: string }): Promise<string> {
  const type = 'multipart/form-data';
  const { data } = await request<{ url?: string } | null>('/api/storage/record', {
    method: 'POST',
    headers: { 'Content-Type': type },
    form: [{ name: 'file', path, type, fileName: name }],
    timeout: 600_000,
  });
  if (!data?.url) throw new Error('上传失败，请重试');
  return data.url;
}

// ---- Attachments of a task ----

export interface TaskAttachment {
  id: string;
  /** Path on the server. */
  url: string;
  name?: string;
  /** Whether it is the signed-in user's own. */
  selfData?: boolean;
}

export const taskAttachmentsPath = (taskId: string): string => `/api/task/v2/atta/${segment(taskId)}`;

export const attachToTask = (attachment: { name: string; url: string; taskId: string }) =>
  request('/api/task/v2/atta', { method: 'POST', body: attachment });

export const deleteTaskAttachment = (id: string) => request(`/api/task/v2/atta/${segment(id)}`, { method: 'DELETE' });
