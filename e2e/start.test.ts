// The first roads of every user: finding the server, signing in, the tabs, signing out.
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, describe, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import { anyCustomer, launch, openPhone, password, type Phone, signIn, startSample, toast } from './browser.ts';

/**
 * One browser serves both groups below. Each group starts a server of its own, and each test opens
 * a phone of its own.
 */
let browser: Browser;
before(async () => {
  browser = await launch();
});
after(() => browser.close());

type Server = Awaited<ReturnType<typeof startSample>>;

const rule = (server: Server, body: object) =>
  fetch(`${server.address}/dev/rule`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
/**
 * Needed before each test, as the data and rules of a server outlive the phone. The 401 set below,
 * for one, has no number of times after which it would end.
 */
const reset = (server: Server) => fetch(`${server.address}/dev/reset`, { method: 'POST' });

/**
 * Ends with the press on the form's button. Whether a dialog for consent follows depends on what
 * was agreed to before, so the callers deal with it.
 */
async function enter(page: Page, loginName: string, secret = password) {
  await page.getByPlaceholder('请输入登录名').fill(loginName);
  await page.getByPlaceholder('请输入密码').fill(secret);
  await page.getByRole('button', { name: '登录', exact: true }).click();
}
/**
 * The button in the dialog has the same name as the one of the form; looking inside the dialog
 * keeps them apart.
 */
const consent = (page: Page) => page.getByRole('dialog').getByRole('button', { name: '登录' }).click();
/**
 * Gives the names in the order of the tabs. Only what stands before the first '，' of a label
 * counts, so that anything added after the name doesn't disturb the comparison.
 */
const tabs = (page: Page) =>
  page.getByRole('tab').evaluateAll((all) => all.map((tab) => tab.getAttribute('aria-label')!.split('，')[0]));

describe('the build of a customer', () => {
  let server: Server;
  let phone: Phone;
  before(async () => {
    server = await startSample('dist/web');
  });
  after(() => server.stop());
  beforeEach(async () => {
    await reset(server);
    phone = await openPhone(browser, server.address, { clock: true });
  });
  afterEach(() => phone.close());

  test('signs in, keeps the login over a restart, and signs out when the login expires', async () => {
    const { page } = phone;
    await page.goto('/');
    await page.getByText('《隐私政策》').waitFor();
    // The spaces and the capital are on purpose: the second attempt writes the name the same way
    // and gets in, so only the password was at fault here.
    await enter(page, ' Member ', 'wrong');
    await consent(page);
    await toast(page, '用户名或密码错误');
    // No dialog this time: the consent given with the first attempt holds, although that login was
    // refused.
    await enter(page, ' Member ');
    await page.getByRole('tab', { name: '首页' }).waitFor();
    assert.deepEqual(await tabs(page), ['首页', '资讯', '学习', '活动', '党务']);

    // The tabs come back without the form being filled in again, so the login was kept outside the
    // page's memory.
    await page.reload();
    await page.getByRole('tab', { name: '党务' }).click();
    const expired = { success: false, error: 'Unauthorized' };
    // Set only now, so that the reload before it still finds a valid login and the next one
    // doesn't.
    await rule(server, { method: 'GET', path: '/api/user/myself', status: 401, body: expired });
    await page.reload();
    await page.getByPlaceholder('请输入登录名').waitFor();
    // The form alone wouldn't prove that the expired token was also removed from the storage.
    assert.equal(await page.evaluate(() => localStorage.getItem('token')), null);
  });

  test('tells what went wrong and keeps what was typed', async () => {
    const { page } = phone;
    await page.goto('/');
    await page.getByText('《隐私政策》').waitFor();
    // The body is HTML where the app expects JSON, as a gateway in between might send it. The
    // message must then come from the status.
    await rule(server, {
      method: 'POST',
      path: '/api/auth/login',
      status: 502,
      body: '<html>Bad gateway</html>',
      times: 1,
    });
    await enter(page, 'member');
    await consent(page);
    await toast(page, '502:网络环境异常');
    assert.equal(await page.getByPlaceholder('请输入密码').inputValue(), password);
    const { log } = await requests(server);
    const sent = log.find(({ path }) => path === '/api/auth/login');
    // Here the login travels as the single field authWord, with no loginName or password beside
    // it. The build for no customer, further down, sends these two openly named when the server
    // has no key.
    assert.deepEqual(Object.keys(sent!.body as object), ['authWord']);
  });

  test('the menus fall back on the default tabs, then on what was known', async () => {
    const { page } = phone;
    // Has to be set before the login, which is followed by the request for the menus.
    await rule(server, { method: 'POST', path: '/api/auth/resource', status: 500, body: {}, times: 1 });
    await page.goto('/');
    await enter(page, 'secretary');
    // Either the dialog or the message may come first, and both may be there at once, hence
    // first(): a locator that matches two elements would fail the wait.
    await page.getByRole('dialog').or(page.getByText('获取资源失败')).first().waitFor();
    // Counting doesn't wait, which is enough here, as the line above has waited for one of the
    // two.
    if (await page.getByRole('dialog').count()) await consent(page);
    await toast(page, '获取资源失败，使用默认资源');
    assert.equal((await tabs(page)).length, 5);
  });
});

describe('the build for no customer', () => {
  let server: Server;
  let phone: Phone;
  before(async () => {
    server = await startSample(anyCustomer);
  });
  after(() => server.stop());
  beforeEach(async () => {
    await reset(server);
    phone = await openPhone(browser, server.address, { clock: true });
  });
  afterEach(() => phone.close());

  test('asks for the number first, and remembers it', async () => {
    const { page } = phone;
    await page.goto('/');
    await page.getByPlaceholder('请输入客户号').fill('4711');
    await page.getByRole('button', { name: '下一步' }).click();
    await toast(page, '客户号不存在');
    // The spaces around the number are dropped, or it would be refused like 4711.
    await page.getByPlaceholder('请输入客户号').fill(' 1008 ');
    await page.getByRole('button', { name: '下一步' }).click();
    await enter(page, 'admin');
    // The dialog doesn't have to come. The time limit makes its absence a plain false instead of a
    // failed test, at the price of up to 1.5 seconds.
    if (
      await page
        .getByRole('dialog')
        .waitFor({ timeout: 1500 })
        .then(
          () => true,
          () => false,
        )
    )
      await consent(page);
    await page.getByRole('tab', { name: '互动' }).waitFor();
    assert.deepEqual(await tabs(page), ['首页', '学习', '党务', '互动', '我的']);
    const { log } = await requests(server);
    // This server publishes no key.
    assert.deepEqual(log.find(({ path }) => path === '/api/auth/login')!.body, {
      loginName: 'admin',
      password,
      from: 'app',
    });
    // After the reload the tabs come at once: neither the number nor the login is asked for again.
    await page.reload();
    await page.getByRole('tab', { name: '我的' }).waitFor();
  });

  test('what signed-in users see is asked for again when the network failed on the way', async () => {
    await signIn(phone, server.address, 'member');
    const { page } = phone;
    // The pages behind the login are a script of their own, loaded when needed. The star stands
    // for the changing part of its name.
    const part = '**/RootNavigator-*.js';
    await page.route(part, (route) => route.abort());
    await page.goto('/');
    const again = page.getByText('点击重试');
    await again.waitFor();
    // The way must be free before the tap, or the second attempt would fail like the first.
    await page.unroute(part);
    await again.click();
    await page.getByRole('tab', { name: '首页' }).waitFor();
  });

  test('each page has an address; the back key closes pages and asks before it leaves', async () => {
    await signIn(phone, server.address, 'member');
    const { page } = phone;
    // The answer tells whether the app used the key up: true when it closed a page or showed the
    // hint, false when the phone may leave the app.
    const back = () => page.evaluate(() => (window as any).phone.pressBack());
    await page.goto('/Leave?title=请假条');
    await page.getByText('请假条').first().waitFor();
    assert.equal(await back(), true);
    await page.getByRole('tab', { name: '首页' }).waitFor();
    await page.clock.runFor(600);
    assert.equal(await back(), true);
    await page.getByText('再按一次退出').waitFor();
    // No time is let pass on the page's clock since the hint, so this press counts as the second
    // one.
    assert.equal(await back(), false);
  });
});

/**
 * The body differs from path to path, so it stays unknown here and each test casts it to what it
 * expects.
 */
interface Seen {
  method: string;
  path: string;
  body: unknown;
}
/**
 * Used by tests further up. That works because they run only after the whole module has been
 * evaluated.
 */
const requests = async (server: Server): Promise<{ log: Seen[] }> => ({
  log: (await (await fetch(`${server.address}/dev/log`)).json()) as Seen[],
});
