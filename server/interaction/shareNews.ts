import type { ShareNewsGroup } from '../../src/service/menus/api';
import type { UnreadEntry } from '../../src/store/state';
import { account, people, type Person } from '../core/people';
import { Refusal, type Routes } from '../core/routes';
import { seed, type World } from '../core/world';

/** What the app shows of a new comment or like. */
const newsOf = ({ avatar, userName }: Person, post: string, content: string, answered: string) => ({
  userAvatar: avatar,
  userName,
  to_userName: answered,
  content,
  msg_id: post,
});

/** The kinds of news about a user's own posts: how they are counted, and under which topic they are sent. */
const kinds = {
  comments: { resourceType: 'REDSHARE_DISCUSS', topicCode: 'TOPIC_CODE_RS_DISCUSS' },
  likes: { resourceType: 'REDSHARE_ZAN', topicCode: 'TOPIC_CODE_RS_PRAISE' },
};
type Kind = keyof typeof kinds;

/** The boards by the category of their posts. */
const boards: Record<string, { resPath: string; topicCode: string }> = {
  '': { resPath: 'redShare', topicCode: 'TOPIC_CODE_HSFX' },
  BANGFU: { resPath: 'support', topicCode: 'TOPIC_CODE_JDBF' },
  ZYZFW: { resPath: 'volunteers', topicCode: 'TOPIC_CODE_ZYZFW' },
};

interface News {
  comments: ReturnType<typeof newsOf>[];
  likes: ReturnType<typeof newsOf>[];
  /** New posts by topic code. */
  posts: Record<string, number>;
}

/** What nobody has looked at yet, by user id. */
const unread = seed('share news', (world) => {
  const { all } = people(world);
  const [remark, ...fans] = all.slice(20, 23) as [Person, ...Person[]];
  const forMember: News = {
    comments: [newsOf(remark, 'post-1', '写得真好，向你学习！', '')],
    likes: fans.map((fan) => newsOf(fan, 'post-1', '', '')),
    posts: { TOPIC_CODE_HSFX: 3, TOPIC_CODE_ZYZFW: 1 },
  };
  return new Map([[account(world, 'member').id, forMember]]);
});

const newsFor = (world: World, userId: string): News => {
  const news = unread(world).get(userId) ?? { comments: [], likes: [], posts: {} };
  unread(world).set(userId, news);
  return news;
};

interface Event {
  kind: Kind;
  from: Person;
  /** Whoever wrote the post or the comment that is answered. */
  to: string;
  post: string;
  content?: string;
  /** Name of the one who is answered. */
  answered?: string;
}

/** Tells somebody of a comment or like; `done` false: it was taken back. Older servers tell of comments only. */
export function tellAuthor(world: World, { kind, from, to, post, content = '', answered = '' }: Event, done = true) {
  if (!to || to === from.id) return;
  const news = newsFor(world, to);
  const record = newsOf(from, post, content, answered);
  if (!done) {
    news[kind] = news[kind].filter((one) => one.msg_id !== post || one.userName !== from.userName);
    return;
  }
  news[kind].push(record);
  if (kind === 'comments' || world.reaches('1.9.0')) {
    const { topicCode } = kinds[kind];
    world.tell([to], { topicCode, title: '红色分享', content, intro: JSON.stringify(record) });
  }
}

/** A new post brings a dot to its board, for everybody who may read it. */
export function announcePost(world: World, post: { id: string; categoryCode: string }, readers: Person[]): void {
  const { topicCode } = boards[post.categoryCode] ?? boards['']!;
  for (const { id } of readers) {
    const { posts } = newsFor(world, id);
    posts[topicCode] = (posts[topicCode] ?? 0) + 1;
  }
  const intro = JSON.stringify({ id: post.id });
  world.tell(
    readers.map(({ id }) => id),
    { topicCode, title: '红色分享', content: '', intro },
  );
}

export function countShareNews(world: World, user: Person): UnreadEntry[] {
  const news = newsFor(world, user.id);
  return [
    ...Object.values(boards).map(({ resPath, topicCode }) => ({
      count: news.posts[topicCode] ?? 0,
      resPath,
      resourceType: topicCode,
      showType: 'RED_POINT',
    })),
    ...(['comments', 'likes'] as const).map((kind) => {
      const { resourceType } = kinds[kind];
      return { count: news[kind].length, resPath: '', resourceType, showType: 'RED_COUNT' };
    }),
  ];
}

export function clearShareNews(world: World, user: Person, resourceType: string): void {
  const news = newsFor(world, user.id);
  delete news.posts[resourceType];
  for (const kind of ['comments', 'likes'] as const) if (kinds[kind].resourceType === resourceType) news[kind] = [];
}

export function shareNews({ post }: Routes): void {
  post<ShareNewsGroup[]>('/api/push/pushNotice/msgData', ({ world, user, body }) => {
    if (!Array.isArray(body)) throw new Refusal('参数校验失败');
    const news = newsFor(world, user.id);
    return body.map((key) => {
      const kind = (['comments', 'likes'] as const).find((one) => kinds[one].topicCode === key);
      return { key, result: (kind ? news[kind] : []).map((record) => JSON.stringify(record)) };
    });
  });
}
