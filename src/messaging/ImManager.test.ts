/*
 * Drives the shared ImManager from outside. Frames go in through acceptMessage, a fake socket
 * records what is sent, and mocked api functions answer for history, groups and users. Results
 * come back through the two callbacks that watch registers, which keep the latest chat list and
 * open chat in variables. Redraws are delayed, so tests advance the fake clock before they read
 * them. The manager, the store and the storage are shared between tests; before each one the user
 * is logged out, the storage emptied and "me" signed in again.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { sessionSlices } from '../container/mine/store';
import { mineTypes } from '../container/mine/types';
import { loadData } from '../store/actions';
import { store } from '../store/store';
import * as api from './api';
import type { ChatHistory } from './api';
import type { MessageFrame } from './frames';
import { ImManager, type ChatEntry, type ImListData } from './ImManager';
import { IM_UPDATE_USER_INFO } from './imTypes';

jest.mock('./api');
const server = jest.mocked(api);
const reply = <T>(data: T) => ({ success: true, data });
const minute = 60_000;
/**
 * The fixed offset keeps the instants the same in whatever time zone the tests run.
 */
const at = (time: string) => new Date(`2025-03-04T${time}:00+08:00`).getTime();

/**
 * By default a group message from u2 in g1. Many tests use tiny numbers as times, since only their
 * order matters there.
 */
const message = (msgId: string, time: number, more: Partial<MessageFrame> = {}): MessageFrame => ({
  cmd: 4,
  from: 'u2',
  to: 'g1',
  msgId,
  content: `text ${msgId}`,
  time,
  fromUserName: '周启明',
  toGroupName: '第一党支部',
  toAvatar: '/g1.jpg',
  ...more,
});
/**
 * Addressed to the signed-in user, so its chat is filed under the sender, u2, and not under the
 * recipient.
 */
const personal = (msgId: string, time: number) => message(msgId, time, { cmd: 2, to: 'me' });
const history = (records: MessageFrame[], last = false) => reply<ChatHistory>({ last, records });

/**
 * A readyState of 1 is an open WebSocket.
 */
const socket = { readyState: 1, send: jest.fn() };
const connect = (renew?: () => void) => {
  ImManager.setSocket(socket as unknown as WebSocket, renew);
  ImManager.setConnect(true);
};
/**
 * The async variant lets promises settle between timers, so even a pass of 0 brings mocked answers
 * through.
 */
const pass = (time = 0) => jest.advanceTimersByTimeAsync(time);

let chats: ChatEntry[];
let open: ImListData;
const watch = () => {
  ImManager.setUpdateChatListFunc((list) => (chats = list));
  ImManager.setUpdateImListFunc((data) => (open = data));
};
const shown = () => open.records.map(({ msgId }) => msgId);

store.addAsyncReducer(sessionSlices);
/**
 * The id goes into both the storage and the store. Switching users takes a logout first.
 */
const signIn = async (id: string) => {
  await AsyncStorage.setItem('userId', id);
  void store.dispatch(loadData(mineTypes.GET_MY_MESSAGE_SUCCESS, { id }));
};

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // clearAllMocks forgets calls but keeps implementations, so defaults that a test has replaced
  // must be set again here.
  server.addPersonChat.mockResolvedValue(reply(null));
  server.getMessages.mockResolvedValue(history([]));
  server.getGroup.mockResolvedValue(reply({ id: 'g', avatar: '/g1.jpg' }));
  server.getGroupUsers.mockResolvedValue(reply([{ id: 'u2', userName: '周启明', avatar: '/u2.jpg' }]));
  server.getUser.mockImplementation(async (id) => reply({ id, userName: '林晓雨', avatar: `/${id}.jpg` }));
  ImManager.logout();
  await AsyncStorage.clear();
  await signIn('me');
  watch();
  await pass();
});
afterEach(() => jest.useRealTimers());

test('the list holds each chat once, the newest first, and unread until it is opened', async () => {
  ImManager.acceptMessage(personal('m1', 10));
  ImManager.acceptMessage(message('m3', 30));
  ImManager.acceptMessage(message('m2', 20)); // late
  await pass(200);
  // Two messages came for g1, yet its badge is 1. The late m2 with time 20 does not replace the
  // text of m3 with time 30, and g1 stands above u2 because 30 is later than 10.
  expect(chats).toMatchObject([
    { id: 'g1', cmd: 4, chatTitle: '第一党支部', content: 'text m3', badge: 1 },
    { id: 'u2', cmd: 2, chatTitle: '周启明', content: 'text m1', badge: 1, chatAvatar: '/u2.jpg' },
  ]);
  ImManager.joinChatRoom('g1', 4, '第一党支部');
  ImManager.quitChatRoom();
  // It moves the preview on but leaves the chat read, although the room is already closed.
  ImManager.acceptMessage(message('m4', 40, { from: 'me' })); // an own one, sent just before leaving
  await pass(200);
  expect(chats[0]).toMatchObject({ id: 'g1', content: 'text m4', badge: 0 });
  // The first page asks from -1 for 10 messages; older pages ask from the oldest known message for
  // 50.
  expect(server.getMessages).toHaveBeenCalledWith(4, 'g1', -1, 10);
});

