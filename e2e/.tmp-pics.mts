/*
 * Counts how often the page asks for paths with /storage/ in them on five visits, two of which
 * return to the section of the first. One listener writes to `asked`, which `visit` empties at its
 * start, so visits have to run one after another.
 */
import { launch, openPhone, signIn, startSample } from '/work/main/e2e/browser.ts';
const server = await startSample('dist/web-any-customer');
const browser = await launch();
const phone = await openPhone(browser, server.address);
await signIn(phone, server.address, 'member');
const { page } = phone;
let asked: string[] = [];
page.on('request', (r) => { const u = new URL(r.url()); if (u.protocol.startsWith('http') && u.pathname.includes('/storage/')) asked.push(u.pathname); });
const visit = async (label: string, go: () => Promise<unknown>, top = 6) => {
  asked = [];
  await go();
  await page.waitForTimeout(1500);
  // Scrolling brings further pictures into view. A `top` of 0 leaves the page where it opened.
  for (let i = 0; i < top; i++) { await page.mouse.move(195, 500); await page.mouse.wheel(0, 800); await page.waitForTimeout(400); }
  console.log(label, 'requests', asked.length, 'distinct', new Set(asked).size, [...new Set(asked)].slice(-3));
};
await visit('first', () => page.goto('/dev/components?section=Pictures'));
await visit('home', () => page.goto('/'), 0);
await visit('reload', () => page.goto('/dev/components?section=Pictures'));
await visit('list', () => page.goto('/dev/components'), 0);
await visit('again', () => page.getByText('Pictures').last().click());
await page.screenshot({ path: '/tmp/look/after.png' });
await browser.close(); await server.stop(); process.exit();
