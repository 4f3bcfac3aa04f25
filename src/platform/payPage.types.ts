import type { Ref } from 'react';

/** The page of a payment service: its text, or where it lies and what is to be sent along. */
export type PayPageSource = { html: string } | { uri: string; headers: Record<string, string> };

export interface PayPageHandle {
  stop(): void;
}

export interface PayPageProps {
  source: PayPageSource;
  /** Told once, with what stands in the page's body. */
  onLoaded?: (body: string) => void;
  onFail?: (message: string) => void;
  ref?: Ref<PayPageHandle>;
}

/** What a page of the web could otherwise make the phone open, or run. */
const kept = ['http', 'https', 'about', 'blob', 'file', 'content', 'intent', 'javascript', 'data'];

/** Whether a link of the page leads to another app of the phone. */
export function isAppLink(address: string): boolean {
  const scheme = /^\s*([a-z][a-z\d+.-]*):/i.exec(address)?.[1];
  return !!scheme && !kept.includes(scheme.toLowerCase());
}
