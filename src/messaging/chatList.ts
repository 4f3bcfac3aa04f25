import { ownStorage } from '../core/ownStorage';
import { storage } from '../platform/storage';
import { textOf, type ChatEntry } from './chatRecords';

/** More of a message than this is not kept for its row in the list. */
const longest = 100;

/** Where a user's chats are kept. */
export const chatListKey = (userId: string): string => `IM_USER_CHAT_LIST_${userId}`;

/** The chats of one login. They stay on the phone after sign-out and come back when the same user signs in again. */
export class ChatList {
  private readonly entries = new Map<string, ChatEntry>();
  private key?: Promise<string | undefined>;
  private ended = false;

  constructor(private readonly changed: () => void) {}

  get = (id: string): ChatEntry | undefined => this.entries.get(id);

  /** Newest first. */
  sorted = (): ChatEntry[] => [...this.entries.values()].sort((one, other) => other.time - one.time);

  put(entry: ChatEntry): void {
    const content = textOf(entry.content).slice(0, longest);
    this.entries.set(entry.id, { ...entry, content, chatTitle: textOf(entry.chatTitle) });
    this.changed();
  }

  addChat(entry: ChatEntry): void {
    const known = this.entries.get(entry.id);
    if (!known || known.time <= entry.time) this.put(entry);
  }

  removeChatBadge(id: string): void {
    const known = this.entries.get(id);
    if (known?.badge) this.put({ ...known, badge: 0 });
  }

  /** Adds what earlier logins of this user left, once. Answers where this user's chats are kept, if that is known. */
  initChatList = (): Promise<string | undefined> =>
    (this.key ??= this.merge().catch(() => {
      this.key = undefined; // the next change tries again
      return undefined;
    }));

  private async merge(): Promise<string> {
    // "userId" and not the profile, which may still be on its way.
    const userId = await storage.getItem('userId');
    if (!userId || this.ended) throw new Error('Nobody is signed in');
    const key = chatListKey(userId);
    const stored = await ownStorage.getRecord<ChatEntry[]>(key);
    for (const entry of Array.isArray(stored) ? stored : []) {
      if (!entry?.id || !entry.chatTitle) continue;
      const known = this.entries.get(entry.id);
      // The same last message on both sides: read on one of them, it is read.
      const isRead = known?.time === entry.time && !known.badge;
      this.addChat(isRead ? { ...entry, badge: 0 } : entry);
    }
    return key;
  }

  /** An empty list is never written, and no list before the stored one has been merged into it. */
  async save(): Promise<void> {
    const key = await this.initChatList();
    if (key && this.entries.size) ownStorage.save(key, JSON.stringify(this.sorted()));
  }

  end(): void {
    this.ended = true;
  }
}
