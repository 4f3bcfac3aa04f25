// What most files of flows share: a browser and a server of their own, and a fresh phone for each test.
import { after, afterEach, before, beforeEach } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import type { Browser, Locator, Page } from 'playwright-core';
import { anyCustomer, launch, openPhone, type Phone, startSample, tapPause } from './browser.ts';

export let browser: Browser;
export let server: Awaited<ReturnType<typeof startSample>>;
export let phone: Phone;
export let page: Page;

/** Steers the server; see server/README.md. */
export const dev = (name: string, body: object = {}) =>
  fetch(`${server.address}/dev/${name}`, { method: 'POST', body: JSON.stringify(body) });

export interface Seen {
  method: string;
  path: string;
  query: Record<string, string>;
  body: any;
  status?: number;
}
/** What the server has heard so far. */
export const log = async () => (await (await fetch(`${server.address}/dev/log`)).json()) as Seen[];

/** Waits until the page has all its answers and asks no more, and tells how much the server has heard. */
export async function quiet(): Promise<number> {
  for (let before = -1; ; await page.waitForTimeout(500)) {
    await Promise.all((await page.requests()).map((request) => request.response()));
    // The page asks, behind all else that it asks.
    const now = await page.evaluate(async () => (await (await fetch('/dev/log')).json()).length as number);
    if (now === before) return now;
    before = now;
  }
}

/** The last one that is shown: pages below stay in the document. */
export const button = (name: string | RegExp, on = page) =>
  on.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** Taps a button, or what else is given, and lets the time pass after which the next tap may send something. */
export async function tap(what: string | RegExp | Locator, on = page): Promise<void> {
  const target = typeof what === 'string' || what instanceof RegExp ? button(what, on) : what;
  await target.click();
  await target.page().clock.runFor(tapPause);
}

/** Presses the phone's back key, and answers whether the app took it. */
export async function back(on = page): Promise<boolean> {
  const taken = await on.evaluate(() => (window as any).phone.pressBack());
  await on.clock.runFor(tapPause);
  return taken;
}

/** Keeps a notice and pushes it, once the socket is there. */
export async function pushNotice(frame: object, loginName = 'member'): Promise<void> {
  for (let tries = 0; tries < 50; tries++) {
    const reply = await dev('notice', { loginName, frame });
    if (((await reply.json()) as { sockets: number }).sockets) return;
    await page.clock.runFor(100);
  }
  throw new Error('No socket was opened');
}

/** Takes the app off the screen and brings it back. */
export async function leaveAndReturn(meanwhile: () => Promise<unknown> = async () => {}): Promise<void> {
  const show = (visibilityState: string) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, visibilityState);
  await show('hidden');
  await meanwhile();
  await show('visible');
}

/** Opens what no address from elsewhere opens, since it acts by itself: as a page of the app that is loaded again. */
export async function openOwn(on: Page, address: string): Promise<void> {
  await on.goto('/dev/codes'); // where no app would open the address before it is loaded anew
  await on.evaluate((own) => window.history.replaceState({ id: 'own' }, '', own), address);
  await on.reload();
}

/** Tries again until it holds: what the server hears of may come later than what the page shows. */
export async function soon(holds: () => Promise<void>): Promise<void> {
  for (const end = Date.now() + 20_000; ; await setTimeout(100)) {
    try {
      return await holds();
    } catch (error) {
      if (Date.now() > end) throw error;
    }
  }
}

/** Opens what the card of a notice is about. In one go: the card goes after some seconds, perhaps under the finger. */
export async function openCard(): Promise<void> {
  await page.clock.runFor(500); // as before any other tap
  await page.getByRole('button', { name: '查看详情' }).evaluate((card) => {
    const { x, y, width, height } = card.getBoundingClientRect();
    (document.elementFromPoint(x + width / 2, y + height / 2) as HTMLElement).click();
  });
}

/** A notice comes for the user, who opens what it is about above the page that he is at. */
export async function openByCard(frame: object, loginName?: string): Promise<void> {
  await pushNotice(frame, loginName);
  await openCard();
  await page.clock.runFor(tapPause);
}

before(async () => {
  [browser, server] = await Promise.all([launch(), startSample(anyCustomer)]);
});
after(() => Promise.all([browser.close(), server.stop()]));
beforeEach(async () => {
  await dev('reset');
  phone = await openPhone(browser, server.address, { clock: true });
  page = phone.page;
});
afterEach(async (context) => {
  if ('passed' in context && !context.passed) await report();
  await phone.close();
});

/** What every phone showed when the flow failed: one that fails once in a while tells why. */
async function report(): Promise<void> {
  for (const open of browser.contexts().flatMap((context) => context.pages())) {
    const shown = await open.evaluate(() => document.body.innerText.replace(/\s*\n\s*/g, ' | ')).catch(String);
    console.log(`The flow failed at ${decodeURI(open.url())}\n  ${shown}`);
  }
}
