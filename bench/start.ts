// How long the app takes to start.
import type { Browser } from 'playwright-core';
import { signIn } from '../e2e/browser.ts';
import { ratio, serve, slowPage, type Figures, type Server } from './tools.ts';

async function timeTo(browser: Browser, address: string, shown: string, prepare?: (phone: any) => Promise<void>) {
  const phone = await slowPage(browser, address);
  await prepare?.(phone);
  await phone.page.addInitScript((text) => {
    // The moment at which the words stand on the page, as the page itself sees it.
    const watch = new MutationObserver(() => {
      const found =
        document.querySelector(`[placeholder="${text}"]`) ?? (document.body?.textContent?.includes(text) || null);
      if (!found) return;
      watch.disconnect();
      requestAnimationFrame(() => setTimeout(() => ((window as any).shownAt = performance.now())));
    });
    watch.observe(document, { childList: true, subtree: true });
  }, shown);
  await phone.page.goto('/');
  await phone.page.waitForFunction(() => (window as any).shownAt);
  const time = (await phone.page.evaluate(() => (window as any).shownAt)) as number;
  await phone.close();
  return time;
}

export async function* measure(browser: Browser): Figures {
  const app = await serve();
  const empty = await serve('empty');
  const firstPage = await ratio(
    5,
    () => timeTo(browser, app.address, '请输入客户号'),
    () => timeTo(browser, empty.address, '空'),
  );
  console.log(`  sign-in page ${firstPage.value.toFixed(0)} ms, empty app ${firstPage.reference.toFixed(0)} ms`);
  // Only developers open the app in a browser; what users wait for is measured in the part "script".
  yield { name: 'cold start to a usable sign-in page, against an empty app', value: firstPage.ratio, bound: 2.5 };

  const many = await serve('pages');
  const home = ({ address }: Server) => timeTo(browser, address, '首页', (phone) => signIn(phone, address, 'member'));
  const pages = await ratio(
    3,
    () => home(many),
    () => home(app),
  );
  console.log(
    `  home page with 300 further pages ${pages.value.toFixed(0)} ms, without ${pages.reference.toFixed(0)} ms`,
  );
  yield { name: 'start with 300 pages that nobody opened, against none', value: pages.ratio, bound: 1.1 };
}
