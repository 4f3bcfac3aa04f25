import { useCallback, useRef, useState } from 'react';
import { Toast } from '../LGWidget/Toast';

/** What the user has chosen, in that order, and the tap that adds an entry or takes it away. */
export function useChoice<Entry extends { id: string }>(before: readonly Entry[] | null | undefined, maxCount = 0) {
  const [chosen, setChosen] = useState<readonly Entry[]>(before ?? []);
  // `toggle` stays the same, so that a tap redraws only its own row.
  const latest = useRef(chosen);
  const tapped = useRef({ id: '', at: 0 });
  const toggle = useCallback(
    (entry: Entry) => {
      const at = Date.now();
      const isDouble = tapped.current.id === entry.id && at - tapped.current.at < 500;
      tapped.current = { id: entry.id, at };
      if (isDouble) return; // it would take back what the first tap has chosen
      const others = latest.current.filter(({ id }) => id !== entry.id);
      const isNew = others.length === latest.current.length;
      if (isNew && maxCount > 0 && others.length >= maxCount) {
        Toast.info(`最多选择${maxCount}个人`);
        return;
      }
      latest.current = isNew ? [...others, entry] : others;
      setChosen(latest.current);
    },
    [maxCount],
  );
  /** Leaves out all others. */
  const choose = useCallback((entry: Entry) => {
    latest.current = [entry];
    setChosen(latest.current);
  }, []);
  return { chosen, toggle, choose };
}
