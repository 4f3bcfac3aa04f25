import { useEffect, useImperativeHandle, useRef } from 'react';
import { openWithOtherApp } from './otherApps';
import { isAppLink, type PayPageProps } from './payPage.types';
import { record } from './recorder.web';

/** What the sample servers' payment pages tell: a browser neither looks into them nor follows their links to apps. */
interface Told {
  link?: string;
  body?: string;
}

/** A frame with an origin of its own. It can't send headers along: they are recorded. */
export function PayPage({ source, onLoaded, ref }: PayPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useRef(onLoaded);
  useEffect(() => {
    hear.current = onLoaded;
  });
  useImperativeHandle(ref, () => ({
    stop() {
      if (frame.current) frame.current.src = 'about:blank';
    },
  }));
  useEffect(() => {
    record('payPage', source);
    const listen = ({ source: sender, data }: MessageEvent<Told | null>) => {
      if (sender !== frame.current?.contentWindow || !data) return;
      if (typeof data.link === 'string' && isAppLink(data.link)) void openWithOtherApp(data.link);
      if (typeof data.body === 'string') hear.current?.(data.body);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [source]);
  return (
    <iframe
      ref={frame}
      title="支付"
      {...('uri' in source ? { src: source.uri } : { srcDoc: source.html })}
      sandbox="allow-scripts allow-forms"
      style={{ border: 0, width: 0, height: 0 }}
    />
  );
}
