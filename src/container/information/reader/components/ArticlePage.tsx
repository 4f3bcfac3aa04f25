import { useRef, type RefObject } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { ReaderPage } from '~/component/web/ReaderPage';
import type { WebPageHandle } from '~/component/web/WebPage.types';
import { speechFailed } from '~/container/study/speechToken';
import { getBaseConfig } from '~/core/environment';
import { settings } from '~/core/settings';
import { callOnceInInterval } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { openWithOtherApp } from '~/platform/otherApps';
import type { ContentRecord } from '../api';
import { articleHtml, isOwnKind } from '../article';

interface ArticlePageProps {
  page: RefObject<WebPageHandle | null>;
  /** What the server answers; the page gets ready meanwhile. */
  reply: RefObject<Promise<ContentRecord> | undefined>;
  /** The text has been drawn. */
  onShown: (content: ContentRecord) => void;
  /** A link to a page of the web was tapped. */
  onLink: (address: string) => void;
  onReadToEnd: () => void;
}

/** The app's own page for articles and videos, and what becomes of all that it reports. */
export function ArticlePage({ page, reply, onShown, onLink, onReadToEnd }: ArticlePageProps) {
  const navigation = usePageNavigation();
  const attachments = useRef<{ url: string }[]>([]);

  const fill = (content: ContentRecord) => {
    if (!isOwnKind(content)) return;
    page.current?.call('init', articleHtml(content), getBaseConfig(), settings.speech.textToAudioUrl);
    page.current?.call('setOnclickAndGetSrc');
    attachments.current = (content.files ?? []).map(({ origin }) => ({ url: origin }));
  };

  const reactions: Record<string, (value: any) => void> = {
    /** Said each time the page comes up; it is empty then. */
    ready() {
      onReadToEnd();
      reply.current?.then(fill, () => {});
    },
    shown() {
      reply.current?.then(onShown, () => {});
    },
    file() {
      const files = attachments.current;
      navigation.navigate('ModalUploadFilePage', { title: '附件', files, editable: false });
    },
    link(address: string) {
      if (/^https?:/i.test(address)) onLink(address);
      else callOnceInInterval(() => void openWithOtherApp(address)); // a telephone number, say
    },
    endOfTTS: onReadToEnd,
    err(text: string) {
      speechFailed(text);
      Toast.fail(text.includes('Network request failed') ? '网络链接失败' : text);
    },
  };

  return <ReaderPage ref={page} reactions={reactions} />;
}
