import { Toast } from '../component/LGWidget/Toast';
import { failureText } from '../core/request/failure';
import { request, segment, type ApiReply } from '../core/request/request';
import type { ChatKind, MessageFrame } from './frames';

declare module '~/core/changes' {
  interface Subjects {
    /** What the user was told of, and what of it he has read. */
    notice: true;
  }
}

// Addresses that pages fill in themselves: GID, MID, CPAGE, p1 and p2 stand for ids and a page number.
export const IM_USER_GROUPS = '/api/im/groups/';
export const IM_GROUP_USERS = '/api/im/groupUser/';
export const IM_GET_UNREAD_MSG = '/api/im/pageList?groupId=GID&msgId=MID&current=CPAGE&size=12';
export const IM_GET_GROUP_MSG = '/api/im/list?groupId=p1&msgId=p2&offset=11';

const get = <T>(path: string, query?: Record<string, unknown>) => request<T>(path, { method: 'GET', query });

/** A plain question whose failure is told in passing; the answer is then nothing. */
export async function imGet<T>(path: string): Promise<ApiReply<T> | undefined> {
  try {
    return await get<T>(path, {});
  } catch (error) {
    const text = failureText(error);
    if (text !== '登录过期，请重新登录') Toast.info(text, 1);
    return undefined;
  }
}

/** Joins this device with a user at the customer's server, or parts them, so that notices find the right phone. */
export const associateDevice = (
  body: { registrationId: string; type: 0 | 1; userId: string | undefined },
  token?: string,
) => request('/api/push/pushUser2reg/associated', { method: 'POST', body, timeout: 5000, token });

export const readNotice = (noticeId: string) =>
  request('/api/push/pushNotice/details', { method: 'GET', query: { noticeId }, changes: 'notice' });

export const readAllNotices = () =>
  request('/api/push/pushNotice/read', { method: 'POST', body: { all: 'yes' }, changes: 'notice' });

export interface ImUser {
  id: string;
  userName: string;
  avatar?: string;
}

export interface ChatHistory {
  /** There are no older messages. */
  last: boolean;
  records: Omit<MessageFrame, 'cmd'>[];
}
/** So many messages before the one named; -1 stands for the newest. */
export const getMessages = (cmd: ChatKind, id: string, msgId: string | -1, offset: number) =>
  cmd === 4
    ? get<ChatHistory>('/api/im/list', { groupId: id, msgId, offset })
    : get<ChatHistory>('/api/im/p2pMessage/list', { friendId: id, msgId, offset });

export const getGroupUsers = (groupId: string) => get<ImUser[]>(IM_GROUP_USERS + segment(groupId));
export interface ImGroup {
  id: string;
  name?: string;
  groupName?: string;
  avatar?: string;
}
export const getGroup = (groupId: string) => get<ImGroup>('/api/im/getById', { groupId });
export const getUser = (userId: string) => get<ImUser>('/api/im/getById', { userId });

/** Tells the server that two persons talk with each other. */
export const addPersonChat = (friendId: string) =>
  request('/api/io/im/p2p/add', { method: 'POST', query: { friendId } });
