import { callOnceInInterval } from '~/core/tapGuard';
import { ImManager, type ChatEntry } from '~/messaging/ImManager';
import type { PageNavigation } from '~/navigation/navigation.types';

type Chat = Pick<ChatEntry, 'id' | 'cmd' | 'chatTitle' | 'chatAvatar'>;

/** Opens a chat and its room, always both: two quick taps never put one chat's messages into the room of another. */
export const openChat = (navigation: PageNavigation, { id, cmd, chatTitle, chatAvatar }: Chat): void =>
  callOnceInInterval(() => {
    ImManager.joinChatRoom(id, cmd, chatTitle, chatAvatar);
    navigation.push('IMChatRoom', { title: chatTitle, id, isGroup: cmd === 4 });
  });
