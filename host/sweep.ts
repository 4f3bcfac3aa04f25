// Opens every page there is, with its clock moved on, and fails on whatever goes wrong while it loads.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { phoneWithServer } from './phone.ts';

/** Fits most pages as far as they need something to open. */
const params = { id: 'news-1', title: '某页', item: {}, type: 'cms' };

/** What stands in a text that was made with a value that isn't there; addresses, which the network record lists, may hold it. */
const noText = /^(?!\/api\/).*(undefined|null|NaN|\[object)/s;

/** Of views that scroll sideways inside each other the phone moves the outer one, unless the inner one says that it nests. */
const isHeld = ({ view, props }: { view: string; props: Record<string, any> }) =>
  view === 'AndroidHorizontalScrollView' && !props.nestedScrollEnabled;
const held = 'has a row that would not move inside tabs';

/** `rule`: what the server answers to everything, as for /dev/rule. */
export function openEveryPage(name: string, rule?: object): void {
  after(() => setTimeout(() => process.exit(), 100));

  test(`every page opens ${name}`, { timeout: 540_000 }, async () => {
    const { phone, server, calls } = await phoneWithServer((address) => storedLogin(address, 'secretary'));
    await phone.see('资讯');
    phone.hurry(20);
    await phone.settle(100);
    if (rule) {
      const body = JSON.stringify({ path: '/api/*', ...rule });
      await fetch(`${server.address}/dev/rule`, { method: 'POST', body });
    }
    const known = phone.routes();
    assert.ok(known.includes('ModalInputPage') && known.length > 100, `${known.length} pages`);
    phone.faults.length = 0;

    const wrong: string[] = [];
    const opened = known.filter((route) => !['Home', 'APP', 'ComingPage'].includes(route));
    const told = new Set<string>();
    for (const page of opened) {
      phone.topPage().push(page, params);
      for (let quiet = 0; quiet < 2; quiet = calls.open ? 0 : quiet + 1) await phone.settle(12);
      // A page that can't be drawn is lost with the whole stack, which is then built anew.
      const top = phone.topPage()?.state.routeName ?? 'Home';
      for (const text of phone.texts().filter((shown) => noText.test(shown) && !told.has(shown))) {
        told.add(text);
        wrong.push(`${page}: shows "${text}"`);
      }
      for (const address of calls.absent.splice(0)) wrong.push(`${page}: asks for ${address}`);
      if (!told.has(held) && phone.views().some(isHeld)) {
        told.add(held);
        wrong.push(`${page}: ${held}`);
      }
      if (top === 'Home') wrong.push(`${page}: can't be drawn`);
      for (const fault of phone.faults.splice(0)) wrong.push(`${page}: ${fault.slice(0, 600)}`);
      for (let waited = 0; !phone.topPage() && waited < 200; waited++) await phone.settle(20);
      // Back to the home page as it stands: drawing it anew costs more than most pages.
      for (let open = 0; phone.topPage().state.routeName !== 'Home' && open < 5; open++) {
        phone.topPage().pop();
        await phone.settle(5);
      }
      if (phone.topPage().state.routeName !== 'Home') phone.topPage().reset([{ name: 'Home' }]);
    }
    assert.deepEqual(wrong, []);
  });
}
