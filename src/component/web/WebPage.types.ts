import type { Ref } from 'react';

export interface WebPlace {
  url: string;
  loading: boolean;
  canGoBack: boolean;
}

export interface WebPageHandle {
  /** Calls a function of a page of our own. What it is given reaches it as data, never as script. */
  call(name: string, ...values: unknown[]): void;
  goBack(): void;
}

export interface WebPageProps {
  /**
   * An address, with headers for its first request, or the text of a page of our own. Such a page is never left, and
   * no script of the app runs anywhere else.
   */
  source: { uri: string; headers?: Record<string, string> } | { html: string };
  /**
   * Gets what the page hands to `window.ReactNativeWebView.postMessage`, and the address it comes from, to be compared
   * by `originOf`; without it the page has nobody to talk to.
   */
  onMessage?: (text: string, address: string) => void;
  /**
   * The page scrolls by itself although it lies in something that scrolls. Whatever lies around it doesn't move then
   * under a finger that began on it.
   */
  nestedScrollEnabled?: boolean;
  /** Told when a page starts to load and when it is there. */
  onNavigate?: (place: WebPlace) => void;
  ref?: Ref<WebPageHandle>;
}
