// News: channels, the reader and what it offers beside the text.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, toast } from './browser.ts';
import { back, dev, log, page, phone, server, soon, openOwn } from './fixture.ts';

/**
 * Matches a part of the path and counts from the start of the test, so the callers compare totals
 * or take the last entry.
 */
const seen = async (part: string) => (await log()).filter(({ path }) => path.includes(part));

/** What the server has under an id. */
const answer = (id: string, item: object) =>
  dev('rule', {
    method: 'GET',
    path: `/api/cms/content1/${id}`,
    body: { success: true, data: { id, title: '标题', ...item } },
  });

/**
 * The reader's own frame comes first in the document. Pages opened from a link lie in the second
 * one, which is why they are looked up with nth(1).
 */
const article = () => page.frameLocator('iframe').first();
/**
 * The exact match matters: by default a name matches in part, and 朗读 would then find 停止朗读 too.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * Not exact, since the name of a row holds more than its title.
 */
const row = (title: string) => page.getByRole('button', { name: title }).filter({ visible: true });

test('a link in an article, back to the article as it was, back to the list as it was', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/');
  await page.getByRole('tab', { name: '资讯' }).click();
  const next = row('青年党员走进车间');
  // The list is scrolled away from its top, so that a position lost on the way back would show in
  // the coordinates.
  await next.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await page.clock.runFor(300);
  const place = await next.boundingBox();
  const first = row('扎根一线办实事').last();
  await first.evaluate((element) => (element as HTMLElement).click()); // as it lies, without scrolling to it

  await article().locator('img:not([data-src])').waitFor(); // has its height by now
  await article()
    .getByText('服务窗口延长')
    .evaluate((element) => element.scrollIntoView({ block: 'center' }));
  // Measured after scrolling and before the link is followed; the same box is expected once the
  // outside page is closed.
  const heading = await article().getByText('三、上门代办').boundingBox();
  await article().getByText('服务窗口延长').click();
  const outside = page.frameLocator('iframe').nth(1);
  await outside.getByText('相关阅读').click();
  await outside.getByText('转颈、耸肩').waitFor();
  assert.equal(await button('朗读').count(), 0);
  // The first link was followed inside the outside frame, so 返回 goes one step back within it and
  // the business page shows again. The back() after that closes the outside page as a whole.
  await button('返回').last().click();
  await outside.getByText('二十三项业务').waitFor();
  await back();
  // Without waiting for the frame to go, the article could be measured while the page above it is
  // still leaving.
  await page.locator('iframe').nth(1).waitFor({ state: 'detached' });
  assert.deepEqual(await article().getByText('三、上门代办').boundingBox(), heading);
  await back();
  await page.locator('iframe').waitFor({ state: 'detached' });
  assert.deepEqual(await next.boundingBox(), place);

  // The title is grey now, after a new start too.
  const title = page.getByText('扎根一线办实事').filter({ visible: true }).last();
  // Reads the colour that is really applied, whichever style rule it comes from.
  const colour = () => title.evaluate((element) => getComputedStyle(element).color);
  assert.equal(await colour(), 'rgb(145, 145, 145)');
  await page.reload();
  await page.getByRole('tab', { name: '资讯' }).click();
  await title.waitFor();
  assert.equal(await colour(), 'rgb(145, 145, 145)');
});

test('labels narrow a channel; other channels have a page of their own; failures can be tried again', async () => {
  await signIn(phone, server.address, 'member');
  // The first request gets an empty list of labels, which brings up the retry button. The rule
  // then is used up and the second request gets the real answer.
  await dev('rule', { method: 'GET', path: '/api/cms/channel/zzbgz', body: { success: true, data: [] }, times: 1 });
  await page.goto('/Information?channel=zzbgz&title=组织部工作');
  await button('点击重试').click();
  await page.getByRole('tab', { name: '制度文件' }).click();
  await row('值班交接清单').waitFor();
  // The path still names the channel that was opened, while the query carries the code of the tab
  // chosen in it.
  assert.equal((await seen('/api/cms/content/zzbgz')).at(-1)!.query.channelCode, 'zzbgz-zd');

  await page.goto('/Information');
  await page.getByRole('tab', { name: '学习园地' }).click();
  const other = row('半小时微课');
  await other.first().waitFor();
  // The unlabelled rows must go and a fitting one appear. The query checked at the end shows that
  // the server did the narrowing and the page didn't just hide rows.
  await page.getByRole('radio', { name: '技能' }).click();
  await other.first().waitFor({ state: 'detached' });
  await row('表格小技巧').waitFor();
  assert.equal(await other.count(), 0);
  assert.equal((await seen('/api/cms/content1')).at(-1)!.query.labelId, 'zx-xx-技能');
});

