/*
 * Shows one comment as the head of a list of its replies, with the writing bar of the calling page
 * below. The caller owns the list's ref: this component fills it and uses it to drop withdrawn
 * replies, and the caller refreshes through it after sending. Deleting the head comment is left to
 * the page that opened this one, through `params.onDelete`. `withFloor` guards the pages built on
 * this component against a missing comment.
 */
import { useCallback, type ComponentType, type ReactNode, type RefObject } from 'react';
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { DiscussItem } from '~/component/comments/DiscussItem';
import type { FloorParams } from '~/component/comments/Floor';
import { withdrawComment } from '~/component/comments/withdrawComment';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { SPLITER } from '~/component/rows/SPLITER';
import { EmptyListView } from '~/component/status/EmptyListView';
import { noData } from '~/component/status/noData';
import type { PageProps } from '~/navigation/navigation.types';
import { usePageNavigation } from '~/navigation/PageContext';
import { comments } from '~/service/comments/api';
import { discussDataToMadel, type DiscussModel } from '~/service/comments/discussModel';
import { themeText, themeVars } from '~/theme/theme';

interface FloorPageProps {
  /**
   * Holds the comment itself and the callbacks of the page below, which learns of a new number of
   * replies or a deletion through them.
   */
  params: FloorParams;
  /** Filled here; its owner shows the replies anew with it. */
  list: RefObject<RefreshListHandle<DiscussModel> | null>;
  /** Begins an answer to one of the replies. */
  onReply: (reply: DiscussModel) => void;
  /** The bar at the foot. */
  children: ReactNode;
}

/** A comment, below it all that was replied, and a bar to write with. */
export function FloorPage({ params, list, onReply, children }: FloorPageProps) {
  const navigation = usePageNavigation();
  const { item: floor, onDelete, discussCountChanged } = params;
  const { id: floorId, contentId, type } = floor;

  const renderItem = useCallback(
    ({ item: reply }: ListRenderItemInfo<DiscussModel>) => {
      // Takes the reply out of the rows already loaded, so the list needs no new request and keeps
      // its other rows. A list that is not mounted counts as empty.
      const remove = () => {
        const rows = list.current?.getDataSource() ?? [];
        list.current?.setDataSource(rows.filter(({ id }) => id !== reply.id));
      };
      // A deleted reply gets -1 in place of a count, just like the comment at the head, which is
      // given no `onReply` either.
      return (
        <>
          <DiscussItem
            {...reply}
            discussCount={reply.deleted ? -1 : 0}
            onReply={() => onReply(reply)}
            onDelete={() => withdrawComment(contentId, reply.id, remove, () => list.current?.refresh(true))}
          />
          {SPLITER()}
        </>
      );
    },
    [list, contentId, onReply],
  );

  return (
    <View style={styles.page}>
      <RefreshList
        ref={list}
        {...comments({ contentId, type, floorId })}
        getStandardData={(data) => {
          // Passes the total on as the answer comes in, so the page below can correct its own
          // count; the data itself goes through unchanged.
          discussCountChanged?.(data.total);
          return data;
        }}
        dataToModel={(record) => discussDataToMadel(record, type)}
        renderItem={renderItem}
        ListHeaderComponent={
          <>
            <DiscussItem {...floor} discussCount={-1} onDelete={() => onDelete?.(() => navigation.goBack())} />
            <View style={styles.heading}>
              <Text style={styles.title} accessibilityRole="header">
                回复
              </Text>
            </View>
          </>
        }
      />
      {children}
    </View>
  );
}

/**
 * Limits the wrapper to the two routes whose params carry an `item`.
 */
type FloorRoute = 'CommentDetails' | 'DiscussDetail';

/** A reload in the browser loses the comment that a page was opened with. */
export const withFloor = <Name extends FloorRoute>(Page: ComponentType<PageProps<Name>>) =>
  function FloorOrNothing(props: PageProps<Name>) {
    // The page is mounted only when both ids are there and not empty. That is why the wrapped
    // pages read `params.item` without a check, even before their first hook.
    const { id, contentId } = props.params.item ?? {};
    return id && contentId ? (
      <Page {...props} />
    ) : (
      <EmptyListView imageSource={noData.comments} title="评论不存在或已删除" />
    );
  };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  heading: {
    marginTop: themeVars.space_md,
    paddingTop: themeVars.space_lg,
    paddingBottom: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  title: { ...themeText.title, fontWeight: 'bold' },
});
