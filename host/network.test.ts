// What a bad network does to the app, in the stand-in host.
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { phoneWithServer } from './phone.ts';

let phone: Awaited<ReturnType<typeof phoneWithServer>>['phone'];
let dev: Awaited<ReturnType<typeof phoneWithServer>>['dev'];

before(async () => {
  ({ phone, dev } = await phoneWithServer((address) => storedLogin(address, 'secretary')));
  await phone.see('资讯');
  await phone.settle(500);
});
after(() => setTimeout(() => process.exit(), 100));

/**
 * A later call for the same path takes the place of the earlier delay, which is how the test ends
 * its dead spot.
 */
const answerAfter = (delay: number) => dev('rule', { path: '/api/*', delay });

test('after a dead spot the next page loads at once: what was given up holds no place', async () => {
  await answerAfter(600_000);
  phone.hurry(20);
  // Three pages leave requests hanging, each held for ten minutes; once the app has given them up,
  // they must not keep the next page waiting.
  for (const id of ['news-1', 'news-2', 'news-3']) phone.topPage().push('News', { id });
  await phone.see('网络连接超时，请稍后重试');
  await answerAfter(0);
  phone.topPage().push('MicroLessonList');
  await phone.see('党小组长的一周', 5);
  assert.deepEqual(phone.faults, []);
});
