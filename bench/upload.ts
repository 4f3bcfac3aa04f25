// What sending the photos of a post costs beside the bare connection.
import type { Browser } from 'playwright-core';
import { signIn } from '../e2e/browser.ts';
import { median, onMobile, serve, slowPage, type Figures } from './tools.ts';

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  const phone = await slowPage(browser, server.address);
  const { page } = phone;
  await signIn(phone, server.address, 'member');
  await page.goto('/');
  await page.getByRole('tab', { name: '首页' }).waitFor();
  await page.waitForTimeout(2000); // the home page has its pictures
  // The network is slowed down after the home page has loaded, so its pictures don't compete with
  // the uploads for the line.
  await onMobile(page);
  for (const [way, what] of [
    ['redShare', 'a post'],
    ['activity', 'an album'],
  ]) {
    const rounds: { own: number; bare: number }[] = [];
    for (let round = 0; round < 4; round++) {
      await fetch(`${server.address}/dev/reset`, { method: 'POST' }); // forgets what came before
      // The two ways take turns at going first: own in rounds 0 and 2, bare in rounds 1 and 3.
      // What the first upload leaves behind thus doesn't favour one side throughout.
      rounds.push(
        await page.evaluate(([by, ownFirst]) => (window as any).measureUpload(by, ownFirst), [
          way,
          round % 2 === 0,
        ] as const),
      );
    }
    rounds.shift(); // warms up
    // Three rounds are left, so each median is the middle value, and the two may come from
    // different rounds. 1,150 ms against 1,000 would give 1.15.
    const own = median(rounds.map((round) => round.own));
    const bare = median(rounds.map((round) => round.bare));
    console.log(`  nine photos of ${what} ${own.toFixed(0)} ms, bare ${bare.toFixed(0)} ms`);
    yield { name: `nine photos of ${what}, against bare fetch`, value: own / bare, bound: 1.15 };
  }
}
