import { createContext, useContext, useEffect, useRef } from 'react';
import type { PageNavigation } from './navigation.types';

export const PageContext = createContext<PageNavigation | undefined>(undefined);

/** The handle of the page that a component sits in. */
export function usePageNavigation(): PageNavigation {
  const navigation = useContext(PageContext);
  if (!navigation) throw new Error('Not inside a page');
  return navigation;
}

/** Runs when another page comes over this one, or this one closes. */
export function useCovered(onCovered: () => void): void {
  const navigation = usePageNavigation();
  const latest = useRef(onCovered);
  useEffect(() => {
    latest.current = onCovered;
  });
  useEffect(() => navigation.addListener('blur', () => latest.current()), [navigation]);
}

/** Runs when the page is shown again after another one, not when it first opens. */
export function useReturn(onReturn: () => void): void {
  const navigation = usePageNavigation();
  const latest = useRef(onReturn);
  useEffect(() => {
    latest.current = onReturn;
  });
  useEffect(() => {
    let left = !navigation.isFocused();
    const stops = [
      navigation.addListener('blur', () => {
        left = true;
      }),
      navigation.addListener('focus', () => {
        if (left) latest.current();
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigation]);
}
