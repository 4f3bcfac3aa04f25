/*
 * Drives the chat screens through the real store and the real `ImManager`, with only the edges
 * replaced: requests, the socket, cached images, toasts and navigation. A test scripts the server
 * through `answers`, feeds incoming frames to `ImManager.acceptMessage`, and reads outgoing ones
 * from `sent()`. Time is faked, so nothing that waits on a timer moves on until `pass` is called.
 * The store and `ImManager` outlive a test, which is why `beforeEach` logs out and connects
 * afresh, and why most tests write to a user of their own.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { Toast } from '~/component/LGWidget/Toast';
import { sessionSlices } from '~/container/mine/store';
import { mineTypes } from '~/container/mine/types';
import { request } from '~/core/request/request';
import { ImManager } from '~/messaging/ImManager';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import AddressBookPage from './pages/AddressBookPage';
import ChatListPage from './pages/ChatListPage';
import IMChatRoom from './pages/IMChatRoom';
import { chatSlices } from './store';
import { getTimeStr } from './timeStr';

jest.mock('~/core/request/request', () => ({ segment: String, request: jest.fn() }));
jest.mock('~/component/CachedImages', () => ({ CachedImage: 'CachedImage' }));

type Query = Record<string, unknown>;
/**
 * What the server says, by path and query. It is reset before each test, because `clearAllMocks`
 * forgets calls but would keep an implementation set by the test before.
 */
const answers = jest.fn<unknown, [path: string, query: Query]>();
const told = jest.spyOn(Toast, 'fail').mockImplementation(() => {});
jest.spyOn(Toast, 'loading').mockImplementation(() => {});

/**
 * The focus and blur listeners of the mounted pages. A test calls them by hand to act out the
 * return to a page, since this navigation never fires an event itself.
 */
const focus = new Set<() => void>();
const navigation = {
  push: jest.fn(),
  setParams: jest.fn(),
  isOpen: () => true,
  isFocused: () => true,
  addListener: (event: string, listener: () => void) => {
    if (event === 'focus' || event === 'blur') focus.add(listener);
    return () => focus.delete(listener);
  },
} as unknown as jest.Mocked<PageNavigation>;

const socket = { readyState: 1, send: jest.fn() };
const sent = () => socket.send.mock.calls.map(([text]) => JSON.parse(text));
/**
 * Moves the fake clock and lets promises settle on the way. The `act` around it applies the state
 * updates that follow before the next expectation looks at the screen.
 */
const pass = (time = 200) => act(() => jest.advanceTimersByTimeAsync(time));
const field = () => screen.getByLabelText('消息');
const tap = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * A message from u2 to the user unless `more` says otherwise; it is spread last, so `{ from: 'me'
 * }` turns it into one of the user's own.
 */
const frame = (msgId: string, content: string, more = {}) => ({
  cmd: 2,
  from: 'u2',
  to: 'me',
  msgId,
  content,
  time: Date.now(),
  fromUserName: '周启明',
  ...more,
});

const show = async (Page: ComponentType<any>, params: object = {}) => {
  const page = render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        <Page navigation={navigation} params={params} />
      </PageContext.Provider>
    </Provider>,
  );
  await pass();
  return page;
};
/**
 * Joins before rendering, in the same order as `openChat`.
 */
const openRoom = (id: string) => {
  ImManager.joinChatRoom(id, 2, '周启明');
  return show(IMChatRoom, { id, title: '周启明' });
};

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  answers.mockReset();
  jest.mocked(request).mockImplementation(async (path, { query }) => {
    // A path without a scripted answer gets an empty last page if it ends in `/list`, and an empty
    // object otherwise. An `Error` as the answer is thrown below, so a test makes a request fail
    // by returning one.
    const data = (await answers(path, query as Query)) ?? (path.endsWith('/list') ? { last: true, records: [] } : {});
    if (data instanceof Error) throw data;
    return { success: true, data } as never;
  });
  store.addAsyncReducer({ ...sessionSlices, ...chatSlices });
  ImManager.logout();
  focus.clear();
  await AsyncStorage.clear();
  await AsyncStorage.setItem('userId', 'me');
  void store.dispatch(loadData(mineTypes.GET_MY_MESSAGE_SUCCESS, { id: 'me', userName: '林晓雨' }));
  ImManager.setSocket(socket as unknown as WebSocket);
  ImManager.setConnect(true);
});
afterEach(async () => {
  await pass(1000); // the guard against quick taps opens again
  jest.useRealTimers();
});

