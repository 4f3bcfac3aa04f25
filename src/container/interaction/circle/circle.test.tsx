/*
 * Runs the pages of the share circle against a fake server and checks what they draw, request and
 * open. The server is `posts` and `refusal`: a test changes these, acts through `tap`, `answerTo`
 * or `confirm`, then reads the screen or the recorded requests. The clock is fake too, so whatever
 * waits for a timer goes on only when `pass` moves it. The tests share one Redux store;
 * `beforeEach` puts back the user and the unread map, while the menus that one test dispatches
 * stay.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentType } from 'react';
import { Alert, DeviceEventEmitter, FlatList, type AlertButton } from 'react-native';
import { Provider } from 'react-redux';
import { WindowLayers } from '~/component/LGWidget/Window';
import { startSession } from '~/container/mine/session';
import { mineTypes } from '~/container/mine/types';
import { gone } from '~/core/request/failure';
import { request } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import { PushManager } from '~/messaging/PushManager';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import type { RouteName, Routes } from '~/navigation/routes';
import { host } from '~/platform/host';
import { GET_INTERACTION_MENUS_SUCCESS, loadData, UPDATE_UNREAD_MESSAGE } from '~/store/actions';
import type { UnreadMap } from '~/store/state';
import { store } from '~/store/store';
import type { ShareCircleComment, ShareMessageRecord } from './api';
import NewDiscuss from './pages/NewDiscuss';
import OneCircle from './pages/OneCircle';
import PovertyAlleviationPage from './pages/PovertyAlleviationPage';
import RedCircle from './pages/RedCircle';
import RedCircleTopic from './pages/RedCircleTopic';
import V20Interaction, { getRedShareBadgeText } from './pages/V20Interaction';
import VolunteersPage from './pages/VolunteersPage';
import { circleSlices } from './store';
import { TRIGGER_REFRESH_REDLIST } from './types';

// Jest lifts these mocks above the imports, so the pages already get the fakes when they load.
// `segment` really encodes, which the test of the shared summary relies on.
jest.mock('~/core/request/request', () => ({ request: jest.fn(), segment: encodeURIComponent }));
jest.mock('~/component/CachedImages', () => ({ CachedImage: 'CachedImage' }));
jest.mock('~/platform/host', () => ({
  host: { RTModule: { RNOpenLearnEdit: jest.fn(), RNOpenVod: jest.fn() } },
}));

startSession();
store.addAsyncReducer(circleSlices);

const asked = jest.mocked(request);
/**
 * These spies do nothing but record. `clearAllMocks` forgets their calls before each test and
 * keeps their empty implementations.
 */
const clear = jest.spyOn(PushManager, 'clearMenuBadge').mockImplementation(() => {});
const recount = jest.spyOn(PushManager, 'updateMenuBadgeCount').mockImplementation(() => {});
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const comment = (id: string, more: Partial<ShareCircleComment> = {}): ShareCircleComment => ({
  id,
  content: `内容${id}`,
  userId: `user-${id}`,
  userName: `评论人${id}`,
  toUserName: '',
  ...more,
});
const post = (id: string, more: Partial<ShareMessageRecord> = {}): ShareMessageRecord => ({
  id,
  userId: `author-${id}`,
  userName: `作者${id}`,
  userAvator: '',
  message: `正文${id}`,
  createdAt: Date.now(),
  like: false,
  ...more,
});

/** The server: its posts, and what it refuses. */
let posts: ShareMessageRecord[];
/**
 * While set, it is thrown at all requests except those for a page of the list.
 */
let refusal: Error | undefined;
/**
 * Made anew by each `open`, so calls recorded for an earlier page are gone after the next one.
 */
let navigation: jest.Mocked<PageNavigation<any>>;

