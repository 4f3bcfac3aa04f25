/*
 * Runs FileCache against a mocked platform layer, where `disk` maps each path to a size, or to
 * null for a folder, and `transfers` lists the downloads that were begun. A test asks for an
 * address, waits for settled(), then ends, fails or advances the transfer by hand and looks at the
 * answer and the disk. The disk and the task map outlive a single test, so both are emptied before
 * each one.
 */
import { setConfig, getConfig } from '~/core/environment';
import { storage } from '~/platform/storage';
import { FileCache } from './FileCache';

jest.mock('~/platform/files');
const { disk, emptyDisk, transfers } =
  jest.requireMock<typeof import('~/platform/__mocks__/files')>('~/platform/files');

/**
 * Before a download begins, the code looks for the file, makes folders and reads the token, each
 * in its own promise step. Without this wait, transfers[0] would not exist yet.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
const address = 'http://files.test/a/report.pdf';

beforeEach(() => {
  emptyDisk();
  // A task left loading by one test would let the next request for that address join a transfer
  // that nobody ends.
  FileCache.downloadTaskMap.clear();
});

test.each([
  ['http://a.test/x/a.JPG?x=1', 'imagesCache', 'jpg'],
  ['http://a.test/x/a.JPG?x=2', 'imagesCache', 'jpg'],
  ['http://a.test/book.epub#2', 'bookCache', 'epub'],
  ['http://a.test/v1.2/download', 'fileCache', 'file'],
  ['http://a.test/notes.', 'fileCache', 'file'],
  ['http://a.test', 'fileCache', 'file'],
])('%s lies in %s with the extension %s', (url, folder, type) => {
  // The type comes from the path alone: in "/v1.2/download" the dot lies in an earlier segment,
  // and "notes." has nothing behind it, so both become "file". The name is the hash of the whole
  // address, query included.
  const place = FileCache.getPathWidthUrl(url)!;
  expect(place.path).toBe(`/caches/${folder}/${place.name}.${type}`);
  expect(place.name).toMatch(/^[\da-f]{40}$/);
});

test('a text that is no address fails', async () => {
  await expect(FileCache.downloadFile('/storage/a.png')).rejects.toThrow();
});

test('whoever asks meanwhile shares the transfer, and later ones the file', async () => {
  const [first, second] = [jest.fn(), jest.fn()];
  // Both look for the file before either transfer begins. The first to hear that it is missing
  // sets the task to loading, and the second joins its waiters.
  const both = [FileCache.downloadFile(address, first), FileCache.downloadFile(address, second)];
  await settled();
  expect(transfers).toHaveLength(1);
  transfers[0]!.onProgress!(5, 10);
  transfers[0]!.end();

  const { path } = FileCache.getPathWidthUrl(address)!;
  expect(await Promise.all(both)).toEqual([path, path]);
  expect(first).toHaveBeenCalledWith({ bytesWritten: 5, contentLength: 10 });
  expect(second).not.toHaveBeenCalled();
  expect(await FileCache.downloadFile(address)).toBe(path);
  expect(transfers).toHaveLength(1);
});

test('a refusal leaves no file behind, and the next request tries again', async () => {
  const refused = FileCache.downloadFile(address);
  await settled();
  // The transfer itself ends well here; it is fetchFile that turns a status from 400 on into an
  // error and removes the temporary file.
  transfers[0]!.end(404);
  await expect(refused).rejects.toThrow('下载图片失败');
  expect([...disk.values()].filter((size) => size !== null)).toEqual([]);

  const again = FileCache.downloadFile(address);
  await settled();
  transfers[1]!.end();
  expect(disk.has(await again)).toBe(true);
});

const html = 'text/html;charset=UTF-8';
// A page is turned away when its type is HTML or JSON, the address names no such file, and the
// text begins with "<" or "{" after any white space. "%PDF-1.7" fails the last condition and is
// kept.
test.each([
  ['a sign-in page is not kept as a document', address, html, '\n<!DOCTYPE html>', false],
  ['nor is a refusal', address, 'application/json', '{"success":false}', false],
  ['a document under a wrong type is', address, html, '%PDF-1.7', true],
  ['and so is a page that was asked for', 'http://files.test/a/notes.html', html, '<html>', true],
  ['and what comes without a type', address, undefined, '<html>', true],
])('%s', async (_what, from, contentType, text, isKept) => {
  const asked = FileCache.downloadFile(from).then(
    () => true,
    () => false,
  );
  await settled();
  transfers[0]!.end(200, text.length, contentType, text);
  expect(await asked).toBe(isKept);
  expect([...disk.values()].filter((size) => size !== null)).toHaveLength(isKept ? 1 : 0);
});

test('a stop ends its own transfer and none that came after it', async () => {
  let name = '';
  const stopped = FileCache.downloadFile(address, null, (value) => {
    name = value;
  });
  // The name is known at once, but stopDownload does nothing until the task has a jobId, which
  // comes with the start of the transfer.
  await settled();
  FileCache.stopDownload(name);
  expect(transfers[0]!.stopped).toBe(true);

  const younger = FileCache.downloadFile(address);
  await settled();
  // The stopped transfer has not ended yet and still holds its temporary name, so the younger one
  // writes to the same name with ".1" added.
  expect(transfers[1]!.to).not.toBe(transfers[0]!.to);
  // By now the task holds the younger transfer's waiters. The late failure therefore rejects its
  // own waiters and leaves the task's status alone.
  transfers[0]!.fail('Download has been aborted');
  await expect(stopped).rejects.toThrow('Download has been aborted');
  transfers[1]!.end(200, 7);
  expect(disk.get(await younger)).toBe(7);
  expect(FileCache.downloadTaskMap.get(name)).toMatchObject({ status: 1, promises: [] });
});

test('the login goes to the customer’s server alone', async () => {
  setConfig({ ...getConfig(), server: 'http://dj.test/dj' });
  await storage.setItem('token', 'secret');
  // "/djx" begins with the same letters as "/dj" but is another folder, so it must get the plain
  // word "token" like a foreign server.
  for (const url of ['http://dj.test/dj/a.png', 'http://dj.test/djx/a.png', 'http://other.test/a.png']) {
    void FileCache.downloadFile(url);
  }
  await settled();
  expect(transfers.map(({ headers }) => headers)).toEqual(
    ['secret', 'token', 'token'].map((authorization) => ({ authorization })),
  );
});

test('a folder’s size counts its files and those one level below', async () => {
  const sizes = { '/f': null, '/f/a': 10, '/f/b': null, '/f/b/c': 5, '/f/b/d': 5, '/f/b/e': null, '/f/b/e/g': 99 };
  for (const [path, size] of Object.entries(sizes)) disk.set(path, size);
  // 10 for a, and 5 + 5 for c and d in the folder b. The 99 of g lies two levels down and is not
  // counted.
  expect(await FileCache.getDirectorySize('/f')).toBe(20);
  expect(await FileCache.getDirectorySize('/missing')).toBe(0);
});
