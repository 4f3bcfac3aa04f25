/*
 * Shows the comments on one content item in a paged list, with a bar below for writing a new one.
 * Deletions and changed reply counts, whether they come from a row or from the opened thread, are
 * edited into the loaded rows through the list's ref, while a new comment reloads the list. The
 * number of comments is kept outside the page and is set from each page read or asked for again
 * after a change.
 */
import { useCallback, useRef } from 'react';
import { StyleSheet, View, type ListRenderItemInfo } from 'react-native';
import type { PageProps } from '../../navigation/navigation.types';
import { discussPath, postComment, type DiscussRecord } from '../api';
import { DiscussBar } from '../DiscussBar';
import { DiscussItem } from '../DiscussItem';
import { discussDataToMadel, type DiscussModel } from '../discussModel';
import { readDiscussNum, setDiscussNum } from '../discussNum';
import { Toast } from '../LGWidget/Toast';
import { RefreshList, type RefreshListHandle } from '../RefreshList';
import { SPLITER } from '../SPLITER';
import { themeVars } from '../theme';
import { useDiscussInput } from '../useDiscussInput';
import { withdrawComment } from '../withdrawComment';

/** The comments on a content item; each opens the thread of its replies. */
export default function CMSDiscussPage({
  navigation,
  params,
}: PageProps<{ id?: string; title?: string; type: string }>) {
  const { id = '', title, type } = params;
  const list = useRef<RefreshListHandle<DiscussModel>>(null);
  const write = useDiscussInput();

  // Rows are read through the ref when a callback runs, not when it is made, so one that the
  // thread page holds still edits the current rows.
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<DiscussModel>) => {
      // Without a mounted list the whole call is skipped, `edit` included.
      const change = (edit: (rows: DiscussModel[]) => DiscussModel[]) =>
        list.current?.setDataSource(edit(list.current.getDataSource()));
      // Row and thread share this. `done` runs after the row is gone, which lets the thread react
      // to the deletion.
      const onDelete = (done?: (gone: true) => void) =>
        withdrawComment(id, item.id, () => {
          change((rows) => rows.filter((row) => row.id !== item.id));
          done?.(true);
          void readDiscussNum(id, type);
        });
      // Replaces the matching row by a copy and hands on the others as they are.
      const discussCountChanged = (discussCount: number) =>
        change((rows) => rows.map((row) => (row.id === item.id ? { ...row, discussCount } : row)));
      const open = (reply?: true) =>
        navigation.navigate('DiscussDetail', { item, onDelete, discussCountChanged, reply });
      // The handlers follow the spread so that they win over fields of the same name, and are
      // wrapped so that a press event isn't taken for `reply` or `done`.
      return (
        <>
          <DiscussItem {...item} onPress={() => open()} onReply={() => open(true)} onDelete={() => onDelete()} />
          {SPLITER()}
        </>
      );
    },
    [id, navigation, type],
  );

  const comment = () =>
    write({
      placeholder: '写评论',
      sendTitle: '发布',
      async send(content) {
        // A rejected post ends `send` here, so neither the success message nor the reload follows.
        await postComment(id, { content, parentId: null, floorId: null, type });
        void readDiscussNum(id, type);
        Toast.success('发布成功！', 1);
        list.current?.refresh();
      },
    });

  return (
    <View style={styles.page}>
      <RefreshList<DiscussModel>
        ref={list}
        getRequestParam={({ query: { pageNo, size } }) => ({
          url: discussPath(id),
          method: 'GET',
          query: { pageNo, type, size },
        })}
        getStandardData={(data) => {
          setDiscussNum(data.total);
          return data;
        }}
        dataToModel={(record: DiscussRecord) => discussDataToMadel(record, type)}
        renderItem={renderItem}
        nodataTitle="暂无评论"
        nodataImageSource={require('../../images/NoDataIcon/nodata_comment_icon.png')}
      />
      <DiscussBar item={{ id, title }} type={type} showSendDiscuss={comment} hideNum />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
