import { useCallback, useEffect, useState } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { EmptyListView } from '../../../../component/EmptyListView';
import { RowList } from '../../../../component/RowList';
import { ImManager, type ChatEntry } from '../../../../messaging/ImManager';
import { usePageNavigation } from '../../../../navigation/PageContext';
import { PersonCell } from '../components/PersonCell';
import { openChat } from '../openChat';

/** The user's chats, the newest first. */
export default function ChatListPage() {
  const navigation = usePageNavigation();
  const [chats, setChats] = useState<ChatEntry[]>();
  // Not taken back when the page goes: by then another list may have taken its place.
  useEffect(() => ImManager.setUpdateChatListFunc(setChats), []);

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
      ListEmptyComponent={chats && <EmptyListView title="暂无消息" />}
    />
  );
}
