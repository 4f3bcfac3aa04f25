// Exams: no answer is lost, and the paper goes in once.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, tapPause, toast } from './browser.ts';
import { button, dev, log, openByCard, page, phone, server, soon } from './fixture.ts';

/**
 * The log is in the order of arrival, so the last entry is the newest. It counts requests whatever
 * their answer was.
 */
const sent = async (method: string, path: string) =>
  (await log()).filter((entry) => entry.method === method && entry.path.endsWith(path));
/**
 * Pages below stay in the document with their own options, hence the filter.
 */
const option = (name: RegExp) => page.getByRole('radio', { name }).filter({ visible: true });

test('an exam that is left half-way, with the network gone, and handed in by two taps', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/StudyExamTransitionPage?id=exam-1');
  await button('开始答题').click();
  await option(/每月一次/).click();
  // The first choice could still be saved; from here on the saves fail, also the one with the
  // changed answer.
  await dev('rule', { method: 'POST', path: '/api/es/exam/middle/answer', status: 0 });
  await option(/每季度一次/).click();
  await button('下一题').click();
  await option(/否/).click();
  await button('返回').click();
  await page.getByText('稍后可以继续答题').waitFor();
  await button('确定').click();
  // what could not be saved goes out after the page has gone
  await dev('rule', { method: 'POST', path: '/api/es/exam/middle/answer' });
  await page.clock.runFor(4000);
  await button('开始答题').click();
  await option(/每季度一次/)
    .and(page.locator('[aria-checked=true]'))
    .waitFor();
  // The last save has to carry both answers that the network swallowed: 每季度一次 as B and 否 as F.
  const saves = await sent('POST', '/exam/middle/answer');
  assert.deepEqual(
    saves.at(-1)!.body.answer.map(({ answer }: { answer: string }) => answer),
    ['B', 'F'],
  );

  // The paper opens at its first question again, so nine steps lead to the tenth.
  for (let question = 1; question < 10; question++) await button('下一题').click();
  await button('提交').click();
  await page.getByText('还有题目未完成，是否提交？').waitFor();
  // the server takes the paper, and its answer is lost
  await dev('rule', { method: 'POST', path: '/api/es/exam/end', times: 1, delay: 60_000 });
  // The second tap of the pair must not send the paper again. The page's clock then jumps past its
  // timeout, while the server's delay of 60 seconds runs in real time.
  await button('确定').dblclick();
  await page.clock.runFor(15_100);
  await toast(page, '网络连接超时，请稍后重试');
  await button('提交').click();
  await button('确定').click();
  await toast(page, '答题完毕');
  // Two in all: one from the double tap, one from the attempt after the timeout.
  await soon(async () => assert.equal((await sent('POST', '/exam/end')).length, 2));
  await page.getByText('考试未结束，暂不能查看正确答案').waitFor();
  await button('返回').click();
  await button('开始答题').waitFor({ state: 'detached' });
});

test('when the time is over the paper goes in by itself, once, also while the user is being asked', async () => {
  await signIn(phone, server.address, 'member', '1008');
  await page.goto('/StudyExam');
  await button(/^作风建设随堂小测/).click();
  await page.clock.runFor(tapPause);
  await button('开始答题').click();
  await toast(page, '考试时间不足5分钟，请注意答题时间！');
  await option(/每季度一次/).click();
  for (let question = 1; question < 5; question++) await button('下一题').click();
  // The question that this opens is left standing while the time runs out.
  await button('提交').click();
  // no further than to the end, or the paper's own patience would run out before the server could answer
  const [, minutes, seconds] = /(\d+)分(\d+)秒/.exec(await page.getByText(/^剩余时间/).innerText())!;
  // One second more than is left: with 4分30秒 shown, (4 * 60 + 30 + 1) * 1000 = 271000 ms.
  await page.clock.runFor((Number(minutes) * 60 + Number(seconds) + 1) * 1000);
  await page.getByText('暂不能查看正确答案').waitFor();
  // A late yes to the old question must not hand in a second paper.
  await button('确定').click(); // the phone's dialog still asks
  await page.clock.runFor(tapPause);
  const [paper, ...others] = await sent('POST', '/exam/end');
  // One paper with the single answer that was given, and no other after it.
  assert.deepEqual([paper!.body.answers.length, others.length], [1, 0]);
});

