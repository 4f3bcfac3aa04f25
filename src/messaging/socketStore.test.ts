/*
 * Checks the life of the messaging connection on a faked clock: when sockets are opened, replaced
 * and closed, what is sent over them, and where received frames go. `FakeSocket` takes the place
 * of the global `WebSocket` and notes each instance in `opened`, so tests can count the sockets
 * and play the server's part. Most tests start with `signIn`, open the newest socket by hand and
 * move the time with `pass`. The chat, push and card modules are mocked, and their recorded calls
 * show what the connection passed on.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppState, type AppStateStatus } from 'react-native';
import { getConfig, setConfig } from '../core/environment';
import { ServerVersion } from '../core/serverVersion';
import { ImManager } from './ImManager';
import { PushManager } from './PushManager';
import { SocketStore } from './socketStore';
import { TodoNoticeCard } from './TodoNoticeCard';

// Calls of `jest.mock` are hoisted above the imports, so `socketStore` already gets the mocks when
// it loads.
jest.mock('./ImManager', () => ({
  ImManager: { setSocket: jest.fn(), setConnect: jest.fn(), acceptMessage: jest.fn() },
}));
jest.mock('./PushManager', () => ({
  PushManager: { getBadgeCount: jest.fn(), updateMenuBadgeCount: jest.fn(), addNewUnread: jest.fn() },
}));
jest.mock('./TodoNoticeCard', () => ({ TodoNoticeCard: { showNotice: jest.fn() } }));

const opened: FakeSocket[] = [];
/**
 * `readyState` follows the WebSocket standard: 0 connecting, 1 open, 3 closed. No event comes by
 * itself; a test or the connection has to cause it.
 */
class FakeSocket {
  readyState = 0;
  sent: any[] = [];
  onopen?: (event: object) => void;
  onmessage?: (event: object) => void;
  onclose?: (event: object) => void;
  onerror?: (event: object) => void;
  constructor(readonly address: string) {
    opened.push(this);
  }
  send = (text: string) => void this.sent.push(JSON.parse(text));
  /** At the server, which on Android doesn't hear that a socket was closed before it was open. */
  isLive = false;
  /**
   * Works after `close` too, which lets a test open a socket that was given up while connecting.
   */
  open(): void {
    this.readyState = 1;
    this.isLive = true;
    this.onopen?.({});
  }
  close(): void {
    this.readyState = 3;
    this.isLive = false;
    this.onclose?.({});
  }
  /**
   * A string goes through as it is, so that a test can deliver broken JSON.
   */
  receive = (frame: unknown) => this.onmessage?.({ data: typeof frame === 'string' ? frame : JSON.stringify(frame) });
}

const listenToApp = jest.spyOn(AppState, 'addEventListener');
/**
 * Calls the listeners registered since the mocks were last cleared, even removed ones, since the
 * spy's record doesn't know of a removal.
 */
const becomes = (state: AppStateStatus) =>
  listenToApp.mock.calls.forEach(([event, listen]) => event === 'change' && listen(state));

const user = { id: 'u1', token: 'secret' };
/**
 * Even with 0 it lets pending promises settle, such as reads from storage.
 */
const pass = (time = 0) => jest.advanceTimersByTimeAsync(time);
const last = () => opened.at(-1)!;
/**
 * Connecting sockets count as well, so a second one is noticed before it opens.
 */
const live = () => opened.filter(({ readyState }) => readyState < 2);
const commands = (socket: FakeSocket) => socket.sent.map(({ cmd }) => cmd);
const isNew = jest.spyOn(ServerVersion, 'serverIsGreaterThanOrEqualTo');
let connection: SocketStore;

const signIn = async () => {
  await AsyncStorage.multiSet([
    ['userId', user.id],
    ['token', user.token],
  ]);
  connection._bindChannel(user);
  connection.init();
  await pass();
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Set anew each time, because `clearAllMocks` forgets calls but keeps return values, and one
  // test below sets false.
  isNew.mockReturnValue(true);
  opened.length = 0;
  globalThis.WebSocket = FakeSocket as never;
  setConfig({ ...getConfig(), im: 'ws://server.test/im' });
  connection = new SocketStore();
});
afterEach(() => {
  jest.clearAllTimers();
  jest.useRealTimers();
});

