import { useImperativeHandle, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { isWebAddress } from './isWebAddress';
import type { WebPageProps } from './WebPage.types';

/**
 * What the phone's web view gives a page of our own: the font of the app's texts, somebody to talk to, and calls of its
 * functions. The line goes with the page: whatever might take its place in the frame can neither speak nor hear.
 */
const bridge = () => `<style>:root { --font: ${getComputedStyle(document.body).fontFamily} }
@media (pointer: fine) { :root { scrollbar-width: none } }</style>
<script>{
const { port1, port2 } = new MessageChannel();
window.ReactNativeWebView = { postMessage: (text) => port1.postMessage(text) };
port1.onmessage = ({ data }) => window[data.call](...data.values);
parent.postMessage('line', '*', [port2]);
}</script>`;

const addressOf = (frame: HTMLIFrameElement): string | undefined => {
  try {
    return frame.contentWindow!.location.href;
  } catch {
    return undefined; // another origin
  }
};

/**
 * A framed page. A browser tells its address only when it comes from the app's own origin, as the development server's
 * pages do. Headers can't be sent along. Pages of our own get an origin to themselves.
 */
export function WebPage({ source, onMessage, onNavigate, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const own = 'html' in source;
  const [round, setRound] = useState(0);
  const line = useRef<MessagePort>(undefined);
  const depth = useRef(0);
  useImperativeHandle(ref, () => ({
    call(name, ...values) {
      line.current?.postMessage({ call: name, values });
    },
    goBack() {
      depth.current = Math.max(0, depth.current - 2);
      window.history.back();
    },
  }));

  const hear = useRef(onMessage);
  useLayoutEffect(() => {
    hear.current = onMessage;
  });
  useLayoutEffect(() => {
    const listen = ({ source: sender, data, origin, ports: [port] }: MessageEvent) => {
      if (sender !== frame.current?.contentWindow) return;
      if (!own) {
        if (typeof data === 'string') hear.current?.(data, origin);
      } else if (port && !line.current) {
        line.current = port;
        port.onmessage = (message) => hear.current?.(message.data, 'about:blank');
      }
    };
    window.addEventListener('message', listen);
    return () => {
      window.removeEventListener('message', listen);
      line.current?.close();
      line.current = undefined;
    };
  }, [own, round]);

  const loaded = () => {
    depth.current += 1;
    if (own && depth.current > 1) {
      // A page of our own loads once: a link has put another in its place.
      depth.current = 0;
      setRound(round + 1);
      return;
    }
    const url = addressOf(frame.current!) ?? ('uri' in source ? source.uri : '');
    onNavigate?.({ url, loading: false, canGoBack: depth.current > 1 });
  };

  const html = 'html' in source ? source.html : undefined;
  const page = useMemo(() => html?.replace('<head>', `<head>${bridge()}`), [html]);
  return (
    <iframe
      key={round}
      ref={frame}
      title="网页"
      // Anything else than a web address, such as a scanned "javascript:", would run in the app's own origin.
      {...('uri' in source ? { src: isWebAddress(source.uri) ? source.uri : 'about:blank' } : { srcDoc: page })}
      // Neither other apps nor the app's own window can be opened from inside.
      sandbox={own ? 'allow-scripts' : 'allow-scripts allow-same-origin allow-forms allow-modals allow-downloads'}
      allow="autoplay; fullscreen"
      onLoad={loaded}
      style={{ flex: 1, border: 0, width: '100%', minHeight: 0, background: '#fff' }}
    />
  );
}
