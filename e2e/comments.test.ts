// Talking about an article, and looking at pictures with fingers.
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { signIn, toast } from './browser.ts';
import { back, button, log, phone, server } from './fixture.ts';

beforeEach(() => signIn(phone, server.address, 'member'));

test('a comment on an article is written, answered and withdrawn', async () => {
  const { page } = phone;
  // Looked up anew at each use, so it can be named before the comment exists and also serves to
  // see it vanish.
  const own = page.getByRole('button').filter({ hasText: '这条经验我们也试过' });
  /** On the page of one comment, in its bar and over what was replied. */
  const heading = page.getByRole('heading', { name: '回复' }).last();
  // The field goes away only once the comment is accepted, so its disappearance is the sign that
  // the next step may follow.
  const send = async (hint: string, text: string) => {
    const field = page.getByPlaceholder(hint);
    await field.fill(text);
    await button('评论').click();
    await field.waitFor({ state: 'detached' });
  };
  await page.goto('/News?id=news-1');
  await button('评论 3').click();
  await button('写评论').click();
  await send('写评论', '这条经验我们也试过');

  await own.getByText('回复', { exact: true }).click();
  await send('回复林晓雨', '补充一点：要有人跟进');
  await page.getByText('补充一点：要有人跟进').waitFor();
  await back();
  // The list is read only after the comment's own page has gone, since both show the same comment.
  await heading.waitFor({ state: 'detached' });
  // The number in brackets has to rise without the article being loaded again.
  await own.getByText('回复(1)').waitFor();

  await own.click();
  await heading.waitFor(); // the list has such a button, too
  await page.getByRole('button', { name: '删除' }).first().click();
  // The first button merely asks; the one in the dialog deletes.
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).click();
  await heading.waitFor({ state: 'detached' }); // its page goes, too
  await own.waitFor({ state: 'detached' });
  await back();
  // Three as at the beginning: the withdrawn comment, along with its reply, no longer counts.
  await button('评论 3').waitFor();

  // The log keeps the order of the requests, so the comment comes first and its reply second.
  // Asking for POST leaves out reading and deleting.
  const [floor, reply] = (await log()).filter(({ method, path }) => method === 'POST' && path.endsWith('/discuss'));
  assert.deepEqual(floor!.body, { content: '这条经验我们也试过', parentId: null, type: 'cms' });
  // Any text will do that isn't empty; the comment's id is given by the server and not known here.
  assert.match(reply!.body.floorId, /./);
});

test('pictures are swiped, enlarged, saved and left with fingers', async () => {
  const { page } = phone;
  // Playwright's own touchscreen can only tap. Moving, holding and using two fingers take raw
  // events of the browser.
  const device = await page.context().newCDPSession(page);
  // A finger's id is its place in the list, so a finger must keep its place from one event to the
  // next. No points at all means that every finger is lifted.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: [number, number][]) =>
    device.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y], id) => ({ x, y, id })) });
  const shown = (place: number) => page.getByRole('img', { name: `第${place}张图片，共3张` });
  const swipe = async (from: number, to: number) => {
    await touch('touchStart', [from, 400]);
    // Ten small moves instead of one leap: from 300 to 150 the finger passes 285, 270 and so on.
    for (let step = 1; step <= 10; step++) await touch('touchMove', [from + ((to - from) * step) / 10, 400]);
    await touch('touchEnd');
  };
  const pictureWidth = () =>
    shown(3)
      .locator('img')
      .last()
      .evaluate((picture) => picture.getBoundingClientRect().width);

  await page.goto('/dev/components?section=Pictures');
  await page.getByText('三张图片，从第二张开始').click();
  await shown(2).waitFor();
  await shown(2).click({ trial: true }); // waits until it has slid up
  await swipe(300, 150);
  // on a machine that is busy for half a second, a finger that should have moved was held
  for (let tries = 0; tries < 5 && !(await shown(3).isVisible()); tries++) {
    // A finger taken for held has opened the choice to save, which lies over the picture and must
    // go before the next swipe.
    if (await page.getByText('保存到相册').isVisible()) await page.evaluate(() => (window as any).phone.pressBack());
    await swipe(350, 50);
    await page.clock.runFor(500);
  }
  await shown(3).waitFor();

  await shown(3).locator('img').last().waitFor({ state: 'attached' });
  await touch('touchStart', [180, 400]);
  // The second finger joins while the first stays down. They then move from 40 to 120 pixels
  // apart, three times as far.
  await touch('touchStart', [180, 400], [220, 400]);
  for (let step = 1; step <= 10; step++) await touch('touchMove', [180 - step * 4, 400], [220 + step * 4, 400]);
  await touch('touchEnd');
  await page.clock.runFor(500);
  // Wider than the phone's 390 pixels, so the picture has really grown beyond the screen.
  assert.ok((await pictureWidth()) > 450);

  await touch('touchStart', [200, 300]);
  const choice = page.getByText('保存到相册');
  // The finger stays down until the choice is there. Lifted sooner, this would be a tap, and a tap
  // closes the pictures, as the end of the test shows.
  await choice.waitFor();
  await touch('touchEnd');
  // Listening starts before the click, or a quick download would be over before anyone waits for
  // it.
  const [file] = await Promise.all([page.waitForEvent('download'), choice.click()]);
  assert.match(file.suggestedFilename(), /\.png$/);
  await toast(page, '已保存到相册');

  await page.touchscreen.tap(200, 300);
  await shown(3).waitFor({ state: 'detached' });
  await page.getByText('三张图片，从第二张开始').waitFor();
});