test('nothing that an article or an outside page brings along reaches the app', async () => {
  await signIn(phone, server.address, 'member');
  // This page sends its parent five kinds of message as soon as it loads, and writes 收到 into
  // itself for each message it receives. So both directions can be checked.
  await page.route('http://outside.test/**', (route) =>
    route.fulfill({
      contentType: 'text/html; charset=utf-8',
      body: `<p>外部页面</p><script>
        for (const type of ['err', 'link', 'image', 'getTicket', 'ready'])
          parent.postMessage(JSON.stringify({ type, value: '来自外部' }), '*');
        onmessage = ({ data }) => document.body.append('收到' + JSON.stringify(data));
      </script>`,
    }),
  );
  const marks: string[] = [];
  page.on('console', (message) => marks.push(message.text()));
  // Init scripts run in every frame before the frame's own scripts, and have to be added before
  // the page is opened. A script that got through and posted "ran" to a window would end up in
  // marks by way of the console.
  await page.addInitScript(() =>
    addEventListener('message', ({ data }) => {
      if (data === 'ran') console.log('ran');
    }),
  );
  await page.goto('/News?id=news-unsafe');
  // The tags around 外来内容 must be readable as text, which shows that this markup was not
  // interpreted.
  for (const text of ['<b>外来内容</b>', '第一段文字', '第二段文字', '第三段文字'])
    await article().getByText(text).waitFor();
  // Clicking gives handlers that might have survived in these paragraphs the chance to run before
  // marks is checked.
  await article().getByText('第一段文字').click();
  await article().getByText('第二段文字').click();
  assert.equal(await article().locator('#outPut').locator('iframe, form, script, [onclick]').count(), 0);

  // The same attribute serves three ways of linking: a plain link, one inside a drawing through
  // xlink:href, and an area of an image map that covers the whole picture.
  const goes = 'href="http://outside.test/page"';
  await answer('x', {
    txt: `<p><a ${goes}>文字链接</a></p><svg height="30"><a xlink:${goes}><text y="20">图形链接</text></a></svg>
      <img usemap="#areas" style="width:300px;height:200px" src="/storage/picture/a.jpg">
      <map name="areas"><area shape="default" ${goes}></map>`,
  });
  await page.goto('/News?id=x');
  await button('朗读').click();
  const outside = page.frameLocator('iframe').nth(1);
  // Each way of linking must open the outside page in a frame of its own, above the article. The
  // 500 ms give a message to it time to arrive.
  for (const link of [article().getByText('文字链接'), article().getByText('图形链接'), article().locator('img')]) {
    await link.click();
    await outside.getByText('外部页面').waitFor();
    await page.clock.runFor(500);
    assert.equal(await outside.getByText('收到').count(), 0);
    await back();
    await page.locator('iframe').nth(1).waitFor({ state: 'detached' });
  }

  // Should an address get into the reader's own page all the same, the article comes back.
  const [, own] = page.frames();
  // The wait is set up before the address changes, or the response could pass unnoticed.
  const taken = page.waitForResponse('http://outside.test/taken');
  await own!.evaluate(() => void (location.href = 'http://outside.test/taken'));
  await taken;
  await article().getByText('文字链接').waitFor();
  assert.equal(await page.getByText('来自外部').count(), 0);
  assert.ok(!marks.includes('ran'));
});

test('what was pasted from a document editor fits the window, and its pictures keep their shape', async () => {
  await signIn(phone, server.address, 'member');
  // The text alone is 12 times 7 characters on one line that may not wrap, and the section, the
  // first picture and the table ask for fixed widths beyond that of a phone.
  await answer('x', {
    txt: `<section style="width:677px;min-width:600px"><p style="white-space:nowrap">${'很长的一段话，'.repeat(12)}</p></section>
      <img style="width:1200px;height:800px" src="/storage/picture/a.jpg"><img style="height:20px" src="/storage/picture/b.jpg">
      <table style="width:900px"><tr><td style="width:450px">时间</td><td style="width:450px">地点</td></tr></table>`,
  });
  await page.goto('/News?id=x');
  // Both pictures must have loaded. Before that their natural size is 0, and 0 / 0 gives NaN, with
  // which the comparison of shapes would pass without having checked anything.
  await article().locator('img:not([data-src])').nth(1).waitFor();
  // Within this test the name hides the helper that searches the log. An element counts as too
  // wide when its right edge passes the window or when its contents are wider than the window.
  const seen = await article()
    .locator('html')
    .evaluate((html) => ({
      tooWide: [...html.querySelectorAll('#outPut *')].filter(
        (element) => element.getBoundingClientRect().right > html.clientWidth || element.scrollWidth > html.clientWidth,
      ).length,
      pictures: [...html.querySelectorAll('img')].map(({ width, height, naturalWidth, naturalHeight }) => ({
        height,
        squashed: Math.abs(width / height - naturalWidth / naturalHeight) > 0.1,
      })),
    }));
  assert.equal(seen.tooWide, 0);
  // Shapes are compared as width by height: a picture of 3 to 2 shown at 300 by 800 gives 0.375
  // against 1.5 and counts as squashed.
  assert.deepEqual(
    seen.pictures.map(({ squashed }) => squashed),
    [false, false],
  );
  // A small size that was set on purpose is kept.
  assert.equal(seen.pictures[1]!.height, 20);
});

