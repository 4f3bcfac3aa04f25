/*
 * Keeps the users' learning summaries and serves the routes to list, read, write and delete them,
 * with a made-up portrait for published ones. The list of a world starts from the samples, and new
 * summaries go to its front. Reading, changing and deleting one go through open, which hides
 * drafts from others; changing and deleting also check the author. Creating and changing share
 * write, which validates the text, stores it and grants credit when it is published.
 */
import type {
  LearningSummaryRecord,
  SummaryBody,
  SummaryPortrait,
  SummaryRow,
  SummaryType,
} from '../../src/container/study/summaries/api';
import { page, type Page } from '../core/paging';
import { account, people, type Person, type Role } from '../core/people';
import { randomOf } from '../core/random';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, seed, type World } from '../core/world';
import { earn } from '../mine/credit';

/**
 * Both extra fields stay on the server when a single summary is read; the list sends createdAt but
 * not userId.
 */
interface Kept extends LearningSummaryRecord {
  userId: string;
  createdAt: number;
}

const types: SummaryType[] = ['学习心得', '读书笔记', '培训总结', '季度小结', '观看红色影片有感'].map(
  (codeName, place) => ({ codeId: `summary-type-${place + 1}`, codeName }),
);
/**
 * Looks both fields up together, so a summary cannot carry a name that does not belong to its type
 * id. An unknown id is refused.
 */
const typeOf = (id: unknown) => {
  const type = types.find(({ codeId }) => codeId === id);
  if (!type) throw new Refusal('总结类型不存在');
  return { type: type.codeId, typeName: type.codeName };
};

const visits =
  '<h3>一、走访中的三个发现</h3><p>提前打电话约时间，比直接上门更受欢迎；<b>先听后记</b>，比边问边填表更能听到真话。</p>' +
  '<p><img src="/storage/picture/summary-1.jpg"></p><h3>二、下一步打算</h3><ol><li>每周走访两户；</li><li>问题当天录入、三天内答复。</li></ol>';
const pictures = [
  { fileName: '读书会现场.jpg', filePath: '/storage/picture/summary-3.jpg' },
  { fileName: '笔记第一页.jpg', filePath: '/storage/picture/summary-3b.jpg' },
];

/**
 * The author is the member unless a role is given, and days counts from today, negative for the
 * past.
 */
type Sample = Pick<Kept, 'theme' | 'content'> & Partial<Kept> & { role?: Role; days: number };

/** The newest first; the member's are so many that they come in two pages. */
const samples: Sample[] = [
  { days: -1, theme: '《谈心谈话的五个步骤》学习心得（未写完）', content: '第一步是想清楚为什么谈。', status: 'DRAFT' },
  {
    days: -2,
    theme: '网格走访工作培训总结',
    content: '<p>三天的培训，<b>最有用的是模拟入户</b>。</p>',
    txtType: 'RTF',
    status: 'DRAFT',
    type: 'summary-type-3',
  },
  { days: -3, theme: '从一次入户走访谈群众工作方法', id: 'summary-1', txtType: 'RTF', content: visits },
  {
    days: -5,
    theme: '第三季度学习小结',
    id: 'summary-2',
    type: 'summary-type-4',
    content: '本季度完成微课学习十二节，参加集中研讨三次。\n收获最大的是学会了用群众的话讲政策。',
  },
  {
    days: -9,
    theme: '读《红色家书》有感：在平凡岗位上读懂不平凡的牵挂，也把这份牵挂带到每天的工作里去',
    id: 'summary-3',
    type: 'summary-type-2',
    content: '信写得很短，每一封却都读了很久。\n\n读书会上，大家轮流念了一段，又说了说自己写给家里的话。',
    files: pictures,
  },
  ...Array.from({ length: 20 }, (_, place): Sample => ({
    days: -14 - place * 11,
    theme: `第${20 - place}次集中学习笔记`,
    type: types[place % types.length]!.codeId,
    content: '一是学到了什么，二是打算怎么用，三是还有哪些不明白的地方。',
  })),
  {
    role: 'secretary',
    days: -2,
    theme: '支部书记培训班学习总结',
    txtType: 'RTF',
    content: '<p>带回来三个能马上用的做法。</p>',
  },
  {
    role: 'secretary',
    days: -20,
    theme: '第三季度支部学习情况小结',
    content: '人到得齐，话说得少，下季度换成小组讨论。',
  },
];

/**
 * The order of the spreads matters: the sample overrides the defaults, and typeOf comes last to
 * set type and typeName together. Ids by place start at 10, so they do not collide with summary-1
 * to summary-3, which the samples set themselves.
 */
const summariesOf = seed('learning summaries', (world): Kept[] =>
  samples.map(({ role = 'member', days, ...sample }, place) => ({
    id: `summary-${place + 10}`,
    txtType: 'TXT',
    status: 'RELEASE',
    files: [],
    isShare: false,
    userId: account(world, role).id,
    createdAt: at(days, '16:20'),
    ...sample,
    ...typeOf(sample.type ?? 'summary-type-1'),
  })),
);

/** Drafts are their author's alone; what is published can be shared. */
function open(world: World, user: Person, id: string): Kept {
  const summary = find(summariesOf(world), id, '学习总结');
  // Somebody else's draft is refused as missing or deleted, not as forbidden.
  if (summary.userId !== user.id && summary.status === 'DRAFT') throw new Refusal('学习总结不存在或已删除');
  return summary;
}

