import { useCallback, useEffect, useState } from 'react';
import { ImManager, type ChatEntry } from '~/messaging/ImManager';
import { useReturn } from '~/navigation/PageContext';

/** The user's chats, the newest first; nothing until they are known. */
export function useChatList(): ChatEntry[] | undefined {
  const [chats, setChats] = useState<ChatEntry[]>();
  // The manager tells one page at a time, the one that asked last. So this is never taken back, but asked for again.
  const ask = useCallback(() => ImManager.setUpdateChatListFunc(setChats), []);
  useEffect(ask, [ask]);
  useReturn(ask);
  return chats;
}
