import type { Ref } from 'react';

export interface WebPlace {
  url: string;
  loading: boolean;
  canGoBack: boolean;
}

export interface WebPageHandle {
  /** Runs a script in the page that is shown now. */
  run(script: string): void;
  goBack(): void;
}

export interface WebPageProps {
  /** An address, with headers for its first request, or the page's own HTML. */
  source: { uri: string; headers?: Record<string, string> } | { html: string; baseUrl?: string };
  /** Runs in every page once it is loaded. */
  script?: string;
  /** Gets what pages hand to `window.ReactNativeWebView.postMessage`; without it they have nobody to talk to. */
  onMessage?: (text: string) => void;
  /** Told when a page starts to load and when it is there. */
  onNavigate?: (place: WebPlace) => void;
  ref?: Ref<WebPageHandle>;
}
