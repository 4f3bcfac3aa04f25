/*
 * Drives the task pages in a browser, first as the secretary who writes, publishes and evaluates a
 * task, then as a member who hands in a part of one, and last as someone who moves between pages
 * that lie above each other. The tests go by what the screen says and, where it can't tell, by the
 * server's log of requests: what was sent, and how often tasks were asked for. Page, phone and
 * server come from the fixture, and each test begins by signing in. Rules given to the server make
 * requests fail and work again on the way.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, tapPause, toast } from './browser.ts';
import { dev, log, openByCard, page, phone, quiet, server } from './fixture.ts';

/**
 * Takes the last match, as the same words may also stand on a page below. The pause comes after
 * the click and passes on the page's clock, so that the next tap isn't taken for a part of this
 * one.
 */
const tap = async (text: string) => {
  await page.getByText(text, { exact: true }).last().click();
  await page.clock.runFor(tapPause);
};
const goBack = async () => {
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.clock.runFor(tapPause);
};

test('a task from its draft to the evaluation', async () => {
  await signIn(phone, server.address, 'secretary');
  await page.goto('/TaskManagementList');
  await page.getByRole('button', { name: '新增任务' }).click();
  await page.getByPlaceholder('请输入', { exact: true }).fill('整理图书角');
  // Tried twice too early on purpose: the missing type is named first, then the missing date.
  await tap('发布任务');
  await toast(page, '任务类型不能为空');
  await tap('任务类型');
  await tap('日常工作');
  await tap('发布任务');
  await toast(page, '请选择截止时间');
  await tap('截止日期');
  await tap('确定');
  await tap('任务标签');
  await tap('基层治理');
  await tap('完成');
  await tap('参与人');
  await tap('按人员选');
  await tap('林晓雨');
  // Twice, because the list of people lies above the page of the participants, and each is closed
  // by a button of its own.
  await tap('完成');
  await tap('完成');
  await tap('抄给谁');
  await tap('按人员选择');
  await tap('陈一帆');
  await tap('完成');
  await tap('完成');
  await tap('附件');
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('添加附件').click()]);
  await chooser.setFiles('src/images/logo.png');
  await tap('保存');
  await tap('表格模板');
  await tap('走访慰问登记表');
  await tap('完成');
  // two thumbs at once: it is written once, as what was pressed first
  const [save, publish] = ['保存', '发布任务'].map((name) => page.getByRole('button', { name, exact: true }));
  // Both clicks happen within one call in the page, with nothing in between. Two clicks from out
  // here would leave it time to lock the second button.
  await save!.evaluate(
    (first: HTMLElement, second) => [first, second as HTMLElement].forEach((button) => button.click()),
    await publish!.elementHandle(),
  );
  await toast(page, '保存成功');
  // who leaves a saved draft isn't asked, and finds it again
  await goBack();
  await tap('整理图书角');
  for (const chosen of ['基层治理', '1位人员等', '陈一帆', '1个附件', '走访慰问登记表']) {
    await page.getByText(chosen, { exact: true }).last().waitFor();
  }
  await tap('发布任务');
  await toast(page, '发布成功');
  // Picks the requests that carry a whole task. The first must be the draft and the second the
  // published one; had the double press written twice, a further request would stand in second
  // place and the comparison below would fail.
  const [drafted, published] = (await log()).flatMap(({ body }) => (body?.userSelect ? [body] : []));
  // Apart from the flag nothing may differ, so opening the draft again lost none of the choices.
  assert.deepEqual(published, { ...drafted, draft: false });
  await page.clock.runFor(tapPause); // the button says something else since
  await tap('完成任务');
  await toast(page, '已完成');
  await tap('评价');
  await page.getByText('请选择').filter({ visible: true }).first().click();
  await tap('良好');
  await page.getByPlaceholder('请输入').fill('摆放整齐');
  await tap('确定');
  await toast(page, '评价成功');
  await page.getByText('评价:良好 奖励:增加2分').waitFor();
});

test('a participant fills in rows of the form and hands in his part', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/TaskManagementDetail?id=task-1');
  await tap('1个表格');
  await tap('按表单添加数据');
  const [name, count, missing] = [0, 1, 2].map((place) => page.getByRole('textbox').nth(place)) as [any, any, any];
  await name.fill('五月主题党日');
  // A number in words, to be refused by the form. Afterwards only this field is filled anew, so
  // the others must have been kept.
  await count.fill('三十');
  await missing.fill('无');
  await tap('活动日期');
  await tap('确定');
  await tap('保存');
  await toast(page, '参加人数格式错误，需为数字');
  await count.fill('30');
  await tap('保存');
  await toast(page, '保存成功');
  await goBack();
  await page.getByText('五月主题党日').waitFor();
  await goBack();
  // There was 1 before, so the row that was added is counted without loading the page again.
  await page.getByText('2个表格').waitFor();
  await tap('提交');
  await toast(page, '提交成功');
  assert.equal(await page.getByText('参与人(3/7已完成)').count(), 1);
});

test('a draft keeps what was typed while other pages lie above it, and an open task is loaded once', async () => {
  await signIn(phone, server.address, 'secretary');
  // Counts since the log began. The test therefore compares two counts and never relies on a fixed
  // number.
  const asked = async () => (await log()).filter(({ path }) => path.startsWith('/api/task/')).length;
  await page.goto('/TaskManagementList');
  await tap('组织新党员参观展览馆');
  const name = page.getByPlaceholder('请输入', { exact: true }).last();
  await name.fill('参观城市展览馆');
  // Requests still under way would otherwise be counted later and look like new ones.
  await quiet();
  const drafted = await asked();
  // Puts another page above the draft, the way a card that was sent to the user opens it.
  await openByCard(
    { topicCode: 'TOPIC_CODE_ZTDR', title: '党日', content: '', intro: '{"id":"activity-1"}' },
    'secretary',
  );
  await dev('rule', { path: '/api/task/*', status: 0 }); // the connection breaks meanwhile
  await goBack();
  assert.equal(await name.inputValue(), '参观城市展览馆');
  // Ten seconds on the page's clock give a load or a save by timer the chance to show up in the
  // count.
  await page.clock.runFor(10_000);
  assert.equal(await asked(), drafted);
  // The same path without a status lifts the break, so that saving works again.
  await dev('rule', { path: '/api/task/*' });
  await tap('保存');
  await toast(page, '保存成功');
  await goBack();
  await page.getByText('参观城市展览馆', { exact: true }).waitFor();

  // Only the start of the title is given. The locator looks anew at each use, so it also serves
  // for the return at the end.
  const first = page
    .getByText(/^整理支部上半年活动台账/)
    .filter({ visible: true })
    .last();
  await first.click();
  await tap('子任务1');
  await quiet();
  // Taken with the task and its first subtask both open; neither may ask again while they just lie
  // there.
  const both = await asked();
  await page.clock.runFor(10_000);
  assert.equal(await asked(), both);
  await goBack();
  await tap('子任务2');
  await page.getByText('补拍五月活动的照片').last().waitFor();
  await goBack();
  await first.waitFor();
});
