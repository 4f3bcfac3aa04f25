import { memo, useCallback, useMemo, type ReactElement, type ReactNode, type Ref } from 'react';
import { FlatList, StyleSheet, type FlatListProps, type ListRenderItemInfo } from 'react-native';
import { rowsOf } from '~/core/request/getList';
import { noteSeen } from '~/core/tapGuard';
import { removeFlaseListRepeatData } from '~/core/timeUtils';
import { PullControl } from './PullControl';

export interface RowListProps<Row> extends Omit<FlatListProps<Row>, 'data' | 'renderItem' | 'refreshing'> {
  ref?: Ref<FlatList<Row>>;
  data?: Row[] | null;
  renderItem?: (row: ListRenderItemInfo<Row>) => ReactNode;
  refreshing?: boolean;
}

interface RowProps extends ListRenderItemInfo<any> {
  draw: (row: ListRenderItemInfo<any>) => ReactNode;
  extraData: unknown;
}

/** While the list scrolls or grows, a row that is there already is not drawn again. */
const Row = memo(
  ({ draw, item, index, separators }: RowProps) => draw({ item, index, separators }),
  (a, b) => a.item === b.item && a.index === b.index && a.draw === b.draw && a.extraData === b.extraData,
);

const nothing = () => null;

/**
 * The list view under all the others. A row that is missing, or whose `key` came before, is left out. What a row shows must come from its
 * item, from `renderItem` itself (a new function draws the rows anew) or from `extraData`.
 */
export function RowList<T>({
  data,
  renderItem: draw = nothing,
  refreshing = false,
  onRefresh,
  extraData,
  style,
  contentContainerStyle,
  onScrollBeginDrag,
  ...list
}: RowListProps<T>): ReactElement {
  const rows = useMemo(() => removeFlaseListRepeatData(rowsOf(data)), [data]);
  const renderItem = useCallback(
    (row: ListRenderItemInfo<T>) => <Row {...row} draw={draw} extraData={extraData} />,
    [draw, extraData],
  );
  return (
    <FlatList
      windowSize={3}
      maxToRenderPerBatch={3}
      updateCellsBatchingPeriod={24}
      keyboardShouldPersistTaps="handled"
      refreshControl={onRefresh ? <PullControl refreshing={refreshing} onRefresh={() => onRefresh()} /> : undefined}
      {...list}
      style={[styles.list, style]}
      data={rows}
      renderItem={renderItem}
      extraData={extraData}
      onScrollBeginDrag={(event) => {
        noteSeen();
        onScrollBeginDrag?.(event);
      }}
      // an empty view can then fill the height
      contentContainerStyle={[rows.length === 0 && styles.filled, contentContainerStyle]}
    />
  );
}

const styles = StyleSheet.create({
  filled: { flexGrow: 1 },
  // A browser would follow rows that it takes for moved, and so reach the end again with each page that comes.
  list: { overflowAnchor: 'none' } as object,
});
