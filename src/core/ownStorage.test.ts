import { storage } from '../platform/storage';
import { getConfig, setConfig } from './environment';
import { ownStorage } from './ownStorage';

const choose = (cid: string) => setConfig({ ...getConfig(), cid });

test('what was stored under one customer is nothing to a user of another with the same id', async () => {
  choose('1');
  await ownStorage.setItem('u1&read', '["a"]');
  await storage.setItem('older', 'kept before customers were told apart');
  const all = () => Promise.all(['u1&read', 'older'].map(ownStorage.getItem));
  const kept = await all();
  expect(kept).toEqual(['["a"]', expect.stringMatching('kept')]);
  await ownStorage.leave('1');
  choose('2');
  expect(await all()).toEqual([null, null]);
  await ownStorage.leave('2');
  choose('1');
  expect(await all()).toEqual(kept);
});
