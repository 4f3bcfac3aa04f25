/*
 * Tests the download service and the settings store together, over a mocked disk and transfers
 * that end or fail on command. Fake timers drive the watch that gives up on silent transfers. A
 * download is started, allowed to reach its transfer, then ended, after which the tests look at
 * the disk and at the kept list.
 */
import type { ContentRecord } from '~/container/information/reader/api';
import { setConfig, getConfig } from '~/core/environment';
import { ownStorage } from '~/core/ownStorage';
import { profileKey } from '~/core/profile';
import { storage } from '~/platform/storage';
import { bookDownloadService } from './bookDownloadService';
import { bookSettingsStore, keptBooks } from './bookSettingsStore';

jest.mock('~/platform/files');
const { disk, emptyDisk, transfers } =
  jest.requireMock<typeof import('~/platform/__mocks__/files')>('~/platform/files');

/**
 * An `origin` of null gives a record without files, which `download` refuses before any transfer
 * begins.
 */
const book = (id: string, origin: string | null = '/b.epub') =>
  ({ id, title: '书', files: origin ? [{ origin }] : null }) as unknown as ContentRecord;
const failure = '下载失败，请稍后重试';
/**
 * Advances no time but lets waiting promises run, so that the transfer exists before
 * `transfers.at(-1)` is taken.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

async function fetched(id: string) {
  const done = bookDownloadService.download({ item: book(id) });
  await settle();
  transfers.at(-1)!.end();
  await done;
}

const signIn = (user: string) => storage.setItem('userId', user);

beforeEach(async () => {
  await signIn('one');
  jest.useFakeTimers();
  emptyDisk();
  setConfig({ ...getConfig(), cid: '1' });
});
afterEach(() => jest.useRealTimers());

// Has to run before the other tests: `bringEarlierBooks` remembers its promise, so what is put on
// the disk after the first call would stay where it is.
test('books of earlier versions move away from other documents, their lists of places out of the store', async () => {
  const list = '["epubcfi(/6/4!/4/2,/1:0,/1:150)"]';
  await ownStorage.setItem('booklist', '[{"id":"old","progress":"40.00","place":"there"}]');
  await ownStorage.setItem('book-location-old', JSON.stringify(list));
  await ownStorage.setItem(profileKey, '{"id":7}');
  // One file for each outcome: the epub is moved, `book.html` is removed and the PDF is left
  // alone.
  for (const name of ['old.epub', 'book.html', '任免通知.pdf']) disk.set(`/documents/${name}`, 1);

  await bookDownloadService.exists('old');
  // The old record names no user, so it falls to the profile's id, 7, kept as the string `7`. User
  // `two` finds nothing and gets a record of their own beside it.
  await signIn('two');
  expect(await bookSettingsStore.getBook('old')).toBeUndefined();
  await bookSettingsStore.changeBookProgress('old', '7.00');
  await signIn('7');
  expect(await bookSettingsStore.getBook('old')).toMatchObject({ progress: '40.00', place: 'there' });
  expect(await bookSettingsStore.getLocations('old')).toBe(list);
  expect((await storage.keys()).filter((key) => key.includes('location'))).toEqual([]);
  const left = [...disk.keys()].filter((path) => !path.startsWith('/documents/books'));
  expect(left).toEqual(['/documents/任免通知.pdf']);

  await bookDownloadService.remove('old');
  expect(await bookSettingsStore.getLocations('old')).toBeUndefined();
});

test('a place that is kept while a download ends, and the new book, are both there afterwards', async () => {
  await fetched('a');
  const done = bookDownloadService.download({ item: book('b') });
  await settle();
  transfers.at(-1)!.end();
  // Four changes to one list overlap here. Without `inTurn` two could read the same old list and
  // the later write would drop the other's change.
  await Promise.all([
    done,
    ...['1.00', '2.00', '3.00'].map((percent) => bookSettingsStore.changeBookProgress('a', percent, `at ${percent}`)),
  ]);
  // The download puts `b` in front, while progress replaces the record of `a` in its place, so the
  // last of the three percentages remains.
  expect(await keptBooks()).toEqual([
    { id: 'b', user: 'one', progress: 0 },
    { id: 'a', user: 'one', progress: '3.00', place: 'at 3.00' },
  ]);
});

test('a server that is slow to begin is waited for', async () => {
  const done = bookDownloadService.download({ item: book('slow') });
  await settle();
  // The first check comes at 5020 ms, when the allowance for a slow start puts the silence at just
  // 20 ms. The second would come at 10020 ms and give up, but the transfer ends before it.
  jest.setSystemTime(Date.now() + 20); // timers are never on the dot
  await jest.advanceTimersByTimeAsync(9900);
  transfers.at(-1)!.end();
  await done;
  await bookDownloadService.exists('slow');
});

test.each([
  ['an error page', async () => transfers.at(-1)!.end(404)],
  ['a broken connection', async () => transfers.at(-1)!.fail()],
  ['a transfer that stands still', () => jest.advanceTimersByTimeAsync(10_000)],
])('%s leaves no book', async (_name, end) => {
  const outcome = bookDownloadService.download({ item: book('c') }).catch((error) => error.message);
  await settle();
  await end();
  expect(await outcome).toBe(failure);
  expect(disk.has('/documents/books/c.epub')).toBe(false);
  // 2 says that there is a list without this book; with no list at all it would be 3.
  await expect(bookDownloadService.exists('c')).rejects.toBe(2);
});

test('a book without a file is said to be gone; one whose file has gone is forgotten', async () => {
  await expect(bookDownloadService.download({ item: book('d', null) })).rejects.toThrow('该电子书不存在或已下架');
  await fetched('e');
  await bookDownloadService.exists('e');
  disk.delete('/documents/books/e.epub');
  // The first call finds the record without its file and drops it, so the second no longer knows
  // the book.
  await expect(bookDownloadService.exists('e')).rejects.toBe(1);
  await expect(bookDownloadService.exists('e')).rejects.toBe(2);
});