test('a fresh login ends with one socket, bound to the user by the token', async () => {
  await signIn();
  // `_bindChannel` and `init` each lead to a socket; the next check shows that only the later one
  // is left.
  expect(opened).toHaveLength(2);
  expect(live()).toEqual([last()]);
  last().open();
  expect(last().sent).toEqual([
    { cmd: 92, time: Date.now(), seq: expect.stringMatching(/^[\da-f-]{36}$/), token: 'secret' },
  ]);
  expect(ImManager.setConnect).toHaveBeenLastCalledWith(true);

  await pass(30_000);
  expect(last().sent[1]).toEqual({ cmd: 99, time: expect.stringMatching(/^\d{10}$/), seq: expect.any(String) });
});

test('a lost connection comes back within ten seconds, and so does one that never answers', async () => {
  await signIn();
  last().open();
  last().close();
  expect(ImManager.setConnect).toHaveBeenLastCalledWith(false);
  await pass(10_000);
  expect(opened).toHaveLength(3);
  // The third socket is never opened here, so it has to be given up and replaced by a fourth.
  await pass(30_000);
  expect(opened).toHaveLength(4);
  expect(live()).toHaveLength(1);
  last().open();
  await pass(60_000);
  expect(opened).toHaveLength(4);
});

test('a connection that was made anew counts what came meanwhile, the first one does not', async () => {
  const counted = () =>
    [PushManager.getBadgeCount, PushManager.updateMenuBadgeCount].map((count) => jest.mocked(count).mock.calls.length);
  await signIn();
  last().open();
  await pass();
  expect(counted()).toEqual([0, 0]);
  last().close();
  await pass(10_000);
  // The attempt alone counts nothing; the counting waits until the new socket is open.
  expect(counted()).toEqual([0, 0]);
  last().open();
  await pass();
  expect(counted()).toEqual([1, 1]);
});

test('the app that was away for longer than a heartbeat connects anew, whatever its socket says', async () => {
  const leave = async (time: number) => {
    becomes('background');
    jest.setSystemTime(Date.now() + time); // timers stand still meanwhile
    becomes('active');
    await pass();
  };
  await signIn();
  last().open();
  // 29 seconds away keep the socket and 31 replace it, which puts the limit around the heartbeat's
  // 30 seconds.
  await leave(29_000);
  expect(opened).toHaveLength(2);
  await leave(31_000);
  expect(live()).toEqual([opened[2]]);
  last().open();
  expect(commands(last())).toEqual([92]);
  connection.logout();
  await leave(31_000);
  expect(live()).toEqual([]);
});

test('a message without an answer shows that the socket is dead', async () => {
  await signIn();
  last().open();
  // The second argument of `setSocket` is the callback with which the chat manager asks for a new
  // connection.
  const [, renew] = jest.mocked(ImManager.setSocket).mock.lastCall!;
  renew!();
  expect(live()).toEqual([opened[2]]);
});

test('signing out and in three times leaves one socket, one heartbeat and one reconnect check', async () => {
  for (let round = 0; round < 3; round++) {
    await signIn();
    last().open();
    connection.logout();
    await pass(60_000);
  }
  expect(live()).toEqual([]);
  // Three rounds with two sockets each; a reconnection after a sign-out would make it more.
  expect(opened).toHaveLength(6);
  await signIn();
  expect(jest.getTimerCount()).toBe(2);
  last().open();
  await pass(60_000);
  // One heartbeat at 30 and one at 60 seconds. A timer left over from an earlier round would add
  // further 99s.
  expect(commands(last())).toEqual([92, 99, 99]);
});

test('a sign-out while the stored login is being read stands', async () => {
  connection.init();
  // Runs before the read from storage has settled, so the connection must notice the sign-out when
  // the answer comes.
  connection.logout();
  await pass(60_000);
  expect(opened).toEqual([]);
});

