// E-books: fetched from the list, read, left, and found again where they were.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, tapPause } from './browser.ts';
import { openByCard, page, phone, server, soon } from './fixture.ts';

/**
 * Looked up at each call, because a book that is left takes its frame with it and the next one
 * gets a new frame. Call it only while a book is open: otherwise there is no frame to work on.
 */
const book = () => page.frames().find((frame) => frame.url().endsWith('/book.html'))!;
const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
const status = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).first().waitFor();

/** Until the page that was opened has come in. */
const standing = () => book().waitForFunction(() => !document.getElementById('viewer')!.getAnimations().length);

/** The page's first letters. */
const firstWords = () =>
  book().evaluate(() => {
    // The book's page holds further iframes with the text itself, and those outside the window
    // have to be passed over.
    for (const frame of document.querySelectorAll('iframe')) {
      // A letter's place is measured within its own frame, so the frame's offset is added: at left
      // -780, a letter at 800 stands at 20 in the window.
      const { left } = frame.getBoundingClientRect();
      const text = frame.contentDocument!;
      const walker = text.createTreeWalker(text.body, NodeFilter.SHOW_TEXT);
      const range = text.createRange();
      for (let node = walker.nextNode() as Text | null; node; node = walker.nextNode() as Text | null) {
        // Letter by letter, since one text node can run over several pages and may begin on an
        // earlier one.
        for (let at = 0; at < node.length; at++) {
          range.setStart(node, at);
          range.setEnd(node, at + 1);
          const letter = range.getBoundingClientRect();
          // Collapsed white space has no width and is skipped. What remains must begin inside the
          // window.
          if (letter.width && letter.left + left >= 0 && letter.left + left < innerWidth) {
            // At most ten characters, and fewer where the node ends sooner.
            return node.data.slice(at, at + 10);
          }
        }
      }
    }
    // Empty when no letter is in the window, which the reading-aloud test uses to tell that the
    // book isn't drawn yet.
    return '';
  });

async function open(title = '支部的一年'): Promise<void> {
  const cover = page.getByRole('button', { name: title });
  const contents = page.getByRole('button', { name: '目录' });
  // The wait below is turned into true or false instead of throwing, so that a slow transfer leads
  // to a second tap and not to a failed test.
  await cover.click();
  // On a busy machine the transfer may stand still for so long that it is given up: the next tap tries again.
  const isOpen = await contents.waitFor({ timeout: 15_000 }).then(
    () => true,
    () => false,
  );
  // The book may come in just now and take the cover away. That failed click is ignored, as the
  // next wait decides.
  if (!isOpen) await cover.click({ timeout: 5000 }).catch(() => {});
  await contents.waitFor();
  await status(/^[\d.]+%$/); // from now on the place is kept
}

const leave = async () => {
  await tap('返回');
  // With the old frame gone, a following open() can't mistake it for the new one.
  await page.locator('iframe').waitFor({ state: 'detached' });
  await page.clock.runFor(tapPause);
};

test('a book that is left while it still opens stays on the phone', async () => {
  await signIn(phone, server.address, 'activist');
  await page.goto('/BookList');
  await open();
  await leave();
  await page.getByRole('button', { name: '支部的一年' }).click();
  // Back as soon as the page begins to fetch its book.
  await page.waitForFunction(() => (frames[0] as any)?.ReactNativeWebView && ((window as any).phone.pressBack(), true));
  await page.locator('iframe').waitFor({ state: 'detached' });
  await page.clock.runFor(2000);
  assert.equal(await page.getByText('提示').count(), 0);
  // The entry made by the first, complete opening must survive the second one that was broken off.
  assert.match(await page.evaluate(() => localStorage.getItem('booklist')!), /book-2/);
});

