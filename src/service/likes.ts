import { useEffect, useRef, useState } from 'react';
import { flag } from '../core/request/fields';
import { request, segment } from '../core/request/request';

/** `type` says what is liked: "RS_MESSAGE", "COURSE", "VIDEO", "BOOK", or what the item itself names. */
export const sendLike = (id: string, like: boolean, type: string) =>
  like
    ? request(`/api/isPraise/like/${segment(id)}`, { method: 'POST', query: { type } })
    : request(`/api/isPraise/unLike/${segment(id)}`, { method: 'DELETE', query: { type } });

/** As the server sends it with whatever can be liked. */
export interface Liked {
  alreadyLike?: boolean;
  likeCount?: number;
}

interface Like {
  alreadyLike: boolean;
  likeCount: number;
}

interface LikeState {
  /** What the server has, as far as this page has heard. */
  known: Like;
  /** What the user wants, until the server says the same. */
  wish?: boolean;
}

const shownOf = ({ known, wish = known.alreadyLike }: LikeState): Like =>
  wish === known.alreadyLike ? known : { alreadyLike: wish, likeCount: Math.max(0, known.likeCount + (wish ? 1 : -1)) };

/** A like shows at once. What the server didn't take goes back to what it was. */
export function useLike(id: string, item: Liked | undefined, type: string, countBefore = 0) {
  const [state, setState] = useState<LikeState>({ known: { alreadyLike: false, likeCount: countBefore } });
  const latest = useRef(state);
  const change = (changed: Partial<LikeState>) => setState((latest.current = { ...latest.current, ...changed }));
  const taps = useRef(0);
  const sending = useRef<Promise<unknown>>(Promise.resolve());

  useEffect(() => {
    if (!item) return;
    const known = { alreadyLike: flag(item.alreadyLike), likeCount: item.likeCount ?? 0 };
    const { wish } = latest.current; // the item may have been asked for before the tap
    change({ known, wish: wish === known.alreadyLike ? undefined : wish });
  }, [item]);

  const send = async (wish: boolean, tap: number) => {
    try {
      await sendLike(id, wish, type);
      change({ known: shownOf({ ...latest.current, wish }) });
      return true;
    } catch {
      if (tap === taps.current) change({ wish: undefined });
      return false;
    }
  };

  return {
    ...shownOf(state),
    /** Answers whether the server took it; a button that hands this on is deaf until then. */
    likeOnPress(): Promise<boolean> {
      const wish = !shownOf(latest.current).alreadyLike;
      const tap = ++taps.current;
      change({ wish });
      // one after the other, so that the last tap holds
      const sent = sending.current.then(() => send(wish, tap));
      sending.current = sent;
      return sent;
    },
  };
}
