// Every page with records of the server, as its rows and buttons open it. Left alone, it asks the server for nothing.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { phoneWithServer } from './phone.ts';
import { walk } from './walk.ts';

/** What is asked for again and again on purpose. */
const repeated = [
  '/api/v1.9/notice/count', // bell and tiles, every 30 s on all pages
];

const failed = /^(加载失败|.*不存在或已删除)/;

after(() => setTimeout(() => process.exit(), 100));

test('every page opens with records of the server, and then leaves it alone', { timeout: 540_000 }, async () => {
  const stored = (address: string) => storedLogin(address, 'secretary');
  const { phone, asked, dev } = await phoneWithServer(stored, { timeless: true });
  await phone.see('资讯');
  let seen = 0;
  const look = async () => {
    await phone.settle(1000);
    const said = phone.texts().filter((text) => failed.test(text));
    const before = asked.length;
    await phone.settle(3400); // three times
    seen = asked.length;
    const again = asked.slice(before).filter(({ path }) => !repeated.includes(path));
    return [...said, ...new Set(again.map(({ method, path }) => `goes on asking: ${method} ${path}`))];
  };
  const tidy = async () => {
    if (asked.slice(seen).some(({ method, path }) => method !== 'GET' && !repeated.includes(path))) await dev('reset');
  };
  assert.deepEqual(await walk(phone, { look, tidy }), []);
});
