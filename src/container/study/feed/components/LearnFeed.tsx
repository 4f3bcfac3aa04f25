/*
 * Puts the feed together as one vertical list whose items are either fixed parts (banner, menu,
 * placeholder, failure) or rows of cards. `useLearnFeed` supplies the state, `data` turns it into
 * items, and `draw` picks the component by `moduleType`. Retry and pull to refresh both go through
 * the same `load`.
 */
import { StyleSheet } from 'react-native';
import { RefreshFlatList } from '~/component/lists/RefreshFlatList';
import { EmptyListView } from '~/component/status/EmptyListView';
import { LoadFailedView } from '~/component/status/LoadFailedView';
import { themeVars } from '~/theme/theme';
import type { FeedRow } from '../learnFeed';
import { useLearnFeed } from '../useLearnFeed';
import { CardRow } from './CardRow';
import { FeedPlace } from './FeedPlace';
import { LearnMenuRow } from './LearnMenuRow';
import { TopicBanner, TopicPlace } from './TopicBanner';

/**
 * Rows from the feed carry no `moduleType`, which lets the switch in `draw` tell them apart in its
 * default case.
 */
type FeedItem =
  | { key: string; moduleType: 'zhuanti' | 'enter' | 'place' | 'failed' }
  | (FeedRow & { moduleType?: undefined });

const part = (moduleType: 'zhuanti' | 'enter' | 'place' | 'failed'): FeedItem => ({ key: moduleType, moduleType });

/** All that there is to learn, under the customer's topics. With `hasMenus` the learn menu lies between them. */
export function LearnFeed({ hasMenus = false }: { hasMenus?: boolean }) {
  const { feed, failed, refreshing, load } = useLearnFeed();
  const topics = feed?.topics;
  // Before the first feed `topics` is undefined, so the banner's item stays and draws its
  // placeholder; only a loaded, empty list removes it. A feed that is there wins over `failed`, so
  // a failed reload does not replace the rows with the failure view.
  const data = [
    ...(topics?.length === 0 ? [] : [part('zhuanti')]),
    ...(hasMenus ? [part('enter')] : []),
    ...(feed ? feed.rows : [part(failed ? 'failed' : 'place')]),
  ];
  const draw = (item: FeedItem) => {
    switch (item.moduleType) {
      case 'zhuanti':
        return topics ? <TopicBanner topics={topics} /> : <TopicPlace />;
      case 'enter':
        return <LearnMenuRow />;
      case 'place':
        return <FeedPlace />;
      case 'failed':
        return <LoadFailedView onErrorLoad={() => void load()} />;
      default:
        return <CardRow row={item} />;
    }
  };
  return (
    <RefreshFlatList<FeedItem>
      data={data}
      renderItem={({ item }) => draw(item)}
      refreshing={refreshing}
      onRefresh={() => void load()}
      ListEmptyComponent={<EmptyListView />}
      ListFooterComponent={null}
      style={styles.list}
    />
  );
}

/** The feed for servers from 2.0.0. */
export const V20LearnFeed = () => <LearnFeed hasMenus />;

const styles = StyleSheet.create({ list: { backgroundColor: themeVars.color_fill } });
