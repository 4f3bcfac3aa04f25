// What the request layer costs beside the bare connection.
import type { Browser } from 'playwright-core';
import { median, serve, slowPage, type Figures } from './tools.ts';

export async function* measure(browser: Browser): Figures {
  const server = await serve('parts');
  const { page } = await slowPage(browser, server.address);
  await page.goto('/requests');
  // The page sets this function itself once its script has run; calling it sooner would throw.
  await page.waitForFunction(() => 'measure' in window);
  const rounds: { own: number; bare: number }[] = [];
  for (let round = 0; round < 25; round++) {
    await fetch(`${server.address}/dev/reset`, { method: 'POST' });
    rounds.push(await page.evaluate(() => (window as any).measure()));
  }
  // Leaves 24 rounds of the 25.
  rounds.shift(); // warms up
  console.log(`  300 calls ${rounds.map(({ own, bare }) => `${own.toFixed(0)}/${bare.toFixed(0)}`).join(' ')} ms`);
  // Each round is divided by itself before the median: 12/10, 30/20 and 11/10 ms give 1.2, 1.5 and
  // 1.1, so 1.2. A round in which both are equally slower keeps its ratio.
  const value = median(rounds.map(({ own, bare }) => own / bare)); // of calls that met the same machine
  yield { name: 'request, 300 small calls, against bare fetch', value, bound: 1.2 };
}
