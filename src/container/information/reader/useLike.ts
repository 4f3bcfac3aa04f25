/*
 * Holds the like state of one item and sends changes to the server in the background. "wanted" is
 * what was shown last, "taken" what the server last accepted, and "sending" a chain of promises
 * that keeps the requests in order.
 */
import { useEffect, useRef, useState } from 'react';
import { sendLike, type ContentRecord } from './api';

interface Like {
  alreadyLike: boolean;
  likeCount: number;
}

const standardType = 'CONSULTATION';

/** A like shows at once. What the server didn't take goes back to what it was. */
export function useLike(id: string, content: ContentRecord | undefined, countBefore = 0) {
  const [like, setLike] = useState<Like>({ alreadyLike: false, likeCount: countBefore });
  const taken = useRef(like);
  const wanted = useRef(like);
  const sending = useRef(Promise.resolve());
  const show = (next: Like) => {
    wanted.current = next;
    setLike(next);
  };

  // The item's own values replace the count passed in beforehand.
  useEffect(() => {
    if (!content) return;
    taken.current = { alreadyLike: content.alreadyLike === true, likeCount: content.likeCount ?? 0 };
    show(taken.current);
  }, [content]);

  const send = async (next: Like) => {
    try {
      await sendLike(id, next.alreadyLike, content?.praiseType || standardType);
      taken.current = next;
    } catch {
      // Compared by identity: if a later tap has replaced this one, its choice stays on the
      // screen.
      if (wanted.current === next) show(taken.current);
    }
  };

  return {
    ...like,
    likeOnPress() {
      // Read from the ref, so a second tap before the next drawing builds on the first.
      const { alreadyLike, likeCount } = wanted.current;
      const next = { alreadyLike: !alreadyLike, likeCount: Math.max(0, likeCount + (alreadyLike ? -1 : 1)) };
      show(next);
      // one after the other, so that the last tap holds
      sending.current = sending.current.then(() => send(next));
    },
  };
}