/**
 * The async variant lets promises settle between timers, so `pass(0)` is enough for an answer that
 * waits for no timer.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
async function open<Name extends RouteName>(Page: ComponentType<PageProps<Name>>, params = {} as Routes[Name]) {
  navigation = {
    navigate: jest.fn(() => true),
    // The page counts as open and in front throughout, and no navigation event ever reaches it.
    isOpen: () => true,
    isFocused: () => true,
    addListener: () => () => {},
    state: { params },
  } as never;
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        <Page navigation={navigation} params={params} />
      </PageContext.Provider>
      <WindowLayers />
    </Provider>,
  );
  // Long enough for the first load and the timers that follow it; tests start from a settled page.
  await pass(1500);
}
const tap = async (name: string | RegExp, place = 0) => {
  fireEvent.press(screen.getAllByText(name)[place]!);
  await pass(50);
};
/**
 * `place` counts the drawn posts from the top, and `how` is the text to tap in the panel that
 * opens. The wait at the end is needed because a tap that follows sooner would be swallowed.
 */
const answerTo = async (place: number, how: string) => {
  fireEvent.press(screen.getAllByLabelText('点赞或评论')[place]!);
  await pass(50);
  await tap(how);
  await pass(600); // the guard of the whole app
};
/** The first post is drawn at once, the others once the list knows its height. */
const bringToFront = async (id: string) => {
  // Moves one post to the front. For "2", comparing post 1 with post 2 gives 1 - 0 = 1, so post 2
  // goes first; the rest compare as 0 and keep their order, since the sort is stable.
  posts = posts.toSorted((one, other) => Number(other.id === id) - Number(one.id === id));
  act(() => void store.dispatch({ type: TRIGGER_REFRESH_REDLIST }));
  await pass(900);
};
/**
 * Matches by the beginning of the path, so `/api/isPraise/` finds both liking and unliking.
 */
const calls = (path: string) => asked.mock.calls.filter(([url]) => url.startsWith(path));
const queries = () => calls('/api/rsMessage/pageList').map(([, { query }]) => query as Record<string, unknown>);
const unread = (map: UnreadMap) => act(() => void store.dispatch(loadData(UPDATE_UNREAD_MESSAGE, map)));
/**
 * The system's dialog is mocked, so nothing is drawn for it. This presses the delete button among
 * those handed to the latest `Alert.alert`, and therefore needs a tap that raised one before.
 */
const confirm = () =>
  act(async () => (alert.mock.lastCall![2] as AlertButton[]).find(({ text }) => text === '删除')!.onPress!());

beforeEach(() => {
  // Comes before the posts are made, so that their `createdAt` is read from the same fake clock as
  // the pages use.
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(ServerVersion, 'compatible_2_0_0').mockReturnValue(true);
  void store.dispatch(loadData(mineTypes.GET_MY_MESSAGE_SUCCESS, { id: 'me' }));
  void store.dispatch(loadData(UPDATE_UNREAD_MESSAGE, {}));
  refusal = undefined;
  posts = [post('1'), post('2')];
  // A single post is looked up by `messageId` at the moment of the request, and one that is not
  // there gives `null`, which `getPost` turns into its "gone" failure. Likes, comments and
  // deletions succeed without changing `posts`; a test does that itself.
  asked.mockImplementation(async (url, { query }) => {
    if (refusal && !url.includes('/pageList')) throw refusal;
    // The total of 40 is more than one page of 20, so the list has reason to ask for a second page
    // although only two posts came.
    if (url.includes('/pageList')) return { success: true, data: { records: posts, total: 40 } };
    const id = (query as { messageId?: string } | undefined)?.messageId;
    return { success: true, data: posts.find((one) => one.id === id) ?? null };
  });
});
afterEach(() => jest.useRealTimers());

const page = { size: 20, pageSize: 20 };
test.each([
  ['the circle', RedCircle, {}, {}, 'APP_MENU_KEY_RED_SHARE'],
  ['a topic', RedCircleTopic, { topicId: '读书', title: '#读书#' }, { topicName: '读书' }, 'APP_MENU_KEY_RED_SHARE'],
  [
    'pairing help',
    PovertyAlleviationPage,
    {},
    { categoryCode: 'BANGFU', topicName: '结对帮扶' },
    'APP_MENU_KEY_SUPPORT',
  ],
  ['volunteers', VolunteersPage, {}, { categoryCode: 'ZYZFW' }, 'APP_MENU_KEY_VOLUNTEERS'],
] as [string, ComponentType<any>, object, object, string][])(
  '%s asks for its posts, page by page, and takes its badge away',
  async (_name, Page, params, filter, menuKey) => {
    await open(Page, params);
    fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
    await pass(0);
    const [first, second] = queries();
    expect(first).toEqual({ ...page, current: 1, pageNo: 1, pageNum: 1, ...filter });
    // `lastId` is the id of the last post on the page before, here "2". The first request has
    // none, and `toEqual` would show it if it did.
    expect(second).toEqual({ ...page, current: 2, pageNo: 2, pageNum: 2, ...filter, lastId: '2' });
    // Two pages were read, yet the badge is cleared once: it goes with opening the page, not with
    // each request.
    expect(clear.mock.calls).toEqual([[menuKey]]);
  },
);

