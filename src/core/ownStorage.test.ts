import { storage } from '../platform/storage';
import { getConfig, setConfig } from './environment';
import { ownStorage } from './ownStorage';

const choose = (cid: string) => setConfig({ ...getConfig(), cid });

test('what was stored under one customer is nothing to a user of another with the same id', async () => {
  choose('1');
  await ownStorage.setItem('u1&read', '["a"]');
  await storage.setItem('older', 'kept before customers were told apart');
  expect(await ownStorage.getRecord('u1&read')).toEqual(['a']);
  choose('2');
  expect(await ownStorage.getItem('u1&read')).toBeNull();
  expect(await ownStorage.getItem('older')).toMatch('kept');
});
