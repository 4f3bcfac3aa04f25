/*
 * Shows one page in a native web view and passes calls and messages between it and its owner.
 * Calls go in as injected script, messages come back only from the page's own origin, and a load
 * is reported as either done or failed.
 */
import { memo, useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { originOf } from './originOf';
import type { StaticWebViewProps } from './StaticWebView.types';

/** A page of our own from the phone's file server. It is drawn once: later properties don't reach it. */
export const StaticWebView = memo(
  function StaticWebView({ uri, onMessage, onLoad, onError, setRef }: StaticWebViewProps) {
    const view = useRef<WebView>(null);
    // Cleared when a load starts and set by an error, so that an onLoad which follows the error
    // isn't passed on.
    const failed = useRef(false);
    // Serves as the view's key: a higher number throws the old view away and mounts a new one.
    const [round, setRound] = useState(0);
    useImperativeHandle(setRef, () => ({
      call(name, value) {
        // JSON allows these two line separators inside strings, but older script engines end the
        // line there and the call would not parse.
        const data = JSON.stringify(value).replace(
          /[\u2028\u2029]/g,
          (sign) => `\\u${sign.charCodeAt(0).toString(16)}`,
        );
        view.current?.injectJavaScript(`${name}(${data});true;`);
      },
      reload: () => view.current?.reload(),
    }));
    return (
      <WebView
        key={round}
        ref={view}
        source={{ uri }}
        geolocationEnabled={false}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url, isTopFrame }) => url === uri || isTopFrame === false}
        onMessage={({ nativeEvent }) => originOf(nativeEvent.url) === originOf(uri) && onMessage(nativeEvent.data)}
        onLoadStart={() => {
          failed.current = false;
        }}
        onLoad={() => failed.current || onLoad()}
        onError={() => {
          failed.current = true;
          onError();
        }}
        renderError={() => <></>}
        // A phone short of memory may end the page's process: the page is then loaded anew.
        onRenderProcessGone={() => setRound((count) => count + 1)}
        scrollEnabled={false}
        textZoom={100}
        overScrollMode="never"
        mediaPlaybackRequiresUserAction={false}
        setSupportMultipleWindows={false}
        style={{ flex: 1, backgroundColor: 'transparent' }}
      />
    );
  },
  () => true,
);
