// Every page with records of the server, as its rows and buttons open it. Left alone, it asks the server for nothing. Then
// again with single fields changed, as no type allows and real servers do.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { hash } from '../server/core/random.ts';
import { phoneWithServer } from './phone.ts';
import { faultsOf, goHome } from './visit.ts';
import { walk, type Visit } from './walk.ts';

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

/** Each file takes one part of the pages, so that they run side by side. */
export function openPagesWithRecords(part: number, parts: number): void {
  after(() => setTimeout(() => process.exit(), 100));

  test(`every page opens with records of the server, ${part} of ${parts}`, { timeout: 540_000 }, async () => {
    const stored = (address: string) => storedLogin(address, 'secretary');
    const { phone, asked, dev, replies } = await phoneWithServer(stored, { timeless: true });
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

    const openTabs = async () => {
      phone.topPage().reset([{ name: 'Home', params: {} }]); // another one, which loads
      await phone.settle(1000);
      for (const tab of phone.views().filter(({ props }) => props.accessibilityRole === 'tab')) {
        phone.click(tab);
        await phone.settle(1000);
      }
    };
    for (const [what, change, mayFail] of changes) {
      for (const { page, params } of own.values()) {
        replies.change = (path, data) => withOneChanged(data, change, `${page} ${path}`);
        phone.faults.length = 0;
        if (page === 'Home') await openTabs();
        else phone.topPage().push(page, params);
        await phone.settle(300);
        const found = faultsOf(phone);
        replies.change = undefined;
        const isFine = mayFail && phone.texts().includes('加载失败');
        if (!isFine) wrong.push(...found.map((fault) => `${page}, where ${what}: ${fault}`));
        await goHome(phone);
      }
    }
    assert.deepEqual(wrong, []);
  });
}
