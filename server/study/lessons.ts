import type { ExamQuestion } from '../../src/container/study/courses/api';

/** A question with its right answer, as answers arrive. */
export interface Question extends ExamQuestion {
  right: string | string[];
  points: number;
}

export interface Lesson {
  id: string;
  name: string;
  /** What a test asks; a film has none. */
  questions?: Question[];
  /** "after": open once the lesson before it is done. Any other text says why it stays shut; it may be empty. */
  lock?: string;
  /** Has a chat group of its own. */
  chat?: boolean;
}

const options = (...contents: string[]) => contents.map((content, place) => ({ code: 'ABCDEF'[place]!, content }));

const single = (content: string, right: string, ...choices: string[]): Question => ({
  type: 'single_choice',
  content,
  options: options(...choices),
  right,
  points: 20,
});
const multiple = (content: string, right: string, ...choices: string[]): Question => ({
  type: 'multiple_choice',
  content,
  options: options(...choices),
  right: [...right],
  points: 30,
});
const judge = (content: string, right: boolean): Question => ({
  type: 'true_or_false',
  content,
  right: String(right),
  points: 25,
});

const aboutPartyDay = [
  single(
    '主题党日的选题最好来自哪里？',
    'B',
    '上一年的通知',
    '支部和群众当前最关心的事',
    '网上的热门话题',
    '书记的个人爱好',
  ),
  judge('活动通知应当至少提前三天发出，写清时间、地点和要带的东西。', true),
  multiple(
    '活动结束后，当天应当完成哪些事？',
    'ACD',
    '整理签到表',
    '重新布置会场',
    '上传照片和记录',
    '把待办事项落实到人',
  ),
  judge('人数不够时，可以请他人代为签到。', false),
];
const aboutTalks = [
  single(
    '谈心谈话开始时，先做什么最合适？',
    'A',
    '说明来意，请对方先讲',
    '宣读谈话提纲',
    '指出对方的不足',
    '请对方写书面材料',
  ),
  multiple(
    '下面哪些做法有助于把话谈开？',
    'ABD',
    '选择安静的地方',
    '把手机调成静音',
    '随时打断并纠正',
    '复述对方的意思再回应',
  ),
  judge('谈话中答应的事，应当记下来并按时回复。', true),
  judge('一次谈话可以同时约三四个人，节省时间。', false),
];
const aboutVisits = [
  single(
    '来访群众情绪激动时，首先应当怎么做？',
    'C',
    '请他改天再来',
    '马上解释政策',
    '请坐倒水，听他把话说完',
    '联系保安',
  ),
  multiple(
    '入户走访前要准备什么？',
    'ABC',
    '了解这户人家的基本情况',
    '提前打电话约时间',
    '带好记录本和联系卡',
    '准备好结论',
  ),
  judge('当场答复不了的问题，应当说明由谁、在什么时候答复。', true),
  judge('问题已经转交其他部门，就不需要再回访。', false),
];

type Draft = Omit<Lesson, 'id'>;

const written: Record<number, Draft[]> = {
  1: [
    { name: '为什么有的主题党日大家不愿意来' },
    { name: '会前一周：选题、通知与分工', chat: true },
    { name: '现场九十分钟怎么安排' },
    { name: '随堂测验：从选题到记录', questions: aboutPartyDay },
    { name: '案例：车间里的一次主题党日', lock: 'after' },
  ],
  2: [
    { name: '第一步：想清楚为什么谈', chat: true },
    { name: '第二步：选好时间和地点' },
    { name: '第三步：先听，再问，最后说' },
    { name: '小测验：怎样把话谈开', questions: aboutTalks, lock: 'after' },
    { name: '第四步：把答应的事记下来，并在约定的日子之前给对方一个明确的答复', lock: 'after' },
    { name: '第五步：回访与归档', lock: '' },
  ],
  4: [{ name: '会前征求意见的三种办法' }, { name: '对照检查材料怎么写', lock: '本课将于下月一日开放' }],
  6: [
    { name: '一次接待的完整录像' },
    { name: '听完之后怎样复述', chat: true },
    { name: '课后测验', questions: aboutVisits },
  ],
  59: [],
};

const usual = ['先看一个例子', '分步讲解（上）', '分步讲解（下）', '大家常问的问题', '课后练习讲评'];

/** What the course at this place of the catalogue, from 1, consists of. */
export const lessonsOf = (number: number): Lesson[] =>
  (written[number] ?? usual.slice(0, 2 + (number % 4)).map((name): Draft => ({ name }))).map((lesson, place) => ({
    ...lesson,
    id: `course-${number}-${place + 1}`,
  }));

const constitution = [
  '总纲：从哪里来，到哪里去',
  '党员的义务',
  '党员的权利',
  '组织制度',
  '中央组织',
  '地方组织',
  '基层组织',
  '干部',
  '纪律',
  '纪律检查机关',
  '党组',
  '党徽党旗与终身学习',
];

/** The films of the series at this place of the catalogue, from 1; the last one has none yet. */
export function episodesOf(number: number) {
  const titles =
    number === 1
      ? constitution
      : Array.from({ length: number === 20 ? 0 : 3 + (number % 6) }, (_, place) => `第${place + 1}期`);
  return titles.map((title, place) => {
    const id = `series-${number}-${place + 1}`;
    return { id, title, file: `/storage/video/${id}.webm` };
  });
}
