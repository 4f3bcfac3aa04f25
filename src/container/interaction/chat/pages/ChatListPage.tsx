/*
 * Lists the chats from `useChatList` as rows with their latest text and an unread dot. It requests
 * nothing itself, and a tap hands the whole entry to `openChat`, which joins the chat and opens
 * its room.
 */
import { useCallback } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { RowList } from '~/component/lists/RowList';
import { EmptyListView } from '~/component/status/EmptyListView';
import { noData } from '~/component/status/noData';
import type { ChatEntry } from '~/messaging/ImManager';
import { usePageNavigation } from '~/navigation/PageContext';
import { PersonCell } from '../components/PersonCell';
import { openChat } from '../openChat';
import { useChatList } from '../useChatList';

/** The user's chats, the newest first. */
export default function ChatListPage() {
  const navigation = usePageNavigation();
  // Undefined until the chats are known. The empty view is held back until then, so nobody is told
  // there are no messages too early.
  const chats = useChatList();

  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<ChatEntry>) => (
      <PersonCell
        name={item.chatTitle}
        avatar={item.chatAvatar}
        text={item.content}
        dot={!!item.badge}
        onPress={() => openChat(navigation, item)}
      />
    ),
    [navigation],
  );
  return (
    <RowList
      data={chats}
      renderItem={renderItem}
      keyExtractor={({ id }) => id}
      ListEmptyComponent={
        chats && (
          <EmptyListView imageSource={noData.comments} title="暂无消息" subTitle="在通讯录中选择联系人，即可开始聊天" />
        )
      }
    />
  );
}
