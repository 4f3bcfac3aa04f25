// Picking and sending files, and writing comments, on a network that fails now and then.
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Locator } from 'playwright-core';
import { picture } from '../server/core/pictures.ts';
import { signIn, toast } from './browser.ts';
import { back, dev, log, phone, server, soon } from './fixture.ts';

// The fixture registers its own hook while it is imported, ahead of this one, so `phone` is
// already the fresh phone of the coming test.
beforeEach(() => signIn(phone, server.address, 'member'));

/**
 * The tests below end a failure by sending the same method and path once more without a status.
 */
const rule = (body: object) => dev('rule', body);

test('three picked files arrive in order, though the second is refused at first', async () => {
  const { page } = phone;
  const record = { method: 'POST', path: '/api/storage/record' };
  await page.goto('/dev/components?section=Attachments');
  await page.getByText('编辑附件').click();
  const names = ['会场.png', '合影.png', '签到.png'];
  // The wait for the chooser begins before the click; begun after it, the event could be missed.
  const [picker] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('添加附件').click()]);
  await picker.setFiles(
    names.map((name) => ({ name, mimeType: 'image/png', buffer: Buffer.from(picture(name, 256)) })),
  );
  await page.getByRole('button', { name: '签到.png', exact: true }).waitFor();

  // Two rules for the first two uploads: the first is accepted a second late, the second is
  // refused with 413 after the same delay. The delays also keep the progress toasts up long enough
  // to be seen.
  await rule({ ...record, delay: 1000, times: 1 });
  await rule({ ...record, delay: 1000, status: 413, times: 1 });
  const save = page.getByRole('button', { name: '保存' });
  await save.click();
  await toast(page, '正在上传1/3');
  await toast(page, '正在上传2/3');
  await toast(page, '413:文件大小超出限制');
  // A refused save must leave the picked files in the form, so that saving again needs no new
  // picking.
  assert.equal(await page.getByRole('button', { name: /^删除/ }).count(), 3);

  await save.click();
  await toast(page, '保存成功');
  await page.getByText(names.join('、')).waitFor();
  // The accepted uploads must be 会场 from the first save, then 合影 and 签到 from the second. If 会场
  // were sent again there would be four entries, and if 签到 had gone out in spite of the refusal it
  // would stand before 合影.
  const sent = (await log()).filter(({ path, status }) => path === record.path && status === 200);
  assert.deepEqual(
    sent.map(({ body }) => body.file[0].file),
    names,
  );
});

/**
 * `boundingBox` gives null for an element that is not shown, and taking that apart throws. Inside
 * `soon` this merely leads to another try.
 */
const edges = async (shown: Locator) => {
  const { y, height } = (await shown.boundingBox())!;
  return { top: y, bottom: y + height };
};

test('on a small phone no toast covers the way out of a failure, and no button the last row of a list', async () => {
  const { page } = phone;
  await page.setViewportSize({ width: 360, height: 640 });
  const list = { method: 'GET', path: '/api/v2.0/minuteWish/list/app' };
  await rule({ ...list, status: 500 });
  await page.goto('/HelpParirsMainPage');
  // as long as the toast stands: the failure takes its place only after it was drawn
  const seen = await page.waitForFunction(() => {
    const retry = [...document.querySelectorAll('div')].find(({ textContent }) => textContent === '点击重试');
    const toast = document.querySelector('[data-testid=toast]');
    const own = window as any;
    // Positions are noted while both elements stand, and a later poll overwrites an earlier one.
    // The function answers with them once the toast is gone; if the two were never seen together,
    // `edges` stays undefined and the wait times out.
    if (retry && toast) own.edges = [retry.getBoundingClientRect().bottom, toast.getBoundingClientRect().top];
    return !toast && own.edges;
  });
  const [retryEnd, toastStart] = await seen.jsonValue();
  assert.ok(retryEnd < toastStart);

  await rule(list);
  await page.getByText('点击重试').click();
  // A locator is looked up anew at every use, so after more rows have been loaded this means the
  // new last one.
  const lastRow = page.getByText('截止时间').last();
  const button = page.getByRole('button', { name: '新增微心愿' });
  // The wheel scrolls what lies under the pointer, which therefore goes to the middle of the small
  // screen: 360 / 2 = 180 and 640 / 2 = 320.
  await page.mouse.move(180, 320);
  await soon(async () => {
    await page.clock.runFor(1000);
    await page.mouse.wheel(0, 5000);
    assert.equal(await page.getByText('没有更多数据').isVisible(), true);
    assert.equal((await edges(lastRow)).bottom < (await edges(button)).top, true);
  });
});

