import type { PostFile, ShareMessageRecord } from '../../src/container/interaction/circle/api';
import { page, type Page } from '../core/paging';
import { account, people, type Person } from '../core/people';
import type { Random } from '../core/random';
import { find, need, Refusal, type Call, type Routes } from '../core/routes';
import { at, minute, seed, type World } from '../core/world';
import { places } from '../information/newsTexts';
import { earn } from '../mine/credit';
import { within } from '../shared/pickers';
import { answers, circleTexts, helpTexts, remarks, spots, volunteerTexts } from './postTexts';
import { announcePost, tellAuthor } from './shareNews';

interface Comment {
  id: string;
  content: string;
  userId: string;
  /** The author of the comment that this one answers; empty for one on the post. */
  toUserId: string;
}

export interface Post {
  id: string;
  userId: string;
  message: string;
  createdAt: number;
  /** "BANGFU" and "ZYZFW" are the boards, an empty text is the circle itself. */
  categoryCode: string;
  files: PostFile[];
  location: string;
  /** Kind, title, id and picture of a shared item. */
  share: [type: string, title: string, source: string, picture: string];
  /** Only this organisation and those below it see the post; empty for everybody. */
  scope: string;
  prevUserName: string;
  /** Who likes it, in order. */
  likes: string[];
  comments: Comment[];
}

type Sample = Partial<Omit<Post, 'likes' | 'comments' | 'files'>> & {
  /** So many of each. */
  pictures?: number;
  likes?: number;
  comments?: number;
  /** Width and height of a film; 0 where nobody knows. */
  film?: [number, number];
};

/** The newest posts of the circle: each shows something that its row has to tell apart. */
const samples: Sample[] = [
  {
    message: '#主题党日# 今天和大家一起清洁园区，三个小时装满了二十六个袋子。出汗之后的西瓜特别甜！',
    pictures: 3,
    location: '澄江市云杉路园区南门',
    likes: 4,
    comments: 5,
  },
  {
    message: '年度总结会圆满结束。#身边榜样# 和 #青年说# 两个环节都很精彩，照片挑了九张，想要原图的找我。',
    pictures: 9,
    likes: 40,
    comments: 30,
  },
  { message: '合唱排练第一遍就合上了，录一段给大家听听。', film: [1920, 1080], likes: 12, comments: 5 },
  {
    message: '这篇文章写得实在，推荐各支部读一读。',
    share: ['CMS', '扎根一线办实事：基层党支部服务群众的十个做法', 'news-1', '/storage/picture/news-1.jpg'],
    likes: 1,
  },
  { message: '1#楼电梯今晚检修，请大家走楼梯。', comments: 1 },
  { message: '#读书分享#\n昨晚读完了第三章，最喜欢这一句：路虽远，行则将至。', pictures: 1, likes: 2 },
  { message: '晨跑五公里，路上遇到三位同事。', film: [1080, 1920], likes: 3 },
  {
    message: '欢迎大家报名参加。',
    share: ['HD', '“共建清洁园区”主题党日活动', 'activity-1', ''],
    comments: 2,
  },
  { message: '我分享了学习总结', share: ['XXZJ', '从一次入户走访谈群众工作方法', 'summary-1', ''], likes: 5 },
  { message: '我分享了学习总结', share: ['XXZJ', '第三季度学习小结', 'summary-2', ''] },
  { message: '这一讲深入浅出，通勤路上就能看完。', share: ['XXSP', '党章学习十二讲', 'series-1', ''], likes: 1 },
  { message: '请大家抽空填写。', share: ['SURVEY', '基层减负情况专题调研', 'survey-1', ''] },
  { message: '新功能抢先体验。', share: ['GAME', '知识闯关', 'game-1', ''] },
  { message: '现场信号不好，先发一小段。', film: [0, 0] },
  { message: '<b>培训提醒</b> & 明天 9:00，三楼会议室，"带笔记本" 😊', pictures: 2, likes: 1 },
  {
    message:
      '入党十周年，翻出当年的笔记本，第一页写着“做一个对别人有用的人”。十年里换过三个岗位，值过无数个夜班，也有过想偷懒的时候，好在身边总有人拉一把。谢谢每一位帮助过我的老师傅，也谢谢每一位信任我的居民。下一个十年，从把明天的早班上好开始。',
    prevUserName: '周启明',
    pictures: 4,
    likes: 18,
    comments: 3,
  },
  { message: '仓库盘点完成，一件不差。', pictures: 5 },
  { message: '全景长廊。', film: [3000, 1000] },
  { message: '电梯井里的老照片。', film: [400, 2000] },
];

