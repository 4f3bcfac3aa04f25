// Opens every page there is, with its clock moved on, and fails on whatever goes wrong while it loads.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { phoneWithServer } from './phone.ts';
import { openPages } from './visit.ts';

/** `rule`: what the server answers to everything, as for /dev/rule. */
export function openEveryPage(name: string, rule?: object): void {
  after(() => setTimeout(() => process.exit(), 100));

  test(`every page opens ${name}`, { timeout: 540_000 }, async () => {
    const { phone, server, calls } = await phoneWithServer((address) => storedLogin(address, 'secretary'));
    await phone.see('资讯');
    phone.hurry(20);
    await phone.settle(100);
    if (rule) {
      const body = JSON.stringify({ path: '/api/*', ...rule });
      await fetch(`${server.address}/dev/rule`, { method: 'POST', body });
    }
    assert.deepEqual(await openPages(phone, () => !calls.open), []);
  });
}
