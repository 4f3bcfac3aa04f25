/*
 * Puts the reader for one item together: loading, article page, likes, sharing, reading aloud,
 * reading credit and comments. ArticlePage is mounted before the item has come and takes it from
 * the reply ref itself; content is set only once the text is shown, or at once for a link. So
 * likes, credit, buttons and comments, which depend on content, follow later. A web page, whether
 * the item itself or a link followed from the article, lies over all this in ReaderFrame.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CommentInput } from '~/component/comments/CommentInput';
import { Watermark } from '~/component/pictures/Watermark';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { WebPageHandle } from '~/component/web/WebPage.types';
import { ServerVersion } from '~/core/serverVersion';
import { useCovered } from '~/navigation/PageContext';
import { useLike } from '~/service/likes';
import { getWatermark } from '../api';
import { isOwnKind, webAddress } from '../article';
import { useContent } from '../useContent';
import { useReadAloud } from '../useReadAloud';
import { useReadingCredit } from '../useReadingCredit';
import { useShare } from '../useShare';
import { ArticlePage } from './ArticlePage';
import { ReadAloudButton, ShareButton } from './ReaderButtons';
import { ReaderFrame } from './ReaderFrame';

/** What a like is for where the item doesn't say. */
const standardType = 'CONSULTATION';

interface ContentReaderProps {
  id: string;
  /** Announcements lie apart and are not discussed. */
  isNotice: boolean;
  /**
   * Reaches only CommentInput, so it has no effect on an item that can't be discussed.
   */
  showLike: boolean;
  likeCount?: number;
}

/** An article, video or link of the customer's server. */
export function ContentReader({ id, isNotice, showLike, likeCount }: ContentReaderProps) {
  // News gives this component the id as its key, so another item starts with fresh state and no
  // link followed.
  const { reply, content, setContent, failure, load } = useContent(id, isNotice);
  const [stateShowWatermark, setShowWatermark] = useState(false);
  /** A link of the article that was followed. */
  const [link, setLink] = useState('');

  // If the setting can't be fetched, the watermark stays off and the item is still readable.
  useEffect(() => {
    getWatermark().then(setShowWatermark, () => {});
  }, []);

  // Shared: ArticlePage attaches the web page to it, and useReadAloud sends its commands through
  // it.
  const page = useRef<WebPageHandle>(null);
  const aloud = useReadAloud(page);
  useCovered(aloud.stop);
  const {
    likeOnPress,
    alreadyLike,
    likeCount: likes,
  } = useLike(id, content, content?.praiseType || standardType, likeCount);
  const { share, sheet } = useShare(id, content);
  // Undefined until content is set, so the credit is tied to an item that is on the screen.
  useReadingCredit(content?.pollCreditUuid);

  // A tapped notification opens the reader before the server was asked for its version.
  const [isNew, setNew] = useState(ServerVersion.compatible_2_0_0);
  useEffect(() => {
    void ServerVersion.updateServerVersion().then(() => setNew(ServerVersion.compatible_2_0_0()));
  }, []);

  // useContent sends a table to its own page without setting it as content, and refuses a link
  // that has no address. What is left here is a link with an externalUrl.
  const isLink = !!content && !isOwnKind(content);
  const webUrl = isLink ? webAddress(content.externalUrl ?? '') : link;
  // Without the 2.0.0 features any loaded item gets the button, announcements too. With them the
  // item must not be an announcement and must say share: true.
  const showShareButton = !!content && (!isNew || (!isNotice && content.share === true));
  const canDiscuss = !isNotice && content?.canDiscuss === true;

  // After a failure ArticlePage is taken away; load clears the failure, so a fresh one is mounted
  // and picks up the new reply.
  return (
    <ReaderFrame
      webUrl={webUrl}
      onWebLeft={isLink ? undefined : () => setLink('')}
      loading={!content && !failure}
      cover={stateShowWatermark && <Watermark style={StyleSheet.absoluteFill} />}
      buttons={
        <>
          {isNew && !webUrl && !!content && <ReadAloudButton reading={aloud.reading} onPress={aloud.toggle} />}
          {showShareButton && <ShareButton onPress={() => void share()} />}
        </>
      }
      foot={
        canDiscuss && (
          <CommentInput
            id={id}
            type="cms"
            clear
            showComment
            showLike={showLike}
            isLike={alreadyLike}
            likeNumber={likes}
            likeOnPress={() => void likeOnPress()}
          />
        )
      }
    >
      {failure && (
        <RequestStatusView
          status={failure.refused ? 'failWithoutReload' : 'fail'}
          failTitle={failure.message}
          failWithoutReloadTitle={failure.message}
          onReload={load}
        />
      )}
      {!failure && !isLink && (
        <ArticlePage
          page={page}
          reply={reply}
          onShown={setContent}
          onLink={(address) => {
            // The article stays mounted beneath the web page while its button for reading aloud is
            // hidden, so the voice would go on with no button to stop it.
            aloud.stop();
            setLink(address);
          }}
          onReadToEnd={aloud.ended}
        />
      )}
      {!!content && sheet}
    </ReaderFrame>
  );
}
