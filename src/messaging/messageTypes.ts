const names = [
  'GET_ALL_JOB',
  'START_JOB',
  'STOP_JOB',
  'REQUEST_JOB_OPER_HISTORY',
  'GET_ALL_ChatList',
  'GET_GROUP_USERS',
] as const;
type Name = (typeof names)[number];

export const messageTypes = Object.fromEntries(
  names.flatMap((name) => ['', '_SUCCESS', '_FAIL'].map((end) => [name + end, `@@message/${name}${end}`])),
) as Record<Name | `${Name}_SUCCESS` | `${Name}_FAIL`, string>;

/** What a frame of the messaging socket is about: its `cmd`. */
export const IM_BIND_CHANNEL = 92;
export const IM_HEART_BEAT = 99;
export const IM_SEND_MSG = 3;
export const IM_RECEIVE_MSG = 4;
export const IM_RECEIVE_LAST_MSG = 5;
export const IM_PUSH_MEG = 6;
export const IM_RECEIVE_MSG_ACK = 91;
/** Between two persons; a code for sending is always the one for receiving less 1. */
export const IM_RECEIVE_PERSON_MSG = 2;

export const CKEY_ALL_GROUP_LAST_MSG = 'ALL_GROUP_LAST_MSG';
