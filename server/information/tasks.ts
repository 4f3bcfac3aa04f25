/*
 * Keeps two lists for each world, the daily tasks of the calendar and the reminders, and answers
 * the requests that read, count and pin them. Both lists are seeded relative to today, and what a
 * user sees is worked out on each read from the role, the day, the pins and who has finished the
 * task. Other areas report a finished task through finishTask, which marks matching entries in
 * both lists. Pins lie in a third list whose order matters, since the oldest is the first to give
 * way.
 */
import type { DayMark } from '../../src/container/information/calendar/api';
import type { DailyTaskRecord, TodoRecord } from '../../src/container/information/tasks/api';
import { page, type Page } from '../core/paging';
import type { Person, Role } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, day, seed, type World } from '../core/world';

/**
 * The stored form of a task, shared by all who have it. userStatus and top differ from user to
 * user, so they are left out here and added by tasksOf.
 */
interface Task extends Omit<DailyTaskRecord, 'userStatus' | 'top'> {
  startAt: number;
  /**
   * The end by which statusOf and the calendar go; it is seeded with the same moment as endAt.
   */
  refEnd: number;
  /** Who has done it, by id; the sample's past ones by role. */
  doneBy: Set<string>;
  /**
   * The roles that get the task at all; tasksOf hides it from the others.
   */
  roles: Role[];
}

/**
 * Stands in for rows of the plan that name no roles. A row that needs a mark but no roles passes
 * undefined to get this default, as the one for news-2 does.
 */
const everybody: Role[] = ['member', 'secretary', 'admin', 'activist'];
const members: Role[] = ['member', 'secretary', 'admin'];
const staff: Role[] = ['secretary', 'admin'];

/** Type, item, text, first and last day from today, time of day, place, and who has it; past ones are done unless they say "late". */
const plan: [string, string, string, number, number, string, string, Role[]?, ('late' | 'done')?][] = [
  // today: three things to do
  ['EXAM', 'exam-1', '第四季度党章知识测试', 0, 0, '07:00', ''],
  ['ACTIVITY', 'activity-1', '“共建清洁园区”主题党日活动筹备会', 0, 0, '15:00', '综合楼三楼党员活动室'],
  ['PAY', 'pay-1', '交纳本月党费', -1, 0, '09:00', ''],
  ['XWZX', 'news-2', '阅读：“共建清洁园区”主题党日活动本周五举行', 0, 0, '06:30', '', undefined, 'done'],

  ['XWZX', 'news-1', '扎根一线办实事：基层党支部服务群众的十个做法', -19, -19, '08:30', ''],
  ['TZGG', 'notice-3', '关于调整党群服务中心开放时间的通知', -17, -17, '09:05', ''],
  ['COURSE', 'course-1', '怎样开好一次主题党日', -15, -14, '08:00', ''],
  ['XXSP', 'series-1', '党章学习十二讲', -12, -12, '08:00', '', undefined, 'late'],
  ['VOTE', 'vote-2', '办公区绿植选择', -10, -9, '10:00', ''],
  ['SWGK', 'swgk-1', '第三季度党务公开', -8, -8, '09:00', ''],
  ['LEAVE', 'leave-1', '审批请假：党小组会', -6, -6, '11:20', '', staff],
  ['ACTIVITY', 'activity-4', '党小组会：交流学习体会', -5, -5, '17:00', '研发楼二楼会议室'],
  ['APPOINTMENT', 'appointment-1', '年度党性体检会诊', -3, -3, '14:00', '党群服务中心二楼', members],
  ['XXXD', 'summary-1', '撰写第三季度学习总结', -2, -2, '08:00', '', members, 'late'],
  ['VOTE', 'vote-1', '职工食堂满意度调查', 1, 3, '08:00', ''],
  ['XXYZ', 'book-1', '阅读原著：第一章至第三章', 2, 2, '08:00', ''],
  [
    'TASK',
    'task-1',
    '整理支部上半年活动台账，补齐签到表、会议记录和活动照片，并按月份归档到共享文件夹',
    2,
    4,
    '09:00',
    '',
    members,
  ],
  ['ISSUE', 'issue-1', '支委会议题：明年学习计划', 3, 3, '10:00', '综合楼五楼小会议室', staff],
  ['POSTMANAGE', 'post-1', '签收：关于报送年度工作总结的函', 4, 4, '09:30', '', staff],
  ['GRID', 'grid-1', '核实：三号楼东侧路灯不亮', 5, 5, '16:00', '三号楼东侧', members],
  ['ZZBGZ', 'zzbgz-1', '组织部工作简报（第十二期）', 6, 6, '09:00', ''],
  ['ZTGL', 'ztgl-1', '专题：节约用能从我做起', 8, 8, '09:00', ''],
  ['ACTIVITY', 'activity-2', '支部党员大会', 9, 9, '14:30', '综合楼一楼报告厅', members],
  ['EXAM', 'exam-2', '安全生产知识竞赛（初赛）', 12, 14, '09:00', '线上'],
  ['XXSP', 'series-2', '红色家书诵读', 16, 16, '08:00', ''],
  ['COURSE', 'course-2', '谈心谈话的五个步骤', 18, 18, '08:00', ''],
  ['XWZX', 'news-3', '基层党建工作经验选编（三）', 20, 20, '08:30', ''],
];

