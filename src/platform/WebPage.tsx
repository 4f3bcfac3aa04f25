import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import type { WebPageProps } from './WebPage.types';

const everything = ['*'];

/** A page of the web inside a page of the app. It follows web addresses only. */
export function WebPage({ source, script, onMessage, onNavigate, ref }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    run: (code) => view.current?.injectJavaScript(`${code};true;`),
    goBack: () => view.current?.goBack(),
  }));
  return (
    <WebView
      ref={view}
      source={source}
      injectedJavaScript={script}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onNavigationStateChange={onNavigate}
      // What this list leaves out would be handed to the phone's other apps.
      originWhitelist={everything}
      onShouldStartLoadWithRequest={({ url }) => /^(https?:|about:)/i.test(url)}
      mixedContentMode="always"
      allowsInlineMediaPlayback
      scalesPageToFit
    />
  );
}
