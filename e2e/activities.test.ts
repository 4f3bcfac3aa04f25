// Activities and meetings, from the call to what is said of them afterwards, by those who call them and those who come.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { openPhone, signIn, tapPause, toast } from './browser.ts';
import { browser, dev, log, openByCard, phone, server, soon } from './fixture.ts';

/**
 * Finds a target by its label or its text, and takes the last match in the document. It waits for
 * the target before it moves the page's clock, so that the pause passes with the target already
 * there.
 */
async function tap(page: Page, name: string | RegExp): Promise<void> {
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
  // The rule is in place before the form opens, so the form's first question about video already
  // gets this answer.
  await dev('rule', { path: '/api/app/video/toggle', body: { success: true, data: { provider: 'xylink' } } });
  const { page: secretary } = phone;
  await secretary.goto('/ActivityPage?type=ZTDR');
  await tap(secretary, '新建活动');
  await secretary.getByLabel('活动名称').fill('整理社区图书角');
  await tap(secretary, '活动类型');
  await tap(secretary, '视频会议');
  const cover = secretary.getByRole('button', { name: '选择封面' });
  // Runs inside the page and compares the lower edge with the height of the window. A field that
  // lies further down gives false.
  const isInView = (field: Element) => field.getBoundingClientRect().bottom <= innerHeight;
  // The field has to be out of view first, or the check after the failed attempt would prove
  // nothing about scrolling.
  await soon(async () => assert.equal(await cover.evaluate(isInView), false)); // what this server offers comes late
  // Publishing without a cover must show the message and also bring the missing field into view.
  await tap(secretary, '发布');
  await toast(secretary, '请选择封面');
  await secretary.waitForFunction(isInView, (await cover.elementHandle())!);
  await tap(secretary, '选择封面');
  await tap(secretary, '封面库选择');
  await tap(secretary, '封面1');
  await tap(secretary, '选择议题');
  await tap(secretary, '主题党日议题：志愿服务安排');
  await tap(secretary, '活动标签');
  await tap(secretary, '基层治理');
  await tap(secretary, '红色资源');
  await tap(secretary, '完成');
  await tap(secretary, '与会设备');
  await tap(secretary, '机关党总支');
  await tap(secretary, '财务部党支部');
  await tap(secretary, '财务部1号会议终端');
  await tap(secretary, '完成');
  // The name of the device, 财务部1号会议终端, is cut after six characters.
  await secretary.getByText('财务部1号会...等').waitFor();
  await tap(secretary, '参与人员');
  await tap(secretary, '按组织选');
  // Looked up by its role, as the name of the branch can also stand as plain text. `tap` doesn't
  // do this, so the pause is made by hand.
  const branch = secretary.getByRole('checkbox', { name: '软件研发党支部' });
  await branch.waitFor();
  await secretary.clock.runFor(tapPause);
  await branch.click();
  // Choosing has two levels: this 完成 leads back to the choice of ways, and the second one to the
  // form.
  await tap(secretary, '完成');
  await secretary.getByText('按人员选').waitFor();
  await tap(secretary, '完成');
  await secretary.getByText('软件研发党支部...').waitFor();
  await tap(secretary, '发布');
  await toast(secretary, '发布成功！');
  await secretary.clock.runFor(1000);

  // The member gets a phone of their own, so the secretary's page stays where it is and both sides
  // go on in turn. It has to be closed at the end of the test.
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
  // Back on the list, the exact text 驳回 is awaited. The 已驳回 of the page just left doesn't match
  // it.
  await goBack(secretary);
  await secretary.getByText('驳回', { exact: true }).waitFor();

  // The member leaves the activity and opens it again, and then the reason for the refusal must be
  // there.
  await goBack(member);
  await tap(member, '整理社区图书角');
  await member.getByText('可以线上参加').waitFor();
  await other.close();

  const heard = await log();
  const { issueList, labelList, orgDeviceQOS } = heard.find(({ path }) => path.endsWith('/amActivity/add'))!.body;
  // The ids belong to what was tapped above: one topic, two labels in the order of the taps, and
  // the device.
  assert.deepEqual([issueList, labelList, orgDeviceQOS[0].id], [['issue-39'], ['label-4', 'label-5'], 'device-3-1']);
  const sent = (method: string, path: string) =>
    heard.filter((call) => call.method === method && call.path.endsWith(path)).length;
  // One call of each kind. The first tap on 发布, without a cover, must not have sent anything, and
  // no tap may count twice.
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
  // The card carries its target as a JSON text, here an activity other than the one whose leave is
  // being written.
  const intro = '{"id":"activity-2"}';
  await openByCard({ topicCode: 'TOPIC_CODE_ZTDR', title: '主题党日', content: '请准时参加', intro });
  await page.getByText('支部党员大会', { exact: true }).waitFor();
  // Going back from the card's activity must reveal the form with its text still in it.
  await goBack(page);
  assert.equal(await page.getByLabel('请假理由').inputValue(), '当天出差');
  await tap(page, '请假');
  await page.getByText('请假审批中').waitFor();
  assert.ok(await page.getByText('年度工作通报（直播）', { exact: true }).isVisible());
  const asked = (await log()).filter(({ path }) => path.endsWith('/amLeave/addLeave'));
  // The whole list is compared, so there must be exactly one request, and it must name activity-5
  // and not the activity-2 opened in between.
  assert.deepEqual(
    asked.map(({ body }) => body),
    [{ activityId: 'activity-5', reason: '当天出差' }],
  );
});

