// Opens every page there is and fails on whatever goes wrong while it loads.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { phoneWithServer } from './phone.ts';
import { openPages } from './visit.ts';

/** `rule`: what the server answers to everything, as for /dev/rule. */
export function openEveryPage(name: string, rule: object): void {
  after(() => setTimeout(() => process.exit(), 100));

  test(`every page opens ${name}`, { timeout: 540_000 }, async () => {
    const stored = (address: string) => storedLogin(address, 'secretary');
    const { phone, dev } = await phoneWithServer(stored, { timeless: true });
    await phone.see('资讯');
    await phone.settle(1000);
    await dev('rule', { path: '/api/*', ...rule });
    assert.deepEqual(await openPages(phone), []);
  });
}
