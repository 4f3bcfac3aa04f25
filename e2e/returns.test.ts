// Back on a page that lay under others: it is as it was, and what was done above it shows.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { signIn, toast } from './browser.ts';
import { back, button, dev, log, openByCard, page, phone, server, soon, tap } from './fixture.ts';

/** The last of those that are shown: pages below stay in the document. */
const seen = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).last();

/** Something else asks for the user, who opens it above the page that he is at. */
const openAbove = (topicCode: string, id: string) =>
  openByCard({ topicCode, title: '新的待办', content: '请及时处理', intro: JSON.stringify({ id }) });

/**
 * Reads the server's log, so it tells what really arrived. Only the end of the path is compared,
 * so a longer path that goes on after it isn't counted.
 */
const asked = async (method: string, path: string) =>
  (await log()).filter((entry) => entry.method === method && entry.path.endsWith(path));

test('an exam stays as it was while another one is opened above it', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/StudyExamTransitionPage?id=exam-1');
  await button('开始答题').waitFor();
  // A function, since it is read three times: before, above and after. The last visible one
  // belongs to the page on top.
  const facts = () =>
    page
      .getByLabel(/^考试题数/)
      .filter({ visible: true })
      .last()
      .innerText();
  const first = [await seen(/^\d{4}-\d\d-\d\d/).innerText(), await facts()];
  await openAbove('EXAM', 'exam-3');
  await button('开始答题').waitFor();
  // The other exam must look different, or finding the first one's facts again would prove
  // nothing.
  assert.notDeepEqual([await seen(/^\d{4}-\d\d-\d\d/).innerText(), await facts()], first);
  await back();
  assert.deepEqual([await seen(/^\d{4}-\d\d-\d\d/).innerText(), await facts()], first);
  // One request for each exam, so going back showed what was kept and asked for nothing.
  assert.equal((await asked('GET', '/api/es/exam')).length, 2);
});

/** Later votes have the same names and a number. */
const canteen = /^职工食堂满意度调查 *[\d发]/;
/**
 * After the name and any spaces a digit or 发 must follow, so a vote whose name goes on in another
 * way isn't taken for this one.
 */
const plants = /^办公区绿植选择 *[\d发]/;

test('two votes above each other are answered each for itself, and then stand as answered in the list', async () => {
  await signIn(phone, server.address, 'member', '1008');
  await page.goto('/Questionnaire');
  await tap(canteen);
  // Only the first of three questions is answered before the other vote covers this one.
  await seen('C. 一般').click();
  await tap('下一题');

  await openAbove('VOTE', 'vote-2');
  for (const choice of ['A. 非常满意', 'B. 时间', 'A. 愿意']) {
    await seen(choice).click();
    // One pattern for both labels, as the last question has 提 交 where the others have 下一题.
    await button(/^(下一题|提 交)$/).click();
  }
  await toast(page, '提交成功');
  // The upper vote has to be gone before 上一题 is tapped, or the tap could still meet its page.
  await page.getByText('A. 愿意').waitFor({ state: 'detached' });

  await tap('上一题');
  // The C was chosen before the other vote was opened. The A given to the same question there must
  // not have replaced it.
  assert.equal(await page.getByRole('radio', { name: 'C. 一般' }).getAttribute('aria-checked'), 'true');
  for (const choice of ['C. 一般', 'D. 组织形式', 'B. 暂不参与']) {
    await seen(choice).click();
    await button(/^(下一题|提 交)$/).click();
  }
  await toast(page, '提交成功');
  for (const name of [canteen, plants]) await button(name).getByText('已参与').waitFor();
  const sent = await asked('POST', '/questionnaire/result/add');
  // In the order of sending, so the upper vote comes first. The inner join puts together the keys
  // of one question, the outer one the questions: A, B, A becomes "ABA". Any mixing of the two
  // votes would show in these letters.
  assert.deepEqual(
    sent.map(({ body }) => [body.questionnaireId, body.itemResultList.map(({ keys }: any) => keys.join('')).join('')]),
    [
      ['vote-2', 'ABA'],
      ['vote-1', 'CDB'],
    ],
  );
});

test('a vote that was answered on the page of the customer stands as answered in the list', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/Questionnaire');
  await tap(canteen);
  const form = page.frameLocator('iframe');
  // The labels are matched in part, so several options can contain the same words, and the first
  // of them is ticked.
  for (const option of ['非常满意', '内容', '愿意']) await form.getByLabel(option, { exact: false }).first().check();
  await form.getByRole('button', { name: '提交' }).click();
  await form.getByText('感谢您的参与').waitFor();
  await back();
  await button(canteen).getByText('已参与').waitFor();
  // Two reads in all: one when the list opened, and one after the return, which brings the new
  // state.
  assert.equal((await asked('GET', '/api/poll/userRecord/current')).length, 2);
});

