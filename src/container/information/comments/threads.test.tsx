/*
 * Tests the comment pages through what a user sees and presses, with `request` replaced by a mock
 * that answers from `rows`. Each test opens a page with `open`, acts through `tap` and `write`,
 * and then checks the screen, the bodies in `sent()` or the calls to the navigation. Time stands
 * on fake timers, so work that waits needs `pass` to go on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Alert, DeviceEventEmitter, type AlertButton } from 'react-native';
import { Provider } from 'react-redux';
import type { FloorParams } from '~/component/comments/Floor';
import { WindowLayers } from '~/component/LGWidget/Window';
import { sessionSlices } from '~/container/mine/store';
import { request } from '~/core/request/request';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import type { RouteName, Routes } from '~/navigation/routes';
import type { DiscussRecord } from '~/service/comments/api';
import { discussDataToMadel as commonModel } from '~/service/comments/discussModel';
import { discussSlices } from '~/service/comments/discussNum';
import { store } from '~/store/store';
import { discussDataToMadel } from './discussModel';
import CommentDetails from './pages/CommentDetails';
import CommentList from './pages/CommentList';
import DiscussDetail from './pages/DiscussDetail';

store.addAsyncReducer({ ...discussSlices, ...sessionSlices });

// `segment` really encodes, so the id `a/1` has to appear as `a%2F1` in a requested path.
jest.mock('~/core/request/request', () => ({ request: jest.fn(), segment: encodeURIComponent }));
jest.mock('~/component/CachedImages', () => ({ CachedImage: 'CachedImage' }));

const asked = jest.mocked(request);
const navigation = {
  state: { key: 'floor' },
  navigate: jest.fn(),
  goBack: jest.fn(),
  isFocused: () => true,
  addListener: () => () => {},
} as unknown as jest.Mocked<PageNavigation<any>>;
const record = (id: string, more: Partial<DiscussRecord> = {}): DiscussRecord => ({
  id,
  contentId: 'a/1',
  userName: `作者${id}`,
  content: `内容${id}`,
  discussedAt: Date.now(),
  ...more,
});
/**
 * The mock reads both variables at each request, so a test can change the answer midway.
 */
let rows: DiscussRecord[];
let refusal: Error | undefined;

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * `place` picks among equal texts in the order they are drawn. Passing 0 ms lets the promises
 * begun by the press settle.
 */
const tap = async (text: string, place = 0) => {
  fireEvent.press(screen.getAllByText(text)[place]!);
  await pass(0);
};
const write = async (text: string, button: string) => {
  fireEvent.changeText(screen.getByPlaceholderText(/写评论|回复/), text);
  await tap(button);
};
/**
 * The popup takes a hidden keyboard as being left, so the event stands in for the user's closing
 * it.
 */
const leavePopup = () => act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
/**
 * Refused posts are listed too, since the mock records a call before it throws.
 */
const sent = () => asked.mock.calls.filter(([, { method }]) => method === 'POST').map(([, { body }]) => body);
async function open<Name extends RouteName>(Page: ComponentType<PageProps<Name>>, params: Routes[Name]) {
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        <Page navigation={navigation as any} params={params} />
      </PageContext.Provider>
      <WindowLayers />
    </Provider>,
  );
  await pass(1500);
}

beforeEach(() => {
  // The time has no zone and is therefore local, which keeps the expected clock times true
  // wherever the tests run.
  jest.useFakeTimers({ now: new Date('2026-05-20T12:00:00') });
  jest.clearAllMocks();
  refusal = undefined;
  rows = [record('1'), record('2', { shield: true })];
  asked.mockImplementation(async (_url, { method }) => {
    // Loading still works during a refusal; only what would change something fails.
    if (method !== 'GET' && refusal) throw refusal;
    return { success: true, data: { records: rows, total: rows.length } };
  });
});
afterEach(() => jest.useRealTimers());

const minute = 60_000;
const week = 7 * 24 * 60 * minute;
// The limit is exact: one millisecond below a week still reads as 6 days, while a full week gives
// the date and time in the list. A comment 5 minutes ahead of the phone counts as just written
// there.
it.each([
  ['later than now', -5 * minute, '刚刚', '5分钟前'],
  ['59 seconds old', 59_000, '刚刚', '刚刚'],
  ['nearly two hours old', 119 * minute, '1小时前', '1小时前'],
  ['nearly a week old', week - 1, '6天前', '6天前'],
  ['a week old', week, '2026-05-13 12:00', '7天前'],
  ['older', week + minute, '2026-05-13 11:59', '2026-05-13'],
])('tells the time of a comment %s', (_name, age, inList, elsewhere) => {
  const comment = record('1', { discussedAt: Date.now() - age });
  // Apart from `time`, both models have to agree in each field.
  expect(discussDataToMadel(comment, 'cms')).toEqual({ ...commonModel(comment, 'cms'), time: inList });
  expect(commonModel(comment, 'cms').time).toBe(elsewhere);
});

