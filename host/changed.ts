// Opens every page a second time, with single fields of its records changed as no type allows and real servers do.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { hash } from '../server/core/random.ts';
import { phoneWithServer } from './phone.ts';
import { faultsOf, goHome } from './visit.ts';
import { walk } from './walk.ts';

/** What becomes of a field's value; the same one where the change isn't for such values. */
type Change = (value: unknown) => unknown;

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

interface Options {
  /** Whether a page may say that it can't be drawn. */
  mayFail?: boolean;
}

export function openChangedPages(what: string, change: Change, { mayFail = false }: Options = {}): void {
  after(() => setTimeout(() => process.exit(), 100));

  test(`every page is drawn where ${what}`, { timeout: 540_000 }, async () => {
    const stored = (address: string) => storedLogin(address, 'secretary');
    const { phone, dev, replies } = await phoneWithServer(stored, { timeless: true });
    await phone.see('资讯');
    const begin = (page: string) => {
      replies.change = (path, data) => withOneChanged(data, change, `${page} ${path}`);
      phone.faults.length = 0;
    };
    const end = () => {
      const wrong = faultsOf(phone);
      replies.change = undefined;
      return mayFail && phone.texts().includes('加载失败') ? [] : wrong;
    };

    const wrong = await walk(phone, {
      tidy: () => dev('reset'),
      async again({ page, params }) {
        begin(page);
        phone.topPage().push(page, params);
        await phone.settle(300);
        const found = end();
        await goHome(phone);
        return found;
      },
    });
    begin('Home');
    phone.topPage().reset([{ name: 'Home', params: {} }]); // another one, which loads
    await phone.settle(1000);
    for (const tab of phone.views().filter(({ props }) => props.accessibilityRole === 'tab')) {
      phone.click(tab);
      await phone.settle(1000);
    }
    assert.deepEqual([...wrong, ...end()], []);
  });
}
