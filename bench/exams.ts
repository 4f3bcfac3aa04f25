// What an option costs to choose in a long paper beside a short one.
import type { Browser } from 'playwright-core';
import { signIn } from '../e2e/browser.ts';
import { ratio, serve, slowPage, type Figures } from './tools.ts';

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  // Opens one paper on a phone of its own and returns the tap for it. The phone stays open, so
  // taps in both papers can be timed by turns.
  const open = async (user: string, exam: string) => {
    const phone = await slowPage(browser, server.address);
    const { page } = phone;
    await signIn(phone, server.address, user);
    await page.goto(`/StudyExamTransitionPage?id=${exam}`);
    await page.getByText('开始答题').click();
    await page.getByRole('radio').first().waitFor();
    await page.waitForTimeout(1000);
    // Goes 1, 2, 0, 1 through the first three options. A tap never hits the option chosen just
    // before, which would leave `aria-checked` as it is and the promise waiting.
    let place = 0;
    /** Milliseconds until the option is drawn as chosen. */
    const tap = async () => {
      await page.waitForTimeout(100); // what the tap before it sends and keeps
      return page.evaluate(
        (wanted) =>
          new Promise<number>((resolve) => {
            const option = document.querySelectorAll<HTMLElement>('[role=radio]')[wanted]!;
            const began = performance.now();
            // Watching begins before the click, so that a change made during the click is seen
            // too.
            new MutationObserver((_changes, watcher) => {
              watcher.disconnect();
              // Reading the box forces the layout, which puts its cost inside the measured time.
              option.getBoundingClientRect();
              resolve(performance.now() - began);
            }).observe(option, { attributeFilter: ['aria-checked'] });
            option.click();
          }),
        (place = (place + 1) % 3),
      );
    };
    return tap;
  };
  const long = await open('member', 'exam-5');
  const short = await open('secretary', 'exam-3');
  const taps = await ratio(40, long, short);
  console.log(`  100 questions ${taps.value.toFixed(1)} ms, five ${taps.reference.toFixed(1)} ms`);
  yield { name: 'an option in a paper of 100 questions, against one of five', value: taps.ratio, bound: 1.2 };
}
