// The first screen of the day, on good and bad networks.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, tapPause, toast } from './browser.ts';
import { back, dev, leaveAndReturn, log, page, phone, server, soon, quiet } from './fixture.ts';

/**
 * A later rule for the same method and path that names neither delay nor status lets that path
 * answer normally again, and the tests below lift their failures this way.
 */
const rule = (body: object) => dev('rule', body);
/** Unlike the fixture's, it must be the only one. */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' });

/**
 * Signing in comes before the first page load, so the page starts as this user. Tests that need
 * rules or scripts in place before that load call signIn and goto themselves.
 */
async function open(loginName: string, cid?: string) {
  await signIn(phone, server.address, loginName, cid);
  await page.goto('/');
}
/**
 * Drags down 220 pixels, from 300 to 520, in six moves of 40 or less, so that the page sees a
 * finger travelling and not one jump.
 */
async function pull() {
  await page.mouse.move(195, 300);
  await page.mouse.down();
  for (let y = 320; y <= 520; y += 40) await page.mouse.move(195, y);
  await page.mouse.up();
}
/** The tiles in their order, without the last one, which leads to the app centre. */
async function tiles() {
  // Without this wait the last tile might be missing: indexOf would then give -1, and slice(0, -1)
  // would take nearly all the buttons of the page.
  await button('全部应用').waitFor();
  const names = await page.getByRole('button').allInnerTexts();
  // A tile with a number above its name reads as two lines, and the last line is the name:
  // "3\n通知公告" gives 通知公告.
  const texts = names.map((text) => text.split('\n').at(-1)!);
  const end = texts.indexOf('全部应用');
  // Other buttons stand before the tiles as well. Names of two to four Chinese characters pass,
  // while 今天不再显示 with its six, or a headline with punctuation, drops out.
  return texts.slice(0, end).filter((text) => /^[\u4e00-\u9fff]{2,4}$/.test(text));
}

test('a morning with birthdays, three tasks and a new notice', async () => {
  await open('member');
  await page.getByText('今日还有3条任务未处理').waitFor();
  await page.getByLabel(/^消息，\d+条未读/).waitFor();

  // The greetings take turns: a tap on one that is just sliding away opens nothing.
  await soon(async () => {
    await button(/^祝贺.+加入中国共产党1周年;/)
      .first()
      .click({ timeout: 3000 })
      .catch(() => {});
    // The failed click above is swallowed on purpose: whether this text appears decides if the
    // attempt counted or has to be repeated.
    await page.getByText('今天是你们的入党周年纪念日', { exact: false }).waitFor({ timeout: 3000 });
  });
  await page.getByText('软件研发党支部').waitFor();
  assert.equal(await back(), true);
  await page.getByText('今天是你们的入党周年纪念日', { exact: false }).waitFor({ state: 'detached' });

  await button('今天不再显示').click();
  await page.getByText('您已累计签到12天').waitFor();
  // The choice not to see the greetings again today has to outlast a reload. count() does not
  // wait, so the text that follows the greetings is awaited before they are counted.
  await page.reload();
  await page.getByText('您已累计签到12天').waitFor();
  assert.equal(await button('今天不再显示').count(), 0);
});

test('a day with nothing to do leads to the news', async () => {
  await open('activist');
  await page.getByText('今日无任务，放松一下').waitFor();
  await page.getByText('签到成功').waitFor();
  // Counted only after both texts above have come, because a count taken on a page still being
  // drawn would be 0 anyway.
  assert.equal(await page.getByText('热门资讯').count(), 0);
  await button('资讯').click();
  await page.getByRole('tab', { name: '社区生活' }).waitFor();
});

