// What the request layer costs beside the bare connection.
import type { Browser } from 'playwright-core';
import { median, serve, slowPage, type Figures } from './tools.ts';

export async function* measure(browser: Browser): Figures {
  const server = await serve('parts');
  const { page } = await slowPage(browser, server.address);
  await page.goto('/requests');
  await page.waitForFunction(() => 'measure' in window);
  const rounds: { own: number; bare: number }[] = [];
  for (let round = 0; round < 9; round++) {
    await fetch(`${server.address}/dev/reset`, { method: 'POST' });
    rounds.push(await page.evaluate((ownFirst) => (window as any).measure(ownFirst), round % 2 === 0));
  }
  rounds.shift(); // warms up
  const own = median(rounds.map((round) => round.own));
  const bare = median(rounds.map((round) => round.bare));
  console.log(`  300 calls ${own.toFixed(0)} ms, bare ${bare.toFixed(0)} ms`);
  yield { name: 'request, 300 small calls, against bare fetch', value: own / bare, bound: 1.15 };
}
