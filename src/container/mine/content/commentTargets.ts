import type { Routes, RouteStep } from '~/navigation/routes';
import type { MyCommentRecord } from './api';

/** A page to open, a message to show in its place, or nothing. */
export type Target = RouteStep | { message: string } | undefined;

interface Targets {
  /** The thread in which the comment stands. */
  thread: Target;
  /** What was commented on. */
  source: Target;
}

const gone: Record<string, string> = { ZX: '该资讯已不存在', BWCX: '该资讯已不存在', VR: '该VR已不存在' };
const nowhere: Targets = { thread: undefined, source: undefined };
const both = (message: string): Targets => ({ thread: { message }, source: { message } });

/** Where the two parts of one of the user's comments lead. */
export function commentTargets(comment: MyCommentRecord): Targets {
  const { type, contentId: id, publishing, parentId, contentUrl: url, sourceTitle: title = '' } = comment;
  if (!id || publishing === false) return both(gone[type] ?? '该视频已不存在');

  const threadOf = (heading: string): Target => ({ name: 'CommentList', params: { title: heading, id, type: 'cms' } });
  const news = (params: Routes['News']): Target => ({ name: 'News', params });
  switch (type) {
    case 'COURSE':
      return {
        thread: { name: 'CMSDiscussPage', params: { title: '评论', id, type: 'course' } },
        source: { name: 'CourseDetail', params: { id } },
      };
    case 'ZX':
      return { thread: threadOf('评论列表'), source: news({ id, title, showWatermark: true }) };
    case 'BWCX':
      return { thread: threadOf('评论列表'), source: news({ id, title }) };
    case 'VR':
      return { thread: threadOf('评论列表'), source: url ? news({ url }) : undefined };
    case 'SP':
      if (!parentId) return both('该视频不存在');
      return { thread: threadOf('评论'), source: { name: 'LearnVideos', params: { id: parentId, title } } };
    default:
      return nowhere;
  }
}
