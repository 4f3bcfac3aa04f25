import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageProps } from '../../../navigation/navigation.types';
import { postComment } from '../../../service/comments/api';
import { DiscussBar } from '../../../component/comments/DiscussBar';
import type { DiscussModel } from '../../../service/comments/discussModel';
import { readDiscussNum } from '../../../service/comments/discussNum';
import { FloorList } from '../../../component/comments/FloorList';
import { Toast } from '../../../component/LGWidget/Toast';
import type { RefreshListHandle } from '../../../component/lists/RefreshList';
import { themeVars } from '../../../theme/theme';
import { useDiscussInput } from '../../../component/comments/useDiscussInput';

/** The comments on a content item; each opens the thread of its replies. */
export default function CMSDiscussPage({ params }: PageProps<'CMSDiscussPage'>) {
  const { id = '', title, type } = params;
  const list = useRef<RefreshListHandle<DiscussModel>>(null);
  const write = useDiscussInput(id);

  const comment = () =>
    write({
      placeholder: '写评论',
      sendTitle: '发布',
      async send(content) {
        await postComment(id, { content, parentId: null, floorId: null, type });
        void readDiscussNum(id, type);
        Toast.success('发布成功！', 1);
        list.current?.refresh();
      },
    });

  return (
    <View style={styles.page}>
      <FloorList
        list={list}
        id={id}
        type={type}
        floorPage="DiscussDetail"
        nodataTitle="暂无评论"
        nodataImageSource={require('../../../images/NoDataIcon/nodata_comment_icon.png')}
      />
      <DiscussBar item={{ id, title }} type={type} showSendDiscuss={comment} hideNum />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
