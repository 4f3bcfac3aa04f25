// The notification centres of both server generations.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { signIn, tapPause } from './browser.ts';
import { back, dev, openCard, phone, pushNotice, quiet, server } from './fixture.ts';

/** Presses what leads to another page; the app drops a second such press that follows at once. */
const open = async (page: Page, name: string | RegExp) => {
  await page.getByRole('button', { name }).filter({ visible: true }).last().click();
  await page.clock.runFor(tapPause);
};
const sees = (page: Page, text: string) => page.getByText(text).filter({ visible: true }).last().waitFor();
/** Waits until so many unread marks are shown. */
const unread = (page: Page, count: number) =>
  page.waitForFunction(
    (expected) =>
      [...document.querySelectorAll('[aria-label="未读"]')].filter((mark) => mark.checkVisibility()).length ===
      expected,
    count,
  );
/**
 * Shared by the rule and the wait for its response, which have to mean the same request.
 */
const readAll = '/api/push/pushNotice/read';
/** 全部已读 fails once. A tap does nothing while the one before is still on its way. */
const readAllInVain = async (page: Page) => {
  await dev('rule', { method: 'POST', path: readAll, status: 500, times: 1 });
  // Started before the press, because the refusal could otherwise arrive before anybody waits for
  // it.
  const refused = page.waitForResponse((response) => response.url().endsWith(readAll));
  await open(page, '全部已读');
  await refused;
  await page.clock.runFor(tapPause);
};

test('reads the notices of a source, then all', async () => {
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  await page.goto('/');
  const bell = page.getByRole('button', { name: /^消息，\d+条未读$/ });
  // Cutting off the three characters 消息， leaves the number in front, and parseInt stops at the
  // first character after it: 消息，6条未读 gives 6.
  const count = parseInt((await bell.getAttribute('aria-label'))!.slice(3), 10);
  await open(page, /^消息，/);
  await sees(page, '党费交纳');
  // The centre marks sources, not single notices, so this is the number to compare with after one
  // source has been read.
  const sources = await page.getByLabel('未读').filter({ visible: true }).count();

  await open(page, /组织活动/);
  await open(page, /主题党日/);
  await quiet(); // the server knows that it was read
  await back(page);
  await sees(page, '主题党日');
  // The list of this source has no mark left, and one step further back the centre must have one
  // mark less.
  await unread(page, 0);
  await back(page);
  await unread(page, sources - 1);

  await readAllInVain(page);
  // After the refusal the marks must be as they were, or the page would claim something the server
  // doesn't know.
  await unread(page, sources - 1);
  await open(page, '全部已读');
  await unread(page, 0);
  await back(page);
  // With nothing unread the label is the bare word without a number, hence the exact match.
  await page.getByRole('button', { name: '消息', exact: true }).waitFor();
  await page.getByRole('button', { name: '在线考试', exact: true }).waitFor(); // it counted one of them
  assert.ok(count > 1);
});

test('on an older server, shows all as read only after the server agreed', async () => {
  await signIn(phone, server.address, 'member', '1008');
  const { page } = phone;
  await page.goto('/');
  await open(page, /^消息/);
  await sees(page, '主题党日');
  const marks = await page.getByLabel('未读').filter({ visible: true }).count();

  // the mark goes at once, and the server is told
  await open(page, /主题党日/);
  await back(page);
  await unread(page, marks - 1);

  await readAllInVain(page);
  await unread(page, marks - 1);
  await open(page, '全部已读');
  await unread(page, 0);
  // Loading anew shows that the marks are gone for the server as well and not just on the page.
  await page.reload();
  await sees(page, '主题党日');
  await unread(page, 0);
  // With at least two marks at the start, one is left after the first was read, so the refused
  // attempt had something it could have wrongly removed.
  assert.ok(marks > 1);
});

const push = (topicCode: string, id: string) =>
  pushNotice({ topicCode, title: '新消息', content: '请及时查看。', intro: JSON.stringify({ id }) });
/** A tile with what is new behind it: a number before its name, or a dot. */
const tile = (page: Page, title: string) => page.getByRole('button', { name: new RegExp(`^(\\d+ ?)?${title}$`) });

