/*
 * Keeps the problems users report and answers them from a fixed set of replies. Problems are
 * seeded from samples and extended by the add route. No timer runs: both the list and the detail
 * route go through problemsOf, which adds a reply once a new problem is old enough and works out
 * the status. Users see their own problems only.
 */
import type { FeedbackDetail, FeedbackProblem, NewProblem, ProblemType } from '../../src/container/mine/feedback/api';
import { page, type Page } from '../core/paging';
import { account, people, type Person, type Role } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, seed, type World } from '../core/world';

/**
 * The status is left out because it is derived from the answers whenever problems are read.
 */
interface Problem extends Required<Omit<FeedbackDetail, 'status'>> {
  userId: string;
}

/** Who reported what: name, type, text, days ago, and the answers. */
const samples: [Role, string, ProblemType, string, number, ...[string, string?][]][] = [
  [
    'member',
    '学习视频播放到一半会停住',
    'SYSTEM',
    '在手机流量下观看学习视频，播放到十分钟左右画面停住，声音还在继续。重新进入后恢复正常。',
    -2,
  ],
  [
    'member',
    '组织关系转接需要准备哪些材料',
    'PARTY',
    '下个月调到产品设计党支部工作，想提前了解转接流程和需要准备的材料。',
    -9,
    ['您好，系统内转接只需在“转组织关系”中提交申请，由转出、转入支部先后审批，无需纸质材料。', '周启明'],
    ['补充：审批通过后党费从次月起在新支部交纳。'],
  ],
  [
    'member',
    '希望增加活动日历，把党员大会、党小组会、主题党日和志愿服务放在同一张月历里，方便提前安排时间',
    'OTHER',
    '现在要分别进入几个栏目才能看到各类活动安排。',
    -30,
    ['感谢建议，已列入下一版本的计划。', '系统管理员'],
  ],
  [
    'secretary',
    '批量导出签到表',
    'PARTY',
    '希望支持按月导出全部活动的签到情况。',
    -4,
    ['可以在管理后台“活动统计”中导出。', '系统管理员'],
  ],
];

const problems = seed('feedback', (world) =>
  samples.map(([role, problemName, problemType, problemContent, days, ...answers], place): Problem => {
    // Answers are dated the day after the report, an hour apart: for a problem nine days old they
    // fall eight days back at 10:20 and 11:20. The index fills one digit of the hour.
    const solutionList = answers.map(([content, userName], index) => ({
      content,
      userName,
      createdAt: at(days + 1, `1${index}:20`),
    }));
    return {
      id: `problem-${place + 1}`,
      userId: account(world, role).id,
      createdAt: at(days, '16:08'),
      problemName,
      problemType,
      problemContent,
      solutionList,
    };
  }),
);
/**
 * The counter is shared by all worlds, so ids of new problems don't repeat while the process runs.
 */
let added = 0;

/** The service desk of this server is quick. */
const answerAfter = 3000;
/**
 * The keys also serve as the list of valid problem types when one is added.
 */
const replies: Record<ProblemType, string> = {
  SYSTEM: '问题已收到并转交技术人员处理。请先将应用更新到最新版本，若仍出现，请补充手机型号和出现时间。',
  PARTY: '您好，相关办理说明可在“党务指南”中查看，也可以直接联系支部书记。',
  OTHER: '感谢您的反馈，我们会认真研究。',
};

/** A user's own problems; those that waited long enough have been answered meanwhile. */
function problemsOf(world: World, user: Person) {
  const own = problems(world).filter(({ userId }) => userId === user.id);
  return own.map((problem) => {
    const { id, createdAt, problemType, solutionList } = problem;
    // The id prefix limits automatic replies to problems added through the route, so unanswered
    // samples stay waiting. The reply is pushed into the stored list, and the empty-list check
    // then keeps a second read from adding another.
    if (id.startsWith('problem-new') && !solutionList.length && Date.now() - createdAt > answerAfter) {
      solutionList.push({ content: replies[problemType], createdAt: Date.now(), userName: '系统管理员' });
    }
    return { ...problem, status: solutionList.length ? 'UNREAD' : 'WAITING' };
  });
}

/** What users report, and the answers to it. */
export function feedback({ get, post }: Routes): void {
  get<Page<FeedbackProblem>>('/api/fbProblem/list', (call) => {
    const { world, user, query } = call;
    // The organisation is merely checked for existence; the rows are the user's own whatever it
    // is.
    if (query('orgId') && !people(world).orgs.some(({ id }) => id === query('orgId'))) throw new Refusal('组织不存在');
    const rows = problemsOf(world, user).map(({ problemContent: _text, solutionList: _answers, ...row }) => row);
    return page(rows, call);
  });
  post('/api/fbProblem/add', ({ world, user, body }) => {
    need(body, 'problemName', 'problemType', 'problemContent');
    const { problemName, problemType, problemContent } = body as NewProblem;
    // Own keys are tested so that an inherited name such as toString doesn't pass as a type.
    if (!Object.hasOwn(replies, problemType)) throw new Refusal('问题类型不正确');
    if (problemName.length > 200) throw new Refusal('问题名称不能超过200字');
    problems(world).unshift({
      id: `problem-new-${++added}`,
      userId: user.id,
      createdAt: Date.now(),
      problemName,
      problemType,
      problemContent,
      solutionList: [],
    });
  });
  // The search runs over the user's own problems, so the id of somebody else's is treated as not
  // found.
  get<FeedbackDetail>('/api/fbProblem/details', ({ world, user, query }) =>
    find(problemsOf(world, user), query('id'), '反馈'),
  );
}
