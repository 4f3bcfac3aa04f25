// What long lists cost: the paged list with 5,000 rows, the tree with 5,000 organisations.
import type { Browser, Page } from 'playwright-core';
import { openPhone, signIn } from '../e2e/browser.ts';
import { fling, longest, memory, serve, slow, watchTasks, type Figures } from './tools.ts';

/** Rows that stand in the page, counted in screens of the list. */
const screensKept = (page: Page): Promise<number> =>
  page.evaluate(() => {
    // Elements with children are left out, since a wrapper around a single row has the same text
    // and would count that row twice.
    const rows = [...document.querySelectorAll('*')].filter(
      (element) => !element.childElementCount && /^第\d+位党员$/.test(element.textContent ?? ''),
    );
    // Document order need not be the order on the screen. The comparer is needed because a plain
    // sort compares numbers as text and puts 1000 before 200.
    const tops = rows.map((row) => row.getBoundingClientRect().top).toSorted((a, b) => a - b);
    // The distance between the two lowest tops stands for the height of each row, gap included, so
    // at least two rows are needed: one alone gives NaN. 40 rows that stand 60 pixels apart make
    // 2400 pixels, 3 screens in a window of 800.
    const height = tops.at(-1)! - tops.at(-2)!;
    return (rows.length * height) / window.innerHeight;
  });

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  const phone = await openPhone(browser, server.address);
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');

  await page.goto('/dev/components?section=PagedList');
  await page.getByText('林晓雨').first().waitFor();
  await page.waitForTimeout(1500);
  // The reference for memory, so it has to be taken before the 5,000 rows are chosen.
  const few = await memory(session);
  await page.getByText('5000行').click();
  await page.getByText('第1位党员').waitFor();
  // Watching and slowing start once the rows stand, which keeps their loading out of the scrolling
  // tasks.
  await watchTasks(page);
  await slow(session);
  let kept = 0;
  const tasks: number[] = [];
  for (let swipe = 0; swipe < 8; swipe++) {
    // Two flings a round: the rows are counted after the first, the tasks are read after the
    // second.
    await fling(page, session);
    kept = Math.max(kept, await screensKept(page));
    await longest(page); // counting the rows took time too
    await fling(page, session);
    tasks.push(await longest(page));
  }
  await slow(session, 1);
  const many = await memory(session);
  console.log(`  tasks while scrolling ${tasks.map(Math.round).join(' ')} ms`);
  yield { name: 'paged list, 5,000 rows: screens of rows kept in the page', value: kept, bound: 5 };
  yield { name: 'paged list: longest task while scrolling', value: Math.max(...tasks), bound: 50, unit: ' ms' };
  yield { name: 'paged list: memory against the first screenful', value: many / few, bound: 1.5 };

  await page.goto('/dev/components?section=TreeList');
  await page.getByText('第2委员会', { exact: true }).first().waitFor();
  await watchTasks(page);
  await slow(session);
  const pauses: number[] = [];
  // The last name comes twice, so its second tap meets a row that the first has already changed.
  for (const name of ['第2委员会', '第1总支部', '第1市委员会', '第1市委员会']) {
    await page.waitForTimeout(500);
    // The answer is dropped: the pause read below is meant to cover just the tap and the 800 ms
    // after it.
    await longest(page);
    await page.getByText(name, { exact: true }).first().tap();
    await page.waitForTimeout(800);
    pauses.push(await longest(page));
  }
  await page.getByRole('checkbox', { name: '第1市委员会' }).first().tap();
  await page.waitForTimeout(800);
  pauses.push(await longest(page));
  console.log(`  taps in the tree ${pauses.map(Math.round).join(' ')} ms`);
  // The worst of five pauses decides, four from the names and one from the checkbox.
  yield {
    name: 'tree of 5,000 organisations: longest pause after a tap',
    value: Math.max(...pauses),
    bound: 100,
    unit: ' ms',
  };
}
