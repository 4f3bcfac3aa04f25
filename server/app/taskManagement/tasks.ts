/*
 * Seeds the tasks of a world and answers the requests to list, read, write, finish, audit and hand
 * them out. A task has a status of its own, and each participant in `users` has another, so one
 * person can be done while the task still runs. Creating and changing both pass through `write`,
 * which turns the submitted ids into participants and labels. Requests that change an existing
 * task first go through `changeable`, except for the audit, which makes the same check itself, and
 * a participant's submission, which touches only his own entry.
 */
import type {
  SubTaskRow,
  TaskFormField,
  TaskListRow,
  TaskParticipant,
  TaskRecord,
  TaskTemplate,
  TaskType,
  TaskUserSelect,
} from '../../../src/container/app/taskManagement/api';
import { page, type Page } from '../../core/paging';
import { account, people, type Person } from '../../core/people';
import { find, need, Refusal, since, type Call, type Routes } from '../../core/routes';
import { at, seed, type World } from '../../core/world';
import { finishTask } from '../../information/tasks';
import { labels } from '../InnerActivity/choices';

interface Task extends TaskRecord {
  id: string;
  name: string;
  users: TaskParticipant[];
  viewUsers: TaskParticipant[];
  /** Those of `viewUsers` who opened it. */
  viewed: Set<string>;
}

/**
 * `kind` picks from this list by position, and position 0 is what a seeded task gets unless its
 * plan row says otherwise. Reordering the pairs changes the types of the seeded tasks.
 */
const types = [
  ['1', '日常工作'],
  ['2', '专项工作'],
  ['3', '调研走访'],
  ['1e9d82abbd5ae40a476f5ea56ddadee', '通知传达'],
] as const;

/**
 * `form` picks from here by position too: `form(0)` is the visiting register, `form(1)` the
 * activity checklist. The generated names follow with ids that start at template-3; 1 + 7 × 8 + 1
 * = 58 of them end at template-60.
 */
export const templates: (TaskTemplate & { fields: TaskFormField[] })[] = [
  {
    id: 'template-1',
    tableName: '走访慰问登记表',
    fields: [
      { name: '走访对象', type: 'shortText' },
      { name: '走访日期', type: 'date' },
      { name: '慰问金额（元）', type: 'number' },
      { name: '反映的困难和建议', type: 'longText' },
    ],
  },
  {
    id: 'template-2',
    tableName: '活动台账整理清单',
    fields: [
      { name: '活动名称', type: 'shortText' },
      { name: '活动日期', type: 'date' },
      { name: '参加人数', type: 'number' },
      { name: '缺少的材料', type: 'longText' },
    ],
  },
  ...[
    '流动党员联系情况登记表（含外出地点、联系方式和回访记录）',
    ...['安全隐患排查', '志愿服务时长', '主题党日参加情况', '结对帮扶', '谈心谈话', '学习笔记检查', '党费收缴'].flatMap(
      (subject) =>
        ['登记表', '统计表', '月报表', '季报表', '年报表', '清单', '台账', '汇总表'].map((kind) => subject + kind),
    ),
    '意见建议征集表',
  ].map((tableName, place) => ({
    id: `template-${place + 3}`,
    tableName,
    fields: [
      { name: '事项', type: 'shortText' },
      { name: '说明', type: 'longText' },
    ],
  })),
];

const longName = '整理支部上半年活动台账，补齐签到表、会议记录和活动照片，并按月份归档到共享文件夹';
const intro =
  '请各位参与人对照清单逐项核对：签到表须有本人签名，会议记录须有主持人和记录人签字，活动照片每次不少于三张。缺少材料的，请附书面说明，由支部书记签字确认后一并归档。';

/** Name, who handed it out, its state, where the members stand with it. */
const plan: [string, 'secretary' | 'admin', string, string, Partial<Task>?][] = [
  [longName, 'secretary', 'handling', 'unhandled', { important: 'important', allowPatch: true, ...form(1) }],
  ['传达学习关于做好元旦春节期间值班工作的通知', 'admin', 'handling', 'unhandled', kind(3)],
  ['走访慰问困难党员和老党员', 'admin', 'handling', 'handled', { ...kind(2), ...form(0) }],
  [
    '报送本季度志愿服务统计',
    'secretary',
    'handling',
    'rejected',
    { reason: '第三行的时长与签到表不一致，请核对后重新提交' },
  ],
  [
    '完善党员活动室阅览角',
    'secretary',
    'finished',
    'handled',
    { auditCode: 'A', auditMark: '按时完成，材料齐全。', score: 5, scoreType: 'reward' },
  ],
  ['更新支部公开栏', 'secretary', 'finished', 'handled'],
  ['收集“我为群众办实事”案例', 'admin', 'cancel', 'unhandled'],
  ['准备支部党员大会会议材料', 'secretary', 'recall', 'unhandled', { important: 'important' }],
  ['组织新党员参观展览馆', 'secretary', 'draft', 'unhandled'],
];

