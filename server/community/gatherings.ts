/*
 * Simulates volunteer services and service centre activities: enrolling, signing in, asking for
 * leave, comments and photos. Both kinds are Gathering records from one factory, kept in two lists
 * per world, and shared registers the routes they have in common under different paths and
 * parameter names. What a user may do depends on the gathering's stage and on that user's
 * Standing. Approval has no event of its own: standingOf turns a pending standing into a passed
 * one when it is read after its time, so handlers fetch a user's standing through it before they
 * judge it.
 */
import type { MyActivityRecord } from '../../src/container/app/InnerActivity/overview/api';
import type { Participant, ServiceCommentRecord, SignCounts } from '../../src/container/community/gatherings/api';
import type { DQHDRecord } from '../../src/container/community/masses/api';
import type {
  LeaveRequest,
  VolunteerPhotoRecord,
  ServiceRow,
  VolunteerServiceRecord,
} from '../../src/container/community/volunteer/api';
import { page, type Page } from '../core/paging';
import { people, type Person } from '../core/people';
import { find, need, Refusal, since, type Call, type Routes } from '../core/routes';
import { at, day, hour, seed, type World } from '../core/world';
import { isApproved } from './approvals';

/**
 * moveOn steps through this order by index, so finished must stay at 4, with cancel behind it.
 */
const stages = ['enroll_pending', 'enroll_ing', 'not_start', 'underway', 'finished', 'cancel'] as const;
type Stage = (typeof stages)[number];

/** How somebody stands with a service or an activity. */
interface Standing {
  userId: string;
  /** As volunteer services call it. */
  status: string;
  /**
   * When enrolment was asked for, in milliseconds. It matters only while the status is
   * approval_pending, so the other seeded standings hold 0.
   */
  since: number;
  signedBy?: 'self' | 'other';
  signAt?: number;
  /**
   * Without a decision the request is still waiting. Asking again replaces the whole object.
   */
  leave?: { id: string; reason: string; decision?: 'pass' | 'reject'; opinion?: string };
}

/** A volunteer service, or an activity of a service centre. */
interface Gathering {
  id: string;
  name: string;
  place: string;
  stage: Stage;
  leader: string;
  start: number;
  places: number;
  isByInvitation: boolean;
  /**
   * Enrolling refuses whoever already has an entry, whatever its status, and so adds no second one
   * for a user.
   */
  standings: Standing[];
  comments: ServiceCommentRecord[];
  photos: VolunteerPhotoRecord[];
}

const subjects: [name: string, place: string][] = [
  ['周末社区图书角整理', '望江路党群服务中心二楼'],
  ['“共建清洁园区”志愿服务：清理河道两岸并向沿线商户发放垃圾分类手册', '园区南门'],
  ['独居老人冬季用电安全检查', '青石巷社区'],
  ['义务植树', '云杉路口袋公园'],
  ['敬老院包饺子活动', '澄江市第二敬老院'],
  ['旧书旧衣捐赠登记', '工会活动室'],
  ['学校门口交通引导', '实验小学东门'],
  ['社区健康义诊', '青石巷社区卫生服务站'],
];
/** Whatever a member may have to do with a service, stage by stage; "signed" after a colon. */
const relations: Record<Stage, string[]> = {
  enroll_ing: ['not_apply', 'not_apply', 'not_apply', 'approval_pending', 'passed', 'reject', 'cancel', 'invited'],
  underway: ['passed', 'passed:signed', 'askLeave_pass', 'invited', 'not_invite', 'leave'],
  not_start: ['passed', 'askLeave_not_approve', 'askLeave_reject', 'invited', 'not_apply'],
  finished: ['passed:signed', 'passed', 'invited', 'askLeave_pass', 'not_apply'],
  enroll_pending: ['not_apply', 'invited', 'not_invite'],
  cancel: ['passed'],
};
/**
 * The offset given to at for a stage's first gathering. Each further one adds 1, so the five
 * finished ones run from -9 to -5 and stay negative.
 */
