/*
 * Joins a page source, the post actions and the row component into one refreshing list. Records
 * from the source pass through toRow, and the rows get the actions, which work on the list through
 * its ref. The store's redListRefresh serves as a signal to load anew after something was posted.
 * Touches and scrolling close open action panels.
 */
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View, type ListRenderItemInfo } from 'react-native';
import type { PageSource } from '~/component/lists/pageSource';
import { RefreshList, type RefreshListHandle, type RefreshListProps } from '~/component/lists/RefreshList';
import type { RenewalOptions } from '~/core/useRenewal';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { closeActionPanels } from '../actionPanels';
import type { ShareMessageRecord } from '../api';
import { toRow, usePostActions, type PostRow } from '../usePostActions';
import { RedMessageItem } from './RedMessageItem';

type Ends = Pick<RefreshListProps<ShareMessageRecord, PostRow>, 'ListHeaderComponent' | 'ListFooterComponent'>;

interface PostListProps extends Ends {
  /**
   * dataToModel is left out of the type because this component sets it to toRow itself, after
   * spreading the source.
   */
  source: Omit<PageSource<ShareMessageRecord>, 'dataToModel'> & RenewalOptions;
  /** Of the page or board, for its rows. */
  title?: string;
  categoryCode?: string;
  /** Something was posted on this phone: the list loads anew. */
  onPosted?: () => void;
}

const keyOf = ({ key }: PostRow) => key;
/**
 * Wrapped so that the scroll event is not passed on as the animate argument. Without that argument
 * an open ActionPanel vanishes at once instead of sliding out.
 */
const closeAtOnce = () => closeActionPanels();

/** Posts that can be answered and taken back. */
export function PostList({ source, title, categoryCode, onPosted, ...ends }: PostListProps) {
  const list = useRef<RefreshListHandle<PostRow>>(null);
  const actions = usePostActions(list);

  const posted = useStoreState(({ redListRefresh }) => redListRefresh);
  // Remembers the last value acted upon. On mount both are equal, so there is no second load, and
  // a new onPosted function alone reruns the effect without a refresh.
  const seen = useRef(posted);
  useEffect(() => {
    if (seen.current === posted) return;
    seen.current = posted;
    list.current?.refresh();
    onPosted?.();
  }, [posted, onPosted]);

  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<PostRow>) => (
      <RedMessageItem item={item} title={title} categoryCode={categoryCode} actions={actions} />
    ),
    [title, categoryCode, actions],
  );
  return (
    <View
      style={styles.page}
      onStartShouldSetResponder={() => {
        closeActionPanels(true);
        // Answering false leaves the touch to others, so taps and scrolling go on as if this view
        // were not there.
        return false; // only looked at
      }}
    >
      <RefreshList
        ref={list}
        {...source}
        dataToModel={toRow}
        renderItem={renderItem}
        keyExtractor={keyOf}
        // posts are tall: the first shows while the others are drawn
        initialNumToRender={1}
        emitOnBeginDrag
        onScrollBeginDrag={closeAtOnce}
        {...ends}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill } });
