import type { PageNavigation } from './navigation.types';

let top: PageNavigation | undefined;

/** The page that the user sees, of whichever stack. */
export const topPage = (): PageNavigation | undefined => top;

/** Each stack says so when it shows a page. */
export const setTopPage = (page: PageNavigation): void => {
  top = page;
};
