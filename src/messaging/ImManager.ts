import { flag } from '~/core/request/fields';
import { uuid } from '../core/ciphers';
import { store } from '../store/store';
import { addPersonChat, getMessages, type ChatHistory } from './api';
import { Avatars } from './avatars';
import { ChatList } from './chatList';
import { chatIdOf, labelTimes, MessageList, toEntry, toRecord, type ChatEntry, type ImRecord } from './chatRecords';
import type { AckFrame, ChatKind, MessageFrame, TextFrame } from './frames';
import { IM_RECEIVE_MSG, IM_RECEIVE_MSG_ACK, IM_RECEIVE_PERSON_MSG } from './messageTypes';
import { paced } from './paced';

export type { ChatEntry, ImRecord } from './chatRecords';

export interface ImListData {
  /** The server has no older messages. */
  last: boolean;
  /** Oldest first. */
  records: ImRecord[];
}

/** The open chat and what is loaded of it. */
interface OpenChat {
  id: string;
  cmd: ChatKind;
  chatTitle: string;
  chatAvatar?: string;
  last: boolean;
  messages: MessageList;
  /** What came over the socket, in the order in which it came. */
  arrived: ImRecord[];
  baseTimestamp?: number;
  /** The reload that was asked for last, and the one that is shown. */
  asked: number;
  shown: number;
}

interface SentMessage {
  msgId: string;
  content: string;
  time: number;
  from: string;
  chat: OpenChat;
}

/** An acknowledgement that takes longer counts as a failure. It may still come: the message has then arrived. */
const patience = 5000;
/** Pages are told of a burst of messages in steps this long, so that they still scroll meanwhile. */
const redrawInterval = 100;
const isOpen = 1; // the ready state of a socket

/** All that belongs to one login. */
const create = () => ({
  socket: undefined as WebSocket | undefined,
  renewSocket: undefined as (() => void) | undefined,
  connect: false,
  chatList: new ChatList(() => {
    state.listChanged = true;
    redraw.ask();
  }),
  avatars: new Avatars(takeChat),
  chat: undefined as OpenChat | undefined,
  sendMessageBody: undefined as SentMessage | undefined,
  updateChatListFunc: undefined as ((list: ChatEntry[]) => void) | undefined,
  updateImListFunc: undefined as ((data: ImListData) => void) | undefined,
  sendMessageCallback: undefined as ((accepted: boolean) => void) | undefined,
  listChanged: false,
  chatChanged: false,
});

const redraw = paced(() => {
  if (state.chatChanged) updateImList();
  if (state.listChanged) updateChatList();
}, redrawInterval);

let state = create();

function updateChatList(): void {
  state.listChanged = false;
  state.updateChatListFunc?.(state.chatList.sorted());
  void state.chatList.save();
}

function updateImList(): void {
  state.chatChanged = false;
  const { chat, chatList, updateImListFunc } = state;
  if (chat?.messages.records.length) {
    const { id, cmd, chatTitle, chatAvatar, messages } = chat;
    const { content, time } = messages.records.at(-1)!;
    messages.records = labelTimes(messages.records, (chat.baseTimestamp ??= time));
    chatList.addChat({ id, cmd, chatTitle, chatAvatar, content, time, badge: 0 });
  }
  updateImListFunc?.({ last: !!chat?.last, records: [...(chat?.messages.records ?? [])] });
}

function changeChat(): void {
  state.chatChanged = true;
  redraw.ask();
}

/** The picture as the server has it now, and the name for a chat that none of its messages has named. */
function takeChat(cmd: ChatKind, id: string, { name, avatar: chatAvatar }: { name: string; avatar?: string }): void {
  const { chat, chatList } = state;
  if (chat?.id === id && chat.cmd === cmd) {
    Object.assign(chat, { chatAvatar, chatTitle: chat.chatTitle || name });
    changeChat();
  }
  const entry = chatList.get(id);
  if (entry?.cmd !== cmd || (entry.chatAvatar === chatAvatar && (entry.chatTitle || !name))) return;
  chatList.put({ ...entry, chatAvatar, chatTitle: entry.chatTitle || name });
}

function addIm(record: ImRecord): void {
  const { chat } = state;
  if (chat?.id !== record.id) return;
  chat.arrived.push(record);
  chat.messages.insertTail([record]);
  changeChat();
}

function toRecords({ id, cmd }: OpenChat, found: ChatHistory['records']): ImRecord[] {
  const list = found.map((message) => toRecord(id, { ...message, cmd }));
  return list.length && list[0]!.time > list.at(-1)!.time ? list.reverse() : list;
}

/**
 * Loads the newest messages afresh, or so many older ones, and answers whether they are shown. Never fails: the next
 * reconnection loads again.
 */
async function getImList(refresh = false, count = 50): Promise<boolean> {
  const { chat } = state;
  if (!chat) return false;
  const { messages, arrived } = chat;
  const turn = refresh ? ++chat.asked : chat.shown;
  const arrivedBefore = arrived.length;
  const anchor = refresh ? -1 : (messages.records[0]?.msgId ?? -1);
  const reply = await getMessages(chat.cmd, chat.id, anchor, count).catch(() => undefined);
  if (!reply || state.chat !== chat || turn < chat.shown) return false;
  // Without data a chat is empty; whether there is more than what is shown stays open, and can be asked again.
  const { last = refresh, records: found = [] }: Partial<ChatHistory> = reply.data ?? {};
  const records = toRecords(chat, found);
  if (refresh) {
    chat.shown = turn;
    chat.baseTimestamp = undefined;
    chat.messages = new MessageList();
    chat.messages.insertTail(records);
    chat.messages.insertTail(arrived.slice(arrivedBefore)); // written while the answer was on its way
  } else chat.messages.insertHead(records);
  chat.last = flag(last);
  updateImList();
  return true;
}