test('loads anew after a post, and clears the badge once more when its own news has been counted', async () => {
  posts = [];
  await open(RedCircle);
  expect(screen.getByText('暂无内容')).toBeTruthy();
  clear.mockClear();
  posts = [post('3')];
  act(() => void store.dispatch({ type: TRIGGER_REFRESH_REDLIST }));
  await pass(900);
  expect(recount).toHaveBeenCalledTimes(1);
  expect(screen.getByText('正文3')).toBeTruthy();
  // The reload may clear the badge as well, so the count starts from here. The clearing that is
  // meant comes between 900 and 1100 ms after the trigger.
  const before = clear.mock.calls.length;
  await pass(200);
  expect(clear).toHaveBeenCalledTimes(before + 1);
});

test('a like shows once the server has it, and a second tap waits for that', async () => {
  await open(RedCircle);
  let end = () => {};
  // Holds back just the next request, the like itself, until `end` is called. The second tap falls
  // into that gap and must send nothing.
  asked.mockImplementationOnce(() => new Promise((resolve) => (end = () => resolve({ success: true, data: null }))));
  await answerTo(0, '点赞');
  await answerTo(0, '点赞');
  expect(calls('/api/isPraise/')).toHaveLength(1);
  // Changed before the like is answered, because the page reads the post again after it and takes
  // the names from there.
  posts[0] = post('1', { like: true, likeUserName: ['我'] });
  end();
  await pass(0);
  expect(screen.getByText(/我$/)).toBeTruthy();

  refusal = new Error('网络连接失败!');
  // The post is liked by now, so the panel offers to take the like back. That request is refused,
  // and the refusal is not shown as a message.
  await answerTo(0, '取消');
  expect(calls('/api/isPraise/').map(([url, { method }]) => `${method} ${url}`)).toEqual([
    'POST /api/isPraise/like/1',
    'DELETE /api/isPraise/unLike/1',
  ]);
  expect(screen.queryByText('网络连接失败!')).toBeNull();
});

test('an own comment stays when what was asked for before it comes after it', async () => {
  posts = [post('1'), post('2')];
  await open(RedCircle);
  let end: (() => void) | undefined;
  const answer = asked.getMockImplementation()!;
  asked.mockImplementation(async (url, options) => {
    const reply = await answer(url, options);
    // Holds back the first reading of the post and lets later ones through. The reply was already
    // made above, so it keeps the post as it was before the comment, however late it arrives.
    if (url === '/api/rsMessage/get' && !end) await new Promise<void>((resolve) => (end = resolve));
    return reply;
  });
  await answerTo(0, '点赞');
  posts[0] = post('1', { like: true, discussList: [comment('mine')] });
  await answerTo(0, '评论');
  fireEvent.changeText(screen.getByPlaceholderText('评论: 作者1'), '写得好');
  await tap('评论');
  expect(screen.getByText(/内容mine/)).toBeTruthy();
  // Lets the outdated reply in. If the page simply took whatever comes last, the comment would
  // vanish here.
  end!();
  await pass(50);
  expect(screen.getByText(/内容mine/)).toBeTruthy();
});

