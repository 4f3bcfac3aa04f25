/*
 * Keeps the feed's state and offers two ways to renew it: a quiet one through `useRenewal`, and
 * `load` for the user, with indicator and toast. Both end in `show`.
 */
import { useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { useRenewal } from '~/core/useRenewal';
import { wait } from '~/core/wait';
import { MenuManager } from '~/service/menus/MenuManager';
import { loadLearnFeed, type LearnFeedData } from './learnFeed';

const shortestRefresh = 1000;

/** The feed as it came last: a load that fails leaves it as it was. */
export function useLearnFeed() {
  const [feed, setFeed] = useState<LearnFeedData>();
  const [failed, setFailed] = useState(false);
  const [refreshing, setRefreshing] = useState(false);

  const show = (loaded: LearnFeedData) => {
    // Names go first, so the rows find them when they are drawn.
    for (const [path, name] of loaded.names) MenuManager.setAliasForPath(path, name);
    setFeed(loaded);
  };
  useRenewal(
    async () => {
      // A failure here stays silent; the result only says whether a feed came.
      const loaded = await loadLearnFeed().catch(() => undefined);
      if (loaded) show(loaded);
      return !!loaded;
    },
    { shows: 'course' },
  );

  const load = async () => {
    // Started before the request, so loading time counts towards the second.
    const rest = wait(shortestRefresh);
    setFailed(false);
    setRefreshing(true);
    try {
      const loaded = await loadLearnFeed();
      // A reload holds the new rows back until the second is over; a first feed appears at once,
      // and only the indicator stays. A failure skips both waits.
      if (feed) await rest;
      show(loaded);
      await rest;
    } catch (error) {
      Toast.fail(failureText(error));
      setFailed(true);
    }
    setRefreshing(false);
  };
  return { feed, failed, refreshing, load };
}
