/*
 * Shows the page in an iframe for the browser, behind the same handle and callbacks as the native
 * view.
 */
import { memo, useImperativeHandle, useRef } from 'react';
import type { StaticWebViewProps } from './StaticWebView.types';

type PageWindow = Window & Record<string, any>;

/** A page of our own from the phone's file server. Only the two windows themselves can reach each other's functions. */
export const StaticWebView = memo(
  function StaticWebView({ uri, onMessage, onLoad, onError, setRef }: StaticWebViewProps) {
    const frame = useRef<HTMLIFrameElement>(null);
    const page = () => frame.current?.contentWindow as PageWindow | null | undefined;
    useImperativeHandle(setRef, () => ({
      // Does nothing while there is no frame or the page has no function of that name.
      call: (name, value) => page()?.[name]?.(value),
      reload: () => page()?.location.reload(),
    }));
    const loaded = () => {
      const shown = page();
      // A frame fires load for an error page too, so the page's own receive function is the sign
      // that the right one came.
      if (!shown?.receive) return onError();
      // Gives the page the name it posts to on the phone. A reload brings a new window, so it is
      // set after each load.
      shown.ReactNativeWebView = { postMessage: onMessage };
      return onLoad();
    };
    return (
      <iframe
        ref={frame}
        title="电子书"
        src={uri}
        sandbox="allow-scripts allow-same-origin"
        allow="autoplay"
        onLoad={loaded}
        style={{ flex: 1, border: 0, width: '100%', minHeight: 0 }}
      />
    );
  },
  () => true,
);
