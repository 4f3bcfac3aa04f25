import { useEffect, useRef, useState } from 'react';
import { flag, number } from '../core/request/fields';
import { request, segment } from '../core/request/request';

/** `type` says what is liked: "RS_MESSAGE", "COURSE", "VIDEO", "BOOK", or what the item itself names. */
export const sendLike = (id: string, like: boolean, type: string) =>
  like
    ? request(`/api/isPraise/like/${segment(id)}`, { method: 'POST', query: { type } })
    : request(`/api/isPraise/unLike/${segment(id)}`, { method: 'DELETE', query: { type } });

/** As the server sends it with whatever can be liked. */
export interface Liked {
  alreadyLike?: boolean | null;
  likeCount?: number | null;
}

interface Like {
  alreadyLike: boolean;
  likeCount: number;
}

/** A like shows at once. What the server didn't take goes back to what it was. */
export function useLike(id: string, item: Liked | undefined, type: string, countBefore = 0) {
  const [like, setLike] = useState<Like>({ alreadyLike: false, likeCount: countBefore });
  const taken = useRef(like);
  const wanted = useRef(like);
  const sending = useRef<Promise<unknown>>(Promise.resolve());
  const show = (next: Like) => {
    wanted.current = next;
    setLike(next);
  };

  useEffect(() => {
    if (!item) return;
    taken.current = { alreadyLike: flag(item.alreadyLike), likeCount: number(item.likeCount) ?? 0 };
    show(taken.current);
  }, [item]);

  const send = async (next: Like) => {
    try {
      await sendLike(id, next.alreadyLike, type);
      taken.current = next;
      return true;
    } catch {
      if (wanted.current === next) show(taken.current);
      return false;
    }
  };

  return {
    ...like,
    /** Answers whether the server took it; a button that hands this on is deaf until then. */
    likeOnPress(): Promise<boolean> {
      const { alreadyLike, likeCount } = wanted.current;
      const next = { alreadyLike: !alreadyLike, likeCount: Math.max(0, likeCount + (alreadyLike ? -1 : 1)) };
      show(next);
      // one after the other, so that the last tap holds
      const sent = sending.current.then(() => send(next));
      sending.current = sent;
      return sent;
    },
  };
}
