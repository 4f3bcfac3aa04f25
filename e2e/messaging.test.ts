// What reaches a signed-in user by itself: notices over the socket, and notifications that were tapped.
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, test } from 'node:test';
import type { Browser } from 'playwright-core';
import { anyCustomer, launch, openPhone, signIn, startSample, type Phone } from './browser.ts';

let browser: Browser;
let server: Awaited<ReturnType<typeof startSample>>;
let phone: Phone;

before(async () => {
  browser = await launch();
  server = await startSample(anyCustomer);
});
after(async () => {
  await browser.close();
  await server.stop();
});
beforeEach(async () => {
  phone = await openPhone(browser, server.address, { clock: true });
  await signIn(phone, server.address, 'member');
  await phone.page.goto('/');
  await phone.page.getByRole('tab', { name: '首页' }).waitFor();
});
afterEach(() => phone.close());

/** Many of these pages hand their item on to another one at once, so it is the item that counts. */
const opens = (id: string) => phone.page.waitForURL((url) => url.searchParams.get('id') === id);
const back = () => phone.page.evaluate(() => (window as any).phone.pressBack());

/** Pushes the notice once the user's socket is there. */
async function push(frame: object): Promise<void> {
  for (let tries = 0; tries < 50; tries++) {
    const reply = await fetch(`${server.address}/dev/notice`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ loginName: 'member', frame }),
    });
    if (((await reply.json()) as { sockets: number }).sockets) return;
    await phone.page.clock.runFor(100);
  }
  assert.fail('No socket was opened');
}

test('a pushed notice raises the card of a new to-do, which opens its page', async () => {
  const { page } = phone;
  const content = '请各支部于本周五前报送材料';
  await push({ topicCode: 'TOPIC_CODE_DAILY_TZGG', title: '通知公告', content, intro: '{"id":"notice-1"}' });
  await page.getByText('新的待办').waitFor();
  await page.getByText(content).waitFor();
  await page.getByRole('button', { name: '查看详情' }).click();
  await opens('notice-1');
  assert.equal(await page.getByText('新的待办').count(), 0);
});

test('a tapped notification opens its page above the home page', async () => {
  const { page } = phone;
  await page.evaluate(() => (window as any).phone.tapNotification('TOPIC_CODE_LEAVE', 'leave-1'));
  await opens('leave-1');
  await back();
  await page.getByRole('tab', { name: '首页' }).waitFor();
});

test('notices that came while the phone was without a connection are counted once it has one again', async () => {
  const { page } = phone;
  const dev = (name: string, body: object) =>
    fetch(`${server.address}/dev/${name}`, { method: 'POST', body: JSON.stringify(body) });
  const bell = page.getByRole('button', { name: /^消息，/ });
  const shown = async () => Number(/\d+/.exec((await bell.getAttribute('aria-label'))!)![0]);
  const before = await shown();
  await dev('sockets', { action: 'refuse' });
  await dev('sockets', { action: 'drop', loginName: 'member' });
  for (const id of ['exam-1', 'exam-2']) {
    const frame = { topicCode: 'TOPIC_CODE_XXKS', title: '学习考试', intro: JSON.stringify({ id }) };
    await dev('notice', { loginName: 'member', frame });
  }
  await page.clock.runFor(1000);
  assert.equal(await shown(), before);
  await dev('sockets', { action: 'accept' });
  await page.clock.runFor(11_000);
  await page.getByRole('button', { name: `消息，${before + 2}条未读` }).waitFor({ timeout: 5000 });
});
