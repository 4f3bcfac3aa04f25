/*
 * Remembers which articles the signed-in user has opened and tells the rows. One list is held at a
 * time; asking for another user replaces it and starts loading. `markRead` changes `ids` and saves
 * them at once, while `shown`, which `useIsRead` reads, follows after the delay.
 */
import { useSyncExternalStore } from 'react';
import { AppManager } from '~/life/AppManager';
import { store, useStoreState } from '~/store/store';

const key = 'informationReadListKey';
const most = 1000;
/** A title turns grey once the article covers it. */
const greyDelay = 200;

interface ReadList {
  user?: string;
  /** The newest first. */
  ids: string[];
  /** What the rows know by now. */
  shown: ReadonlySet<string>;
  /**
   * Settles once loading has ended, also after a failure; a change made earlier would be
   * overwritten by the loaded ids.
   */
  stored: Promise<void>;
}

const listeners = new Set<() => void>();
let list: ReadList | undefined;

function show(own: ReadList): void {
  own.shown = new Set(own.ids);
  for (const listener of listeners) listener();
}

function parse(text: string | null): string[] {
  try {
    const ids: unknown = JSON.parse(text ?? '');
    return Array.isArray(ids) ? ids.map(String) : [];
  } catch {
    return [];
  }
}

/** The articles that the signed-in user has opened: one list for every page that shows them. */
function listOf(user?: string): ReadList {
  if (list && list.user === user) return list;
  const own: ReadList = { user, ids: [], shown: new Set(), stored: Promise.resolve() };
  own.stored = AppManager.getUserStorage(key).then(
    (text) => {
      own.ids = parse(text);
      show(own);
    },
    () => {},
  );
  list = own;
  return own;
}

export async function markRead(id: string): Promise<void> {
  const own = listOf(store.getState().myMes.id);
  await own.stored;
  if (own.ids.includes(id)) return;
  own.ids = [id, ...own.ids].slice(0, most);
  setTimeout(() => show(own), greyDelay);
  await AppManager.setUserStorage(key, JSON.stringify(own.ids)).catch(() => {});
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export function useIsRead(id: string): boolean {
  const user = useStoreState((state) => state.myMes.id);
  // The snapshot is a boolean, so of all the rows notified only those whose answer has changed
  // render again.
  return useSyncExternalStore(subscribe, () => listOf(user).shown.has(id));
}
