/*
 * Keeps what users study and how far they are, and serves the routes that list, delete and update
 * it. Two stores per world work together: records, one entry per user and whole course, book or
 * series, and positions, which hold reported progress of wholes and single parts. An id from
 * outside is first resolved to its whole. A report then stores a position and works the record's
 * schedule out again from the parts, while a position that was never reported is derived from the
 * record's schedule.
 */
import type { BookState } from '../../src/container/study/books/reader/api';
import type { StudyRecord, StudyReport, StudyState } from '../../src/container/study/records/api';
import { page, type Page } from '../core/paging';
import { account, type Person, type Role } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { seed, type World } from '../core/world';
import { likeKey, likes } from '../information/likes';
import { books, courses, series, type Course, type StudyContent } from './catalogue';

/**
 * The two extra fields serve filtering by owner and state; the list routes strip them before
 * sending.
 */
interface Kept extends StudyRecord {
  userId: string;
  state: StudyState;
}

/** How far somebody is in an e-book, a lesson or an episode. */
interface Position {
  percent: number;
  /** Into the film. */
  seconds: number;
}

/** Every film is the same short one. */
const filmLength = 10;

/**
 * The place in this list becomes a record's dataSource, "0" for courses, "1" for books and "2" for
 * series, so a new order would change what is sent.
 */
const kinds = [courses, books, series] as const;

/** The course, e-book or series with this id, or that has this lesson or episode. */
function wholeOf(world: World, id: string) {
  for (const [kind, list] of kinds.entries()) {
    const item = (list(world) as (Course | StudyContent)[]).find(
      (whole) => whole.id === id || whole.parts.some((part) => part.id === id),
    );
    if (item) return { item, dataSource: String(kind) };
  }
  throw new Refusal('找不到该内容或已下架');
}

function newRecord(world: World, userId: string, contentId: string): Kept {
  const { item, dataSource } = wholeOf(world, contentId);
  // Courses have a name and a picture, the other two kinds a title and a coverPicture, so the
  // presence of "name" tells them apart.
  const about =
    'name' in item
      ? { title: item.name, cover: item.picture, isObligatory: item.required ? '1' : '0' }
      : { title: item.title, author: item.author, cover: item.coverPicture, isObligatory: item.isObligatory ?? '0' };
  // One id per user and whole, so a record that is deleted and taken up again gets the same id.
  const id = `record-${userId}-${item.id}`;
  return { id, businessId: item.id, dataSource, ...about, schedule: 0, learningTime: 0, userId, state: '0' };
}

/** By account: what it studies, percent done, seconds studied. */
const samples: Partial<Record<Role, [id: string, schedule: number, learningTime: number][]>> = {
  member: [
    ['book-2', 62.35, 9140],
    ['course-2', 45, 1210],
    ['series-1', 25, 4210],
    ['book-1', 3.5, 380],
    ['course-7', 12, 61],
    ['course-60', 30, 3600],
    ['book-30', 20, 900],
    ['course-4', 0, 0],
    ['series-2', 0, 0],
    ['book-5', 0, 0],
    ['course-9', 0, 0],
    ['course-1', 100, 2840],
    ['series-5', 100, 12_600],
    ['book-8', 100, 20_410],
    ...Array.from({ length: 30 }, (_, place): [string, number, number] => [
      `course-${place + 14}`,
      100,
      600 + place * 77,
    ]),
  ],
  secretary: [
    ['course-1', 100, 2600],
    ['book-10', 71.2, 15_300],
    ['series-3', 0, 0],
  ],
  admin: [['course-41', 50, 1800]],
};

/**
 * The functions below change the list that records(world) returns, so each call for a world must
 * yield the same list.
 */
const records = seed('study records', (world): Kept[] => {
  const list = Object.entries(samples).flatMap(([role, entries]) => {
    const { id: userId } = account(world, role as Role);
    return entries.map(([id, schedule, learningTime]): Kept => {
      // 100 gives "1" for finished, 0 gives "0" for not begun, and whatever lies between, such as
      // 62.35, gives "2".
      const state = schedule === 100 ? '1' : schedule ? '2' : '0';
      return { ...newRecord(world, userId, id), schedule, learningTime, state };
    });
  });
  // A kind that the app does not know.
  const { id: userId } = account(world, 'member');
  // Written out by hand and without a dataSource, since newRecord takes only ids that wholeOf can
  // find. The member's entries come first, so index 5 lies among them.
  list.splice(5, 0, {
    id: 'record-offline',
    businessId: 'offline-1',
    title: '线下集中学习：第四季度专题研讨',
    schedule: 50,
    learningTime: 5400,
    isObligatory: '0',
    userId,
    state: '2',
  });
  return list;
});

export const recordOf = (world: World, user: Person, businessId: string): StudyRecord | undefined =>
  records(world).find((record) => record.userId === user.id && record.businessId === businessId);

