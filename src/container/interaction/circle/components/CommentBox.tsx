import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { confirmDeletion } from '../../../../component/comments/withdrawComment';
import { linkColor } from '../../../../theme/linkColor';
import { themeVars } from '../../../../theme/theme';
import { useStoreState } from '../../../../store/store';
import { closeActionPanels } from '../actionPanels';
import { deletePostComment, type ShareMessageRecord } from '../api';
import type { PostActions } from '../usePostActions';
import { CommentItem } from './CommentItem';
import { Divider } from './Divider';

/** So many comments show at first. */
const few = 5;

/** Posts whose comments are all shown; one that was loaded anew begins with the first few. */
const unfolded = new WeakSet<ShareMessageRecord>();

/** Who likes a post, and what was said about it. */
export function CommentBox({ item, actions }: { item: ShareMessageRecord; actions: PostActions }) {
  const me = useStoreState(({ myMes }) => myMes?.id);
  const [, redraw] = useState({});
  const likes = item.likeUserName ?? [];
  const comments = item.discussList ?? [];
  if (!likes.length && !comments.length) return null;
  const showsAll = unfolded.has(item);
  return (
    <View>
      <View style={styles.pointer} />
      <View style={styles.box}>
        {likes.length > 0 && (
          <Text style={styles.likes}>
            <Image source={require('../../../../images/comment/like.png')} style={styles.icon} /> {likes.join('，')}
          </Text>
        )}
        {likes.length > 0 && comments.length > 0 && <Divider style={styles.line} />}
        {(showsAll ? comments : comments.slice(0, few)).map(({ id, userId, content, userName, toUserName }) => (
          <CommentItem
            key={id}
            content={content}
            userName={userName}
            toUserName={toUserName}
            showDeleteButton={userId === me}
            onDelete={() =>
              confirmDeletion(
                () => deletePostComment(id),
                () => void actions.refreshItem(item.id),
              )
            }
            onPress={() => {
              closeActionPanels(true);
              if (userId !== me) {
                actions.onDiscuss({ placeholder: `回复：${userName}`, parentId: id, messageId: item.id });
              }
            }}
          />
        ))}
        {comments.length > few && (
          <Touch
            style={styles.more}
            onPress={() => {
              if (showsAll) unfolded.delete(item);
              else unfolded.add(item);
              redraw({});
            }}
          >
            <Text style={styles.moreText}>{showsAll ? '—收起评论' : '—查看更多评论'}</Text>
          </Touch>
        )}
      </View>
    </View>
  );
}

const grey = '#f3f3f5';
const styles = StyleSheet.create({
  pointer: {
    width: 10,
    height: 10,
    marginLeft: themeVars.space_lg,
    marginBottom: -5,
    transform: [{ rotate: '45deg' }],
    backgroundColor: grey,
  },
  box: { gap: 5, padding: themeVars.space_md, borderRadius: themeVars.radius_sm, backgroundColor: grey },
  likes: { fontSize: themeVars.font_size_base, lineHeight: 20, color: '#576b95' },
  icon: { width: 14, height: 14, tintColor: '#576b95' },
  line: { backgroundColor: '#e2e3e6' },
  more: { alignSelf: 'flex-start', minHeight: 28, justifyContent: 'center' },
  moreText: { fontSize: themeVars.font_size_caption_sm, color: linkColor },
});
