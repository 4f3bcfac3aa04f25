/*
 * Handles the organiser's side of activities: calling, amending and cancelling them, deciding on
 * leave, summing up, photos, yearly meeting figures and guides. organising registers the routes
 * and hands those for leave and summaries to leaveRoutes and summaryRoutes. Changes made as an
 * organiser go through managed, which stops those without the right, and then alter the object
 * held in the activities(world) store, so later requests see them. Leave lives inside an
 * activity's people map, and leaves turns it into rows for lists, details and decisions.
 */
import type { LeaveRecord } from '../../../src/container/app/InnerActivity/leave/api';
import type {
  GuideRecord,
  MeetingStatisticsReply,
  MyActivityRecord,
} from '../../../src/container/app/InnerActivity/overview/api';
import type { ActivityAddBody, AmendedActivity } from '../../../src/container/app/InnerActivity/planning/api';
import { enrolledServices, joinedServices } from '../../community/gatherings';
import { page, type Page } from '../../core/paging';
import { people } from '../../core/people';
import { find, need, Refusal, type Call, type Routes } from '../../core/routes';
import { day, seed, type World } from '../../core/world';
import { chats } from '../../interaction/chats';
import { allIssues } from '../../office/issues';
import { within } from '../../shared/pickers';
import { activities, activitiesOf, activity, categories, manages, type Activity, type Attendance } from './activities';
import { categoryIds, labels } from './choices';

/** The activity, for one who may change it. */
function managed({ world, user }: Call, id: string): Activity {
  // The lookup comes first because manages judges the user against the activity itself.
  const item = activity(world, id);
  if (!manages(user, item)) throw new Refusal('没有权限', 403, 'Forbidden');
  return item;
}

/**
 * Works out who is invited from four kinds of ids; a list left out counts as empty. The result is
 * filtered from the list of all people, so somebody named twice, say by id and through a group,
 * still comes once.
 */
export function invited(
  world: World,
  { members = [], orgIds = [], groupIds = [], teamIds = [] }: Partial<ActivityAddBody>,
) {
  const orgs = new Set(orgIds.flatMap((id) => [...within(world, id)]));
  // A team id is cut back to the organisation in front of it: org-7-group-2 would become org-7.
  // All people directly in that organisation are then invited, but within isn't applied, so those
  // below it are not.
  for (const id of teamIds) orgs.add(id.replace(/-group-\d+$/, ''));
  const inGroups = chats(world).groups.flatMap((group) => (groupIds.includes(group.id) ? group.members : []));
  const ids = new Set([...members, ...inGroups]);
  return people(world).all.filter((person) => ids.has(person.id) || orgs.has(person.orgId));
}

/**
 * One counter serves activities, leave requests and photos, so each kind can have gaps: if
 * activity new-1 is followed by a leave request, the next activity is new-3.
 */
let added = 0;

