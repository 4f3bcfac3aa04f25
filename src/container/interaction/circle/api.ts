import { gone } from '~/core/request/failure';
import { fields, flag } from '~/core/request/fields';
import { getData } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';
import { sendLike } from '~/service/likes';

declare module '~/core/changes' {
  interface Subjects {
    /** Which posts there are. What is said and liked under one shows in all lists of posts by itself. */
    post: true;
  }
}

/** A picture or film of a post. */
export interface PostFile {
  id: string;
  /** Server path of a still picture. */
  thumbnail: string;
  /** Server path of the file itself. */
  origin: string;
  /** "video"; anything else is a picture. */
  type: string;
  /** In pixels, where they are known. */
  width?: number;
  height?: number;
}

export interface ShareCircleComment {
  id: string;
  content: string;
  userId: string;
  userName: string;
  /** Whose comment this one answers; empty for a comment on the post itself. */
  toUserName: string;
}

/** A post of the share circle. */
export interface ShareMessageRecord {
  id: string;
  userId: string;
  userName: string;
  /** A server path. */
  userAvator: string;
  /** Whom the post answers; mostly empty. */
  prevUserName?: string;
  /** Topics stand in it between two "#". */
  message: string;
  createdAt: number;
  messageFileList?: PostFile[];
  /** The place that was chosen; empty for none. */
  location?: string;
  /** What kind of item the post shares; empty for a plain post. See `shareLinkType`. */
  isShare?: string;
  shareTitle?: string;
  /** Id of the shared item. */
  shareSource?: string;
  /** Server path of its picture. */
  sharePhoto?: string;
  /** Whether the signed-in user likes it. */
  like: boolean;
  likeUserName?: string[];
  discussCount?: number;
  discussList?: ShareCircleComment[];
}

/** The boards of the share circle, by the `categoryCode` of their posts; the plain circle has none. */
export const boards = { help: 'BANGFU', volunteers: 'ZYZFW' };

export interface TimelineFilter {
  categoryCode?: string;
  /** Without its "#". */
  topicName?: string;
}

const toPost = fields<ShareMessageRecord>({ like: flag });

export const posts = paged<ShareMessageRecord, TimelineFilter>(
  (page, { categoryCode, topicName }, { id: lastId }) => ({
    url: '/api/rsMessage/pageList',
    query: {
      ...page,
      ...(categoryCode && { categoryCode }),
      ...(topicName && { topicName }),
      ...(lastId && { lastId }),
    },
  }),
  'post',
  toPost,
);

const postPath = '/api/rsMessage/get';

/** One post as a list of its own. */
export const onePost = (messageId: string) => ({
  ...paged<ShareMessageRecord>(() => ({ url: postPath, query: { messageId } }))(),
  getStandardData: (post: ShareMessageRecord) => ({ records: [toPost(post)], total: 1 }),
});

export async function getPost(messageId: string): Promise<ShareMessageRecord> {
  const data = await getData<ShareMessageRecord>(postPath, { messageId });
  if (!data) throw gone('该分享不存在或已删除');
  return toPost(data);
}

export const deletePost = (id: string) =>
  request('/api/rsMessage/delete', { method: 'POST', body: { messageIds: [id] }, changes: 'post' });

export const likePost = (id: string, like: boolean) => sendLike(id, like, 'RS_MESSAGE');

/** On a post, or on the comment named by `parentId`. */
export const addPostComment = (body: { content: string; messageId: string; parentId: string }) =>
  request('/api/rsDiscuss/add', { method: 'POST', body });

export const deletePostComment = (discussId: string) =>
  request('/api/rsDiscuss/delete', { method: 'POST', query: { discussId } });