test('the first part shows while others are on their way, and nothing moves when they come', async () => {
  // An init script runs anew in each document before the page's own scripts, so each goto below
  // starts with an empty list and misses no early shift.
  await page.addInitScript(() => {
    const shifts: unknown[] = ((window as any).shifts = []);
    new PerformanceObserver((list) => {
      for (const entry of list.getEntries() as any[])
        for (const { node, previousRect: from, currentRect: to } of entry.sources) {
          // An element that has left the page gives no node. Its text is then empty, but the shift
          // is still recorded.
          const text: string = node?.textContent ?? '';
          if (/^[\ue000-\uf8ff]$/.test(text)) continue; // a sign, in its own place: its font has come
          shifts.push(`${text.slice(0, 30)} (${from.x}, ${from.y}) to (${to.x}, ${to.y})`);
        }
    }).observe({ type: 'layout-shift', buffered: true });
  });
  // the admin has but one row of tiles
  await signIn(phone, server.address, 'admin');
  const late = ['/api/cms/content1', '/api/resource/shortcut', '/api/remind/task/self', '/api/user/date/notice'];
  for (const path of late) {
    // A minute is far longer than the other parts need, so whatever shows meanwhile was drawn
    // without this answer.
    await rule({ method: 'GET', path, delay: 60_000 });
    await page.goto('/');
    // The sign that the rest is there must not depend on the request held back. While the tasks
    // are late, a tile serves; in the other rounds the line about the tasks does.
    const came = path === '/api/remind/task/self' ? button('组织画像') : page.getByText('今日还有3条任务未处理');
    await came.waitFor();
    await soon(async () => {
      // Earlier rounds asked for the same path too, so the last call is the one that counts. As
      // long as it has no status, it has not been answered.
      const last = (await log()).findLast((call) => call.path === path);
      assert.equal(last?.status, undefined, `${path} had already come`);
    });
    // Takes the delay away without loading the page again, so the late part has to find its place
    // in the page already drawn, which is where a shift would happen.
    await rule({ method: 'GET', path });
    await page.getByText('今日还有3条任务未处理').waitFor();
    await button('组织画像').waitFor();
    await button(/^祝贺.+生日快乐/)
      .first()
      .waitFor();
    // The spinner is hidden once loading is over, so the wait is for an attached element: waiting
    // for a visible one would never end.
    await page.getByTestId('refresh-spinner').and(page.locator('[aria-hidden="true"]')).waitFor({ state: 'attached' });
    assert.deepEqual(await page.evaluate(() => (window as any).shifts), [], path);
  }
});

test('whichever request fails, the page stays as it was and says so once', async () => {
  await open('member');
  await page.getByText('热门资讯').waitFor();
  await page.getByTestId('refresh-spinner').and(page.locator('[aria-hidden="true"]')).waitFor({ state: 'attached' });
  // The number of task lines followed by the tile names, such as "1资讯,主题党日,…". One string is
  // enough to notice a part that vanished, was added or changed places.
  const content = async () => (await page.getByText('今日还有').count()) + (await tiles()).join();
  const before = await content();
  // A toast disappears by itself, so each one is noted as it is added. The list lives in the
  // window and would be lost on a reload, which is why the rounds below pull to refresh instead.
  await page.evaluate(() => {
    const told: string[] = ((window as any).told = []);
    new MutationObserver((changes) => {
      for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes]))
        if ((node as Element).querySelector?.('[data-testid="toast"]')) told.push(node.textContent!);
    }).observe(document.body, { childList: true, subtree: true });
  });
  const paths = [
    'cms/content1',
    'resource/shortcut',
    'main/learnSignin/getDate',
    'user/date/notice',
    'remind/task/self',
  ];
  for (const [place, path] of paths.entries()) {
    await rule({ method: 'GET', path: `/api/${path}`, status: 500 });
    await pull();
    // The list grows over the rounds: in the third, place is 2 and three messages are due. This
    // waits for at least that many, and the comparison below then refuses a surplus one.
    await page.waitForFunction((count) => (window as any).told.length >= count, place + 1);
    assert.equal(await content(), before);
    assert.deepEqual(
      await page.evaluate(() => (window as any).told),
      Array(place + 1).fill('500:服务异常，请稍后重试'),
    );
    // Lifted before the next round, so that one request at a time fails and each pull accounts for
    // exactly one message.
    await rule({ method: 'GET', path: `/api/${path}` });
  }
});

test('an opening that fails altogether can be tried again', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/');
  await page.getByText('待办任务').waitFor();
  for (const path of [
    '/api/cms/*',
    '/api/resource/*',
    '/api/remind/*',
    '/api/user/date/*',
    '/api/main/*',
    '/api/index/*',
    '/api/volunteerService/*',
  ])
    await rule({ path, status: 0 });
  await page.reload();
  await toast(page, '网络连接失败!');
  await button('点击重试').waitFor();
  await quiet(); // all of them have failed
  // Comes after the requests have gone quiet: one still under way might otherwise succeed now, and
  // the page could fill without the retry that is being tested.
  await dev('reset');
  await button('点击重试').click();
  await page.getByText('今日还有3条任务未处理').waitFor();
});

