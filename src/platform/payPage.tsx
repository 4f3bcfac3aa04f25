import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import { openWithOtherApp } from './otherApps';
import { isAppLink, type PayPageProps } from './payPage.types';

const everything = ['*'];
const tellBody = 'window.ReactNativeWebView.postMessage(document.body ? document.body.innerHTML : "");true;';

/** Leads the phone to the payment app. Nobody sees it, and it knows nothing of the app's own login. */
export function PayPage({ source, onLoaded, onFail, ref }: PayPageProps) {
  const view = useRef<WebView>(null);
  const ended = useRef(false);
  const told = useRef(false);
  useImperativeHandle(ref, () => ({ stop: () => view.current?.stopLoading() }));
  return (
    <WebView
      ref={view}
      source={source}
      geolocationEnabled={false}
      // What this list leaves out would be handed to the phone unchecked.
      originWhitelist={everything}
      onShouldStartLoadWithRequest={({ url }) => {
        if (isAppLink(url)) void openWithOtherApp(url);
        return /^(https?|about|data):/i.test(url);
      }}
      setSupportMultipleWindows={false}
      onError={({ nativeEvent }) => {
        ended.current = true;
        onFail?.(nativeEvent.description);
      }}
      onLoadEnd={() => {
        if (!ended.current) view.current?.injectJavaScript(tellBody);
        ended.current = true;
      }}
      onMessage={({ nativeEvent }) => {
        if (!told.current) onLoaded?.(nativeEvent.data);
        told.current = true;
      }}
    />
  );
}
