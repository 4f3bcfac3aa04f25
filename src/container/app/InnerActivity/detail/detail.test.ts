/*
 * Checks the rules that decide what an activity shows and permits: banner and panel, countdown,
 * header deeds, rights to write experiences, participant states, scanned codes, time spans and
 * stored summaries. The functions are called directly with small partial records, and nothing is
 * rendered. Most rules are tables whose first columns go in and whose last columns are expected.
 * Cases about the start of an activity are built from the real clock.
 */
import { shortSpan } from '~/core/timeSpan';
import type { ActivityRecord } from '../api';
import { offered } from '../components/ActivityDetailHeader';
import { span } from '../overview/states';
import { storedSummary } from '../summary/stored';
import { experienceRights } from './components/ActivityExperiences';
import { bannerOf } from './components/StatusBanner';
import { panelOf } from './components/VideoPanel';
import { countDown } from './joining';
import { activityOfCode } from './pages/ActivityQResult';
import { maySignInFor, stateOf } from './states';

type Activity = Partial<ActivityRecord>;
const minute = 60_000;
/**
 * Computed while the tables are being built, a little before the tests run. Cases at 16 and 14
 * minutes stay a minute away from the limit of 15, so this delay does not tip them.
 */
const inMinutes = (count: number) => Date.now() + count * minute;
const valid = { activityStatus: 1 };

test.each<[string, Activity, object, string]>([
  ['in 16 minutes', { ...valid, progressStatus: 1, startDate: inMinutes(16) }, { title: '活动未开始' }, 'waiting'],
  ['in 14 minutes', { ...valid, progressStatus: 1, startDate: inMinutes(14) }, { title: '活动即将开始' }, 'join'],
  [
    'running, for its organiser',
    { ...valid, progressStatus: 2, operation: true },
    { title: '活动已经开始', hint: '请及时处理参会人员签到情况' },
    'join',
  ],
  ['cancelled while it runs', { activityStatus: 2, progressStatus: 2 }, { title: '活动已经取消' }, 'join'],
  ['over', { ...valid, progressStatus: 3 }, { title: '活动已经结束' }, 'over'],
  ['still loading', {}, {}, 'empty'],
])('an activity %s says so and offers what fits', (_, activity, banner, panel) => {
  // toMatchObject compares just the keys that a row names: a row without a hint leaves the hint
  // unchecked, and the empty object of the loading row accepts any banner.
  expect(bannerOf(activity)).toMatchObject(banner);
  // With no replays, a finished activity is expected to be 'over'; the 'replays' state is not
  // covered here.
  expect(panelOf(activity, 0)).toBe(panel);
});

// In the first row 29.6 seconds round to 30, and 10 × 60 + 30 = 630. In the second the full hour
// drops out of 65 minutes and leaves 5, which is 300 seconds. A start already passed gives 0.
test.each([
  [10 * minute + 29_600, 630],
  [65 * minute, 300],
  [-20_000, 0],
])('a start %d ms ahead counts down from %d s', (ahead, seconds) => {
  expect(countDown(1_000_000_000 + ahead, 1_000_000_000)).toBe(seconds);
});

/**
 * In this table the joinStatus of the record tells whether the user has signed in, while the
 * separate third column is the status of the leave.
 */
const member = { id: 'a', ...valid, progressStatus: 1, joinStatus: '0' };
test.each<[string, Activity, string | undefined, string[]]>([
  ['a member', member, '0', ['分享活动', '我要请假']],
  ['whoever still waits for the activity', {}, undefined, []],
  ['a member who waits for leave', member, '1', ['分享活动', '请假理由']],
  ['a member who was refused', member, '3', ['分享活动', '我要请假', '请假理由']],
  ['a member whose leave is not known yet', member, undefined, ['分享活动']],
  ['a member who has signed in', { ...member, joinStatus: '1' }, '0', ['分享活动']],
  [
    'the organiser of a running one',
    { ...member, progressStatus: 2, operation: true },
    '0',
    ['分享活动', '我要请假', '修改活动'],
  ],
  ['the organiser of a cancelled one', { ...member, activityStatus: 2, operation: true }, '0', ['分享活动']],
])('%s can do what fits', (_, activity, status, deeds) => {
  const now = Object.entries(offered(activity, { status }));
  // Keeps the names of the deeds that are on. toEqual also compares their order, so reordering the
  // keys that offered returns breaks these rows.
  expect(now.flatMap(([deed, isOffered]) => (isOffered ? [deed] : []))).toEqual(deeds);
});

