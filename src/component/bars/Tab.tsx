import type { ReactNode } from 'react';

/** A page of `Tabs` that has no component of its own. */
export const Tab = ({ children }: { tabLabel: string; children: ReactNode }) => children;
