/*
 * Takes a branch's evaluation of its members from the start through grading to approval and
 * publication. Three groups of routes share the list and the approvals kept by
 * `evaluations(world)`: `grading` records what members give, `organising` starts evaluations and
 * hands them in, and `approval` decides on them. How far an evaluation has come isn't stored but
 * follows from the clock and `submitted`. Handing in needs an organisation grade for each member,
 * ends the grading and creates the approval record; approving it publicly starts a week of
 * publication.
 */
import type {
  BranchMember,
  DemocraticTheme,
  EvaluationApprovalState,
  EvaluationGrade,
  EvaluationPhase,
  ThemeApproval,
  ThemeMember,
  ThemeMemberResult,
  ThemeParticipation,
  ThemeSubjectResult,
  ThemeTemplate,
} from '../../src/container/campaign/evaluation/api';
import { page, type Page } from '../core/paging';
import { account, people, type Person } from '../core/people';
import { allow, find, need, Refusal, type Call, type Routes } from '../core/routes';
import { at, day, seed, type World } from '../core/world';

/**
 * `open` accepts a result only if it is one of these.
 */
const grades: readonly EvaluationGrade[] = ['PERFECT', 'QUALIFIED', 'GENERAL', 'UNQUALIFIED'];

/** What one person gave another one, or himself. */
interface Given {
  /**
   * Keyed by subject id. An entry may hold these without `overall`; it is `overall` that counts as
   * finished.
   */
  subjects: Record<string, EvaluationGrade | undefined>;
  overall?: EvaluationGrade;
}

interface Evaluation {
  id: string;
  name: string;
  startedAt: number;
  endAt: number;
  createdAt: number;
  templateId: string;
  orgId: string;
  /**
   * User ids, settled when the evaluation starts. Access, progress and results all go by this list
   * and not by the current branch.
   */
  members: string[];
  /** By who gave them and for whom: "user-1 user-2". */
  given: Map<string, Given>;
  /**
   * The organisation's opinion, by member id. It is separate from `given` because it speaks for
   * the branch and not for one person.
   */
  organisation: Record<string, EvaluationGrade | undefined>;
  /**
   * Once true, the phase is ended whatever the dates say, and grades are refused.
   */
  submitted: boolean;
}

interface Approval {
  id: string;
  evaluationId: string;
  status: EvaluationApprovalState;
  createdAt: number;
  /**
   * A decision must name this id as well as the approval's.
   */
  taskId: string;
  reason?: string;
  /**
   * Set only for results that become public; the week of publication is counted from it.
   */
  publishedAt?: number;
}

const subjects = [
  '理想信念坚定，认真学习党的创新理论，自觉在思想上政治上行动上同党中央保持一致',
  '按时参加“三会一课”、主题党日等组织生活',
  '立足岗位履职尽责，在急难险重任务中发挥先锋模范作用',
  '密切联系群众，主动帮助群众解决实际困难',
  '遵守党章党规党纪，廉洁自律，按时足额交纳党费',
  '团结同志，敢于开展批评和自我批评',
  '道德品行端正，遵守社会公德、职业道德和家庭美德',
  `对照年初承诺逐项落实：${'结合岗位实际制定整改措施，明确完成时限，主动接受支部和群众监督；'.repeat(5)}`.slice(0, 200),
];
/**
 * Both templates are used by seeded evaluations; the second has a single subject, so its
 * evaluations are quick to complete.
 */
const templates: (ThemeTemplate & { subjects: string[] })[] = [
  { id: 'template-1', name: '党员民主评议表', subjects },
  { id: 'template-2', name: '党员民主评议简表', subjects: ['综合评价该同志本年度发挥党员作用的情况'] },
];
/**
 * Ids come from the position: the third subject of template-1 is template-1-3. Grades are stored
 * under these ids, so inserting or moving a subject would attach existing grades to a different
 * text.
 */
const subjectsOf = ({ templateId }: Evaluation) =>
  find(templates, templateId, '模板').subjects.map((subjectText, place) => ({
    subjectId: `${templateId}-${place + 1}`,
    subjectText,
  }));

export const branchMembers = (world: World, orgId: string): Person[] =>
  people(world).all.filter((person) => person.orgId === orgId && person.member);

/**
 * Used twice by position, once for the evaluations and once for their approvals, so both follow a
 * change here.
 */
