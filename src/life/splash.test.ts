/*
 * Checks how the splash picture is installed, replaced and removed, with files, host and requests
 * mocked. A test queues the server's record, starts a check, waits until its transfer has begun
 * and then ends that transfer by hand. This makes it possible to sign out in the middle of a
 * download.
 */
import { request } from '../core/request/request';
import { host } from '../platform/host';
import { storage } from '../platform/storage';
import { checkSplash, removeSplash } from './splash';

jest.mock('../platform/files');
jest.mock('../platform/host', () => ({ host: { RTModule: { RNStorageAdvert: jest.fn() } } }));
jest.mock('../core/request/request');
const { disk, emptyDisk, transfers } =
  jest.requireMock<typeof import('../platform/__mocks__/files')>('../platform/files');

/**
 * A timer fires after the pending promise steps, by which time the check has reached its transfer.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
const answer = (data: object | null) => jest.mocked(request).mockResolvedValueOnce({ success: true, data });
const tellHost = jest.mocked(host.RTModule.RNStorageAdvert);
const installed = () => [...disk].filter(([, size]) => size !== null).map(([path]) => path);
const still = { picture: '/a.png', pictureType: 'STATICS', link: '/news/1' };

beforeEach(async () => {
  emptyDisk();
  tellHost.mockClear();
  // A mark left from the test before would make install skip the same picture.
  await storage.removeItem('nowUri');
});

async function install(record: object): Promise<unknown> {
  answer(record);
  const check = checkSplash();
  await settled();
  transfers.at(-1)!.end();
  return check;
}

test('the customer’s picture takes the place of the one before; the host gets the whole record', async () => {
  expect(await install(still)).toBe('/documents/splash/splash.png');
  expect(tellHost).toHaveBeenCalledWith(JSON.stringify({ data: still }));
  await install({ picture: '/b.gif', pictureType: 'GIF' });
  expect(installed()).toEqual(['/documents/splash/splash.gif']);
  expect(await storage.getItem('nowUri')).toBe('/b.gif');

  tellHost.mockClear();
  answer({ picture: '/b.gif' });
  await checkSplash();
  // Two installs made two transfers; the third check finds /b.gif already marked and neither
  // fetches nor tells the host.
  expect(transfers).toHaveLength(2);
  expect(tellHost).not.toHaveBeenCalled();
});

test.each([null, { picture: '' }])('%j removes it', async (record) => {
  await install(still);
  answer(record);
  await checkSplash();
  expect(installed()).toEqual([]);
  expect(await storage.getItem('nowUri')).toBeNull();
  expect(tellHost).toHaveBeenLastCalledWith(JSON.stringify({ data: record }));
});

test('a failed transfer leaves nothing installed, so that the next check tries again', async () => {
  await install(still);
  answer({ picture: '/missing.png', pictureType: 'STATICS' });
  const check = checkSplash();
  await settled();
  transfers.at(-1)!.end(404);
  await expect(check).rejects.toThrow('异常，获取图片状态code:404');
  expect(installed()).toEqual([]);
  // The old mark went before the failed transfer, so /a.png counts as new and is fetched again.
  expect(await install(still)).toBe('/documents/splash/splash.png');
});

test('a picture still on its way at sign-out does not stay', async () => {
  answer(still);
  const check = checkSplash();
  await settled();
  // The removal queues behind the running install, so it deletes the file and mark that the
  // install has just written.
  const removal = removeSplash();
  transfers[0]!.end();
  await Promise.all([check, removal]);
  expect(installed()).toEqual([]);
  expect(await storage.getItem('nowUri')).toBeNull();
});

test('a question that nobody answers any more holds up neither the sign-out nor the next user', async () => {
  await install(still);
  // The request is awaited before the check takes its turn in the queue, so one that never settles
  // blocks nothing behind it.
  jest.mocked(request).mockReturnValueOnce(new Promise(() => {}));
  void checkSplash();
  await removeSplash();
  expect(installed()).toEqual([]);
  expect(await install(still)).toBe('/documents/splash/splash.png');
});

test('without an answer nothing changes', async () => {
  await install(still);
  jest.mocked(request).mockRejectedValueOnce(new Error('网络连接失败!'));
  // A failed request ends the check before install, so the old picture isn't touched.
  expect(await checkSplash()).toBeUndefined();
  expect(installed()).toHaveLength(1);
});
