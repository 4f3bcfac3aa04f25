import { ownStorage } from '~/core/ownStorage';
import { profileKey, type UserProfile } from '~/core/profile';
import { files } from '~/platform/files';
import { storage } from '~/platform/storage';
import { booksFolder, locationsPath } from './bookFiles';

async function bringFiles(): Promise<void> {
  await files.makeDirectory(booksFolder);
  for (const { name, path } of await files.list(files.documentsDirectory)) {
    if (name.endsWith('.epub')) await files.move(path, `${booksFolder}/${name}`).catch(() => {});
    else if (/^book\.html|\.epub\.part$/.test(name)) await files.remove(path).catch(() => {});
  }
}

const prefix = 'book-location-';

async function bringLocations(): Promise<void> {
  const keys = (await storage.keys()).filter((key) => key.startsWith(prefix));
  for (const key of keys) {
    // The longest were written and can't be read. One that is missing is made again as its book opens.
    const list = await ownStorage.getRecord<string>(key).catch(() => undefined);
    if (typeof list !== 'string') continue; // beside each list its customer's number is kept
    await files.writeText(locationsPath(key.slice(prefix.length)), list).catch(() => {});
  }
  for (const key of keys) ownStorage.remove(key);
}

async function nameReader(): Promise<void> {
  // Whose customer they are is not known before somebody asks for them.
  const books = await storage.getRecord<{ user?: string | null }[]>('booklist');
  if (!books?.some(({ user }) => user === undefined)) return;
  const lastUser = await storage.getRecord<UserProfile>(profileKey);
  const user = lastUser?.id ? String(lastUser.id) : null; // some servers have numbers
  const named = books.map((book) => ({ user, ...book }));
  await storage.setItem('booklist', JSON.stringify(named));
}

async function bring(): Promise<void> {
  for (const step of [bringFiles, bringLocations, nameReader]) await step().catch(() => {});
}

let brought: Promise<void> | undefined;

/**
 * Earlier versions kept books among the phone's other documents, which the reader's file server then served too, their
 * lists of places in the key-value store, which some forty of them filled, and one progress for all users, which is that
 * of the last one. Done once a run; never fails.
 */
export const bringEarlierBooks = (): Promise<void> => (brought ??= bring());
