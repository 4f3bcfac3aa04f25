// An e-book of 120 chapters: its first page, turning, and what opening it again and again leaves behind.
import type { Browser, Page } from 'playwright-core';
import { openPhone, signIn } from '../e2e/browser.ts';
import { median, memory, ratio, serve, slow, type Figures } from './tools.ts';

const turns = 8;
const openings = 5;

/** In the reader's own page: by the page itself, or with nothing but its library. Milliseconds to the first page, and for a turn. */
async function read([isBare, count]: [boolean, number]): Promise<{ first: number; turn: number }> {
  // This function is sent to the browser as text, so it can use nothing from this module; even the
  // number of turns comes in as an argument.
  const reader = window as any;
  const viewer = document.getElementById('viewer')!;
  const cover = document.getElementById('cover')!;
  const url = 'book-2.epub';
  let shown = () => {};
  // Resolves at the next call of `shown`. It has to be called before the action it waits for, or a
  // quick event would go to the old callback and the wait would never end. It holds one waiter at
  // a time.
  const next = () => new Promise<void>((resolve) => (shown = resolve));
  const began = performance.now();
  const drawn = next();
  let turnPage: () => void;
  /** The list of places, which is made on the way. */
  let counted = Promise.resolve();
  if (isBare) {
    const book = reader.ePub();
    await book.open(await (await fetch(url)).arrayBuffer(), 'binary');
    const options = { manager: 'continuous', flow: 'paginated', spread: 'none', width: '100%', height: '100%' };
    const view = book.renderTo(viewer, options);
    view.on('relocated', () => shown());
    void view.display();
    turnPage = () => {
      view.next();
      // A slide of 180 ms, which counts towards the turn because the loop below waits for the
      // animations of the viewer.
      viewer.animate([{ transform: 'translateX(100%)' }, { transform: 'none' }], { duration: 180 });
    };
  } else {
    counted = new Promise((resolve) => {
      // Messages from the reader's page arrive here by method name, and others are ignored. The
      // bridge stands before the first `receive`, so no answer is missed.
      const heard: Record<string, () => void> = { sectionChange: () => shown(), webLocationsLoaded: resolve };
      reader.ReactNativeWebView = { postMessage: (text: string) => heard[JSON.parse(text).method]?.() };
    });
    reader.receive({ method: 'loadss', params: { url, theme: 'yellow', fontSize: 18 } });
    reader.receive({ method: 'locations', params: { percent: 0 } });
    reader.receive({ method: 'hiddenBottom' });
    // The pointer events below are made by script, and the real method throws for a pointer id
    // that is not active.
    cover.setPointerCapture = () => {};
    turnPage = () => {
      // A tap 5 pixels from the right edge: at a width of 400 it lands at 395.
      const at = { pointerId: 1, clientX: cover.clientWidth - 5 };
      cover.dispatchEvent(new PointerEvent('pointerdown', at));
      cover.dispatchEvent(new PointerEvent('pointerup', at));
    };
  }
  await drawn;
  const first = performance.now() - began;
  // The first page is already timed. Waiting for the list of places and one second more keeps that
  // work out of the turns.
  await counted;
  await new Promise((resolve) => setTimeout(resolve, 1000));
  const times: number[] = [];
  for (let done = 0; done < count; done++) {
    const start = performance.now();
    const turned = next();
    turnPage();
    await turned;
    await Promise.all(viewer.getAnimations().map(({ finished }) => finished));
    times.push(performance.now() - start);
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  // Sorts in place and takes the upper middle: of 8 turns, index 4, the fifth fastest.
  return { first, turn: times.sort((a, b) => a - b)[count >> 1]! };
}

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  const phone = await openPhone(browser, server.address);
  const { page } = phone;
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  await signIn(phone, server.address, 'activist');
  await page.addInitScript('globalThis.__name = (named) => named'); // tsx wraps named functions in it

  // Opens the book, waits for its percentage and goes back. It returns only after the iframe is
  // gone and 700 ms have passed, so that one opening does not run into the next.
  const openBook = async (app: Page) => {
    await app.getByRole('button', { name: '支部的一年' }).click();
    await app.getByRole('button', { name: '目录' }).waitFor();
    await app.getByText(/^[\d.]+%$/).waitFor();
    await app.getByRole('button', { name: '返回' }).last().click();
    await app.locator('iframe').waitFor({ state: 'detached' });
    await app.waitForTimeout(700);
  };
  await page.goto('/BookList');
  await openBook(page);
  // Two openings come before the first reading, so that what loads only once does not count as
  // left behind. After five more, a result of 1.2 means a fifth more memory.
  await openBook(page);
  const before = await memory(session);
  for (let opened = 0; opened < openings; opened++) await openBook(page);
  const left = (await memory(session)) / before;
  yield { name: `memory after ${openings} more openings of a book`, value: left, bound: 1.2 };

  // The phone has the book and the reader's page now.
  await slow(session);
  // `ratio` gets one number from each run, the first page, so the turns are gathered here on the
  // side.
  const turnTimes = { own: [] as number[], bare: [] as number[] };
  const run = async (isBare: boolean) => {
    await page.goto('/reader-files/book.html');
    const { first, turn } = await page.evaluate(read, [isBare, turns] as [boolean, number]);
    turnTimes[isBare ? 'bare' : 'own'].push(turn);
    return first;
  };
  const first = await ratio(
    3,
    () => run(false),
    () => run(true),
  );
  const turn = { own: median(turnTimes.own.slice(1)), bare: median(turnTimes.bare.slice(1)) }; // the first fills the caches
  console.log(
    `  first page ${first.value.toFixed(0)} ms, library ${first.reference.toFixed(0)} ms; turn ${turn.own.toFixed(0)} ms, library ${turn.bare.toFixed(0)} ms`,
  );
  yield { name: 'first page of a long book, against the bare library', value: first.ratio, bound: 1.5 };
  yield { name: 'turning a page of it, against the bare library', value: turn.own / turn.bare, bound: 1.2 };
}
