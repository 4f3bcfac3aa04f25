import type { Downloaded, DownloadRequest, Files } from '../files.types';

interface Transfer extends DownloadRequest {
  jobId: number;
  stopped: boolean;
  /** Ends the transfer with this status; what arrived lies in the file. `text`: what it reads. */
  end(statusCode?: number, size?: number, contentType?: string, text?: string): void;
  fail(message?: string): void;
}

/** Bytes of each file, and null for a folder. */
export const disk = new Map<string, number | null>();
/** What was written as text, by the same path. */
const texts = new Map<string, string>();
/** Every transfer there was. Each one waits until the test ends it. */
export const transfers: Transfer[] = [];

export function emptyDisk(): void {
  disk.clear();
  transfers.length = 0;
}

const inside = (folder: string) => [...disk.keys()].filter((path) => path.startsWith(`${folder}/`));

/** The phone's files in memory, for tests: jest.mock('.../platform/files'). */
export const files: Files = {
  cachesDirectory: '/caches',
  documentsDirectory: '/documents',
  exists: async (path) => disk.has(path),
  makeDirectory: async (path) => void disk.set(path, null),
  list: async (folder) =>
    inside(folder)
      .filter((path) => !path.slice(folder.length + 1).includes('/'))
      .map((path) => ({
        name: path.slice(folder.length + 1),
        path,
        isDirectory: disk.get(path) === null,
        size: disk.get(path) ?? 0,
      })),
  async readText(path) {
    if (!disk.has(path)) throw new Error('File does not exist');
    return texts.get(path) ?? '';
  },
  async writeText(path, text) {
    disk.set(path, text.length);
    texts.set(path, text);
  },
  async move(from, to) {
    if (!disk.has(from)) throw new Error('File does not exist');
    disk.set(to, disk.get(from)!);
    disk.delete(from);
  },
  async remove(path) {
    if (!disk.has(path)) throw new Error('File does not exist');
    for (const each of [path, ...inside(path)]) disk.delete(each);
  },
  download(request) {
    const jobId = transfers.length + 1;
    const done = new Promise<Downloaded>((resolve, reject) => {
      transfers.push({
        ...request,
        jobId,
        stopped: false,
        end(statusCode = 200, size = 1, contentType, text = '') {
          disk.set(request.to, size);
          texts.set(request.to, text);
          resolve({ statusCode, contentType });
        },
        fail: (message = 'Network request failed') => reject(new Error(message)),
      });
    });
    return { jobId, done };
  },
  stopDownload(jobId) {
    transfers[jobId - 1]!.stopped = true;
  },
  uriOf: (path) => `file://${path}`,
};
