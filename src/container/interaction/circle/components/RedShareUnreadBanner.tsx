/*
 * Draws a banner with the number of unread comments and likes and the first of them, or nothing
 * while the store holds none.
 */
import { PushManager } from '~/messaging/PushManager';
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { NewsBanner } from './NewsBanner';

/** New comments and likes that the server counted. */
export function RedShareUnreadBanner() {
  const navigation = usePageNavigation();
  const news = useStoreState(({ unreadMessage }) => unreadMessage.APP_CUSTOM_REA_SHARE_DISCUSS_AND_PRAISE?.data);
  if (!news?.length) return null;
  return (
    <NewsBanner
      count={news.length}
      from={news[0]}
      fallbackSource={require('~/images/mine/orgHead.png')}
      onPress={() => {
        // A falsy answer from navigate means that the list did not open, so both badges stay as
        // they are.
        if (!navigation.navigate('V20_RSDiscussList', { discussOrPraiseData: news })) return;
        PushManager.clearMenuBadge('REDSHARE_DISCUSS');
        PushManager.clearMenuBadge('REDSHARE_ZAN');
      }}
    />
  );
}
