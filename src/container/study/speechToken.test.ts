/*
 * Checks what getTTSToken does with the token in storage. A stored one that still holds is
 * answered without a request; in the other cases one request fetches a new token, which is then
 * written back. A reply without a token rejects and leaves storage empty.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { request } from '~/core/request/request';
import { getTTSToken } from './speechToken';

jest.mock('~/core/request/request', () => ({ request: jest.fn() }));
const asked = request as jest.Mock;
const hour = 3_600_000;
const record = (expire: number) => JSON.stringify({ access_token: 'kept', expire });

beforeEach(() => asked.mockReset().mockResolvedValue({ access_token: 'new', expires_in: 1 }));

test.each([
  ['one that still holds', record(Date.now() + hour), 'kept'],
  ['one that has expired', record(Date.now() - 1), 'new'],
  ['none', null, 'new'],
  ['a damaged one', '{"access', 'new'],
  ['one without a token', '{"expire":9e15}', 'new'],
])('%s', async (_case, stored, token) => {
  // Storage outlives a single case, so a token left by the one before would otherwise answer the
  // "none" case.
  await AsyncStorage.clear();
  if (stored) await AsyncStorage.setItem('book-token', stored);
  await expect(getTTSToken()).resolves.toBe(token);
  expect(asked).toHaveBeenCalledTimes(token === 'new' ? 1 : 0);
  if (token === 'kept') return;
  const kept = JSON.parse((await AsyncStorage.getItem('book-token'))!);
  expect(kept.access_token).toBe('new');
  // The lifetime is the seven days set by speechToken.ts, not the reply's `expires_in` of 1. Five
  // seconds of slack cover the time between saving and this check.
  expect(Math.abs(kept.expire - Date.now() - 7 * 24 * hour)).toBeLessThan(5000);
});

test('a reply without a token is a failure and is not kept', async () => {
  await AsyncStorage.clear();
  asked.mockResolvedValue({ error: 'busy' });
  await expect(getTTSToken()).rejects.toThrow('语音服务暂不可用');
  expect(await AsyncStorage.getItem('book-token')).toBeNull();
});
