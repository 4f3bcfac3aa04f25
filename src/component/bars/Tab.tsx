import type { ReactNode } from 'react';

/** What stands on a page's tab. */
export interface TabLabelProps {
  tabLabel: string;
  /** What is new there: a number or text, or only a dot. Nothing and 0 show none. */
  tabBadge?: number | string | boolean;
}

/** A page of `Tabs` that has no component of its own. */
export const Tab = ({ children }: TabLabelProps & { children: ReactNode }) => children;
