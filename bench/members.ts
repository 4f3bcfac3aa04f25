// A long ranking of members, and the party map walked down and up again.
import type { Browser, Page } from 'playwright-core';
import { openPhone, signIn } from '../e2e/browser.ts';
import { measureScrolling } from './longList.ts';
import { memory, serve, type Figure, type Figures, type Server } from './tools.ts';

const count = 300;

/** The ranking is this long from its first page on, or from the second if that was quicker. */
const lengthen = (page: Page) =>
  page.route(/\/api\/member\/portrait/, (route) => {
    const query = new URL(route.request().url()).searchParams;
    const size = Number(query.get('pageSize'));
    const first = (Number(query.get('pageNo')) - 1) * size;
    const records = Array.from({ length: size }, (_, at) => ({
      id: `long-${first + at}`,
      userName: `第${first + at}位党员`,
      orgName: '第一党支部',
      score: count - first - at,
      avatar: `/storage/avatar/man-${at % 9}.jpg`,
    }));
    return route.fulfill({ json: { success: true, data: { records, total: count } } });
  });

/** What the page and that of the map in it hold. */
async function held(page: Page): Promise<number> {
  const context = page.context();
  let sum = 0;
  for (const frame of page.frames()) {
    // a frame without a process of its own is counted with its page
    const session = await context.newCDPSession(frame).catch(() => undefined);
    if (!session) continue;
    await session.send('Performance.enable');
    sum += await memory(session);
    await session.detach();
  }
  return sum;
}

async function measureMap(browser: Browser, server: Server): Promise<Figure> {
  const phone = await openPhone(browser, server.address);
  const { page } = phone;
  await signIn(phone, server.address, 'member');
  await page.goto('/MapMainPage');
  const stands = async (title: string) => {
    await page.getByRole('heading', { name: title, exact: true }).waitFor();
    await page.waitForTimeout(700); // taps in quick succession count once, and the map has to stand there
  };
  const walk = async () => {
    await stands('云溪市');
    for (const [x, y, title] of [
      [195, 350, '中城区'],
      [150, 286, '高新片区'],
      [150, 286, '新港街道'],
    ] as const) {
      await page.frameLocator('iframe').locator('#main').click({ position: { x, y } });
      await stands(title);
    }
    for (const title of ['高新片区', '中城区', '云溪市']) {
      await page.getByText('返回上级区域').click();
      await stands(title);
    }
  };
  await walk();
  const once = await held(page);
  for (let round = 0; round < 3; round++) await walk();
  const often = await held(page);
  await phone.close();
  console.log(`  the map holds ${(once / 1e6).toFixed(1)} MB, after three more walks ${(often / 1e6).toFixed(1)} MB`);
  return { name: 'memory after four walks down the map, against one', value: often / once, bound: 1.2 };
}

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  yield await measureMap(browser, server);
  // the one list, not that of a party group beside it
  await fetch(`${server.address}/dev/rule`, {
    method: 'POST',
    body: JSON.stringify({ path: '/api/org/party/has/permission', body: { success: true, data: null } }),
  });
  yield* measureScrolling(browser, server, {
    name: 'members of a ranking',
    user: 'member',
    page: '/partyMemberAnalysis',
    prepare: lengthen,
    text: '00积分',
    path: '/api/member/portrait',
    length: count,
    perPage: 20,
  });
}
