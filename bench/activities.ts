// How soon a list of activities and an activity show, what a long list costs, and ticking all of a large party.
import type { Browser, Page } from 'playwright-core';
import { openPhone, signIn, storedLogin } from '../e2e/browser.ts';
import { measureOpening, measureScrolling } from './longList.ts';
import { longest, median, serve, slow, watchTasks, type Figure, type Figures, type Server } from './tools.ts';

const length = 300;

/**
 * Adds the activities one after the other over the server's own interface, so place 0 goes in
 * first and place 299 last. `measure` must await it before scrolling, which looks for the subject
 * of the last one.
 */
async function call(server: Server): Promise<void> {
  const { token } = await storedLogin(server.address, 'secretary');
  // An hour from now; place 299 starts 299 minutes after place 0, so no two share a start.
  const start = Date.now() + 3_600_000;
  for (let place = 0; place < length; place++) {
    const lists = { amTags: [], members: [], orgIds: [], groupIds: [], teamIds: [], labelList: [], issueList: [] };
    const activity = {
      ...lists,
      categoryCodes: ['OTHER'],
      interactions: [],
      orgDeviceQOS: [],
      subject: `第${place + 1}次志愿服务活动`,
      address: '党群服务中心',
      type: 'COMMON',
      startTime: start + place * 60_000,
      endTime: start + place * 60_000 + 3_600_000,
    };
    await fetch(`${server.address}/dj/api/amActivity/add`, {
      method: 'POST',
      headers: { authorization: token! },
      body: JSON.stringify(activity),
    });
  }
}

/** The sample tree: 1 + 20 + 200 + 4800 organisations. */
const widths = [1, 20, 10, 24];
const names = ['市委员会', '委员会', '总支部', '支部'];
/**
 * The length of `path` is the depth, and picks both width and name. For [0, 3] that is depth 2:
 * ten children, ids 0-3-0 to 0-3-9. At depth 4 there is no width, so the list is empty and the
 * recursion ends.
 */
const below = (path: number[] = []): { id: string; orgName: string; children: unknown[] }[] =>
  Array.from({ length: widths[path.length] ?? 0 }, (_, place) => ({
    id: [...path, place].join('-'),
    orgName: `第${place + 1}${names[path.length]}`,
    children: below([...path, place]),
  }));

/** The longest pause after ticking the top and taking it back, again and again. */
async function ticking(page: Page): Promise<number> {
  const top = page.getByRole('checkbox', { name: '第1市委员会' }).first();
  await top.waitFor();
  await page.waitForTimeout(1000);
  await watchTasks(page);
  const session = await page.context().newCDPSession(page);
  await slow(session);
  const pauses: number[] = [];
  for (let tap = 0; tap < 5; tap++) {
    await longest(page);
    await top.tap();
    await page.waitForTimeout(700);
    // The floor of 50 ms keeps `measureParties` from dividing by zero and from judging noise:
    // pauses of 10 and 40 ms both count as 50.
    pauses.push(Math.max(50, await longest(page)));
  }
  await slow(session, 1);
  return median(pauses);
}

async function measureParties(browser: Browser, server: Server): Promise<Figure> {
  // Set before either page is opened, so both tick the same large tree.
  const rule = { path: '/api/org/children', body: { success: true, data: below() } };
  await fetch(`${server.address}/dev/rule`, { method: 'POST', body: JSON.stringify(rule) });
  const phone = await openPhone(browser, server.address);
  await signIn(phone, server.address, 'secretary');
  await phone.page.goto('/dev/components?section=TreeList');
  const bare = await ticking(phone.page);
  await phone.page.goto('/AddParty');
  const own = await ticking(phone.page);
  await phone.close();
  console.log(`  ticking the top: ${own.toFixed(0)} ms, in the bare tree ${bare.toFixed(0)} ms`);
  // Taken on one phone in one session: 130 ms against 100 ms in the bare tree gives 1.3.
  return { name: 'ticking the top of 5,000 organisations, against the bare tree', value: own / bare, bound: 1.3 };
}

/**
 * The openings come before `call`, so they meet the list without the 300 added activities.
 */
export async function* measure(browser: Browser): Figures {
  const server = await serve();
  const list = '/api/amActivity/list';
  const detail = '/api/amActivity/detail/';
  yield await measureOpening(browser, server, {
    name: 'opening a list of activities, against its first request',
    user: 'secretary',
    entry: '党员大会',
    text: '地点：综合楼一楼报告厅',
    path: list,
    late: [list],
    async prepare(page) {
      await page.goto('/');
      await page.getByText('党员大会').first().waitFor();
    },
  });
  // Goes on where the first figure ended: the text awaited there is the entry tapped here.
  yield await measureOpening(browser, server, {
    name: 'opening an activity until its record stands there, against that one request',
    user: 'secretary',
    entry: '地点：综合楼一楼报告厅',
    text: '发起人周启明',
    path: detail,
    late: [`${detail}*`, '/api/amPhoto/list', '/api/amUser2activity/*', '/api/amVideo/listVideo'],
    async prepare(page) {
      await page.goto('/ActivityPage?type=DYDH');
      await page.getByText('支部党员大会').first().waitFor();
    },
  });
  yield await measureParties(browser, server);
  await call(server);
  // The type in the address is the category that `call` gives its activities; 300 of them at 10 a
  // page fill 30 pages.
  yield* measureScrolling(browser, server, {
    name: 'activities',
    user: 'secretary',
    page: '/ActivityPage?type=OTHER',
    text: `第${length}次`,
    path: list,
    length,
    perPage: 10,
  });
}