const ended: [name: string, status: EvaluationApprovalState, reason?: string][] = [
  ['上年度党员民主评议', 'WAIT'],
  ['上年度第四季度党员评议', 'APPROVED'],
  ['上年度第三季度党员评议', 'END_PUBLISH'],
  ['上年度第二季度党员评议', 'PRIVATE_APPROVED'],
  ['上年度第一季度党员评议', 'REJECT', '个别党员的综合意见与互评结果差距较大，请支部委员会核实后重新提交。'],
  ['预备党员转正评议', 'REJECT'],
  ['优秀共产党员推荐评议', 'AT_PUBLISH'],
  ['党员先锋岗评议', 'PRIVATE'],
  ['党员示范岗年中评议', 'WAIT_APPROVE'],
];

const evaluations = seed('evaluations', (world, random) => {
  const orgId = account(world, 'member').orgId;
  const all = branchMembers(world, orgId).map(({ id }) => id);
  // Each call makes its own Map and organisation object; otherwise evaluations would share their
  // grades. `given` is spread last to replace defaults.
  const create = (id: number, name: string, [from, to]: [number, number], given: Partial<Evaluation>): Evaluation => ({
    id: `evaluation-${id}`,
    name,
    startedAt: at(from, '09:00'),
    endAt: at(to, '18:00'),
    createdAt: at(from - 1, '15:30'),
    templateId: 'template-1',
    orgId,
    members: all,
    given: new Map(),
    organisation: {},
    submitted: false,
    ...given,
  });
  // Fills in every pair of members, including each with himself, using one random grade for all
  // subjects and the overall result. The first `ungraded` members get no opinion from the
  // organisation.
  const gradeAll = (evaluation: Evaluation, ungraded = 0) => {
    const { members, given, organisation } = evaluation;
    for (const by of members) {
      for (const to of members) {
        const grade = random.pick(['PERFECT', 'PERFECT', 'QUALIFIED', 'GENERAL'] as const);
        const ofSubjects = subjectsOf(evaluation).map(({ subjectId }) => [subjectId, grade]);
        given.set(`${by} ${to}`, { subjects: Object.fromEntries(ofSubjects), overall: grade });
      }
    }
    for (const id of members.slice(ungraded)) organisation[id] = random.pick(['PERFECT', 'QUALIFIED', 'QUALIFIED']);
    return evaluation;
  };
  // The first four cover the open phases: 1 and 4 are running, 3 has yet to start, and 2 is past
  // its end with one organisation opinion missing, so it can't be handed in at once. The nine
  // ended ones become evaluation-5 to evaluation-13, each 30 days before the previous.
  const list = [
    create(1, '本年度党员民主评议', [-3, 11], {}),
    gradeAll(create(2, '党员责任区评议', [-20, -1], { members: all.slice(0, 6) }), 1),
    create(3, '党员承诺践诺评议', [5, 19], { templateId: 'template-2' }),
    create(4, '党小组月度评议', [-1, 6], { templateId: 'template-2', members: all.slice(0, 5) }),
    ...ended.map(([name], place) =>
      gradeAll(
        create(place + 5, name, [-40 - place * 30, -26 - place * 30], { submitted: true, members: all.slice(0, 12) }),
      ),
    ),
  ];
  const approvals = ended.map(([, status, reason], place): Approval => {
    // The entry whose publication is over needs an older date. By its place it would be dated -2,
    // and `published` would still report it as public.
    const createdAt = at(status === 'END_PUBLISH' ? -60 : -place, '10:20');
    const isPublic = ['APPROVED', 'AT_PUBLISH', 'END_PUBLISH'].includes(status);
    // The evaluation number has to match `create(place + 5, …)` above, or the approval would point
    // to another evaluation.
    return {
      id: `approval-${place + 1}`,
      evaluationId: `evaluation-${place + 5}`,
      status,
      createdAt,
      publishedAt: isPublic ? createdAt : undefined,
      taskId: `approval-task-${place + 1}`,
      reason,
    };
  });
  return { list, approvals };
});

/**
 * `submitted` is checked first because it overrules the dates. The start belongs to the processing
 * phase, the end no longer does: at exactly `endAt` the phase is already ST3_PRE_END.
 */
const phaseOf = ({ startedAt, endAt, submitted }: Evaluation): EvaluationPhase => {
  if (submitted) return 'ST4_END';
  if (Date.now() < startedAt) return 'ST1_PRE_PROCESS';
  return Date.now() < endAt ? 'ST2_PROCESSING' : 'ST3_PRE_END';
};
const rowOf = (evaluation: Evaluation): DemocraticTheme => {
  const { id, name, startedAt, endAt, createdAt } = evaluation;
  return { id, name, startedAt, endAt, createdAt, status: phaseOf(evaluation) };
};
const nameOf = (world: World, id: string) => people(world).all.find((person) => person.id === id)?.userName;
const evaluationOf = (world: World, id: unknown) => find(evaluations(world).list, id, '民主评议');

