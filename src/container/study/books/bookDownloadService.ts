import { AppState } from 'react-native';
import type { ContentRecord } from '~/container/information/reader/api';
import { getBaseConfig } from '~/core/environment';
import { files } from '~/platform/files';
import { bookPath, booksFolder, locationsPath } from './bookFiles';
import { changeBooks, currentUser, keptBooks } from './bookSettingsStore';

interface Progress {
  bytesWritten: number;
  contentLength: number;
}
interface BookDownload {
  item: ContentRecord;
  progress?: (report: Progress) => void;
}

const failed = '下载失败，请稍后重试';
/** So long a transfer may stand still. */
const patience = 5000;

async function fetchBook(id: string, from: string, report: (progress: Progress) => void): Promise<void> {
  const path = bookPath(id);
  const growing = `${path}.part`;
  await files.makeDirectory(booksFolder);
  let heardAt = Date.now() + patience; // a slow server may take as long again to begin
  const { jobId, done } = files.download({
    from,
    to: growing,
    onProgress(bytesWritten, contentLength) {
      heardAt = Date.now();
      report({ bytesWritten, contentLength });
    },
  });
  // Timers and progress stand still in the background: the time away is no silence.
  const away = AppState.addEventListener('change', () => {
    heardAt = Date.now();
  });
  let watch: ReturnType<typeof setInterval> | undefined;
  const stalled = new Promise<never>((_, reject) => {
    watch = setInterval(() => {
      if (Date.now() - heardAt < patience) return;
      files.stopDownload(jobId);
      reject(new Error(failed));
    }, patience);
  });
  try {
    const { statusCode } = await Promise.race([done, stalled]);
    if (statusCode < 200 || statusCode > 299) throw new Error(failed);
  } finally {
    clearInterval(watch);
    away.remove();
    done.catch(() => {});
  }
  await files.remove(locationsPath(id)).catch(() => {}); // of the book that was there
  await files.move(growing, path);
  const user = await currentUser();
  await changeBooks((books) => [{ id, user, progress: 0 }, ...books.filter((book) => book.id !== id)]);
}

/** A book that is asked for in two places is fetched once. */
const running = new Map<string, { done: Promise<void>; listeners: Set<(report: Progress) => void> }>();

/** The e-books on the phone. */
export const bookDownloadService = {
  /** Rejects when the book is not there: with 3 before the first download of all, 2 if unknown, 1 if its file has gone. */
  async exists(id: string): Promise<void> {
    const books = await keptBooks();
    if (!books) throw 3;
    if (!books.some((book) => book.id === id)) throw 2;
    if (await files.exists(bookPath(id))) return;
    await changeBooks((kept) => kept.filter((book) => book.id !== id));
    throw 1;
  },
  async download({ item, progress }: BookDownload): Promise<void> {
    const { id } = item;
    const origin = item.files?.[0]?.origin;
    if (!origin) throw new Error('该电子书不存在或已下架');
    let job = running.get(id);
    if (!job) {
      const listeners = new Set<(report: Progress) => void>();
      const tell = (report: Progress) => listeners.forEach((listener) => listener(report));
      const done = fetchBook(id, getBaseConfig() + origin, tell)
        .catch(() => {
          throw new Error(failed);
        })
        .finally(() => running.delete(id));
      job = { done, listeners };
      running.set(id, job);
    }
    if (progress) job.listeners.add(progress);
    return job.done;
  },
  /** Forgets a book whose file is of no use, so that it is fetched anew. */
  async remove(id: string): Promise<void> {
    await changeBooks((books) => books.filter((book) => book.id !== id));
    for (const path of [bookPath(id), locationsPath(id)]) await files.remove(path).catch(() => {});
  },
};
