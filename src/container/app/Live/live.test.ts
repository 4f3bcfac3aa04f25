/*
 * Checks the live area at two levels. One test opens the detail page with prepared replies and
 * counts how often a player starts; the others call the functions for stage, form and request body
 * directly.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { RefreshControl } from 'react-native';
import { openPage, type Replies } from '../../../../test/openPage';
import type { LiveRecord } from './api';
import { liveBody, missingIn, newLive } from './plan';
import { stageOf } from './states';

/**
 * The name has to begin with `mock`: Jest lifts `jest.mock` above the imports and lets its factory
 * use only outer variables named so.
 */
const mockBegun = jest.fn();
function MockPlayer({ url }: { url: string }) {
  // The empty dependency list makes this fire once per mount. The calls therefore count new
  // players; a changed `url` in the same player would go unnoticed.
  useEffect(() => void mockBegun(url), []); // eslint-disable-line react-hooks/exhaustive-deps
  return null;
}
jest.mock('~/platform/livePlayer', () => ({ LivePlayer: MockPlayer }));

test('a broadcast that has broken off begins anew when it is pulled, or asked for again', async () => {
  const live = { currentStatus: 'in_progress', sourceType: 'url', sourceContent: 'a' };
  const replies: Replies = { '/api/live/1': live };
  const { settled } = await openPage('LiveDetail', { id: '1' }, replies);
  const pull = async () => {
    await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    await settled();
  };
  expect(mockBegun.mock.calls).toEqual([['a']]);
  // The second source shows that the new player starts with the address just read: starting it
  // before the reply would have recorded `a` again.
  replies['/api/live/1'] = { ...live, sourceContent: 'b' };
  await pull();
  expect(mockBegun.mock.calls).toEqual([['a'], ['b']]);
  replies['/api/live/1'] = new Error('');
  await pull();
  const again = await screen.findByText('点击重试');
  // Forgets the starts so far, so that the last expectation sees only what the retry brings about.
  mockBegun.mockClear();
  replies['/api/live/1'] = live;
  await act(async () => fireEvent.press(again));
  expect(mockBegun.mock.calls).toEqual([['a']]);
});

const flvUrl = 'https://video.test/a.flv';
const own = { sourceType: 'user', sourceContent: 'me', liveXylinkInfoVO: { flvUrl } };
const elsewhere = { sourceType: 'url', sourceContent: flvUrl };

// Each row gives the stage for a stranger and for the user `me`, who is the host in `own`. An
// unknown status such as `paused` shows others nothing but still lets the host begin.
test.each<[status: string | undefined, live: Partial<LiveRecord>, forOthers: object, forItsHost: object]>([
  ['in_progress', own, { url: flvUrl }, { begin: true }],
  ['not_started', own, { text: '直播未开始' }, { begin: true }],
  ['finished', own, { text: '直播已结束' }, { text: '直播已结束' }],
  ['canceled', own, { text: '直播已取消' }, { text: '直播已取消' }],
  ['paused', own, {}, { begin: true }],
  ['in_progress', elsewhere, { url: flvUrl }, { url: flvUrl }],
  ['finished', { ...own, liveXylinkInfoVO: undefined }, { text: '暂不支持' }, { text: '暂不支持' }],
  [undefined, {}, {}, {}],
])('the stage of a broadcast that is %s: %o', (currentStatus, live, forOthers, forItsHost) => {
  const shown = ['someone', 'me'].map((userId) => stageOf({ ...live, currentStatus }, userId));
  expect(shown).toEqual([forOthers, forItsHost]);
});

const user = { id: 'u', userName: '', orgName: '' };
/**
 * A form that lacks nothing; the spaces around the name are there for the trimming test.
 */
const full = { ...newLive(), name: ' 讲座 ', address: '报告厅', info: '欢迎', user };
// Rows that blank two fields fix the order of the checks: name before place, place before host,
// host before brief.
test.each([
  [{ name: ' ', address: '' }, '名称不能为空'],
  [{ address: ' ', user: undefined }, '地点不能为空'],
  [{ user: undefined, info: '' }, '请选择主播'],
  [{ isLink: true, link: ' ' }, '链接不能为空'],
  [{ info: ' ' }, '简介不能为空'],
  [{}, undefined],
])('a broadcast with %o lacks: %s', (changed, missing) => {
  expect(missingIn(liveBody({ ...full, ...changed }))).toBe(missing);
});

test('a broadcast begins at the next full hour, also at a full hour, and goes out with its texts trimmed', () => {
  const ten = Date.UTC(2026, 4, 1, 10);
  // From 10:00 and from 10:20 the start is 11:00, each time 3,600,000 ms after ten.
  const starts = [ten, ten + 20 * 60_000].map((now) => newLive(now).startDate.getTime() - ten);
  expect(starts).toEqual([3_600_000, 3_600_000]);
  expect(liveBody(full)).toMatchObject({ subject: '讲座', sourceType: 'user', sourceContent: 'u', isRecord: 'yes' });
});
