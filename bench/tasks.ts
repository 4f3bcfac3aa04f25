// What it costs to hand in pictures, to find persons while typing, to open a large tree of organisations, and a task for
// many.
import type { Browser, Page } from 'playwright-core';
import { signIn } from '../e2e/browser.ts';
import { memory, onMobile, ratio, serve, slowPage, type Figures } from './tools.ts';

/**
 * The search and the bare request it is compared with both meet this delay, in milliseconds. What
 * the app adds of its own therefore shows as the part of the ratio above 1.
 */
const delay = 200;

/** Milliseconds until the page shows this text, and not the other one, after `act`, which is script of the page. */
const until = (page: Page, act: string, text: string, other = '---'): Promise<number> =>
  page.evaluate(`new Promise((resolve) => {
    const began = performance.now();
    const look = () => {
      const shown = document.body.textContent;
      if (shown.includes('${text}') && !shown.includes('${other}')) resolve(performance.now() - began);
      else requestAnimationFrame(look);
    };
    ${act};
    look();
  })`);

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  // The server answers the given path by this rule from then on, so a rule has to be set before
  // the page asks for that path.
  const rule = (body: object) => fetch(`${server.address}/dev/rule`, { method: 'POST', body: JSON.stringify(body) });
  const phone = await slowPage(browser, server.address);
  const { page } = phone;
  await signIn(phone, server.address, 'admin');

  // The path goes into the id, so ids stay distinct across levels: the first branch is a-0 and its
  // first child a-0-0. Names count from 1, so place 13 becomes 第14组织.
  const below = (count: number, path: string) =>
    Array.from({ length: count }, (_, place) => ({
      id: `${path}-${place}`,
      orgName: `第${place + 1}组织`,
      children: [] as object[],
    }));
  // 14 branches with 142 children each make 14 + 14 × 142 = 2,002 organisations below the top one.
  const children = below(14, 'a').map((one) => ({ ...one, children: below(142, one.id) }));
  await rule({
    path: '/api/org/children',
    body: { success: true, data: [{ id: 'top', orgName: '全体组织', children }] },
  });
  await page.goto('/');
  await page.getByRole('tab', { name: '首页' }).waitFor();
  await page.waitForTimeout(1500);
  // The time is taken before the pauses, so they don't count. `then` runs while the page is still
  // open, and going back afterwards lets the next round start from the same place.
  const opening = (call: string, text: string, then?: () => Promise<unknown>) => async () => {
    const taken = await until(page, `openPage(${call})`, text);
    await page.waitForTimeout(500);
    await then?.();
    await page.evaluate(() => (window as any).phone.pressBack());
    await page.waitForTimeout(500);
    return taken;
  };
  // The awaited text is the name of the last of the 14 branches, so both pages are timed until
  // that name is in the document.
  const tree = await ratio(6, opening("'WarningPartySelect'", '第14组织'), opening("'PlainRows'", '第14组织'));

  console.log(`  tree ${tree.value.toFixed(0)} ms, plain ${tree.reference.toFixed(0)} ms`);
  yield {
    name: 'tree of 2,000 organisations, against its visible rows in a plain list',
    value: tree.ratio,
    bound: 1.5,
  };

  const session = await page.context().newCDPSession(page);
  // Performance.getMetrics, which `memory` reads, needs this domain to be enabled on the same
  // session.
  await session.send('Performance.enable');
  // Keyed by the number of persons. Each round overwrites the entry, so what is compared at the
  // end comes from the last round.
  const held: Record<number, number> = {};
  const openTask = async (count: number) => {
    const users = Array.from({ length: count }, (_, place) => ({
      id: `person-${place}`,
      userName: `参与人${place + 1}`,
      avatar: `/storage/avatar/man-${(place % 9) + 1}.jpg`,
      userStatus: 'unhandled',
    }));
    const data = { name: '全员任务', status: 'handling', showInvolved: true, involCount: count, users };
    // The count is part of the path, so the rules for 300 and for 3 stand side by side while the
    // rounds alternate.
    await rule({ path: `/api/task/v2/for-${count}`, body: { success: true, data } });
    // All users are unhandled, so the page for 300 is ready when it shows 0/300已完成. The memory is
    // read before the way back, with the task still open.
    return opening(`'TaskManagementDetail', 'for-${count}'`, `0/${count}已完成`, async () => {
      held[count] = await memory(session);
    });
  };
  // The inner awaits set the rules and hand over the two functions. No task is opened before
  // `ratio` calls them.
  const task = await ratio(6, await openTask(300), await openTask(3));
  console.log(`  task for 300 ${task.value.toFixed(0)} ms, for 3 ${task.reference.toFixed(0)} ms`);
  yield { name: 'task for 300 persons, against one for 3', value: task.ratio, bound: 1.5 };
  yield { name: 'memory that it holds, against the same', value: held[300]! / held[3]!, bound: 1.5 };

  await rule({ path: '/api/user/search', delay });
  await page.goto('/TaskManagementSelectPerson');
  await page.getByText('林晓雨').last().waitFor();
  const field = page.getByRole('textbox');
  const search = async () => {
    // Each round goes back to the wider search and waits for 林雨桐, who doesn't match 林晓雨. Her
    // disappearance then tells the new result from the old list, which can hold 林晓雨 already.
    await field.fill('林');
    await page.getByText('林雨桐').waitFor();
    // The setter is taken from the prototype, which passes over a `value` property that a library
    // may have put on the element itself. The event has to bubble to reach listeners further up.
    const type = (text: string) =>
      `Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value').set.call(field, '${text}');
       field.dispatchEvent(new Event('input', { bubbles: true }));`;
    // Both texts are set in one go within the page, without a pause between them, like fast
    // typing. The clock of `until` starts before the first.
    const act = `const field = document.querySelector('input'); ${type('林晓')} ${type('林晓雨')}`;
    return until(page, act, '林晓雨', '林雨桐');
  };
  // The same search without the app around it. It runs in the page to have its token and its
  // connection, and it reads the whole body before it stops the time.
  const request = () =>
    page.evaluate(
      async (address) => {
        const began = performance.now();
        await (await fetch(address, { headers: { authorization: localStorage.getItem('token')! } })).json();
        return performance.now() - began;
      },
      `${server.address}/dj/api/user/search?userName=${encodeURIComponent('林晓雨')}&current=1&size=15`,
    );
  const found = await ratio(6, search, request);
  console.log(`  found after ${found.value.toFixed(0)} ms, bare ${found.reference.toFixed(0)} ms`);
  yield { name: 'persons found while typing, against one request', value: found.ratio, bound: 1.3 };
  // This comes after the searches, so the limits of the mobile network bear on the pictures and
  // not on the figures above.
  await onMobile(page);
  // One round means two pairs, the first of which is dropped. As the order turns after each pair,
  // the app's own way goes first in the pair that counts.
  const files = await ratio(
    1,
    () => page.evaluate(() => (window as any).sendFiles.own()),
    () => page.evaluate(() => (window as any).sendFiles.bare()),
  );
  console.log(`  files ${files.value.toFixed(0)} ms, bare ${files.reference.toFixed(0)} ms`);
  yield { name: 'ten pictures of a task, against bare fetch', value: files.ratio, bound: 1.15 };
}
