/*
 * Holds the check-ups of a world and works out where each one stands. The list is seeded once with
 * cases in different stages, and other code changes its entries in place. Status is not stored but
 * derived at each question from the begin, the end, a cancellation and the server's clock. That
 * clock is real time plus a shift kept per world, so moving it changes the status of all check-ups
 * that are not cancelled.
 */
import type { PaperAnswer } from '../../src/component/questions/questions';
import type { OrgEvaluation } from '../../src/container/party/managers/api';
import { account, people, type Person } from '../core/people';
import { at, day, hour, minute, seed, type World } from '../core/world';

/** One who takes part in a check-up. */
export interface Attendance {
  id: string;
  userId: string;
  /** Why he is on leave. */
  absent?: string;
  /**
   * Missing until the paper is handed in, which is how a second paper is told from a first.
   */
  self?: PaperAnswer[];
  /** Answers about others, by their attendances. */
  others: Record<string, PaperAnswer[]>;
  organization?: OrgEvaluation;
}

export interface Appointment {
  id: string;
  name: string;
  /** Whose organisation has booked it. */
  orgId: string;
  beginAt: number;
  endAt: number;
  /**
   * The reason for cancelling; its mere presence cancels, even if the text is empty.
   */
  cancelled?: string;
  publicity: 'UNFINISHED' | 'APPROVALING' | 'IN_PUBLIC' | 'PUBLIC_OVER' | 'REJECT';
  /**
   * The moment of the decision, from which the days of publicity are counted.
   */
  publicAt?: number;
  attendances: Attendance[];
}

/** The server's clock may go another way than the phone's: `POST /dev/checkup` with `clock`. */
const clock = seed('check-up clock', () => ({ ahead: 0 }));
/**
 * Use this and not `Date.now()` for comparisons with check-up times, or a shifted clock has no
 * effect there.
 */
export const now = (world: World): number => Date.now() + clock(world).ahead;

const answers = (choice: string): PaperAnswer[] =>
  Array.from({ length: 6 }, (_, place) => ({ refId: `q-${place + 1}`, answer: choice }));

/**
 * Without draws the scores are 88, 91, 94 and 97; with one or more all four are 0 and a reason is
 * given.
 */
export const scored = (draws = 0): OrgEvaluation => ({
  draws,
  drawsDescription: draws ? '未按要求参加集中学习一次' : '',
  evaluations: ['政治表现', '履职担当', '组织纪律', '群众评价'].map((name, place) => ({
    name,
    score: draws ? 0 : 88 + place * 3,
  })),
});

export const appointments = seed('check-ups', (world): Appointment[] => {
  const member = account(world, 'member');
  const branch = people(world).all.filter(({ orgId, role }) => orgId === member.orgId && role !== 'activist');
  // Together with the member this makes at most six people; `finished` needs at least five, since
  // it marks the fifth as absent.
  const others = branch.filter(({ id }) => id !== member.id).slice(0, 5);
  let count = 0;
  const attend = ({ id: userId }: Person, more: Partial<Attendance> = {}): Attendance => ({
    id: `attendance-${++count}`,
    userId,
    others: {},
    ...more,
  });
  // The default attendances are built even when `more` replaces them, and they use up numbers.
  // Check-up 3 keeps attendance-13 to 18 in a branch of six, and 19 to 24 are dropped: ids are
  // unique but have gaps.
  const make = (id: number, name: string, beginAt: number, length: number, more: Partial<Appointment> = {}) => ({
    id: `appointment-${id}`,
    name,
    orgId: member.orgId,
    beginAt,
    endAt: beginAt + length,
    publicity: 'UNFINISHED' as const,
    attendances: [member, ...others].map((person) => attend(person)),
    ...more,
  });
  /** One that is over, with all scores. */
  const finished = (): Attendance[] => {
    const list = [member, ...others].map((person, place) =>
      attend(person, { self: answers('A'), organization: scored(place === 3 ? 1 : 0) }),
    );
    // Everyone marks everyone else but not himself: six people give 30 papers.
    for (const one of list) for (const other of list) if (one !== other) one.others[other.id] = answers('B');
    list[4]!.absent = '当天外出参加培训，已与支部书记说明情况。';
    return list;
  };
  const today = Date.now();
  return [
    make(1, '年度党性体检', today - 20 * minute, 3 * hour),
    make(2, '第四季度党性体检', at(2, '14:00'), 2 * hour),
    make(3, '主题教育专项体检', at(-6, '09:00'), 2 * hour, { publicity: 'APPROVALING', attendances: finished() }),
    make(4, '半年党性体检', at(-20, '09:00'), 2 * hour, {
      publicity: 'IN_PUBLIC',
      publicAt: today - 2 * day,
      attendances: finished(),
    }),
    make(5, '党员先锋岗体检', at(5, '09:30'), 2 * hour, {
      attendances: [attend(member, { absent: '当日陪同家人就医，申请请假。' }), ...others.map((one) => attend(one))],
    }),
    make(6, '新任支委体检', at(8, '15:00'), hour, { cancelled: '会议室临时调整，另行通知时间。' }),
    make(7, '第一季度党性体检', at(-260, '09:00'), 2 * hour, {
      publicity: 'PUBLIC_OVER',
      publicAt: at(-250),
      attendances: finished(),
    }),
    make(8, '年中补充体检', at(-100, '09:00'), hour, { publicity: 'REJECT', attendances: finished() }),
    make(9, '换届前党性体检', at(-12, '09:00'), 2 * hour, {
      publicity: 'IN_PUBLIC',
      publicAt: today - day,
      attendances: finished(),
    }),
  ];
});

/** The end is awaited a little, so that papers on their way still count. */
export function statusOf(world: World, { beginAt, endAt, cancelled }: Appointment): string {
  // Cancelling comes before any look at the clock, so a cancelled check-up never becomes
  // INSPECTING or OVER.
  if (cancelled !== undefined) return 'CANCEL';
  if (now(world) < beginAt) return 'SUCCESS_APPOINTMENT';
  return now(world) < endAt + minute / 2 ? 'INSPECTING' : 'OVER';
}

/** Once a check-up is over its results wait for a word. */
export const publicityOf = (world: World, one: Appointment): Appointment['publicity'] =>
  one.publicity === 'UNFINISHED' && statusOf(world, one) === 'OVER' ? 'APPROVALING' : one.publicity;

/** Moves a check-up, or the server's clock. */
export function steerCheckups(
  world: World,
  {
    id = 'appointment-2',
    beginsIn,
    endsIn,
    ahead,
  }: { id?: string; beginsIn?: number; endsIn?: number; ahead?: number },
): void {
  // The clock is set, not advanced further, and it goes first because the times below are measured
  // from it. With `ahead` 3600 and `beginsIn` 60 the check-up begins 3660 seconds after real time.
  // An unknown id still moves the clock.
  if (ahead !== undefined) clock(world).ahead = ahead * 1000;
  const found = appointments(world).find((one) => one.id === id);
  if (!found) return;
  if (beginsIn !== undefined) found.beginAt = now(world) + beginsIn * 1000;
  if (endsIn !== undefined) found.endAt = now(world) + endsIn * 1000;
}
