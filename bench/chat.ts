// How long a message takes to its chat.
import type { Browser } from 'playwright-core';
import { signIn } from '../e2e/browser.ts';
import { mean, median, serve, slowPage, type Figure, type Figures } from './tools.ts';

/** Milliseconds that a frame takes to the server and its answer back, on a fair mobile network. */
const trip = 100;

/** The way to the server for every socket of the page. */
function slowSockets(delay: number): void {
  const send = WebSocket.prototype.send;
  WebSocket.prototype.send = function later(data) {
    setTimeout(() => send.call(this, data), delay);
  };
}

/** From the tap on the button until the message stands in the chat. */
function sendByPage(text: string): Promise<number> {
  const field = document.querySelector('textarea')!;
  const { set } = Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, 'value')!;
  set!.call(field, text);
  field.dispatchEvent(new Event('input', { bubbles: true }));
  return new Promise((resolve) => {
    requestAnimationFrame(() =>
      setTimeout(() => {
        const button = [...document.querySelectorAll<HTMLElement>('[role=button]')].find(
          ({ textContent }) => textContent === '发送',
        )!;
        const began = performance.now();
        const watch = new MutationObserver(() => {
          const shown = [...document.querySelectorAll('[dir=auto]:not(textarea)')].some((e) => e.textContent === text);
          if (!shown) return;
          watch.disconnect();
          requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - began)));
        });
        watch.observe(document.body, { childList: true, subtree: true });
        button.click();
      }),
    );
  });
}

/** The same message over a socket that does nothing else, until its answer. */
async function sendBare([address, to]: [string, string]): Promise<number> {
  const socket = new WebSocket(address);
  await new Promise((resolve) => (socket.onopen = resolve));
  socket.send(JSON.stringify({ cmd: 92, token: localStorage.getItem('token') }));
  await new Promise((resolve) => (socket.onmessage = resolve)); // the groups' last messages: it is bound
  const began = performance.now();
  socket.send(JSON.stringify({ cmd: 1, seq: String(began), to, content: '你好', msgType: 't' }));
  await new Promise((resolve) => (socket.onmessage = resolve));
  const taken = performance.now() - began;
  socket.close();
  return taken;
}

async function measureSending(browser: Browser): Promise<Figure> {
  const server = await serve();
  const phone = await slowPage(browser, server.address);
  const { page } = phone;
  await signIn(phone, server.address, 'member');
  await page.addInitScript('globalThis.__name = (named) => named'); // tsx wraps named functions in it
  await page.addInitScript(slowSockets, trip);
  await page.goto('/IMChatRoom?id=user-2&title=周启明');
  await page.getByText('好的，签到表已经扫描了。').waitFor();
  await page.waitForTimeout(1000);

  const shown: number[] = [];
  const bare: number[] = [];
  for (let round = 0; round <= 9; round++) {
    const pair = [
      await page.evaluate(sendByPage, `第${round}条消息`),
      await page.evaluate(sendBare, [`${server.address.replace('http', 'ws')}/dj/im`, 'user-2'] as [string, string]),
    ] as const;
    await page.waitForTimeout(800); // a button that sends rests so long
    if (!round) continue; // warms up
    shown.push(pair[0]);
    bare.push(pair[1]);
  }
  await phone.close();
  console.log(`  message shown after ${median(shown).toFixed(0)} ms, round trip ${median(bare).toFixed(0)} ms`);
  return {
    name: 'message sent to message shown, against the round trip of a bare socket',
    value: median(shown) / median(bare),
    bound: 1.6,
  };
}

async function measureFrames(browser: Browser): Promise<Figure> {
  const server = await serve('parts');
  const { page, close } = await slowPage(browser, server.address);
  await page.goto('/chat');
  await page.waitForFunction(() => 'measure' in window);
  const rounds: { own: number; bare: number }[] = [];
  for (let round = 0; round < 9; round++) {
    rounds.push(await page.evaluate((place) => (window as any).measure(place), round));
  }
  await close();
  rounds.shift(); // warms up
  // Tidying up the memory falls now into the one, now into the other: the mean holds all of it.
  const own = mean(rounds.map((round) => round.own));
  const read = mean(rounds.map((round) => round.bare));
  console.log(`  10,000 frames into the chat ${own.toFixed(0)} ms, into a list ${read.toFixed(0)} ms`);
  return { name: '10,000 frames into the chat manager, against parsing them into a list', value: own / read, bound: 4 };
}

export async function* measure(browser: Browser): Figures {
  yield await measureSending(browser);
  yield await measureFrames(browser);
}
