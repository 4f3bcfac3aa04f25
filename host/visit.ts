import type { boot } from './standIn.ts';

export type Phone = Awaited<ReturnType<typeof boot>>;
export type Params = Record<string, any>;

export async function signIn(phone: Phone, loginName: string): Promise<void> {
  await phone.see('《用户服务协议》');
  await phone.type('请输入登录名', loginName);
  await phone.type('请输入密码', 'Pavona123');
  await phone.press('登录');
  await phone.answer('登录'); // the agreements
  await phone.see('首页');
}

/** All pages but the first, and what stands in for pages that aren't there yet. */
export const pagesOf = (phone: Phone): string[] =>
  phone.routes().filter((route) => !['Home', 'APP', 'ComingPage'].includes(route));

/** What stands in a text that was made with a value that isn't there; addresses, which the network record lists, may hold it. */
const noText = /^(?!\/api\/).*(undefined|null|NaN|\[object|Invalid Date)/s;
/** No record is that old, or that young. */
const noYear = /(^|\D)(1[0-8]|[3-9]\d)\d\d([-/]\d\d?[-/]\d|年)/;

/** Of views that scroll sideways inside each other the phone moves the outer one, unless the inner one says that it nests. */
const isHeld = ({ view, props }: { view: string; props: Params }) =>
  view === 'AndroidHorizontalScrollView' && !props.nestedScrollEnabled;
const held = 'has a row that would not move inside tabs';

/** Closes all above the home page, which stays as it stands: drawing it anew costs more than most pages. */
export async function goHome(phone: Phone): Promise<void> {
  const isHome = () => phone.topPage()?.state.routeName === 'Home';
  for (let tries = 0; !isHome() && tries < 5; tries++) {
    phone.topPage()?.pop();
    await phone.settle(100);
    if (!isHome()) await phone.answer('确定').catch(() => {}); // what was typed there is lost
  }
  if (!isHome()) phone.topPage().reset([{ name: 'Home' }]);
}

/** What is wrong with what is shown, and with how it came there. */
export const faultsOf = (phone: Phone): string[] => [
  ...phone.texts().flatMap((shown) => (noText.test(shown) || noYear.test(shown) ? [`shows "${shown}"`] : [])),
  ...(phone.views().some(isHeld) ? [held] : []),
  ...phone.faults.splice(0).map((fault) => fault.slice(0, 600)),
];

/** Opens pages. `look` is done on the open one; what comes back tells all that is wrong there, each thing once. */
export function visitor(phone: Phone) {
  const told = new Set<string>();
  return async (page: string, params?: Params, look = async (): Promise<string[]> => []): Promise<string[]> => {
    phone.faults.length = 0;
    phone.topPage().push(page, params);
    await phone.settle(300);
    const wrong = [...(await look()), ...faultsOf(phone)];
    return wrong.filter((fault) => !told.has(fault) && told.add(fault)).map((fault) => `${page}: ${fault}`);
  };
}

/** Fits most pages as far as they need something to open. */
const params = {
  id: 'news-1',
  title: '某页',
  type: 'cms',
  item: { id: 'comment-1', contentId: 'news-1' },
  grp_id: 'group-1',
};

/** Opens every page there is and tells whatever goes wrong while it loads. */
export async function openPages(phone: Phone): Promise<string[]> {
  const pages = pagesOf(phone);
  const wrong = pages.includes('ModalInputPage') && pages.length > 100 ? [] : [`There are ${pages.length} pages`];
  const visit = visitor(phone);
  for (const page of pages) {
    wrong.push(...(await visit(page, params)));
    await goHome(phone);
  }
  return wrong;
}