test('a first start without a server is made good later, the server’s release and its tabs too', async () => {
  await signIn(phone, server.address, 'member');
  // Set before the first page load, unlike in the test above, so the app has no earlier answers
  // from a normal opening to fall back on.
  await rule({ path: '/api/*', status: 0 });
  await page.goto('/');
  await button('点击重试').waitFor();
  await page.getByRole('tab', { name: '互动' }).waitFor(); // as for the oldest servers
  await dev('reset');
  await button('点击重试').click();
  await page.getByText('今日还有3条任务未处理').waitFor();
  await page.getByRole('tab', { name: '资讯' }).waitFor();
});

test('seven shortcuts rearranged', async () => {
  await open('member');
  const before = await tiles();
  assert.deepEqual(before, ['资讯', '主题党日', '在线考试', '党费交纳', '任务管理', '投票调查', '通知公告']);
  await button('全部应用').click();
  await button('编辑').click();
  assert.equal(await button('移除资讯').first().isDisabled(), true);

  const mark = async (name: string) => {
    await button(name).first().click();
    await page.clock.runFor(tapPause); // marks answer once in 600 ms
  };
  await mark('添加讲党课');
  await toast(page, '首页最多添加7个应用');
  // The list is full at seven, so each addition needs a removal first. 主题党日 goes and 讲党课 joins at
  // the end, then 在线考试 goes and 主题党日 comes back behind 讲党课, which gives the order expected at the
  // end.
  await mark('移除主题党日');
  await mark('添加讲党课');
  await mark('移除在线考试');
  await mark('添加主题党日');

  // Fails once. The second press sends the same changes without marking them again, so the editor
  // has to keep them, and stay open, after a failure.
  await rule({ method: 'PUT', path: '/api/resource/shortcut', status: 500, times: 1 });
  await button('保存').click();
  await toast(page, '保存失败');
  await button('保存').click();
  await toast(page, '保存成功');
  await button('编辑').waitFor();
  // The home page need not ask the server to know them.
  await rule({ method: 'GET', path: '/api/resource/shortcut', status: 500 });
  await back();
  // tiles() reads the names at once, so the new tile is awaited first.
  await button('讲党课').waitFor();
  assert.deepEqual(await tiles(), ['资讯', '党费交纳', '任务管理', '投票调查', '通知公告', '讲党课', '主题党日']);
});

test('the banner goes round by itself and under the finger, and opens what it shows', async () => {
  await open('member');
  const first = button('扎根一线办实事：基层党支部服务群众的十个做法');
  await first.waitFor();
  // Asks what lies under a point in the middle of the banner, since the neighbouring pages are in
  // the document too and a search by name could find one that is out of sight. Six characters are
  // enough to tell the pages apart.
  const shown = () =>
    page.evaluate(() => {
      const at = document.elementFromPoint(195, 150)!.closest('[role="button"]')!;
      return at.getAttribute('aria-label')!.slice(0, 6);
    });
  assert.equal(await shown(), '扎根一线办实');
  await page.clock.runFor(500); // the pages beside the first one are made a moment later
  // Touches go in through the browser's debugging protocol, which makes the browser scroll as it
  // does under a finger. Mouse events would not do that.
  const touch = await page.context().newCDPSession(page);
  const swipe = async (from: number, to: number) => {
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
      touch.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y: 150 }] });
    await send('touchStart', from);
    // Eight equal steps: from 60 to 340 that is 35 pixels each, ending exactly at the target.
    for (let step = 1; step <= 8; step++) await send('touchMove', from + ((to - from) * step) / 8);
    await send('touchEnd');
    await page.waitForTimeout(900); // the browser moves the pages itself
  };
  // A drag to the right on the first page asks for the one before it, so the banner has to go
  // round backwards. The timer then brings the first page back.
  await swipe(60, 340);
  assert.equal(await shown(), '基层党建工作');
  // The timer runs on the page's clock, which the test moves on, but the sliding takes real time,
  // hence the second wait.
  await page.clock.runFor(4500);
  await page.waitForTimeout(tapPause);
  assert.equal(await shown(), '扎根一线办实');
  await first.click();
  await page.waitForURL(/\/News\?.*id=news-1/);
});

