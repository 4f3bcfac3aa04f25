/*
 * Lets a member go through his check-ups: see them, ask for leave, hand in his own paper and those
 * about others, and read the results. Each request finds the attendance together with its
 * check-up, tests whose it is where it matters, and checks the status before it writes. Leave is
 * possible only before the begin, papers only while the check-up runs. Scores and reports are
 * worked out anew from the stored answers at each request, so nothing has to be refreshed after a
 * change.
 */
import type { PaperAnswer, Paper } from '../../src/component/questions/questions';
import type {
  AppointmentRow,
  AttendanceDetail,
  CheckupReport,
  ExchangeEntry,
} from '../../src/container/party/checkup/api';
import type { PartyTreatment, PublicAppointment, PublicityDetail } from '../../src/container/party/stages/api';
import { people } from '../core/people';
import { find, need, Refusal, type Call, type Routes } from '../core/routes';
import { day, type World } from '../core/world';
import { appointments, now, statusOf, type Appointment, type Attendance } from './appointments';
import { paper, reportOf, scoresOf } from './scores';

/**
 * An id that belongs to nobody gives an empty name instead of an error.
 */
const nameOf = (world: World, id: string) => people(world).all.find((person) => person.id === id)?.userName ?? '';
/**
 * The wrappers are new at each call, but `appointment` and `one` are the stored objects
 * themselves; the handlers below save by writing to them.
 */
const all = (world: World) =>
  appointments(world).flatMap((appointment) =>
    appointment.attendances.map((one) => ({ id: one.id, appointment, one })),
  );
export const attendanceOf = (world: World, id: string) => find(all(world), id, '体检记录');

/** One's own, or nothing. */
function own({ world, user, param }: Call, name = 'id') {
  // `name` says which part of the path holds one's own attendance: on the exchange routes that is
  // `grader`, while `id` there is the colleague's.
  const found = attendanceOf(world, param(name));
  if (found.one.userId !== user.id) throw new Refusal('没有权限', 403);
  return found;
}

/**
 * Cancelling outranks leave, and leave outranks the clock: someone on leave stays ABSENT during
 * and after the check-up.
 */
const statusFor = (world: World, appointment: Appointment, { absent }: Attendance) =>
  appointment.cancelled === undefined && absent ? 'ABSENT' : statusOf(world, appointment);

/**
 * Goes by the check-up's own status, so the half minute of grace after the end counts for papers
 * too.
 */
function mustRun(world: World, appointment: Appointment): void {
  if (statusOf(world, appointment) !== 'INSPECTING') throw new Refusal('不在体检时间内，不能提交');
}

