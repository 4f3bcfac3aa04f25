/*
 * Takes party members and their secretary through check-ups: booking, leave, answering, scoring
 * and publishing. The start and end of a check-up are set on the server in seconds from now with
 * dev('checkup'), while the page's clock is moved by hand, so the two have to be kept in step.
 * Several tests open a second list above the current page with openAbove and then go back, to show
 * that the page below kept its state. Since pages below stay in the document, those tests look for
 * what is visible and last.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openPhone, signIn, tapPause, toast } from './browser.ts';
import { back, browser, dev, openByCard, page, phone, server } from './fixture.ts';

/** The last of those that are shown: pages below stay in the document. */
const seen = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).last();

/** Another check-up asks for the user, who opens the list of check-ups above the page that he is at. */
const openAbove = () =>
  openByCard({
    topicCode: 'TOPIC_CODE_DYHZ',
    title: '党员会诊',
    content: '请参加党性体检',
    intro: '{"id":"1"}',
  });

/**
 * Takes the first option of the question shown and of those after it, and stops where no 下一题 is
 * visible. The last question is answered before that check, so the paper is complete when it is
 * handed in. Questions before the current one keep their answers.
 */
const answerAll = async () => {
  for (;;) {
    await page.getByRole('radio').filter({ visible: true }).first().click();
    if (!(await seen('下一题').count())) break;
    await seen('下一题').click();
  }
};

test('a check-up from the booking to its answers, with a paper that is left and taken up again', async () => {
  await signIn(phone, server.address, 'member');
  await dev('checkup', { beginsIn: 60, endsIn: 600 });
  await page.goto('/PartyConsultation');
  await page.getByText('第四季度党性体检').click();
  await page.getByText('体检未开始，不能进行自己查').waitFor();
  // The server's start moves into the past, and the page's clock then runs past the 60 seconds
  // that were set at first.
  await dev('checkup', { beginsIn: -1 });
  await page.clock.runFor(62_000);
  await page.getByText('暂无得分，请前往自己查').click();
  await page.getByText('A. 始终做到').click();
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.getByText('稍后可以继续答题').waitFor();
  await page.getByText('确定', { exact: true }).click();
  await page.goto('/PartyConsultation'); // the app begins anew
  await page.getByText('第四季度党性体检').click();
  await page.getByText('暂无得分，请前往自己查').click();
  // The page was loaded anew, so the tick can't come from its memory: the answer was stored when
  // the paper was left.
  assert.equal(await page.getByRole('radio', { name: 'A. 始终做到' }).getAttribute('aria-checked'), 'true');
  await answerAll();
  await page.getByText('提 交').click();
  await page.getByText('确定', { exact: true }).click();
  await page.getByText('已完成，得分100').waitFor();
});

test('what the secretary books stands in the member’s list, and goes from it; scores with a red line; results are published', async () => {
  // Moves the clock of the very page that was tapped. There are two phones in this test, and the
  // secretary's is the default.
  const tap = async (name: string, on = page) => {
    await on.getByRole('button', { name }).last().click();
    await on.clock.runFor(tapPause);
  };
  await signIn(phone, server.address, 'secretary');
  // With a fixed morning time, the 11 o'clock that is picked as the end below still lies ahead,
  // whenever the test runs.
  await page.clock.setSystemTime('2030-03-05T10:30:00');
  await page.goto('/PhysicalAppointment');
  await tap('我要预约');
  await page.getByPlaceholder('请输入').fill('新年党性体检');
  await tap('人员清单');
  await tap('未选择 林晓雨');
  await tap('未选择 周启明');
  await tap('完成');
  await tap('开始时间');
  await tap('确定');
  await tap('结束时间');
  await page.getByText('11时').click();
  await tap('确定');
  await tap('预约');

  const member = await openPhone(browser, server.address, { clock: true });
  await signIn(member, server.address, 'member');
  // Looked up anew at each use, so it serves for the booked state and, after the list is loaded
  // again, for the cancelled one.
  const booked = member.page.getByRole('button', { name: '新年党性体检' });
  await member.page.goto('/PartyConsultation');
  await booked.getByText('预约中').waitFor();
  await tap('新年党性体检', member.page);
  await tap('请假', member.page);
  const reason = member.page.getByLabel('请假理由');
  await reason.fill('当天值班');
  await tap('确定', member.page);
  // The form has to be gone first, so that the words found next are those on the page.
  await reason.waitFor({ state: 'detached' });
  await member.page.getByText('当天值班').waitFor();
  await tap('新年党性体检');
  await tap('取消预约');
  await page.getByLabel('请填写取消理由').fill('当天另有安排');
  await tap('确定');
  await page.getByText('已取消').last().waitFor();
  await member.page.goto('/PartyConsultation');
  await booked.getByText('已取消').waitFor();
  await member.close();

  await tap('返回');
  await page.getByRole('tab', { name: '组织综评' }).click();
  await tap('年度党性体检');
  await tap('周启明');
  await tap('提交');
  await toast(page, '所有分数都必填，请检查');
  // An empty score was refused just before. One tap on 增加 turns it into 0, and 0 is a score that
  // can be submitted.
  await tap('增加');
  await tap('提交');
  await page.getByRole('button', { name: '周启明' }).getByText('0分').waitFor();
  await tap('返回');
  await page.getByRole('tab', { name: '公示审批' }).click();
  await tap('主题教育专项体检');
  await tap('公示');
  await page.getByRole('button', { name: '主题教育专项体检' }).getByText('公示中').waitFor();
});

