import { ownStorage } from '~/core/ownStorage';
import { files } from '~/platform/files';
import { storage } from '~/platform/storage';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { look } from '../look';
import { studyJobTypes as types } from '../types';
import { locationsPath } from './bookFiles';
import { bringEarlierBooks } from './earlierBooks';

/** A book on the phone, and how far one of its users has read it. */
export interface KeptBook {
  id: string;
  user: string | null;
  /** In percent: 0 after the download, then as the reader's page reports it. */
  progress: number | string;
  /** The very spot in the text: percentages are too coarse to find the same page again. */
  place?: string;
}

/** Login of the app at the speech service; the e-book reader and the news reader share it. */
export interface SpeechToken {
  access_token: string;
  /** Epoch milliseconds until which it is used. */
  expire: number;
}

interface ReaderSettings {
  theme: string;
  fontSize: number;
  hasShowTips: boolean;
}

const firstSettings: ReaderSettings = { theme: 'yellow', fontSize: look.bookLetters, hasShowTips: false };

// What changes a record reads it first: one after the other, or a change would be lost.
let last: Promise<unknown> = Promise.resolve();
function inTurn<T>(change: () => Promise<T>): Promise<T> {
  const done = last.then(change);
  last = done.catch(() => {});
  return done;
}

const settings = async () => ({ ...firstSettings, ...(await storage.getRecord<ReaderSettings>('book')) });
const changeSettings = (change: Partial<ReaderSettings>) =>
  inTurn(async () => storage.setItem('book', JSON.stringify({ ...(await settings()), ...change }))).catch(() => {});

/** The books on the phone, the latest download first; nothing before the first one. */
export async function keptBooks(): Promise<KeptBook[] | undefined> {
  await bringEarlierBooks();
  return ownStorage.getRecord<KeptBook[]>('booklist');
}
/** Whose progress is meant. */
export const currentUser = () => storage.getItem('userId');
export const changeBooks = (change: (books: KeptBook[]) => KeptBook[]): Promise<void> =>
  inTurn(async () => ownStorage.setItem('booklist', JSON.stringify(change((await keptBooks()) ?? []))));

/** What the phone keeps for the reader. */
export const bookSettingsStore = {
  /** Gives the reader the theme and the letter size that were chosen last. */
  async init(): Promise<void> {
    const { theme, fontSize } = await settings().catch(() => firstSettings);
    void store.dispatch(loadData(types.CHANGE_THEME, theme));
    void store.dispatch(loadData(types.CHANGE_FONTSIZE, fontSize));
  },
  changeTheme: (theme: string) => changeSettings({ theme }),
  changeFont: (fontSize: number) => changeSettings({ fontSize }),
  /** Fails where the phone has no room for it. */
  async changeBookProgress(id: string, progress: string, place?: string): Promise<void> {
    const own = { id, user: await currentUser(), progress, place };
    await changeBooks((books) => {
      const at = books.findIndex((book) => book.id === id && book.user === own.user);
      return at < 0 ? [...books, own] : books.with(at, own);
    });
  },
  /** Nothing for who has not read the book on this phone. */
  getBook: (id: string): Promise<KeptBook | undefined> =>
    inTurn(async () => {
      const user = await currentUser();
      return (await keptBooks())?.findLast((book) => book.id === id && book.user === user);
    }).catch(() => undefined),
  getBookProgress: async (id: string) => (await bookSettingsStore.getBook(id))?.progress,
  /** The list of places by which a book's percentages are counted. It lies beside the book and goes with it. */
  saveLocations: (id: string, list: string): Promise<void> => files.writeText(locationsPath(id), list).catch(() => {}),
  getLocations: (id: string): Promise<string | undefined> => files.readText(locationsPath(id)).catch(() => undefined),
  saveToken: (token: SpeechToken): Promise<void> =>
    storage.setItem('book-token', JSON.stringify(token)).catch(() => {}),
  getTokenFromStorage: (): Promise<string | null> => storage.getItem('book-token').catch(() => null),
};
