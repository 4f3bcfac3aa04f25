import {
  useCallback,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import type { Ref } from 'react';
import {
  StyleSheet,
  View,
  type FlatList,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useRenewal, type RenewalOptions } from '~/core/useRenewal';
import { PageContext } from '~/navigation/PageContext';
import { FloatingButton, type FloatingButtonProps } from '../buttons/FloatingButton';
import { EmptyListView } from '../status/EmptyListView';
import { LoadFailedView } from '../status/LoadFailedView';
import { RequestStatusView } from '../status/RequestStatusView';
import type { RowEdits } from './HeldRows';
import { footerHeight } from './ListFooter';
import { OutdatedRows, RowFrame } from './OutdatedRows';
import { PagedRows } from './PagedRows';
import type { PageSource } from './pageSource';
import { RefreshFlatList, type RefreshFlatListProps } from './RefreshFlatList';

export interface RefreshListHandle<Row = any> extends RowEdits<Row> {
  /** From the first page, as after a pull; `true`: in place and silently; `false, true`: from an emptied list. */
  refresh: (inPlace?: boolean, emptied?: boolean) => void;
}

type ListProps<Row> = Omit<RefreshFlatListProps<Row>, 'ref' | 'data' | 'loading' | 'onRetry' | 'onRefresh' | 'style'>;

export interface RefreshListProps<Item, Row = Item> extends PageSource<Item, Row>, RenewalOptions, ListProps<Row> {
  /** `useRef<RefreshListHandle<Row>>(null)`: reloads the list and edits its rows. */
  ref?: Ref<RefreshListHandle<Row>>;
  /** The list loads from its first page: as it opens, whenever it is pulled, and after a failure that was tapped. */
  onPull?: () => void;
  nodataTitle?: string;
  nodataImageSource?: ImageSourcePropType;
  /** A button over the list. The last row can always be drawn out from under it. */
  floating?: FloatingButtonProps;
  /** Of the frame that holds the list. */
  style?: StyleProp<ViewStyle>;
}

const endThreshold = 0.02;
const noRows: never[] = [];
const position = (_row: unknown, index: number) => String(index);

/**
 * The paged list of the app: give it a list of `api.ts` (see `paged`) and a row.
 *
 *     <RefreshList {...articles({ channel })} renderItem={({ item }) => <NewsRow news={item} />} />
 *
 * It loads by itself and says so when that fails. Back from another page it is asked for again, quietly and in place,
 * when what it `shows` was changed there, or always with `renewsOnReturn`. Call `refresh()` on its handle when its filter
 * changes, in the same breath.
 */
export function RefreshList<Item, Row = Item>({
  ref,
  style,
  nodataTitle = '暂无内容',
  nodataImageSource,
  getRequestParam,
  getStandardData,
  read,
  dataToModel,
  getIsLoadAll,
  size,
  shows,
  renewsOnReturn,
  onPull,
  floating,
  contentContainerStyle,
  onLayout,
  onContentSizeChange,
  onScroll,
  ...list
}: RefreshListProps<Item, Row>) {
  const [rows] = useState(() => new PagedRows<Row>());
  const state = useSyncExternalStore(rows.subscribe, rows.getState);
  const { refreshing, isLoadAll, loading, failed, refusal, round, answered } = state;
  const hasFailed = failed === 'rows';
  const dataSource = hasFailed ? noRows : state.dataSource;
  const page = useContext(PageContext);
  useLayoutEffect(() => {
    const source = { getRequestParam, getStandardData, read, dataToModel, getIsLoadAll, size };
    rows.serve(source, () => !page || page.isFocused());
  });
  const asked = useRenewal((isChanged) => rows.refresh(true, false, isChanged), { shows, renewsOnReturn });
  // The question goes out after the next drawing, which knows a filter that was changed in the same breath.
  const [wanted, want] = useState<[inPlace?: boolean, emptied?: boolean]>();
  const view = useRef<FlatList<Row>>(null);
  const place = useRef({ visible: 0, content: 0, offset: 0, goesToTop: false });
  const goToTop = useCallback(() => {
    if (place.current.offset <= 0) return;
    place.current.goesToTop = true; // a browser scrolls nothing under another page: once it is laid out, it is told again
    view.current?.scrollToOffset({ offset: 0, animated: false });
  }, []);
  useEffect(() => {
    if (!wanted) return;
    const takeBack = asked();
    void rows.refresh(...wanted).then((worked) => worked || takeBack());
    if (!wanted[0]) goToTop();
  }, [wanted, rows, asked, goToTop]);
  // Whoever was far down would else land at the end of what is found now.
  useLayoutEffect(goToTop, [answered, goToTop]);
  useImperativeHandle(ref, () => ({ ...rows.edits, refresh: (...how) => want(how) }), [rows]);

  const [drawn, setDrawn] = useState(false);
  if (drawn && !dataSource.length) setDrawn(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  /**
   * The list view tells of its end once for each height, and not when its last rows are drawn after the last move. So once
   * the list stands still it is asked again here, or its reader would wait for ever.
   */
  const awaitRest = useCallback(() => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      setDrawn(rows.getState().dataSource.length > 0);
      const { visible, content, offset } = place.current;
      if (rows.getState().failed) return; // a tap asks again
      if (visible && content - offset - visible <= endThreshold * visible) void rows.loadMore();
    }, 300);
  }, [rows]);
  useEffect(() => {
    if (round) awaitRest();
  }, [round, awaitRest]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const pull = () => {
    onPull?.();
    asked();
    rows.pull();
  };
  const failure = hasFailed && {
    ListEmptyComponent: refreshing ? null : refusal ? (
      <RequestStatusView status="failWithoutReload" failWithoutReloadTitle={refusal} />
    ) : (
      <LoadFailedView onErrorLoad={pull} />
    ),
  };
  return (
    <View style={[styles.frame, style]}>
      <OutdatedRows isOutdated={state.outdated}>
        <RefreshFlatList
          CellRendererComponent={RowFrame}
          keyExtractor={position}
          // the list view keeps as many of the first rows for good
          initialNumToRender={drawn ? 5 : 20}
          onEndReachedThreshold={endThreshold}
          onEndReached={isLoadAll ? undefined : rows.loadMore}
          onRefresh={pull}
          refreshing={refreshing}
          ListEmptyComponent={<EmptyListView title={nodataTitle} imageSource={nodataImageSource} />}
          {...list}
          {...failure}
          contentContainerStyle={[
            floating && { paddingBottom: Math.max(0, floating.bottom + (floating.size ?? 44) - footerHeight) },
            contentContainerStyle,
          ]}
          ref={view}
          data={dataSource}
          loading={loading}
          onRetry={failed === 'more' ? rows.loadMore : undefined}
          onLayout={(event) => {
            place.current.visible = event.nativeEvent.layout.height;
            if (place.current.goesToTop) goToTop();
            onLayout?.(event);
          }}
          onContentSizeChange={(width, height) => {
            place.current.content = height;
            onContentSizeChange?.(width, height);
          }}
          onScroll={(event) => {
            place.current.offset = event.nativeEvent.contentOffset.y;
            place.current.goesToTop = false;
            awaitRest();
            onScroll?.(event);
          }}
        />
      </OutdatedRows>
      {floating && <FloatingButton {...floating} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