function create({ world, user, body }: Call): void {
  const sent = body as ActivityAddBody;
  if (!user.paths.includes('am.activity')) throw new Refusal('没有权限', 403, 'Forbidden');
  // A category is chosen by its id among the tags or by its code. The names stored are just those
  // whose code was sent, while tags and summary entries cover both ways.
  const chosen = categories.filter(({ id, code }) => sent.amTags.includes(id) || sent.categoryCodes.includes(code));
  // Issue ids that aren't known drop out without a refusal.
  const known = allIssues(world).filter(({ id }) => sent.issueList.includes(id));
  // Raised after the check of the right, so a refused call uses up no number. With the counter at
  // 1, a MEETING gets the meetingId 901001 and the password 4201.
  const number = `new-${++added}`;
  // New activities go to the front. Each person invited starts with an empty object of their own
  // in people, which a leave request is later written into.
  activities(world).unshift({
    id: `activity-${number}`,
    subject: sent.subject,
    type: sent.type,
    categoryCode: sent.categoryCodes,
    categoryName: chosen.filter(({ code }) => sent.categoryCodes.includes(code)).map(({ name }) => name),
    amTagList: chosen.map(({ id, name }) => ({ tagId: id, name })),
    activityLabelList: labels(world)
      .filter(({ id }) => sent.labelList.includes(id))
      .map(({ id, name }) => ({ labelId: id, labelName: name })),
    startDate: sent.startTime,
    endDate: sent.endTime,
    address: sent.address,
    desc: sent.desc,
    cover: sent.cover,
    userName: user.userName,
    createdBy: user.id,
    compereId: user.id,
    meetingId: sent.type === 'MEETING' ? `90${1000 + added}` : '',
    password: sent.type === 'MEETING' ? `${4200 + added}` : '',
    flvUrl: sent.type === 'LIVE' ? '/storage/video/live' : '',
    issueList: known.map(({ id, title }) => ({ issueId: id, issueTitle: title })),
    scope: sent.orgIds.length && !sent.members.length ? 'org' : 'user',
    orgDeviceVOS: sent.orgDeviceQOS,
    autoRecordFlag: sent.autoRecordFlag,
    summary: '',
    summaryEndDate: sent.endTime + 3 * day,
    summaryLabelList: [],
    summaryFileList: [],
    summaryList: chosen.map(({ id, name }) => ({ name, tagId: id, summary: '', summaryFiles: [] })),
    cancelled: false,
    people: new Map(invited(world, sent).map((person) => [person.id, {}])),
    orgIds: sent.orgIds,
    interactions: sent.interactions,
    photos: [],
    replays: [],
  });
}

/**
 * Alters the stored object in place, so whatever isn't listed in Object.assign, such as type,
 * categories, summary and photos, stays as it was.
 */
function amend(call: Call): void {
  const { world, body } = call;
  const sent = body as AmendedActivity;
  const item = managed(call, sent.activityId);
  const known = allIssues(world).filter(({ id }) => sent.issueList.includes(id));
  // With the scope org, sent.members carries the ids of organisations and ends up in orgIds, while
  // people stays whole. Otherwise it carries the ids of the people to keep.
  const byOrg = sent.scope === 'org';
  // If people holds a, b and c and members is a and c, then b goes, while a and c keep their
  // attendance with any leave in it.
  const staying = new Set(byOrg ? [...item.people.keys()] : sent.members);
  Object.assign(item, {
    subject: sent.subject,
    desc: sent.desc,
    address: sent.address,
    startDate: sent.startTime,
    endDate: sent.endTime,
    issueList: known.map(({ id, title }) => ({ issueId: id, issueTitle: title })),
    orgDeviceVOS: sent.orgDeviceQOS,
    orgIds: byOrg ? sent.members : item.orgIds,
    people: new Map([...item.people].filter(([id]) => staying.has(id))),
  });
}

/** One row per request for leave, with the activity that it belongs to. */
function leaves(world: World, items = activities(world)) {
  // Rows carry the stored leave object, not a copy, which is what lets decide change a request
  // through them. People without leave yield an empty list and so vanish from the result.
  return items.flatMap((item) =>
    [...item.people].flatMap(([userId, { leave }]) => (leave ? [{ item, userId, leave }] : [])),
  );
}
const states = { asked: 'PENDING', granted: 'AGREE', refused: 'DISAGREE' } as const;

function leaveRecord(world: World, { item, userId, leave }: ReturnType<typeof leaves>[number]): LeaveRecord {
  const { userName, avatar } = find(people(world).all, userId);
  return {
    id: leave.id,
    userName,
    avatar,
    reason: leave.remark,
    status: states[leave.status],
    result: leave.answer,
    name: item.subject,
    address: item.address ?? '',
    startTime: item.startDate,
    endTime: item.endDate,
    activityId: item.id,
    leave2delId: `${leave.id}-task`,
  };
}

function leaveOf(world: World, id: string) {
  // A request's id doesn't tell its activity, so the requests of all activities are searched.
  const found = leaves(world).find(({ leave }) => leave.id === id);
  if (!found) throw new Refusal('请假申请不存在或已删除');
  return found;
}

