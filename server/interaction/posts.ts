/*
 * Builds the sample posts of a world, with their pictures, films, likes and comments. Hand-written
 * samples and rows generated from lists of texts both pass through make, which numbers the post
 * and turns the sample's plain counts into real files, people and comments. Choices are drawn from
 * the seed's random source as the posts are made, so the order of making shapes the data. The
 * finished list is sorted by time across the circle and both boards.
 */
import type { PostFile } from '../../src/container/interaction/circle/api';
import { account, people, type Person } from '../core/people';
import type { Random } from '../core/random';
import { at, minute, seed } from '../core/world';
import { places } from '../information/newsTexts';
import { answers, circleTexts, helpTexts, remarks, spots, volunteerTexts } from './postTexts';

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

/**
 * A draft of a post: likes, comments and files are lists in Post but are given here as counts or a
 * film size, and anything left out gets a default in make.
 */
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
  // A film excludes pictures: a sample with both would show only the film.
  if (film) {
    const [width, height] = film;
    // Upright films get a fixed still, others a random picture. 1080 by 1920 counts as upright; 0
    // by 0 does not, and the next line then leaves its width and height out.
    const thumbnail = width < height ? '/storage/picture/launch-film.jpg' : picture(random.pick(pictureNumbers));
    const size = width ? { width, height } : {};
    return [{ id: `${id}-film`, thumbnail, origin: '/storage/video/circle', type: 'video', ...size }];
  }
  return random.some(pictureNumbers, pictures).map((number, place) => {
    const origin = picture(number);
    // For example circle-7.jpg has the thumbnail circle-7x256.jpg beside it.
    const thumbnail = origin.replace('.jpg', 'x256.jpg');
    return { id: `${id}-${place + 1}`, thumbnail, origin, type: 'photo', width: 750, height: 420 };
  });
}

/**
 * Grows the list one by one, as an answer needs the comment before it. Only the author of the post
 * answers, only the comment directly before, and not one of his own; the first comment can
 * therefore never be an answer.
 */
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

/**
 * Counts the samples too: with 19 of them, row adds 202 more to the circle. The boards add 40
 * each, 301 posts altogether.
 */
const general = 221;
const ofBoard = 40;
const timesOfDay = [21, 18, 12, 8];

/** The newest first. */
export const posts = seed('posts', (world, random): Post[] => {
  const { all } = people(world);
  const member = account(world, 'member');
  let count = 0;
  const make = (sample: Sample, author: Person, createdAt: number): Post => {
    // Ids follow the order of making, not the time. The member's sample is made first and so
    // becomes post-1, the id that the unread share news refer to; making rows before samples would
    // break that link.
    const id = `post-${++count}`;
    // Leaves out the first four people, the sample accounts, so generated likes and comments come
    // from others.
    const others = all.slice(4);
    // Defaults come first, then the sample, then the computed fields. Files, likes and comments
    // must follow the spread, because the sample holds likes and comments as numbers.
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
      // The place name changes only after all texts have been used once. With 10 texts, row 23
      // would take text 3 and place 2, so a text returns with another place.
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
      // Four posts fall on a day, latest first: with daysAgo 4, row 5 is dated five days back at
      // 18 something. Minutes start at 10 and need no padding.
      const time = `${timesOfDay[place % timesOfDay.length]}:${random.int(10, 59)}`;
      // now and then one of the sample accounts
      const author = random.pick(place % 9 === 4 ? all.slice(0, 4) : all);
      return make(sample, author, at(-daysAgo - Math.floor(place / timesOfDay.length), time));
    });

  // The gaps widen with the square of the place: 12 minutes ago, then 23, then 56, up to 3576
  // minutes or about two and a half days for the nineteenth. All samples thus stay newer than the
  // generated circle posts, which start four days back.
  const special = samples.map((sample, place) =>
    make(sample, place ? all[(place * 7) % all.length]! : member, Date.now() - (place * place * 11 + 12) * minute),
  );
  // what the member's unread news tell of
  const [first] = special as [Post];
  // These three must be the same people as in the unread share news, where the first has commented
  // on the member's post and the other two like it.
  const [remark, ...fans] = all.slice(20, 23) as [Person, ...Person[]];
  first.comments.push({
    id: `${first.id}-comment-news`,
    content: '写得真好，向你学习！',
    userId: remark.id,
    toUserId: '',
  });
  // The random likes may already hold one of the fans, and nobody should like a post twice.
  first.likes.push(...fans.map(({ id }) => id).filter((id) => !first.likes.includes(id)));
  return [
    ...special,
    ...row(circleTexts, '', general - special.length, 4),
    ...row(helpTexts, 'BANGFU', ofBoard, 1),
    ...row(volunteerTexts, 'ZYZFW', ofBoard, 1),
  ].sort((one, other) => other.createdAt - one.createdAt);
});
