// What drawing a chart costs beside echarts alone.
import type { Browser, Page } from 'playwright-core';
import { median, ratio, serve, slowPage, type Figure, type Figures } from './tools.ts';

/** Notes in the page of a map when that stands there, counted from the page's beginning. */
const watchMap = `if (window !== top) requestAnimationFrame(function watch() {
  const place = document.getElementById('main');
  if (!place || !window.echarts?.getInstanceByDom(place)?.getOption()?.series?.length) requestAnimationFrame(watch);
  else requestAnimationFrame(() => setTimeout(() => (window.drawnAt = performance.now())));
})`;

/**
 * Returns a function, so that `ratio` can draw the map again and again. Each call puts up a fresh
 * iframe and takes it away.
 */
const mapTime = (page: Page, kind: 'own' | 'bare') => async (): Promise<number> => {
  await page.evaluate((what) => (window as any).showMap(what), kind);
  const frame = await (await page.waitForSelector('iframe')).contentFrame();
  // The script in the iframe sets `drawnAt` by the iframe's own clock, so the time includes
  // loading its page, but not the step before it exists.
  const drawn = await frame!.waitForFunction(() => (window as any).drawnAt);
  const taken = (await drawn.jsonValue()) as number;
  await page.evaluate(() => (window as any).showMap());
  // The old iframe must be gone, or the next call could find it and read its finished time.
  await page.waitForSelector('iframe', { state: 'detached' });
  return taken;
};

export async function* measure(browser: Browser): Figures {
  const server = await serve('parts');
  const { page } = await slowPage(browser, server.address);
  // Init scripts work only for documents loaded afterwards, so this comes before `goto`. It runs
  // in each frame, and the script itself skips the top one.
  await page.addInitScript({ content: watchMap });
  await page.goto('/charts');
  await page.waitForFunction(() => 'measure' in window);
  const compare = async (kind: string, name: string): Promise<Figure> => {
    const rounds: { own: number; bare: number }[] = [];
    // Nine rounds, 0 to 8, of which eight count.
    for (let round = 0; round <= 8; round++) {
      const taken = await page.evaluate(([what, count]) => (window as any).measure(what, count), [kind, round]);
      if (round) rounds.push(taken); // the first one fetches the code
    }
    // Each side has its own median, so one disturbed round does not move the result. With 120 ms
    // against 100 ms the value is 1.2, within the bound.
    const own = median(rounds.map((round) => round.own));
    const bare = median(rounds.map((round) => round.bare));
    console.log(`  ${name}: ${own.toFixed(0)} ms, bare ${bare.toFixed(0)} ms`);
    return { name: `drawing ${name}, against bare echarts in the same page`, value: own / bare, bound: 1.3 };
  };
  yield await compare('charts', '20 charts');
  yield await compare('graph', 'a graph of 200 points');
  yield await compare('portrait', 'the three charts of a portrait');
  const map = await ratio(5, mapTime(page, 'own'), mapTime(page, 'bare'));
  console.log(`  a map of 100 areas: ${map.value.toFixed(0)} ms, bare ${map.reference.toFixed(0)} ms`);
  yield {
    name: 'drawing a map of 100 areas, against bare echarts in the same page',
    value: map.ratio,
    bound: 1.3,
  };
}