test('the page of an older server lists the tasks themselves', async () => {
  await open('member', '1008');
  await page.getByText('交纳本月党费').waitFor();
  await page.getByRole('heading', { name: '首页' }).waitFor();
  assert.equal(await button('置顶').count(), 0);
  await button('今天不再显示').click();
  await page.getByText('答题签到正确可领取积分').waitFor();
  await button('资讯').click();
  await page.waitForURL(/\/Information/);
});

test('an address that somebody else made up signs the user in nowhere, nor out', async () => {
  const { page } = phone;
  await signIn(phone, server.address, 'member');
  // Stringified twice, so the parameter holds a JSON string whose content is JSON again, and a
  // reader has to parse it two times to reach the uuid.
  const code = `qrData=${encodeURIComponent(JSON.stringify('{"uuid":"activity-1"}'))}`;
  for (const address of [`/QRResult?${code}`, `/ActivityQResult?${code}`, '/SSOLogoutPage?ssoUrl=/?']) {
    await page.goto(address);
    await page.getByRole('tab', { name: '首页' }).waitFor();
    // Gives anything the page put off by up to a second the chance to run, so that it would be in
    // the log by the time it is read.
    await page.clock.runFor(1000);
  }
  // The end mark belongs to signin alone: /api/main/learnSignin/getDate, which merely reads, does
  // not match, while a path ending in signin or containing sweep does, in any case of letters.
  assert.ok(!(await log()).some(({ path }) => /sweep|signin$/i.test(path)));
});

test('the app left open overnight shows the new day, what the user may do by now, and what was being written', async () => {
  await open('member');
  await button('今天不再显示').click();
  await page.getByText('您已累计签到12天').waitFor();
  await page.getByRole('tab', { name: '资讯' }).click();
  // The home page carries the same headline and may still be in the document behind this tab, so
  // hidden matches are left out.
  await page.getByText('扎根一线办实事：基层党支部服务群众的十个做法').filter({ visible: true }).first().click();
  await button('写评论').click();
  await page.getByRole('textbox').fill('写得很好');
  // Gives the paths requested because of act. quiet() returns the length of the log once nothing
  // is under way, and what lies beyond that point after the second quiet() belongs to act.
  const heard = async (act: () => Promise<unknown>) => {
    const before = await quiet();
    await act();
    await page.clock.runFor(1000);
    await quiet();
    const paths = (await log()).slice(before).map(({ path }) => path);
    return paths.filter((path) => !path.startsWith('/api/credit/')); // reading is rewarded
  };

  const badges = ['/api/push/pushNotice', '/api/push/pushNotice/msgData', '/api/v1.9/notice/count'];
  // Sorted because the three requests may arrive in any order. After a short absence on the same
  // day nothing else is fetched again.
  assert.deepEqual((await heard(leaveAndReturn)).sort(), badges);

  // Moves the date on by 24 hours without firing the timers in between, as for a phone that slept
  // through the night.
  const night = () => page.clock.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  await page.route('**/api/auth/resource', async (route) => {
    const response = await route.fetch();
    const { data, ...reply } = (await response.json()) as { data: { resPath: string }[] };
    // The server's true reply with one entry taken out and the rest turned round, so that new
    // rights and a new order can both be seen in the tabs.
    const given = data.filter(({ resPath }) => resPath !== 'learn').reverse();
    await route.fulfill({ response, json: { ...reply, data: given } });
  });
  const morning = await heard(() => leaveAndReturn(night));
  assert.ok(morning.includes('/api/cms/channel/zx'));
  assert.ok(morning.includes('/api/user/myself'));
  assert.ok(!morning.includes('/api/user/date/notice')); // the home page is another tab
  assert.equal(await page.getByRole('textbox').inputValue(), '写得很好');
  await back();
  await back();
  await page.getByRole('tab', { name: '资讯', selected: true }).waitFor();
  // The reversed reply puts 首页 last. The signs between the names are matched by \W.
  assert.match((await page.getByRole('tab').allInnerTexts()).join(''), /\W党务\W+活动\W+资讯\W+首页$/);
  await page.getByText('扎根一线办实事：基层党支部服务群众的十个做法').filter({ visible: true }).first().waitFor();
  await page.getByRole('tab', { name: '首页' }).click();
  // Yesterday's choice to hide the greetings held for that day, so on the new one they are back.
  await button('今天不再显示').waitFor();
});
