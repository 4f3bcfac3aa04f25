/*
 * Handles signing in, the managers' view of who is present, and the experiences people write.
 * Every way of signing in ends in one function, which checks the activity's state and then changes
 * the attendance record held by the activity, so counts and lists follow at once. Face recognition
 * only yields a user id, which the sign-in route takes as `uuid`. Routes for managers fetch their
 * activity through a check of rights before they do anything with it.
 */
import type {
  ExperienceRecord,
  ParticipantOrg,
  ParticipantRecord,
} from '../../../src/container/app/InnerActivity/detail/api';
import { page, type Page } from '../../core/paging';
import { people, type Person } from '../../core/people';
import { find, need, Refusal, type Call, type Routes } from '../../core/routes';
import { minute, seed, type World } from '../../core/world';
import { finishTask } from '../../information/tasks';
import { activities, activity, manages, type Activity, type Attendance } from './activities';
import { invited } from './organising';

/** The pictures by which the face service knows people, by user id. */
export const faces = seed('faces', (world) => {
  // Takes members at even places of the whole list, so some have no face and can try registering
  // one. Paths are kept without their leading slash.
  const known = people(world).all.filter(({ role }, place) => role === 'member' && place % 2 === 0);
  return new Map(known.map(({ id, avatar }) => [id, avatar.slice(1)]));
});

/**
 * Returns the stored activity itself, so what a caller changes in it stays.
 */
function managed({ world, user }: Call, id: string): Activity {
  const item = activity(world, id);
  if (!manages(user, item)) throw new Refusal('没有权限', 403, 'Forbidden');
  return item;
}

/**
 * Refusals come before any change, so a failed attempt leaves both the record and the task as they
 * were.
 */
function signIn(world: World, item: Activity, userId: string, by?: string): void {
  const own = item.people.get(userId);
  if (!own) throw new Refusal('您不是本次活动的参与人员');
  if (item.cancelled) throw new Refusal('活动已取消');
  if (item.endDate < Date.now()) throw new Refusal('活动已结束');
  // Signing in opens 15 minutes early: for a start at 14:30 and two hours, from 14:15 until 16:30.
  if (item.startDate - Date.now() > 15 * minute) throw new Refusal('活动尚未开始，暂不能签到');
  if (own.signedAt) throw new Refusal('您已签到，无需重复签到');
  // A manager who signs themselves in counts as having done it the ordinary way: `signedBy` stays
  // undefined and the status is 1, not 4.
  Object.assign(own, { signedAt: Date.now(), signedBy: by === userId ? undefined : by });
  finishTask(world, userId, 'ACTIVITY', item.id);
}

/**
 * 1 signed in themselves, 4 signed in by somebody else, 2 granted leave, 0 the rest, including
 * leave still asked for or refused.
 */
const statusOf = ({ signedAt, signedBy, leave }: Attendance) => {
  if (signedAt) return signedBy ? 4 : 1;
  return leave?.status === 'granted' ? 2 : 0;
};

/** Those who take part and stand so; -1 for all. */
function participants(world: World, item: Activity, status: number): { person: Person; own: Attendance }[] {
  // Asking for 1 also brings those with 4, as both are present; asking for 4 brings only them.
  return [...item.people]
    .filter(([, own]) => status < 0 || statusOf(own) === status || (status === 1 && statusOf(own) === 4))
    .map(([id, own]) => ({ person: find(people(world).all, id), own }));
}

const comments = [
  '现场氛围很好，大家发言很积极，收获很大。',
  '希望以后多安排这样的交流。',
  '结合自己的岗位谈体会，比单纯听讲更有帮助。',
  '已把会议要点整理到支部共享文件夹。',
];
const feelings = seed('experiences', (world, random) => {
  // Takes the first participants in order, whether or not they signed in, and fewer than drawn
  // where the activity has fewer.
  const ofActivity = (item: Activity) =>
    [...item.people.keys()].slice(0, random.int(3, 12)).map((userId, place) => ({
      id: `experience-${item.id}-${place + 1}`,
      activityId: item.id,
      feeling: comments[place % comments.length]!,
      createdBy: userId,
      createdAt: item.startDate + place * minute,
    }));
  return activities(world)
    .filter(({ startDate }) => startDate < Date.now())
    .flatMap(ofActivity);
});
/**
 * Only ever rises, so an id isn't given out again after a deletion. The `new` in it keeps it apart
 * from seeded ids such as `experience-activity-4-1`.
 */
let added = 0;