test('a check-up and its paper stay as they were while another is opened above them', async () => {
  await signIn(phone, server.address, 'member');
  await dev('checkup', { beginsIn: -60, endsIn: 6000 });
  await page.goto('/PartyConsultation');
  await seen('年度党性体检').click();
  await seen('暂无得分，请前往自己查').click();
  await seen('B. 基本做到').click();
  await seen('下一题').click();

  await openAbove();
  await seen('第四季度党性体检').click();
  await seen('暂无得分，请前往自己查').click();
  await answerAll();
  await seen('提 交').click();
  await seen('确定').click();
  await seen('已完成，得分100').waitFor();
  // The first back leaves the other check-up, the second the list that openAbove put over the
  // paper.
  await back();
  await back();

  await seen('上一题').click();
  assert.equal(await page.getByRole('radio', { name: 'B. 基本做到' }).getAttribute('aria-checked'), 'true');
  // On to the second question before the rest is answered: starting at the first, answerAll would
  // replace the B by an A.
  await seen('下一题').click();
  await answerAll();
  await seen('提 交').click();
  await seen('确定').click();
  // All A gave 100 above. The single B makes the difference of 2.5, so it was kept and sent.
  await seen('已完成，得分97.5').waitFor();
});

test('published results stay as they were while others are opened above them', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/PartyConsultation');
  await page.getByRole('tab', { name: '体检公示' }).click();
  await seen('半年党性体检').click();
  const results = () => seen(/分$/).locator('../..').innerText();
  await seen(/分$/).waitFor();
  const first = await results();
  await openAbove();
  await page.getByRole('tab', { name: '体检公示' }).last().click();
  await seen('换届前党性体检').click();
  await seen(/分$/).waitFor();
  // The two results must differ, or the comparison at the end would prove nothing.
  assert.notEqual(await results(), first);
  await back();
  await back();
  assert.equal(await results(), first);
});

test('a paper whose time runs out under another page goes in and closes alone', async () => {
  await signIn(phone, server.address, 'member');
  // Taken before the server is told of the 120 seconds, so this moment is never later than the
  // server's end by the same clock.
  const end = Date.now() + 120_000;
  await dev('checkup', { beginsIn: -60, endsIn: 120 });
  await page.goto('/PartyConsultation');
  await seen('第四季度党性体检').click();
  await seen('暂无得分，请前往自己查').click();
  await seen('A. 始终做到').click();
  await openAbove();
  await seen('半年党性体检').waitFor(); // or the time for its reply would be over, too
  // Real time already spent is taken off: if the steps so far took 5 seconds, the page's clock
  // runs 121 seconds, which is 6 past the end.
  await page.clock.runFor(end + 6000 - Date.now()); // no further, or the time for the paper's reply would be over
  await toast(page, '提交成功');
  await seen('半年党性体检').waitFor();
  // One back is enough, since the paper under the list has closed itself and the check-up comes
  // next.
  await back();
  // Only one question was answered, and 16.67 is a sixth of 100: what was ticked counts although
  // nobody handed the paper in.
  await seen('已完成，得分16.67').waitFor();
});
