// How soon a list opens, and what a long one costs: for lists of the app itself, filled by their server.
import type { Browser, CDPSession, Page } from 'playwright-core';
import { openPhone, signIn } from '../e2e/browser.ts';
import {
  fling,
  longest,
  median,
  memory,
  slow,
  slowPage,
  watchTasks,
  type Figure,
  type Figures,
  type Server,
} from './tools.ts';

interface Opening {
  /** Text of the control that opens the page. */
  entry: string;
  /** Stands on the page once it is there. */
  text: string;
  /** A part of the address that it waits for; of several, one after the other. */
  path: string | string[];
}

/** From the tap until the text stands there, and how long its requests took. */
const open = (page: Page, opening: Opening) =>
  page.evaluate(async ({ entry, text, path }) => {
    const controls = [...document.querySelectorAll<HTMLElement>('[role=button]')];
    const control = controls.findLast(({ textContent }) => textContent?.includes(entry))!;
    performance.clearResourceTimings();
    const began = performance.now();
    control.click();
    const time = await new Promise<number>((resolve) => {
      const watch = new MutationObserver(() => {
        if (!document.body.textContent.includes(text)) return;
        watch.disconnect();
        requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - began)));
      });
      watch.observe(document.body, { childList: true, subtree: true });
    });
    const calls = performance.getEntriesByType('resource');
    const request = [path]
      .flat()
      .reduce((sum, part) => sum + calls.find(({ name }) => name.includes(part))!.duration, 0);
    return { time, request };
  }, opening);

const rounds = 4;

/** Opens a page again and again, on an old phone, with every answer a second late; against the request that it waits for. */
export async function measureOpening(
  browser: Browser,
  server: Server,
  options: Opening & { name: string; user: string; late: string[]; prepare: (page: Page) => Promise<unknown> },
): Promise<Figure> {
  const phone = await slowPage(browser, server.address);
  const { page } = phone;
  await signIn(phone, server.address, options.user);
  await options.prepare(page);
  for (const late of options.late) {
    await fetch(`${server.address}/dev/rule`, { method: 'POST', body: JSON.stringify({ path: late, delay: 1000 }) });
  }
  const { entry, text, path } = options;
  const openings: Awaited<ReturnType<typeof open>>[] = [];
  for (let round = 0; round < rounds; round++) {
    await page.waitForTimeout(600);
    openings.push(await open(page, { entry, text, path }));
    await page.waitForTimeout(600);
    await page.evaluate(() => (window as any).phone.pressBack());
  }
  await phone.close();
  await fetch(`${server.address}/dev/reset`, { method: 'POST' });
  openings.shift(); // the first one fetches the pictures
  const [time, request] = [median(openings.map((one) => one.time)), median(openings.map((one) => one.request))];
  console.log(`  ${options.name}: ${time.toFixed(0)} ms, its request ${request.toFixed(0)} ms`);
  return { name: options.name, value: time / request, bound: 1.3 };
}

const few = 40;
/** The browser tells of no shorter tasks, and nobody notices them. */
const shortest = 50;

interface LongList {
  name: string;
  user: string;
  /** The list's page, and what stands on it. */
  page: string;
  /** Leads on from there to the list. */
  prepare?: (page: Page) => Promise<unknown>;
  text: string;
  path: string;
  length: number;
  perPage: number;
}

/** Brings the end of the rows into view until so many have come. */
const readTo = (page: Page, { path, perPage }: LongList, count: number) =>
  page.evaluate(
    async ({ path: part, perPage: size, wanted }) => {
      // under the middle of the window: those of covered tabs and pages stand in the page too
      let list = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
      while (list && !(list.scrollHeight > list.clientHeight && /auto|scroll/.test(getComputedStyle(list).overflowY))) {
        list = list.parentElement;
      }
      if (!list) throw new Error('No list under the middle of the window');
      performance.setResourceTimingBufferSize(100_000);
      const deadline = performance.now() + 60_000;
      for (let pages = 0; pages * size < wanted;) {
        pages = performance.getEntriesByType('resource').filter(({ name }) => name.includes(part)).length;
        if (performance.now() > deadline) throw new Error(`Only ${pages} pages came`);
        list.scrollTop = list.scrollHeight;
        await new Promise((resolve) => setTimeout(resolve, 50));
      }
    },
    { path, perPage, wanted: count },
  );

async function swipes(page: Page, session: CDPSession) {
  await page.waitForTimeout(1000);
  const held = await memory(session);
  await slow(session);
  const tasks: number[] = [];
  for (let swipe = 0; swipe < 8; swipe++) {
    await longest(page);
    await fling(page, session);
    tasks.push(Math.max(shortest, await longest(page)));
  }
  await slow(session, 1);
  return { held, task: median(tasks), tasks };
}

/** Scrolling and memory after all rows have come, against the first of them. */
export async function* measureScrolling(browser: Browser, server: Server, list: LongList): Figures {
  const phone = await openPhone(browser, server.address);
  await signIn(phone, server.address, list.user);
  const { page } = phone;
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  await page.goto(list.page);
  await list.prepare?.(page);
  await page.getByText(list.text).first().waitFor();
  await watchTasks(page);
  await readTo(page, list, few);
  const first = await swipes(page, session);
  await readTo(page, list, list.length);
  const last = await swipes(page, session);
  await phone.close();
  const shown = ({ tasks }: typeof first) => tasks.map(Math.round).join(' ');
  console.log(`  tasks among the first ${few} ${list.name} ${shown(first)} ms, after ${list.length} ${shown(last)} ms`);
  const name = `${list.length} ${list.name}`;
  yield { name: `${name}: longest task while scrolling, against ${few}`, value: last.task / first.task, bound: 1.2 };
  yield { name: `${name}: memory, against ${few}`, value: last.held / first.held, bound: 1.5 };
}