test('a comment goes to the post it was written for, and what failed is kept for that post alone', async () => {
  posts = [post('1', { discussList: [comment('c')] }), post('2')];
  await open(RedCircle);
  await answerTo(0, '评论');
  refusal = new Error('网络连接失败!');
  fireEvent.changeText(screen.getByPlaceholderText('评论: 作者1'), '写得好');
  await tap('评论');
  expect(screen.getByText('网络连接失败!')).toBeTruthy();
  expect(screen.getByDisplayValue('写得好')).toBeTruthy();
  // Stands for the user putting the keyboard away, which ends writing without sending.
  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));

  refusal = undefined;
  await bringToFront('2');
  await answerTo(0, '评论');
  // The text that failed under post 1 must not turn up under post 2.
  expect(screen.getByPlaceholderText('评论: 作者2').props.value).toBe('');
  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  await bringToFront('1');
  await tap(/内容c/);
  fireEvent.changeText(screen.getByPlaceholderText('回复：评论人c'), '同意');
  await tap('评论');
  // Nothing is typed this time: the text refused at first is found again, even though a reply to a
  // comment was written under the same post meanwhile.
  await answerTo(0, '评论');
  await tap('评论');
  // The first entry is the refused attempt, which is recorded like the others. `parentId` is empty
  // for a comment on the post itself and "c" for the answer to that comment.
  expect(calls('/api/rsDiscuss/add').map(([, { body }]) => body)).toEqual([
    { content: '写得好', messageId: '1', parentId: '' },
    { content: '同意', messageId: '1', parentId: 'c' },
    { content: '写得好', messageId: '1', parentId: '' },
  ]);
});

test('only what is the user’s own can be deleted; a refusal leaves it there', async () => {
  // Six comments, of which just the first is the user's. The sixth stays hidden until the rest are
  // asked for.
  const own = post('1', {
    userId: 'me',
    discussList: ['1', '2', '3', '4', '5', '6'].map((id) => comment(id, id === '1' ? { userId: 'me' } : {})),
  });
  posts = [own, post('2')];
  await open(OneCircle, { id: '1' });
  expect(screen.queryByText(/内容6/)).toBeNull();
  await tap('—查看更多评论');
  expect(screen.getByText(/内容6/)).toBeTruthy();

  fireEvent(screen.getByText(/内容2/), 'longPress');
  await pass(50);
  expect(screen.getAllByText('删除')).toHaveLength(1); // the post's own
  await tap('取消');
  fireEvent(screen.getByText(/内容1/), 'longPress');
  await pass(50);
  // Place 0 is the delete button of the post, place 1 the one in the menu of the comment.
  await tap('删除', 1);
  // The server loses the comment before the deletion is confirmed, so that a reading of the post
  // after it finds the comment gone.
  own.discussList = own.discussList!.slice(1);
  posts = [{ ...own }];
  await confirm();
  await pass(50);
  expect(calls('/api/rsDiscuss/delete')[0]![1].query).toEqual({ discussId: '1' });
  expect(screen.queryByText(/内容1/)).toBeNull();

  refusal = new Error('不能删除');
  await tap('删除');
  await confirm();
  await pass(50);
  expect(screen.getByText('不能删除')).toBeTruthy();
  expect(screen.getByText('正文1')).toBeTruthy();
  refusal = undefined;
  await tap('删除');
  await confirm();
  await pass(50);
  expect(screen.queryByText('正文1')).toBeNull();
  expect(calls('/api/rsMessage/delete').at(-1)![1]).toMatchObject({ method: 'POST', body: { messageIds: ['1'] } });
});

test('a post that may not be deleted goes only where it is gone already', async () => {
  posts = [post('1', { userId: 'me' })];
  await open(OneCircle, { id: '1' });
  const refused = async () => {
    await tap('删除');
    // Set after the tap and right before confirming, so that it meets the deletion and no other
    // request. What is read afterwards is answered from `posts` again.
    asked.mockRejectedValueOnce(gone('该分享不存在或已删除'));
    await confirm();
    await pass(900);
    return !!screen.queryByText('正文1');
  };
  // The deletion is answered with "gone" both times. While the server still has the post it stays
  // on the page; once `posts` is empty it goes.
  expect(await refused()).toBe(true);
  posts = [];
  expect(await refused()).toBe(false);
});

