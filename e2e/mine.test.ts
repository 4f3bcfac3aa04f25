// What users do on the pages about themselves.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { signIn, tapPause, toast } from './browser.ts';
import { back, dev, log, phone, server } from './fixture.ts';

/**
 * Gives whole log entries, as the caller needs the method and the body too. Earlier requests of
 * the same test are included.
 */
const sent = async (path: string) => (await log()).filter((entry) => entry.path === path);

/**
 * Pages below the current one can stay in the document, so hidden matches are dropped and the last
 * visible one is taken.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
/** Presses what leads to another page; the app drops a second such press that follows at once. */
const open = async (page: Page, name: string | RegExp) => {
  await press(page, name);
  await page.clock.runFor(tapPause);
};
const reads = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();
/** The number above a label, in the tab that was opened last. */
const figure = (page: Page, label: string) =>
  page.getByText(label, { exact: true }).filter({ visible: true }).last().locator('xpath=preceding-sibling::*[1]');

test('finds the own place, altogether and in another year', async () => {
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  await page.goto('/Mine');
  await open(page, /^我的积分/);
  // With the user's own token the test can ask the server the same question as the page, and so
  // needs no fixed scores or ranks.
  const token = (await page.evaluate(() => localStorage.getItem('token')))!;
  const pointsOf = async (year: number) => {
    const address = `${server.address}/dj/api/credit/period/user?year=${year}`;
    return ((await (await fetch(address, { headers: { authorization: token } })).json()) as any).data;
  };
  const now = new Date().getFullYear();
  const all = await pointsOf(now);
  // The page shows two decimals, so a total of 12.5 has to read 12.50分.
  await reads(page, `${Number(all.totalScore).toFixed(2)}分`);
  assert.equal(await figure(page, '系统排名').innerText(), String(all.systemRank));

  await page.getByRole('tab', { name: '年度积分' }).click();
  // The button carries the year that is chosen at the moment, so the caller has to pass that one
  // as well as the new one.
  const choose = async (shown: number, year: number) => {
    await press(page, `${shown}年度`);
    await page.getByText(`${year}年`, { exact: true }).click();
    await press(page, '确定');
  };
  // The answer to the first choice comes after the one to the second.
  await dev('rule', { method: 'GET', path: '/api/credit/period/user', delay: 3000, times: 1 });
  // The delay holds for one request. It is set after the direct question above and before this
  // choice, because either order error would spend it on the wrong request.
  await choose(now, now - 1);
  await choose(now - 1, now - 2);
  const { score } = await pointsOf(now - 2);
  // If both years had the same score, a late answer for the wrong year could not be told from the
  // right one.
  assert.notEqual((await pointsOf(now - 1)).score, score);
  await reads(page, `${Number(score).toFixed(2)}分`);
  // The figures are read again after more time on the page's clock, since being right once doesn't
  // show that they stay so.
  await page.clock.runFor(2500);
  assert.equal(await figure(page, '系统排名').innerText(), String((await pointsOf(now - 2)).yearSystemRank));
  await reads(page, `${Number(score).toFixed(2)}分`);
});

test('finds the own place on an older server, whose tab is the own page', async () => {
  // The last argument selects the older server, where the ranking is reached through the 我的 tab
  // instead of /Mine.
  await signIn(phone, server.address, 'member', '1008');
  const { page } = phone;
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await open(page, /^我的积分/);
  await reads(page, /^当前排名：\d+$/);
  await page.getByRole('tab', { name: '支部内排名' }).click();
  await reads(page, '林晓雨');
});

test('changes the e-mail address', async () => {
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  await page.goto('/Mine');
  await open(page, /^个人信息/);
  await open(page, /^电子邮箱/);
  const field = page.getByPlaceholder('请输入...').last();
  assert.equal(await field.inputValue(), 'member@example.com');
  // Without a dot after the @ the address is refused in the page itself. No request may go out,
  // which the list of changes at the end confirms.
  await field.fill('lin@example');
  await press(page, '保存');
  await toast(page, '邮箱格式不正确');

  await field.fill('xiaoyu@example.com');
  // The next save fails once. The field must still hold the typed address afterwards, so that the
  // user can simply press again.
  await dev('rule', { method: 'PUT', path: '/api/user/myself', status: 500, times: 1 });
  await press(page, '保存');
  await toast(page, '500:服务异常，请稍后重试');
  assert.equal(await field.inputValue(), 'xiaoyu@example.com');

  // The answer is held back for 300 ms, so the second click comes while the first save is still
  // under way.
  await dev('rule', { method: 'PUT', path: '/api/user/myself', delay: 300 });
  const save = await button(page, '保存').elementHandle();
  // Both clicks happen within one script run in the page. Two presses by Playwright would leave
  // time between them in which the button could change.
  await save!.evaluate((element: any) => [1, 2].forEach(() => element.click()));
  await reads(page, 'xiaoyu@example.com');
  await field.waitFor({ state: 'detached' });
  // Two changes are expected: the one that failed with 500 and a single one for the double click.
  // The malformed address or a second save would add a third.
  const changes = await sent('/api/user/myself');
  assert.deepEqual(
    changes.filter(({ method }) => method === 'PUT').map(({ body }) => body.email),
    ['xiaoyu@example.com', 'xiaoyu@example.com'],
  );
});

