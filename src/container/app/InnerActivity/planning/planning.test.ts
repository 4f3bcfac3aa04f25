/*
 * Checks the planning rules without drawing a page: proposed times, offered categories, tags,
 * recording, speakers and the gathering of participants. The rules are pure functions and are
 * called directly; participantIds runs against a mocked request, whose prepared replies play the
 * server.
 */
import { request } from '~/core/request/request';
import type { ActivityType } from '../api';
import { participantIds, type ActivityCategory } from './api';
import {
  addBody,
  categoryOptions,
  newPlan,
  showsRecording,
  tooManySpeakers,
  typeOptions,
  withCategory,
  withTag,
  type VideoService,
} from './planned';

// Only request is replaced, the module's other exports stay real. Jest hoists this call above the
// imports, so the api module gets the mock.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const ask = jest.mocked(request);

/**
 * Id and code differ in case, so a rule that confused the two would be noticed.
 */
const category = (code: string): ActivityCategory => ({ id: code.toLowerCase(), code, name: code });
const all = ['DYDH', 'ZBWYH', 'DXZH', 'JDK', 'ZTDR', 'OTHER'].map(category);
const agora: VideoService = { provider: 'agora', canRecord: true, v20: true };
const older: VideoService = { provider: 'xylink', canRecord: false, v20: false };

// Months count from 0, so 4 is May. Minutes are dropped and one hour is added: 14:25 gives 15:00
// to 17:00, and 23:30 on the last of December runs into the new year.
test.each([
  [new Date(2026, 4, 1, 14, 25), new Date(2026, 4, 1, 15), new Date(2026, 4, 1, 17)],
  [new Date(2026, 11, 31, 23, 30), new Date(2027, 0, 1, 0), new Date(2027, 0, 1, 2)],
])('at %s an activity is proposed from %s to %s', (now, start, end) => {
  expect(newPlan(now)).toMatchObject({ start, end });
});

// 'SHYK' matches no code itself but gathers four of them. A missing or unknown type matches
// nothing and falls back to all six.
test.each([
  ['DYDH', ['DYDH']],
  ['SHYK', ['DYDH', 'ZBWYH', 'DXZH', 'JDK']],
  [undefined, all.map(({ code }) => code)],
  ['UNKNOWN', all.map(({ code }) => code)],
])('the list of %s offers the categories %s', (type, codes) => {
  expect(categoryOptions(all, type).map(({ code }) => code)).toEqual(codes);
});

test('the chosen category stands first among the tags, gives way to another, and is not taken away by a tap', () => {
  const [first, second, third] = all as [ActivityCategory, ActivityCategory, ActivityCategory];
  let plan = withTag(withCategory(newPlan(), first), second);
  expect(withTag(plan, first).tags).toEqual([first, second]);
  plan = { ...plan, issue: { id: 'i', title: '' } };
  expect(withCategory(plan, first).issue).toBeDefined();
  // The old category leaves the tags together with its role, the new one is appended after the
  // rest, and the issue is dropped.
  plan = withCategory(plan, third);
  expect(plan).toMatchObject({ tags: [second, third], issue: undefined });
  expect(withTag(plan, second).tags).toEqual([third]);
});

test.each([
  ['COMMON', agora, '1', false],
  ['MEETING', agora, '1', true],
  ['MEETING', { ...agora, canRecord: false }, '1', false],
  ['COMMON', older, undefined, false],
  ['LIVE', older, '1', true],
] as const)('%s with %o goes out with the recording flag %s, its switch shown: %s', (type, service, flag, shown) => {
  expect(addBody(newPlan(), type, service, '').autoRecordFlag).toBe(flag);
  expect(showsRecording(type, service)).toBe(shown);
});

test('a broadcast is offered by old servers of other providers alone', () => {
  const offers = [agora, older, { ...older, v20: true }].map((service) => typeOptions(service).length);
  expect(offers).toEqual([2, 3, 2]);
});

test('twelve may speak in a meeting, with whoever calls it; the caller is not sent', () => {
  const people = Array.from({ length: 12 }, (_, place) => ({ id: String(place), userName: '', orgName: '' }));
  const plan = { ...newPlan(), interactions: people };
  const tooMany = (type: ActivityType, ownId: string) => tooManySpeakers(plan, type, agora, ownId);
  // 'me' is not among the twelve, and 12 > 12 is false. '3' is, which lowers the limit to 11, and
  // 12 > 11 is true. For 'COMMON' with agora nobody counts as a speaker.
  expect([tooMany('MEETING', 'me'), tooMany('MEETING', '3'), tooMany('COMMON', '3')]).toEqual([false, true, false]);
  expect(addBody(plan, 'MEETING', agora, '3').interactions).toHaveLength(11);
  expect(addBody(plan, 'COMMON', agora, '3').interactions).toEqual([]);
});

test('an activity of many organisations keeps them all, also where the server knows no pages', async () => {
  const rows = (from: number, count: number) =>
    Array.from({ length: count }, (_, place) => ({ id: `o${from + place}` }));
  const reply = (data: unknown) => ({ success: true, data }) as any;
  // Two pages, 200 rows and then 30, have to be joined to 230.
  ask.mockResolvedValueOnce(reply(rows(0, 200))).mockResolvedValueOnce(reply(rows(200, 30)));
  expect(await participantIds('a', true)).toHaveLength(230);
  // The same 200 rows come back however often they are asked for, as from a server that ignores
  // paging. Asking must end, and the repeats must not be counted.
  ask.mockResolvedValue(reply(rows(0, 200)));
  expect(await participantIds('a', true)).toHaveLength(200);
  ask.mockResolvedValue(reply(null)); // sent back as nobody, it would drop everybody
  for (const byOrg of [true, false]) await expect(participantIds('a', byOrg)).rejects.toThrow('获取参与人员失败');
});
