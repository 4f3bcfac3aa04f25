/*
 * Puts a list of comments above a bar for writing one, with the same `id` and `type` given to
 * both. The callback given to `useNewFloor` brings the page up to date: it reads the number of
 * comments again and refreshes the list through its ref.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DiscussBar } from '~/component/comments/DiscussBar';
import { FloorList } from '~/component/comments/FloorList';
import { useNewFloor } from '~/component/comments/useNewFloor';
import type { RefreshListHandle } from '~/component/lists/RefreshList';
import type { PageProps } from '~/navigation/navigation.types';
import type { DiscussModel } from '~/service/comments/discussModel';
import { readDiscussNum } from '~/service/comments/discussNum';
import { themeVars } from '~/theme/theme';

/** The comments on a content item; each opens the thread of its replies. */
export default function CMSDiscussPage({ params }: PageProps<'CMSDiscussPage'>) {
  const { id = '', title, type } = params;
  const list = useRef<RefreshListHandle<DiscussModel>>(null);
  const comment = useNewFloor(id, type, () => {
    // `void` drops the promise, so the refresh of the list doesn't wait for the number.
    void readDiscussNum(id, type);
    // The ref is null while no list is mounted, and the refresh is then skipped.
    list.current?.refresh();
  });

  return (
    <View style={styles.page}>
      <FloorList list={list} id={id} type={type} floorPage="DiscussDetail" nodataTitle="暂无评论" />
      <DiscussBar item={{ id, title }} type={type} showSendDiscuss={comment} hideNum />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