test('what can’t be shown says so and stays so, and is asked for again where that may help', async () => {
  await signIn(phone, server.address, 'member');
  // Used for two items: one without an address, which must end in a message, and one with an
  // address, which must open it.
  const link = { contentType: '1e8571bf8366cd7b18637307bb07dc0' };
  await answer('empty', link);
  for (const [id, message] of [
    ['news-withdrawn', '该资讯已下架'],
    ['empty', '内容不存在或已删除'],
  ]) {
    await page.goto(`/News?id=${id}`);
    await page.getByText(message!).waitFor();
    // The message has to be there still after 5 seconds on the page's clock, so no later step may
    // replace it. There is no retry button, as asking again would bring the same answer.
    await page.clock.runFor(5000);
    await page.getByText(message!).waitFor();
    assert.equal(await button('点击重试').count(), 0);
    assert.equal(await button('朗读').count(), 0);
  }
  // Here the failure lasts for one request, so the retry button must lead to the article.
  await dev('rule', { method: 'GET', path: '/api/cms/content1/news-1', status: 500, times: 1 });
  await page.goto('/News?id=news-1');
  await button('点击重试').click();
  await article().getByText('一、首问负责').waitFor();

  await page.route('http://www.outside.test/page', (route) =>
    route.fulfill({ contentType: 'text/html; charset=utf-8', body: '外部页面' }),
  );
  await answer('short', { ...link, externalUrl: 'www.outside.test/page' });
  await page.goto('/News?id=short');
  await page.frameLocator('iframe').getByText('外部页面').waitFor();
});

test('pictures are fetched as they come into view, and open in the viewer', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/News?id=news-pictures');
  // Matched exactly, because 作品1 is also the beginning of 作品10 and 作品120.
  await article().getByText('作品1', { exact: true }).waitFor();
  await page.clock.runFor(500);
  const fetched = async () => (await seen('/storage/picture/season-')).length;
  assert.ok((await fetched()) < 10);
  await article()
    .getByText('作品120', { exact: true })
    .evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await page.clock.runFor(500);
  await soon(async () => assert.ok((await seen('season-120.jpg')).length));
  // Jumping to picture 120 may fetch its neighbours but not the many that were passed over, so the
  // total stays below 25.
  assert.ok((await fetched()) < 25);
  // Both counts start at 0: position 119 is the picture 作品120, and the viewer gets index=119.
  await article().locator('img').nth(119).click();
  await page.waitForURL(/LGImageViewer\?index=119/);
});

test('reads an article aloud to its end', async () => {
  await signIn(phone, server.address, 'member');
  await answer('s', { title: '短讯', txt: '<p>今天晴。</p>' });
  await page.goto('/News?id=s');
  await button('朗读').click();
  await button('停止朗读').waitFor();
  // Nobody presses anything here, so the button turning back to 朗读 means that the reading came to
  // its end. The short text takes a single request for sound.
  await button('朗读').waitFor();
  assert.equal((await seen('/text2audio')).length, 1);

  // Some 18,000 characters keep the reading going until the test interrupts it, first by opening a
  // picture and then by playing the video.
  await answer('s', {
    title: '长文',
    txt: `<img src="/storage/picture/news.jpg"><video src="/storage/video/news"></video>${'<p>今天晴，明天多云。</p>'.repeat(2000)}`,
  });
  // The address is the same as before, so a reload is what fetches the new text.
  await page.reload();
  await button('朗读').click();
  await button('停止朗读').waitFor();
  await article().locator('img').first().click();
  await page.waitForURL(/LGImageViewer/);
  await back();
  await article().locator('img').first().waitFor();
  // Opening the viewer must have ended the reading, and coming back must not start it again.
  assert.equal(await button('停止朗读').count(), 0);

  await button('朗读').click();
  await button('停止朗读').waitFor();
  await article().locator('.video').click();
  await button('朗读').waitFor();

  await page.reload();
  // With status 0 the app reports a failed connection instead of an error from the server.
  await dev('rule', { path: '/text2audio', status: 0 });
  await button('朗读').click();
  await toast(page, '网络链接失败');
  assert.equal((await seen('/token')).length, 1); // the second time it was at hand
});