/**
 * Gives undefined as long as nothing was saved, which `soon` takes as a reason to try again.
 */
const saved = async () => (await sent('POST', '/exam/middle/answer')).at(-1)?.body.answer.map((one: any) => one.answer);
const chosen = (name: RegExp) => option(name).and(page.locator('[aria-checked=true]')).waitFor();

test('what was answered without a network is still there after the app was killed, and reaches the server', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/StudyExamTransitionPage?id=exam-1');
  await button('开始答题').click();
  await option(/每月一次/).click();
  await chosen(/每月一次/);
  await dev('rule', { method: 'POST', path: '/api/es/exam/middle/answer', status: 0 });
  await option(/每季度一次/).click();
  await chosen(/每季度一次/);
  // Loading the page anew throws away all that it held in memory, as a killed app would. Saving
  // still fails at this point, so the second choice can only come back from what the phone has
  // stored.
  await page.goto('/StudyExamTransitionPage?id=exam-1');
  await dev('rule', { method: 'POST', path: '/api/es/exam/middle/answer' });
  await button('开始答题').click();
  await chosen(/每季度一次/);
  await soon(async () => assert.deepEqual(await saved(), ['B']));
});

test('an exam that a notice opens anew is answered on the new page, and the old one follows', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/StudyExamTransitionPage?id=exam-1');
  await button('开始答题').click();
  await option(/每月一次/).click();
  const frame = { topicCode: 'EXAM', title: '学习考试', content: '请按时参加考试', intro: '{"id":"exam-1"}' };
  // Opens the same exam a second time, above the page where it is being answered.
  await openByCard(frame);
  await button('开始答题').click();
  await page.clock.runFor(tapPause);
  await chosen(/每月一次/);
  await button('下一题').click();
  await option(/否/).click();
  await button('返回').click();
  await button('确定').click();
  await page.clock.runFor(tapPause);
  await button('返回').click();
  await page.clock.runFor(tapPause);
  // The old page is in front again and still shows its first question.
  await chosen(/每月一次/);
  await option(/每半年一次/).click();
  await chosen(/每半年一次/);
  // C was chosen on the old page, F on the new one. If the old page had not taken over the newer
  // answers, its save would lack the F.
  await soon(async () => assert.deepEqual(await saved(), ['C', 'F']));
});

test('a paper whose time ends without a network goes in once that is back; a clock that is set ends nothing', async () => {
  await signIn(phone, server.address, 'member', '1008');
  await page.goto('/StudyExamTransitionPage?id=exam-3');
  await button('开始答题').click();
  await option(/每季度一次/).click();
  // Puts the clock an hour ahead without running any timers. The three seconds after it let the
  // countdown tick, which must still show its one or two minutes.
  await page.clock.setSystemTime(Date.now() + 3_600_000);
  await page.clock.runFor(3000);
  await page.getByText(/剩余时间：[12]分\d+秒/).waitFor();
  assert.equal((await sent('POST', '/exam/end')).length, 0);
  await dev('rule', { method: 'POST', path: '/api/es/exam/end', status: 0 });
  // Three minutes, more than the countdown had left. The paper is sent by itself and fails.
  await page.clock.runFor(180_000);
  await toast(page, '网络连接失败!');
  await dev('rule', { method: 'POST', path: '/api/es/exam/end' });
  // No tap follows: the page has to try again by itself within about five seconds.
  await page.clock.runFor(5100);
  await page.getByText('暂不能查看正确答案').waitFor();
});