const firstDay: Record<Stage, number> = {
  enroll_pending: 20,
  enroll_ing: 3,
  not_start: 1,
  underway: 0,
  finished: -9,
  cancel: 5,
};

/**
 * Returns the seeding function for one kind. The kind goes into the ids, which keeps the two lists
 * apart when moveOn searches both.
 */
const makeGatherings = (kind: string) => (world: World) => {
  const { all } = people(world);
  const member = all.find(({ role }) => role === 'member')!;
  const secretary = all.find(({ role }) => role === 'secretary')!;
  const others = all.filter(({ password }) => !password);
  const list: Gathering[] = [];
  // The key order of relations fixes the numbers and so the ids: 1 to 8 are enroll_ing, 9 to 14
  // underway, 15 to 19 not_start, 20 to 24 finished, 25 to 27 enroll_pending, and 28 is cancel.
  // Inserting a relation shifts the ids of those after it.
  for (const stage of Object.keys(relations) as Stage[]) {
    for (const [round, relation] of relations[stage].entries()) {
      const number = list.length + 1;
      const [subject, place] = subjects[(number - 1) % subjects.length]!;
      // 'passed:signed' splits into 'passed' and 'signed'; without a colon, signed is undefined.
      const [status = '', signed] = relation.split(':');
      // Starting an hour ago puts the seeding moment inside the three hours, whatever the time of
      // day.
      const start = stage === 'underway' ? Date.now() - hour : at(firstDay[stage] + round, '09:00');
      // Takes up to twelve people, from a different one for each number: 4 takes others 4 to 15.
      // With the member that makes 13 at most, below the smallest number of places, 14.
      const comers = stage === 'enroll_pending' ? [] : others.slice(number, number + 8 + (number % 5));
      // The person at order 3 has an undecided leave request, though in a finished gathering the
      // status is passed all the same. Once a gathering has begun, orders 0, 3, 6 and 9 have
      // signed in: the first personally, the rest through another, as many minutes after the start
      // as their order. Spreading false adds nothing, so the fields are otherwise absent.
      const standings = comers.map(({ id: userId }, order): Standing => ({
        userId,
        status: stage !== 'finished' && order === 3 ? 'askLeave_not_approve' : 'passed',
        since: 0,
        ...(['underway', 'finished'].includes(stage) &&
          order % 3 === 0 && { signedBy: order ? 'other' : 'self', signAt: start + order * 60_000 }),
        ...(order === 3 && { leave: { id: `leave-${kind}-${number}`, reason: '家里老人住院，需要陪护。' } }),
      }));
      // These two mean that there is no standing at all; the detail route works them out again
      // from isByInvitation.
      if (!['not_apply', 'not_invite'].includes(status)) {
        // A pending request is dated a day ahead, so until then neither the twenty seconds nor
        // approveAll can grant it. Going first puts the member among the six joinUsers whenever
        // the status counts as coming.
        standings.unshift({
          userId: member.id,
          status,
          since: status === 'approval_pending' ? Date.now() + day : 0,
          ...(signed && { signedBy: 'self', signAt: start }),
          ...(status.startsWith('askLeave') && {
            leave: {
              id: `leave-${kind}-own-${number}`,
              reason: '临时出差',
              ...(status === 'askLeave_reject' && { decision: 'reject', opinion: '人手不够，请尽量参加。' }),
            },
          }),
        });
      }
      // The number drives the variations: 9 reuses the first subject as 第2场, since ceil(9 / 8) =
      // 2, and has 12 + 18 = 30 places. number % 6 gives five comments at most, as many as there
      // are texts; a sixth would have no content.
      list.push({
        id: `${kind}-${number}`,
        name: number > subjects.length ? `${subject}（第${Math.ceil(number / subjects.length)}场）` : subject,
        place,
        stage,
        leader: number % 2 ? secretary.id : others[0]!.id,
        start,
        places: 12 + number * 2,
        isByInvitation: ['invited', 'not_invite'].includes(status),
        standings,
        comments: others.slice(0, number % 6).map(({ id, userName, avatar }, order) => ({
          id: `comment-${kind}-${number}-${order}`,
          userid: id,
          userName,
          avatar,
          createdAt: Date.now() - (order + 1) * hour,
          content: ['准备得很周到。', '下次还来！', '集合地点在哪个门？', '带手套了吗？', '辛苦大家了。'][order]!,
        })),
        photos: Array.from({ length: stage === 'finished' ? 12 : number % 4 }, (_, order) => ({
          id: `photo-${kind}-${number}-${order}`,
          name: `现场${order + 1}.jpg`,
          url: `/storage/picture/${kind}-${number}-${order}.jpg`,
          thumbnails: `/storage/picture/${kind}-${number}-${order}x256.jpg`,
        })),
      });
    }
  }
  return list;
};

