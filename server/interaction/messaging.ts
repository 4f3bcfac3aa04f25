/*
 * Carries chat over two channels: HTTP routes read histories, members and groups, while web
 * sockets bind a login, take in messages and deliver them. Both work on the chats and people of
 * one customer's world, so a message passed over a socket can be read through the history routes
 * afterwards. A socket is accepted first and must then bind with a token; until that happens its
 * messages are acknowledged as not ok. The object made by createSockets also cuts sockets, turns
 * away new ones and pushes notices.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import type { ChatHistory, ImGroup, ImUser } from '../../src/messaging/api';
import { people, type Person } from '../core/people';
import { find, Refusal, type Call, type Routes } from '../core/routes';
import { userOf } from '../core/sessions';
import { customers, minute, type World } from '../core/world';
import { addNotice } from '../information/notices';
import { addMessage, chats, personalChat, type ChatGroup, type ChatMessage } from './chats';

/**
 * Gives a group to its members only and refuses others with 403; the routes for a group's history
 * and its users both depend on this test.
 */
const groupOf = (world: World, user: Person, id: string): ChatGroup => {
  const group = find(chats(world).groups, id, '群组');
  if (!group.members.includes(user.id)) throw new Refusal('没有权限', 403, 'Forbidden');
  return group;
};

/** The messages before one, the newest first asked for with -1; in the order of sending. */
function history({ world, query }: Call, chat: string) {
  const all = chats(world).messages.filter((message) => message.chat === chat);
  const before = query('msgId') || '-1';
  // The end is exclusive, so the message asked with is not repeated. An id that is not in this
  // chat gives -1 and is refused.
  const end = before === '-1' ? all.length : all.findIndex(({ msgId }) => msgId === before);
  if (end < 0) throw new Refusal('消息不存在');
  // An offset that is missing, zero or not a number means 50. With 120 messages the first request
  // gives indexes 70 to 119; asking before the oldest of these gives 20 to 69, and then 0 to 19
  // with last true.
  const start = Math.max(0, end - (Number(query('offset')) || 50));
  return { last: start === 0, records: all.slice(start, end) };
}

const shown = ({ id, userName, avatar }: Person) => ({ id, userName, avatar });

export function messaging({ get, post }: Routes): void {
  get<ChatHistory>('/api/im/list', (call) => history(call, groupOf(call.world, call.user, call.query('groupId')).id));

  get<ChatHistory>('/api/im/p2pMessage/list', (call) => {
    const friend = find(people(call.world).all, call.query('friendId'), '用户');
    return history(call, personalChat(call.user.id, friend.id));
  });

  get<ImUser[]>('/api/im/groupUser/:id', ({ world, user, param }) => {
    const { members } = groupOf(world, user, param('id'));
    return people(world)
      .all.filter(({ id }) => members.includes(id))
      .map(shown);
  });

  get<ImUser | ImGroup>('/api/im/getById', ({ world, query }) => {
    if (query('userId')) return shown(find(people(world).all, query('userId'), '用户'));
    const { id, name, avatar } = find(chats(world).groups, query('groupId'), '群组');
    return { id, name, groupName: name, avatar };
  });

  post('/api/io/im/p2p/add', ({ world, query }) => {
    find(people(world).all, query('friendId'), '用户');
  });

  post('/api/im/enterGroup/:id', ({ world, user, param }) => {
    const { members } = find(chats(world).groups, param('id'), '群组');
    // Entering twice must not list a user twice. The push changes the group's own list, which pass
    // consults when it delivers.
    if (!members.includes(user.id)) members.push(user.id);
  });
}

interface Bound {
  socket: WebSocket;
  cid: string;
  userId?: string;
}

/** As a notice shows its time. */
const now = () =>
  new Date(Date.now() - new Date().getTimezoneOffset() * minute).toISOString().slice(0, 16).replace('T', ' ');

