/*
 * Pages through the contents of one channel for one area. `contents` supplies the request and the
 * rule for the last page, `RefreshList` does the loading, and the content type of each item
 * decides between a table card and a row that opens an article.
 */
import { plainFooter } from '~/component/lists/ListFooter';
import { RefreshList } from '~/component/lists/RefreshList';
import type { PageProps } from '~/navigation/navigation.types';
import { contents } from '../api';
import { ThreeContentRow } from '../components/ThreeContentRow';
import { ThreeTableCard } from '../components/ThreeTableCard';

/** Items of this kind are tables. */
const tableType = '1e8571bf8366cd7b18547307bb07de0';

/** What one channel makes public for the chosen area. */
export default function ThreeMore({ params: { params: channel, current } }: PageProps<'ThreeMore'>) {
  return (
    <RefreshList
      {...contents(channel?.id ?? '', current?.id ?? '')}
      nodataTitle="暂无数据"
      {...plainFooter}
      renderItem={({ item }) =>
        item.contentType === tableType ? <ThreeTableCard item={item} /> : <ThreeContentRow item={item} />
      }
    />
  );
}
