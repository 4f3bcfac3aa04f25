// What drawing a chart costs beside echarts alone.
import type { Browser } from 'playwright-core';
import { startSample } from '../e2e/browser.ts';
import { build, median, slowPage, type Figure } from './tools.ts';

export async function measureCharts(browser: Browser): Promise<Figure[]> {
  const server = await startSample(build('charts', 'dist/bench/charts'));
  const { page, close } = await slowPage(browser, server.address);
  await page.goto('/');
  await page.waitForFunction(() => 'measure' in window);
  const compare = async (kind: string, name: string): Promise<Figure> => {
    const rounds: { own: number; bare: number }[] = [];
    for (let round = 0; round <= 12; round++) {
      const taken = await page.evaluate(([what, count]) => (window as any).measure(what, count), [kind, round]);
      if (round) rounds.push(taken); // the first one fetches the code
    }
    const own = median(rounds.map((round) => round.own));
    const bare = median(rounds.map((round) => round.bare));
    console.log(`  ${name}: ${own.toFixed(0)} ms, bare ${bare.toFixed(0)} ms`);
    return { name: `drawing ${name}, against bare echarts in the same page`, value: own / bare, bound: 1.3 };
  };
  const figures = [await compare('charts', '20 charts'), await compare('graph', 'a graph of 200 points')];
  await close();
  await server.stop();
  return figures;
}
