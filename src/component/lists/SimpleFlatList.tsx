import { useOpened } from '~/navigation/useOpened';
import { ListFooter } from './ListFooter';
import { RowList, type RowListProps } from './RowList';

export interface SimpleFlatListProps<Row> extends RowListProps<Row> {
  /** The footer says that more rows may come. */
  loading?: boolean;
}

/** A list of rows that the page holds itself. */
export function SimpleFlatList<Row>({ loading, refreshing = false, ...list }: SimpleFlatListProps<Row>) {
  const opened = useOpened(); // an indicator that appears before would jump
  return (
    <RowList
      ListFooterComponent={list.data?.length ? <ListFooter loading={loading} /> : null}
      {...list}
      refreshing={refreshing && opened}
    />
  );
}
