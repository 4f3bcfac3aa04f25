/*
 * Serves the circle of posts: paging through them, adding and deleting them, commenting and
 * liking. Posts lie in one list with new ones at the front, and reading goes through seenBy, so
 * that a post meant for one organisation stays with it and its author. Stored posts hold ids,
 * which recordFor turns into names and a view for the user who asks. Changes that concern others
 * are passed on to shareNews, which tells the readers or the author.
 */
import type { ShareMessageRecord } from '../../src/container/interaction/circle/api';
import { page, type Page } from '../core/paging';
import { people, type Person } from '../core/people';
import { find, need, Refusal, type Call, type Routes } from '../core/routes';
import type { World } from '../core/world';
import { earn } from '../mine/credit';
import { within } from '../shared/pickers';
import { posts, type Post } from './posts';
import { announcePost, tellAuthor } from './shareNews';

/**
 * An unknown id gives an empty name, which also serves comments that answer nobody.
 */
const nameOf = (world: World, id: string) => people(world).all.find((person) => person.id === id)?.userName ?? '';

/**
 * A post without a scope is for everybody; its author sees it even from outside the scope.
 */
const seenBy = (world: World, user: Person, { userId, scope }: Pick<Post, 'userId' | 'scope'>) =>
  !scope || userId === user.id || within(world, scope).has(user.orgId);

/** A post as one user gets it. */
function recordFor(world: World, user: Person, post: Post): ShareMessageRecord {
  // The author must be among the people, since the name and picture below are read without a
  // check.
  const author = people(world).all.find(({ id }) => id === post.userId)!;
  // The order is the one in which add writes the four values.
  const [isShare, shareTitle, shareSource, sharePhoto] = post.share;
  const { id, userId, message, createdAt, location, prevUserName, files, likes, comments } = post;
  return {
    id,
    userId,
    userName: author.userName,
    userAvator: author.avatar,
    prevUserName,
    message,
    createdAt,
    messageFileList: files,
    location,
    isShare,
    shareTitle,
    shareSource,
    sharePhoto,
    like: likes.includes(user.id),
    likeUserName: likes.map((one) => nameOf(world, one)),
    discussCount: comments.length,
    discussList: comments.map(({ toUserId, ...comment }) => ({
      ...comment,
      userName: nameOf(world, comment.userId),
      toUserName: nameOf(world, toUserId),
    })),
  };
}

/**
 * Filters before it searches, so a post the user may not see is refused just like one that doesn't
 * exist.
 */
const openPost = ({ world, user }: Call, id: unknown): Post =>
  find(
    posts(world).filter((post) => seenBy(world, user, post)),
    id,
    '该分享',
  );

/** A like counts once; `wanted` false takes it back. */
export function praisePost(call: Call, wanted: boolean): void {
  const { world, user, param } = call;
  const post = openPost(call, param('id'));
  // If the state is already as wanted, this stops before the author is told: a second like finds
  // true === true and leaves the count alone.
  if (post.likes.includes(user.id) === wanted) return;
  post.likes = wanted ? [...post.likes, user.id] : post.likes.filter((id) => id !== user.id);
  tellAuthor(world, { kind: 'likes', from: user, to: post.userId, post: post.id, content: '' }, wanted);
}

const longest = 140;
/**
 * Numbers posts and comments together: if the first post is post-new-1, a comment after it is
 * comment-circle-2. It belongs to the module, so it runs on across all worlds.
 */
let added = 0;

function add({ world, user, body }: Call): void {
  const { message } = need(body, 'message');
  if (typeof message !== 'string' || !message.trim()) throw new Refusal('请输入内容！');
  // Counts UTF-16 units of the untrimmed text, so most emoji take two or more of the 140.
  if (message.length > longest) throw new Refusal(`内容不能超过${longest}字`);
  const media: any[] = Array.isArray(body.figureQOS) ? body.figureQOS : [];
  if (media.length > 9) throw new Refusal('每次最多只能上传九张图片');
  const scope = String(body.belongOrgId || '');
  // Called just for its refusal when the organisation is unknown.
  if (scope) find(people(world).orgs, scope, '组织');
  const id = `post-new-${++added}`;
  const text = (value: unknown) => (typeof value === 'string' ? value : '');
  const post: Post = {
    id,
    userId: user.id,
    message,
    createdAt: Date.now(),
    categoryCode: body.topicCode === 'JDBF' ? 'BANGFU' : text(body.categoryCode),
    files: media.map(({ thumbnail, origin, type, width, height }, place) => {
      // A picture without an origin is refused here, before the post is stored or anyone is told.
      need({ origin }, 'origin');
      return { id: `${id}-${place + 1}`, thumbnail: text(thumbnail) || origin, origin, type, width, height };
    }),
    location: text(body.location),
    share: [text(body.isShare), text(body.shareTitle), text(body.shareSource), text(body.sharePhoto)],
    scope,
    prevUserName: '',
    likes: [],
    comments: [],
  };
  // The newest goes to the front; the pages show the list in this order and don't sort it.
  posts(world).unshift(post);
  earn(world, user, 'share');
  // The author is left out, and the rest are chosen by the same rule that governs reading.
  const readers = people(world).all.filter((person) => person !== user && seenBy(world, person, post));
  announcePost(world, post, readers);
}

