/*
 * Lets those with the right to it book check-ups, cancel them, score the members for the
 * organisation and decide on publishing the results. Most routes start from the check-ups booked
 * by the user's organisation, so a foreign id is not found there. They work on the same stored
 * objects as the members' routes, and a change shows there at once. A check-up passes from booked
 * to running to over by the clock alone; only cancelling and the decision on publicity are written
 * down.
 */
import type {
  AppointmentDetail,
  AppointmentRequest,
  EvaluationItem,
  OrgAppointmentRow,
  OrgEvaluation,
  OutMemberRow,
  PublicityRow,
} from '../../src/container/party/managers/api';
import { people } from '../core/people';
import { allow, find, need, Refusal, type Call, type Routes } from '../core/routes';
import { at } from '../core/world';
import { appointments, now, publicityOf, scored, statusOf } from './appointments';
import { attendanceOf } from './checkups';
import { reportOf, scoresOf } from './scores';

const right = 'orgConsultation';

/** Those that the user's organisation has booked. */
function booked({ world, user }: Call) {
  // The right is tested before anything is read, so routes that go through here need no test of
  // their own. An admin gets the check-ups of every organisation.
  allow(user, right);
  return appointments(world).filter(({ orgId }) => orgId === user.orgId || user.role === 'admin');
}

export function managers({ get, post, del }: Routes): void {
  get<OrgAppointmentRow[]>('/api/appointment/currentOrganization', (call) =>
    booked(call).map((one) => ({
      id: one.id,
      name: one.name,
      status: statusOf(call.world, one),
      beginAt: one.beginAt,
      description: one.cancelled,
    })),
  );
  get<AppointmentDetail>('/api/appointment/:id/attendances', (call) => {
    const { world, param } = call;
    const appointment = find(booked(call), param('id'), '体检');
    // Worked out once for the whole check-up, so that all rows agree even if the end passes
    // meanwhile.
    const status = statusOf(world, appointment);
    return {
      organizationName: people(world).orgs.find(({ id }) => id === appointment.orgId)?.orgName,
      beginAt: appointment.beginAt,
      endAt: appointment.endAt,
      status,
      attendanceCount: appointment.attendances.length,
      attendances: appointment.attendances.map((one) => {
        const report = reportOf(world, appointment, one);
        // The same order as on the member's side: leave shows as ABSENT unless the check-up is
        // cancelled.
        return {
          id: one.id,
          userName: people(world).all.find(({ id }) => id === one.userId)?.userName ?? '',
          status: one.absent && status !== 'CANCEL' ? 'ABSENT' : status,
          absentDescription: one.absent,
          organizationScore: scoresOf(appointment, one).organization,
          score: report?.score,
          healthStatus: report?.healthStatus,
        };
      }),
    };
  });
  post('/api/appointment/', ({ world, user, body }) => {
    allow(user, right);
    const { name, beginAt, endAt, userIds } = need(body, 'name', 'beginAt', 'endAt', 'userIds') as AppointmentRequest;
    // Two are the least, as members also mark each other.
    if (userIds.length < 2) throw new Refusal('至少选择两名党员');
    if (endAt <= beginAt) throw new Refusal('结束时间必须大于开始时间');
    const list = appointments(world);
    // Cancelled check-ups stay in the list, so its length only grows and numbers don't come back:
    // after the nine seeded ones follows appointment-10. Its attendances are appointment-10-1 and
    // so on, which can't clash with the seeded `attendance-` ids. That matters because attendances
    // are looked up across all check-ups. Removing entries would break this numbering.
    const id = `appointment-${list.length + 1}`;
    // Put in front, so that the newest booking heads the lists.
    list.unshift({
      id,
      name,
      orgId: user.orgId,
      beginAt,
      endAt,
      publicity: 'UNFINISHED',
      attendances: userIds.map((userId, place) => ({ id: `${id}-${place + 1}`, userId, others: {} })),
    });
  });
  del('/api/appointment/:id', (call) => {
    const appointment = find(booked(call), call.param('id'), '体检');
    if (statusOf(call.world, appointment) !== 'SUCCESS_APPOINTMENT') throw new Refusal('体检已开始，不能取消');
    // The entry is kept and only given a reason; from then on its status is CANCEL, and a second
    // try is refused above.
    appointment.cancelled = need(call.body, 'content').content;
  });
  get<OutMemberRow[]>('/api/appointment/outMember/list', ({ world, user }) => {
    allow(user, right);
    // Activists who have a login name are left out; those without one stay in the list. Places 3,
    // 7, 11 and so on have no earlier check-up, the others one from 30 days ago or longer.
    return people(world)
      .all.filter(({ role, loginName }) => role !== 'activist' || !loginName)
      .map(({ id: userId, userName, orgName }, place) => ({
        userId,
        userName,
        orgName,
        lastAppointmentAt: place % 4 === 3 ? undefined : at(-30 - place),
      }));
  });

  // The names come from a sample evaluation, so the items offered match those in the seeded
  // scores; the ids item-1 to item-4 follow their order.
  get<EvaluationItem[]>('/api/organizationEvaluationItem/list', () =>
    scored().evaluations!.map(({ name }, place) => ({ id: `item-${place + 1}`, name })),
  );
  get<OrgEvaluation>('/api/organizationEvaluation/:id', ({ world, param }) => {
    const { one } = attendanceOf(world, param('id'));
    // Refused rather than answered with an empty evaluation, so that a missing one can't be taken
    // for zero points.
    if (!one.organization) throw new Refusal('尚未评价');
    return one.organization;
  });
  post('/api/organizationEvaluation/:id', ({ world, user, param, body }) => {
    allow(user, right);
    const { appointment, one } = attendanceOf(world, param('id'));
    if (statusOf(world, appointment) !== 'INSPECTING') throw new Refusal('不在体检时间内，不能评价');
    // An evaluation can be given once and not changed afterwards, like the members' own papers.
    if (one.organization) throw new Refusal('该党员已评价');
    one.organization = body;
  });

  // Shows the derived publicity: a check-up that has just ended appears as APPROVALING although
  // UNFINISHED is still stored.
  get<PublicityRow[]>('/api/appointment/approvalList', (call) =>
    booked(call).map((one) => ({
      id: one.id,
      name: one.name,
      beginAt: one.beginAt,
      publicityStatus: publicityOf(call.world, one),
    })),
  );
  post('/api/appointment/approval', (call) => {
    const { appointmentId, approvalFlag } = need(call.body, 'appointmentId', 'approvalFlag');
    const appointment = find(booked(call), appointmentId, '体检');
    // Either decision replaces the waiting state, so a second one ends here; so does one on a
    // check-up that is still running or was cancelled before any decision.
    if (publicityOf(call.world, appointment) !== 'APPROVALING') throw new Refusal('该体检已审批');
    appointment.publicity = approvalFlag ? 'IN_PUBLIC' : 'REJECT';
    // Taken from the shifted clock like the other times; for an approved check-up the seven days
    // of publicity start here.
    appointment.publicAt = now(call.world);
  });
}
