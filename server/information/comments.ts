/*
 * Keeps the comments on content items and serves the routes that list, add and shield them. An
 * item's list is made on first demand, then kept in the world under its content id, and the routes
 * work on that kept list. Comments and replies lie in one flat list, newest first, a reply being
 * tied to its floor by `floorId`. What one person has written is gathered from the lists kept so
 * far, so items that nobody has asked for yet do not count.
 */
import type { DiscussRecord } from '../../src/service/comments/api';
import { page, type Page } from '../core/paging';
import { people, type Person } from '../core/people';
import { randomOf } from '../core/random';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, minute, seed, type World } from '../core/world';

interface Comment {
  id: string;
  contentId: string;
  /** The comment under which a reply stands; empty for a comment on the item itself. */
  floorId: string;
  /** Whom a reply answers within its floor. */
  prevUserName: string;
  userId: string;
  userName: string;
  content: string;
  discussedAt: number;
}

const remarks = [
  '内容很实用，值得反复学习。',
  '结合岗位实际谈得很到位，受益匪浅。',
  '建议支部组织一次专题讨论。',
  '学到了，回去就按这个思路整理台账。',
  '案例很贴近基层，点赞！',
  '请问课件可以下载吗？',
  '这个做法我们支部也可以试一试。',
  '作为青年党员，更要把学习成果用到工作中去。',
  '讲得清楚明白，老同志也能听懂。',
  '期待下一期。',
  '通过学习，我认识到做好群众工作关键在于用心倾听、及时回应。今后要多到一线走访，把问题记下来，把办理结果反馈回去，让大家看得见变化。',
];
const answers = ['同感！', '我们支部已经在试了，效果不错。', '可以在学习页面里找到。', '欢迎一起交流。', '说得对。'];

const comments = seed('comments', () => new Map<string, Comment[]>());
/**
 * Shared by all worlds, so two of them do not hand out the same `comment-new-` id while the
 * process runs.
 */
let added = 0;

/** The newest first; an item that nobody asked for before gets its comments now. */
export function commentsOf(world: World, contentId: string): Comment[] {
  const known = comments(world).get(contentId);
  // An empty array is truthy, so an item without comments, or one whose last comment was removed,
  // keeps its empty list and is not filled anew.
  if (known) return known;
  const random = randomOf(`comments on ${contentId}`);
  const { all } = people(world);
  const list: Comment[] = [];
  // The id comes from the length before the push, so ids follow the order of making, not of time.
  const add = (person: Person, content: string, discussedAt: number, floorId = '', prevUserName = ''): string => {
    const { id: userId, userName } = person;
    const id = `comment-${contentId}-${list.length + 1}`;
    list.push({ id, contentId, floorId, prevUserName, userId, userName, content, discussedAt });
    return id;
  };
  for (let count = random.pick([0, 3, 8, 24, 46]); count > 0; count--) {
    const time = at(-random.int(0, 20), `${random.int(0, 8)}:${random.int(0, 59)}`);
    const floor = add(random.pick(all), random.pick(remarks), time);
    let previous = '';
    for (let replies = random.pick([0, 0, 0, 1, 3]); replies > 0; replies--) {
      const person = random.pick(all);
      // Of three replies the first comes 7 minutes after the floor, then 14 and 21; a single one
      // comes after 21. The first has no previous name, as it answers the floor itself.
      add(person, random.pick(answers), time + (4 - replies) * 7 * minute, floor, previous);
      previous = person.userName;
    }
  }
  list.sort((one, other) => other.discussedAt - one.discussedAt);
  comments(world).set(contentId, list);
  return list;
}

/** All that one person has written, the newest first. */
export const commentsBy = (world: World, { id }: Person): Comment[] =>
  [...comments(world).values()]
    .flat()
    .filter(({ userId }) => userId === id)
    .sort((one, other) => other.discussedAt - one.discussedAt);

const path = '/api/cms/content1/:contentId/discuss';

export function commentArea({ get, post, put }: Routes): void {
  get<Page<DiscussRecord>>(path, (call) => {
    const all = commentsOf(call.world, call.param('contentId'));
    const floorId = call.query('floorId');
    // An empty `floorId` picks the comments on the item itself, a comment's id the replies under
    // it.
    const rows = all.filter((comment) => comment.floorId === floorId);
    // Replies read oldest first. The filter made a new array, so turning it round leaves the kept
    // list alone.
    if (floorId) rows.reverse();
    const paged = page(rows, call);
    const { user } = call;
    const records = paged.records.map((comment) => ({
      ...comment,
      userAvatar: find(people(call.world).all, comment.userId).avatar,
      shield: comment.userId === user.id || user.role === 'admin',
      floorDiscussCount: floorId ? undefined : all.filter((reply) => reply.floorId === comment.id).length,
    }));
    return { ...paged, records };
  });

  post<{ id: string }>(path, ({ world, user, param, body }) => {
    const { content } = need(body, 'content', 'type');
    if (typeof content !== 'string' || content.length > 500) throw new Refusal('评论内容不能超过500字');
    const contentId = param('contentId');
    const list = commentsOf(world, contentId);
    if (body.floorId) find(list, body.floorId, '评论');
    const answered = body.parentId ? find(list, body.parentId, '评论') : undefined;
    // The floor is the one named in the request, else that of the answered reply, else the
    // answered comment itself. Names are kept for answers to replies alone.
    const comment: Comment = {
      id: `comment-new-${++added}`,
      contentId,
      floorId: body.floorId || answered?.floorId || answered?.id || '',
      prevUserName: answered?.floorId ? answered.userName : '',
      userId: user.id,
      userName: user.userName,
      content,
      discussedAt: Date.now(),
    };
    list.unshift(comment);
    return comment;
  });

  put(`${path}/:id/shield`, ({ world, user, param }) => {
    const list = commentsOf(world, param('contentId'));
    const comment = find(list, param('id'), '评论');
    if (comment.userId !== user.id && user.role !== 'admin') throw new Refusal('没有权限', 403, 'Forbidden');
    // Removing a floor takes its replies along; no comment stands under a reply's id, so a reply
    // goes alone.
    const rest = list.filter(({ id, floorId }) => id !== comment.id && floorId !== comment.id);
    comments(world).set(comment.contentId, rest);
  });
}
