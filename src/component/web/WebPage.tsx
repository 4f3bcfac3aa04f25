import { useContext, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { PageContext } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { RequestStatusView } from '../status/RequestStatusView';
import { isWebAddress } from './isWebAddress';
import type { WebPageProps, WebPlace } from './WebPage.types';

const everything = ['*'];
const pause = 'for (const film of document.querySelectorAll("audio,video")) film.pause();true;';

/** JSON that older script engines read as an expression too. */
const encode = (value: unknown): string =>
  (JSON.stringify(value) ?? 'null').replace(/[\u2028\u2029]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16)}`);

/** A page of the web inside a page of the app, or a page of our own. It follows web addresses only. */
export function WebPage({ source, onMessage, onNavigate, nestedScrollEnabled, ref }: WebPageProps) {
  const view = useRef<WebView>(null);
  const own = 'html' in source;
  const [round, setRound] = useState(0);
  const startAnew = () => setRound((count) => count + 1);
  /** The round in which a page of the web got into the place of our own: a busy phone doesn't wait to be told no. */
  const lost = useRef(-1);
  const see = (place: WebPlace) => {
    if (own && isWebAddress(place.url)) {
      lost.current = round;
      startAnew();
    } else onNavigate?.(place);
  };
  useImperativeHandle(ref, () => ({
    call(name, ...values) {
      if (own && lost.current !== round) view.current?.injectJavaScript(`${name}(${values.map(encode).join()});true;`);
    },
    goBack: () => view.current?.goBack(),
  }));
  // Films of a page of the web would go on under another page; our own ones are played above all pages.
  const page = useContext(PageContext);
  useEffect(
    () => (own ? undefined : page?.addListener('blur', () => view.current?.injectJavaScript(pause))),
    [own, page],
  );
  return (
    <WebView
      key={round}
      ref={view}
      source={source}
      // Unless told otherwise the phone tells every page where the user is, as soon as the app itself may know.
      geolocationEnabled={false}
      onMessage={
        onMessage &&
        (({ nativeEvent: { data, url } }) => {
          if (!own || (lost.current !== round && !isWebAddress(url))) onMessage(data, url);
        })
      }
      onNavigationStateChange={see}
      onError={({ nativeEvent }) => see({ ...nativeEvent, loading: false })}
      renderError={() => (
        <View style={styles.failure}>
          <RequestStatusView status="fail" onReload={() => view.current?.reload()} />
        </View>
      )}
      // What this list leaves out would be handed to the phone's other apps.
      originWhitelist={everything}
      onShouldStartLoadWithRequest={({ url }) => (own ? /^(about|data):/i : /^(https?|about):/i).test(url)}
      setSupportMultipleWindows={false}
      nestedScrollEnabled={nestedScrollEnabled}
      mixedContentMode="always"
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={!own}
      scalesPageToFit
      // A phone short of memory may end the page's process: the page is then loaded anew.
      onRenderProcessGone={startAnew}
    />
  );
}

const styles = StyleSheet.create({
  failure: { ...StyleSheet.absoluteFill, backgroundColor: themeVars.color_fill },
});
