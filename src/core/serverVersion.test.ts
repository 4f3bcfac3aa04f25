/*
 * Checks how releases are compared, fetched, stored and used to choose a page, with the request
 * mocked. The module keeps the known release and the customer it was fetched for from one test to
 * the next, so each test that fetches chooses customers of its own: a repeated cid would be
 * answered without asking.
 */
import { storage } from '../platform/storage';
import { setConfig } from './environment';
import { request } from './request/request';
import { ServerVersion } from './serverVersion';

jest.mock('./request/request', () => ({ request: jest.fn(), onLoginExpired: jest.fn() }));
const asked = jest.mocked(request);
const choose = (cid: string) =>
  setConfig({ server: 'http://s', im: '', updateServer: '', goldMaster: '', appName: '', cid });
const says = (devVer?: string) => asked.mockResolvedValueOnce({ success: true, data: { devVer } });

// Missing parts count as 0, and a part that is no number counts as the code of its first
// character: "0-beta" gives 48, so the beta ranks above 2.0.0.
test.each([
  ['1.9', '1.9.0', 0],
  ['1.9.1', '1.9', 1],
  ['2', '10', -1],
  ['1.10.0', '1.9.0', 1],
  ['2.0.0-beta', '2.0.0', 1],
  ['', '0', 0],
])('%s against %s', (a, b, result) => {
  expect(ServerVersion.versionCompare(a, b)).toBe(result);
});

test('each customer is asked once, and a page is chosen by the answer', async () => {
  choose('1');
  says('1.9.3');
  expect(await ServerVersion.updateServerVersion()).toBe('1.9.3');
  await ServerVersion.updateServerVersion();
  expect(asked).toHaveBeenCalledTimes(1);
  const table = { '1.8.0': { routeName: 'PaymentRecords' }, '1.9.0': { routeName: 'V19PaymentRecords' } } as const;
  expect(ServerVersion.getMostAdaptableVersion(table)).toBe('1.9.0');
  expect(ServerVersion.getMostAdaptableVersion(['2.0.0', '2.1.0'])).toBe('2.0.0');
});

test('a reply without a version, or none at all, leaves what was known of this customer’s server', async () => {
  await storage.setItem('2-@App_verStorageKey', '2.0.0');
  choose('2');
  asked.mockRejectedValueOnce(new Error('down'));
  expect(await ServerVersion.updateServerVersion()).toBe('2.0.0');
  choose('3');
  // A reply without a version doesn't mark customer 3 as fetched, so the next call asks again.
  says();
  expect(await ServerVersion.updateServerVersion()).toBe('1.8.0');
  says('2.1.0');
  expect(await ServerVersion.updateServerVersion()).toBe('2.1.0');
});

test('a late answer belongs to the customer who was asked', async () => {
  choose('4');
  let answer = (_reply: any) => {};
  asked.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const running = ServerVersion.updateServerVersion();
  await new Promise(process.nextTick);
  choose('5');
  // Customer 5 is in force by now: the answer is stored under 4, but the release in memory stays
  // at 1.8.0.
  answer({ success: true, data: { devVer: '1.7.0' } });
  expect(await running).toBe('1.8.0');
  expect(await storage.getItem('4-@App_verStorageKey')).toBe('1.7.0');
});