/**
 * Valid places are 0 to 3; any other one has no pair to destructure and throws while the tasks are
 * seeded.
 */
function kind(place: number): Partial<Task> {
  const [typeId, typeName] = types[place]!;
  return { typeId, typeName };
}
/**
 * Copies the template's name and fields into the task, so reading a task needs no lookup in
 * `templates`.
 */
function form(place: number): Partial<Task> {
  const { id: templateId, tableName, fields: tableTemplate } = templates[place]!;
  return { templateId, tableName, tableTemplate };
}
/**
 * Takes over only what a task shows of a person. Viewers are made without a status, since theirs
 * is worked out from `viewed`.
 */
const participant = ({ id, userName, avatar, orgName }: Person, userStatus?: string): TaskParticipant => ({
  id,
  userName,
  avatar,
  orgName,
  userStatus,
});

/**
 * The result depends on position: `place` decides the id, the dates and which optional parts a
 * task has, so that the list mixes tasks with and without them. Seeded form rows refer to task-1
 * and task-3, which ties them to the first and third row of `plan`.
 */
export const allTasks = seed('tasks', (world): Task[] => {
  const secretary = account(world, 'secretary');
  const member = account(world, 'member');
  const others = people(world).all.filter(({ orgId, role }) => orgId === member.orgId && role === 'member');
  const make = (place: number, [name, by, status, userStatus, more]: (typeof plan)[number]): Task => {
    const creator = account(world, by);
    // What the admin hands out goes to the secretary first and then to the members of the branch;
    // the secretary's own tasks go to the members alone. Either way at most seven take part.
    const involved = (by === 'admin' ? [secretary, ...others] : others).slice(0, 7);
    // `more` is spread last so that a plan row can replace any default above it. Place 3, for
    // example, has an empty intro, a label and an attachment, but no viewers. Participants at
    // positions 0, 3 and 6 have handled the task, apart from the member account, whose status
    // comes from the plan. The end offset is 6 - place, so place 8 ends at -2.
    return {
      id: `task-${place + 1}`,
      name,
      intro: place % 4 === 3 ? '' : intro,
      status,
      createdBy: creator.id,
      createByName: creator.userName,
      createdAt: at(-place, '08:30'),
      userLiable: creator.id,
      endAt: at(6 - place, '18:00'),
      important: 'unimportant',
      ...kind(0),
      taskLabels: place % 3 ? [] : [{ labelId: 'label-3', labelName: '主题党日' }],
      attaList: place % 3 ? [] : [{ url: '/storage/document/工作要求.pdf', name: '工作要求.pdf' }],
      userSelect: { members: involved.map(({ id }) => id) },
      users: involved.map((person, at) =>
        participant(person, person === member ? userStatus : at % 3 ? 'unhandled' : 'handled'),
      ),
      viewUsers: place % 2 ? [] : [participant(account(world, 'admin'))],
      viewed: new Set(),
      tableTemplate: [],
      ...more,
    };
  };
  // Continues the numbering after the nine planned rows, giving task-10 to task-31. The month in
  // the name counts down from 12 to 1 and then starts again at 12.
  const rest = Array.from({ length: 22 }, (_, place) =>
    make(place + plan.length, [
      `${12 - (place % 12)}月支部工作安排（${place + 1}）`,
      'secretary',
      'finished',
      'handled',
      { auditCode: 'B' },
    ]),
  );
  // The hand-made entries set `id` after spreading `make`, because the generated one would be
  // wrong for them: `make(3, …)` alone would give a second task-4. The two with a `parentId` are
  // what the subtask request finds for task-1.
  return [
    ...plan.map((row, place) => make(place, row)),
    {
      ...make(40, ['核对三月和四月的签到表', 'secretary', 'finished', 'handled']),
      id: 'task-1-1',
      parentId: 'task-1',
      auditCode: 'B',
    },
    { ...make(3, ['补拍五月活动的照片', 'secretary', 'handling', 'unhandled']), id: 'task-1-2', parentId: 'task-1' },
    {
      ...make(5, ['填报年度学习情况', 'admin', 'handling', 'unhandled']),
      id: 'task-everybody',
      userSelect: { orgIds: people(world).orgs.map(({ id }) => id) },
      users: people(world).all.map((person, place) => participant(person, place % 4 === 3 ? 'handled' : 'unhandled')),
    },
    ...rest,
  ];
});

/**
 * Lets through the creator and the person liable for the task, and refuses others before the
 * caller has altered anything.
 */