/** What the open chat has not told yet still reaches its entry in the list. */
function closeChat(): void {
  if (state.chatChanged) updateImList();
  state.chat = undefined;
}

function joinChatRoom(id: string, cmd: ChatKind, chatTitle: string, avatar?: string): void {
  closeChat();
  if (cmd === IM_RECEIVE_PERSON_MSG) addPersonChat(id).catch(() => {});
  state.avatars.refresh(cmd, id);
  const chatAvatar = avatar ?? state.chatList.get(id)?.chatAvatar;
  const messages = new MessageList();
  state.chat = { id, cmd, chatTitle, chatAvatar, last: false, messages, arrived: [], asked: 0, shown: 0 };
  state.chatList.removeChatBadge(id);
  changeChat();
  void getImList(true, 10);
}

function quitChatRoom(): void {
  if (state.chat) state.chatList.removeChatBadge(state.chat.id);
  closeChat();
  state.updateImListFunc = undefined;
  state.sendMessageCallback = undefined;
}

/** Tells the page how its message fared, unless another chat was opened meanwhile. */
function answer({ chat }: SentMessage, accepted: boolean): void {
  if (chat === state.chat) state.sendMessageCallback?.(accepted);
}

/** Answers whether the message has left: how it fares the page is told later. */
function sendMessage(content: string): boolean {
  const { socket, connect, chat } = state;
  if (!connect || !chat || socket?.readyState !== isOpen) {
    state.sendMessageCallback?.(false);
    return false;
  }
  const [seq, time, from] = [uuid(), Date.now(), store.getState().myMes.id ?? ''];
  const sent: SentMessage = { msgId: seq, content, time, from, chat };
  const frame: TextFrame = { cmd: chat.cmd - 1, time, seq, from, to: chat.id, content, msgType: 't' };
  state.sendMessageBody = sent;
  setTimeout(() => {
    if (state.sendMessageBody !== sent) return;
    answer(sent, false);
    if (state.socket === socket) state.renewSocket?.(); // it says that it is open, and is not
  }, patience);
  socket.send(JSON.stringify(frame));
  return true;
}

function acknowledge({ ack, seq, ok, sendTime, time }: AckFrame): void {
  const sent = state.sendMessageBody;
  if (!sent || ack !== sent.msgId || !flag(ok)) return;
  state.sendMessageBody = undefined;
  answer(sent, true);
  const { content, from, chat } = sent;
  // A group's server sends every message to all members, the sender included.
  if (chat.cmd === IM_RECEIVE_MSG) return;
  const message = { cmd: chat.cmd, msgId: seq ?? ack, content, time: sendTime ?? time ?? sent.time, from };
  addIm(toRecord(chat.id, message));
}

function receive(frame: MessageFrame): void {
  const id = chatIdOf(frame);
  state.avatars.refresh(frame.cmd, id);
  const isRead = state.chat?.id === id || frame.from === store.getState().myMes.id;
  const entry = toEntry(frame);
  const chatTitle = entry.chatTitle || state.chatList.get(id)?.chatTitle || '';
  state.chatList.addChat({ ...entry, chatTitle, badge: isRead ? 0 : 1 });
  addIm(toRecord(id, frame));
}

/** Holds the signed-in user's chats: the list of them, the messages of the one that is open, and what is being sent. */
export const ImManager = {
  logout(): void {
    if (state.listChanged) void state.chatList.save();
    state.chatList.end();
    state.avatars.end();
    redraw.cancel();
    state = create();
  },
  /** `renew` connects anew, for when the socket turns out to be dead. */
  setSocket(socket: WebSocket, renew?: () => void): void {
    state.socket = socket;
    state.renewSocket = renew;
  },
  setConnect(connect: boolean): void {
    state.connect = connect;
    if (connect) void getImList(true, 10);
  },
  /** Takes every frame that the socket receives. */
  acceptMessage(frame: { cmd?: unknown }): void {
    if (frame.cmd === IM_RECEIVE_MSG_ACK) acknowledge(frame as unknown as AckFrame);
    else if (frame.cmd === IM_RECEIVE_PERSON_MSG || frame.cmd === IM_RECEIVE_MSG) receive(frame as MessageFrame);
  },
  /** The chats, newest first, now and after each change. */
  setUpdateChatListFunc(update?: (list: ChatEntry[]) => void): void {
    state.updateChatListFunc = update;
    updateChatList();
  },
  joinChatRoom,
  quitChatRoom,
  /** The open chat, a new object each time one is opened: so a page sees whether it is still its own. */
  getChat: (): Pick<OpenChat, 'id' | 'cmd' | 'chatTitle' | 'chatAvatar'> | undefined => state.chat,
  /** The messages of the open chat, now and after each change. */
  setUpdateImListFunc(update?: (data: ImListData) => void): void {
    state.updateImListFunc = update;
    updateImList();
  },
  setSendMessageCallback(callback?: (accepted: boolean) => void): void {
    state.sendMessageCallback = callback;
  },
  sendMessage,
  getImList,
  /** Whether the open chat's newest messages are known. */
  isLoaded: (): boolean => !!state.chat?.shown,
  getLastImTime: (): number => state.chat?.messages.records.at(-1)?.time ?? 0,
  insertHeadImList(records: ImRecord[]): void {
    state.chat?.messages.insertHead(records);
    changeChat();
  },
  insertTailImList(records: ImRecord[]): void {
    state.chat?.messages.insertTail(records);
    changeChat();
  },
};
