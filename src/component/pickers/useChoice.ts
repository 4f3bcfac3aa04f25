import { useCallback, useRef, useState } from 'react';
import { isUnread, readingPause } from '~/core/tapGuard';
import { Toast } from '../LGWidget/Toast';

/** Tells the second half of a double tap on the same entry: it would take back what the first has chosen. */
export function doubleTaps(): (id: string) => boolean {
  const openedAt = Date.now();
  let last = { id: '', at: 0 };
  return (id) => {
    const at = Date.now();
    // The first tap may have been meant for what has opened the picker: who lies there would be out of sight after a search.
    const isStray = !last.id && isUnread() && Math.abs(at - openedAt) < readingPause;
    const isDouble = last.id === id && Math.abs(at - last.at) < 500;
    last = { id, at: isStray ? 0 : at }; // one tap is refused at most
    return isStray || isDouble;
  };
}

/** What the user has chosen, in that order, and the tap that adds an entry or takes it away. */
export function useChoice<Entry extends { id: string }>(before: readonly Entry[] | null | undefined, maxCount = 0) {
  const [chosen, setChosen] = useState<readonly Entry[]>(before ?? []);
  // `toggle` stays the same, so that a tap redraws only its own row.
  const latest = useRef(chosen);
  const [isDouble] = useState(doubleTaps);
  const toggle = useCallback(
    (entry: Entry) => {
      if (isDouble(entry.id)) return;
      const others = latest.current.filter(({ id }) => id !== entry.id);
      const isNew = others.length === latest.current.length;
      if (isNew && maxCount > 0 && others.length >= maxCount) {
        Toast.info(`最多选择${maxCount}个人`);
        return;
      }
      latest.current = isNew ? [...others, entry] : others;
      setChosen(latest.current);
    },
    [isDouble, maxCount],
  );
  /** Leaves out all others. */
  const choose = useCallback((entry: Entry) => {
    latest.current = [entry];
    setChosen(latest.current);
  }, []);
  return { chosen, toggle, choose };
}
