// How long a key of the money keypad takes to show, against a letter in the note under it.
import type { Browser, Page } from 'playwright-core';
import { signIn } from '../e2e/browser.ts';
import { ratio, serve, slowPage, type Figures } from './tools.ts';

/** Milliseconds that ten letters take, from the event to the page that shows them. */
const typeLetters = (page: Page): Promise<number> =>
  page.evaluate(async () => {
    const note = document.querySelector<HTMLInputElement>('input[placeholder^="添加备注"]')!;
    const text = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!;
    const begun = performance.now();
    for (let count = 1; count <= 10; count++) {
      text.set!.call(note, '注'.repeat(count));
      note.dispatchEvent(new Event('input', { bubbles: true }));
      await Promise.resolve(); // React draws at the end of the event
      document.body.getBoundingClientRect();
    }
    return performance.now() - begun;
  });

/** The same for ten keys: five digits, each taken back. */
const pressKeys = (page: Page): Promise<number> =>
  page.evaluate(async () => {
    const field = document.querySelector('[aria-label^="交费金额"]')!;
    const begun = performance.now();
    for (let count = 0; count < 10; count++) {
      const before = field.getAttribute('aria-label');
      document.querySelector<HTMLElement>(`[aria-label="${count % 2 ? '删除' : '7'}"]`)!.click();
      await Promise.resolve();
      document.body.getBoundingClientRect();
      if (field.getAttribute('aria-label') === before) throw new Error('The key does not show');
    }
    return performance.now() - begun;
  });

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  const phone = await slowPage(browser, server.address);
  const { page } = phone;
  await signIn(phone, server.address, 'member');
  await page.goto('/MyPartyMembershipDues');
  await page.getByRole('button', { name: /^交费金额/ }).click();
  await page.getByRole('button', { name: '7', exact: true }).waitFor();
  const keys = await ratio(
    9,
    () => pressKeys(page),
    () => typeLetters(page),
  );
  console.log(`  ten keys ${keys.value.toFixed(0)} ms, ten letters ${keys.reference.toFixed(0)} ms`);
  yield { name: 'ten keys for an amount, against ten letters in the note', value: keys.ratio, bound: 1.5 };
}