test('an announcement stays as it was while another one is opened above it', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/NotificationNoticeListPage');
  const text = (words: string) => page.frameLocator('iframe').last().getByText(words);
  await tap(/^关于调整党群服务中心开放时间的通知/);
  // Without last() the locator accepts a single iframe only. Used again after the return, it
  // therefore also requires that the upper announcement's frame has gone.
  await page.frameLocator('iframe').getByText('周末照常开放').waitFor();
  await openAbove('TOPIC_CODE_DAILY_TZGG', 'notice-6');
  await text('请于每月二十五日前').waitFor();
  await back();
  await page.frameLocator('iframe').getByText('周末照常开放').waitFor();
  // The first announcement was fetched once, so the return didn't load it again.
  assert.equal((await asked('GET', '/tzgg/notice-3')).length, 1);
});

test('an activity stays as it was when it is opened above itself and does not come', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/V20ActivityDetail?id=activity-5');
  const name = page.getByText('年度工作通报（直播）', { exact: true });
  await name.waitFor();
  // The request for leave is opened first, so that the activity already has something of its own
  // above it when the card comes.
  await tap('操作');
  await seen('我要请假').click();
  await page.getByLabel('请假理由').waitFor();
  const rule = { method: 'GET', path: '/api/amActivity/detail/activity-5' };
  // Opening the card asks for the same detail twice. This rule lets one request through, and the
  // one after it meets the status 500 below.
  await dev('rule', { ...rule, delay: 0, times: 1 }); // says which page fits
  await dev('rule', { ...rule, status: 500 });
  await openAbove('TOPIC_CODE_ZTDR', 'activity-5');
  await toast(page, '服务异常');
  await back();
  await back();
  // isVisible() doesn't wait, so the name must be there at once after the two returns.
  assert.ok(await name.isVisible());
});

test('what was commented and withdrawn shows in the lists below', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/');
  await page.getByRole('tab', { name: '资讯' }).click();
  await page.getByRole('tab', { name: '社区生活' }).waitFor(); // the home page recommends some of them too
  const title = /青年党员走进车间/;
  // Takes the digits directly before the label: "3人评论" gives 3.
  const count = async () => Number(/(\d+)人评论/.exec(await button(title).innerText())![1]);
  const before = await count();
  await tap(title);
  await tap('写评论');
  await page.getByPlaceholder('写评论').fill('已转给支部的同事');
  await tap('评论');
  await toast(page, '发布成功！');
  await back();
  // The list below has not been opened anew, so the extra comment must have reached it while it
  // was covered.
  await soon(async () => assert.equal(await count(), before + 1));

  await page.goto('/MyCommentListPage');
  await tap(/已转给支部的同事/);
  await page.getByRole('button', { name: '删除', exact: true }).filter({ visible: true }).first().click();
  // The dialog's button has the same name as the one on the page, so the search is limited to the
  // dialog.
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).click();
  await toast(page, '删除成功！');
  await back();
  await page.getByText('已转给支部的同事').waitFor({ state: 'detached' });
  // Counted only after the withdrawn comment has left the list, so the reading that followed the
  // deletion is included.
  const lists = (await asked('GET', '/discuss/my')).length;
  await tap(/管用/);
  await back();
  // Time for a needless reading to set out, or the comparison would pass too early.
  await page.clock.runFor(1000);
  assert.equal((await asked('GET', '/discuss/my')).length, lists); // nothing was changed
});

test('a volunteer service stands among what one has enrolled for', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/VolunteerServiceDetail?id=volunteer-1');
  await tap('立即报名');
  await toast(page, '报名成功');
  await page.goto('/MyActivity');
  await page.getByRole('tab', { name: '自主报名' }).click();
  const service = button(/周末社区图书角整理/);
  await service.waitFor();
});

test('how far a book was read shows in the records, also when the server hears of it late', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/MyStudy');
  const record = button(/^青石巷纪事/);
  await record.getByText('3.5%').waitFor();
  await record.click();
  await button('目录').click();
  // The last chapter in the contents lies far from the 3.5% recorded so far, so the new place
  // can't be confused with the old one.
  await page
    .getByText(/^第\d+章/)
    .last()
    .click();
  // The reader shows two decimals, so the 3.5% of the record stands here as 3.50%.
  await page.getByText('3.50%').waitFor({ state: 'detached' });
  const reached = await seen(/^(?!0\.00)[\d.]+%$/).innerText(); // 0 until the place is known
  // The update is held back for 1.5 seconds of real time, which the page's clock doesn't shorten.
  // The return below thus comes before the server knows the new place, and the record must still
  // end up showing it.
  await page.route('**/learnMystudy/update', async (route) => {
    await setTimeout(1500);
    await route.continue();
  });
  await back();
  await record.getByText(reached).waitFor();
});