test('a chat that a message does not name has the name that the server knows, and keeps it', async () => {
  server.getGroup.mockResolvedValue(reply({ id: 'g1', name: '第一党支部' }));
  const nameless = { fromUserName: undefined, toGroupName: undefined };
  const titles = () => chats.map(({ id, chatTitle }) => [id, chatTitle]);
  // With no name in the frame, the title of a personal chat comes from getUser and that of a group
  // from getGroup.
  ImManager.acceptMessage({ ...personal('m1', 10), ...nameless });
  ImManager.acceptMessage(message('m2', 20, nameless));
  await pass(200);
  const named = [
    ['g1', '第一党支部'],
    ['u2', '林晓雨'],
  ];
  expect(titles()).toEqual(named);
  // Another nameless frame must not wipe the title found before.
  ImManager.acceptMessage(message('m3', 30, nameless));
  await pass(200);
  expect(titles()).toEqual(named);
});

test('the open chat shows its messages once and stays read; others go to their own chats', async () => {
  // The server lists the newest first here, while the open chat shows the oldest first.
  server.getMessages.mockResolvedValue(history([message('m2', 20), message('m1', 10)]));
  ImManager.joinChatRoom('g1', 4, '第一党支部');
  watch();
  await pass(200);
  // m3 comes twice and is shown once. m4 shares its time of 30 and still counts as a message of
  // its own. p1 belongs to u2, so it only marks that chat unread.
  for (const frame of [message('m3', 30), message('m3', 30), personal('p1', 31), message('m4', 30)]) {
    ImManager.acceptMessage(frame);
  }
  await pass(200);
  expect(shown()).toEqual(['m1', 'm2', 'm3', 'm4']);
  expect(chats.map(({ id, badge }) => [id, badge])).toEqual([
    ['u2', 1],
    ['g1', 0],
  ]);
  // The time 31 of p1 does not count, as it belongs to another chat.
  expect(ImManager.getLastImTime()).toBe(30);
});

test('time labels stand five minutes apart, reckoned from the newest message of the first load', async () => {
  const labels = () => open.records.filter(({ showTime }) => showTime).map(({ msgId }) => msgId);
  const times = ['10:00', '10:03', '10:06', '10:12'];
  server.getMessages.mockResolvedValueOnce(history(times.map((time) => message(time, at(time)))));
  ImManager.joinChatRoom('g1', 4, '第一党支部');
  watch();
  await pass(200);
  // Going back from 10:12, the message at 10:06 is six minutes away and gets a label, 10:03 is
  // only three from that one and gets none, and 10:00 is six away again.
  expect(labels()).toEqual(['10:00', '10:06', '10:12']);

  for (const time of ['10:16', '10:18']) ImManager.acceptMessage(message(time, at(time)));
  server.getMessages.mockResolvedValueOnce(history([message('9:56', at('10:00') - 4 * minute)], true));
  await ImManager.getImList();
  await pass(200);
  // 10:16 is four minutes after the label at 10:12, 10:18 six. The older 9:56 is four before
  // 10:00. Labels already given stay where they were.
  expect(labels()).toEqual(['10:00', '10:06', '10:12', '10:18']);
  expect(open.last).toBe(true);
  expect(server.getMessages).toHaveBeenLastCalledWith(4, 'g1', '10:00', 50);
});