/**
 * Turns each row of the plan into a task. A row without a mark counts as done once its last day is
 * past: course-1 ended 14 days ago, so its roles all go into doneBy, while series-1 is marked late
 * and starts with an empty set.
 */
const tasks = seed('daily tasks', (): Task[] =>
  plan.map(([type, refId, name, first, last, time, addr, roles = everybody, mark], place) => ({
    id: `task-of-day-${place + 1}`,
    refId,
    name,
    type,
    addr,
    startAt: at(first, time),
    endAt: at(last, '23:59'),
    refEnd: at(last, '23:59'),
    doneBy: new Set(mark === 'done' || (last < 0 && !mark) ? roles : []),
    // the activist has a free day today
    roles: first <= 0 && last >= 0 ? roles.filter((role) => role !== 'activist') : roles,
  })),
);

/** What users pinned, the oldest first. */
const pins = seed('pinned tasks', (): { userId: string; taskId: string; day: string }[] => []);
/**
 * The limit holds for one user and one day, not for all of a user's pins together.
 */
const mostPins = 3;

/**
 * Names the local calendar day, so two times on the same day give equal strings and pins can be
 * compared by them.
 */
const dayOf = (time: number) => new Date(time).toDateString();
const midnight = (time: number) => new Date(time).setHours(0, 0, 0, 0);

/**
 * Judges by the present moment, whatever day the calendar is asked about. For a task from 15:00
 * today until 23:59, the answer is NOTSTART at 14:00, PROCESSING at 16:00 and NOTFINISHED from
 * 23:59 on.
 */
function statusOf({ doneBy, startAt, refEnd }: Task, { id, role }: Person): DailyTaskRecord['userStatus'] {
  // doneBy mixes ids of persons with names of roles, so both are looked up. This comes before the
  // times because a finished task stays OVER even if it starts later.
  if (doneBy.has(id) || doneBy.has(role)) return 'OVER';
  if (Date.now() < startAt) return 'NOTSTART';
  return Date.now() < refEnd ? 'PROCESSING' : 'NOTFINISHED';
}

/** For areas where a task is done. */
export function finishTask(world: World, userId: string, type: string, refId: string): void {
  // A daily task and its reminders share type and refId, so one call settles them all: exam-1 has
  // one task and six reminders.
  for (const task of [...tasks(world), ...todos(world)]) {
    if (task.type === type && task.refId === refId) task.doneBy.add(userId);
  }
}

/**
 * Compares whole days: a task at 15:00 belongs to its day from midnight on. The end is exclusive,
 * so one that ends at 23:59 is gone at the following midnight.
 */
const on = (time: number) => (task: Task) => midnight(task.startAt) <= time && time < midnight(task.refEnd) + day;

/** The tasks of a user on one day, pinned ones first. */
export function tasksOf(world: World, user: Person, time: number): DailyTaskRecord[] {
  // Pins count for the day that is asked about, so a task pinned today is not on top tomorrow.
  const pinned = pins(world).filter((pin) => pin.userId === user.id && pin.day === dayOf(time));
  return tasks(world)
    .filter(({ roles }) => roles.includes(user.role))
    .filter(on(time))
    .map((task) => {
      // Takes out doneBy and roles, so neither the set nor the role list reaches the reply.
      const { doneBy: _doneBy, roles: _roles, ...record } = task;
      return { ...record, userStatus: statusOf(task, user), top: pinned.some(({ taskId }) => taskId === task.id) };
    })
    .sort((one, other) => Number(other.top) - Number(one.top) || one.startAt - other.startAt);
}

/**
 * Type, item, text, place, and the start in days from now; fractions are allowed, so -0.2 lies 4.8
 * hours back.
 */
const reminders: [string, string, string, string, number][] = [
  ['EXAM', 'exam-1', '第四季度党章知识测试将于月底截止', '', 0.02],
  ['ACTIVITY', 'activity-1', '“共建清洁园区”主题党日活动', '园区南门', 0.9],
  ['PAY', 'pay-1', '本月党费尚未交纳', '', -0.2],
  ['APPOINTMENT', 'appointment-1', '党员会诊预约', '党群服务中心二楼', 3],
  ['VOTE', 'vote-1', '职工食堂满意度调查', '', 1.6],
  ['OTHER', '', '整理办公桌，迎接年末安全检查', '综合办公室', 2],
];