it('posts a comment on an article as a new floor and shows it', async () => {
  await open(CommentList, { id: 'a/1', type: 'cms' });
  await tap('写评论');
  // The server knows the new comment before it is sent, so it can appear only once the list has
  // loaded again. The total of 3 then reaches the store.
  rows = [record('3'), ...rows];
  await write('支持', '评论');
  await pass(1000);
  const [body] = sent();
  // Turning the body into JSON and back drops undefined fields, as sending it would.
  expect(JSON.parse(JSON.stringify(body))).toEqual({ content: '支持', parentId: null, type: 'cms' });
  expect(screen.getByText('作者3')).toBeTruthy();
  expect(store.getState().discussNum).toBe(3);
  await tap('作者3');
  expect(navigation.navigate).toHaveBeenCalledWith('CommentDetails', expect.objectContaining({ reply: undefined }));
});

const floorOf = (more: Partial<FloorParams> = {}): FloorParams => ({
  item: commonModel(record('f/1', { floorDiscussCount: 2, shield: true }), 'course'),
  discussCountChanged: jest.fn(),
  onDelete: jest.fn(),
  ...more,
});

// One page names the author in the placeholder, the other shows the same words for floor and
// reply.
it.each([
  ['CommentDetails', CommentDetails, '评论', '回复作者f/1', '回复作者1'],
  ['DiscussDetail', DiscussDetail, '发布', '写评论', '写评论'],
])('%s answers the floor at once, then one of its replies', async (_name, Page, send, first, second) => {
  const params = floorOf({ reply: true });
  await open(Page, params);
  expect(params.discussCountChanged).toHaveBeenCalledWith(2);
  expect(screen.getByPlaceholderText(first)).toBeTruthy();
  await write('一', send);

  // The first match is the heading of the list, the second the button of reply 1.
  await tap('回复', 1);
  expect(screen.getByPlaceholderText(second)).toBeTruthy();
  // The refused text stays in the input, so pressing send again posts it with the same parent;
  // hence the body of the second answer is expected twice. The comment after it must be back at a
  // null parent.
  refusal = new Error('网络连接失败!');
  await write('二', send);
  expect(screen.getByText('网络连接失败!')).toBeTruthy();
  refusal = undefined;
  await tap(send);
  await tap('写评论');
  await write('三', send);
  const common = { floorId: 'f/1', type: 'course' };
  expect(sent()).toEqual([
    { content: '一', parentId: null, ...common },
    { content: '二', parentId: '1', ...common },
    { content: '二', parentId: '1', ...common },
    { content: '三', parentId: null, ...common },
  ]);
});

// An answer to reply 1 is begun and left without sending. The text written afterwards belongs to
// the floor, so its parent must be null.
it('never posts a new comment as the answer that was begun and left before', async () => {
  await open(DiscussDetail, floorOf());
  await tap('回复', 1);
  leavePopup();
  await tap('写评论');
  await write('大家说得都对', '发布');
  expect(sent()).toEqual([expect.objectContaining({ parentId: null, floorId: 'f/1' })]);
});

it('withdraws a reply here and the floor through the page below', async () => {
  // No dialog opens in the test: the buttons are taken from the arguments of the call, and the
  // confirming one is pressed by hand.
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const params = floorOf();
  await open(CommentDetails, params);
  expect(screen.getAllByText('回复')).toHaveLength(2); // the heading, and the reply of somebody else
  // The first match belongs to the floor, the second to reply 2, whose record has `shield` set.
  await tap('删除', 1);
  const buttons = alert.mock.lastCall![2] as AlertButton[];
  await act(async () => buttons.find(({ text }) => text === '删除')!.onPress!());
  expect(asked).toHaveBeenCalledWith(
    '/api/cms/content1/a%2F1/discuss/2/shield',
    expect.objectContaining({ method: 'PUT' }),
  );
  // `rows` still holds reply 2, so it has gone from the screen because the page removed it from
  // the loaded rows.
  expect(screen.queryByText('作者2')).toBeNull();

  await tap('删除');
  expect(navigation.goBack).not.toHaveBeenCalled();
  // Plays the part of the page below, which reports that the floor is deleted; going back has to
  // wait for that.
  jest.mocked(params.onDelete!).mock.lastCall![0]!(true);
  expect(navigation.goBack).toHaveBeenCalled();
});