test('reports a problem and reads the answer', async () => {
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  await page.goto('/Mine');
  await open(page, /^问题反馈/);
  await reads(page, '学习视频播放到一半会停住');
  await open(page, '新建反馈');
  await press(page, '提交');
  await toast(page, '名称不能为空');
  await page.getByLabel('问题名称').fill('无法上传会议照片');
  await press(page, /请选择/);
  await press(page, '系统问题');
  await page.getByLabel('问题描述').fill('选择照片后一直显示上传中。');

  // Going back with a filled form asks first, and 取消 must leave the typed text in place.
  await back(page);
  await page.getByRole('dialog', { name: '是否退出' }).getByRole('button', { name: '取消' }).click();
  assert.equal(await page.getByLabel('问题描述').inputValue(), '选择照片后一直显示上传中。');

  await press(page, '提交');
  await toast(page, '提交成功');
  await reads(page, '无法上传会议照片');
  // After a successful submission the form closes without asking whether to leave.
  assert.equal(await page.getByRole('dialog').count(), 0);
  // This waits in real time, not on the page's clock, because the answer is made on the server's
  // side.
  await page.waitForTimeout(3000); // somebody has to answer
  await press(page, /^无法上传会议照片/);
  await reads(page, '解决方案');
  await reads(page, '反馈者：系统管理员');
  await back(page);
  // The row must carry 已反馈 after going back, without the page being loaded anew.
  await press(page, /^无法上传会议照片.*已反馈$/);
});

test('the diagnostics show and copy exchanges without their secrets', async () => {
  await signIn(phone, server.address, 'member', '1008'); // this server takes passwords as typed
  const { page } = phone;
  await page.goto('/Mine');
  await open(page, '设置');
  await open(page, '修改密码');
  await page.getByPlaceholder('填写原密码').fill('Old-Secret-1');
  await page.getByPlaceholder('填写新密码').fill('New-Secret-1');
  await page.getByPlaceholder('再次填写确认').fill('New-Secret-1');
  // The server refuses the wrong old password, which yields an exchange that holds both secrets
  // and also counts as a failure for the last part of the test.
  await press(page, '保存');
  await toast(page, '原密码错误');
  await back(page);
  await open(page, '版本更新');
  // The string is walked character by character, so the strips 1, 2, 3, 3, 2, 1, 1, 2, 3 are
  // pressed in this order. After that the exchanges can be picked.
  for (const strip of '123321123') await page.getByTestId(`strip-${strip}`).click();

  await page.clock.runFor(tapPause);
  await press(page, /^\/api\/user\/password/);
  await press(page, '复制JSON');
  await toast(page, '复制成功');
  const copied = await page.evaluate(() => navigator.clipboard.readText());
  // The names of the fields stay readable and just their values are masked.
  assert.deepEqual(JSON.parse(copied).body, { newPassword: '****', oldPassword: '****' });
  const token = (await page.evaluate(() => localStorage.getItem('token')))!;
  const shown = await page.locator('body').innerText();
  // Four asterisks and the last four characters remain, so a token ending in ab12 reads
  // token:****ab12.
  assert.match(shown, new RegExp(`token:\\*{4}${token.slice(-4)}`));
  // Page text and clipboard are joined to test both at once; the part -Secret-1 is common to the
  // old and the new password.
  assert.doesNotMatch(shown + copied, new RegExp(`-Secret-1|${token}`));

  await press(page, '返回');
  await page.clock.runFor(tapPause);
  await press(page, '点击进入调试');
  await page.getByRole('tab', { name: 'fail message' }).click();
  await reads(page, '"原密码错误"');
  assert.equal(await page.getByText('点击进入调试').count(), 0);
});