/**
 * Goes through the six samples again and again until there are 34, each round six days earlier
 * than the one before. Place 8 is the third sample in round 1, so pay-1 starts at -0.2 - 6 = -6.2
 * days and is named as the second reminder.
 */
const todos = seed('reminders', (_world, random): (TodoRecord & { own: boolean; doneBy: Set<string> })[] =>
  Array.from({ length: 34 }, (_, place) => {
    const [type, refId, name, addr, days] = reminders[place % reminders.length]!;
    const round = Math.floor(place / reminders.length);
    return {
      id: `reminder-${place + 1}`,
      refId,
      type,
      addr,
      name: round ? `${name}（第${round + 1}次提醒）` : name,
      startAt: Math.round(Date.now() + (days - round * 6) * day),
      own: random.chance(0.3),
      doneBy: new Set(),
    };
  }),
);

/** The calendar of daily tasks and the reminders. */
export function taskArea({ get, put, del }: Routes): void {
  get<DailyTaskRecord[]>('/api/remind/task/self', ({ world, user, query }) => {
    // With index set, the day is today and both time and types are ignored; what is done is left
    // out.
    if (query('index')) {
      return tasksOf(world, user, Date.now()).filter(({ userStatus }) => userStatus !== 'OVER');
    }
    // A list separated by commas; without it, tasks of all types are returned.
    const types = query('types') ? query('types').split(',') : undefined;
    return tasksOf(world, user, Number(query('time') || Date.now())).filter(
      ({ type }) => !types || types.includes(type),
    );
  });

  get<DayMark[]>('/api/remind/task/selfCount', ({ world, user, query }) => {
    const { startTime, endTime } = need(
      { startTime: query('startTime'), endTime: query('endTime') },
      'startTime',
      'endTime',
    );
    // Both ends count, so Monday to Wednesday is 2 + 1 = 3 days. Rounding evens out days of 23 or
    // 25 hours when the clocks change. The cap bounds the work, as tasksOf runs once per day, and
    // an end before the start gives an empty list.
    const days = Math.min(100, Math.round((midnight(Number(endTime)) - midnight(Number(startTime))) / day) + 1);
    return Array.from({ length: days }, (_, place) => ({
      exist: tasksOf(world, user, midnight(Number(startTime)) + place * day).length > 0,
    }));
  });

  // Makes the pin that a request means. Looking up the id first refuses unknown tasks, and
  // reminders can be pinned as well because both lists are searched.
  const pinOf = (world: World, user: Person, query: (name: string) => string) => {
    const { id: taskId } = find([...tasks(world), ...todos(world)], query('taskId'), '任务');
    return { userId: user.id, taskId, day: dayOf(Number(query('time') || Date.now())) };
  };
  put('/api/remind/task/top', ({ world, user, query }) => {
    const pin = pinOf(world, user, query);
    const own = pins(world).filter(({ userId, day: pinned }) => userId === pin.userId && pinned === pin.day);
    // Pinning the same task again changes nothing and doesn't count against the limit.
    if (own.some(({ taskId }) => taskId === pin.taskId)) return undefined;
    if (own.length >= mostPins) {
      const errorMsg = `每天最多置顶${mostPins}条任务，继续将取消最早置顶的一条`;
      // The client gets the code max_limit_error and can ask again with force=true, which goes on
      // to drop the oldest pin.
      if (query('force') !== 'true') {
        return Response.json({ success: false, errorMsg, errorCode: 'max_limit_error', data: null });
      }
      // New pins are pushed to the end and filter keeps their order, so own[0] is the oldest. It
      // is also the very object in the list, which is why indexOf finds it.
      pins(world).splice(pins(world).indexOf(own[0]!), 1);
    }
    pins(world).push(pin);
    return undefined;
  });
  del('/api/remind/task/top', ({ world, user, query }) => {
    const pin = pinOf(world, user, query);
    // Comparing as JSON depends on the order of the keys, which agrees because both pins come from
    // pinOf.
    const place = pins(world).findIndex((other) => JSON.stringify(other) === JSON.stringify(pin));
    if (place < 0) throw new Refusal('该任务没有置顶');
    pins(world).splice(place, 1);
  });

  get<Page<TodoRecord>>('/api/remind/user', (call) => {
    const { world, user, query } = call;
    // Unlike in the calendar, a pin of any day marks a reminder as top here.
    const pinned = new Set(pins(world).flatMap(({ userId, taskId }) => (userId === user.id ? taskId : [])));
    // Each filter applies if its query is given; createdBy merely asks for the user's own, and its
    // value isn't compared. Reminders the user has finished are left out either way.
    const rows = todos(world)
      .filter(({ type }) => !query('type') || type === query('type'))
      .filter(({ own, doneBy }) => !doneBy.has(user.id) && (!query('createdBy') || own))
      .map(({ own: _own, doneBy: _doneBy, ...todo }) => ({ ...todo, top: pinned.has(todo.id) }));
    return page(rows, call);
  });
}
