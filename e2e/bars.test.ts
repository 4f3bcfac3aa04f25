// From Android 15 on the phone's bars and its keyboard lie over the app. Before, the app's window ends at them.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { openPhone, signIn } from './browser.ts';
import { browser, server } from './fixture.ts';

/**
 * Has to equal the height openPhone gives a phone by default, because the limits at the lower end
 * are counted up from it.
 */
const height = 844;

// The covered row repeats what layBars sets for an upright phone: 40 above, 24 below, and 324 as
// the keyboard's 300 plus the lower bar's 24. The zeros of the other row move the same limits to
// the window's own edges.
for (const { name, covered, top, bottom, keyboard } of [
  { name: 'nothing lies under bars and keyboard', covered: true, top: 40, bottom: 24, keyboard: 324 },
  { name: 'nothing stays free in a window that ends at them', covered: false, top: 0, bottom: 0, keyboard: 0 },
]) {
  test(name, async () => {
    const phone = await openPhone(browser, server.address, { clock: true, covered });
    await signIn(phone, server.address, 'secretary');
    const { page } = phone;
    const button = (label: string) => page.getByRole('button', { name: label, exact: true });
    // Upper and lower edge in whole pixels. The 600 ms of page time let what slides in come to
    // rest first; measured earlier, it would be caught on its way.
    const edges = async (shown: Locator) => {
      await page.clock.runFor(600);
      const box = (await shown.boundingBox())!;
      return [box.y, box.y + box.height].map(Math.round) as [number, number];
    };

    await page.goto('/GridPassword');
    const [title] = await edges(button('返回'));
    assert.ok(title >= top && title < top + 12, `the page's bar begins at ${title}`);
    await button('点击修改').click();
    // Under bars the lower edge must be above 844 - 324 = 520.
    assert.ok((await edges(button('确定')))[1] < height - keyboard, 'a box stands above the keyboard');

    await page.goto('/TaskEvaluation?taskId=1');
    await page.getByText('请选择').click();
    assert.equal((await edges(button('不及格')))[1], height - bottom, 'a sheet ends at the lower bar');

    await page.goto('/News?id=news-1');
    // Positive while the element ends above the line, negative once it reaches below it.
    const gap = (line: number, [, end]: [number, number]) => line - end;
    const closed = gap(height - bottom, await edges(button('写评论')));
    await button('写评论').click();
    // The keyboard's 324 already contain the lower bar, so that isn't taken off a second time.
    const open = gap(height - (keyboard || bottom), await edges(page.getByRole('textbox', { name: '写评论' })));
    assert.ok(open >= 0 && open < 12 && closed >= 0 && closed < 12, `comments: ${closed} above the edge, then ${open}`);
    await phone.close();
  });
}

test('above the keyboard of a small phone there is room to write, and the way to the button', async () => {
  const small = { width: 360, height: 640 };
  const phone = await openPhone(browser, server.address, { clock: true, covered: true, ...small });
  await signIn(phone, server.address, 'manager');
  const { page } = phone;
  const writeIn = async (field: Locator) => {
    await field.click();
    await page.clock.runFor(600);
    assert.ok((await field.boundingBox())!.height >= 120, 'the field');
    const button = page.getByRole('button', { name: '确定', exact: true });
    // The button may lie further down than the space above the keyboard reaches; it only has to be
    // within reach by scrolling.
    await button.scrollIntoViewIfNeeded();
    const { y, height: high } = (await button.boundingBox())!;
    // Between the upper bar's 40 and the keyboard's upper edge at 640 - 324 = 316 the whole button
    // must fit.
    assert.ok(y > 40 && y + high <= small.height - 324, `the button at ${y}`);
  };
  for (const name of ['V20TaskEvaluation', 'GridProblemApprove', 'ApprovePage']) {
    await page.goto(`/${name}`);
    await writeIn(page.getByPlaceholder('请输入'));
  }
  await page.goto('/MemberWarningList');
  await page.getByText('林晓雨', { exact: true }).last().click();
  await page.getByRole('button', { name: '督办未参加组织生活' }).click();
  await writeIn(page.getByPlaceholder('请输入督办意见'));
  await phone.close();
});