test('a stored login connects to a secure address too', async () => {
  setConfig({ ...getConfig(), im: 'wss://server.test/im' });
  await AsyncStorage.setItem('userId', user.id);
  connection.init();
  await pass();
  expect(live().map(({ address }) => address)).toEqual(['wss://server.test/im']);
});

test.each(['', 'https://server.test/im', 'server.test/im', 'ws://'])(
  'the address "%s" is no socket address and opens nothing',
  async (im) => {
    setConfig({ ...getConfig(), im });
    await signIn();
    await pass(60_000);
    expect(opened).toEqual([]);
    // Not even a reconnect check may stay behind, as it would go on trying an address that can't
    // work.
    expect(jest.getTimerCount()).toBe(0);
  },
);

test('nor does a reconnection once the customer has no messaging service any more', async () => {
  await signIn();
  last().open();
  // Changed before the socket closes, so the reconnection has to read the address again instead of
  // keeping the old one.
  setConfig({ ...getConfig(), im: '' });
  last().close();
  await pass(60_000);
  expect(opened).toHaveLength(2);
});

test('a socket that was replaced while it was still connecting closes once it is open', async () => {
  await signIn();
  // The first socket is already closed at this point and opens late; it must be closed once more
  // and never send its binding.
  opened.forEach((socket) => socket.open());
  expect(opened.map(({ isLive }) => isLive)).toEqual([false, true]);
  expect(opened[0]!.sent).toEqual([]);
});

describe('received frames', () => {
  beforeEach(async () => {
    await signIn();
    last().open();
  });
  const notice = { cmd: 6, id: 'n1', topicCode: 'TOPIC_CODE_XXKS', intro: '{"id":"e1"}' };

  test('all reach the chat manager, whatever becomes of them before; texts that are no frames do not', () => {
    jest.mocked(TodoNoticeCard.showNotice).mockImplementationOnce(() => {
      throw new Error('no card');
    });
    const shown = jest.spyOn(console, 'error').mockImplementation(() => {});
    const [replaced] = opened;
    // Comes from a socket that is no longer in use. It is ignored, which is why `notice` appears
    // only once among the accepted frames.
    replaced!.receive(notice);
    // '{' can't be parsed, while 'null' and '5' are valid JSON but no records. The notice follows
    // them and meets the card that throws.
    for (const text of ['{', 'null', '5', notice, { cmd: 5 }, { cmd: 2 }]) last().receive(text);
    expect(jest.mocked(ImManager.acceptMessage).mock.calls).toEqual([[notice], [{ cmd: 5 }], [{ cmd: 2 }]]);
    // The one error is that of the card; the unusable texts are dropped without a word.
    expect(shown).toHaveBeenCalledTimes(1);
    shown.mockRestore();
  });

  test('many notices at once are counted once, and once more at the end', async () => {
    // Fifty notices 10 ms apart take half a second. The first is counted at once and the rest
    // together later, which makes two counts, though each notice gets its card.
    for (let count = 0; count < 50; count++) {
      last().receive(notice);
      await pass(10);
    }
    await pass(5000);
    expect(TodoNoticeCard.showNotice).toHaveBeenCalledTimes(50);
    expect(PushManager.getBadgeCount).toHaveBeenCalledTimes(2);
    expect(PushManager.updateMenuBadgeCount).toHaveBeenCalledTimes(2);
    expect(PushManager.addNewUnread).not.toHaveBeenCalled();
  });

  test.each([
    ['the id of its item', notice, 'e1'],
    ['the whole record of a comment', { ...notice, topicCode: 'TOPIC_CODE_RS_DISCUSS' }, { id: 'e1' }],
    ['a text without one', { ...notice, intro: undefined }, '无具体id，消息id为n1'],
    ['a text when it is no record', { ...notice, intro: 'null' }, '无具体id，消息id为n1'],
  ])('below server 1.9.0 a notice counts with %s', (_what, frame, item) => {
    // With an older server the phone keeps the count itself, by topic and item. Where `intro`
    // holds no id, the text built from the notice's own id keeps such notices apart.
    isNew.mockReturnValue(false);
    last().receive(frame);
    expect(PushManager.addNewUnread).toHaveBeenCalledWith(frame.topicCode, item);
  });
});
