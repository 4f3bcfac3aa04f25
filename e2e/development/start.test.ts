// What the README names first: `npm start`, and a newcomer who takes his time at the sign-in page.
import assert from 'node:assert/strict';
import { spawn, spawnSync } from 'node:child_process';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { freePort } from '../../scripts/tools.mjs';
import { launch, openPhone, password } from '../browser.ts';

/** Opens the page and waits until it has asked for nothing more for three seconds; answers how often it was loaded. */
async function opened(page: Page): Promise<() => number> {
  let loads = 0;
  let open = 0;
  let last = Date.now();
  // Makes a handler that changes the number of open requests and restarts the three quiet seconds.
  const count = (change: number) => () => {
    open += change;
    last = Date.now();
  };
  page.on('request', count(1)).on('requestfinished', count(-1)).on('requestfailed', count(-1));
  page.on('load', () => loads++);
  await page.goto('/', { timeout: 120_000 });
  // A second load ends the waiting at once, as the count is then already wrong for the test.
  // Otherwise no request may be open and none may have begun or ended for three seconds.
  while (loads < 2 && (open > 0 || Date.now() - last < 3000)) await page.waitForTimeout(100);
  // Answers a function, not a number, so that loads during the typing are counted too.
  return () => loads;
}

test('who types slowly can sign in', async () => {
  const browser = await launch();
  const isWindows = process.platform === 'win32';
  const env = { ...process.env, PORT: String(await freePort()) };
  // Elsewhere than on Windows, `detached` makes the shell the leader of its own process group. Its
  // negative id then reaches npm and what npm started; without it they could outlive the test.
  const start = spawn('npm start', { shell: true, detached: !isWindows, env });
  let said = '';
  const ready = new Promise<string>((resolve, reject) => {
    // Output comes in pieces, so it is gathered before it is searched. Once the promise is
    // settled, later calls change nothing.
    const hear = (text: Buffer) => {
      said += text;
      const address = /ready: +(\S+)/.exec(said)?.[1];
      if (address) resolve(address);
      if (said.includes('does not build')) reject(new Error(said));
    };
    start.stdout.on('data', hear);
    start.stderr.on('data', hear);
    // If npm ends before it is ready, the test fails at once with all that was said, instead of
    // waiting.
    start.on('exit', () => reject(new Error(said)));
  });
  try {
    const { page } = await openPhone(browser, await ready);
    const loads = await opened(page);
    const loginName = page.getByPlaceholder('请输入登录名');
    // Six letters at 200 ms, then five seconds of real time: a reload in between would empty the
    // field or raise the count.
    await loginName.pressSequentially('member', { delay: 200 });
    await page.waitForTimeout(5000);
    assert.equal(await loginName.inputValue(), 'member');
    assert.equal(loads(), 1);

    await page.getByPlaceholder('请输入密码').fill(password);
    await page.getByRole('button', { name: '登录', exact: true }).click();
    await page.getByRole('dialog').getByRole('button', { name: '登录' }).click();
    await page.getByRole('tab', { name: '首页' }).waitFor();
  } finally {
    await browser.close();
    if (isWindows) spawnSync('taskkill', ['/pid', String(start.pid), '/t', '/f']);
    else process.kill(-start.pid!, 'SIGTERM');
  }
});
