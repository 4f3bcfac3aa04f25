import { useEffect, useRef, useState } from 'react';
import { bookSettingsStore } from '../bookSettingsStore';
import { getBookState, reportBook, type BookState } from './api';

const interval = 30_000;
/** So many percent further on, the place of another phone is worth a question. */
const worthAsking = 5;

/**
 * Keeps the server informed of the place in a book. A place further on that another phone has reported is not written
 * over before the reader has passed it or turned it down, or, where it is too near to be asked about, turned back here.
 */
export function useProgressSync(id: string) {
  const [state, setState] = useState<BookState>();
  const sync = useRef<ReturnType<typeof newSync>>(undefined);
  const newSync = () => {
    const opened = bookSettingsStore.getBookProgress(id).then((progress) => Number(progress) || 0);
    let further: Promise<number> | undefined;
    /** The place further on of another phone, or 0. */
    const ask = () =>
      (further ??= Promise.all([getBookState(id), opened]).then(
        ([found, progress]) => {
          setState((known) => known ?? found);
          const lastTime = Number(found.lastTime) || 0;
          return lastTime > progress ? lastTime : 0;
        },
        (error) => {
          further = undefined; // asked again before the next report
          throw error;
        },
      ));
    const save = async () => {
      const progress = await bookSettingsStore.getBookProgress(id);
      const percent = Number(progress);
      if (!(percent > 0)) return;
      const [other, began] = await Promise.all([ask(), opened]);
      const hasTurnedBack = percent < began && other - began <= worthAsking;
      if (percent < other && !hasTurnedBack) return;
      further = Promise.resolve(0);
      await reportBook(id, progress!);
    };
    const timer = setInterval(() => void save().catch(() => {}), interval);
    return {
      ask,
      farPlace: async () => {
        const [other, began] = await Promise.all([ask(), opened]);
        return other - began > worthAsking ? other : 0;
      },
      decline: () => {
        further = Promise.resolve(0);
      },
      end: () => clearInterval(timer),
      save,
    };
  };

  useEffect(() => {
    const own = (sync.current = newSync());
    own.ask().catch(() => {});
    return () => {
      own.end();
      own.save().catch(() => {});
    };
  }, [id]); // eslint-disable-line react-hooks/exhaustive-deps

  return {
    /** As the server knows the book; nothing until it has answered. */
    state,
    /** A place of another phone that is worth a question, or 0. */
    otherPlace: () => sync.current!.farPlace(),
    declineOtherPlace: () => sync.current!.decline(),
    reachEnd() {
      sync.current!.end();
      reportBook(id, 100).catch(() => {});
    },
  };
}
