// How soon the share circle shows its posts, and what a long one costs.
import type { Browser, Page } from 'playwright-core';
import { openPhone, signIn, startSample, storedLogin } from '../e2e/browser.ts';
import { build, fling, longest, median, memory, slow, slowPage, watchTasks, type Figure } from './tools.ts';

type Server = Awaited<ReturnType<typeof startSample>>;

/** Milliseconds until the first page of posts is answered. */
const delay = 1000;
const rounds = 6;

/** From the tap on the circle until its first post stands there, and how long its request took. */
const openCircle = (page: Page) =>
  page.evaluate(async () => {
    const controls = [...document.querySelectorAll<HTMLElement>('[role=button]')];
    const entry = controls.find(({ textContent }) => textContent === '红色分享')!;
    performance.clearResourceTimings();
    const began = performance.now();
    entry.click();
    const time = await new Promise<number>((resolve) => {
      const watch = new MutationObserver(() => {
        if (!document.body.textContent.includes('今天和大家一起清洁园区')) return;
        watch.disconnect();
        requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - began)));
      });
      watch.observe(document.body, { childList: true, subtree: true });
    });
    const call = performance.getEntriesByType('resource').find(({ name }) => name.includes('/rsMessage/pageList'))!;
    return { time, request: call.duration };
  });

async function measureOpening(browser: Browser, server: Server): Promise<Figure> {
  const phone = await slowPage(browser, server.address);
  const { page } = phone;
  await signIn(phone, server.address, 'member');
  await page.goto('/');
  await page.getByText('全部应用').click();
  await page.getByText('红色分享').waitFor();
  const rule = { path: '/api/rsMessage/pageList', delay };
  await fetch(`${server.address}/dev/rule`, { method: 'POST', body: JSON.stringify(rule) });
  const openings: Awaited<ReturnType<typeof openCircle>>[] = [];
  for (let round = 0; round < rounds; round++) {
    await page.waitForTimeout(1000);
    openings.push(await openCircle(page));
    await page.waitForTimeout(1000);
    await page.evaluate(() => (window as any).phone.pressBack());
  }
  await phone.close();
  await fetch(`${server.address}/dev/reset`, { method: 'POST' });
  openings.shift(); // the first one fetches the pictures
  const [time, request] = [median(openings.map((one) => one.time)), median(openings.map((one) => one.request))];
  console.log(`  circle open after ${time.toFixed(0)} ms, its request ${request.toFixed(0)} ms`);
  return { name: 'opening the share circle, against its first request', value: time / request, bound: 1.3 };
}

const length = 2000;
const few = 40;
/** The browser tells of no shorter tasks, and nobody notices them. */
const shortest = 50;

/** Posts with one to nine pictures. */
async function write(server: Server): Promise<void> {
  const { token } = await storedLogin(server.address, 'secretary');
  for (let place = 0; place < length; place++) {
    const picture = (number: number) => `/storage/picture/circle-${((place + number) % 48) + 1}.jpg`;
    const figureQOS = Array.from({ length: (place % 9) + 1 }, (_, number) => ({
      thumbnail: picture(number),
      origin: picture(number),
      type: 'photo',
    }));
    const message = `#值班日记# 第${place + 1}天，一切正常，和同事一起把设备擦得干干净净。`;
    await fetch(`${server.address}/dj/api/rsMessage/add`, {
      method: 'POST',
      headers: { authorization: token! },
      body: JSON.stringify({ message, figureQOS }),
    });
  }
}

/** Brings the end of the posts into view until so many have come. */
const readTo = (page: Page, count: number) =>
  page.evaluate(async (wanted) => {
    const list = [...document.querySelectorAll<HTMLElement>('*')]
      .filter((element) => element.scrollHeight > element.clientHeight + 500)
      .at(-1)!;
    performance.setResourceTimingBufferSize(100_000);
    for (let pages = 0; pages * 20 < wanted;) {
      pages = performance
        .getEntriesByType('resource')
        .filter(({ name }) => name.includes('/rsMessage/pageList')).length;
      list.scrollTop = list.scrollHeight;
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
  }, count);

async function measureScrolling(browser: Browser, server: Server): Promise<Figure[]> {
  await write(server);
  const phone = await openPhone(browser, server.address);
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  await page.goto('/RedCircle');
  await page.getByText(`第${length}天`).waitFor();
  await watchTasks(page);

  const swipes = async () => {
    await page.waitForTimeout(1000);
    const held = await memory(session);
    await slow(session);
    const tasks: number[] = [];
    for (let swipe = 0; swipe < 12; swipe++) {
      await longest(page);
      await fling(page, session);
      tasks.push(Math.max(shortest, await longest(page)));
    }
    await slow(session, 1);
    return { held, task: median(tasks), tasks };
  };
  await readTo(page, few);
  const first = await swipes();
  await readTo(page, length);
  const last = await swipes();
  await phone.close();
  const shown = ({ tasks }: typeof first) => tasks.map(Math.round).join(' ');
  console.log(`  tasks among the first ${few} posts ${shown(first)} ms, after ${length} ${shown(last)} ms`);
  return [
    {
      name: `${length} posts: longest task while scrolling, against ${few}`,
      value: last.task / first.task,
      bound: 1.2,
    },
    { name: `${length} posts: memory, against ${few}`, value: last.held / first.held, bound: 1.5 },
  ];
}

export async function measureCircle(browser: Browser): Promise<Figure[]> {
  const server = await startSample(build(undefined, 'dist/web-any-customer', { CUSTOMER: 'none' }));
  const figures = [await measureOpening(browser, server), ...(await measureScrolling(browser, server))];
  await server.stop();
  return figures;
}
