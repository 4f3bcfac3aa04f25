// Chromium at phone size against a server of its own: for the flows, for measuring and for looking at pages.
import fs from 'node:fs';
import path from 'node:path';
import { chromium, type Browser, type Page } from 'playwright-core';
import { startServer } from '../server/index.ts';

export const anyCustomer = 'dist/web-any-customer';
const timezoneId = 'Asia/Shanghai';
process.env.TZ = timezoneId; // the server's days are those of the phone
export const password = 'Pavona123';

const onPath = () =>
  ['chromium', 'chromium-browser', 'google-chrome', 'chrome']
    .flatMap((name) => (process.env.PATH ?? '').split(path.delimiter).map((folder) => path.join(folder, name)))
    .find((file) => fs.existsSync(file));

/** `film` is a y4m file that the camera sees; it is read anew whenever a page opens the camera. */
export const launch = (film?: string): Promise<Browser> =>
  chromium.launch({
    executablePath: process.env.CHROMIUM ?? onPath(),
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

export interface Phone {
  page: Page;
  close(): Promise<void>;
}

export async function openPhone(browser: Browser, address: string, size = { width: 390, height: 844 }): Promise<Phone> {
  const context = await browser.newContext({
    viewport: size,
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId,
    permissions: ['geolocation', 'clipboard-read', 'clipboard-write', 'camera', 'microphone'],
    geolocation: { latitude: 31.2, longitude: 121.5 },
    baseURL: address,
  });
  const page = await context.newPage();
  page.setDefaultTimeout(15_000);
  page.on('pageerror', (error) => console.log('page error:', error.stack?.slice(0, 600)));
  return { page, close: () => context.close() };
}

/** Stores a login as the sign-in page would, so that the app starts signed in. Needs the build for no customer. */
export async function signIn({ page }: Phone, address: string, loginName: string, cid = '1001'): Promise<void> {
  const base = address + (cid === '1001' ? '/dj' : '/old');
  const reply = await fetch(`${base}/api/auth/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ loginName, password, from: 'app' }),
  });
  const { data, errorMsg } = (await reply.json()) as any;
  if (!data) throw new Error(errorMsg);
  const config = { server: base, im: `${base.replace(/^http/, 'ws')}/im`, updateServer: `${address}/update`, cid };
  const stored = {
    token: data.token,
    userId: data.id,
    loginName: data.loginName,
    userName: data.userName,
    '@@mine_MY_MESSAGE': JSON.stringify(data),
    AppConfigKey: JSON.stringify(config),
  };
  await page.addInitScript((entries) => {
    if (window !== top || localStorage.getItem('prepared')) return; // framed pages have no storage of their own
    for (const [key, value] of Object.entries({ ...entries, prepared: '1' }))
      localStorage.setItem(key, value as string);
  }, stored);
}

export const startSample = (web: string) => startServer({ port: 0, web });
