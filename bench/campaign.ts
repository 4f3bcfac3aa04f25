// How soon theme education and the disclosure show their first tab, and a company level with 1,000 people.
import type { Browser } from 'playwright-core';
import { openPhone, signIn } from '../e2e/browser.ts';
import { measureOpening } from './longList.ts';
import { fling, longest, serve, slow, watchTasks, type Figures, type Server } from './tools.ts';

/** How many screens of rows the page holds while somebody swipes through them, and the tasks that this takes. */
async function* measureLevel(browser: Browser, server: Server): Figures {
  const phone = await openPhone(browser, server.address);
  const { page } = phone;
  await signIn(phone, server.address, 'member');
  const session = await page.context().newCDPSession(page);
  await page.goto('/DFEvaluateDepartmentPage?isSunPage=true&companyId=company-3');
  await page.getByText('暂无评价').first().waitFor();
  await page.waitForTimeout(1000);
  await watchTasks(page);
  // Slowed only after the page has loaded and rested, so that the slowdown falls on the scrolling
  // alone.
  await slow(session);
  const tasks: number[] = [];
  const screens: number[] = [];
  for (let swipe = 0; swipe < 8; swipe++) {
    // This result is dropped; only the reading after the fling goes into the list.
    await longest(page);
    await fling(page, session);
    tasks.push(await longest(page));
    screens.push(
      await page.evaluate(() => {
        // Rows are recognised by the company name in their text, so the test data must carry it in
        // each person's row.
        const rows = [...document.querySelectorAll('[role=button]')].filter((row) =>
          row.textContent.includes('青石公交'),
        );
        // Adds up the heights and divides by the window: 40 rows of 80 pixels in a window of 800
        // make 4 screens, within the bound of 5. The worst of the eight swipes is reported, so one
        // that holds too many rows is enough to fail.
        return rows.reduce((height, row) => height + row.getBoundingClientRect().height, 0) / innerHeight;
      }),
    );
  }
  await phone.close();
  console.log(`  tasks among 1,000 people ${tasks.map(Math.round).join(' ')} ms`);
  yield { name: '1,000 people: screens of rows in the page', value: Math.max(...screens), bound: 5 };
  yield { name: '1,000 people: longest task while scrolling', value: Math.max(...tasks), bound: 50, unit: ' ms' };
}

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  // One shape for both areas. `entry` is the label in the list of apps, `text` something that
  // stands in the first tab, and `paths` the two requests to compare with.
  const opening = (name: string, entry: string, text: string, paths: string[]) =>
    measureOpening(browser, server, {
      name: `opening ${name}, against its two requests`,
      user: 'member',
      entry,
      text,
      path: paths,
      late: ['/api/cms/channel/*', '/api/alwaysRemember/overview', '/api/auth/swgk'],
      // The entry is in the list of all apps, so that list is opened and the entry waited for.
      async prepare(page) {
        await page.goto('/');
        await page.getByText('全部应用').click();
        await page.getByText(entry).waitFor();
      },
    });
  const channels = '/api/cms/channel';
  yield await opening('theme education', '专题学习', '1997-05-13', [
    `${channels}/cxljsm`,
    '/api/alwaysRemember/overview',
  ]);
  yield await opening('the disclosure', '三务公开', '党费收缴公示', [`${channels}/swgk`, `${channels}/dwgk`]);
  yield* measureLevel(browser, server);
}