describe('answers that come late', () => {
  // Queues one history answer that stays open until the returned function is called with its
  // records. It has to be called before the step that asks, since it serves the next request.
  const later = () => {
    let answer!: (records: MessageFrame[]) => Promise<void>;
    const waiting = new Promise<ReturnType<typeof history>>((resolve) => {
      answer = async (records) => {
        resolve(history(records));
        await pass(200);
      };
    });
    server.getMessages.mockReturnValueOnce(waiting);
    return answer;
  };

  test('for a chat that was left change nothing', async () => {
    const first = later();
    ImManager.joinChatRoom('g1', 4, '第一党支部');
    ImManager.quitChatRoom();
    ImManager.joinChatRoom('u2', 2, '周启明');
    watch();
    // Belongs to g1, which has been left; u2 is open by now and must stay empty.
    await first([message('m1', 10)]);
    expect(open.records).toEqual([]);
    expect(chats).toEqual([]);
  });

  test('lose no message that arrived meanwhile, and no older page breaks into a newer load', async () => {
    server.getMessages.mockResolvedValueOnce(history([message('m5', 50), message('m6', 60)]));
    ImManager.joinChatRoom('g1', 4, '第一党支部');
    watch();
    await pass(200);
    // The request for an older page stays open during both reloads and is answered last.
    const page = later();
    void ImManager.getImList();
    const reload = later();
    connect();
    // Arrives during the reload and is also part of its answer, so it must appear once.
    ImManager.acceptMessage(message('m9', 90));
    await reload([message('m8', 80), message('m9', 90)]);
    const again = later();
    connect();
    // Missing from the answer that follows, so it has to be kept from what arrived meanwhile.
    ImManager.acceptMessage(message('m10', 100));
    await again([message('m8', 80), message('m9', 90)]);
    await page([message('m4', 40)]);
    // The reloads replaced m5 and m6, and m4 would have continued that former list, so it is
    // dropped.
    expect(shown()).toEqual(['m8', 'm9', 'm10']);
  });
});

describe('sending', () => {
  const answered = jest.fn();
  const lastSent = () => JSON.parse(socket.send.mock.lastCall![0]);
  // The callback is registered after joining, as an answer is meant for the page of the chat that
  // is open.
  const join = (id: string, cmd: 2 | 4) => {
    ImManager.joinChatRoom(id, cmd, '周启明');
    watch();
    ImManager.setSendMessageCallback(answered);
  };

  test('fails at once without a connection, and without an answer after five seconds: then the socket is dead', async () => {
    const renew = jest.fn();
    join('u2', 2);
    // Reported synchronously: no time passes before the expectation.
    ImManager.sendMessage('你好');
    expect(answered.mock.calls).toEqual([[false]]);
    connect(renew);
    ImManager.sendMessage('你好');
    // One millisecond short of the limit, so the next step pins it to exactly 5000.
    await pass(4999);
    expect(answered).toHaveBeenCalledTimes(1);
    await pass(1);
    expect(answered.mock.calls).toEqual([[false], [false]]);
    expect(renew).toHaveBeenCalledTimes(1);
  });

  test('has worked when the answer comes after all, also after the message itself', async () => {
    join('u2', 2);
    connect();
    ImManager.sendMessage('你好');
    await pass(5000);
    const { seq } = lastSent();
    // The reload already brings the sent message, with its seq as msgId. The acknowledgement that
    // follows must turn the failure into a success without adding the message twice.
    server.getMessages.mockResolvedValueOnce(history([personal('m1', 10), { ...personal(seq, 20), from: 'me' }]));
    connect();
    await pass(200);
    ImManager.acceptMessage({ cmd: 91, ack: seq, seq, ok: true, time: 20 } as object);
    await pass(200);
    expect(answered.mock.calls).toEqual([[false], [true]]);
    expect(shown()).toEqual(['m1', seq]);
  });

  test('to a person shows the message with its acknowledgement, to a group when it comes back', async () => {
    join('u2', 2);
    connect();
    // Never acknowledged, yet its time-out reports nothing: after the second message only that
    // one's result reaches the callback.
    ImManager.sendMessage('不会有回音');
    ImManager.sendMessage('你好');
    const { seq, ...frame } = lastSent();
    expect(frame).toEqual({ cmd: 1, time: Date.now(), from: 'me', to: 'u2', content: '你好', msgType: 't' });
    // An acknowledgement for an unknown seq must leave the waiting message alone.
    ImManager.acceptMessage({ cmd: 91, ack: 'another', ok: true } as object);
    // The shown message takes its msgId from seq and its time from sendTime, here server-1 and 70.
    ImManager.acceptMessage({ cmd: 91, ack: seq, seq: 'server-1', ok: true, sendTime: 70 } as object);
    await pass(5000);
    expect(answered.mock.calls).toEqual([[true]]);
    expect(open.records).toMatchObject([{ id: 'u2', msgId: 'server-1', content: '你好', time: 70, from: 'me' }]);

    join('g1', 4);
    ImManager.sendMessage('大家好');
    expect(lastSent()).toMatchObject({ cmd: 3, to: 'g1' });
    // Confirms the sending only. A group message is shown when it comes back as a frame; adding it
    // here as well would risk showing it twice.
    ImManager.acceptMessage({ cmd: 91, ack: lastSent().seq, ok: true, time: 80 } as object);
    await pass(200);
    expect(open.records).toEqual([]);
  });

  test('is not answered to the page of another chat', async () => {
    join('u2', 2);
    connect();
    ImManager.sendMessage('你好');
    // Changes the chat while the answer is pending; neither the late success nor the time-out may
    // reach the new page.
    join('u3', 2);
    ImManager.acceptMessage({ cmd: 91, ack: lastSent().seq, ok: true } as object);
    await pass(5000);
    expect(answered).not.toHaveBeenCalled();
    expect(open.records).toEqual([]);
  });
});