const picture = (number: number) => `/storage/picture/circle-${number}.jpg`;
const pictureNumbers = Array.from({ length: 48 }, (_, place) => place + 1);

function filesOf(id: string, { pictures = 0, film }: Sample, random: Random): PostFile[] {
  if (film) {
    const [width, height] = film;
    const thumbnail = width < height ? '/storage/picture/launch-film.jpg' : picture(random.pick(pictureNumbers));
    const size = width ? { width, height } : {};
    return [{ id: `${id}-film`, thumbnail, origin: '/storage/video/circle', type: 'video', ...size }];
  }
  return random.some(pictureNumbers, pictures).map((number, place) => {
    const origin = picture(number);
    const thumbnail = origin.replace('.jpg', 'x256.jpg');
    return { id: `${id}-${place + 1}`, thumbnail, origin, type: 'photo', width: 750, height: 420 };
  });
}

function commentsOn(id: string, author: string, count: number, everybody: readonly Person[], random: Random) {
  const list: Comment[] = [];
  while (list.length < count) {
    const before = list.at(-1);
    // now and then the author answers
    const answered = before && before.userId !== author && random.chance(0.35);
    list.push({
      id: `${id}-comment-${list.length + 1}`,
      content: random.pick(answered ? answers : remarks),
      userId: answered ? author : random.pick(everybody).id,
      toUserId: answered ? before.userId : '',
    });
  }
  return list;
}

const general = 221;
const ofBoard = 40;
const timesOfDay = [21, 18, 12, 8];

/** The newest first. */
export const posts = seed('posts', (world, random): Post[] => {
  const { all } = people(world);
  const member = account(world, 'member');
  let count = 0;
  const make = (sample: Sample, author: Person, createdAt: number): Post => {
    const id = `post-${++count}`;
    const others = all.slice(4);
    return {
      message: '',
      categoryCode: '',
      location: '',
      share: ['', '', '', ''],
      scope: '',
      prevUserName: '',
      ...sample,
      id,
      userId: author.id,
      createdAt,
      files: filesOf(id, sample, random),
      likes: random.some(others, sample.likes ?? 0).map((person) => person.id),
      comments: commentsOn(id, author.id, sample.comments ?? 0, others, random),
    };
  };
  /** A few a day, back from so many days ago. */
  const row = (texts: string[], categoryCode: string, length: number, daysAgo: number) =>
    Array.from({ length }, (_, place) => {
      const message = texts[place % texts.length]!.replace(
        '{地}',
        places[Math.floor(place / texts.length) % places.length]!,
      );
      const sample: Sample = {
        message,
        categoryCode,
        pictures: random.pick([0, 0, 1, 1, 2, 3, 4, 6, 9]),
        location: random.chance(0.2) ? random.pick(spots) : '',
        likes: random.pick([0, 0, 1, 2, 5, 9]),
        comments: random.pick([0, 0, 0, 1, 2, 4, 7]),
      };
      const time = `${timesOfDay[place % timesOfDay.length]}:${random.int(10, 59)}`;
      // now and then one of the sample accounts
      const author = random.pick(place % 9 === 4 ? all.slice(0, 4) : all);
      return make(sample, author, at(-daysAgo - Math.floor(place / timesOfDay.length), time));
    });

  const special = samples.map((sample, place) =>
    make(sample, place ? all[(place * 7) % all.length]! : member, Date.now() - (place * place * 11 + 12) * minute),
  );
  // what the member's unread news tell of
  const [first] = special as [Post];
  const [remark, ...fans] = all.slice(20, 23) as [Person, ...Person[]];
  first.comments.push({
    id: `${first.id}-comment-news`,
    content: '写得真好，向你学习！',
    userId: remark.id,
    toUserId: '',
  });
  first.likes.push(...fans.map(({ id }) => id).filter((id) => !first.likes.includes(id)));
  return [
    ...special,
    ...row(circleTexts, '', general - special.length, 4),
    ...row(helpTexts, 'BANGFU', ofBoard, 1),
    ...row(volunteerTexts, 'ZYZFW', ofBoard, 1),
  ].sort((one, other) => other.createdAt - one.createdAt);
});

