/*
 * Runs the chat client against a running server: one user writes through a plain `ws` client,
 * another reads through `socketStore` and `ImManager`. `beforeAll` signs both in, and the tests
 * share that login and the one open chat, so each looks only at texts with its own prefix. What
 * goes out through `writer` comes back in `open`, and `redraws` counts how often the list was
 * handed over.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { WebSocket as Client } from 'ws';
import { startServer } from '../../server/testing';
import { sessionSlices } from '../container/mine/store';
import { mineTypes } from '../container/mine/types';
import { getConfig, setConfig } from '../core/environment';
import type { LoginResult } from '../core/profile';
import { loadData, SAVE_TOKEN } from '../store/actions';
import { store } from '../store/store';
import { ImManager, type ImListData } from './ImManager';
import { socketStore } from './socketStore';

const group = 'chat-1';
let server: Awaited<ReturnType<typeof startServer>>;
let writer: Client;
let open: ImListData;
let redraws = 0;
const texts = (start: string) => open.records.map(({ content }) => content).filter((text) => text.startsWith(start));
const numbered = (start: string, count: number) => Array.from({ length: count }, (_, place) => `${start}${place}`);

/** Waits in real time until the assertion holds. */
async function until(assertion: () => void): Promise<void> {
  // Tries again every 10 ms, for about three seconds in all; the 302nd failure throws the
  // assertion's own error, which tells more than a timeout would.
  for (let tries = 0; ; tries++) {
    try {
      return assertion();
    } catch (error) {
      if (tries > 300) throw error;
      await sleep(10);
    }
  }
}

const post = async (path: string, body: object) => {
  const reply = await fetch(server.address + path, { method: 'POST', body: JSON.stringify(body) });
  return (await reply.json()).data as LoginResult;
};
const login = (loginName: string) => post('/dj/api/auth/login', { loginName, password: 'Pavona123', from: 'app' });
const write = (content: string) =>
  writer.send(JSON.stringify({ cmd: 3, seq: content, to: group, content, msgType: 't' }));

beforeAll(async () => {
  // Only the reconnect check and the heartbeat follow the test's clock; the network takes its real time.
  jest.useFakeTimers({
    doNotFake: ['setTimeout', 'setImmediate', 'nextTick', 'Date', 'queueMicrotask', 'performance'],
  });
  server = await startServer({ port: 0 });
  const im = `${server.address.replace('http', 'ws')}/dj/im`;
  setConfig({ ...getConfig(), server: `${server.address}/dj`, im });

  const { token } = await login('secretary');
  writer = new Client(im);
  await new Promise((resolve) => writer.once('open', resolve));
  writer.send(JSON.stringify({ cmd: 92, token }));

  const member = await login('member');
  // The slices are added before the profile is dispatched, since a reducer that isn't there yet
  // can't take it.
  store.addAsyncReducer(sessionSlices);
  void store.dispatch(loadData(SAVE_TOKEN, member.token));
  void store.dispatch(loadData(mineTypes.GET_MY_MESSAGE_SUCCESS, member));
  await AsyncStorage.multiSet([
    ['token', member.token],
    ['userId', member.id],
  ]);
  // Comes after the storage has been filled, because the login is read from there.
  socketStore.init();
  await until(() => expect(socketStore.socket?.readyState).toBe(1));
  ImManager.joinChatRoom(group, 4, '支部群');
  ImManager.setUpdateImListFunc((data) => {
    open = data;
    redraws++;
  });
  // Waits for the history, so that no test begins while the list is still loading.
  await until(() => expect(open.records).toHaveLength(10));
});
afterAll(async () => {
  socketStore.logout();
  ImManager.logout();
  writer.close();
  await server.stop();
  jest.useRealTimers();
});

test('after a minute without connections the open chat is complete, with nothing lost or doubled', async () => {
  await post('/dev/sockets', { action: 'refuse' });
  await post('/dev/sockets', { action: 'drop', loginName: 'member' });
  for (const [place, text] of numbered('outage ', 24).entries()) {
    write(text);
    // Places 0, 4, 8, 12, 16 and 20 each move the faked clock by ten seconds, a minute in all,
    // while the messages go out in real time.
    if (place % 4 === 0) jest.advanceTimersByTime(10_000);
    await sleep(20);
  }
  // Without this check, a connection that had never dropped would pass the test as well.
  expect(texts('outage')).toEqual([]);

  await post('/dev/sockets', { action: 'accept' });
  // Lets the next reconnect check fire, now that the server accepts connections again.
  jest.advanceTimersByTime(10_000);
  // Others go on writing while the connection is made and the chat is read again.
  for (const text of numbered('after ', 30)) {
    write(text);
    await sleep(2);
  }
  await until(() => expect(texts('after').at(-1)).toBe('after 29'));
  await ImManager.getImList();
  await until(() => expect(texts('outage')).toEqual(numbered('outage ', 24)));
  // Comparing the whole array fails on a gap, a double and a wrong order alike.
  expect(texts('after')).toEqual(numbered('after ', 30));
});

test('200 messages in one second all appear, in order, in a few redraws', async () => {
  redraws = 0;
  const sent = numbered('burst ', 200);
  for (const text of sent) {
    write(text);
    await sleep(4);
  }
  await until(() => expect(texts('burst')).toHaveLength(200));
  expect(texts('burst')).toEqual(sent);
  // Fewer than 25 redraws for 200 messages means more than eight messages to a redraw on average,
  // so drawing them one by one would fail here.
  expect(redraws).toBeLessThan(25);
});