const changeable = (call: Call): Task => {
  const task = find(allTasks(call.world), call.param('id'), '任务');
  if (![task.createdBy, task.userLiable].includes(call.user.id)) throw new Refusal('只有发布人可以操作该任务');
  return task;
};

/**
 * The result follows the order of `people`, not that of `ids`. Repeated ids give one person,
 * unknown ids give none, and a missing list gives an empty result.
 */
function persons(world: World, ids: unknown = []): Person[] {
  return people(world).all.filter(({ id }) => (ids as unknown[]).includes(id));
}
/** Everybody chosen, alone or with his organisation; a group stands for its first members here. */
function chosen(world: World, { members = [], orgIds = [], groupIds = [], teamIds = [] }: TaskUserSelect): Person[] {
  const { all } = people(world);
  // A team id is cut back to its organisation, so org-2-group-1 counts as org-2 and brings in
  // everybody there.
  const branches = [...orgIds, ...teamIds.map((id) => id.replace(/-group-\d+$/, ''))];
  // Filtering the whole list once keeps a person from appearing twice when he is chosen both by
  // name and through his organisation.
  return all.filter(
    (person, place) =>
      members.includes(person.id) || branches.includes(person.orgId) || (groupIds.length > 0 && place < 3),
  );
}

let added = 0;
/**
 * Fills a new task as well as an existing one. Every save rebuilds the participants as unhandled,
 * so earlier progress is lost; `takePart` is the way to change people and keep it.
 */
function write(task: Task, { world, user, body }: Call): void {
  const { endTime } = need(body, 'name', 'endTime');
  // These keys are taken out because they need translating or separate treatment; what remains in
  // `fields` is copied onto the task as it came.
  const { users, userSelect, draft, labelIds, templateId, ...fields } = body;
  // Below 2.0.0 no record names its template: a draft that comes back without one keeps its own.
  if (templateId || world.reaches('2.0.0')) {
    // An id that matches no template, or none at all from 2.0.0 on, leaves name and fields
    // undefined, and assigning them clears the form the task had.
    const template = templates.find(({ id }) => id === templateId);
    Object.assign(task, { templateId, tableName: template?.tableName, tableTemplate: template?.fields });
  }
  // The worked-out values come after `fields`, so the participants built from `viewUsers` replace
  // the bare ids that `fields` still contains. When `userSelect` is given it wins over the plain
  // list of `users`. Labels keep the order of `labels(world)`, and ids it doesn't know drop out.
  Object.assign(task, fields, {
    endAt: endTime,
    status: draft ? 'draft' : 'handling',
    userSelect,
    taskLabels: labels(world).flatMap(({ id: labelId, name: labelName }) =>
      labelIds?.includes(labelId) ? [{ labelId, labelName }] : [],
    ),
    users: (userSelect ? chosen(world, userSelect) : persons(world, users)).map((one) => participant(one, 'unhandled')),
    viewUsers: persons(world, body.viewUsers).map((one) => participant(one)),
    createdBy: user.id,
    createByName: user.userName,
  });
}