// The empty record stands for somebody with no right to write; the later rows add membership or
// operation and then vary the progress and the cancellation.
test.each([
  [{}, { hint: '您暂无权限填写心得', mayWrite: false }],
  [
    { ...valid, loginUserIsMember: true, progressStatus: 1 },
    { hint: '活动开始后可填写心得', mayWrite: false },
  ],
  [{ ...valid, operation: true, progressStatus: 3 }, { mayWrite: true }],
  [{ loginUserIsMember: true, activityStatus: 2, progressStatus: 2 }, { mayWrite: false }],
])('experiences of %o: %o', (activity, rights) => {
  expect(experienceRights(activity)).toMatchObject(rights);
});

// A sign-in outranks a leave: with signin '1' a status of '2' still gives 1. State 4 is a sign-in
// whose signinType is '1'.
test.each([
  [{ signin: '0' }, 0],
  [{ signin: '1', status: '2' }, 1],
  [{ signin: '0', status: '2' }, 2],
  [{ signin: '1', signinType: '1' }, 4],
])('a participant with %o is in state %d', (person, state) => {
  expect(stateOf({ userId: '', userName: '', ...person })).toBe(state);
});

test('people are signed in by others from a quarter of an hour before the start, and never for a cancelled activity', () => {
  // State 0 is somebody not signed in. A startDate of 0 is long past, so the last two cases turn
  // on progressStatus alone.
  const may = (progressStatus: number, startDate: number) => maySignInFor({ progressStatus, startDate }, 0);
  expect([may(1, inMinutes(16)), may(1, inMinutes(14)), may(3, 0), may(4, 0)]).toEqual([false, true, true, false]);
});

// A uuid that is an object is refused, 'null' parses but names nothing, and 'hello' and a missing
// text fail to parse; all of them end as undefined.
test.each([
  ['{"uuid":"a&b/1","type":"amSweepSignin"}', 'a&b/1'],
  ['{"type":"amSweepSignin"}', undefined],
  ['{"uuid":{}}', undefined],
  ['null', undefined],
  ['hello', undefined],
  [undefined, undefined],
])('the code %s is that of the activity %s', (text, id) => {
  expect(activityOfCode(text)).toBe(id);
});

/**
 * A date and time without an offset is read as local time, so the rows name no time zone.
 */
const at = (text: string) => new Date(text).getTime();
// The end repeats only what differs from the start: nothing of the date on the same day, month and
// day on another one, and the year as well across New Year.
test.each([
  ['2024-05-01T09:00', '2024-05-01T11:30', '2024-05-01 09:00 ~ 11:30', '24/05/01 09:00 至 11:30'],
  ['2024-05-01T09:00', '2024-05-02T10:00', '2024-05-01 09:00 ~ 05-02 10:00', '24/05/01 09:00 至 05/02 10:00'],
  ['2024-12-31T20:00', '2025-01-01T02:00', '2024-12-31 20:00 ~ 2025-01-01 02:00', '24/12/31 20:00 至 25/01/01 02:00'],
])('from %s to %s reads %s', (start, end, inList, inDetail) => {
  expect([span(at(start), at(end)), shortSpan(at(start), at(end))]).toEqual([inList, inDetail]);
});

// The link row is written in capitals, so the scheme has to be recognised whatever its case; a
// link is also expected not to turn up among the files.
test.each<[string, Activity, object]>([
  ['plain text', { summary: '很好' }, { text: '很好', isLink: false }],
  ['a record', { summary: '{"title":"a","content":"正文"}' }, { text: '正文' }],
  ['what only looks like one', { summary: 'title and content' }, { text: 'title and content' }],
  [
    'a link',
    { summaryFileList: [{ filePath: 'HTTPS://A.test/x', fileName: 'x' }] },
    { isLink: true, link: 'HTTPS://A.test/x', files: [] },
  ],
  [
    'files',
    { summaryFileList: [{ filePath: '/a.jpg', fileName: 'a' }] },
    { isLink: false, files: [{ filePath: '/a.jpg' }] },
  ],
])('a summary stored as %s opens as such', (_, activity, expected) => {
  expect(storedSummary(activity)).toMatchObject(expected);
});
