import type { Ref } from 'react';

export interface StaticWebViewHandle {
  /** Calls a function of the page. What it is given reaches it as data, never as script. */
  call(name: string, value: unknown): void;
  reload(): void;
}

export interface StaticWebViewProps {
  /** Of a page of our own on the phone's file server. It is never left. */
  uri: string;
  /** Gets what the page hands to `window.ReactNativeWebView.postMessage`. */
  onMessage: (text: string) => void;
  onLoad: () => void;
  onError: () => void;
  setRef: Ref<StaticWebViewHandle>;
}
