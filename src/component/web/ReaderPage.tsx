import { useRef, type Ref } from 'react';
import { callOnceInInterval } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { playFilm } from '~/platform/player';
import readerPage from '../../../assets/reader/webView.html';
import { readMessage } from './readMessage';
import { WebPage } from './WebPage';
import type { WebPageHandle, WebPageProps } from './WebPage.types';

interface ReaderPageProps extends Pick<WebPageProps, 'nestedScrollEnabled'> {
  ref: Ref<WebPageHandle>;
  /** What becomes of all that the page reports beside its pictures and videos: "ready" as soon as it can be filled. */
  reactions: Record<string, (value: any) => void>;
}

const source = { html: readerPage };

/** The app's own page for texts that others wrote: none of them runs, and a tapped picture or video opens over everything. */
export function ReaderPage({ ref, reactions, nestedScrollEnabled }: ReaderPageProps) {
  const navigation = usePageNavigation();
  const images = useRef<{ url: string }[]>([]);
  const videos = useRef<string[]>([]);
  const all: ReaderPageProps['reactions'] = {
    imageSrc(addresses: string[]) {
      images.current = addresses.map((url) => ({ url }));
    },
    videoSrc(addresses: string[]) {
      videos.current = addresses;
    },
    image(index: number) {
      if (images.current.length) navigation.navigate('LGImageViewer', { images: images.current, index });
    },
    video(index: number) {
      const url = videos.current[index];
      if (url) callOnceInInterval(() => playFilm({ url }));
    },
    ...reactions,
  };
  return (
    <WebPage
      ref={ref}
      source={source}
      nestedScrollEnabled={nestedScrollEnabled}
      onMessage={(text) => {
        const { type, value } = readMessage(text);
        if (typeof type === 'string' && Object.hasOwn(all, type)) all[type]!(value);
      }}
    />
  );
}