/** The evaluation, for somebody who takes part in it. */
function ownOf({ world, user, param }: Call): Evaluation {
  const evaluation = evaluationOf(world, param('id'));
  if (!evaluation.members.includes(user.id)) throw new Refusal('您不在本次民主评议的范围内');
  return evaluation;
}
/**
 * Checks that grading is possible and returns the result as a known grade. It refuses before the
 * start and after handing in, but not after `endAt`: between the two, missing grades can still be
 * added.
 */
function open(evaluation: Evaluation, result: unknown): EvaluationGrade {
  const phase = phaseOf(evaluation);
  if (phase === 'ST1_PRE_PROCESS') throw new Refusal('该民主评议尚未开始');
  if (phase === 'ST4_END') throw new Refusal('该民主评议已结束');
  const grade = grades.find((known) => known === result);
  if (!grade) throw new Refusal('请选择评价结果');
  return grade;
}
/** What a member gave another one, ready to be added to. */
function givenBy(by: string, evaluation: Evaluation, to: string): Given {
  // Comes before the entry is created, so no record arises for somebody outside the evaluation.
  if (!evaluation.members.includes(to)) throw new Refusal('该党员不在本次民主评议的范围内');
  const { given } = evaluation;
  const key = `${by} ${to}`;
  // An entry created here has no overall grade and therefore doesn't count as finished.
  if (!given.has(key)) given.set(key, { subjects: {} });
  return given.get(key)!;
}
/** A member grades others once he has graded himself. */
function gradedBy({ user, body }: Call, evaluation: Evaluation, person: string): Given {
  // Any other word in the path means grading somebody else, who is then named in the body.
  if (person === 'myself') return givenBy(user.id, evaluation, user.id);
  const { userId } = need(body, 'userId');
  if (userId === user.id) throw new Refusal('不能对自己进行互相评价');
  // Only the overall grade for oneself opens this step; grades for single subjects aren't enough.
  if (!givenBy(user.id, evaluation, user.id).overall) throw new Refusal('请先完成自我评价');
  return givenBy(user.id, evaluation, userId);
}

/** Members grade themselves and each other. */
export function grading(routes: Routes): void {
  const { get, post } = routes;
  const base = '/api/attd/theme/process';
  get<Page<DemocraticTheme>>(base, (call) => {
    const own = evaluations(call.world).list.filter(({ members }) => members.includes(call.user.id));
    return page(own.map(rowOf), call);
  });
  get<ThemeParticipation>(`${base}/:id`, (call) => {
    const { user } = call;
    const evaluation = ownOf(call);
    const others = evaluation.members.filter((id) => id !== user.id);
    // Progress covers the others only, so with five members the total is 4. A person counts once
    // he has an overall grade from this user.
    return {
      id: evaluation.id,
      myselfResult: evaluation.given.get(`${user.id} ${user.id}`)?.overall,
      finishCount: others.filter((id) => evaluation.given.get(`${user.id} ${id}`)?.overall).length,
      totalCount: others.length,
    };
  });
  get<ThemeMember[]>(`${base}/:id/users`, (call) => {
    const { world, user } = call;
    const { members, given } = ownOf(call);
    // `otherResult` is what the reader gave that member, not what the member received. The
    // reader's own row leaves it out.
    return members.map((userId) => ({
      userId,
      userName: nameOf(world, userId),
      otherResult: userId === user.id ? undefined : given.get(`${user.id} ${userId}`)?.overall,
      me: userId === user.id,
    }));
  });
  get<ThemeSubjectResult[]>(`${base}/:id/:person/detail`, (call) => {
    const evaluation = ownOf(call);
    // Chooses whose grades are shown, but the key below always begins with the reader, so only
    // grades he gave himself can appear.
    const userId = call.param('person') === 'myself' ? call.user.id : call.query('userId');
    const given = evaluation.given.get(`${call.user.id} ${userId}`);
    return subjectsOf(evaluation).map((subject) => ({
      ...subject,
      result: given?.subjects[subject.subjectId],
      userId,
      themeId: evaluation.id,
    }));
  });
  post(`${base}/:id/:person/detail/:subjectId`, (call) => {
    const evaluation = ownOf(call);
    // Runs before `gradedBy`, which may create an entry, so a refused grade leaves no trace in
    // `given`.
    const grade = open(evaluation, call.body.result);
    const { subjectId } = find(
      subjectsOf(evaluation).map((subject) => ({ ...subject, id: subject.subjectId })),
      call.param('subjectId'),
      '评议项目',
    );
    gradedBy(call, evaluation, call.param('person')).subjects[subjectId] = grade;
  });
  post(`${base}/:id/:person/finish`, (call) => {
    const { world, user, body, param } = call;
    // The group result is the organisation's opinion. It takes a permission instead of membership,
    // hence `evaluationOf` and not `ownOf`: who leads the evaluation needn't be one of those
    // evaluated.
    if (param('person') !== 'group') {
      const evaluation = ownOf(call);
      const grade = open(evaluation, body.result);
      gradedBy(call, evaluation, param('person')).overall = grade;
      return;
    }
    allow(user, 'attd.theme.operate');
    const evaluation = evaluationOf(world, param('id'));
    const grade = open(evaluation, body.result);
    const { userId } = need(body, 'userId');
    if (!evaluation.members.includes(userId)) throw new Refusal('该党员不在本次民主评议的范围内');
    // A later opinion replaces the earlier one, until the evaluation is handed in.
    evaluation.organisation[userId] = grade;
  });
}

