import { loadData } from '../store/actions';
import { store } from '../store/store';
import { getGroup, getGroupUsers, getUser, type ImUser } from './api';
import { textOf } from './chatRecords';
import type { ChatKind } from './frames';
import { IM_UPDATE_USER_INFO } from './imTypes';
import { paced } from './paced';

/** A chat in which much is written asks no more often than this. */
const shortest = 10_000;

/** Keeps the names and pictures of chats and of the people in them fresh, for one login. */
export class Avatars {
  private users: Record<string, ImUser> = {};
  private readonly refreshes = new Map<string, ReturnType<typeof paced>>();
  private ended = false;

  constructor(private readonly found: (cmd: ChatKind, id: string, chat: { name: string; avatar?: string }) => void) {}

  refresh(cmd: ChatKind, id: string): void {
    const key = `${cmd} ${id}`;
    const known = this.refreshes.get(key);
    const refresh = known ?? paced(() => void this.load(cmd, id).catch(() => {}), shortest);
    if (!known) this.refreshes.set(key, refresh);
    refresh.ask();
  }

  private async load(cmd: ChatKind, id: string): Promise<void> {
    const isGroup = cmd === 4;
    const [{ data: chat }, members] = await Promise.all([
      isGroup ? getGroup(id) : getUser(id),
      isGroup ? getGroupUsers(id) : undefined,
    ]);
    if (this.ended || !chat) return;
    const name = 'userName' in chat ? chat.userName : (chat.name ?? chat.groupName);
    this.found(cmd, id, { name: textOf(name), avatar: chat.avatar });
    // The store takes the map whole, so it holds everybody seen: the pictures of one chat outlive news of another.
    this.users = { ...this.users };
    for (const user of members?.data ?? [chat as ImUser]) this.users[user.id] = user;
    void store.dispatch(loadData(IM_UPDATE_USER_INFO, this.users));
  }

  end(): void {
    this.ended = true;
    for (const refresh of this.refreshes.values()) refresh.cancel();
  }
}
