import { useEffect, useImperativeHandle, useRef } from 'react';
import type { WebPageProps } from './WebPage.types';

type PageWindow = Window & { eval(code: string): unknown };
const bridge = 'window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, "*") }';

const reach = <T,>(frame: HTMLIFrameElement | null, act: (page: PageWindow) => T): T | undefined => {
  try {
    return act(frame!.contentWindow as PageWindow);
  } catch {
    return undefined; // another origin
  }
};

/**
 * A framed page. A browser tells its address, and runs scripts in it, only when it comes from the app's own origin,
 * as the development server's pages do. Headers can't be sent along.
 */
export function WebPage({ source, script, onMessage, onNavigate, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const depth = useRef(0);
  useImperativeHandle(ref, () => ({
    run: (code) => void reach(frame.current, (page) => page.eval(code)),
    goBack() {
      depth.current = Math.max(0, depth.current - 2);
      window.history.back();
    },
  }));

  useEffect(() => {
    if (!onMessage) return undefined;
    const listen = ({ source: sender, data }: MessageEvent) => {
      if (sender === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [onMessage]);

  const loaded = () => {
    depth.current += 1;
    const address = reach(frame.current, ({ location }) => location.href);
    reach(frame.current, (page) => {
      if (onMessage) page.eval(bridge);
      if (script) page.eval(script);
    });
    const url = address ?? ('uri' in source ? source.uri : '');
    onNavigate?.({ url, loading: false, canGoBack: depth.current > 1 });
  };

  return (
    <iframe
      ref={frame}
      title="网页"
      {...('uri' in source ? { src: source.uri } : { srcDoc: `<base href="${source.baseUrl ?? ''}">${source.html}` })}
      // Neither other apps nor the app's own window can be opened from inside.
      sandbox="allow-scripts allow-same-origin allow-forms allow-modals allow-downloads"
      allow="autoplay; fullscreen"
      onLoad={loaded}
      style={{ flex: 1, border: 0, width: '100%', minHeight: 0, background: '#fff' }}
    />
  );
}