test('a page over a book ends its reading aloud and leaves it where it was', async () => {
  await signIn(phone, server.address, 'activist');
  await page.goto('/BookList');
  await open();
  await tap('目录');
  await tap('第4章 长桥的账本');
  await status(/^第4章/);
  await standing();
  await page.clock.runFor(500);
  await page.mouse.click(195, 420);
  await tap('朗读');
  const intro = '{"id":"notice-1"}';
  const frame = { topicCode: 'TOPIC_CODE_DAILY_TZGG', title: '通知公告', content: '请报送材料', intro };
  await openByCard(frame, 'activist');
  await page.waitForURL(/notice-1/);
  // Hidden, not detached: the book stays in the document under the notice.
  await page.locator('iframe[title=电子书]').waitFor({ state: 'hidden' });
  const kept = () => page.evaluate(() => localStorage.getItem('booklist'));
  const before = await kept();
  await page.evaluate(() => (window as any).phone.pressBack());
  await page.clock.runFor(tapPause);
  await soon(async () => assert.notEqual(await firstWords(), ''));
  await page.mouse.click(195, 420);
  // The button bears its first name again, so the reading has ended.
  await page.getByRole('button', { name: '朗读', exact: true }).waitFor();
  // Real time for a late write of the place, which would show in the comparison that follows.
  await page.waitForTimeout(500);
  assert.equal(await kept(), before);
  // A place that begins with 1 to 9 shows that the book had moved on. An unchanged 0 would prove
  // nothing.
  assert.match(before!, /"progress":"[1-9]/);
});

test('the chapter that is open is known where the contents lead to headings, and in the files that it goes on with', async () => {
  await signIn(phone, server.address, 'activist');
  await page.goto('/BookList');
  await open('河上的桥');
  for (const chosen of ['上游的三个渡口', '河床下的岩石', '第二章 打桩']) {
    // The tap in the middle brings up the bar with 目录, and is left out where the bar is already
    // there.
    if (!(await page.getByRole('button', { name: '目录' }).count())) await page.mouse.click(195, 420);
    await tap('目录');
    await tap(chosen);
    await status(chosen);
    await standing();
  }
  const hasHeading = () =>
    book().evaluate(() => {
      // The first frame whose right edge is still in or beyond the window: those turned past lie
      // wholly to the left.
      const shown = [...document.querySelectorAll('iframe')].find((one) => one.getBoundingClientRect().right > 0);
      return !!shown!.contentDocument!.querySelector('h2');
    });
  // Turns pages by tapping at the right until a file without a heading is reached, six times at
  // most.
  for (let turned = 0; turned < 6 && (await hasHeading()); turned++) {
    await page.mouse.click(370, 420);
    await page.clock.runFor(500);
    await standing();
  }
  // Tells the wanted end of the loop from its running out of turns.
  assert.equal(await hasHeading(), false);
  await status('第二章 打桩');
});

test('a book opens again at the page where it was left, in the colours that were chosen', async () => {
  await signIn(phone, server.address, 'activist');
  await page.goto('/BookList');
  await open();
  await tap('目录');
  await tap('第4章 长桥的账本');
  // The contents list has to be gone, or its own entry for the fourth chapter would satisfy the
  // next check.
  await page.getByRole('button', { name: /^第5章/ }).waitFor({ state: 'detached' });
  await status(/^第4章/);
  await standing();
  await page.clock.runFor(500);
  await page.mouse.click(20, 420); // to the chapter before, whose last page holds a few lines only
  await status(/^第3章/);
  await standing();
  const words = await firstWords();
  await page.mouse.click(195, 420);
  await tap('主题');
  await tap('夜间');
  await leave();
  await open();
  await status(/^第3章/);
  // The chapter's name can be there before the page is. This gives it 40 times 50 ms, about two
  // seconds, and the assertion then reports any difference.
  for (let round = 0; round < 40 && (await firstWords()) !== words; round++) await page.waitForTimeout(50);
  assert.equal(await firstWords(), words);
  assert.equal(await book().evaluate(() => document.body.style.background), 'rgb(33, 33, 33)');
});

test('who moves on while a page is still being drawn comes to where he went last', async () => {
  await signIn(phone, server.address, 'activist');
  await page.goto('/BookList');
  await open();
  for (const args of [20, 50, 80]) {
    // Three moves, 50 ms apart and with no wait for the page to settle: 20 and 50 are overtaken,
    // and 80 must win.
    await book().evaluate((to) => (window as any).receive({ method: 'changeProgress', args: to }), args);
    await page.waitForTimeout(50);
  }
  await status('80.00%');
});
