// What the report of a check-up costs while it opens, a long channel, and a search among many members.
import type { Browser, Page } from 'playwright-core';
import { openPhone, signIn } from '../e2e/browser.ts';
import { measureScrolling } from './longList.ts';
import { longest, median, serve, slow, slowPage, type Figure, type Figures, type Server } from './tools.ts';

/**
 * Each round takes a new phone, so no report opens in a page that has shown it before. Home page
 * and report are measured in the same round, under the same conditions.
 */
async function measureReport(browser: Browser, server: Server): Promise<Figure> {
  const rounds: { home: number; report: number }[] = [];
  for (let round = 0; round < 3; round++) {
    const phone = await slowPage(browser, server.address);
    const { page } = phone;
    await signIn(phone, server.address, 'member');
    // An init script runs in each new document before the page's own scripts, so tasks during
    // start-up count as well. It also gives each document an empty list.
    await page.addInitScript(() => {
      const tasks: number[] = ((window as any).tasks = []);
      new PerformanceObserver((list) => list.getEntries().forEach(({ duration }) => tasks.push(duration))).observe({
        entryTypes: ['longtask'],
      });
    });
    await page.goto('/');
    await page.getByText('热门资讯').waitFor();
    await page.waitForTimeout(1500);
    // Has to be read before the next goto, which replaces the document and its list of tasks.
    const home = await longest(page);
    await page.goto('/PartyConsultation');
    await page.getByText('半年党性体检').click();
    await page.getByText('查看详细报告').waitFor();
    await page.waitForTimeout(1000);
    // The answer is dropped, so that tasks from opening the check-up stay out of the report's
    // figure.
    await longest(page);
    await page.getByText('查看详细报告').click();
    await page.getByText('总评建议').waitFor();
    await page.waitForTimeout(2000); // its charts come after the text
    rounds.push({ home, report: await longest(page) });
    await phone.close();
  }
  // The medians are taken apart and divided afterwards. Home pages of 100, 120 and 110 ms and
  // reports of 150, 140 and 180 ms give 150 / 110, about 1.36.
  const [home, report] = [median(rounds.map((one) => one.home)), median(rounds.map((one) => one.report))];
  console.log(`  longest task while the report opens ${report.toFixed(0)} ms, the home page ${home.toFixed(0)} ms`);
  return { name: 'longest task while the report opens, against the home page', value: report / home, bound: 1.5 };
}

/** From a typed letter until the page has drawn what it finds. */
const typing = (page: Page) =>
  page.evaluate(async () => {
    const field = document.querySelector('input')!;
    // The prototype's setter passes by a value property on the field itself, such as React puts
    // there to track changes; set through that one, the event could be ignored as no change.
    const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!;
    const began = performance.now();
    // Letters alternate: an empty field gets 明, a filled one is emptied. Ten calls thus narrow the
    // list five times and bring it back five times.
    set!.call(field, field.value ? '' : '明');
    field.dispatchEvent(new Event('input', { bubbles: true }));
    // The frame callback runs before the page is drawn and the timeout after it, so the time
    // includes the drawing.
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
    return performance.now() - began;
  });

async function search(browser: Browser, server: Server, count: number): Promise<number> {
  // Every sixth name holds 明, so the typed letter occurs in 17 of 100 names and in 500 of 3,000.
  // Place 0 gives 王明0, the name waited for below.
  const data = Array.from({ length: count }, (_, place) => ({
    userId: String(place),
    userName: `${'王李张刘陈'[place % 5]}${'明芳强丽军敏'[place % 6]}${place}`,
    orgName: '第一党支部',
  }));
  const rule = { path: '/api/appointment/outMember/list', body: { success: true, data } };
  await fetch(`${server.address}/dev/rule`, { method: 'POST', body: JSON.stringify(rule) });
  const phone = await openPhone(browser, server.address);
  const { page } = phone;
  await signIn(phone, server.address, 'secretary');
  await page.goto('/PhysicalAppointmentAddPerson');
  await page.getByText('王明0').waitFor();
  await page.waitForTimeout(1000);
  // Slowed only now, so that signing in and loading the members do not take longer for it.
  await slow(await page.context().newCDPSession(page));
  const times: number[] = [];
  for (let letter = 0; letter < 10; letter++) {
    times.push(await typing(page));
    await page.waitForTimeout(100);
  }
  await phone.close();
  return median(times);
}

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  yield await measureReport(browser, server);
  // The awaits run one after the other, so the two searches never compete for the processor.
  const [few, many] = [await search(browser, server, 100), await search(browser, server, 3000)];
  console.log(`  a letter among 100 members ${few.toFixed(0)} ms, among 3,000 ${many.toFixed(0)} ms`);
  yield { name: 'a letter typed into the search over 3,000 members, against 100', value: many / few, bound: 2 };
  yield* measureScrolling(browser, server, {
    name: 'articles of a channel',
    user: 'member',
    page: '/Heart',
    // Runs after the goto and leads to the channel's tab. With 10 articles a page, the first 40
    // need 4 requests and all 300 need 30.
    prepare: (page) => page.getByText('身边榜样').click(),
    text: '从一件件小事里，看见一名党员的坚持与担当。',
    path: '/api/cms/content/bwcx',
    length: 300,
    perPage: 10,
  });
}