const services = seed('volunteer services', makeGatherings('volunteer'));
const activities = seed('centre activities', makeGatherings('service-activity'));

/** Moves a service or an activity on to its next state. */
export function moveOn(world: World, id: string): void {
  // The joined array is temporary, but its elements are the stored records, so the new stage
  // lasts.
  const gathering = find([...services(world), ...activities(world)], id, '活动');
  // The cap of 4 keeps a finished gathering finished instead of running on to cancel.
  gathering.stage = stages[Math.min(stages.indexOf(gathering.stage) + 1, 4)]!;
}

/**
 * Pending, rejected and cancelled enrolments do not count. Invited people do, and so do those who
 * asked for leave, even when it was granted.
 */
const isComing = ({ status }: Standing) => /^(passed|invited|leave|askLeave)/.test(status);
const comers = ({ standings }: Gathering) => standings.filter(isComing);

/**
 * Grants a due request on reading: one made at 12:00:00 is still pending at 12:00:19 and passed
 * from 12:00:20, or earlier after approveAll. The change is stored, and comers, which looks at
 * stored statuses alone, counts the person from then on.
 */
function standingOf(world: World, gathering: Gathering, userId: string): Standing | undefined {
  const own = gathering.standings.find((one) => one.userId === userId);
  if (own?.status === 'approval_pending' && isApproved(world, own.since)) own.status = 'passed';
  return own;
}

/** The volunteer services that a user has enrolled in. */
export const enrolledIn = (world: World, userId: string): Gathering[] =>
  services(world).filter((one) => {
    // A pending request counts as enrolled; a service by invitation does not, even for those who
    // are coming.
    const own = standingOf(world, one, userId);
    return own && !one.isByInvitation && !['reject', 'cancel'].includes(own.status);
  });

const countsOf = (gathering: Gathering): SignCounts => {
  const all = comers(gathering);
  const signCount = all.filter(({ signedBy }) => signedBy).length;
  return { joinCount: all.length, signCount, notSignCount: all.length - signCount };
};

