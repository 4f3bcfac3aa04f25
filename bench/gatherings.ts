// How soon a volunteer service opens, and what many services and a large album keep in the page.
import type { Browser, Page } from 'playwright-core';
import { openPhone, signIn } from '../e2e/browser.ts';
import { measureOpening } from './longList.ts';
import { fling, serve, type Figure, type Figures, type Server } from './tools.ts';

const path = '/api/volunteerService';
/**
 * Both long lists get all 500 entries in a single answer, so how many of them stand in the page is
 * not limited by the answer.
 */
const length = 500;

/** Screens filled by the items that stand in the page, of which each has this text in it. */
const screensKept = (page: Page, text: string, perRow: number) =>
  page.evaluate(
    ([wanted, columns]) => {
      const controls = [...document.querySelectorAll('[role=button]')];
      // An aria-label, where there is one, is matched instead of the text, so an item without text
      // of its own can still be found.
      const items = controls.filter((one) => `${one.ariaLabel ?? one.textContent}`.includes(wanted));
      const heights = items.map((item) => item.getBoundingClientRect().height);
      // Items side by side share one row's height, hence the division by columns. With 4 columns,
      // 80 items of 100 pixels make 8000 / 4 = 2000 pixels, which in a window of 800 is 2.5
      // screens.
      return heights.reduce((sum, height) => sum + height, 0) / columns / window.innerHeight;
    },
    [text, perRow] as const,
  );

/**
 * The rule is posted before the list opens, so that its first request already meets the long
 * answer. The figure is the largest of eight samples, so a single moment with too many items is
 * enough to miss the bound.
 */
async function measureKept(
  browser: Browser,
  server: Server,
  list: {
    name: string;
    path: string;
    data: unknown;
    open: (page: Page) => Promise<unknown>;
    text: string;
    perRow: number;
  },
): Promise<Figure> {
  const rule = { path: path + list.path, body: { success: true, data: list.data } };
  await fetch(`${server.address}/dev/rule`, { method: 'POST', body: JSON.stringify(rule) });
  const phone = await openPhone(browser, server.address);
  await signIn(phone, server.address, 'member');
  const { page } = phone;
  await list.open(page);
  await page.getByRole('button', { name: list.text }).first().waitFor();
  await page.waitForTimeout(1000);
  const session = await page.context().newCDPSession(page);
  let kept = 0;
  for (let swipe = 0; swipe < 8; swipe++) {
    // Counted before the fling: the first sample is the list as it opened, and what stands after
    // the eighth fling is not counted.
    kept = Math.max(kept, await screensKept(page, list.text, list.perRow));
    await fling(page, session);
  }
  await phone.close();
  return { name: `${length} ${list.name}: screens kept in the page`, value: kept, bound: 5 };
}

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  yield await measureOpening(browser, server, {
    name: 'a volunteer service opens, against the request for it',
    user: 'member',
    late: [`${path}/*`],
    // measureOpening runs this before it posts the delay, so the list loads without it and only
    // the openings are late.
    prepare: (page) => page.goto('/VolunteerServiceList').then(() => page.getByText('义务植树').first().waitFor()),
    entry: '周末社区图书角整理',
    text: '基本信息',
    path: `${path}/pc/getById`,
  });
  const many = <Row>(make: (place: number) => Row) => Array.from({ length }, (_, place) => make(place));
  const services = many((place) => ({ id: `${place}`, name: `第${place + 1}次义务植树`, status: 'enroll_ing' }));
  // The 500 pictures share 40 files: places 0, 40 and 80 all ask for 0x256.jpg.
  const photos = many((place) => ({ id: `${place}`, thumbnails: `/storage/picture/${place % 40}x256.jpg` }));
  yield await measureKept(browser, server, {
    name: 'volunteer services',
    path: '/pc/list',
    data: { records: services, total: length },
    open: (page) => page.goto('/VolunteerServiceList'),
    text: '招募人数',
    perRow: 1,
  });
  yield await measureKept(browser, server, {
    name: 'pictures of an album',
    path: '/photoList',
    data: photos,
    open: (page) =>
      page.goto('/VolunteerServiceDetail?id=volunteer-9').then(() => page.getByLabel('更多服务相册').click()),
    text: '照片',
    perRow: 4,
  });
}
