/*
 * Lists notices about the user's posts, each with the sender's picture and two lines of text, and
 * opens the post concerned on a tap. The records come in ready through news; nothing is loaded
 * here, and an empty array shows the empty view.
 */
import { useCallback } from 'react';
import { StyleSheet, View, type ImageSourcePropType, type ListRenderItemInfo } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { EmptyListView } from '~/component/status/EmptyListView';
import { noData } from '~/component/status/noData';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { newLikes, type ShareNoticeRecord } from '../shareNews';
import { CommentText } from './CommentItem';

/** Who wrote about the user's posts; a row opens the post. */
export function NoticeList({ news, standard }: { news: ShareNoticeRecord[]; standard: ImageSourcePropType }) {
  const navigation = usePageNavigation();
  // Kept the same between renders, so that a redraw of the parent does not hand the list a new row
  // function; it changes with the navigation or the standard picture.
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<ShareNoticeRecord>) => {
      // The names and the content go to two separate CommentText lines: user A answering B gives
      // "A回复B：" above and the comment below. A like shows a fixed sentence in place of its
      // content. A record without msg_id still navigates, with an empty id.
      const { userAvatar, userName, to_userName: toUserName, content, type, msg_id: id = '' } = item;
      return (
        <Touch style={styles.row} onPress={() => navigation.navigate('OneCircle', { id, fromNews: true })}>
          <CachedImage
            source={userAvatar ? { uri: getBaseConfig() + userAvatar } : standard}
            fallbackSource={standard}
            showPlaceholder={false}
            style={styles.picture}
          />
          <View style={styles.texts}>
            <CommentText userName={userName} toUserName={toUserName} />
            <CommentText content={type === newLikes ? '给你点了个赞' : content} />
          </View>
        </Touch>
      );
    },
    [navigation, standard],
  );
  // Keys are positions, since several notices may concern the same post and so share one msg_id.
  return (
    <SimpleFlatList
      data={news}
      renderItem={renderItem}
      keyExtractor={(_item, index) => String(index)}
      ListEmptyComponent={<EmptyListView imageSource={noData.comments} />}
      ListFooterComponent={null}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: themeVars.color_fill },
  row: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_line,
  },
  picture: { width: 44, height: 44, borderRadius: 4, overflow: 'hidden' },
  texts: { flex: 1, gap: 8, justifyContent: 'center' },
});
