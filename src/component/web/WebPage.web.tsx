import { useEffect, useImperativeHandle, useRef } from 'react';
import type { WebPageProps } from './WebPage.types';

/**
 * What the phone's web view gives a page of our own: the font of the app's texts, somebody to talk to, and calls of its
 * functions.
 */
const bridge = () => `<style>:root { --font: ${getComputedStyle(document.body).fontFamily} }</style>
<script>
window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') };
addEventListener('message', ({ source, data }) => source === parent && window[data.call](...data.values));
</script>`;

const addressOf = (frame: HTMLIFrameElement): string | undefined => {
  try {
    return frame.contentWindow!.location.href;
  } catch {
    return undefined; // another origin
  }
};

/** Anything else, such as a scanned "javascript:", would run in the app's own origin. */
const isWebAddress = (uri: string) => /^https?:/i.test(uri);

/**
 * A framed page. A browser tells its address only when it comes from the app's own origin, as the development server's
 * pages do. Headers can't be sent along. Pages of our own get an origin to themselves.
 */
export function WebPage({ source, onMessage, onNavigate, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const own = 'html' in source;
  const depth = useRef(0);
  useImperativeHandle(ref, () => ({
    call(name, ...values) {
      if (own) frame.current!.contentWindow!.postMessage({ call: name, values }, '*');
    },
    goBack() {
      depth.current = Math.max(0, depth.current - 2);
      window.history.back();
    },
  }));

  useEffect(() => {
    if (!onMessage) return undefined;
    const listen = ({ source: sender, data, origin }: MessageEvent) => {
      if (sender === frame.current?.contentWindow && typeof data === 'string') onMessage(data, origin);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [onMessage]);

  const loaded = () => {
    depth.current += 1;
    const url = addressOf(frame.current!) ?? ('uri' in source ? source.uri : '');
    onNavigate?.({ url, loading: false, canGoBack: depth.current > 1 });
  };

  return (
    <iframe
      ref={frame}
      title="网页"
      {...('uri' in source
        ? { src: isWebAddress(source.uri) ? source.uri : 'about:blank' }
        : { srcDoc: source.html.replace('<head>', `<head>${bridge()}`) })}
      // Neither other apps nor the app's own window can be opened from inside.
      sandbox={own ? 'allow-scripts' : 'allow-scripts allow-same-origin allow-forms allow-modals allow-downloads'}
      allow="autoplay; fullscreen"
      onLoad={loaded}
      style={{ flex: 1, border: 0, width: '100%', minHeight: 0, background: '#fff' }}
    />
  );
}