function decide(call: Call, id: string, status: string, result: string): void {
  const { item, leave } = leaveOf(call.world, id);
  // The right depends on the activity, which is known only once the request has been found.
  managed(call, item.id);
  // A request is decided once; a second decision is refused and the first answer stays.
  if (leave.status !== 'asked') throw new Refusal('该请假已审批');
  // Any status other than AGREE counts as a refusal, an empty one included.
  Object.assign(leave, { status: status === 'AGREE' ? 'granted' : 'refused', answer: result });
}

function leaveRoutes({ get, post, put }: Routes): void {
  post('/api/amLeave/addLeave', ({ world, user, body }) => {
    const { activityId, reason } = need(body, 'activityId', 'reason');
    const own: Attendance | undefined = activity(world, activityId).people.get(user.id);
    if (!own) throw new Refusal('您非活动成员，不可请假');
    // Just a pending request blocks a new one. After a decision, asking again replaces the old
    // request together with its answer.
    if (own.leave?.status === 'asked') throw new Refusal('请假正在审批中');
    own.leave = { id: `leave-new-${++added}`, at: Date.now(), remark: reason, status: 'asked', answer: '' };
  });
  get<Page<LeaveRecord>>('/api/amLeave/list', (call) => {
    const rows = leaves(call.world, [managed(call, call.query('activityId'))]);
    return page(
      rows.map((row) => leaveRecord(call.world, row)),
      call,
    );
  });
  // Both paths give the same answer.
  for (const path of ['leave', 'amLeave']) {
    get<LeaveRecord>(`/api/${path}/details`, ({ world, query }) => leaveRecord(world, leaveOf(world, query('id'))));
  }
  // This path and the next both decide a request. Here the values come in the query; there they
  // come in the body, with the id as leaveId.
  put('/api/leave/deal', (call) => decide(call, call.query('id'), call.query('status'), call.query('result')));
  put('/api/amLeave/del', (call) => decide(call, call.body.leaveId, call.body.status, call.body.result));
}

function summaryRoutes({ get, post }: Routes): void {
  post('/api/amActivity/addSummary', (call) => {
    need(call.body, 'activityId', 'summary');
    const { activityId, summary, labelList, fileList } = call.body;
    managed(call, activityId).summary = summary;
    // managed has already passed on the line above, so the plain lookup is enough. Label ids that
    // labels doesn't know are dropped.
    Object.assign(activity(call.world, activityId), {
      summaryFileList: fileList,
      summaryLabelList: labels(call.world)
        .filter(({ id }) => labelList.includes(id))
        .map(({ id, name }) => ({ labelId: id, labelName: name })),
    });
  });
  // Just checks the right: void throws the activity away, so the handler returns nothing or a
  // Refusal is thrown.
  get('/api/amActivity/addSummary', (call) => void managed(call, call.query('activityId')));
  post('/api/amActivity/pushSummary/:id', (call) => {
    const item = managed(call, call.param('id'));
    // create leaves the summary as empty text, which counts as none here, so addSummary has to
    // come first.
    if (!item.summary) throw new Refusal('请先发布活动总结');
    item.cms = '1';
  });
  post('/api/amActivity/saveSummary/', (call) => {
    need(call.body, 'activityId', 'tagId');
    const { activityId, tagId, summary, summaryFiles } = call.body;
    // create makes one entry for each chosen category, so any other tag is refused. These texts
    // are separate from the activity's overall summary.
    const entry = managed(call, activityId).summaryList!.find((one) => one.tagId === tagId);
    if (!entry) throw new Refusal('分类不存在');
    Object.assign(entry, { summary, summaryFiles });
  });

  post('/api/amPhoto/add', (call) => {
    // The body is itself the list of photos, which is why the activity's id comes in the query.
    // The pushes below go into the stored array.
    const photos = managed(call, call.query('activityId')).photos;
    for (const { thumbnail, origin } of call.body) photos.push({ id: `photo-new-${++added}`, thumbnail, origin });
  });
  post('/api/amPhoto/delete', (call) => {
    const { activityId, photoIds } = need(call.body, 'activityId', 'photoIds');
    const item = managed(call, activityId);
    item.photos = item.photos.filter(({ id }) => !photoIds.includes(id));
  });
}

