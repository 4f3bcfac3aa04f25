import { uuid } from '../core/ciphers';
import { jsonRecord } from '../core/jsonRecord';
import {
  IM_BIND_CHANNEL,
  IM_HEART_BEAT,
  IM_SEND_MSG,
  type IM_RECEIVE_MSG,
  type IM_RECEIVE_PERSON_MSG,
} from './messageTypes';

/** 2 between two persons, 4 in a group. */
export type ChatKind = typeof IM_RECEIVE_PERSON_MSG | typeof IM_RECEIVE_MSG;

/** A message as it is delivered, and as the history lists it. */
export interface MessageFrame {
  cmd: ChatKind;
  from: string;
  /** In a group its id. */
  to: string;
  msgId: string;
  content: string;
  time: number;
  fromUserName?: string;
  fromAvatar?: string;
  toGroupName?: string;
  toAvatar?: string;
  userName?: string;
  fromName?: string;
  msgSeq?: unknown;
  showTime?: boolean;
}

export interface AckFrame {
  /** The `seq` of the message that was sent. */
  ack: string;
  seq?: string;
  ok: boolean;
  sendTime?: number;
  time?: number;
}

export interface NoticeFrame {
  id: string;
  topicCode: string;
  /** JSON text of what the page needs, at least `id`. */
  intro?: string;
  title?: string;
  content?: string;
  createdAt?: string | number;
}

export interface TextFrame {
  cmd: number;
  time: number | string;
  seq: string;
  from: string;
  to: string;
  content: string;
  msgType: 't';
}

/** What a notice is about; the phone counts by it where the server doesn't. */
export const itemOf = ({ id, intro }: { id?: string; intro?: unknown }): unknown =>
  jsonRecord(intro)?.id ?? `无具体id，消息id为${id}`;

const seconds = () => String(Math.floor(Date.now() / 1000));

/** Ties the connection to the login; the server finds the user by the token alone. */
export const bindChannel = (_userId: string, token: string) => ({
  cmd: IM_BIND_CHANNEL,
  time: Date.now(),
  seq: uuid(),
  token,
});

export const heartBeat = () => ({ cmd: IM_HEART_BEAT, time: seconds(), seq: uuid() });

export const sendMessage = (from: string, to: string, content: string): TextFrame => ({
  cmd: IM_SEND_MSG,
  time: seconds(),
  seq: uuid(),
  from,
  to,
  content,
  msgType: 't',
});

export const formatChatBody = (chat: Record<string, any>) => ({
  groupName: chat.groupName,
  key: chat.groupID,
  groupAvatar: chat.groupAvatar,
  latestUser: chat.latestUser,
  latestMessage: chat.latestMessage,
  latestTime: chat.latestTime,
  unReadMessageCount: chat.unReadMessageCount,
  isShow: chat.isShow,
  timestamp: chat.latestTime,
  msgSeq: chat.msgSeq,
  latestMessageID: chat.latestMessageID,
  userName: chat.userName,
});

export const formatMessageBody = (frame: MessageFrame) => ({
  msgId: frame.msgId,
  from: frame.from,
  fromName: frame.fromName,
  userName: frame.userName || frame.fromUserName,
  fromAvatar: frame.fromAvatar,
  msgTime: frame.time,
  msgContent: frame.content,
  msgSeq: frame.msgSeq,
  showTime: frame.showTime,
});
