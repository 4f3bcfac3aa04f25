/*
 * Keeps files in IndexedDB under their paths and hands out object URLs to show them by. Reads and
 * writes go through `run`, one transaction for each request, so an operation such as move consists
 * of several. uriOf must answer at once and can't ask the database: it looks in `shown`, which
 * exists, move and download fill and which is cleared of a path when its content changes or goes.
 * `running` lets stopDownload reach a transfer by its number.
 */
import type { FileEntry, Files } from './files.types';

/** A file as it is kept: a browser's private windows keep no Blob. */
interface Kept {
  type: string;
  content: ArrayBuffer;
}

// A small file system over IndexedDB: one record a path, null for a folder.
let opened: Promise<IDBDatabase> | undefined;
/**
 * Opens the database on first use. The promise itself is kept, so calls that come while it is
 * still opening share one connection.
 */
const database = (): Promise<IDBDatabase> =>
  (opened ??= new Promise((resolve, reject) => {
    const request = indexedDB.open('phone-files', 1);
    request.onupgradeneeded = () => request.result.createObjectStore('files');
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  }));

/**
 * The request is made in the same turn as the transaction. An await between the two could let the
 * transaction finish before it is used.
 */
async function run<T>(mode: IDBTransactionMode, act: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  const store = (await database()).transaction('files', mode).objectStore('files');
  return new Promise((resolve, reject) => {
    const request = act(store);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

const plain = (path: string) => path.replace(/^file:\/\//, '').replace(/(.)\/+$/, '$1');
/**
 * Three answers that callers tell apart: a Blob is a file, null a folder, and undefined means
 * there is no record.
 */
async function read(path: string): Promise<Blob | null | undefined> {
  const kept = await run<Kept | null | undefined>('readonly', (store) => store.get(plain(path)));
  return kept && new Blob([kept.content], { type: kept.type });
}
async function write(path: string, file: Blob | null): Promise<void> {
  const kept: Kept | null = file && { type: file.type, content: await file.arrayBuffer() };
  await run('readwrite', (store) => store.put(kept, plain(path)));
}
/**
 * The keys of all that lies in a folder, at any depth. For "/a" it takes in "/a/b" and "/a/b/c",
 * but neither "/a" itself nor "/ab".
 */
const below = (path: string) => IDBKeyRange.bound(`${plain(path)}/`, `${plain(path)}/\uffff`);

const shown = new Map<string, string>();
function show(path: string, file: Blob): void {
  // An address that is already there stays, so new content shows only if `forget` was called for
  // the path before.
  if (!shown.has(plain(path))) shown.set(plain(path), URL.createObjectURL(file));
}
/**
 * Takes back the addresses of the path and of all below it, as object URLs hold their data until
 * they are revoked.
 */
function forget(path: string): void {
  for (const [key, address] of shown) {
    if (key !== plain(path) && !key.startsWith(`${plain(path)}/`)) continue;
    URL.revokeObjectURL(address);
    shown.delete(key);
  }
}

const running = new Map<number, AbortController>();
let lastJob = 0;

export const files: Files = {
  cachesDirectory: '/caches',
  documentsDirectory: '/documents',
  async exists(path) {
    const found = await read(path);
    // Makes the address now, for a later uriOf.
    if (found) show(path, found);
    return found !== undefined;
  },
  async makeDirectory(path) {
    // "/caches/a/b" gives three steps, and the loop looks at "/caches", "/caches/a" and
    // "/caches/a/b" in turn, writing only those that have no record.
    const steps = plain(path).split('/').slice(1);
    for (let depth = 1; depth <= steps.length; depth++) {
      const folder = `/${steps.slice(0, depth).join('/')}`;
      if ((await read(folder)) === undefined) await write(folder, null);
    }
  },
  async list(path) {
    if ((await read(path)) === undefined) throw new Error('Folder does not exist');
    // Both lists come sorted by key, which is why the same index below means the same record.
    const [keys, values] = await Promise.all([
      run('readonly', (store) => store.getAllKeys(below(path))),
      run<(Kept | null)[]>('readonly', (store) => store.getAll(below(path))),
    ]);
    const entries: FileEntry[] = [];
    keys.forEach((key, index) => {
      const name = String(key).slice(plain(path).length + 1);
      const file = values[index];
      // The range reaches into subfolders too; a "/" left in the name marks something deeper than
      // this folder.
      if (!name.includes('/'))
        entries.push({ name, path: String(key), isDirectory: !file, size: file?.content.byteLength ?? 0 });
    });
    return entries;
  },
  async readText(path) {
    const found = await read(path);
    if (!found) throw new Error('File does not exist');
    return found.text();
  },
  async writeText(path, text) {
    forget(path);
    await write(path, new Blob([text]));
  },
  async move(from, to) {
    const found = await read(from);
    // A folder reads as null and is turned down here as well: only files can be moved.
    if (!found) throw new Error('File does not exist');
    forget(from);
    forget(to); // first, since from now on others may find the new file and show it
    await write(to, found);
    // Deleted only after the new record is written, so a failed write leaves the old file in
    // place.
    await run('readwrite', (store) => store.delete(plain(from)));
    show(to, found);
  },
  async remove(path) {
    if ((await read(path)) === undefined) throw new Error('File does not exist');
    await run('readwrite', (store) => store.delete(plain(path)));
    // The range doesn't hold the path's own record, hence two deletions. For a file this one finds
    // nothing.
    await run('readwrite', (store) => store.delete(below(path)));
    forget(path);
  },
  download({ from, to, headers, onProgress }) {
    const jobId = ++lastJob;
    const control = new AbortController();
    running.set(jobId, control);
    const transfer = async () => {
      const reply = await fetch(from, { headers, signal: control.signal });
      // 0 when the server doesn't tell the length.
      const total = Number(reply.headers.get('content-length') ?? 0);
      const parts: Uint8Array<ArrayBuffer>[] = [];
      let written = 0;
      // Without a body there is no reader, the loop is skipped and an empty file is written.
      for (const reader = reply.body?.getReader(); reader;) {
        const { done, value } = await reader.read();
        if (done) break;
        parts.push(value);
        written += value.length;
        onProgress?.(written, total);
      }
      const contentType = reply.headers.get('content-type') ?? '';
      const file = new Blob(parts, { type: contentType });
      forget(to);
      // Written whatever the status is, so an error page lands in the file too and the caller has
      // to look at statusCode.
      await write(to, file);
      show(to, file);
      return { statusCode: reply.status, contentType };
    };
    const done = transfer()
      .catch((error: Error) => {
        // An abort gets the message that callers know a stopped download by; other errors pass
        // unchanged.
        throw control.signal.aborted ? new Error('Download has been aborted') : error;
      })
      .finally(() => running.delete(jobId));
    return { jobId, done };
  },
  // Does nothing for a job that has ended, since its entry is gone by then.
  stopDownload: (jobId) => running.get(jobId)?.abort(),
  // Without an address made before, the path comes back as it was given.
  uriOf: (path) => shown.get(plain(path)) ?? path,
};
