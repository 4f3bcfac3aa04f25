// Two people at two phones write to each other, alone and in a group, and one of them loses the connection.
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import { anyCustomer, launch, openPhone, type Phone, signIn, startSample, toast } from './browser.ts';

let browser: Browser;
let server: Awaited<ReturnType<typeof startSample>>;
let phones: Phone[];
let member: Page;
let secretary: Page;

// Browser and server serve all tests here, while the phones are opened anew for each, so no stored
// login or open page passes from one test to the next.
before(async () => {
  browser = await launch();
  server = await startSample(anyCustomer);
});
after(async () => {
  await browser.close();
  await server.stop();
});
beforeEach(async () => {
  // Awaited before the phones are made, since signIn logs in at the server at once and not only
  // when a page loads.
  await fetch(`${server.address}/dev/reset`, { method: 'POST' });
  phones = await Promise.all(
    ['member', 'secretary'].map(async (loginName) => {
      const phone = await openPhone(browser, server.address, { clock: true });
      // With this customer number storedLogin takes the server's /old address and derives the
      // address of the chat's socket from it.
      await signIn(phone, server.address, loginName, '1008');
      return phone;
    }),
  );
  // Promise.all keeps the order of the names, whichever phone is ready first.
  [member, secretary] = phones.map(({ page }) => page) as [Page, Page];
});
afterEach(() => Promise.all(phones.map((phone) => phone.close())));