const nameOf = (world: World, id: string) => people(world).all.find((person) => person.id === id)?.userName ?? '';

const seenBy = (world: World, user: Person, { userId, scope }: Pick<Post, 'userId' | 'scope'>) =>
  !scope || userId === user.id || within(world, scope).has(user.orgId);

/** A post as one user gets it. */
function recordFor(world: World, user: Person, post: Post): ShareMessageRecord {
  const author = people(world).all.find(({ id }) => id === post.userId)!;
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
  if (post.likes.includes(user.id) === wanted) return;
  post.likes = wanted ? [...post.likes, user.id] : post.likes.filter((id) => id !== user.id);
  tellAuthor(world, { kind: 'likes', from: user, to: post.userId, post: post.id, content: '' }, wanted);
}

const longest = 140;
let added = 0;

function add({ world, user, body }: Call): void {
  const { message } = need(body, 'message');
  if (typeof message !== 'string' || !message.trim()) throw new Refusal('请输入内容！');
  if (message.length > longest) throw new Refusal(`内容不能超过${longest}字`);
  const media: any[] = Array.isArray(body.figureQOS) ? body.figureQOS : [];
  if (media.length > 9) throw new Refusal('每次最多只能上传九张图片');
  const scope = String(body.belongOrgId || '');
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
  posts(world).unshift(post);
  earn(world, user, 'share');
  const readers = people(world).all.filter((person) => person !== user && seenBy(world, person, post));
  announcePost(world, post, readers);
}

export function circle({ get, post }: Routes): void {
  get<Page<ShareMessageRecord>>('/api/rsMessage/pageList', (call) => {
    const { world, user, query } = call;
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
    const paged =
      last >= 0
        ? page(rows.slice(last + 1), { query: (name) => (name === 'size' ? query(name) : '') })
        : page(rows, call);
    return { ...paged, total: rows.length, records: paged.records.map((one) => recordFor(world, user, one)) };
  });

  get<ShareMessageRecord>('/api/rsMessage/get', (call) =>
    recordFor(call.world, call.user, openPost(call, call.query('messageId'))),
  );

  post('/api/rsMessage/add', add);

  post('/api/rsMessage/delete', (call) => {
    const { world, user, body } = call;
    const { messageIds } = need(body, 'messageIds');
    const gone = [messageIds].flat().map((id) => openPost(call, id));
    if (gone.some(({ userId }) => userId !== user.id)) throw new Refusal('只能删除自己发布的内容');
    for (const one of gone) posts(world).splice(posts(world).indexOf(one), 1);
  });

  post('/api/rsDiscuss/add', (call) => {
    const { world, user, body } = call;
    const { content, messageId } = need(body, 'content', 'messageId');
    if (typeof content !== 'string' || content.length > 500) throw new Refusal('评论内容不能超过500字');
    const commented = openPost(call, messageId);
    const answered = body.parentId ? find(commented.comments, body.parentId, '该评论') : undefined;
    const toUserId = answered?.userId ?? '';
    commented.comments.push({ id: `comment-circle-${++added}`, content, userId: user.id, toUserId });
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
    const commented = posts(world).find(({ comments }) => comments.some(({ id }) => id === query('discussId')));
    const comment = find(commented?.comments ?? [], query('discussId'), '该评论');
    if (comment.userId !== user.id) throw new Refusal('只能删除自己的评论');
    commented!.comments.splice(commented!.comments.indexOf(comment), 1);
  });
}