/** What a branch has to hold in a year. */
const quota: Record<string, number> = { DYDH: 4, ZBWYH: 12, DXZH: 12, JDK: 4, ZZSHH: 1, MZSHH: 1, ZTDR: 12, OTHER: 0 };
/**
 * One number for each organisation, used for all categories alike; figures caps it at the quota of
 * the category in hand.
 */
const others = seed('meetings held', (world, random) =>
  Object.fromEntries(people(world).orgs.map(({ id }) => [id, random.int(0, 9)])),
);

/**
 * Takes two branches and DYDH, with a quota of 4, as an example: count is 8. If others gives them
 * 9 and 3, held is 4 + 3 = 7. Two activities called here make finishedCount 9, and unfinishedCount
 * stops at 0 rather than going to -1.
 */
function figures(world: World, orgIds: Set<string>, code: string) {
  const branches = people(world).orgs.filter(({ id, branch }) => branch && orgIds.has(id));
  // An activity counts for the organisation of the person who created it, whoever was invited,
  // once it has ended and if it ended in the current calendar year.
  const called = activities(world).filter(
    ({ categoryCode, cancelled, endDate, createdBy }) =>
      categoryCode.includes(code) &&
      !cancelled &&
      endDate < Date.now() &&
      new Date(endDate).getFullYear() === new Date().getFullYear() &&
      orgIds.has(find(people(world).all, createdBy).orgId),
  ).length;
  // Each category code needs an entry in quota; without one the result would be NaN.
  const count = quota[code]! * branches.length;
  const held = branches.reduce((sum, { id }) => sum + Math.min(quota[code]!, others(world)[id]!), 0);
  // Activities called here are added after the cap, so the finished ones can exceed the count.
  const finishedCount = Math.min(held, count) + called;
  return { count, finishedCount, unfinishedCount: Math.max(0, count - finishedCount) };
}

function statistics({ world, user, query }: Call): MeetingStatisticsReply {
  const { orgs } = people(world);
  // Without an orgId in the query, the user's own organisation is taken.
  const org = find(orgs, query('orgId') || user.orgId, '组织');
  if (org.branch) {
    // A branch gets one row per category; a higher organisation gets one row per direct child, for
    // the single category asked for.
    const result = categories.map(({ code, name }) => ({
      categoryId: categoryIds[code]!,
      categoryName: name,
      categoryCode: code,
      ...figures(world, new Set([org.id]), code),
    }));
    return { single: true, result };
  }
  // categoryIds leads from code to id, so the code is found by searching backwards.
  const code = Object.keys(categoryIds).find((name) => categoryIds[name] === query('categoryId'));
  if (!code) throw new Refusal('分类不存在');
  const result = orgs
    .filter(({ parentId }) => parentId === org.id)
    .map(({ id, orgName }) => {
      const below = within(world, id);
      // The child's own id is taken out, so that the sun figures cover what lies below it and
      // don't repeat its own.
      below.delete(id);
      const sums = figures(world, below, code);
      return {
        orgId: id,
        orgName,
        ...figures(world, new Set([id]), code),
        sunCunt: sums.count,
        sunFinishedCount: sums.finishedCount,
        sunUnfinishedCount: sums.unfinishedCount,
      };
    });
  return { single: false, result };
}

const steps = (...texts: string[]) => `<ol>${texts.map((text) => `<li>${text}</li>`).join('')}</ol>`;
/**
 * The texts are HTML with lists, pictures, video, a table and links. The third guide alone has an
 * icon.
 */
