// E-books on the phone: fetched, opened, and heard; and what they once did to its store.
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
  // Sent as the book's web page would report it; the percentage has to appear on the screen and,
  // as checked below, in the stored booklist.
  await phone.say({ method: 'changePercent', args: '12.50', place: 'epubcfi(/6/4!/4/2)' });
  await phone.see('12.50%');

  await phone.say({ method: 'notFetched' });
  await phone.answer('重试');
  assert.ok(phone.calls.some(({ module, operation }) => module === 'RNCWebView' && operation === 'reload'));
  assert.match(phone.store.get('booklist')!, /12.50/);
  assert.deepEqual(phone.faults, []);
});

test("a store that earlier versions filled with books' lists of places says so, and then makes room", async () => {
  // Fills 6 MiB almost to the brim: 157266 letters, two quotes and a 16-character key make 157284,
  // and forty of them 6291360, which leaves 96 characters.
  const list = JSON.stringify('x'.repeat((6 * 1024 * 1024) / 40 - 20));
  // Starting at 10 gives every key two digits and thus the same length.
  const lists = Array.from({ length: 40 }, (_, at) => [`book-location-${at + 10}`, list]);
  const { phone } = await phoneWithServer(async () => Object.fromEntries(lists));
  const signIn = async () => {
    await phone.press('登录');
    await phone.answer('登录').catch(() => {}); // the agreements, the first time
  };
  await phone.see('《用户服务协议》');
  await phone.type('请输入登录名', 'member');
  await phone.type('请输入密码', 'Pavona123');
  await signIn();
  await phone.see('手机存储空间不足，请清理后重试');
  phone.hurry(20);
  const isFull = () => [...phone.store.keys()].some((key) => key.startsWith('book-location'));
  // Waits until no list is left, yet gives up after 50 rounds; the test then fails at 首页 if the
  // sign-in still finds no room.
  for (let waited = 0; isFull() && waited < 50; waited++) await phone.settle();
  await signIn();
  await phone.see('首页');
});
