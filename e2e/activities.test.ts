// An activity from the call to the answer on somebody's leave, between two phones.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { openPhone, signIn, tapPause, toast } from './browser.ts';
import { browser, log, openByCard, phone, server, soon } from './fixture.ts';

async function tap(page: Page, name: string): Promise<void> {
  const target = page
    .getByLabel(name, { exact: true })
    .or(page.getByText(name, { exact: true }))
    .last();
  await target.waitFor();
  await page.clock.runFor(tapPause);
  await target.click();
}
const goBack = (page: Page) => page.evaluate(() => (window as any).phone.pressBack());

test('a secretary calls an activity, a member asks for leave and reads why it was refused', async () => {
  await signIn(phone, server.address, 'secretary');
  const { page: secretary } = phone;
  await secretary.goto('/ActivityPage?type=ZTDR');
  await tap(secretary, '新建活动');
  await secretary.getByLabel('活动名称').fill('整理社区图书角');
  await tap(secretary, '活动类型');
  await tap(secretary, '普通活动');
  const cover = secretary.getByRole('button', { name: '选择封面' });
  const isInView = (field: Element) => field.getBoundingClientRect().bottom <= innerHeight;
  await soon(async () => assert.equal(await cover.evaluate(isInView), false)); // what this server offers comes late
  await tap(secretary, '发布');
  await toast(secretary, '请选择封面');
  await secretary.waitForFunction(isInView, (await cover.elementHandle())!);
  await tap(secretary, '选择封面');
  await tap(secretary, '封面库选择');
  await tap(secretary, '封面1');
  await tap(secretary, '参与人员');
  await tap(secretary, '按组织选');
  const branch = secretary.getByRole('checkbox', { name: '软件研发党支部' });
  await branch.waitFor();
  await secretary.clock.runFor(tapPause);
  await branch.click();
  await tap(secretary, '完成');
  await secretary.getByText('按人员选').waitFor();
  await tap(secretary, '完成');
  await secretary.getByText('软件研发党支部...').waitFor();
  await tap(secretary, '发布');
  await toast(secretary, '发布成功！');
  await secretary.clock.runFor(1000);

  const other = await openPhone(browser, server.address, { clock: true });
  await signIn(other, server.address, 'member');
  const { page: member } = other;
  await member.goto('/ActivityPage?type=ZTDR');
  await tap(member, '整理社区图书角');
  await member.getByText('发起人', { exact: true }).waitFor();
  await tap(member, '操作');
  await tap(member, '我要请假');
  await member.getByLabel('请假理由').fill('当天值班');
  await tap(member, '请假');
  await member.getByText('请假审批中').waitFor();

  await tap(secretary, '整理社区图书角');
  await tap(secretary, '请假人员');
  await tap(secretary, '请假理由：当天值班');
  await tap(secretary, '驳回');
  await secretary.getByLabel('驳回理由').fill('可以线上参加');
  await tap(secretary, '确定');
  await secretary.getByText('已驳回').waitFor();
  await goBack(secretary);
  await secretary.getByText('驳回', { exact: true }).waitFor();

  await goBack(member);
  await tap(member, '整理社区图书角');
  await member.getByText('可以线上参加').waitFor();
  await other.close();

  const heard = await log();
  const sent = (method: string, path: string) =>
    heard.filter((call) => call.method === method && call.path.endsWith(path)).length;
  assert.deepEqual(
    [sent('POST', '/amActivity/add'), sent('POST', '/amLeave/addLeave'), sent('PUT', '/leave/deal')],
    [1, 1, 1],
  );
});

test('leave goes to the activity that it was asked from, whatever a card has opened meanwhile', async () => {
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  await page.goto('/V20ActivityDetail?id=activity-5');
  await page.getByText('年度工作通报（直播）', { exact: true }).waitFor();
  await tap(page, '操作');
  await tap(page, '我要请假');
  await page.getByLabel('请假理由').fill('当天出差');
  const intro = '{"id":"activity-2"}';
  await openByCard({ topicCode: 'TOPIC_CODE_ZTDR', title: '主题党日', content: '请准时参加', intro });
  await page.getByText('支部党员大会', { exact: true }).waitFor();
  await goBack(page);
  assert.equal(await page.getByLabel('请假理由').inputValue(), '当天出差');
  await tap(page, '请假');
  await page.getByText('请假审批中').waitFor();
  assert.ok(await page.getByText('年度工作通报（直播）', { exact: true }).isVisible());
  const asked = (await log()).filter(({ path }) => path.endsWith('/amLeave/addLeave'));
  assert.deepEqual(
    asked.map(({ body }) => body),
    [{ activityId: 'activity-5', reason: '当天出差' }],
  );
});

test('an organiser who signs in on the list of participants is present on the page below', async () => {
  await signIn(phone, server.address, 'secretary');
  const { page } = phone;
  await page.goto('/V20ActivityDetail?id=activity-7');
  await tap(page, '参会人员');
  await tap(page, '软件研发党支部');
  await tap(page, '签到');
  await tap(page, '确定');
  await toast(page, '签到成功!');
  await goBack(page);
  await page.getByText('参会人员列表').waitFor({ state: 'detached' });
  await page.getByText('已签到', { exact: true }).waitFor();
});
