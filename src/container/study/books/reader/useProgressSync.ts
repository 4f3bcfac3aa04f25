import { useLayoutEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { bookSettingsStore, type KeptBook } from '../bookSettingsStore';
import { getBookState, reportBook, type BookState } from './api';

const interval = 30_000;
/** So many percent further on, the place of another phone is worth a question. */
const worthAsking = 5;
/** A book doesn't wait longer for a server that is to say where it begins. */
const patience = 3000;

type Beginning = Pick<KeptBook, 'progress' | 'place'>;

/**
 * Keeps the server informed of the place in a book. A place further on that another phone has reported is not written
 * over before the reader has passed it, was at the end or has said whether to go there, or, where it is too near to be
 * asked about, turned back here. It may have been reported while the app was away, with the book open.
 */
export function useProgressSync(id: string) {
  const [state, setState] = useState<BookState>();
  const sync = useRef<ReturnType<typeof newSync>>(undefined);
  const newSync = () => {
    let asked: Promise<number> | undefined;
    /** What the server has heard last. */
    const lastTime = () =>
      (asked ??= getBookState(id).then(
        (found) => {
          setState((known) => known ?? found);
          return Number(found.lastTime) || 0;
        },
        (error) => {
          asked = undefined; // asked again before the next report
          throw error;
        },
      ));
    /** Who has not read the book on this phone goes on where he was on another. */
    const beginning = async (): Promise<Beginning> => {
      const kept = await bookSettingsStore.getBook(id);
      if (kept) return kept;
      const late = new Promise<number>((resolve) => setTimeout(resolve, patience, 0));
      return { progress: await Promise.race([lastTime().catch(() => 0), late]) };
    };
    /** What the server may have from this phone, and places of others that the reader has decided about. */
    const known = new Set<number>();
    /** Where the reader was when the book was opened, or the app last came back. */
    let opened = beginning().then(({ progress }) => {
      const began = Number(progress) || 0;
      known.add(began);
      return began;
    });
    /** The server's place where it may be another phone's, or 0. */
    const elsewhere = async () => {
      const there = await lastTime();
      return known.has(there) ? 0 : there;
    };
    const save = async () => {
      const began = await opened;
      const progress = await bookSettingsStore.getBookProgress(id);
      const percent = Number(progress);
      // The beginning is news only where the reader has turned back to it.
      if (!(percent > 0 || (percent === 0 && Math.max(...known) > 0))) return;
      const other = await elsewhere();
      const hasTurnedBack = percent < began && other - began <= worthAsking;
      if (percent < other && !hasTurnedBack) return;
      known.add(other).add(percent); // before the report, whose reply may be lost
      const answer = asked;
      await reportBook(id, progress!);
      if (asked !== answer) return; // the app was away meanwhile
      // Nothing older counts: where this phone was, another one may come to be.
      asked = Promise.resolve(percent);
      known.clear();
      known.add(percent);
    };
    const timer = setInterval(() => void save().catch(() => {}), interval);
    return {
      beginning,
      ask: lastTime,
      farPlace: async () => {
        const [other, began] = await Promise.all([elsewhere(), opened]);
        return other - began > worthAsking ? other : 0;
      },
      settle: (place: number) => void known.add(place),
      /** The user may have read on elsewhere. Asked at once: later there may be time for a report only. */
      comeBack() {
        asked = undefined;
        lastTime().catch(() => {});
        opened = opened.then(async (began) => Number((await bookSettingsStore.getBookProgress(id)) ?? began) || 0);
      },
      stop: () => clearInterval(timer),
      reachEnd() {
        asked = Promise.resolve(100);
        known.add(100);
        clearInterval(timer);
      },
      save,
    };
  };

  // Before anything is drawn: the reader's page may have come up by the time that other effects run.
  useLayoutEffect(() => {
    const own = (sync.current = newSync());
    own.ask().catch(() => {});
    const save = () => void own.save().catch(() => {});
    // Who puts the phone away may end the app without leaving the book.
    const app = AppState.addEventListener('change', (state) => {
      if (state === 'background') save();
      else if (state === 'active') own.comeBack();
    });
    return () => {
      app.remove();
      own.stop();
      save();
    };
  }, [id]); // eslint-disable-line react-hooks/exhaustive-deps

  return {
    /** As the server knows the book; nothing until it has answered. */
    state,
    /** Where the book opens, for the first time or anew. */
    beginning: () => sync.current!.beginning(),
    /** A place of another phone that is worth a question, or 0. */
    otherPlace: () => sync.current!.farPlace(),
    /** The question about this place has been answered, whichever way. */
    settleOtherPlace: (place: number) => sync.current!.settle(place),
    reachEnd() {
      sync.current!.reachEnd();
      reportBook(id, 100).catch(() => {});
    },
  };
}
