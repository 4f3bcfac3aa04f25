/*
 * Plays one evaluation through on two phones: the secretary creates it, a member grades himself
 * and a comrade, the secretary grades both, submits and approves, and the member reads the result.
 * Each step needs the one before it on the server, so the order can't be changed. The two phones
 * have separate clocks, which are moved on by hand. At the end the server's log shows that nothing
 * was sent twice.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { openPhone, signIn, tapPause, toast } from './browser.ts';
import { browser, dev, log, page, phone, server } from './fixture.ts';

/** Presses what the user sees, once he has read it. */
async function tap(on: Page, what: string | Locator): Promise<void> {
  // A text must match in full, or 合格 would also find 基本合格 and 不合格. The last visible match is the
  // one on the uppermost page; a locator is taken as it is.
  const target = typeof what === 'string' ? on.getByText(what, { exact: true }).filter({ visible: true }).last() : what;
  await target.waitFor();
  await on.clock.runFor(tapPause);
  await target.click();
}

test('an evaluation from its start to results that everybody reads', async () => {
  const name = '支部骨干评议';
  /** In the tab that is shown: the rows of the others are there first. */
  const row = (on: Page) => on.getByRole('button', { name }).last();
  const members = [
    { id: 'user-1', userName: '林晓雨' },
    { id: 'user-2', userName: '周启明' },
  ];
  // Cuts the branch down to two people, so that the loop below can grade all of them.
  await dev('rule', { path: '/api/user/partyBranch/*', body: { success: true, data: members } });
  await signIn(phone, server.address, 'secretary');
  await page.goto('/DemocraticMainPage');
  await page.getByRole('button', { name: '新建评议' }).click();
  await page.getByText('林晓雨', { exact: true }).waitFor();
  await page.getByLabel('评议名称').fill(name);
  await tap(page, '选择模板');
  await tap(page, '党员民主评议简表');
  await tap(page, '确认');
  await tap(page, '发布');
  await toast(page, '创建成功');
  await page.clock.runFor(1100);

  // The fixture closes its own phone but not this one, so the test does that itself.
  const other = await openPhone(browser, server.address, { clock: true });
  await signIn(other, server.address, 'member');
  const { page: member } = other;
  // Gives the same grade twice, for the item and then for the whole. `first` runs when the form is
  // filled but not yet sent, the moment to break what is loaded after sending.
  const grade = async (grades: string, first?: () => Promise<unknown>) => {
    await tap(member, grades);
    await member.getByRole('radio', { name: grades, checked: true }).waitFor();
    await tap(member, '进入总评');
    await tap(member, grades);
    await first?.();
    await tap(member, '提交本次评价');
    await toast(member, '提交成功');
    await member.clock.runFor(2000);
  };
  await member.goto('/DemocraticMainPage');
  await tap(member, name);
  await tap(member, '自我评价');
  // the page below can't be read again: it must not say that this grade is missing
  const unread = { method: 'GET', path: '/api/attd/theme/process/*' };
  // Set so late because the form itself had to load. The grade is saved, and then reading the page
  // below fails.
  await grade('优秀', () => dev('rule', { ...unread, status: 500 }));
  await member.getByText('点击重试').waitFor();
  await dev('rule', unread);
  await tap(member, '点击重试');
  await tap(member, '互相评价');
  await tap(member, '周启明');
  await grade('合格');
  await member.getByText('合格', { exact: true }).waitFor();

  await page.goto('/DemocraticMainPage'); // the page's clock is ahead: for the server it began only after it was written
  await tap(page, '评议管理');
  await tap(page, row(page));
  for (const { userName } of members) {
    await tap(page, userName);
    // The member's single 合格 is all that 周启明 has received so far. The member's 优秀 was for himself
    // and must not show up here.
    if (userName === '周启明') await page.getByText('优秀0人、合格1人、基本合格0人、不合格0人').waitFor();
    await tap(page, '合格');
    await tap(page, '提交');
    await page.clock.runFor(tapPause);
  }
  await tap(page, '提交审批');
  await toast(page, '提交中');
  // The success toast follows some time after the first one, and this time passes on the page's
  // clock.
  await page.clock.runFor(1600);
  await toast(page, '提交成功');
  await tap(page, '评议审批');
  await tap(page, row(page));
  await tap(page, '同意公示');
  await toast(page, '提交中');
  await page.clock.runFor(1300);
  await toast(page, '更新成功');

  await member.goto('/DemocraticMainPage');
  await tap(member, '评议公示');
  await tap(member, row(member));
  await member.getByText('周启明').waitFor();
  // One 合格 for each of the two, as the secretary graded them; the 优秀 of the self-evaluation does
  // not decide the result.
  assert.equal(await member.getByText('合格', { exact: true }).count(), 2);
  await other.close();

  const heard = await log();
  const sent = (end: string) => heard.filter(({ method, path }) => method === 'POST' && path.endsWith(end)).length;
  // One start, one finished grading for each of the two members, one end. A tap that was sent
  // twice would raise a number.
  assert.deepEqual([sent('/theme/start'), sent('/group/finish'), sent('/end')], [1, 2, 1]);
});
