// Chromium at phone size against a server of its own: for the flows, for measuring and for looking at pages.
import fs from 'node:fs';
import path from 'node:path';
import { chromium, type Browser, type Page } from 'playwright-core';
import { startServer } from '../server/index.ts';

export const anyCustomer = 'dist/web-any-customer';
const timezoneId = 'Asia/Shanghai';
process.env.TZ = timezoneId; // the server's days are those of the phone
export const password = 'Pavona123';
/** In milliseconds: a user who taps sooner hasn't read what came under his finger, and that sends nothing. */
export const tapPause = 1700;

const onPath = () =>
  ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'chrome']
    .flatMap((name) => (process.env.PATH ?? '').split(path.delimiter).map((folder) => path.join(folder, name)))
    .find((file) => fs.existsSync(file));

const settings = (film?: string) => ({
  executablePath: process.env.CHROMIUM ?? onPath(),
  channel: process.platform === 'win32' ? 'msedge' : 'chrome', // for where that finds none
  args: [
    '--disable-quic',
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
    '--no-first-run',
    '--autoplay-policy=no-user-gesture-required',
    '--use-fake-ui-for-media-stream',
    '--use-fake-device-for-media-stream',
    ...(film ? [`--use-file-for-fake-video-capture=${film}`] : []),
  ],
});

/** A browser that several processes share: they find it in BROWSER_WS. */
export async function serveBrowser() {
  const shared = await chromium.launchServer(settings());
  return { endpoint: shared.wsEndpoint(), close: () => shared.close() };
}

/** `film` is a y4m file that the camera sees; it is read anew whenever a page opens the camera. */
export const launch = (film?: string): Promise<Browser> =>
  process.env.BROWSER_WS && !film ? chromium.connect(process.env.BROWSER_WS) : chromium.launch(settings(film));

export interface Phone {
  page: Page;
  close(): Promise<void>;
}

interface PhoneOptions {
  width?: number;
  height?: number;
  /** The page's time can be moved on: `page.clock.runFor(600)` waits no longer than its timers take to run. */
  clock?: boolean;
  /** The phone's bars and its keyboard lie over the page instead of ending it, as from Android 15 on. */
  covered?: boolean;
  /** No phone at all: a wide window, a mouse and a keyboard. */
  computer?: boolean;
}

export async function openPhone(
  browser: Browser,
  address: string,
  { computer, width = computer ? 1400 : 390, height = computer ? 860 : 844, clock, covered }: PhoneOptions = {},
): Promise<Phone> {
  const context = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: 2,
    hasTouch: !computer,
    isMobile: !computer,
    locale: 'zh-CN',
    timezoneId,
    reducedMotion: 'reduce', // pages come at once instead of sliding in
    permissions: ['geolocation', 'clipboard-read', 'clipboard-write', 'camera', 'microphone'],
    geolocation: { latitude: 31.2, longitude: 121.5 },
    baseURL: address,
  });
  const page = await context.newPage();
  if (clock) {
    await page.clock.install();
    takeTime(page);
  }
  if (covered) await layBars(page, width > height);
  page.setDefaultTimeout(30_000); // a busy machine is slow, not wrong
  // The server is on this machine, whatever network that has.
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: true }));
  await page.addInitScript(listen);
  page.on('pageerror', (error) => console.log('page error:', error.stack?.slice(0, 600)));
  return { page, close: () => context.close() };
}

/** What of the page bars and keyboard lie over. A turned phone has its camera at the left and its buttons at the right. */
export async function layBars(page: Page, isTurned: boolean): Promise<void> {
  const insets = isTurned ? { top: 24, left: 40, right: 48 } : { top: 40, bottom: 24 };
  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setSafeAreaInsetsOverride', { insets });
  const keys = (height: number) => {
    ((window as any).phone ??= { calls: [] }).keyboardHeight = height;
  };
  const height = isTurned ? 180 : 300;
  await page.addInitScript(keys, height);
  await page.evaluate(keys, height);
}

/**
 * Nobody taps again within the same half second: until then a popup still slides in, and the app takes a tap on what has
 * just come for half of a double one. What is meant to follow at once is a `dblclick`.
 */
function takeTime(page: Page): void {
  const frame = page.mainFrame(); // it clicks for all locators
  const click = frame.click.bind(frame);
  frame.click = async (selector, options) => {
    await frame.waitForSelector(selector, { strict: options?.strict, state: 'attached' });
    await page.clock.runFor(500);
    await click(selector, options);
  };
}

/** Notes in the page what its toasts say. */
function listen(): void {
  const heard: string[] = ((window as any).heard = []);
  new MutationObserver((changes) => {
    for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes])) {
      if (!(node instanceof Element)) continue;
      const toast = node.matches('[data-testid=toast]') ? node : node.querySelector('[data-testid=toast]');
      if (toast) heard.push(toast.textContent);
    }
  }).observe(document, { childList: true, subtree: true });
}

/** Waits for a toast that was not waited for yet, also when it has gone meanwhile: a busy machine looks late. */
export async function toast(page: Page, text: string): Promise<void> {
  await page.waitForFunction((wanted) => {
    const { heard } = window as any;
    const place = heard.findIndex((said: string) => said.includes(wanted));
    heard.splice(0, place + 1);
    return place >= 0;
  }, text);
}

/** What the phone's key-value store holds once somebody has signed in. */
export async function storedLogin(address: string, loginName: string, cid = '1001'): Promise<Record<string, string>> {
  const base = address + (cid === '1001' ? '/dj' : '/old');
  const reply = await fetch(`${base}/api/auth/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ loginName, password, from: 'app' }),
  });
  const { data, errorMsg } = (await reply.json()) as any;
  if (!data) throw new Error(errorMsg);
  const config = { server: base, im: `${base.replace(/^http/, 'ws')}/im`, updateServer: `${address}/update`, cid };
  return {
    token: data.token,
    userId: data.id,
    loginName: data.loginName,
    userName: data.userName,
    '@@mine_MY_MESSAGE': JSON.stringify(data),
    AppConfigKey: JSON.stringify(config),
  };
}

/** Lets the app start signed in. Needs the build for no customer. */
export async function signIn({ page }: Phone, address: string, loginName: string, cid = '1001'): Promise<void> {
  await page.addInitScript(
    (entries) => {
      if (window !== top || localStorage.getItem('prepared')) return; // framed pages have no storage of their own
      for (const [key, value] of Object.entries({ ...entries, prepared: '1' })) localStorage.setItem(key, value);
    },
    await storedLogin(address, loginName, cid),
  );
}

export const startSample = (web: string) => startServer({ port: 0, web });
