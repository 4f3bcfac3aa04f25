/*
 * Draws the box under a post with the names of those who like it and its comments, at first no
 * more than five. Tapping someone else's comment starts an answer through the actions handed down
 * by the list, while the user's own comments offer deletion. Whether a post is unfolded is kept in
 * a WeakSet outside the component, keyed by the record object, so it outlasts a row that the list
 * unmounts, and the component has to ask for its own redraw when that set changes.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { confirmDeletion } from '~/component/comments/withdrawComment';
import { IconFont } from '~/component/pictures/IconFont';
import { look } from '~/container/interaction/look';
import { rowsOf } from '~/core/request/getList';
import { untilRead } from '~/core/wait';
import { useStoreState } from '~/store/store';
import { linkColor } from '~/theme/linkColor';
import { themeText, themeVars } from '~/theme/theme';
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
  const comments = rowsOf(item.discussList);
  // Stands below the hooks, which must run in the same order on every render. Without likes and
  // comments not even the pointer is drawn.
  if (!likes.length && !comments.length) return null;
  const showsAll = unfolded.has(item);
  const refresh = () => actions.refreshItem(item.id);
  const askToRemove = (id: string) => {
    // Deletes first and reloads afterwards, so that the post is read again without the comment.
    // The promise ends after the reload step, not right after the deletion.
    const send = async () => {
      await deletePostComment(id);
      await untilRead(refresh());
    };
    // The middle callback is empty because send has already refreshed the post; the last one reads
    // the post again as well.
    confirmDeletion(send, () => {}, refresh);
  };
  return (
    <View>
      <View style={styles.pointer} />
      <View style={styles.box}>
        {likes.length > 0 && (
          <Text style={styles.likes}>
            <IconFont name="like" size={14} color={look.name} /> {likes.join('，')}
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
            onDelete={() => askToRemove(id)}
            onPress={() => {
              closeActionPanels(true);
              // A tap on one's own comment closes open panels and does nothing more. For
              // another's, parentId is that comment's id, whereas an answer to the post itself
              // sends an empty parentId.
              if (userId !== me) {
                actions.onDiscuss({ placeholder: `回复：${userName}`, parentId: id, messageId: item.id });
              }
            }}
          />
        ))}
        {comments.length > few && (
          <Touch
            tight
            style={styles.more}
            onPress={() => {
              if (showsAll) unfolded.delete(item);
              else unfolded.add(item);
              // Changing the WeakSet does not make React render, so a fresh object is set as state
              // to force it. With 7 comments, the first tap goes from 5 shown to 7, the next back
              // to 5; with exactly 5 there is no such button.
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

const styles = StyleSheet.create({
  pointer: {
    width: 10,
    height: 10,
    marginLeft: themeVars.space_lg,
    marginBottom: -5,
    transform: [{ rotate: '45deg' }],
    backgroundColor: look.answers,
  },
  box: { gap: 5, padding: themeVars.space_md, borderRadius: themeVars.radius_sm, backgroundColor: look.answers },
  likes: { ...themeText.body, lineHeight: 20, color: look.name },
  line: { backgroundColor: look.answersLine },
  // down to the foot of the box
  more: { alignSelf: 'flex-start', minHeight: 36, marginBottom: -themeVars.space_md, justifyContent: 'center' },
  moreText: { ...themeText.fact, color: linkColor },
});
