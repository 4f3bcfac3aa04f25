import type { PageProps } from '~/navigation/navigation.types';
import { webAddress } from '../article';
import { ContentReader } from '../components/ContentReader';
import { ReaderFrame } from '../components/ReaderFrame';
import { WebReader } from '../components/WebReader';

export interface NewsParams {
  /** A content item; goes before `url`. */
  id?: string | number;
  /** "notiDetail": the item is an announcement. */
  replaceType?: string;
  /** A page of the web, or of the customer's server by its path. */
  url?: string;
  domainId?: string;
  /** Until the item's own has come. */
  title?: string;
  /** Lists ask for it; the customer's setting decides. */
  showWatermark?: boolean;
  showLike?: boolean;
  /** Shown until the item has come. */
  likeCount?: number;
}

/** The reader of articles, and the app's page for every web address. */
export default function News({ params }: PageProps<'News'>) {
  const { id, replaceType, url, domainId, showLike = false, likeCount } = params;
  if (id) {
    return (
      <ContentReader
        key={id}
        id={String(id)}
        isNotice={replaceType === 'notiDetail'}
        showLike={showLike}
        likeCount={likeCount}
      />
    );
  }
  return url ? <WebReader url={webAddress(url)} domainId={domainId} /> : <ReaderFrame loading />;
}