test('what a tile or a card has opened is read: in the bell, in the tiles and in the centre', async () => {
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  await page.goto('/');
  const bell = (count: number) => page.getByRole('button', { name: `消息，${count}条未读`, exact: true }).waitFor();
  // The server's data starts with 6 unread notices; the numbers below all build on that.
  await bell(6);
  for (const id of ['activity-1', 'activity-2']) await push('TOPIC_CODE_ZTDR', id);
  await page.clock.runFor(1100);
  await bell(8);
  await tile(page, '主题党日').click();
  await page.waitForURL(/\/ActivityPage/);
  await back(page);
  // The tile stood for 3 notices, the two pushed above and one from the start, so opening it takes
  // the bell from 8 to 5.
  await bell(5);
  await tile(page, '主题党日').getByText('3').waitFor({ state: 'detached' });

  await push('TOPIC_CODE_XXKS', 'exam-1');
  await page.clock.runFor(1100);
  // One exam notice was there from the start, so the tile goes from 1 to 2. Opening the card reads
  // just the new one, which brings the tile back to 1 and the bell to 5.
  await tile(page, '在线考试').getByText('2').waitFor();
  await openCard();
  await page.waitForURL(/\/StudyExamDetail/);
  await back(page);
  await tile(page, '在线考试').getByText('1').waitFor();
  await bell(5);
  await open(page, /^消息，/);
  await open(page, /学习考试/);
  // The centre must agree with the tile: one exam notice is still unread.
  await unread(page, 1);
});

test('a notice shows in the centre that is open, and what it tells of in the list below its page', async () => {
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  await page.goto('/V19UserNotificationTypeList');
  await sees(page, '党费交纳');
  const sources = await page.getByLabel('未读').filter({ visible: true }).count();
  await push('TOPIC_CODE_DYHZ', '1');
  await page.clock.runFor(1100);
  // The pushed notice marks a source that had no mark before, so the number grows by one without
  // leaving the page.
  await unread(page, sources + 1);

  const none = { success: true, data: { records: [], total: 0 } };
  // The first request for the list finds nothing, and later ones get the real records. The
  // activity can therefore show up after going back just if the list was asked for again.
  await dev('rule', { method: 'GET', path: '/api/amActivity/list', times: 1, body: none });
  await page.goto('/ActivityPage?type=ZTDR');
  await sees(page, '暂无活动');
  await push('TOPIC_CODE_ZTDR', 'activity-1');
  await openCard();
  await page.waitForURL(/\/V20ActivityDetail/);
  await back(page);
  await page.waitForURL(/\/ActivityPage/);
  await sees(page, '“共建清洁园区”主题党日活动');
});

test('on an older server, tasks and announcements mark their tiles until they are read', async () => {
  await signIn(phone, server.address, 'member', '1008');
  const { page } = phone;
  await page.goto('/');
  await page.getByText('交纳本月党费').waitFor();
  // Waits for the number of marks first, since the comparison of names doesn't wait. Both sides
  // are sorted because the order of the tiles doesn't matter, and a call without titles expects no
  // mark at all.
  const marked = async (...titles: string[]) => {
    const marks = page.getByRole('button').filter({ has: page.getByLabel('有新内容') });
    await page.waitForFunction(
      (expected) => document.querySelectorAll('[aria-label="有新内容"]').length === expected,
      titles.length,
    );
    assert.deepEqual((await marks.allInnerTexts()).sort(), titles.sort());
  };
  await push('TOPIC_CODE_TASK', 'task-1');
  // A comment marks no tile. It marks the 互动 tab, whose longer label the selector above doesn't
  // count.
  await push('TOPIC_CODE_RS_DISCUSS', 'post-1');
  await marked('任务管理');
  await push('TOPIC_CODE_DAILY_TZGG', 'notice-1');
  await marked('任务管理', '通知公告');
  await openCard();
  await page.waitForURL(/\/News/);
  await back(page);
  // Opening the card has read the announcement alone, so the task keeps its mark.
  await marked('任务管理');

  await open(page, /^消息/);
  await open(page, '全部已读');
  await back(page);
  await marked();
  await page.getByRole('tab', { name: '互动，有新内容' }).waitFor(); // comments are no notices
});
