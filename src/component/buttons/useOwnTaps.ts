import { createContext, useCallback, useContext, useEffect, useRef, type RefObject } from 'react';
import type { GestureResponderEvent, View } from 'react-native';
import { takeTap, watchControl, type PressedView } from '~/core/tapGuard';
import { PageContext } from '~/navigation/PageContext';

/** The popup that a control lies in. */
export const PopupContext = createContext<string | undefined>(undefined);

interface OwnTaps<V> {
  /** For the view that is pressed, or holds what is. */
  ref: RefObject<V | null>;
  /** Whether a tap was meant for it. */
  isOwn: (event?: GestureResponderEvent) => boolean;
}

/**
 * Tells the taps that were meant for a control from what is left of a double tap on something that lay there before, and
 * from those that come while its page, which has closed, is still sliding away. `label` says what it does, where its texts
 * don't, and `state` what it stands at: a tap on something chosen takes it back.
 */
export function useOwnTaps<V extends PressedView = View>(label?: string, state?: unknown): OwnTaps<V> {
  const ref = useRef<V>(null);
  const page = useContext(PageContext);
  const pageKey = page?.state?.key;
  const layer = useContext(PopupContext) ?? pageKey;
  useEffect(() => watchControl(ref, layer), [layer]);
  const isOwn = useCallback(
    (event?: GestureResponderEvent) => {
      const words = `${label ?? ref.current?.textContent}\n${String(state)}`;
      return takeTap(ref, words, event?.nativeEvent) && page?.isOpen?.() !== false;
    },
    [label, state, page],
  );
  return { ref, isOwn };
}
