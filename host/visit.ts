import type { boot } from './standIn.ts';

type Phone = Awaited<ReturnType<typeof boot>>;

export async function signIn(phone: Phone, loginName: string): Promise<void> {
  await phone.see('《用户服务协议》');
  await phone.type('请输入登录名', loginName);
  await phone.type('请输入密码', 'Pavona123');
  await phone.press('登录');
  await phone.answer('登录'); // the agreements
  await phone.see('首页');
}

/** Fits most pages as far as they need something to open. */
const params = { id: 'news-1', title: '某页', item: {}, type: 'cms' };

/** What stands in a text that was made with a value that isn't there; addresses, which the network record lists, may hold it. */
const noText = /^(?!\/api\/).*(undefined|null|NaN|\[object)/s;

/** Of views that scroll sideways inside each other the phone moves the outer one, unless the inner one says that it nests. */
const isHeld = ({ view, props }: { view: string; props: Record<string, any> }) =>
  view === 'AndroidHorizontalScrollView' && !props.nestedScrollEnabled;
const held = 'has a row that would not move inside tabs';

/** Opens every page there is and tells whatever goes wrong while it loads. `loaded`: all replies have come. */
export async function openPages(phone: Phone, loaded = () => true): Promise<string[]> {
  const known = phone.routes();
  const wrong = known.includes('ModalInputPage') && known.length > 100 ? [] : [`There are ${known.length} pages`];
  phone.faults.length = 0;
  const told = new Set<string>();
  for (const page of known.filter((route) => !['Home', 'APP', 'ComingPage'].includes(route))) {
    phone.topPage().push(page, params);
    for (let quiet = 0; quiet < 2; quiet = loaded() ? quiet + 1 : 0) await phone.settle(12);
    // A page that can't be drawn is lost with the whole stack, which is then built anew.
    const top = phone.topPage()?.state.routeName ?? 'Home';
    for (const text of phone.texts().filter((shown) => noText.test(shown) && !told.has(shown))) {
      told.add(text);
      wrong.push(`${page}: shows "${text}"`);
    }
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
  return wrong;
}