const sockets = (body: object) =>
  fetch(`${server.address}/dev/sockets`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
const field = (page: Page) => page.getByRole('textbox', { name: '消息' });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * On these phones a click first moves the page's clock on by 500 ms, as takeTime arranges, so two
 * presses in a row don't count as a double tap.
 */
const press = (page: Page, name: string) => button(page, name).click();
/** What is still in the field is no message. */
const message = (page: Page, text: string) => page.getByText(text, { exact: true }).and(page.locator(':not(textarea)'));

/** Writes and sends, and waits until the message is taken. A tap that follows another one too fast does nothing. */
async function say(page: Page, text: string): Promise<void> {
  // Filled once, outside the loop: a repeated tap sends the same text, and the emptied field is
  // the sign that it was taken.
  await field(page).fill(text);
  do {
    // With force the click doesn't wait for the button to be ready; a tap without effect is made
    // up for by the next turn.
    await button(page, '发送').click({ force: true });
    await page.clock.runFor(200);
  } while (await field(page).inputValue());
}

test('one writes to the other from the address book, who answers from the list of chats', async () => {
  await Promise.all(
    [member, secretary].map(async (page) => {
      await page.goto('/');
      await page.getByRole('tab', { name: '互动' }).click();
    }),
  );
  await press(secretary, '消息');
  // Seen before the other one writes, so the entry below must come into a list that is already
  // open.
  await secretary.getByText('暂无消息').waitFor();
  await press(member, '通讯录');
  for (const name of ['研发中心党总支', '软件研发党支部', '周启明']) await press(member, name);
  // Nobody wrote this during the test: once it shows, the chat's earlier messages are loaded and
  // the new one is added to them.
  await message(member, '好的，签到表已经扫描了。').waitFor();
  await say(member, '材料已经放在会议室了。');

  const entry = secretary.getByRole('button', { name: '林晓雨' });
  await entry.getByLabel('未读').waitFor();
  assert.match(await entry.innerText(), /材料已经放在会议室了。/);
  await entry.click();
  await message(secretary, '材料已经放在会议室了。').last().waitFor();
  await say(secretary, '收到，谢谢！');
  await message(member, '收到，谢谢！').waitFor();
  // Going back keeps the app running, unlike a new goto, so the list has to have taken up the
  // answer by itself.
  await secretary.evaluate(() => (window as any).phone.pressBack());
  await entry.getByText('收到，谢谢！').waitFor();
  assert.equal(await entry.getByLabel('未读').count(), 0);
});

/**
 * Returns only when both phones show a message from before the test. What is written afterwards
 * then meets two loaded chats.
 */
const openGroup = () =>
  Promise.all(
    [member, secretary].map(async (page) => {
      await page.goto('/IMChatRoom?id=chat-1&isGroup=true&title=软件研发党支部');
      await message(page, '好的，谢谢书记。').waitFor();
    }),
  );

test('what is read stays where it is when older and new messages come', async () => {
  await openGroup();
  const read = message(member, '这次的学习心得什么时候交？');
  // The wheel turns what lies under the mouse, so the mouse has to be over the messages first.
  await member.mouse.move(200, 400);
  const older = message(member, '今天的学习很有收获。').first(); // of the next page
  do {
    await member.mouse.wheel(0, -900); // as far as the rows are drawn by now
    await member.clock.runFor(500);
    // A connection that comes up meanwhile loads the chat afresh; older ones are offered then.
    const offer = button(member, '查看更早的消息');
    // The offer can vanish between the look and the click. A short timeout and the swallowed error
    // leave it to the next turn, which ends only when an older message is there.
    if (await offer.isVisible()) await offer.click({ timeout: 1000 }).catch(() => {});
  } while (!(await older.count()));
  // Measured after the older page has come and before the new message is written, so the
  // comparison below is about the new one alone.
  const place = await read.boundingBox();
  await say(secretary, '请大家看一下新的通知。');
  // Without this wait the place would be compared before the message arrived, and would be equal
  // for no reason.
  await member.getByRole('button', { name: '有新消息' }).waitFor();
  assert.deepEqual(await read.boundingBox(), place);
  await press(member, '有新消息');
  await member.getByRole('button', { name: '有新消息' }).waitFor({ state: 'detached' });
  // The window is 844 high, so a message that begins above 800 has been scrolled into view.
  assert.ok((await message(member, '请大家看一下新的通知。').boundingBox())!.y < 800);
});

test('after an outage the open chat is complete, and what could not be sent is still there', async () => {
  await openGroup();
  await say(secretary, '大家好');
  await message(member, '大家好').waitFor();

  // Refusing comes before dropping; the other way round the phone could connect again in between.
  await sockets({ action: 'refuse' });
  await sockets({ action: 'drop', loginName: 'member' });
  // Not by say(), which taps until the field is empty: here the text has to stay in it.
  await field(member).fill('我马上到');
  await press(member, '发送');
  await toast(member, '发送失败');
  const missed = Array.from({ length: 4 }, (_, place) => `通知第${place + 1}条`);
  for (const text of missed) await say(secretary, text);
  // Proves that the outage is real. Had the messages come through, finding them later would say
  // nothing about catching up.
  assert.equal(await message(member, missed[0]!).count(), 0);

  await sockets({ action: 'accept' });
  // No tap and no reload helps here: the page must connect again by itself and fetch what it
  // missed, the last of the four included.
  await message(member, missed.at(-1)!).waitFor({ timeout: 12_000 });
  assert.equal(await field(member).inputValue(), '我马上到');
  await press(member, '发送');
  await Promise.all([member, secretary].map((page) => message(page, '我马上到').waitFor()));
  const shown = await member.getByText(/^(大家好|通知第.条|我马上到)$/).allInnerTexts();
  // The page holds the newest message first, hence the reversal. Comparing the whole list also
  // finds a message that is missing, doubled or out of place.
  assert.deepEqual(shown.toReversed(), ['大家好', ...missed, '我马上到']);
});

test('a connection that died without a word is made anew, and what went over it stands in the chat once', async () => {
  /** From now on nothing comes over the connection that is open, which knows nothing of it. */
  let die = () => {};
  // Has to be set before openGroup loads the page, for only sockets opened afterwards are routed.
  await member.routeWebSocket(/\/im$/, (socket) => {
    let isDead = false;
    // Each new connection puts its own function here, so die() always hits the latest one and
    // leaves its successor alive.
    die = () => {
      isDead = true;
    };
    // Only what comes from the server is held back; what the page sends still gets through. The
    // server therefore receives the message while the phone hears nothing of it and reports a
    // failure.
    socket.connectToServer().onMessage((frame) => isDead || socket.send(frame));
  });
  await openGroup();

  die();
  await field(member).fill('我到了');
  await press(member, '发送');
  await toast(member, '发送失败');
  // Nobody taps again: the loop just moves the page's time on until the field has emptied itself.
  while (await field(member).inputValue()) await member.clock.runFor(100);

  const screen = (visibilityState: string) =>
    member.evaluate((value) => {
      // Configurable, because the property is defined twice, first as hidden and then as visible;
      // the second time would throw otherwise. The browser sends no event for this, so it is
      // dispatched by hand.
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, visibilityState);
  die();
  await screen('hidden');
  // A jump instead of a run: timers that fell due fire once at most, as on a phone that slept for
  // 31 seconds.
  await member.clock.fastForward(31_000);
  await screen('visible');
  await say(secretary, '大家都到了吗？');
  await message(member, '大家都到了吗？').waitFor({ timeout: 5000 });
  // The first sending reached the server although it was reported as failed, so a repetition must
  // not add a second message.
  for (const page of [member, secretary]) assert.equal(await message(page, '我到了').count(), 1);
});