test('an organiser signs in on the list of participants, which is known on the page below, and adds somebody', async () => {
  await signIn(phone, server.address, 'secretary');
  const { page } = phone;
  await page.goto('/V20ActivityDetail?id=activity-7');
  await tap(page, '参会人员');
  await tap(page, '软件研发党支部');
  await tap(page, '签到');
  await tap(page, '确定');
  await toast(page, '签到成功!');
  await tap(page, '添加人员');
  await tap(page, '按人员选');
  await tap(page, '程婉清');
  // This closes the choice of persons and the next 完成 the choice of ways, which is what saves the
  // change.
  await tap(page, '完成');
  await page.getByText('按群组选').waitFor();
  await tap(page, '完成');
  await toast(page, '修改成功');
  await page.getByText('综合办公室党支部').waitFor();
  await goBack(page);
  // The list has to be gone before 已签到 is looked for, so that the words are found on the
  // activity's own page and not on the list.
  await page.getByText('参会人员列表').waitFor({ state: 'detached' });
  await page.getByText('已签到', { exact: true }).waitFor();
});

test('of an activity that is over the organiser grants leave, adds photos, and publishes and shares its summary', async () => {
  await signIn(phone, server.address, 'secretary');
  const { page } = phone;
  await page.goto('/LeaveDetail?id=leave-1');
  await tap(page, '通过');
  await page.getByLabel('通过审批').fill('注意补课');
  await tap(page, '确定');
  // The old state must disappear before the new one is checked.
  await page.getByText('待审批').waitFor({ state: 'detached' });
  await page.getByText('通过', { exact: true }).waitFor();

  await page.goto('/V20ActivityDetail?id=activity-4');
  await tap(page, '活动相册');
  // The wait for the file chooser and the tap start together, because the tap is what opens it.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap(page, '从手机相册选择')]);
  await chooser.setFiles('src/images/logo.png');
  await tap(page, '上传');
  await page.getByText('上传', { exact: true }).waitFor({ state: 'detached' });
  await goBack(page);
  await page.getByLabel('照片6', { exact: true }).first().waitFor();
  // A bracket follows the title, so the pattern leaves open what stands in it and fits both before
  // and after publishing.
  await tap(page, /^活动总结\(/);
  const text = page.getByPlaceholder('最多可输入3000个字符');
  await text.fill('大家谈了学习体会');
  await tap(page, '发布');
  // The field is awaited to go first, as the text typed into it is what the next line looks for on
  // the page.
  await text.waitFor({ state: 'detached' });
  await page.getByText('大家谈了学习体会').waitFor();
  await tap(page, /^活动总结\(/);
  await tap(page, '分享');
  await tap(page, '确定');
  await toast(page, '分享成功');
});

test('a participant signs in by code and writes what he has learnt, and by his face once it is registered', async () => {
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  await page.goto('/V20ActivityDetail?id=activity-1');
  await tap(page, '签到');
  await tap(page, '扫码签到');
  // The content of a code can be typed in place of a scan. Its uuid is the activity that was
  // opened above.
  await page.getByPlaceholder('也可以输入码的内容').fill('{"type":"amSweepSignin","uuid":"activity-1"}');
  await tap(page, '识别');
  await tap(page, '查看活动详情');
  await page.getByText('已签到', { exact: true }).waitFor();
  await tap(page, '活动心得');
  await tap(page, '写心得');
  await page.getByPlaceholder('写心得').fill('大家一起动手，园区更整洁了');
  await tap(page, '发布');
  await toast(page, '发布成功！');
  await page.getByText('大家一起动手，园区更整洁了').waitFor();

  // The face has to be registered before the scanner page can sign in by it, so the order of these
  // two visits matters.
  await page.goto('/FaceCollect');
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap(page, '采集')]);
  await chooser.setFiles('src/images/logo.png');
  await toast(page, '采集人脸图像完成');
  await page.goto('/FaceScannerView?id=activity-7');
  // The scanner page is given six seconds on the page's own clock, without real waiting.
  await page.clock.runFor(6000);
  await toast(page, '签到成功');
});

test('a meeting is called with people and devices, and amended', async () => {
  await signIn(phone, server.address, 'secretary');
  const { page } = phone;
  await page.goto('/CallMeetAddPage');
  await page.getByLabel('会议名称').fill('支部例会');
  await tap(page, '互动人员');
  await tap(page, '按人员选择');
  await tap(page, '陈一帆');
  await tap(page, '完成');
  await tap(page, '完成');
  await tap(page, '互动设备');
  await tap(page, '按设备选择');
  // Bound to the end of the label, so words that stand before the device's name don't matter.
  await tap(page, /软件研发2号会议终端$/);
  await tap(page, '完成');
  await tap(page, '完成');
  await tap(page, '发布');
  await toast(page, '发布成功！');

  await page.goto('/CallMeetListPage');
  await tap(page, '支部例会');
  await tap(page, '更多');
  await tap(page, '会议修改');
  await page.getByLabel('会议名称').fill('支部例会（改到线上）');
  await tap(page, '发布');
  await toast(page, '发布成功！');
  await page.getByText('支部例会（改到线上）').waitFor();
  // The amended meeting must keep its device, again shown with six characters of its name and the
  // number of devices.
  await page.getByText('软件研发2号...等1设备参加').waitFor();
  // The person chosen at the start must also still be there, although the amendment changed just
  // the name.
  await tap(page, '互动人员');
  await page.getByText('陈一帆', { exact: true }).waitFor();
});
