import { getData, rowsOf } from '~/core/request/getList';
import { paged, type PagedReply } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** What is said under something, with the replies to it. */
    comment: true;
  }
}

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

/** Where the comments on a content item lie. */
const discussPath = (contentId: string): string => `/api/cms/content1/${segment(contentId)}/discuss`;

/** The floors under a content item, or the replies under one floor. */
export const comments = paged<DiscussRecord, { contentId: string; type: string; floorId?: string | null }>(
  ({ pageNo, size }, { contentId, type, floorId }) => ({
    url: discussPath(contentId),
    query: { ...(floorId !== undefined && { floorId }), pageNo, type, size },
  }),
  'comment',
);

/** The newest floors, and how many there are altogether. */
export async function latestComments(
  contentId: string,
  type: string,
  size: number,
): Promise<PagedReply<DiscussRecord>> {
  const data = await getData<PagedReply<DiscussRecord>>(discussPath(contentId), { pageNo: 1, type, size });
  return { records: rowsOf(data?.records), total: data?.total ?? 0 };
}

export async function countComments(contentId: string, type: string): Promise<number> {
  const data = await getData<{ total: number }>(discussPath(contentId), { type });
  return data?.total ?? 0;
}

export const postComment = (contentId: string, comment: NewComment) =>
  request(discussPath(contentId), { method: 'POST', body: comment, changes: 'comment' });

export const shieldComment = (contentId: string, id: string) =>
  request(`${discussPath(contentId)}/${segment(id)}/shield`, { method: 'PUT', changes: 'comment' });
