// The app in the browser of a computer.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openPhone, password } from './browser.ts';
import { browser, server, soon, tap } from './fixture.ts';

test('keyboard, mouse and the window’s own buttons are enough', async () => {
  // A window of its own beside the fixture's phone. The fixture does not close it, hence the
  // `finally` below.
  const computer = await openPhone(browser, server.address, { computer: true, clock: true });
  const { page } = computer;
  const { keyboard, mouse } = page;
  // On a computer the app sits in a frame: elements are looked up in there, while mouse, keyboard
  // and address belong to the page around it.
  const app = page.frameLocator('iframe');
  try {
    await page.goto('/');
    const fill = async (placeholder: string, text: string) => {
      const field = app.getByPlaceholder(placeholder);
      await field.waitFor();
      // Focus moves by Tab alone, one press per try, until it reaches the field. A field that the
      // keyboard can't reach makes this time out.
      await soon(async () => {
        await keyboard.press('Tab');
        assert.equal(await field.evaluate((element) => element === document.activeElement), true);
      });
      await keyboard.type(text);
    };
    await fill('请输入客户号', '1001');
    await keyboard.press('Enter');
    await fill('请输入登录名', 'member');
    await fill('请输入密码', password);
    await keyboard.press('Enter');
    await app.getByRole('dialog').waitFor();
    await keyboard.press('Enter');

    await tap(app.getByRole('tab', { name: '学习' }));
    const exams = app.getByRole('button', { name: '在线考试' });
    await exams.waitFor();
    const card = app.getByText('党章学习十二讲').first();
    await card.hover();
    const { x, y, width } = (await card.boundingBox())!;
    await mouse.down();
    // `hover` left the pointer at the card's middle, so this drags 150 pixels to the left, in
    // steps as a hand would.
    await mouse.move(x + width / 2 - 150, y, { steps: 5 });
    await mouse.up();
    await page.clock.runFor(700);
    // After 700 ms any movement has settled: a card that began at 400 must stand at 250. The path
    // checked next shows that letting go did not count as a click.
    assert.equal((await card.boundingBox())!.x, x - 150);
    assert.equal(new URL(page.url()).pathname, '/');

    await tap(exams);
    const taken = app.getByRole('tab', { name: '已考' });
    await taken.waitFor();
    const address = page.url();
    assert.notEqual(new URL(address).pathname, '/');
    await page.reload();
    await taken.waitFor();
    assert.equal(page.url(), address);
    await page.goBack();
    await taken.waitFor({ state: 'hidden' });
    assert.equal(new URL(page.url()).pathname, '/');
  } finally {
    await computer.close();
  }
});