/** Who leads a branch starts its evaluations and hands them to the approval. */
export function organising({ get, post }: Routes): void {
  get<ThemeTemplate[]>('/api/attd/template/use', () => templates.map(({ id, name }) => ({ id, name })));
  get<BranchMember[]>('/api/user/partyBranch/:id', ({ world, param }) =>
    branchMembers(world, param('id')).map(({ id, userName, avatar }) => ({ id, userName, avatar })),
  );
  get<Page<DemocraticTheme>>('/api/attd/theme', (call) => {
    allow(call.user, 'attd.theme.operate');
    // Whoever may operate sees all evaluations of the world, unlike the list in `grading`, which
    // is limited to those he belongs to.
    return page(evaluations(call.world).list.map(rowOf), call);
  });
  post('/api/attd/theme/start', ({ world, user, body }) => {
    allow(user, 'attd.theme.operate');
    const { name, startedAt, endAt, templateId, userIds, viewOrgId } = need(
      body,
      'name',
      'startedAt',
      'endAt',
      'templateId',
      'userIds',
      'viewOrgId',
    );
    // Equal times pass; only an end before the start is refused.
    if (endAt < startedAt) throw new Refusal('结束时间不能早于开始时间');
    const { list } = evaluations(world);
    const known = new Set(branchMembers(world, viewOrgId).map(({ id }) => id));
    // Ids that don't belong to the chosen branch are dropped silently, and the minimum is checked
    // afterwards: three ids with two strangers leave one person and are refused.
    const members = (userIds as string[]).filter((id) => known.has(id));
    if (members.length < 2) throw new Refusal('至少选择两位人员');
    // The id relies on the list only ever growing. With the 13 seeded evaluations the next is
    // evaluation-14; removing entries would make numbers come up twice.
    list.unshift({
      id: `evaluation-${list.length + 1}`,
      name: String(name).slice(0, 32),
      startedAt,
      endAt,
      createdAt: Date.now(),
      templateId: find(templates, templateId, '模板').id,
      orgId: viewOrgId,
      members,
      given: new Map(),
      organisation: {},
      submitted: false,
    });
  });
  get<{ users: ThemeMemberResult[] }>('/api/attd/theme/:id', ({ world, user, param }) => {
    allow(user, 'attd.theme.operate');
    const { id: themeId, members, given, organisation } = evaluationOf(world, param('id'));
    const users = members.map((userId) => {
      // The member's own grade is left out here and reported apart. Colleagues who haven't graded
      // him yield undefined, which no count includes, so the four counts can add up to less than
      // the number of colleagues.
      const received = members.filter((by) => by !== userId).map((by) => given.get(`${by} ${userId}`)?.overall);
      const count = (grade: EvaluationGrade) => received.filter((result) => result === grade).length;
      return {
        userId,
        userName: nameOf(world, userId),
        themeId,
        groupResult: organisation[userId],
        myselfResult: given.get(`${userId} ${userId}`)?.overall,
        otherPerfectCount: count('PERFECT'),
        otherQualifiedCount: count('QUALIFIED'),
        otherGeneralCount: count('GENERAL'),
        otherUnqualifiedCount: count('UNQUALIFIED'),
        me: userId === user.id,
      };
    });
    return { users };
  });
  post('/api/attd/theme/:id/end', ({ world, user, param }) => {
    allow(user, 'attd.theme.operate');
    const evaluation = evaluationOf(world, param('id'));
    const phase = phaseOf(evaluation);
    if (phase === 'ST4_END') throw new Refusal('该民主评议已提交审批');
    if (phase === 'ST1_PRE_PROCESS') throw new Refusal('该民主评议尚未开始');
    // Having all organisation opinions is the condition for handing in, not the end date or the
    // grades among members. A running evaluation can therefore be closed early.
    if (!evaluation.members.every((id) => evaluation.organisation[id])) throw new Refusal('还有党员没有组织意见');
    // Set only after all checks, and it blocks a second submission, so an evaluation handed in
    // here gets one approval.
    evaluation.submitted = true;
    const { approvals } = evaluations(world);
    // Numbers both ids; after the nine seeded records the next are approval-10 and
    // approval-task-10. Like the evaluations, this needs a list that never shrinks.
    const number = approvals.length + 1;
    approvals.unshift({
      id: `approval-${number}`,
      evaluationId: evaluation.id,
      status: 'WAIT',
      createdAt: Date.now(),
      taskId: `approval-task-${number}`,
    });
  });
}

