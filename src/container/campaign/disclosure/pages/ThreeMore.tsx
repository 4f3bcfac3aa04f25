import { FooterFlatList } from '~/component/lists/FooterFlatList';
import { StatusView } from '~/component/status/StatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { ThreeContentRow } from '../components/ThreeContentRow';
import { ThreeTableCard } from '../components/ThreeTableCard';
import { useContents } from '../useContents';

/** Items of this kind are tables. */
const tableType = '1e8571bf8366cd7b18547307bb07de0';
const place = (_row: unknown, index: number) => String(index);

/** What one channel makes public for the chosen area. */
export default function ThreeMore({ params: { params: channel, current } }: PageProps<'ThreeMore'>) {
  const { rows, status, refreshing, hasMore, retry, refresh, loadMore } = useContents(
    channel?.id ?? '',
    current?.id ?? '',
  );
  return (
    <StatusView status={status} hasData={rows.length > 0} onErrorLoad={retry}>
      <FooterFlatList
        data={rows}
        keyExtractor={place}
        loading={hasMore}
        refreshing={refreshing}
        onRefresh={refresh}
        onEndReachedThreshold={0.02}
        onEndReached={loadMore}
        renderItem={({ item }) =>
          item.contentType === tableType ? <ThreeTableCard item={item} /> : <ThreeContentRow item={item} />
        }
      />
    </StatusView>
  );
}