export function checkups({ get, post }: Routes): void {
  get<AppointmentRow[]>('/api/attendance/current', ({ world, user }) =>
    all(world)
      .filter(({ one }) => one.userId === user.id)
      .map(({ appointment, one }) => ({
        attendanceId: one.id,
        appointmentName: appointment.name,
        beginAt: appointment.beginAt,
        endAt: appointment.endAt,
        status: statusFor(world, appointment, one),
        now: now(world),
      })),
  );
  get<Omit<AttendanceDetail, 'appTimeStamp'>>('/api/attendance/current/:id/', (call) => {
    const { world } = call;
    const { appointment, one } = own(call);
    const scores = scoresOf(appointment, one);
    // Undefined as long as there is no report; the score and health fields below are then left out
    // of the JSON.
    const report = reportOf(world, appointment, one);
    return {
      id: one.id,
      attendanceId: one.id,
      status: statusFor(world, appointment, one),
      now: now(world),
      appointmentEndAt: appointment.endAt,
      selfScore: scores.self,
      exchangeScore: scores.exchange,
      organizationScore: scores.organization,
      score: report?.score,
      healthStatus: report?.healthStatus,
      absentDescription: one.absent,
    };
  });
  post('/api/attendance/:id/absent', (call) => {
    const { appointment, one } = own(call);
    // A cancelled check-up has the status CANCEL and is refused here as well.
    if (statusOf(call.world, appointment) !== 'SUCCESS_APPOINTMENT') throw new Refusal('体检已开始，不能请假');
    one.absent = need(call.body, 'content').content;
  });
  post<CheckupReport>('/api/attendance/:id/report', ({ world, param }) => {
    const { appointment, one } = attendanceOf(world, param('id'));
    // Nothing is stored by this call: it returns the report as it stands, or refuses while there
    // is none.
    const report = reportOf(world, appointment, one);
    if (!report) throw new Refusal('评分尚未完成，不能生成报告');
    return report;
  });

  get<Paper>('/api/soloEvaluation/:id/self', (call) => {
    own(call);
    return paper;
  });
  post('/api/soloEvaluation/:id/self', (call) => {
    const { appointment, one } = own(call);
    mustRun(call.world, appointment);
    // The first paper is final; a resend after a lost answer gets this refusal and leaves the
    // stored paper untouched.
    if (one.self) throw new Refusal('您已提交过，请勿重复提交');
    one.self = call.body as PaperAnswer[];
  });
  get<ExchangeEntry[]>('/api/soloEvaluation/:id/exchange/list', (call) => {
    const { appointment, one } = own(call);
    // Colleagues on leave and the grader himself are left out. For a colleague already marked,
    // `scoresOf` is given a copy of the check-up with the grader's attendance alone, so the score
    // shown comes from his marks and not from those of others.
    return appointment.attendances
      .filter(({ id, absent }) => id !== one.id && !absent)
      .map((other) => ({
        attendanceId: other.id,
        grader: one.id,
        username: nameOf(call.world, other.userId),
        score: one.others[other.id] ? scoresOf({ ...appointment, attendances: [one] }, other).exchange : undefined,
      }));
  });
  get<Paper>('/api/soloEvaluation/:grader/exchange/:id', (call) => {
    own(call, 'grader');
    return paper;
  });
  post('/api/soloEvaluation/:grader/exchange/:id', (call) => {
    const { appointment, one } = own(call, 'grader');
    mustRun(call.world, appointment);
    // Searching only this check-up's attendances keeps papers from being stored under an id from
    // another one.
    const other = find(appointment.attendances, call.param('id'), '体检记录');
    if (one.others[other.id]) throw new Refusal('您已评测过该党员');
    one.others[other.id] = call.body as PaperAnswer[];
  });

  get<PartyTreatment>('/api/attendance/treatment', ({ world, user }) => {
    // Of the check-ups with a report the one that ended last counts, whatever its place in the
    // list.
    const last = all(world)
      .filter(({ appointment, one }) => one.userId === user.id && reportOf(world, appointment, one) !== undefined)
      .toSorted((a, b) => a.appointment.endAt - b.appointment.endAt)
      .at(-1);
    // A score of -1 stands for no report yet, as 0 could be a real score.
    if (!last) return { score: -1 };
    // The filter above has kept only entries with a report, hence the `!`.
    const { score, healthStatus: status } = reportOf(world, last.appointment, last.one)!;
    return {
      score,
      status,
      treatment: {
        content: '请按以下步骤继续保持和提高：',
        steps: [
          '与支部书记谈心一次，说说这次体检的收获。',
          '从“党性提升”中选学两门课程，并在支部学习会上分享。',
          '参加一次志愿服务，把体会写进学习总结。',
        ],
      },
    };
  });
  // The stored `publicity` is enough here, since the derived one differs only for UNFINISHED. A
  // check-up made public two days ago has an end five days from now.
  get<PublicAppointment[]>('/api/appointment/inPublicity', ({ world, user }) =>
    appointments(world)
      .filter(({ publicity }) => publicity === 'IN_PUBLIC')
      .filter(({ orgId, attendances }) => orgId === user.orgId || attendances.some(({ userId }) => userId === user.id))
      .map(({ id, name, publicAt = 0 }) => ({
        id,
        name,
        publicityStartAt: publicAt,
        publicityEndAt: publicAt + 7 * day,
      })),
  );
  get<PublicityDetail>('/api/appointment/inPublicity/:id/attendances', ({ world, param }) => {
    const appointment = find(appointments(world), param('id'), '体检');
    return {
      attendances: appointment.attendances.map((one) => {
        // Without a report the row stays, with name and status but no score.
        const { score, healthStatus } = reportOf(world, appointment, one) ?? {};
        const status = statusFor(world, appointment, one);
        return { userName: nameOf(world, one.userId), score, healthStatus, status };
      }),
    };
  });
}
