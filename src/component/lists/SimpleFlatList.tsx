import { useContext, useEffect, useState } from 'react';
import { PageContext } from '../../navigation/PageContext';
import { ListFooter } from './ListFooter';
import { RowList, type RowListProps } from './RowList';

export interface SimpleFlatListProps<Row> extends RowListProps<Row> {
  /** The footer says that more rows may come. */
  loading?: boolean;
}

const longestOpening = 500;

/** Whether the page has stopped moving in; a refresh indicator that appears before would jump. */
function useOpened(): boolean {
  const navigation = useContext(PageContext);
  const [opened, setOpened] = useState(!navigation);
  useEffect(() => {
    if (!navigation) return undefined;
    const end = () => setOpened(true);
    const timer = setTimeout(end, longestOpening);
    const stop = navigation.addListener('transitionEnd', end);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [navigation]);
  return opened;
}

/** A list of rows that the page holds itself. */
export function SimpleFlatList<Row>({ loading, refreshing = false, ...list }: SimpleFlatListProps<Row>) {
  const opened = useOpened();
  return (
    <RowList
      ListFooterComponent={list.data?.length ? <ListFooter loading={loading} /> : null}
      {...list}
      refreshing={refreshing && opened}
    />
  );
}
