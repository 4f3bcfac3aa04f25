import { ServerVersion } from '~/core/serverVersion';
import { useStoreState } from '~/store/store';
import { NewDiscussBanner } from './NewDiscussBanner';
import { RedShareUnreadBanner } from './RedShareUnreadBanner';

/** What is new about the user's own posts, as this server tells it. */
export function ShareNewsBanner() {
  // Drawn anew with the news: a page that opens with the app is there before the server's release is known.
  useStoreState(({ unreadMessage }) => unreadMessage);
  return ServerVersion.compatible_2_0_0() ? <RedShareUnreadBanner /> : <NewDiscussBanner />;
}