const week = 7 * day;
/**
 * All other states are final: no decision is accepted on them.
 */
const decidable = (status: string) => status === 'WAIT' || status === 'WAIT_APPROVE';

/** Results wait for a decision, and are public for a week after it. */
export function approval({ get, post }: Routes): void {
  const detail = (world: World, user: Person, record: Approval): ThemeApproval => {
    const { id, evaluationId, status, taskId, reason } = record;
    const { members, organisation } = evaluationOf(world, evaluationId);
    // `approve` is 1 only if the state is still open and the user holds the permission. A
    // published record has a state that is no longer open, so it always shows 0 there.
    return {
      id,
      status,
      approve: decidable(status) && user.paths.includes('attd.approve.operate') ? 1 : 0,
      lastTaskId: taskId,
      summaryList: members.map((member) => ({
        userName: nameOf(world, member),
        result: organisation[member],
      })),
      tasks: reason ? [{ approvedContent: reason }] : [],
    };
  };
  const row = (world: World, { id, evaluationId, status, createdAt }: Approval): DemocraticTheme => ({
    id,
    name: evaluationOf(world, evaluationId).name,
    createdAt,
    status,
  });
  // Works out the state from the clock instead of the stored status, so publication ends by itself
  // without anything being updated. The stored record stays unchanged, as the state goes into a
  // copy. Records without a publication time are left out.
  const published = ({ approvals }: ReturnType<typeof evaluations>) =>
    approvals.flatMap((record) => {
      const { publishedAt } = record;
      if (!publishedAt) return [];
      const status: EvaluationApprovalState = Date.now() < publishedAt + week ? 'AT_PUBLISH' : 'END_PUBLISH';
      return { ...record, publishedAt, status };
    });

  get<Page<DemocraticTheme>>('/api/attd/approve/publish', (call) =>
    page(
      published(evaluations(call.world)).map((record) => ({
        ...row(call.world, record),
        startedAt: record.publishedAt,
        endAt: record.publishedAt + week,
      })),
      call,
    ),
  );
  get<ThemeApproval>('/api/attd/approve/publish/:id', ({ world, user, param }) =>
    detail(world, user, find(published(evaluations(world)), param('id'), '公示')),
  );
  get<Page<DemocraticTheme>>('/api/attd/approve', (call) => {
    allow(call.user, 'attd.approve.operate');
    return page(
      evaluations(call.world).approvals.map((record) => row(call.world, record)),
      call,
    );
  });
  get<ThemeApproval>('/api/attd/approve/:id', ({ world, user, param }) => {
    allow(user, 'attd.approve.operate');
    return detail(world, user, find(evaluations(world).approvals, param('id'), '审批'));
  });
  post('/api/attd/approve/:id/handle/:task', ({ world, user, param, body }) => {
    allow(user, 'attd.approve.operate');
    const { status, content } = need(body, 'status', 'content');
    const record = find(evaluations(world).approvals, param('id'), '审批');
    // A record can be decided once, since the decision moves it out of the open states.
    if (!decidable(record.status) || record.taskId !== param('task')) throw new Refusal('该评议已审批');
    if (status !== 'APPROVED' && status !== 'PRIVATE_APPROVED') throw new Refusal('审批结果不正确');
    // Comes after all checks, so a refused decision changes nothing. Public approval starts the
    // week of publication now; private approval leaves the time undefined, which keeps the record
    // out of `published`. The content becomes the reason that `detail` shows.
    Object.assign(record, { status, reason: content, publishedAt: status === 'APPROVED' ? Date.now() : undefined });
  });
}