/** What both kinds can do, each under its own names. */
function shared(
  { get, post, del }: Routes,
  path: string,
  from: (world: World) => Gathering[],
  owner: string,
  names: { comments: string; signed: string; enroll: string },
) {
  // The query wins over the body. The routes name the id differently: owner for comments,
  // names.signed for signing in, plain id for counts and enrolling.
  const asked = ({ world, query, body }: Call, name = 'id') => find(from(world), query(name) || body[name], '活动');
  get<SignCounts>(`${path}/signRecord`, (call) => countsOf(asked(call)));
  get<Page<ServiceCommentRecord>>(`${path}/${names.comments}`, (call) => page(asked(call, owner).comments, call));
  post(`${path}/addComment`, (call) => {
    const { content } = need(call.body, 'content', owner);
    const { id: userid, userName, avatar } = call.user;
    const comment = { id: `comment-${Date.now()}`, userid: userid!, userName: userName!, avatar, content };
    asked(call, owner).comments.unshift({ ...comment, createdAt: Date.now() });
  });
  del(`${path}/delComment`, ({ world, user, query }) => {
    const holder = from(world).find(({ comments }) => comments.some(({ id }) => id === query('id')));
    // -1 stands for a missing comment and for somebody else's alike, so both end in the same
    // refusal.
    const place = holder?.comments.findIndex(({ id, userid }) => id === query('id') && userid === user.id) ?? -1;
    if (place < 0) throw new Refusal('只能删除自己的评论');
    holder!.comments.splice(place, 1);
  });
  post(`${path}/${names.enroll}`, (call) => {
    const gathering = asked(call);
    const userId = call.user.id!;
    if (gathering.stage !== 'enroll_ing') throw new Refusal('当前不在报名时间内');
    if (gathering.isByInvitation) throw new Refusal('该活动为邀请制');
    // A rejected or cancelled standing blocks a new request too.
    if (standingOf(call.world, gathering, userId)) throw new Refusal('您已经报过名');
    // Pending requests take up no place yet, as comers leaves them out.
    if (comers(gathering).length >= gathering.places) throw new Refusal('名额已满');
    gathering.standings.unshift({ userId, status: 'approval_pending', since: Date.now() });
  });
  post(`${path}/sign`, (call) => {
    const gathering = asked(call, names.signed);
    // A userId in the query signs in that person, which is for the leader alone unless it is the
    // user's own.
    const userId = call.query('userId') || call.user.id!;
    const isOther = userId !== call.user.id;
    if (isOther && gathering.leader !== call.user.id) throw new Refusal('只有组织者可以代签到');
    const own = standingOf(call.world, gathering, userId);
    // Invited people and those with a leave request may sign in; somebody whose enrolment is still
    // pending may not.
    if (!own || !isComing(own)) throw new Refusal('您没有报名参加该活动');
    if (gathering.stage !== 'underway') throw new Refusal('活动还没有开始或已经结束');
    if (own.signedBy) throw new Refusal('您已经签到过了');
    Object.assign(own, { signedBy: isOther ? 'other' : 'self', signAt: Date.now() });
  });
}

const photoOf = (id: string) => `/storage/picture/${id}.jpg`;

/**
 * No end is stored: each view adds three hours to the start, so the length has to be changed in
 * all of them together.
 */
const asActivity = ({ id, name, place, start }: Gathering): MyActivityRecord => ({
  id,
  type: 'VOLUNTEER',
  subject: name,
  categoryName: ['志愿服务'],
  cover: photoOf(id),
  address: place,
  startTime: start,
  endTime: start + 3 * hour,
});

/** The volunteer services that the user has enrolled for. */
export const enrolledServices = (world: World, userId: string): MyActivityRecord[] =>
  enrolledIn(world, userId).map(asActivity);

/** Those that the user takes part in, or did. */
export const joinedServices = (world: World, userId: string): MyActivityRecord[] =>
  services(world)
    .filter((one) => one.stage !== 'cancel' && standingOf(world, one, userId)?.status === 'passed')
    .map(asActivity);

