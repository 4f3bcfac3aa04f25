// Every page with records of the server, as its rows and buttons open it. Left alone, it asks the server for nothing. Then
// again with single fields changed, as no type allows and real servers do.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { isDeepStrictEqual } from 'node:util';
import { storedLogin } from '../e2e/browser.ts';
import { hash } from '../server/core/random.ts';
import { phoneWithServer } from './phone.ts';
import { faultsOf, goHome } from './visit.ts';
import { walk, type Visit } from './walk.ts';
import { viewsFrom } from './ways.ts';

/** What is asked for again and again on purpose. */
const repeated = [
  '/api/v1.9/notice/count', // bell and tiles, every 30 s on all pages
];

const failed = /^(加载失败|.*不存在或已删除)/;

/** What becomes of a field's value; the same one where the change isn't for such values. */
type Change = (value: unknown) => unknown;

const changes: [what: string, change: Change, mayFail?: true][] = [
  ['a field is null', () => null],
  ['a field is an empty text', (value) => (typeof value === 'object' ? value : '')],
  ['a number is a text', (value) => (typeof value === 'number' ? String(value) : value)],
  ['a text is a number', (value) => (typeof value === 'string' ? 12 : value), true],
];

/** What some servers write throughout; each page reads as before. */
const habits: [what: string, change: Change][] = [
  ['all numbers are texts', (value) => (typeof value === 'number' ? String(value) : value)],
  [
    'all texts of one digit are numbers',
    (value) => (typeof value === 'string' && /^\d$/.test(value) ? Number(value) : value),
  ],
];
const withAllChanged = (data: unknown, change: Change): unknown =>
  data === undefined ? data : JSON.parse(JSON.stringify(data), (_name, value) => change(value));

/** The same data with one field of each record changed; chance names it, by `name`. */
function withOneChanged(data: unknown, change: Change, name: string): unknown {
  if (Array.isArray(data)) return data.map((row, place) => withOneChanged(row, change, `${name} ${place}`));
  if (!data || typeof data !== 'object') return data;
  const fields = Object.entries(data);
  // a page of a list without its rows would tell nothing about them
  const open = 'records' in data ? [] : fields.filter(([, value]) => value !== null && change(value) !== value);
  const chosen = open.length ? open[hash(name) % open.length]![0] : undefined;
  return Object.fromEntries(
    fields.map(([key, value]) => [
      key,
      key === chosen ? change(value) : withOneChanged(value, change, `${name} ${key}`),
    ]),
  );
}

/** What has come and gone between two readings of a page. */
function changesBetween(before: string[], now: string[]): string[] {
  const added = [...now];
  const lost = before.filter((text) => {
    const place = added.indexOf(text);
    if (place >= 0) added.splice(place, 1);
    return place < 0;
  });
  return [...lost.map((text) => `lacks "${text}"`), ...added.map((text) => `reads "${text}"`)];
}

/** Each file takes one part of the pages, so that they run side by side. */
export function openPagesWithRecords(part: number, parts: number): void {
  after(() => setTimeout(() => process.exit(), 100));

  test(`every page opens with records of the server, ${part} of ${parts}`, { timeout: 540_000 }, async () => {
    const stored = (address: string) => storedLogin(address, 'secretary');
    const { phone, asked, unknown, dev, replies } = await phoneWithServer(stored, { timeless: true });
    await phone.see('资讯');

    const own = new Map<string, Visit>();
    const wrong = await walk(phone, {
      isMeant: (page) => phone.routes().indexOf(page) % parts === part - 1,
      async look(visit) {
        own.set(visit.page, visit);
        await phone.settle(1000);
        const said = phone.texts().filter((text) => failed.test(text));
        const before = asked.length;
        await phone.settle(3400); // three times
        const again = asked.slice(before).filter(({ path }) => !repeated.includes(path));
        return [...said, ...new Set(again.map(({ method, path }) => `goes on asking: ${method} ${path}`))];
      },
      tidy: () => dev('reset'),
    });
    wrong.push(...unknown);

    /** Opens it, and tells all that it reads then; the home page with each of its tabs. */
    async function open({ page, params }: Visit, wait = () => phone.settle(page === 'Home' ? 1000 : 300)) {
      const views = () => viewsFrom(phone, phone.topPage());
      phone.faults.length = 0;
      if (page !== 'Home') {
        phone.topPage().push(page, params);
        await wait();
        return phone.texts(views());
      }
      phone.topPage().reset([{ name: 'Home', params: {} }]); // another one, which loads
      await phone.settle(1000);
      const read: string[] = [];
      for (const tab of views().filter(({ props }) => props.accessibilityRole === 'tab')) {
        phone.click(tab);
        await wait();
        read.push(...phone.texts(views()));
      }
      return read;
    }
    for (const [what, change, mayFail] of changes) {
      for (const visit of own.values()) {
        replies.change = (path, data) => withOneChanged(data, change, `${visit.page} ${path}`);
        await open(visit);
        const found = faultsOf(phone);
        replies.change = undefined;
        const isFine = mayFail && phone.texts().includes('加载失败');
        if (!isFine) wrong.push(...found.map((fault) => `${visit.page}, where ${what}: ${fault}`));
        await goHome(phone);
      }
    }

    /** Until no more rows come. */
    async function settled(): Promise<void> {
      for (let count = 0; count !== phone.texts().length;) {
        count = phone.texts().length;
        await phone.settle(1000);
      }
    }
    /** From a server that has just begun anew, which has counted no views; its records are as old as the server. */
    async function read(visit: Visit): Promise<string[]> {
      await dev('reset');
      const texts = await open(visit, settled);
      wrong.push(...faultsOf(phone).map((fault) => `${visit.page}: ${fault}`));
      await goHome(phone);
      return texts.map((text) => text.replace(/\d\d:\d\d(:\d\d)?|刚刚|\d+(分钟|小时)前/g, ''));
    }
    own.delete('AppDebugInfo'); // lists what the app has asked for until now
    for (const visit of own.values()) {
      const sent: unknown[] = [];
      replies.change = (_path, data) => {
        sent.push(data);
        return data;
      };
      const usual = await read(visit);
      for (const [what, change] of habits) {
        if (sent.every((data) => isDeepStrictEqual(withAllChanged(data, change), data))) continue;
        replies.change = (_path, data) => withAllChanged(data, change);
        const now = await read(visit);
        replies.change = undefined;
        let found = changesBetween(usual, now);
        if (found.length) {
          // a list may draw a row more or less each time
          const again = changesBetween(await read(visit), now);
          found = found.filter((change) => again.includes(change));
        }
        if (found.length) wrong.push(`${visit.page}, where ${what}: ${found.slice(0, 9).join(', ')}`);
      }
    }
    assert.deepEqual(wrong, []);
  });
}