test('what others have said under a post shows in the timeline once its own page has read it', async () => {
  let openPost = () => {};
  const Both = () => {
    const [isOpen, setOpen] = useState(false);
    openPost = () => setOpen(true);
    return (
      <>
        <RedCircle />
        {isOpen && <OneCircle {...({ params: { id: '1' } } as PageProps<'OneCircle'>)} />}
      </>
    );
  };
  await open(Both);
  // The server may send `like` as the string "0", which is truthy in JavaScript. The tap on 点赞 at
  // the end works only if it was turned into `false`; otherwise the panel would offer 取消.
  posts = [post('1', { discussList: [comment('new')], like: '0' as unknown as boolean }), post('2')];
  act(openPost);
  await pass(1500);
  expect(screen.getAllByText(/内容new/)).toHaveLength(2);
  await answerTo(0, '点赞');
});

test('what is done to a post on its own page shows in the timeline below', async () => {
  posts = [post('1', { userId: 'me' }), post('2')];
  const Both = () => (
    <>
      <RedCircle />
      <OneCircle {...({ params: { id: '1' } } as PageProps<'OneCircle'>)} />
    </>
  );
  await open(Both);
  posts = [post('1', { userId: 'me', likeUserName: ['我'] }), post('2')];
  await answerTo(1, '点赞'); // of the list, only the first post is drawn
  expect(screen.getAllByText(/我$/)).toHaveLength(2);
  await tap('删除', 1);
  await confirm();
  await pass(50);
  // `posts` still holds post 1, so a fresh reading would bring it back. It has to leave both
  // places because of the deletion itself.
  expect(screen.queryByText('正文1')).toBeNull();
  expect(screen.getByText('正文2')).toBeTruthy();
});

test('a topic opens its posts, except from where it is shown already', async () => {
  posts = [post('1', { message: '今天#读书#和#跑步#' })];
  await open(RedCircleTopic, { topicId: '读书', title: '#读书#' });
  // The topic is drawn with a space after it, and the text has to match exactly.
  await tap('#读书# ');
  expect(navigation.navigate).not.toHaveBeenCalled();
  await tap('#跑步# ');
  const params = { categoryCode: '', topicId: '跑步', title: '#跑步#', noTop: true };
  expect(navigation.navigate).toHaveBeenCalledWith('RedCircleTopic', params);
});

test('a shared learning summary opens by its kind', async () => {
  // The slash in the id shows whether it is encoded for the path. `toString` is a name that plain
  // objects inherit, so a careless lookup by kind would find something for the second post.
  posts = [post('1', { isShare: 'XXZJ', shareSource: 's/1', shareTitle: '小结' }), post('2', { isShare: 'toString' })];
  await open(RedCircle);
  const openAs = async (txtType: string) => {
    asked.mockResolvedValueOnce({ success: true, data: { id: 's/1', txtType } });
    await tap('小结');
    await pass(600); // the guard of the whole app
  };
  await openAs('RTF');
  expect(asked.mock.lastCall![0]).toBe('/api/summary/s%2F1');
  expect(host.RTModule.RNOpenLearnEdit).toHaveBeenCalledWith('{"data":{"id":"s/1","txtType":"RTF"},"type":"show"}');
  // A type that is not known opens nothing. This has to stand before the "TXT" case, which does
  // navigate.
  await openAs('?');
  expect(navigation.navigate).not.toHaveBeenCalled();
  await openAs('TXT');
  const params = { id: 's/1', title: '小结', showWatermark: true };
  expect(navigation.navigate).toHaveBeenCalledWith('EditLearningSummary', params);
});

/**
 * Three entries go with a count of 5 below; the banner speaks of the entries it can hand over,
 * hence 3.
 */
const news = [1, 2, 3].map((id) => ({ userName: `同事${id}`, content: `说${id}`, msg_id: `p${id}` }));
test('news of a server that counts: the banner hands them over and marks them as read', async () => {
  unread({ APP_CUSTOM_REA_SHARE_DISCUSS_AND_PRAISE: { count: 5, data: news } });
  await open(RedCircle);
  clear.mockClear();
  // `navigate` answers `false` when it did not open the page. The news must then stay unread, or
  // it would be lost unseen.
  navigation.navigate.mockReturnValueOnce(false); // right after another tap, which has opened this page
  await tap('3条新消息');
  expect(clear).not.toHaveBeenCalled();
  await tap('3条新消息');
  expect(navigation.navigate).toHaveBeenCalledWith('V20_RSDiscussList', { discussOrPraiseData: news });
  expect(clear.mock.calls.slice(-2).flat()).toEqual(['REDSHARE_DISCUSS', 'REDSHARE_ZAN']);
});

