// The notification centres of both server generations.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { signIn } from './browser.ts';
import { dev, phone, server } from './fixture.ts';

/** Presses what leads to another page; the app drops a second such press that follows at once. */
const open = async (page: Page, name: string | RegExp) => {
  await page.getByRole('button', { name }).filter({ visible: true }).last().click();
  await page.clock.runFor(600);
};
const back = async (page: Page) => {
  await page.evaluate(() => (window as any).phone.pressBack());
  await page.clock.runFor(600);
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
const readAll = '/api/push/pushNotice/read';

test('reads the notices of a source, then all', async () => {
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  await page.goto('/');
  const bell = page.getByRole('button', { name: /^消息，\d+条未读$/ });
  const count = parseInt((await bell.getAttribute('aria-label'))!.slice(3), 10);
  await open(page, /^消息，/);
  await sees(page, '党费交纳');
  const sources = await page.getByLabel('未读').filter({ visible: true }).count();

  await open(page, /组织活动/);
  await open(page, /主题党日/);
  await back(page);
  await sees(page, '主题党日');
  await unread(page, 0);
  await back(page);
  await unread(page, sources - 1);

  await dev('rule', { method: 'POST', path: readAll, status: 500, times: 1 });
  await open(page, '全部已读');
  await unread(page, sources - 1);
  await open(page, '全部已读');
  await unread(page, 0);
  await back(page);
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

  await dev('rule', { method: 'POST', path: readAll, status: 500, times: 1 });
  await open(page, '全部已读');
  await unread(page, marks - 1);
  await open(page, '全部已读');
  await unread(page, 0);
  await page.reload();
  await sees(page, '主题党日');
  await unread(page, 0);
  assert.ok(marks > 1);
});