/** The sockets of all customers. A socket belongs to nobody until it is bound with a login. */
export function createSockets(worldOf: (cid: string) => World) {
  const server = new WebSocketServer({ noServer: true });
  const open = new Set<Bound>();
  let refusing = false;
  let pushed = 0;

  const send = (to: Iterable<Bound>, frame: object) => {
    const text = JSON.stringify(frame);
    for (const { socket } of to) socket.send(text);
  };
  // Compares the customer as well as the user, because a user id counts only within its own world.
  // One user may have several sockets, and all that match are returned.
  const of = (cid: string, ...users: string[]) =>
    [...open].filter((bound) => bound.cid === cid && bound.userId && users.includes(bound.userId));

  function bind(bound: Bound, token: unknown): void {
    const world = worldOf(bound.cid);
    const user = userOf(world, String(token));
    // A token that belongs to nobody also clears an earlier binding, so the socket stays open but
    // gets nothing addressed to a user.
    bound.userId = user?.id;
    if (!user) return;
    const { groups, messages } = chats(world);
    const groupNews = groups
      .filter(({ members }) => members.includes(user.id))
      .map(({ id: groupId, name: groupName, avatar }) => {
        // Relies on messages being kept in the order of sending. For a group without messages
        // time, msgId and userName are undefined, and JSON leaves them out of the frame.
        const last = messages.findLast(({ chat }) => chat === groupId);
        return { groupId, groupName, avatar, time: last?.time, msgId: last?.msgId, userName: last?.fromUserName };
      });
    send([bound], { cmd: 5, groupNews });
  }

  /** Keeps a message, tells its sender, and delivers it: to a group also back to the sender, to a person not. */
  function pass(bound: Bound, frame: Record<string, unknown>): void {
    const world = worldOf(bound.cid);
    const sender = people(world).all.find(({ id }) => id === bound.userId);
    const { cmd, seq, content } = frame;
    const to = String(frame.to);
    const group = cmd === 3 ? chats(world).groups.find(({ id }) => id === to) : undefined;
    const known = group ? group.members.includes(sender?.id ?? '') : people(world).all.some(({ id }) => id === to);
    const ok = !!sender && known && typeof content === 'string' && !!content && typeof seq === 'string';
    const time = Date.now();
    // Acknowledged before the check for duplicates: a client that repeats a message after a lost
    // answer hears ok again, while the next line keeps it from being stored or delivered twice.
    // The client's seq becomes the msgId, which makes that check possible.
    send([bound], { cmd: 91, ack: seq, seq, ok, time, sendTime: time });
    if (!ok || chats(world).messages.some(({ msgId }) => msgId === seq)) return;
    const { id: from, userName: fromUserName, avatar: fromAvatar } = sender;
    // The key has to come from personalChat, as in the history route, or the message would not be
    // found there.
    const chat = group?.id ?? personalChat(from, to);
    const message: ChatMessage = { msgId: seq, chat, from, to, content, time, fromUserName, fromAvatar };
    addMessage(world, message);
    if (group) {
      send(of(bound.cid, ...group.members), { ...message, cmd: 4, toGroupName: group.name, toAvatar: group.avatar });
    } else send(of(bound.cid, to), { ...message, cmd: 2 });
  }

  function receive(bound: Bound, text: string): void {
    let frame: Record<string, unknown> | null;
    try {
      frame = JSON.parse(text);
    } catch {
      return;
    }
    // The text "null" is valid JSON and parses to null, hence the optional access. Frames with any
    // other cmd are ignored.
    if (frame?.cmd === 92) bind(bound, frame.token);
    else if (frame?.cmd === 1 || frame?.cmd === 3) pass(bound, frame);
  }

  return {
    accept(cid: string, request: IncomingMessage, stream: Duplex, head: Buffer): void {
      // The connection is not yet a web socket here, so the refusal is written as a plain HTTP
      // response on the raw stream.
      if (refusing) return void stream.end('HTTP/1.1 503 Service Unavailable\r\nConnection: close\r\n\r\n');
      return server.handleUpgrade(request, stream, head, (socket) => {
        const bound: Bound = { socket, cid };
        open.add(bound);
        socket.on('message', (data) => receive(bound, String(data)));
        socket.on('close', () => open.delete(bound));
        socket.on('error', () => open.delete(bound));
      });
    },
    /** Cuts everybody's sockets, or one user's. */
    drop(loginName?: string): void {
      for (const { socket, cid, userId } of open) {
        const user = people(worldOf(cid)).all.find(({ id }) => id === userId);
        // Without a login name all sockets go, unbound ones too. With a name an unbound socket
        // stays, since no person is found for it.
        if (!loginName || user?.loginName === loginName) socket.terminate();
      }
    },
    /** Lets no new ones in; those that are open stay. */
    refuse(value: boolean): void {
      refusing = value;
    },
    tell(cid: string, userIds: string[], frame: object): void {
      // The frame is spread last, so its own cmd, id or createdAt would replace these defaults.
      send(of(cid, ...userIds), { cmd: 6, id: `notice-${++pushed}`, createdAt: now(), ...frame });
    },
    /** Keeps a notice for the user and pushes it to the user's sockets; any other frame is only pushed. */
    push(loginName: string, frame: Record<string, unknown>): number {
      let count = 0;
      for (const { cid } of customers) {
        const world = worldOf(cid);
        const user = people(world).all.find((person) => person.loginName === loginName);
        if (!user) throw new Refusal('用户不存在', 400);
        const notice = { cmd: 6, id: `notice-${++pushed}`, createdAt: now(), ...frame };
        if (notice.cmd === 6) addNotice(world, user, notice);
        const sockets = of(cid, user.id);
        send(sockets, notice);
        count += sockets.length;
      }
      return count;
    },
  };
}