test('news that the phone counted: they join the open list, and are read when it closes', async () => {
  jest.mocked(ServerVersion.compatible_2_0_0).mockReturnValue(false);
  unread({ APP_CUSTOM_REA_SHARE_DISCUSS_AND_PRAISE: { count: 5, data: news } });
  await open(RedCircle);
  // With an older server the entry that the server counts is ignored, even if it is filled; the
  // banner follows `TOPIC_CODE_RS_DISCUSS` instead.
  expect(screen.queryByText(/条新消息/)).toBeNull();
  unread({ TOPIC_CODE_RS_DISCUSS: { content: news.slice(0, 2) } });
  await tap('2条新消息');
  expect(navigation.navigate).toHaveBeenCalledWith('NewDiscuss');

  await open(NewDiscuss);
  unread({ TOPIC_CODE_RS_DISCUSS: { content: news } });
  await tap('说3');
  const [route, params] = navigation.navigate.mock.lastCall!;
  expect([route, params]).toEqual(['OneCircle', { id: 'p3', fromNews: true }]);
  // The unread map is emptied while the list is open. What it has already shown must stay, so the
  // list cannot simply mirror the store.
  unread({}); // read on another such page, which a topic of the post has led to
  expect(screen.getByText('说3')).toBeTruthy();
  clear.mockClear();
  screen.unmount();
  expect(clear.mock.calls).toEqual([['TOPIC_CODE_RS_DISCUSS']]);

  unread({ TOPIC_CODE_RS_DISCUSS: { content: news } });
  // A post reached from the news shows no banner, which would lead back to the same list. Opened
  // without `fromNews`, the same post shows it.
  await open(OneCircle, params as Routes['OneCircle']);
  expect(screen.queryByText(/条新消息/)).toBeNull();
  await open(OneCircle, { id: 'p3' });
  expect(screen.getByText('3条新消息')).toBeTruthy();
});

test('the interaction page has a tab for each board that the server grants, and posts to the one shown', async () => {
  const entry = (menuKey: string, title: string) => ({ menuKey, title, paths: [] });
  const menus = [
    entry('OTHER', '别的'),
    entry('APP_MENU_KEY_VOLUNTEERS', '志愿'),
    entry('APP_MENU_KEY_SUPPORT', '帮扶'),
  ];
  void store.dispatch(loadData(GET_INTERACTION_MENUS_SUCCESS, menus));
  await open(V20Interaction, { title: '互动' });
  expect(screen.queryByText('别的')).toBeNull();
  // The first tab follows the order of the server's menus, in which the volunteers come before
  // pairing help. The badge of the tab that is not shown stays.
  expect(queries()[0]).toMatchObject({ categoryCode: 'ZYZFW' });
  expect(clear).not.toHaveBeenCalledWith('APP_MENU_KEY_SUPPORT');
  const publish = async () => {
    fireEvent.press(screen.getByLabelText('发布'));
    await pass(0);
    return navigation.navigate.mock.lastCall;
  };
  expect(await publish()).toEqual(['PublishTimeLine', { type: 'circle', categoryCode: 'ZYZFW' }]);
  await tap('帮扶');
  expect(await publish()).toEqual(['PublishTimeLine', { type: 'circle', categoryCode: 'BANGFU' }]);
});

// Up to 99 the number itself is shown, above it "99+", and nothing at all for zero.
test.each([
  [0, ''],
  [1, '1'],
  [99, '99'],
  [100, '99+'],
])('%s new comments and likes read "%s"', (count, text) => {
  expect(getRedShareBadgeText({ APP_CUSTOM_REA_SHARE_DISCUSS_AND_PRAISE: { count } })).toBe(text);
});