test("each user's chats outlive a sign-out, and what came before any page asked for them", async () => {
  ImManager.acceptMessage(message('m1', 10));
  await pass(200);
  ImManager.logout();
  await signIn('other');
  watch();
  await pass(200);
  expect(chats).toEqual([]);
  ImManager.logout();
  await signIn('me');
  // Comes before watch is called for this sign-in, and has to be merged with the stored chat g1
  // instead of replacing it.
  ImManager.acceptMessage(personal('p1', 20));
  await pass(200);
  watch();
  await pass(200);
  expect(chats.map(({ id }) => id)).toEqual(['u2', 'g1']);
  // Lists are stored under the user's id, and the other user, who had no chats, leaves no key.
  expect([...(await AsyncStorage.getAllKeys())].sort()).toEqual([
    'IM_USER_CHAT_LIST_me',
    'IM_USER_CHAT_LIST_me@cid',
    'userId',
  ]);
});

test('whatever a message or a stored chat holds is shown as text', async () => {
  // The cast puts an object where the types promise text, as stored or received data could.
  const odd = { a: 1 } as unknown as string;
  const long = 'x'.repeat(5000);
  await AsyncStorage.setItem(
    'IM_USER_CHAT_LIST_me',
    JSON.stringify([{ id: 'u9', cmd: 2, chatTitle: '李明', content: odd, time: 5 }]),
  );
  // Makes the manager read the stored list, which was written after the sign-in.
  ImManager.logout();
  watch();
  await pass(200);
  ImManager.joinChatRoom('g1', 4, '第一党支部');
  watch();
  ImManager.acceptMessage(message('m1', 10, { content: odd, fromUserName: odd }));
  ImManager.acceptMessage(message('p1', 20, { cmd: 2, content: long }));
  await pass(200);
  expect(open.records[0]).toMatchObject({ content: '{"a":1}', fromName: '{"a":1}' });
  // The 5000 characters must arrive in the chat list shortened, to fewer than 200; objects appear
  // as their JSON.
  expect(chats.map(({ id, content }) => [id, content.slice(0, 9), content.length < 200])).toEqual([
    ['u2', 'xxxxxxxxx', true],
    ['g1', '{"a":1}', true],
    ['u9', '{"a":1}', true],
  ]);
});

test('a page of history without data ends nothing', async () => {
  server.getMessages.mockResolvedValueOnce(history([message('m2', 20)]));
  ImManager.joinChatRoom('g1', 4, '第一党支部');
  watch();
  await pass(200);
  // A success without data is no last page: the shown messages stay and older ones can still be
  // asked for.
  server.getMessages.mockResolvedValueOnce(reply(null) as never);
  await ImManager.getImList();
  await pass(200);
  expect(open.last).toBe(false);
  expect(shown()).toEqual(['m2']);
});

test('a burst of messages is a few redraws and a few questions for pictures', async () => {
  ImManager.joinChatRoom('g1', 4, '第一党支部');
  await pass(200);
  const redraws = jest.fn();
  ImManager.setUpdateImListFunc(redraws);
  server.getGroup.mockClear();
  // 200 messages at 5 ms each take one second. The limit of 13 redraws leaves room for roughly one
  // in 85 ms, and the last must still hold all messages.
  for (let count = 0; count < 200; count++) {
    ImManager.acceptMessage(message(`m${count}`, 1000 + count));
    await pass(5);
  }
  await pass(100);
  expect(redraws.mock.calls.length).toBeLessThanOrEqual(13);
  expect(redraws.mock.lastCall[0].records).toHaveLength(200);
  // Long enough for postponed lookups to be counted too.
  await pass(20_000);
  expect(server.getGroup.mock.calls.length).toBeLessThanOrEqual(2);
});

test('pictures of one chat stay known when another is heard of', async () => {
  const seen = jest.spyOn(store, 'dispatch');
  ImManager.acceptMessage(message('m1', 10));
  await pass(200);
  ImManager.acceptMessage(personal('p1', 20));
  ImManager.acceptMessage(message('p2', 20, { cmd: 2, from: 'u3' }));
  await pass(200);
  const { type, data } = seen.mock.lastCall![0] as unknown as { type: string; data: object };
  expect(type).toBe(IM_UPDATE_USER_INFO);
  // The last dispatch must carry u2 along with u3, so that storing it loses no picture already
  // known.
  expect(Object.keys(data)).toEqual(['u2', 'u3']);
  // Clearing mocks between tests would not take the spy off the shared store.
  seen.mockRestore();
});