test('likes, shares and earns points', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/News?id=news-1&showLike=true');
  await page.getByText('资讯阅读').waitFor();
  await page.getByText('+0.5').waitFor();
  await button('点赞 96').click();
  await button('点赞 97').waitFor();
  // Taking the like back fails from now on. The count must read 97 after the pause, whether it was
  // lowered for a moment or not.
  await dev('rule', { method: 'DELETE', path: '/api/isPraise/unLike/news-1', status: 500, body: {} });
  await button('点赞 97').click();
  await page.clock.runFor(500);
  await button('点赞 97').waitFor();

  await button('分享').click();
  await button('微信朋友圈').click();
  // The page's phone object records the calls made to it, so the last one tells what was shared
  // and its arguments can be read afterwards.
  await page.waitForFunction(() => (window as any).phone.calls.at(-1)?.name === 'WeChat.shareToTimeline');
  const [link] = await page.evaluate(() => (window as any).phone.calls.at(-1).args);
  // Fetched from the test without the app's token: whoever receives the link must be able to open
  // it.
  assert.equal((await fetch(link.webpageUrl)).status, 200);
  assert.match(link.thumbImage, /\/dj\/storage\/picture\/news-1\.jpg$/);
  await page.evaluate(() => ((window as any).phone.wechat.installed = false));
  await button('分享').click();
  await button('微信好友').click();
  await toast(page, '请安装微信');
});

test('older servers: no reading aloud, and the share circle at once', async () => {
  await signIn(phone, server.address, 'member', '1008');
  await page.goto('/News?id=notice-1&replaceType=notiDetail');
  await article().getByText('组织生活会').first().waitFor();
  // No choice of targets comes up on this server; the press alone leads to the page for
  // publishing.
  await button('分享').click();
  await page.waitForURL(/PublishTimeLine/);
  assert.equal(await button('朗读').count(), 0);
  assert.equal(await button('写评论').count(), 0);
});

test('a page that signs its users in gets a new ticket when it asks; other pages don’t', async () => {
  await signIn(phone, server.address, 'member');
  const ask = `<script>const ask = () => parent.postMessage('{"type":"getTicket"}', '*')</script>`;
  // The two dots of the pattern stand for the slashes. Both hosts serve the same page, with a
  // button that asks for a ticket and a link to the other host.
  await page.route(/^http:..(portal|other)\.test/, (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `${ask}<button onclick="ask()">ask</button><a href="http://other.test/">go</a>`,
    }),
  );
  // Reads the address the app has set on the frame. It doesn't change when the page inside moves
  // on to another one.
  const addresses = () => page.locator('iframe').getAttribute('src');
  const address = `/News?domainId=d1&url=${encodeURIComponent('http://portal.test/?a=1')}`;
  await page.goto(address); // made up by somebody else: no ticket for whoever is named there
  await page.frameLocator('iframe').getByText('ask').waitFor();
  assert.equal(await addresses(), 'http://portal.test/?a=1');
  // The address is the same as before; just the way it is opened differs, and that decides about
  // the ticket.
  await openOwn(page, address);
  const portal = page.frameLocator('iframe');
  await portal.getByText('ask').waitFor();
  const first = await addresses();
  // The address has a query already, so the ticket is joined to it with & and a=1 stays.
  assert.match(first!, /^http:\/\/portal\.test\/\?a=1&ticket=DT-member-\w+$/);
  await portal.getByText('ask').click();
  await page.waitForFunction((old) => document.querySelector('iframe')!.src !== old, first);
  const second = await addresses();
  // The new ticket must take the place of the old one and not be added behind it.
  assert.equal(second!.match(/ticket=/g)!.length, 1);
  // The frame now shows the other host although its src still names the portal. A request from
  // there must change nothing.
  await portal.getByText('go').click();
  await page.clock.runFor(500);
  await portal.getByText('ask').click();
  await page.clock.runFor(500);
  assert.equal(await addresses(), second);
  // One ticket was asked for on opening and one by the portal's button; the press on the other
  // host must not add a third.
  await soon(async () => assert.equal((await seen('/auth/ticket')).length, 2));
});
