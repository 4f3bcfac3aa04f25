// How long the app takes to start.
import type { Browser } from 'playwright-core';
import { anyCustomer, signIn, startSample } from '../e2e/browser.ts';
import { measureScript } from './script.ts';
import { build, ratio, slowPage, writePages, type Figure } from './tools.ts';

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

export async function measureStart(browser: Browser): Promise<Figure[]> {
  const app = await startSample(build(undefined, 'dist/web'));
  const empty = await startSample(build('empty', 'dist/bench/empty'));
  const signInPage = await ratio(
    9,
    () => timeTo(browser, app.address, '请输入登录名'),
    () => timeTo(browser, empty.address, '空'),
  );
  console.log(`  sign-in page ${signInPage.value.toFixed(0)} ms, empty app ${signInPage.reference.toFixed(0)} ms`);

  const withPages = async (count: number) => {
    writePages(count);
    return startSample(build('pages', `dist/bench/pages-${count}`, { CUSTOMER: 'none' }));
  };
  const few = await withPages(10);
  const many = await withPages(300);
  const home = ({ address }: { address: string }) =>
    timeTo(browser, address, '首页', (phone) => signIn(phone, address, 'member'));
  const pages = await ratio(
    9,
    () => home(many),
    () => home(few),
  );
  console.log(
    `  home page with 300 further pages ${pages.value.toFixed(0)} ms, with 10 ${pages.reference.toFixed(0)} ms`,
  );
  await Promise.all([app, empty, few, many].map((server) => server.stop()));
  return [
    ...(await measureScript()),
    { name: 'cold start to a usable sign-in page, against an empty app', value: signInPage.ratio, bound: 1.3 },
    { name: 'start with 300 pages that nobody opened, against 10', value: pages.ratio, bound: 1.1 },
  ];
}
export { anyCustomer };
