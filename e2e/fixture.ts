// What most files of flows share: a browser and a server of their own, and a fresh phone for each test.
import { after, afterEach, before, beforeEach } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import type { Browser, Page } from 'playwright-core';
import { anyCustomer, launch, openPhone, startSample, type Phone } from './browser.ts';

export let browser: Browser;
export let server: Awaited<ReturnType<typeof startSample>>;
export let phone: Phone;
export let page: Page;

/** Steers the server; see server/README.md. */
export const dev = (name: string, body: object = {}) =>
  fetch(`${server.address}/dev/${name}`, { method: 'POST', body: JSON.stringify(body) });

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