// Noon on the third is the present. The rows at 00:00 pin the borders: midnight already belongs to
// the day it begins, so the second at 00:00 is still yesterday, while the first gets its full
// date. Times without a zone are read as local, so the labels hold in any time zone.
test.each([
  ['2020-03-03T09:05:07', '09:05'],
  ['2020-03-03T00:00:00', '00:00'],
  ['2020-03-02T23:10:00', '昨天 23:10'],
  ['2020-03-02T00:00:00', '昨天 00:00'],
  ['2020-03-01T08:00:00', '2020/03/01 08:00:00'],
])('on the third of March a message of %s is labelled %s', (time, label) => {
  jest.setSystemTime(new Date('2020-03-03T12:00:00'));
  expect(getTimeStr(new Date(time).getTime())).toBe(label);
});

describe('what is written', () => {
  test('stays when it could not be sent, and when the room is left', async () => {
    ImManager.setConnect(false);
    const { unmount } = await openRoom('u2');
    fireEvent.changeText(field(), '我马上到');
    tap('发送');
    expect(told.mock.calls).toEqual([['发送失败']]);
    unmount();
    await openRoom('u3');
    expect(field().props.value).toBe('');
    screen.unmount();
    await openRoom('u2');
    expect(field().props.value).toBe('我马上到');
  });

  test('is sent once, and goes when the server has it; what was typed since stays', async () => {
    await openRoom('u4');
    fireEvent.changeText(field(), '你好');
    tap('发送');
    // Longer than the 800 ms tap guard of `MessageInput`, so it must be the message still on its
    // way that stops the second tap.
    await pass(1000);
    tap('发送');
    fireEvent.changeText(field(), '你好，在吗');
    expect(sent()).toMatchObject([{ cmd: 1, to: 'u4', content: '你好' }]);
    // The server's answer names the `seq` of the frame it confirms, so it has to be read from what
    // was sent.
    act(() => ImManager.acceptMessage({ cmd: 91, ack: sent()[0].seq, ok: true, sendTime: Date.now() } as object));
    await pass();
    // Only the confirmed words leave the field: 你好，在吗 without 你好 is ，在吗.
    expect(field().props.value).toBe('，在吗');
    expect(screen.getByText('你好')).toBeTruthy();
    expect(screen.getByText('林晓雨')).toBeTruthy();
  });

  test('goes too when only the answer was lost: the chat shows the message after the next connection', async () => {
    const records = [frame('m1', '收到', { from: 'me' })]; // an earlier one of the same words
    answers.mockImplementation((path) => (path.endsWith('/list') ? { last: true, records: [...records] } : {}));
    await openRoom('u5');
    fireEvent.changeText(field(), '收到');
    tap('发送');
    await pass(5000);
    expect(told).toHaveBeenCalledWith('发送失败');
    // The first connection finds only m1, which was there before sending, so the text has to stay.
    // Then m2 arrives with the same words, and the second connection empties the field.
    for (const left of ['收到', '']) {
      ImManager.setConnect(true);
      await pass();
      expect(field().props.value).toBe(left);
      records.push(frame('m2', '收到', { from: 'me' }));
    }
  });

  test('is not sent again before the chat has told whether it arrived', async () => {
    const records = [frame('m1', '早上好')];
    let isReachable = true;
    answers.mockImplementation((path) => {
      if (!path.endsWith('/list')) return {};
      return isReachable ? { last: true, records: [...records] } : new Error('网络连接失败!');
    });
    await openRoom('u6');
    fireEvent.changeText(field(), '我到了');
    // Five seconds let the attempt before run out, so that the button can be pressed again. The
    // frames sent in all go 1, 2, 2: none while the chat can't be loaded, one more when it loads
    // without the message, none once m2 is in it.
    const sendAgain = async () => {
      await pass(5000);
      tap('发送');
      await pass();
    };
    tap('发送');
    isReachable = false;
    await sendAgain();
    expect(sent()).toHaveLength(1);
    isReachable = true;
    await sendAgain();
    expect(sent()).toHaveLength(2);
    records.push(frame('m2', '我到了', { from: 'me' }));
    await sendAgain();
    expect(sent()).toHaveLength(2);
    expect(field().props.value).toBe('');
    expect(screen.getAllByText('我到了')).toHaveLength(1);
    expect(told.mock.calls).toEqual([['发送失败'], ['发送失败'], ['发送失败']]);
  });
});

