// On a turned phone the window is wider than high: what a page is about still stands in it.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { openPhone, signIn } from './browser.ts';
import { browser, server } from './fixture.ts';

test('a turned phone shows more than covers, and the dues while they are typed', async () => {
  // Serves twice: as the size of the phone and, by its height, as the lowest edge that stands()
  // accepts.
  const window = { width: 844, height: 390 };
  const phone = await openPhone(browser, server.address, { clock: true, ...window });
  await signIn(phone, server.address, 'secretary');
  const { page } = phone;
  // After 600 milliseconds for movements to end, the whole element must lie between 44 and the
  // lowest edge. One that begins at 360 and is 40 high ends at 400 and fails at 390.
  const stands = async (shown: Locator, lowest = window.height) => {
    await shown.waitFor();
    await page.clock.runFor(600);
    const { y, height } = (await shown.boundingBox())!;
    assert.ok(y >= 44 && y + height <= lowest, `${await shown.innerText()} at ${y}`);
  };
  for (const [address, text] of [
    ['/', '任务管理'],
    ['/V20ActivityDetail?id=activity-1', '“共建清洁园区”主题党日活动'],
    ['/LiveDetail?id=live-1', '发起人'],
    ['/Mine?showNav=true', '我的活动'],
    ['/VolunteerServiceDetail?id=volunteer-1', '周末社区图书角整理'],
    ['/CourseDetail?id=course-1', '简介'],
    ['/Information', '“共建清洁园区”主题党日活动本周五举行'],
  ] as const) {
    await page.goto(address);
    await stands(page.getByText(text, { exact: true }).last());
  }
  await page.goto('/MyPartyMembershipDues');
  await page.getByRole('button', { name: /^交费金额/ }).click();
  await page.getByRole('button', { name: '5', exact: true }).click();
  // While the keys are open, their upper edge takes the place of the window's lower one: the
  // amount has to stay above them.
  const keys = (await page.getByText('数字安全键盘').boundingBox())!;
  await stands(page.getByRole('button', { name: '交费金额 5' }), keys.y);
  // This phone was opened here, beside that of the fixture, so the test closes it itself.
  await phone.close();
});
