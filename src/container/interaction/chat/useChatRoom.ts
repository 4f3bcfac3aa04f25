import { useCallback, useEffect, useRef, useState } from 'react';
import { ImManager, type ImListData } from '~/messaging/ImManager';
import { usePageNavigation, useReturn } from '~/navigation/PageContext';
import { useWriting } from './useWriting';

export interface ChatRoomParams {
  title?: string;
  /** Of the group or the other person. */
  id?: string;
  isGroup?: boolean;
}

/** The chat that whoever opened the room has joined: its messages, and what is being written into it. */
export function useChatRoom({ title = '', id, isGroup }: ChatRoomParams) {
  const navigation = usePageNavigation();
  const [chatData, setChatData] = useState<ImListData>({ last: false, records: [] });
  const [refreshing, setRefreshing] = useState(false);
  const [joined] = useState(() => ImManager.getChat());
  const chat = useRef(!id || joined?.id === id ? joined : undefined);
  const writing = useWriting(id ?? joined?.id ?? '');
  const { answer, look, resume } = writing;

  const enter = useCallback(() => {
    // Another room may have stood above this one, or the browser has loaded the page anew.
    if (!chat.current || chat.current !== ImManager.getChat()) {
      if (id) chat.current ??= { id, cmd: isGroup ? 4 : 2, chatTitle: title };
      const own = chat.current;
      if (own) ImManager.joinChatRoom(own.id, own.cmd, own.chatTitle, own.chatAvatar);
      chat.current = ImManager.getChat();
      resume();
    }
    ImManager.setUpdateImListFunc((data) => {
      setChatData(data);
      look(data.records);
      const named = ImManager.getChat()?.chatTitle;
      if (!title && named) navigation.setParams({ title: named }); // opened before its name had come
    });
    ImManager.setSendMessageCallback(answer);
  }, [answer, look, resume, navigation, id, isGroup, title]);

  useEffect(enter, [enter]);
  useReturn(enter);
  useEffect(
    () => () => {
      // By now the next room may be open already.
      if (chat.current && chat.current === ImManager.getChat()) ImManager.quitChatRoom();
    },
    [],
  );

  const { last } = chatData;
  const pulling = useRef(false);
  const pull = useCallback(async () => {
    if (pulling.current || last) return;
    pulling.current = true;
    setRefreshing(true);
    try {
      await ImManager.getImList();
    } finally {
      pulling.current = false;
      setRefreshing(false);
    }
  }, [last]);
  return { ...chatData, refreshing, pull, writing };
}
