// An e-book on the phone: fetched, opened, and heard.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { phoneWithServer } from './phone.ts';

after(() => setTimeout(() => process.exit(), 100));

test('a book opens, and the reader hears its page', async () => {
  const { phone } = await phoneWithServer((address) => storedLogin(address, 'activist'));
  await phone.see('资讯');
  phone.topPage().push('BookList');
  await phone.see('支部的一年');
  await phone.press('支部的一年');
  await phone.see('目录');
  await phone.send('RNCWebView', 'topLoadingFinish', { url: '', loading: false });
  await phone.say({ method: 'webLocationsLoaded' });
  await phone.say({ method: 'changePercent', args: '12.50', place: 'epubcfi(/6/4!/4/2)' });
  await phone.see('12.50%');
  assert.deepEqual(phone.faults, []);
});
