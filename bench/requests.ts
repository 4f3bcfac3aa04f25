// What the request layer costs beside the bare connection.
import type { Browser } from 'playwright-core';
import { startSample } from '../e2e/browser.ts';
import { build, median, slowPage, type Figure } from './tools.ts';

export async function measureRequests(browser: Browser): Promise<Figure[]> {
  const server = await startSample(build('requests', 'dist/bench/requests'));
  const { page, close } = await slowPage(browser, server.address);
  await page.goto('/');
  await page.waitForFunction(() => 'measure' in window);
  const rounds: { own: number; bare: number }[] = [];
  for (let round = 0; round < 7; round++) {
    await fetch(`${server.address}/dev/reset`, { method: 'POST' });
    rounds.push(await page.evaluate((ownFirst) => (window as any).measure(ownFirst), round % 2 === 0));
  }
  await close();
  await server.stop();
  rounds.shift(); // warms up
  const own = median(rounds.map((round) => round.own));
  const bare = median(rounds.map((round) => round.bare));
  console.log(`  1,000 calls ${own.toFixed(0)} ms, bare ${bare.toFixed(0)} ms`);
  return [{ name: 'request, 1,000 small calls, against bare fetch', value: own / bare, bound: 1.15 }];
}