/** Signing in, by whatever way, and what participants write. */
export function attending({ get, post, put, del }: Routes): void {
  get<{ file: string } | null>('/api/ruvoSmUserFace/get', ({ world, user }) => {
    const file = faces(world).get(user.id);
    return file ? { file } : null;
  });
  // Drops a leading slash to match the seeded paths; a new picture replaces the earlier one.
  post('/api/ruvoSmUserFace/add', ({ world, user, body }) => {
    faces(world).set(user.id, String(need(body, 'fileUrl').fileUrl).replace(/^\//, ''));
  });
  // The photo itself says nothing here: whoever has a registered face is taken for the one before the camera.
  post<{ uuid: string } | null>('/api/ruvoSmUserFace/recognise', ({ world, user }) =>
    faces(world).has(user.id) ? { uuid: user.id } : null,
  );
  post('/api/amUser2activity/signin', ({ world, body }) => {
    const { activityId, uuid } = need(body, 'activityId', 'uuid');
    signIn(world, activity(world, activityId), uuid);
  });
  // Success has no content; only the refusal tells. The number is compared as text, such as 801003
  // for activity 3.
  get('/api/amUser2activity/join/status/check', ({ world, query }) => {
    const number = query('meetingNumber');
    if (!activities(world).some(({ meetingId }) => meetingId === number)) throw new Refusal('会议不存在');
  });
  post('/api/amSweep/signin', ({ world, user, query }) => signIn(world, activity(world, query('activityId')), user.id));

  get<Page<ParticipantOrg>>('/api/amUser2activity/orgForPage', (call) => {
    const item = managed(call, call.query('activityId'));
    const present = participants(call.world, item, Number(call.query('status')));
    // The map leaves one entry for each organisation, so the pages count organisations and not
    // people.
    const names = new Map(present.map(({ person }) => [person.orgId, person.orgName]));
    return page(
      [...names].map(([id, orgName]) => ({ id, orgName })),
      call,
    );
  });
  // Uses the same choice by status as the organisations' list, so an organisation shown there has
  // people here.
  get<ParticipantRecord[]>('/api/amUser2activity/userList', (call) => {
    const item = managed(call, call.query('activityId'));
    return participants(call.world, item, Number(call.query('status')))
      .filter(({ person }) => person.orgId === call.query('orgId'))
      .map(({ person, own }) => ({
        userId: person.id,
        userName: person.userName,
        userAvatar: person.avatar,
        signin: own.signedAt ? '1' : '0',
        status: statusOf(own) === 2 ? '2' : '0',
        signinType: own.signedBy ? '1' : undefined,
        signinAt: own.signedAt,
        presentOrAbsentAt: own.leave?.at,
        remark: own.leave?.remark,
      }));
  });
  put('/api/amUser2activity/repSignIn', (call) => {
    const { activityId, uuid } = need(call.body, 'activityId', 'uuid');
    // The rights are checked while the arguments are worked out, before `signIn` starts.
    signIn(call.world, managed(call, activityId), uuid, call.user.id);
  });
  post('/api/amActivity/remind', (call) => void managed(call, call.body.activityId));
  post('/api/amActivity/addUserTemp', (call) => {
    const item = managed(call, call.body.activityId);
    // Those already taking part are passed over: a fresh record would wipe out their sign-in or
    // leave.
    for (const { id } of invited(call.world, call.body)) if (!item.people.has(id)) item.people.set(id, {});
  });

  get<ExperienceRecord[]>('/api/interactive/amFeeling/list', ({ world, query }) =>
    feelings(world)
      .filter(({ activityId }) => activityId === query('activityId'))
      .toSorted((one, other) => other.createdAt - one.createdAt)
      .map((row) => {
        // Looked up on each request, since the stored row has only the writer's id.
        const { userName, avatar } = find(people(world).all, row.createdBy);
        return { ...row, userName, userAvatar: avatar };
      }),
  );
  post('/api/interactive/amFeeling/add', ({ world, user, body }) => {
    const { activityId, feeling } = need(body, 'activityId', 'feeling');
    const item = activity(world, activityId);
    if (!item.people.has(user.id) && !manages(user, item)) throw new Refusal('您暂无权限填写心得');
    const id = `experience-new-${++added}`;
    feelings(world).push({ id, activityId, feeling, createdBy: user.id, createdAt: Date.now() });
  });
  del('/api/interactive/amFeeling/delete', ({ world, user, query }) => {
    const list = feelings(world);
    const own = find(list, query('id'), '心得');
    // Only the writer may delete; managing the activity doesn't help here.
    if (own.createdBy !== user.id) throw new Refusal('只能删除自己的心得');
    list.splice(list.indexOf(own), 1);
  });
}