/** Puts something among what a user studies, if it is not there yet. */
export function takeUp(world: World, user: Person, contentId: string, begun = true): StudyRecord {
  // A lesson's or episode's id leads to the record of its whole, so a user never gets a second
  // record by way of a part.
  const { item } = wholeOf(world, contentId);
  let record = records(world).find(({ userId, businessId }) => userId === user.id && businessId === item.id);
  if (!record) {
    record = newRecord(world, user.id, contentId);
    records(world).unshift(record);
  }
  // Only an untouched record moves on to "2"; a finished one stays finished when it is opened
  // again.
  if (begun && record.state === '0') record.state = '2';
  return record;
}

const positions = seed('study positions', () => new Map<string, Position>());

/** As last reported; else as far as the record of the whole says. */
export function positionOf(world: World, user: Person, id: string): Position {
  const reported = positions(world).get(`${user.id} ${id}`);
  if (reported) return reported;
  const { item } = wholeOf(world, id);
  const done = Number(recordOf(world, user, item.id)?.schedule ?? 0);
  const place = item.parts.findIndex((part) => part.id === id);
  // Spreads the whole's percent over its parts in order: 45 percent of six parts is 270, so the
  // parts get 100, 100, 70, 0, 0 and 0. An id that is no part is the whole itself and gets the
  // percent unchanged.
  const percent = place < 0 ? done : Math.min(100, Math.max(0, done * item.parts.length - place * 100));
  // A finished film starts from the beginning again; 70 percent of ten seconds is 7.
  return { percent, seconds: percent < 100 ? Math.round((percent / 100) * filmLength) : 0 };
}

/**
 * Stores one reported position and brings the record of the whole into line with it. The record is
 * created if the user has none yet.
 */
export function report(
  world: World,
  user: Person,
  { businessId, schedule, detailsSchedule, learningTime }: StudyReport,
) {
  const { item } = wholeOf(world, businessId);
  const keep = (id: string, position: Position) => positions(world).set(`${user.id} ${id}`, position);
  // Writes down the derived positions of the parts before the schedule changes. Otherwise the
  // parts without a report would be derived anew from the new schedule and shift with each report.
  for (const { id } of item.parts) keep(id, positionOf(world, user, id));
  const percent = Number(schedule ?? positionOf(world, user, businessId).percent);
  // Written as a negation so that NaN, from a schedule that is no number, is refused too.
  if (!(percent >= 0 && percent <= 100)) throw new Refusal('学习进度不正确');
  // Who watches a film again has still seen it.
  const furthest = item.parts.length ? Math.max(percent, positionOf(world, user, businessId).percent) : percent;
  keep(businessId, { percent: furthest, seconds: Number(detailsSchedule) || 0 });

  const record = takeUp(world, user, item.id) as Kept;
  const inParts = item.parts.reduce((sum, { id }) => sum + positionOf(world, user, id).percent, 0);
  // The mean of the parts: when the 70 in 100, 100, 70, 0, 0, 0 becomes 100, the schedule goes
  // from 45 to 50. An item without parts takes the reported percent as it is.
  record.schedule = item.parts.length ? Math.round(inParts / item.parts.length) : percent;
  // The reported time is added to the sum; a missing or unreadable one adds nothing.
  record.learningTime = (record.learningTime ?? 0) + (Number(learningTime) || 0);
  if (record.schedule === 100) record.state = '1';
}

/** What the members study, and how far they are. */
export function studyRecords({ get, post, del }: Routes): void {
  const own = (world: World, user: Person) => records(world).filter(({ userId }) => userId === user.id);
  const sent = ({ userId: _userId, state: _state, ...record }: Kept): StudyRecord => record;
  const path = '/api/interactive/learnMystudy';

  get<StudyRecord[]>(`${path}/list`, ({ world, user }) => own(world, user).map(sent));
  // The value of isEnd is compared with the state as it stands, so it has to be "0", "1" or "2" to
  // match.
  get<Page<StudyRecord>>(`${path}/listForPage`, (call) => {
    const { world, user, query } = call;
    return page(
      own(world, user)
        .filter(({ state }) => state === query('isEnd'))
        .map(sent),
      call,
    );
  });
  del(`${path}/delete`, ({ world, user, body }) => {
    const { id } = need(body, 'id', 'businessId');
    // Searching the user's own records means that another user's record id is not found.
    const record = find(own(world, user), id, '学习记录');
    if (record.isObligatory === '1') throw new Refusal('必学内容不能退订');
    records(world).splice(records(world).indexOf(record), 1);
  });
  post(`${path}/update`, ({ world, user, body }) =>
    report(world, user, need(body, 'businessId', 'type') as StudyReport),
  );
  // Here lastTime carries the percent read, not a time.
  get<BookState>('/api/cms/content/yz/:id', ({ world, user, param }) => {
    const { id, likeCount } = find(books(world), param('id'), '原著');
    return {
      alreadyLike: likes(world).has(likeKey(user, id)),
      likeCount,
      lastTime: positionOf(world, user, id).percent,
    };
  });
  post('/api/cms/content1/:id/study', ({ world, user, param }) => void takeUp(world, user, param('id')));
}