test('a comment that could not be sent stays in the popup until it is', async () => {
  const { page } = phone;
  await page.goto('/CMSDiscussPage?id=course-1&type=course');
  await page.getByRole('button', { name: '写评论' }).click();
  const field = page.getByPlaceholder('写评论');
  await field.fill('学到了，谢谢分享');
  const posts = { method: 'POST', path: '/api/cms/*' };
  // With status 0 the page reports a lost connection, not an answer of the server.
  await rule({ ...posts, status: 0 });
  const send = page.getByRole('button', { name: '发布' });
  await send.click();
  await toast(page, '网络连接失败!');
  assert.equal(await field.inputValue(), '学到了，谢谢分享');
  await rule(posts);
  await send.click();
  await page.getByRole('button', { name: '再次提交' }).click();
  await toast(page, '发布成功！');
  // The popup has to be gone first, so that the text found next is the comment in the page and not
  // the draft.
  await field.waitFor({ state: 'detached' });
  await page.getByText('学到了，谢谢分享').waitFor();
});

test('charts are fetched with the first of them, again after a failure, and tell their values at a tap', async () => {
  const { page } = phone;
  const fetched: string[] = [];
  // Listening starts before the first page is opened; otherwise a chart file loaded with the start
  // page would go unnoticed.
  page.on('request', (request) => fetched.push(request.url()));
  await page.goto('/');
  await page.getByRole('tab', { name: '资讯' }).waitFor();
  const isCode = (url: string) => url.includes('/ChartView-');
  assert.deepEqual(fetched.filter(isCode), []);

  const code = '**/ChartView-*.js';
  // The request is broken off in the browser, so no rule of the server is needed. The route must
  // be removed before the retry, or that would fail as well.
  await page.route(code, (route) => route.abort());
  await page.goto('/dev/components?section=Charts');
  const retry = page.getByRole('button', { name: '点击重试' });
  await retry.first().waitFor();
  // A chart that was still asking would bring all of them as soon as that works.
  await soon(async () => assert.equal(await page.getByLabel('加载中').count(), 1)); // the one without data
  await page.unroute(code);
  await retry.first().click();
  const charts = page.getByRole('img', { name: /^我的：道德修养 58/ });
  // The position counts from the top left corner of the chart, and the value has to appear inside
  // the chart that was tapped.
  await charts.tap({ position: { x: 195, y: 95 } });
  await charts.getByText('58', { exact: true }).waitFor();
  assert.equal(await retry.count(), 0); // one try brings all of them
});

test('what others wrote scrolls with its page, runs nothing, and opens its pictures and links', async () => {
  const { page } = phone;
  await page.goto('/dev/components?section=RichTexts');
  const [guide, pasted, changing] = [0, 1, 2].map((place) => page.getByTitle('网页').nth(place));
  const text = (frame: typeof guide) => frame!.contentFrame().locator('#outPut');
  await text(pasted).getByText('专题学习研讨').waitFor();
  // This means something only after the wait above: a frame that is still empty would pass too.
  assert.ok(!(await text(pasted).innerText()).includes('不应出现'));
  // The function runs inside the frame, so `document` and `innerWidth` are the frame's own. A
  // difference of 0 means that nothing can be scrolled sideways.
  const tooWide = await text(pasted).evaluate(() => document.documentElement.scrollWidth - innerWidth);
  assert.equal(tooWide, 0);

  /** Neither is a part of the text hidden nor does it end in an empty place. */
  const fits = () =>
    soon(async () => {
      await changing!.scrollIntoViewIfNeeded(); // a browser measures nothing that lies far away
      // Negative when the end of the text is cut off. Less than one pixel is let through for
      // fractions: a frame 412 high around a text that ends at 411.4 leaves 0.6 and passes.
      const spare = await text(changing).evaluate((all) => innerHeight - all.getBoundingClientRect().bottom);
      assert.ok(spare >= 0 && spare < 1, `${spare} spare`);
    });
  await text(changing).getByText('党支部是党的基础组织').waitFor();
  await fits();
  await page.getByRole('button', { name: '加一段' }).press('Enter'); // pictures that come in move it
  // The second occurrence exists once the paragraph has been added; without this wait `fits` could
  // measure the old text.
  await text(changing).getByText('党支部是党的基础组织').nth(1).waitFor();
  await fits();

  await text(guide).getByRole('img').click();
  await page.waitForURL(/LGImageViewer\?index=0/);
  await back();
  await text(guide).getByText('《支部工作手册》').click();
  await page.waitForURL(/News\?url=.*guide/);
});
