import { useContext, useSyncExternalStore } from 'react';
import type { PageNavigation } from './navigation.types';
import { PageContext } from './PageContext';

let top: PageNavigation | undefined;
const listeners = new Set<() => void>();

/** The page that the user sees, of whichever stack. */
export const topPage = (): PageNavigation | undefined => top;

/** Each stack says so when it shows a page. */
export const setTopPage = (page?: PageNavigation): void => {
  top = page;
  listeners.forEach((listener) => listener());
};

/** A page that is no longer drawn isn't in front either: the last one of a login goes without another taking its place. */
export const leaveTopPage = (key: string): void => {
  if (top?.state.key === key) setTopPage();
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** The same for components, which follow it from page to page. */
export const useTopPage = (): PageNavigation | undefined => useSyncExternalStore(subscribe, topPage);

/** Whether the user sees the page that a component sits in, not one above it. */
export function useIsOnTop(): boolean {
  const page = useContext(PageContext);
  return useSyncExternalStore(subscribe, () => !page || !top || top.state.key === page.state.key);
}
