/*
 * Checks that values kept for a user count only under the customer they belong to. `choose`
 * switches the customer, and `read` fetches one value stored with an owner and one without.
 */
import { storage } from '../platform/storage';
import { getConfig, setConfig } from './environment';
import { ownStorage } from './ownStorage';

const choose = (cid: string) => setConfig({ ...getConfig(), cid });

const read = () => Promise.all(['u1&read', 'older'].map(ownStorage.getItem));

test('what was stored under one customer is nothing to a user of another with the same id', async () => {
  choose('1');
  await ownStorage.setItem('u1&read', '["a"]');
  await storage.setItem('older', 'kept before customers were told apart');
  // This first read also makes customer 1 the owner of 'older', which is why customer 2 gets null
  // for it.
  const kept = await read();
  expect(kept).toEqual(['["a"]', expect.stringMatching('kept')]);
  choose('2');
  expect(await read()).toEqual([null, null]);
  choose('1');
  expect(await read()).toEqual(kept);
});

test('what is stored before a customer is known belongs to the next one', async () => {
  choose('');
  await ownStorage.setItem('u1&read', '["b"]');
  choose('3');
  // Reading claims the value for customer 3, so customer 4 comes too late.
  expect(await ownStorage.getItem('u1&read')).toBe('["b"]');
  choose('4');
  expect(await ownStorage.getItem('u1&read')).toBeNull();
});
