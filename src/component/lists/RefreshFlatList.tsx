import { useEffect, useRef, useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { ListFooter } from './ListFooter';
import { RowList, type RowListProps } from './RowList';
import { RowsPlace } from './RowsPlace';

/** Sent when the drag of a list begins; every open swipe row closes on it. */
export const FlatListOnScrollBeginDrag = 'FlatListOnScrollBeginDrag';
export const FlatListCloseSwipeAction = (): void => {
  DeviceEventEmitter.emit(FlatListOnScrollBeginDrag);
};

export interface RefreshFlatListProps<Row> extends Omit<RowListProps<Row>, 'onRefresh'> {
  /** Loads the rows: called once by itself soon after the list is made, and after every pull. */
  onRefresh?: () => void;
  /** The footer says that more rows may come. */
  loading?: boolean;
  /** The footer says that the next rows could not be had, and a tap on it asks for them again. */
  onRetry?: () => void;
  loadingText?: string;
  endText?: string;
  /** Each drag of the list closes the open swipe rows. */
  emitOnBeginDrag?: boolean;
}

const startDelay = 100;

/** A list that starts its first load by itself and shows no empty view before that has ended. */
export function RefreshFlatList<Row>({
  data,
  refreshing = false,
  loading,
  onRetry,
  loadingText,
  endText,
  onRefresh,
  ListEmptyComponent,
  emitOnBeginDrag = false,
  onScrollBeginDrag,
  ...list
}: RefreshFlatListProps<Row>) {
  const [starting, setStarting] = useState(!!onRefresh);
  const refresh = useRef(onRefresh);
  useEffect(() => {
    refresh.current = onRefresh;
  });
  useEffect(() => {
    const timer = setTimeout(() => {
      setStarting(false);
      refresh.current?.();
    }, startDelay);
    return () => clearTimeout(timer);
  }, []);

  const busy = starting || refreshing;
  const [settled, setSettled] = useState(!busy);
  if (!busy && !settled) setSettled(true);

  return (
    <RowList
      ListFooterComponent={data?.length ? <ListFooter {...{ loading, onRetry, loadingText, endText }} /> : null}
      {...list}
      data={data}
      refreshing={busy}
      onRefresh={onRefresh}
      ListEmptyComponent={settled ? ListEmptyComponent : list.numColumns ? null : <RowsPlace />}
      onScrollBeginDrag={(event) => {
        if (emitOnBeginDrag) FlatListCloseSwipeAction();
        onScrollBeginDrag?.(event);
      }}
    />
  );
}
