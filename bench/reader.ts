// How long an article takes from the tap on its row until it can be read.
import type { Browser } from 'playwright-core';
import { signIn } from '../e2e/browser.ts';
import { median, onMobile, serve, slowPage, type Figures } from './tools.ts';

const rounds = 20;

/** Every framed page tells when its first text was drawn. */
const tellText = () => {
  if (window === top) return;
  new PerformanceObserver((list) => {
    const drawn = list.getEntriesByName('first-contentful-paint')[0];
    if (drawn) top!.postMessage({ readAt: performance.timeOrigin + drawn.startTime }, '*');
  }).observe({ type: 'paint', buffered: true });
};

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  const phone = await slowPage(browser, server.address);
  const { page } = phone;
  await signIn(phone, server.address, 'member');
  await page.addInitScript('globalThis.__name = (named) => named'); // tsx wraps named functions in it
  await page.addInitScript(tellText);
  await page.goto('/');
  await page.getByRole('tab', { name: '资讯' }).click();
  await page.getByText('二百幅').waitFor({ state: 'attached' });
  await onMobile(page);

  /** Milliseconds from the tap on the row that begins so, or from opening the empty page, until text stands there. */
  const time = async (title?: string) => {
    const taken = await page.evaluate(
      (wanted) =>
        new Promise<number>((resolve) => {
          const began = performance.timeOrigin + performance.now();
          addEventListener('message', function hear({ data }) {
            if (!data.readAt) return;
            removeEventListener('message', hear);
            resolve(data.readAt - began);
          });
          const rows = [...document.querySelectorAll<HTMLElement>('[role=button]')];
          if (wanted) rows.find((row) => row.textContent.startsWith(wanted))!.click();
          else (window as any).openEmptyPage();
        }),
      title,
    );
    await page.waitForTimeout(350);
    await page.evaluate(() => (window as any).phone.pressBack());
    await page.waitForTimeout(350);
    return taken;
  };
  const reply = () =>
    page.evaluate(async (address) => {
      const began = performance.now();
      await (await fetch(address, { headers: { authorization: localStorage.getItem('token')! } })).json();
      return performance.now() - began;
    }, `${server.address}/dj/api/cms/content1/news-2`);

  const times = { reference: [] as number[], plain: [] as number[], pictures: [] as number[] };
  const measures: [keyof typeof times, () => Promise<number>][] = [
    ['reference', async () => (await time()) + (await reply())],
    ['plain', () => time('“共建清洁园区”')],
    ['pictures', () => time('“我身边的四季”')],
  ];
  for (let round = 0; round <= rounds; round++) {
    for (const [name, measure] of measures) {
      const taken = await measure();
      if (round) times[name].push(taken); // the first one evaluates the page's code
    }
    measures.reverse(); // what comes after what makes a difference
  }

  const [plain, pictures, reference] = [median(times.plain), median(times.pictures), median(times.reference)];
  console.log(
    `  article ${plain.toFixed(0)} ms, with 200 pictures ${pictures.toFixed(0)} ms, reference ${reference.toFixed(0)} ms`,
  );
  yield {
    name: 'tap on a row to readable text, against the bare reply and an empty page',
    value: plain / reference,
    bound: 1.5,
  };
  yield { name: 'article of 200 pictures, against one without', value: pictures / plain, bound: 1.1 };
}
