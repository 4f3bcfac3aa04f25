/*
 * Plays out the warning pages against the test server, whose answers the tests bend with
 * dev('rule', …). One test writes an opinion as manager, lets the first send fail and then reads
 * the opinion on a second phone signed in as member. The other walks from an organisation to one
 * below it and back while the server refuses the organisations' data. Both sign in on the shared
 * phone and move its page clock by hand.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openPhone, signIn, toast } from './browser.ts';
import { browser, dev, page, phone, server } from './fixture.ts';

test('an opinion on a warning survives a failure and reaches the member', async () => {
  const other = await openPhone(browser, server.address);
  await signIn(other, server.address, 'member');
  await signIn(phone, server.address, 'manager');
  await page.goto('/MemberWarningList');
  await page.getByText('林晓雨', { exact: true }).last().click();
  await page.clock.runFor(1000);
  await page.getByRole('button', { name: '督办未参加组织生活' }).click();
  await page.getByText('确定', { exact: true }).click();
  await toast(page, '内容不能为空');
  const text = page.getByPlaceholder('请输入督办意见');
  await text.fill('本周内补交请假说明');
  // Fails one POST only, so the first 确定 meets the 500 and the later one, confirmed with 再次提交,
  // gets through.
  await dev('rule', { method: 'POST', path: '/api/warn/warning-2/urge', times: 1, status: 500 });
  await page.getByText('确定', { exact: true }).click();
  await page.getByText('内容不能为空').waitFor({ state: 'detached' });
  await page.clock.runFor(3000);
  assert.equal(await text.inputValue(), '本周内补交请假说明');
  await page.getByText('确定', { exact: true }).click();
  await page.getByRole('dialog').getByText('再次提交', { exact: true }).click();
  await toast(page, '提交成功');
  await text.waitFor({ state: 'detached' });

  await other.page.goto('/DuBanList?id=warning-2');
  await other.page.getByText('督办意见：本周内补交请假说明').waitFor();
  await other.close();
});

test('the way down the organisations and back; a pull that fails leaves the rows', async () => {
  await signIn(phone, server.address, 'manager');
  await page.goto('/PartyWarningList');
  await page.getByText('机关党总支').click();
  await page.getByText('财务部党支部').waitFor();
  // Set without times and not lifted in this test, so the rows awaited below have to show although
  // this path answers 500.
  await dev('rule', { path: '/api/warn/org/', status: 500 });
  await page.getByText('澄川集团党委').nth(1).click();
  await page.getByText('研发中心党总支').waitFor();
  await page.getByText('生产运营党总支').click();
  await page.clock.runFor(1000);
  await page.getByText('澄川集团党委').nth(1).click();
  await page.getByText('研发中心党总支').waitFor();
});
