// Pages written in the plain way, on a bad day: replies three seconds late, every second one a failure, every tap double,
// and the back key at any moment.
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import type { CDPSession, Locator, Route } from 'playwright-core';
import { signIn, toast } from './browser.ts';
import { back, page, phone, server, soon } from './fixture.ts';

let device: CDPSession;
let last = { y: 0, at: 0 };
/** What the app has asked for and not heard of yet. */
let held: { route: Route; fails: boolean }[];
let sent: unknown[];

beforeEach(async () => {
  device = await page.context().newCDPSession(page);
  held = [];
  sent = [];
  await signIn(phone, server.address, 'member');
  const counts = new Map<string, number>();
  await page.route(/\/api\/(dev|org)\//, (route) => {
    const request = route.request();
    const call = `${request.method()} ${new URL(request.url()).pathname}`;
    const count = counts.get(call) ?? 0;
    counts.set(call, count + 1);
    held.push({ route, fails: count % 2 === 0 });
    if (request.method() === 'POST') sent.push(request.postDataJSON());
  });
});

/** Lets the three seconds pass, and the replies come. */
async function answer(): Promise<void> {
  await page.clock.runFor(3000);
  for (const { route, fails } of held.splice(0)) {
    if (fails) await route.abort();
    else await route.fulfill({ response: await route.fetch() });
  }
  await page.clock.runFor(1000);
}

async function tapTwice(what: Locator): Promise<void> {
  await what.click({ trial: true });
  const { x, y, width, height } = (await what.boundingBox())!;
  const touchPoints = [{ x: x + width / 2, y: y + height / 2 }];
  // The browser counts the taps at a place: a third one that comes soon after belongs to the first two.
  if (Math.abs(touchPoints[0]!.y - last.y) < 100) await setTimeout(Math.max(0, last.at + 600 - Date.now()));
  const touch = (type: 'touchStart' | 'touchEnd') =>
    device.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchStart' ? touchPoints : [] });
  // In one go: on a busy machine they would else be two single taps.
  await Promise.all([touch('touchStart'), touch('touchEnd'), touch('touchStart'), touch('touchEnd')]);
  last = { y: touchPoints[0]!.y, at: Date.now() };
  await page.clock.runFor(800); // what opens slides in
}

/** A form is on its way: until then no reply can come. */
const hasSent = (times: number) => soon(async () => assert.equal(sent.length, times));

const text = (words: string) => page.getByText(words, { exact: true }).filter({ visible: true }).last();
const isAt = (section: string | null) => page.waitForURL((url) => url.searchParams.get('section') === section);

/**
 * Tries again as long as the page offers it. Rows of an older question may look the same until the answer is there: `old` is
 * one that only they have.
 */
async function untilShown(row: Locator, old?: Locator): Promise<void> {
  const isShown = async () => !held.length && !(await old?.isVisible()) && (await row.isVisible());
  for (const end = Date.now() + 30_000; Date.now() < end && !(await isShown());) {
    await answer();
    if (await text('点击重试').isVisible()) await tapTwice(text('点击重试'));
    await setTimeout(50); // what the page asks for next needs real time to set out
  }
  await row.waitFor();
}

test('nothing is sent twice, nothing typed is lost, no other page is closed', async () => {
  await page.goto('/dev/components');
  await text('PlainPage').waitFor();
  await page.clock.pauseAt(Date.now() + 60_000);
  await tapTwice(text('PlainPage'));
  await back(); // while the list is on its way
  await isAt(null);
  await answer();
  assert.deepEqual(await page.getByTestId('toast').allInnerTexts(), []);

  await tapTwice(text('PlainPage'));
  await untilShown(text('入户走访 林晓雨'));
  await tapTwice(page.getByRole('tab', { name: '困难慰问' }));
  await untilShown(text('困难慰问 周启明'), text('入户走访 林晓雨'));
  assert.equal(await text('入户走访 林晓雨').count(), 0);

  await tapTwice(text('新增走访'));
  await page.getByLabel('走访事由').fill('看望老党员');
  await tapTwice(text('请选择...'));
  await back(); // closes the sheet alone
  await tapTwice(text('请选择...'));
  await tapTwice(text('谈心谈话'));
  await tapTwice(text('走访对象'));
  await back(); // closes the picker alone
  await answer();
  await tapTwice(text('走访对象'));
  await untilShown(text('周启明'));
  await tapTwice(text('周启明'));
  await tapTwice(text('完成'));
  await tapTwice(text('请选择'));
  await tapTwice(text('确定'));
  await isAt('PlainForm');

  const question = page.getByRole('dialog', { name: '是否退出' });
  await tapTwice(text('提交'));
  await back();
  await question.getByText('取消').click();
  await hasSent(1);
  await answer();
  await toast(page, '网络连接失败!');
  assert.equal(await page.getByLabel('走访事由').inputValue(), '看望老党员');

  await tapTwice(text('提交'));
  await page.getByRole('dialog', { name: '是否再次提交？' }).getByText('再次提交', { exact: true }).click();
  await back();
  await hasSent(2);
  await answer();
  await toast(page, '提交成功');
  await question.getByText('确定').click(); // its page has gone meanwhile
  await isAt('PlainPage');
  assert.deepEqual(
    sent.map((visit: any) => [visit.title, visit.kind, visit.userName]),
    [1, 2].map(() => ['看望老党员', '谈心谈话', '周启明']),
  );
  await tapTwice(page.getByRole('tab', { name: '谈心谈话' }));
  await answer();
  await untilShown(text('看望老党员'));
  assert.equal(await page.getByText('看望老党员').count(), 1);
  await back();
  await isAt(null);
});
