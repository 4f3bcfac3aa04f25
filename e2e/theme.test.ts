// Theme education: a survey from its draft into the share circle, a problem from its draft to its end.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, tapPause, toast } from './browser.ts';
import { back, dev, page, phone, server } from './fixture.ts';

/**
 * The filter leaves out equal texts on pages that are hidden below the current one.
 */
const shown = (text: string | RegExp) => page.getByText(text, { exact: true }).filter({ visible: true });
const tap = async (text: string | RegExp) => {
  await shown(text).last().click();
  await page.clock.runFor(tapPause);
};
const add = () => page.getByRole('button', { name: '新增', exact: true }).filter({ visible: true }).click();
/**
 * Spread into a rule, this refuses one request and lets the next one through.
 */
const busy = { times: 1, body: { success: false, errorMsg: '系统繁忙' } };

test('a survey is drafted, published, kept after a refusal, and shared', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/SubjectLearn');
  await page.getByRole('tab', { name: '调查研究' }).click();
  await page.clock.runFor(tapPause);
  await add();
  await page.clock.runFor(tapPause);
  await page.getByLabel('调研主题').fill('夜间照明');
  await page.getByLabel('调研对象').fill('晚班职工');
  await dev('rule', { method: 'POST', path: '/api/survey/', ...busy });
  // The text of the survey is still empty, yet the draft gets as far as the server, whose refusal
  // is shown. Publishing, further down, is stopped by the page itself for the same gap.
  await tap('存为草稿');
  await toast(page, '系统繁忙');
  await back();
  await shown('退出将不保存!').waitFor();
  await tap('取消');
  await tap('发布');
  await toast(page, '调查研究不能为空');
  await page.getByRole('textbox', { name: '调查研究' }).fill('东侧道路缺少路灯。');
  await tap('发布');
  await toast(page, '发布成功!');
  await page.getByRole('button', { name: '分享' }).click();
  await page.clock.runFor(tapPause);
  await shown('夜间照明').last().waitFor();
  // Loads the page anew, so the survey found in the list comes from the server and not from what
  // the page remembers.
  await page.goto('/SubjectLearn');
  await page.getByRole('tab', { name: '调查研究' }).click();
  await shown('夜间照明').waitFor();
});

test('a problem is taken up and put right; a measure that was deleted by mistake is not lost by leaving', async () => {
  await signIn(phone, server.address, 'secretary', '1008');
  await page.goto('/ExamineProblemsDetail?id=trouble-3');
  await tap('纳入整改');
  await toast(page, '已纳入整改');
  await page.goto('/ExamineProblemsDetail?id=trouble-1');
  await shown('列出缺少的物品').waitFor();
  const { x, y } = (await shown('列出缺少的物品').boundingBox())!;
  // Drags the measure 130 pixels to the left in small steps, which uncovers its button for
  // deleting.
  await page.mouse.move(x + 200, y);
  await page.mouse.down();
  for (let left = 10; left <= 130; left += 20) await page.mouse.move(x + 200 - left, y);
  await page.mouse.up();
  await page.clock.runFor(tapPause);
  await page.getByRole('button', { name: '删除列出缺少的物品' }).click();
  // The deletion so far exists only on the page. Leaving without saving drops it, and the problem
  // opened afresh has the measure again.
  await back();
  await tap('确定');
  await page.goto('/ExamineProblemsDetail?id=trouble-1');
  await shown('列出缺少的物品').waitFor();

  // Meant for the first attempt to save the progress; the one further down goes through.
  await dev('rule', { method: 'PUT', path: '/api/trouble/trouble-1/progress', ...busy });
  await tap('添加');
  await page.getByRole('textbox', { name: '主题' }).fill('安排专人检查');
  await page.getByRole('textbox', { name: '内容' }).fill('每周一次');
  await tap('附件');
  // Closes only the choice of files. The 300 milliseconds after it let that go away before the
  // button of the form is pressed.
  await shown('取消').last().click();
  await page.clock.runFor(300);
  await shown('取消').last().click(); // it lies where that of the files lay
  await shown('退出将不保存!').waitFor();
  // Stays in the form, with both fields as they were typed.
  await tap('取消');
  await tap('完成');
  await tap('保存');
  await toast(page, '系统繁忙');
  await back();
  await tap('取消'); // it was not saved
  // Not awaited yet: listening has to begin before the tap, and the request comes only with it.
  const sent = page.waitForRequest((request) => request.method() === 'PUT');
  await tap('保存');
  const { measures } = (await sent).postDataJSON();
  // All three titles in their order: the one that was deleted and came back, the one already
  // there, and the new one that outlived a refused save.
  assert.deepEqual(
    measures.map(({ title }: { title: string }) => title),
    ['列出缺少的物品', '采购并定期补充', '安排专人检查'],
  );
  await back();
  // Once the save went through there is nothing left to lose, so leaving no longer asks.
  assert.equal(await shown('退出将不保存!').count(), 0);
});