/** Volunteer services and the activities of the service centres, for servers from 2.0.0. */
export function gatherings(routes: Routes): void {
  const { get, post, del } = routes;
  // The ! relies on leaders and standings taking their ids from people(world).
  const personOf = (world: World, userId: string) => people(world).all.find(({ id }) => id === userId)!;
  const volunteer = '/api/volunteerService';
  const ask = ({ world, query }: Call, name = 'id') => find(services(world), query(name), '志愿服务');

  get<Page<ServiceRow>>(`${volunteer}/pc/list`, (call) => {
    since(call.world, '2.0.0');
    const status = call.query('status');
    const rows = services(call.world).filter(({ stage }) => !status || stage === status);
    return page(
      rows.map((one) => ({
        id: one.id,
        name: one.name,
        address: one.place,
        status: one.stage,
        cover: photoOf(one.id),
        startTime: one.start,
        endTime: one.start + 3 * hour,
        recruitment: one.places,
        enrollCount: comers(one).length,
      })),
      call,
    );
  });
  get<Omit<VolunteerServiceRecord, 'commentRecords' | 'personRecords' | 'photoRecords'>>(
    `${volunteer}/pc/getById`,
    (call) => {
      const one = ask(call);
      // Has to come before the counts: it may turn this user's pending request into a passed one,
      // and then taken and joinCount include it.
      const own = standingOf(call.world, one, call.user.id!);
      const taken = comers(one).length;
      const leaves = one.standings.flatMap(({ leave }) => leave ?? []);
      const { signCount, joinCount } = countsOf(one);
      // places is 12 + 2 * number, so odd numbers come out private and even ones public: 14 % 4 =
      // 2, 16 % 4 = 0. A refused leave is in neither of the two leave counts, since the second
      // takes only undecided ones.
      return {
        id: one.id,
        name: one.name,
        address: one.place,
        status: one.stage,
        cover: photoOf(one.id),
        startTime: one.start,
        endTime: one.start + 3 * hour,
        enrollStartTime: one.isByInvitation ? undefined : one.start - 10 * day,
        enrollEndTime: one.isByInvitation ? undefined : one.start - hour,
        userStatus: own?.status ?? (one.isByInvitation ? 'not_invite' : 'not_apply'),
        sign: own?.signedBy ? 'Y' : 'N',
        isCreated: one.leader === call.user.id,
        integral: 4,
        recruitment: one.places,
        hasRecruitment: taken,
        lackRecruitment: one.places - taken,
        joinway: one.isByInvitation ? 'invitation' : 'enroll',
        enrollobj: one.places % 4 ? 'private' : 'public',
        orgName: personOf(call.world, one.leader).orgName,
        linkman: personOf(call.world, one.leader).userName,
        linkphone: '199-0000-1234',
        content: '请提前十分钟到集合地点签到，穿方便活动的衣服和鞋。现场备有饮用水和手套。',
        approveOpinion: own?.leave?.opinion,
        approveAskLeaveNum: leaves.filter(({ decision }) => decision === 'pass').length,
        notApproveAskLeaveNum: leaves.filter(({ decision }) => !decision).length,
        signRecord: `${signCount}/${joinCount}人`,
      };
    },
  );

  // signType is 'self' for people who have not signed in as well, so it has a meaning only
  // together with sign 'Y'.
  const participant = (world: World, { userId, status, signedBy, signAt }: Standing): Participant => {
    const { userName, avatar, orgName } = personOf(world, userId);
    const signs = { sign: signedBy ? 'Y' : 'N', signType: signedBy === 'other' ? 'replace' : 'self', signAt };
    return { userid: userId, userName: userName!, avatar, orgName, status, ...signs };
  };
  // A sign value not listed here leaves the list whole. LEAVE matches the status 'leave' alone,
  // not the askLeave ones.
  const filters: Record<string, (row: Participant) => boolean> = {
    N: ({ sign }) => sign !== 'Y',
    Y: ({ sign }) => sign === 'Y',
    REPLACE: ({ sign, signType }) => sign === 'Y' && signType === 'replace',
    LEAVE: ({ status }) => status === 'leave',
  };
  get<Page<Participant>>(`${volunteer}/joinPersonList`, (call) => {
    const rows = comers(ask(call, 'volunteerServiceId')).map((one) => participant(call.world, one));
    return page(rows.filter(filters[call.query('sign')] ?? (() => true)), call);
  });
  get<Page<Participant>>('/api/service/activity/signUsers', (call) => {
    // Activities spell the field userId and have their own sign codes: 0 for not signed in, 1 for
    // personally, 2 for through another.
    const rows = comers(find(activities(call.world), call.query('activityId'), '活动')).map((one): Participant => {
      const { userid, ...person } = participant(call.world, one);
      return { ...person, userId: userid, sign: one.signedBy ? (one.signedBy === 'self' ? '1' : '2') : '0' };
    });
    // '0' is a non-empty string and therefore truthy, so asking for those not signed in does
    // filter.
    return page(
      rows.filter(({ sign }) => !call.query('sign') || sign === call.query('sign')),
      call,
    );
  });

  get<VolunteerPhotoRecord[]>(`${volunteer}/photoList`, (call) => ask(call, 'volunteerServiceId').photos);
  // Returns the gathering so that the check can wrap a lookup.
  const lead = (one: Gathering, user: Person) => {
    if (one.leader !== user.id) throw new Refusal('只有组织者可以这样做');
    return one;
  };
  post(`${volunteer}/addPhoto`, ({ world, user, body }) => {
    const { photos, volunteerServiceId } = need(body, 'photos', 'volunteerServiceId');
    const one = lead(find(services(world), volunteerServiceId, '志愿服务'), user);
    // The new id follows the spread and wins over one sent along; the index keeps photos of one
    // request apart.
    one.photos.push(...photos.map((photo: object, at: number) => ({ ...photo, id: `photo-${Date.now()}-${at}` })));
  });
  del(`${volunteer}/delPhoto`, ({ world, user, body }) => {
    const holder = services(world).find(({ photos }) => photos.some(({ id }) => id === body[0]));
    if (!holder) throw new Refusal('照片不存在或已删除');
    // lead runs before the assignment, so a refusal leaves the photos as they were.
    lead(holder, user).photos = holder.photos.filter(({ id }) => id !== body[0]);
  });

  post(`${volunteer}/cancelEnroll`, (call) => {
    // This reading may itself grant a due request, and then it is too late to cancel.
    const own = standingOf(call.world, ask(call), call.user.id!);
    if (own?.status !== 'approval_pending') throw new Refusal('报名已经审核，不能取消');
    own.status = 'cancel';
  });
  post(`${volunteer}/leave`, (call) => {
    const own = standingOf(call.world, ask(call), call.user.id!);
    // Leave may be asked for again after a refusal, but not while a request is waiting or once it
    // is granted.
    if (!own || !['passed', 'invited', 'askLeave_reject'].includes(own.status)) throw new Refusal('您现在不能请假');
    own.status = 'askLeave_not_approve';
    // The new object has no decision, so askLeaveApprove can rule on it.
    own.leave = { id: `leave-${Date.now()}`, reason: call.query('reason') };
  });
  // Callers must pass a standing that has a leave. isApprove means decided either way;
  // approveResult tells which.
  const request = (world: World, { userId, leave }: Standing): LeaveRequest => {
    const { userName, avatar } = personOf(world, userId);
    const { id, reason, decision, opinion } = leave!;
    return {
      id,
      userName: userName!,
      avatar,
      reason,
      isApprove: !!decision,
      approveResult: decision,
      approveOpinion: opinion,
    };
  };
  get<Page<LeaveRequest>>(`${volunteer}/askLeavelist`, (call) => {
    const asking = ask(call).standings.filter(({ leave }) => leave);
    return page(
      asking.map((one) => request(call.world, one)),
      call,
    );
  });
  // Searches all services, as the callers have only the leave's id, and returns the service as
  // well so that its leader can be checked.
  const leaveOf = (world: World, id: string) => {
    const all = services(world).flatMap((one) => one.standings.map((standing) => ({ one, standing })));
    const found = all.find(({ standing }) => standing.leave?.id === id);
    if (!found) throw new Refusal('请假不存在');
    return found;
  };
  get<LeaveRequest>(`${volunteer}/askLeaveDetail`, ({ world, query }) =>
    request(world, leaveOf(world, query('id')).standing),
  );
  post(`${volunteer}/askLeaveApprove`, ({ world, user, body }) => {
    const { askLeaveId, approveResult } = need(body, 'askLeaveId', 'approveResult');
    const { one, standing } = leaveOf(world, askLeaveId);
    lead(one, user);
    if (standing.leave!.decision) throw new Refusal('该请假已经审批');
    Object.assign(standing.leave!, { decision: approveResult, opinion: body.approveOpinion });
    // Kept in step with the decision: the decision blocks a second ruling, while the status lets
    // the user ask again after a refusal. A result other than 'pass' counts as a refusal.
    standing.status = approveResult === 'pass' ? 'askLeave_pass' : 'askLeave_reject';
  });

  const words = {
    enroll_pending: '未开始',
    enroll_ing: '报名中',
    not_start: '未开始',
    underway: '进行中',
    finished: '已结束',
    cancel: '已取消',
  };
  // Having signed in outranks the status. Passed, invited and the leave statuses have no entry of
  // their own and fall back to 报名成功.
  const userWords = (own?: Standing) => {
    if (!own || own.status === 'cancel') return '未报名';
    if (own.signedBy) return '已签到';
    return { approval_pending: '报名审批中', reject: '报名未通过' }[own.status] ?? '报名成功';
  };
  // userStatus is worked out before joinUserNum and joinUsers, so a request granted at this moment
  // is already counted in them. Remainders of places vary the records: number 3 has 18 places and
  // a blank typeName, number 4 has 20 and no coverList.
  const activity = (world: World, user: Person, one: Gathering): DQHDRecord => ({
    id: one.id,
    title: one.name,
    status: words[one.stage],
    userStatus: userWords(standingOf(world, one, user.id!)),
    isCreated: one.leader === user.id,
    typeName: one.places % 3 ? '志愿服务' : '',
    startDate: one.start,
    endDate: one.start + 3 * hour,
    applyEndDate: one.start - hour,
    serviceCenterName: '望江路党群服务中心',
    address: one.place,
    linkman: personOf(world, one.leader).userName,
    phone: '199-0000-1234',
    object: one.isByInvitation ? 'specific' : one.places % 4 ? 'all' : 'party',
    specificUsers: one.isByInvitation ? one.standings.map(({ userId }) => ({ userId })) : undefined,
    applyCount: one.places,
    joinUserNum: comers(one).length,
    content: '欢迎党员和群众参加，现场有志愿者引导。',
    joinUsers: comers(one)
      .slice(0, 6)
      .map((standing) => ({ ...participant(world, standing), userId: standing.userId })),
    carouselList: one.photos.slice(0, 3).map(({ id, url }) => ({ id, coverUrl: url })),
    coverList: one.places % 5 ? [{ coverUrl: photoOf(one.id) }] : undefined,
  });
  get<Page<DQHDRecord>>('/api/service/activity/list', (call) => {
    since(call.world, '2.0.0');
    // The parameter is called name but is matched against the place.
    const rows = activities(call.world).filter(({ place }) => place.includes(call.query('name')));
    // The activities all belong to centre-1, so asking for another centre gives an empty page.
    const isOurs = !call.query('serviceCenterId') || call.query('serviceCenterId') === 'centre-1';
    return page(isOurs ? rows.map((one) => activity(call.world, call.user, one)) : [], call);
  });
  get<DQHDRecord>('/api/service/activity/getById', ({ world, user, query }) =>
    activity(world, user, find(activities(world), query('id'), '活动')),
  );

  // The fourth argument names the id for comments; signing in goes by names.signed, which differs
  // between the two kinds.
  shared(routes, volunteer, services, 'volunteerServiceId', {
    comments: 'commentList',
    signed: 'id',
    enroll: 'vsEnroll',
  });
  shared(routes, '/api/service/activity', activities, 'activityId', {
    comments: 'activityCommentList',
    signed: 'activityId',
    enroll: 'enroll',
  });
}
