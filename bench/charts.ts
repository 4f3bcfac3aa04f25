// What drawing a chart costs beside echarts alone.
import type { Browser } from 'playwright-core';
import { startSample } from '../e2e/browser.ts';
import { build, median, slowPage, type Figure } from './tools.ts';

export async function measureCharts(browser: Browser): Promise<Figure[]> {
  const server = await startSample(build('charts', 'dist/bench/charts'));
  const { page, close } = await slowPage(browser, server.address);
  await page.goto('/');
  await page.waitForFunction(() => 'measure' in window);
  const rounds: { own: number; bare: number }[] = [];
  for (let round = 0; round <= 12; round++) {
    const taken = await page.evaluate((count) => (window as any).measure(count), round);
    if (round) rounds.push(taken); // the first one fetches the code
  }
  await close();
  await server.stop();
  const own = median(rounds.map((round) => round.own));
  const bare = median(rounds.map((round) => round.bare));
  console.log(`  20 charts ${own.toFixed(0)} ms, bare ${bare.toFixed(0)} ms`);
  return [{ name: 'drawing charts, against bare echarts in the same page', value: own / bare, bound: 1.3 }];
}