export function circle({ get, post }: Routes): void {
  get<Page<ShareMessageRecord>>('/api/rsMessage/pageList', (call) => {
    const { world, user, query } = call;
    // With neither category nor topic, just posts without a category match. A topic alone searches
    // all of them, and both together search one board.
    const [category, topic, lastId] = [query('categoryCode'), query('topicName'), query('lastId')];
    // A topic is looked for on the boards, too; the circle itself leaves them out.
    const rows = posts(world).filter(
      (one) =>
        (topic && !category ? true : one.categoryCode === category) &&
        (!topic || one.message.includes(`#${topic}#`)) &&
        seenBy(world, user, one),
    );
    // Whatever was posted since the first page, the next one goes on behind the last row.
    const last = lastId ? rows.findIndex(({ id }) => id === lastId) : -1;
    // The list is cut behind the last row, so page must start at the front of the rest and gets no
    // query but size. With 20 rows seen, it returns rows 21 to 40. If lastId isn't found, ordinary
    // paging takes over.
    const paged =
      last >= 0
        ? page(rows.slice(last + 1), { query: (name) => (name === 'size' ? query(name) : '') })
        : page(rows, call);
    // The total is that of all rows, not of the part behind lastId, and just the rows of this page
    // are turned into records.
    return { ...paged, total: rows.length, records: paged.records.map((one) => recordFor(world, user, one)) };
  });

  get<ShareMessageRecord>('/api/rsMessage/get', (call) =>
    recordFor(call.world, call.user, openPost(call, call.query('messageId'))),
  );

  post('/api/rsMessage/add', add);

  post('/api/rsMessage/delete', (call) => {
    const { world, user, body } = call;
    const { messageIds } = need(body, 'messageIds');
    // Accepts one id or a list. Every post is opened and its author checked before the first is
    // removed, so a refusal leaves them all in place.
    const gone = [messageIds].flat().map((id) => openPost(call, id));
    if (gone.some(({ userId }) => userId !== user.id)) throw new Refusal('只能删除自己发布的内容');
    for (const one of gone) posts(world).splice(posts(world).indexOf(one), 1);
  });

  post('/api/rsDiscuss/add', (call) => {
    const { world, user, body } = call;
    const { content, messageId } = need(body, 'content', 'messageId');
    if (typeof content !== 'string' || content.length > 500) throw new Refusal('评论内容不能超过500字');
    const commented = openPost(call, messageId);
    // The answered comment must belong to the same post; without a parentId the comment answers
    // the post itself.
    const answered = body.parentId ? find(commented.comments, body.parentId, '该评论') : undefined;
    const toUserId = answered?.userId ?? '';
    // Keeps the person who is answered, not the comment, so the name still shows after that
    // comment is deleted.
    commented.comments.push({ id: `comment-circle-${++added}`, content, userId: user.id, toUserId });
    // The set avoids telling the post's author twice when the answered comment is also theirs.
    for (const to of new Set([commented.userId, toUserId])) {
      tellAuthor(world, {
        kind: 'comments',
        from: user,
        to,
        post: commented.id,
        content,
        answered: nameOf(world, toUserId),
      });
    }
  });

  post('/api/rsDiscuss/delete', ({ world, user, query }) => {
    // The request names just the comment, so its post has to be looked up first. If there is none,
    // the empty list below makes find refuse.
    const commented = posts(world).find(({ comments }) => comments.some(({ id }) => id === query('discussId')));
    const comment = find(commented?.comments ?? [], query('discussId'), '该评论');
    if (comment.userId !== user.id) throw new Refusal('只能删除自己的评论');
    commented!.comments.splice(commented!.comments.indexOf(comment), 1);
  });
}