/** Servers below 2.0.0 ask once more before they take a text with this word in it. */
const sensitive = '内部机密';

/**
 * Counts across all worlds and never goes back, so a deleted summary's id is not given out again.
 */
let added = 0;

/**
 * Creates a summary, or changes the one passed as before. The checks come ahead of the storing, so
 * a refused text leaves the list as it was.
 */
function write(world: World, user: Person, body: SummaryBody, before?: Kept): { id: string } | Response {
  const { theme, status, txtType } = need(body, 'theme', 'type', 'status', 'txtType') as SummaryBody;
  if (theme.length > 64) throw new Refusal('主题不能超过64个字符');
  const text = theme + body.content;
  // Returned as a reply with its own error code instead of a Refusal, with nothing stored. The
  // same text sent again with isSave set passes.
  if (!world.reaches('2.0.0') && !body.isSave && text.includes(sensitive)) {
    const errorMsg = `内容包含敏感词“${sensitive}”`;
    return Response.json({ success: false, errorMsg, errorCode: 'sensitive_word_detected', data: null });
  }
  // Has to be worked out before Object.assign below overwrites the old status. A new published
  // text or a draft that becomes published counts; editing a published one does not.
  const isFirst = status === 'RELEASE' && before?.status !== 'RELEASE';
  // An orgId that matches no organisation is not refused; the summary then has an empty id and
  // name for it.
  const scope = people(world).orgs.find(({ id }) => id === body.orgId);
  const summary: Kept = {
    id: before?.id ?? `summary-new-${++added}`,
    userId: user.id,
    createdAt: before?.createdAt ?? Date.now(),
    theme,
    ...typeOf(body.type),
    content: body.content,
    status,
    txtType,
    files: body.fileQOList ?? [],
    isShare: body.isShare,
    orgId: scope?.id ?? '',
    orgName: scope?.orgName ?? '',
  };
  // Changes the stored object itself, so it keeps its place in the list, and its id and creation
  // time stay as they were.
  if (before) Object.assign(before, summary);
  else summariesOf(world).unshift(summary);
  if (isFirst) earn(world, user, 'summary');
  return { id: summary.id };
}

const virtues = '道德修养 理论修养 作风修养 法纪修养 宗旨修养 政治修养'.split(' ');
const traits =
  '乐群性 紧张性 自律性 独立性 实验性 忧虑性 世故性 幻想性 怀疑性 敏感性 敢为性 有恒性 兴奋性 恃强性 稳定性 聪慧性'.split(
    ' ',
  );

function portraitOf({ id }: Kept): SummaryPortrait {
  const random = randomOf(`portrait ${id}`);
  // Draws in tenths to get one decimal: 837 becomes 83.7.
  const scores = (names: string[], from: number, to: number) =>
    Object.fromEntries(names.map((name) => [name, random.int(from * 10, to * 10) / 10]));
  const whole = {
    party: scores(virtues, 55, 98),
    '4mat': { X: random.int(-6, 6), Y: random.int(-6, 6) },
    kte: scores(traits, 2, 10),
  };
  // This one summary gets a portrait with gaps, with five of the six virtues, fourteen of the
  // sixteen traits and fixed coordinates.
  if (id !== 'summary-2') return whole;
  // its text is too short for some of them
  const { 作风修养: _style, ...party } = whole.party;
  const { 聪慧性: _wit, 敏感性: _sense, ...kte } = whole.kte;
  return { party, '4mat': { X: -5, Y: 2 }, kte };
}

export function summaries({ get, post, put, del }: Routes): void {
  get<Page<SummaryRow>>('/api/summary/page/myself', (call) => {
    // Only the user's own summaries, drafts included. The type in a row is the readable name, not
    // the id that a single summary has there.
    const rows = summariesOf(call.world)
      .filter(({ userId, theme }) => userId === call.user.id && theme.includes(call.query('theme')))
      .map(({ id, theme, typeName, createdAt, status, txtType }) => ({
        id,
        theme,
        type: typeName,
        createdAt,
        status,
        txtType,
      }));
    return page(rows, call);
  });
  get<SummaryType[]>('/api/summary/type', () => types);
  get<SummaryPortrait>('/api/summary/ai/:id', ({ world, user, param }) => {
    const summary = open(world, user, param('id'));
    // Applies to the author too, whom open lets through to the draft.
    if (summary.status === 'DRAFT') throw new Refusal('总结发布后才有画像');
    return portraitOf(summary);
  });
  get<LearningSummaryRecord>('/api/summary/:id', ({ world, user, param }) => {
    const { userId: _author, createdAt: _time, ...summary } = open(world, user, param('id'));
    return summary;
  });
  post<{ id: string }>('/api/summary/', ({ world, user, body }) => write(world, user, body));
  put<{ id: string }>('/api/summary/:id', ({ world, user, param, body }) => {
    const before = open(world, user, param('id'));
    // Needed besides open, which also lets other users in once a summary is published.
    if (before.userId !== user.id) throw new Refusal('只能修改自己的学习总结');
    return write(world, user, body, before);
  });
  del('/api/summary/', ({ world, user, body }) => {
    const list = summariesOf(world);
    // A body that is no array deletes nothing. The ids are handled one after another, so those
    // ahead of a refused one are already gone.
    for (const id of Array.isArray(body) ? body : []) {
      const summary = open(world, user, id);
      if (summary.userId !== user.id) throw new Refusal('只能删除自己的学习总结');
      list.splice(list.indexOf(summary), 1);
    }
  });
}
