// How long the home page takes to open, on an old phone with a weak signal.
import type { Browser, Page } from 'playwright-core';
import { signIn } from '../e2e/browser.ts';
import { median, serve, slowPage, type Figures } from './tools.ts';

/** Milliseconds for each request, whatever it asks for. */
const delay = 1000;
const rounds = 3;

/** What the page asks for. */
const requests = [
  '/api/cms/content1',
  '/api/resource/shortcut',
  '/api/remind/task/self',
  '/api/main/learnSignin/getDate',
  '/api/user/date/notice',
  '/api/sys/getClientSetting',
  '/api/volunteerService/pc/list',
  '/api/index/v2/recommend',
];
/** Stands on a tile. */
const content = '主题党日';

interface Opening {
  /** From the moment at which the app knows its menus, and so can open the page, until there is something to use. */
  time: number;
  slowest: number;
}

async function open(page: Page): Promise<Opening> {
  await page.goto('/');
  await page.getByText('热门资讯').waitFor();
  const { shownAt, calls } = await page.evaluate(() => ({
    shownAt: (window as any).shownAt as number,
    calls: performance
      .getEntriesByType('resource')
      .map(({ name, startTime, duration }) => ({ path: new URL(name).pathname, end: startTime + duration, duration })),
  }));
  const to = (path: string) => calls.filter((call) => call.path.endsWith(path));
  return {
    time: shownAt - to('/api/auth/resource')[0]!.end,
    slowest: Math.max(...requests.flatMap(to).map(({ duration }) => duration)),
  };
}

/** Notes when the text stands on the page, as the page itself sees it. */
function watch(text: string): void {
  const changes = new MutationObserver(() => {
    if (!document.body?.textContent?.includes(text)) return;
    changes.disconnect();
    requestAnimationFrame(() => setTimeout(() => ((window as any).shownAt = performance.now())));
  });
  changes.observe(document, { childList: true, subtree: true });
}

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  const control = (action: string, body = {}) =>
    fetch(`${server.address}/dev/${action}`, { method: 'POST', body: JSON.stringify(body) });
  const weak = () => control('rule', { path: '/api/*', delay });

  const openings: { first: Opening; fourth: Opening }[] = [];
  for (let round = 0; round < rounds; round++) {
    const { page, close } = await slowPage(browser, server.address);
    await signIn({ page, close }, server.address, 'member');
    await page.addInitScript(watch, content);
    await weak();
    const first = await open(page);
    await control('reset');
    for (let time = 2; time < 4; time++) await open(page);
    await weak();
    openings.push({ first, fourth: await open(page) });
    await control('reset');
    await close();
  }

  for (const which of ['first', 'fourth'] as const) {
    const time = median(openings.map((opening) => opening[which].time));
    const slowest = median(openings.map((opening) => opening[which].slowest));
    console.log(`  ${which} opening ${time.toFixed(0)} ms, slowest request ${slowest.toFixed(0)} ms`);
    yield { name: `home page, ${which} opening, against its slowest request`, value: time / slowest, bound: 1.3 };
  }
}
