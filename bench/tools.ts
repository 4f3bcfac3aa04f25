import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import type { Browser, CDPSession, Page } from 'playwright-core';
import { openPhone } from '../e2e/browser.ts';
import { startServer } from '../server/index.ts';

/** How much slower than this machine an old phone is. */
export const slowness = 4;

export const mean = (values: number[]): number => values.reduce((a, b) => a + b) / values.length;
export const median = (values: number[]): number => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;

export interface Figure {
  name: string;
  value: number;
  bound: number;
  unit?: string;
}

export type Figures = AsyncGenerator<Figure, void>;
export interface Part {
  measure(browser: Browser): Figures;
}

const built = new Set<string>();
/** Builds the app with what bench/apps has for it, or another app of that folder, once in a run: also for its parts. */
export function build(app: string, target: 'web' | 'android' = 'web'): string {
  const folder = `dist/bench/${target}-${app}`;
  if (process.env.BENCH_BUILT || built.has(folder)) return folder;
  if (app === 'pages') writePages(300);
  const { status, stderr } = spawnSync(process.execPath, ['scripts/build.mjs', target, folder], {
    env: { ...process.env, BENCH: app, CUSTOMER: target === 'web' && app !== 'parts' ? 'none' : '' },
    encoding: 'utf8',
  });
  if (status) throw new Error(stderr);
  built.add(folder);
  return folder;
}

export type Server = Awaited<ReturnType<typeof startServer>>;
const servers: Server[] = [];
/** Its address shows the app, or another one of bench/apps. It runs until the part has ended. */
export async function serve(app = 'app'): Promise<Server> {
  const server = await startServer({ port: 0, web: build(app) });
  servers.push(server);
  return server;
}
export const stopServers = () => Promise.all(servers.splice(0).map((server) => server.stop()));

/** Pages as large as real ones, that nobody opens. */
function writePages(count: number): void {
  fs.rmSync('dist/bench/pages', { recursive: true, force: true });
  fs.mkdirSync('dist/bench/pages', { recursive: true });
  const model = fs
    .readFileSync('src/container/login/pages/LoginMy.tsx', 'utf8')
    .replaceAll("'../", "'~/container/login/");
  const names = Array.from({ length: count }, (_, place) => `Page${place}`);
  for (const name of names) {
    fs.writeFileSync(`dist/bench/pages/${name}.tsx`, `${model}\nexport const name = '${name}';\n`);
  }
  const list = names.map((name) => `() => require('./${name}')`).join(',\n');
  fs.writeFileSync('dist/bench/pages/index.ts', `export default [${list}];\n`);
}

export async function slowPage(browser: Browser, address: string): Promise<{ page: Page; close: () => Promise<void> }> {
  const phone = await openPhone(browser, address);
  const session = await phone.page.context().newCDPSession(phone.page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  return phone;
}

/** Gives a page a good mobile network, in bytes a second and milliseconds. */
export async function onMobile(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const network = { offline: false, downloadThroughput: 10e6, uploadThroughput: 5e6, latency: 50 };
  await session.send('Network.emulateNetworkConditions', network);
}

/** Measures two things by turns, each one first every other time, and answers the ratio of their medians. */
export async function ratio(rounds: number, measured: () => Promise<number>, reference: () => Promise<number>) {
  const values: number[] = [];
  const references: number[] = [];
  const turns = [
    { measure: reference, times: references },
    { measure: measured, times: values },
  ];
  for (let round = 0; round <= rounds; round++) {
    for (const { measure, times } of turns) {
      const time = await measure();
      if (round) times.push(time); // the first one fills the caches
    }
    turns.reverse();
  }
  return { ratio: median(values) / median(references), value: median(values), reference: median(references) };
}

/** Makes the processor of a page so many times slower. */
export const slow = (session: CDPSession, rate = slowness) => session.send('Emulation.setCPUThrottlingRate', { rate });

/** What the page's script holds once everything else was cleared away. */
export async function memory(session: CDPSession): Promise<number> {
  for (let round = 0; round < 3; round++) await session.send('HeapProfiler.collectGarbage');
  const { metrics } = await session.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'JSHeapUsedSize')!.value;
}

/** Collects the tasks that keep the page from answering; `longest` reads and forgets them. */
export const watchTasks = (page: Page) =>
  page.evaluate(() => {
    const tasks: number[] = ((window as any).tasks = []);
    new PerformanceObserver((list) => list.getEntries().forEach((entry) => tasks.push(entry.duration))).observe({
      entryTypes: ['longtask'],
    });
  });
export const longest = (page: Page): Promise<number> =>
  page.evaluate(() => Math.max(0, ...(window as any).tasks.splice(0)));

/** A quick swipe up with the thumb. */
export async function fling(page: Page, session: CDPSession): Promise<void> {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 195, y }] });
  await touch('touchStart', 780);
  for (let y = 740; y > 220; y -= 40) {
    await touch('touchMove', y);
    await page.waitForTimeout(16);
  }
  await touch('touchEnd');
  await page.waitForTimeout(250);
}