export function tasks({ get, put, post }: Routes): void {
  // The status here is the task's own; a participant's or viewer's state is added by the list that
  // needs it.
  const row = (task: Task, user: Person): TaskListRow => ({
    taskId: task.id,
    name: task.name,
    important: task.important,
    status: task.status,
    typeName: task.typeName,
    orgName: user.orgName,
  });
  get<Page<TaskListRow>>('/api/task/v2/createdPage', (call) => {
    const own = allTasks(call.world).filter(({ createdBy }) => createdBy === call.user.id);
    return page(
      own.map((task) => row(task, call.user)),
      call,
    );
  });
  get<Page<TaskListRow>>('/api/task/v2/involvedPage', (call) => {
    const { id } = call.user;
    const rows = allTasks(call.world).flatMap((task): TaskListRow[] => {
      // Drafts and recalled tasks disappear for those involved, while cancelled and finished ones
      // stay in the list.
      if (['draft', 'recall'].includes(task.status)) return [];
      const part = task.users.find((one) => one.id === id);
      // Taking part goes before viewing: somebody who is both gets one row, with his handling
      // status and no view status.
      if (part) return [{ ...row(task, call.user), userStatus: part.userStatus }];
      const viewStatus = task.viewed.has(id) ? 'viewed' : 'unviewed';
      const isViewer = task.viewUsers.some((one) => one.id === id);
      return isViewer ? [{ ...row(task, call.user), userRole: 'viewer', viewStatus }] : [];
    });
    return page(rows, call);
  });
  get<TaskType[]>('/api/task/v2/type', () => types.map(([codeId, codeName]) => ({ codeId, codeName })));
  get<Page<TaskTemplate>>('/api/task/taskTemplate', (call) =>
    page(
      templates.filter(({ tableName }) => tableName.includes(call.query('name'))),
      call,
    ),
  );
  // A draft subtask is listed only for the person who created it.
  get<SubTaskRow[]>('/api/task/v2/sub/:id', ({ world, user, param }) =>
    allTasks(world)
      .filter(({ parentId }) => parentId === param('id'))
      .filter(({ status, createdBy }) => status !== 'draft' || createdBy === user.id)
      .map(({ id: taskId, name, auditCode }) => ({ taskId, name, auditCode })),
  );
  put('/api/task/v2/audit', ({ world, user, body }) => {
    const { taskId, auditCode, auditMark = '', score, scoreType } = need(body, 'taskId', 'auditCode') as any;
    const task = find(allTasks(world), taskId, '任务');
    if (task.status !== 'finished') throw new Refusal('任务完成后才能评价');
    if (![task.createdBy, task.userLiable].includes(user.id)) throw new Refusal('只有发布人可以评价该任务');
    // A later audit replaces the earlier one completely: a score that isn't sent is assigned as
    // undefined and doesn't linger.
    Object.assign(task, { auditCode, auditMark, score, scoreType });
  });

  get<TaskRecord>('/api/task/v2/:id', ({ world, user, param }) => {
    const task = find(allTasks(world), param('id'), '任务');
    // `viewed` stays out of the answer; it is a Set of user ids kept for the lists.
    const { viewed, ...record } = task;
    // Reading has this side effect on purpose of the lists: from now on `involvedPage` reports the
    // task as viewed to this user.
    viewed.add(user.id);
    const part = task.users.find(({ id }) => id === user.id);
    // The values after the spread override the record. Below 2.0.0 the template id is blanked,
    // which is why `write` accepts a draft without one there. The reason for a rejection goes only
    // to a participant whose own status is rejected. With seven participants of whom three are
    // done, the counts are 7 and 3.
    return {
      ...record,
      templateId: world.reaches('2.0.0') ? record.templateId : undefined,
      isInvolved: !!part,
      userStatus: part?.userStatus,
      reason: part?.userStatus === 'rejected' ? record.reason : undefined,
      showInvolved: true,
      involCount: task.users.length,
      involHandled: task.users.filter(({ userStatus }) => userStatus === 'handled').length,
    };
  });
  post<string>('/api/task/v2/', (call) => {
    // Sets only what `write` doesn't: the id, the time of creation, the person liable and the
    // empty set of viewers.
    const task = { id: `task-new-${++added}`, createdAt: Date.now(), userLiable: call.user.id, viewed: new Set() };
    write(task as unknown as Task, call);
    // Comes after `write`, so a body that is refused there never reaches the list, although its
    // number is used up.
    allTasks(call.world).unshift(task as unknown as Task);
    return task.id;
  });
  put('/api/task/v2/:id', (call) => write(changeable(call), call));

  // The key is the word in the path, the value the status it leads to; they differ for finish.
  const operations = { recall: 'recall', cancel: 'cancel', finish: 'finished' };
  for (const [operation, status] of Object.entries(operations)) {
    put(`/api/task/v2/${operation}/:id`, (call) => {
      const task = changeable(call);
      // Only a running task can be recalled, cancelled or finished, so these three states can't be
      // turned into one another here, and a draft is refused as well.
      if (task.status !== 'handling') throw new Refusal('任务已结束，不能再操作');
      task.status = status;
    });
  }
  put('/api/task/v2/submit/:id', ({ world, user, param }) => {
    // Looks for the user among the task's participants, not among all people, because the entry
    // found is the one that carries his status.
    const part = find(find(allTasks(world), param('id'), '任务').users, user.id, '您的任务');
    part.userStatus = 'handled';
    finishTask(world, user.id, 'TASK', param('id'));
  });
  // Replaces the participants but keeps the status of those who stay; newcomers start as
  // unhandled. Somebody removed and added again later also starts afresh, since his status went
  // with his entry.
  const takePart = (task: Task, all: Person[]) => {
    const statusOf = (id: string) => task.users.find((one) => one.id === id)?.userStatus ?? 'unhandled';
    task.users = all.map((one) => participant(one, statusOf(one.id)));
  };
  put('/api/task/v2/users/:id', (call) => takePart(changeable(call), persons(call.world, call.body)));
  put('/api/task/v2/users/new/:id', (call) => {
    since(call.world, '2.0.0');
    const task = changeable(call);
    // The selection is stored along with the people it yields, so that the record shows both in
    // agreement.
    task.userSelect = call.body;
    takePart(task, chosen(call.world, call.body));
  });
}
