// What reaches a signed-in user by itself: notices over the socket, and notifications that were tapped.
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { signIn, tapPause } from './browser.ts';
import { back, dev, log, openCard, page, phone, pushNotice, server, soon, quiet } from './fixture.ts';

// Waiting for the 首页 tab keeps a test from pushing or tapping anything before the home page has
// been drawn.
beforeEach(async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/');
  await page.getByRole('tab', { name: '首页' }).waitFor();
});

/** Many of these pages hand their item on to another one at once, so it is the item that counts. */
const opens = (id: string) => page.waitForURL((url) => url.searchParams.get('id') === id);

test('a pushed notice raises the card of a new to-do, which opens its page', async () => {
  const content = '请各支部于本周五前报送材料';
  await pushNotice({ topicCode: 'TOPIC_CODE_DAILY_TZGG', title: '通知公告', content, intro: '{"id":"notice-1"}' });
  await page.getByText('新的待办').waitFor();
  await page.getByText(content).waitFor();
  await openCard();
  await opens('notice-1');
  assert.equal(await page.getByText('新的待办').count(), 0);
});

test('the card of an activity that is open loads it anew, and opens no other copy', async () => {
  // In the first round the card opens the activity from the home page. In the second its page is
  // open already, so the address matches at once and proves nothing; there the request for the
  // detail is what shows the reload.
  for (const content of ['请准时参加', '地点有变化']) {
    await pushNotice({ topicCode: 'TOPIC_CODE_ZTDR', title: '主题党日', content, intro: '{"id":"activity-2"}' });
    await page.getByText(content).waitFor();
    // Taken right before the press, so that the slice below holds requests made from then on and
    // not those of the round before.
    const before = (await log()).length;
    await openCard();
    await page.waitForURL(/\/V20ActivityDetail\?id=activity-2/);
    await soon(async () => {
      const asked = (await log()).slice(before).map(({ path }) => path);
      assert.ok(asked.includes('/api/amActivity/detail/activity-2'));
    });
  }
  // A single step back has to reach the home page. A second copy of the activity would lie in
  // between and keep the tab from showing.
  await page.clock.runFor(tapPause);
  await back();
  await page.getByRole('tab', { name: '首页' }).waitFor();
});

test('a tapped notification opens its page above the home page, which stays as it was', async () => {
  // Choosing a tab first gives the home page a state that can be recognised after going back.
  await page.getByRole('tab', { name: '党务' }).click();
  await page.waitForLoadState('networkidle');
  await page.evaluate(() => window.phone.tapNotification('TOPIC_CODE_LEAVE', 'leave-1'));
  await opens('leave-1');
  // The result serves as an index into the log. What the opened page asked for lies before it, so
  // the check at the end judges just what going back has caused.
  const before = await quiet();
  await back();
  await page.getByRole('tab', { name: '党务', selected: true }).waitFor();
  await page.clock.runFor(1000);
  await quiet();
  const asked = (await log()).slice(before).map(({ path }) => path);
  assert.deepEqual(
    asked.filter((path) => path.startsWith('/api/')),
    [],
  );
});

test('notices that came while the phone was without a connection are counted once it has one again', async () => {
  const bell = page.getByRole('button', { name: /^消息，/ });
  // Takes the first run of digits from the label, so 消息，6条未读 gives 6. A label without a number
  // makes this throw, which means that something must be unread from the start.
  const shown = async () => Number(/\d+/.exec((await bell.getAttribute('aria-label'))!)![0]);
  await quiet(); // the count of the start may come late
  const before = await shown();
  // Refusing has to come before dropping, or the app could connect again in between and get the
  // notices live.
  await dev('sockets', { action: 'refuse' });
  await dev('sockets', { action: 'drop', loginName: 'member' });
  for (const id of ['exam-1', 'exam-2']) {
    const frame = { topicCode: 'TOPIC_CODE_XXKS', title: '学习考试', intro: JSON.stringify({ id }) };
    await dev('notice', { loginName: 'member', frame });
  }
  await page.clock.runFor(1000);
  // The old number shows that neither notice got through, so the two that are added below must
  // come from the new connection.
  assert.equal(await shown(), before);
  await dev('sockets', { action: 'accept' });
  // These 11 seconds pass on the page's clock and fire the timers due in them; the timeout of 5000
  // ms below is real waiting time.
  await page.clock.runFor(11_000);
  await page.getByRole('button', { name: `消息，${before + 2}条未读` }).waitFor({ timeout: 5000 });
});
