/*
 * Draws one post as a row: avatar, name, text with topics, a shared link, pictures or film, place,
 * time, the answer panel and the comment box. Parts that the record lacks are left out. The
 * component changes no data itself: likes, answers and the aftermath of a deletion go to the
 * actions of the surrounding list, and the comment box gets the same actions. Server paths are
 * turned into full addresses here, before the image components see them.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { confirmDeletion } from '~/component/comments/withdrawComment';
import { getBaseConfig } from '~/core/environment';
import { getTime } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { linkColor } from '~/theme/linkColor';
import { themeText, themeVars } from '~/theme/theme';
import { closeActionPanels } from '../actionPanels';
import { deletePost, type ShareMessageRecord } from '../api';
import { isShareType } from '../shareLinkType';
import { topicName } from '../splitTopics';
import type { PostActions } from '../usePostActions';
import { ActionPanel } from './ActionPanel';
import { CommentBox } from './CommentBox';
import { ImageGrid } from './ImageGrid';
import { MessageText } from './MessageText';
import { ShareLinkCard } from './ShareLinkCard';

interface RedMessageItemProps {
  /**
   * The record object itself is handed to CommentBox, which remembers unfolded comments by its
   * identity; a copy made here would fold them again on each render.
   */
  item: ShareMessageRecord;
  /** Of the list that it stands in. */
  title?: string;
  /**
   * Passed on when a topic is opened, so that the topic page gets the same category as this list.
   */
  categoryCode?: string;
  actions: PostActions;
}

/**
 * Stands in for a post without an avatar and is also CachedImage's fallback.
 */
const headPicture = require('~/images/head_88x88.png');

/** A post of the share circle with everything that belongs to it. */
export function RedMessageItem({ item, title = '', categoryCode = '', actions }: RedMessageItemProps) {
  const navigation = usePageNavigation();
  // The first check matters: if both the post's userId and the user's id were missing, comparing
  // them alone would count the post as the user's own and offer deletion.
  const isOwn = useStoreState(({ myMes }) => !!item.userId && myMes?.id === item.userId);
  const { id, userName, userAvator, prevUserName, message, messageFileList, location } = item;
  // Avatars, thumbnails and originals are stored as paths. ImageGrid expects full addresses, so
  // both are joined with the server address below.
  const server = getBaseConfig();

  const openTopic = (topic: string) => {
    const topicId = topicName(topic);
    // Stays on the page when no topic name is left, when the list's title is the tapped topic, or
    // when the list has this one special title. For example, tapping "#A" in a list titled "#A"
    // does nothing, while the same tap in a list titled "#B" opens the topic page.
    if (!topicId || title === topic || title === '结对帮扶') return;
    navigation.navigate('RedCircleTopic', { categoryCode, topicId, title: topic, noTop: true });
  };
  return (
    <View style={styles.row}>
      <CachedImage
        source={userAvator ? { uri: server + userAvator } : headPicture}
        fallbackSource={headPicture}
        showPlaceholder={false}
        style={styles.avatar}
      />
      <View style={styles.content}>
        <Text style={styles.name}>
          {userName}
          {!!prevUserName && `回复${prevUserName}`}
        </Text>
        <MessageText message={message} onTopic={openTopic} />
        {isShareType(item.isShare) && (
          <ShareLinkCard
            type={item.isShare}
            articleData={{ title: item.shareTitle ?? '', source: item.shareSource ?? '', image: item.sharePhoto }}
          />
        )}
        {!!messageFileList?.length && (
          <ImageGrid
            images={messageFileList.map(({ thumbnail, origin, type, width, height }) => ({
              thumb: server + thumbnail,
              origin: server + origin,
              type,
              width,
              height,
            }))}
          />
        )}
        {!!location && <Text style={styles.fact}>{location}</Text>}
        <View style={styles.line}>
          <Text style={styles.fact}>{getTime(item.createdAt)}</Text>
          {isOwn && (
            <Touch
              onPress={() => {
                // Closes open panels before the question about deletion comes up.
                closeActionPanels(true);
                // Takes the request itself, then the step that tells the list which post is gone,
                // then the list's handler for a refusal. The post's id is all that the first two
                // need.
                confirmDeletion(
                  () => deletePost(id),
                  () => actions.onDeleted(id),
                  actions.onRefusal,
                );
              }}
            >
              <Text style={styles.delete}>删除</Text>
            </Touch>
          )}
          <View style={styles.space} />
          <ActionPanel
            like={item.like}
            onLike={() => actions.onLike(item)}
            onDiscuss={() => actions.onDiscuss({ placeholder: `评论: ${userName}`, parentId: '', messageId: id })}
          />
        </View>
        <CommentBox item={item} actions={actions} />
      </View>
    </View>
  );
}

/**
 * The empty view with flex 1 takes up the free room in the last line and so pushes the answer icon
 * to the right end, whether or not the delete button is there.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_line,
    backgroundColor: themeVars.color_fill,
  },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  content: { flex: 1, gap: themeVars.space_sm, marginLeft: themeVars.space_md },
  name: { ...themeText.title, fontWeight: 'bold' },
  fact: themeText.fact,
  line: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: themeVars.space_lg },
  delete: { ...themeText.fact, color: linkColor },
  space: { flex: 1 },
});