const guides = seed('guides', (): GuideRecord[] =>
  [
    [
      '党员大会',
      'partyGeneralMeetings',
      `<h2>怎样开好党员大会</h2>${steps('确定议题，提前三天通知', '清点人数，到会超过半数方可开会', '讨论、表决、形成决议')}
       <p><img src="/storage/picture/guide-1.jpg"></p><p><img src="/storage/picture/guide-2.jpg"></p>`,
    ],
    [
      '讲党课',
      'partyLectures',
      '<p>党课视频示例：</p><video src="/storage/video/lecture"></video><p>每季度至少安排一次。</p>',
    ],
    [
      '发展党员',
      '',
      `<p>分五个阶段：</p><table border="1" width="900"><tr><th>阶段</th><th>主要工作</th><th>时间</th></tr>
       <tr><td>申请入党</td><td>递交申请书，派人谈话</td><td>一个月内</td></tr>
       <tr><td>入党积极分子</td><td>推荐确定，培养教育考察</td><td>一年以上</td></tr></table>`,
    ],
    ['党费交纳', 'partyDues', '<p>每月自觉交纳，详见<a href="https://example.com/dues">交纳办法</a>。</p>'],
    [
      '组织关系',
      'unknown',
      '<p onclick="alert(1)">转接流程说明</p><script>document.body.innerHTML = "";</script><img src="x" onerror="alert(2)">',
    ],
  ].map(([name, resPath, text], place) => ({
    id: `guide-${place + 1}`,
    name: name!,
    title: name,
    resPath: resPath!,
    text: text!,
    icon: place === 2 ? '/storage/icon/icons-dwzn.png' : '',
  })),
);

/** The activities that concern a user, as the list of their own has them. */
function ownActivities({ world, user, query }: Call): MyActivityRecord[] {
  // Services applied for come back at once, without regard to status.
  if (query('apply') === 'true') return enrolledServices(world, user.id!);
  // Status 2 asks for what has ended; any other value, or none, asks for what hasn't.
  const over = query('status') === '2';
  const called = activitiesOf(world, user)
    .filter(({ people: taking, cancelled }) => taking.has(user.id) && !cancelled)
    .map(({ id, subject, categoryName, cover, address, startDate, endDate }) => ({
      id,
      type: 'ACTIVITY',
      subject,
      categoryName: categoryName ?? [],
      cover: cover ?? '',
      address: address ?? '',
      startTime: startDate,
      endTime: endDate,
    }));
  // The comparison with the clock is worked out before ===. Something that ended yesterday gives
  // true, so it stays when over is true and drops out when over is false.
  return [...called, ...joinedServices(world, user.id!)].filter(({ endTime }) => endTime < Date.now() === over);
}

/** Calling, changing and summing up activities. */
export function organising(routes: Routes): void {
  const { get, post, del } = routes;
  // One path serves both: a body with an activityId amends, one without creates.
  post('/api/amActivity/add', (call) => (call.body.activityId ? amend(call) : create(call)));
  del('/api/amActivity/cancel/:id', (call) => {
    const item = managed(call, call.param('id'));
    if (item.startDate < Date.now()) throw new Refusal('活动已开始，不能取消');
    // A cancelled activity stays in the store; figures and ownActivities pass over it by this
    // flag.
    item.cancelled = true;
  });
  // asked for in pages that hold no more than they say, though only a list comes back
  get<{ id: string }[]>('/api/amOrg2activity/listAll', (call) => {
    return page(
      activity(call.world, call.query('activityId')).orgIds.map((id) => ({ id })),
      call,
    ).records;
  });
  get<{ userId: string }[]>('/api/amUser2activity/list', ({ world, query }) =>
    [...activity(world, query('activityId')).people.keys()].map((userId) => ({ userId })),
  );
  get<Page<MyActivityRecord>>('/api/activity/list', (call) => page(ownActivities(call), call));
  get<MeetingStatisticsReply>('/api/amStatistical/statistical', statistics);
  // All guides come at once, whatever page is asked for.
  get<Page<GuideRecord>>('/api/guide', ({ world }) => ({ records: guides(world) }));
  leaveRoutes(routes);
  summaryRoutes(routes);
}