test('two quick taps open one chat, and its own room', async () => {
  ImManager.acceptMessage(frame('m1', '第一条'));
  ImManager.acceptMessage(frame('m2', '第二条', { from: 'u3', fromUserName: '陈一帆' }));
  await show(ChatListPage);
  tap(/周启明/);
  tap(/陈一帆/);
  // No time passes between the taps, so the second falls into the guard's interval and neither
  // joins a chat nor pushes a page.
  expect(navigation.push.mock.calls).toEqual([['IMChatRoom', { title: '周启明', id: 'u2', isGroup: false }]]);
  expect(ImManager.getChat()?.id).toBe('u2');
});

test('a room that was opened before its chat had a name is named once the server tells it', async () => {
  // Holds the open request's `resolve`, so that the name comes only after the room has been shown
  // without one.
  let tell = (_user: object) => {};
  answers.mockImplementation((path) =>
    path.endsWith('/getById') ? new Promise((resolve) => (tell = resolve)) : undefined,
  );
  ImManager.acceptMessage(frame('m1', '在吗', { fromUserName: undefined }));
  ImManager.joinChatRoom('u2', 2, '');
  await show(IMChatRoom, { id: 'u2', title: '' });
  expect(navigation.setParams).not.toHaveBeenCalled();
  await act(async () => tell({ id: 'u2', userName: '周启明' }));
  await pass();
  expect(navigation.setParams).toHaveBeenCalledWith({ title: '周启明' });
});

test('a room takes its chat back when it is shown again, and one that closes late leaves the next chat alone', async () => {
  const first = await openRoom('u2');
  fireEvent.changeText(field(), '在吗');
  tap('发送');
  // Copied while only the first room is mounted; the second adds its own listeners to the same
  // set.
  const return_ = [...focus];
  const second = await openRoom('u3');
  act(() => return_.forEach((listener) => listener()));
  expect(ImManager.getChat()?.id).toBe('u2');
  second.unmount();
  expect(ImManager.getChat()?.id).toBe('u2');
  // Lets the unanswered message run out. The first room must notice this although another chat was
  // opened in between, or its button would stay disabled.
  await pass(6000);
  expect(first.getByRole('button', { name: '发送' })).toBeEnabled();
  first.unmount();
  expect(ImManager.getChat()).toBeUndefined();
});

test('the address book loads each level when it is opened, and again after a failure', async () => {
  answers.mockReturnValueOnce(new Error('网络连接失败!'));
  await show(AddressBookPage);
  expect(told).toHaveBeenCalledWith('网络连接失败!');
  answers.mockImplementation((path, { isOrg, orgid }) => {
    if (!path.endsWith('AddressList')) return undefined;
    if (!isOrg) return [{ user: { id: 'u2', userName: '周启明', avatar: '/u2.jpg' } }];
    return [orgid ? { orgId: 'o2', orgName: '第一党支部' } : { orgId: 'o1', orgName: '机关党总支' }];
  });
  // Five taps, three requests: the retry loads the top, the next two taps load a level each, and
  // the last two close and reopen a branch that is already loaded.
  for (const name of [/点击重试/, '机关党总支', '第一党支部', '机关党总支', '机关党总支']) {
    tap(name);
    await pass();
  }
  expect(answers.mock.calls.slice(1).map(([, query]) => query)).toEqual([
    { isOrg: true },
    { isOrg: true, orgid: 'o1' },
    { isOrg: false, orgid: 'o2' },
  ]);
  tap('周启明');
  expect(ImManager.getChat()).toMatchObject({ id: 'u2', cmd: 2, chatTitle: '周启明', chatAvatar: '/u2.jpg' });
});
