/*
 * Runs the feed against canned server replies: `request` is mocked, and `replies` decides what
 * each address answers or throws. The table of cases checks what `loadLearnFeed` makes of those
 * replies. The last test renders the whole component and walks through failure, retry, failed
 * reload and slow reload on fake timers. Its steps build on each other, since the feed shown by
 * one step is what the next must keep or replace.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '~/component/LGWidget/Toast';
import { RefreshFlatList } from '~/component/lists/RefreshFlatList';
import { request } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { store } from '~/store/store';
import { V20LearnFeed } from './components/LearnFeed';
import { loadLearnFeed } from './learnFeed';

// Jest hoists this call above the imports, so the modules under test load with the mock in place.
jest.mock('~/core/request/request', () => ({ request: jest.fn() }));
const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});
jest.spyOn(ServerVersion, 'compatible_2_0_0').mockReturnValue(true);

const course = { id: 'c', name: '微课甲', studyCount: 35 };
const content = (channelCode: string, id = channelCode) => ({ id, title: `内容${id}`, channelCode });
const pageOf = (...records: object[]) => ({ records, total: records.length });
/**
 * The course comes both among the recommendations and in the course list, so its name is on screen
 * twice once the feed is drawn.
 */
const usual: Record<string, unknown> = {
  '/api/cms/channel/xx': [
    { path: 'sp', name: '视频', alias: '看一看' },
    { path: 'other', name: '别的' },
    { path: 'wk', name: '课堂', alias: '' },
  ],
  '/api/index/v2/recommend': { ramdonList: [content('yz', 'A'), course, content('yz', 'C'), content('sp', 'D')] },
  '/api/course/list': pageOf(course),
  '/api/cms/content/yz': pageOf(content('yz')),
  '/api/cms/content/vr': pageOf(content('vr')),
  '/api/cms/content/sp': pageOf(content('sp')),
  '/api/cms/channel/xx/bwcx': null,
};
let replies: typeof usual;
const navigation = {
  navigate: jest.fn(),
  addListener: () => () => {},
  isFocused: () => true,
} as unknown as jest.Mocked<PageNavigation>;

// `clearAllMocks` forgets calls but keeps implementations, so the silent toast and the server
// version set above hold for both tests. The copy of `usual` keeps one case's changes out of the
// next.
beforeEach(() => {
  jest.clearAllMocks();
  replies = { ...usual };
  // `replies` is looked up at the time of each call, so a test can swap the answers between two
  // loads.
  jest.mocked(request).mockImplementation(async (url) => {
    if (replies[url] instanceof Error) throw replies[url];
    return { success: true, errorMsg: '', data: replies[url] } as any;
  });
});

// The recommendations arrive as A, c, C, D and are expected as c, D, A, C, because books go last.
// The channel "other" has no row of its own and is passed over.
test.each([
  ['in the order of the channels', {}, ['推荐 c D A C', '视频 sp', '微课 c']],
  ['without rows that are empty', { '/api/cms/content/sp': { records: [null] } }, ['推荐 c D A C', '微课 c']],
  ['without recommendations', { '/api/index/v2/recommend': new Error('超时') }, ['视频 sp', '微课 c']],
])('the feed shows its rows %s', async (_how, changed, rows) => {
  Object.assign(replies, changed);
  const feed = await loadLearnFeed();
  expect(feed.rows.map(({ title, data }) => [title, ...data.map(({ id }) => id)].join(' '))).toEqual(rows);
  expect(feed.topics).toEqual([]);
});

test('a failed load can be tried again, and a failed reload leaves all as it was', async () => {
  jest.useFakeTimers();
  // The async variant also lets pending promises settle between timers, which the mocked requests
  // need.
  const later = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const pull = () => act(() => screen.UNSAFE_getByType(RefreshFlatList).props.onRefresh!());
  const isRefreshing = () => screen.UNSAFE_getByType(RefreshFlatList).props.refreshing;
  replies['/api/course/list'] = new Error('网络连接失败!');
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        <V20LearnFeed />
      </PageContext.Provider>
    </Provider>,
  );
  await later(200);
  expect(fail).toHaveBeenCalledWith('网络连接失败!');
  replies = { ...usual };
  fireEvent.press(screen.getByText('点击重试'));
  // Far less than the shortest refresh: a first feed is shown as soon as it is there.
  await later(50);
  expect(screen.getAllByText('微课甲')).toHaveLength(2);
  // The customer's own names stand over the rows, and go with the way to all.
  fireEvent.press(screen.getByText('看一看'));
  expect(navigation.navigate).toHaveBeenCalledWith('VideoList', { title: '看一看' });
  fireEvent.press(screen.getAllByText('微课甲')[0]!);
  const params = { id: 'c', title: '微课甲', image: '', showLike: true };
  expect(navigation.navigate).toHaveBeenLastCalledWith('CourseDetail', params);
  await later(1000);
  expect(isRefreshing()).toBe(false);

  replies['/api/cms/content/vr'] = new Error('网络连接失败!');
  pull();
  // A failed reload ends at once, without waiting out the second.
  await later(50);
  expect(isRefreshing()).toBe(false);
  expect(fail).toHaveBeenCalledTimes(2);
  expect(screen.getAllByText('微课甲')).toHaveLength(2);

  replies = { ...usual, '/api/course/list': pageOf({ ...course, name: '微课乙' }) };
  pull();
  await later(900);
  // After 900 ms the new feed has long been loaded but is still held back; at 1100 ms it is on
  // screen.
  expect([isRefreshing(), screen.queryByText('微课乙')]).toEqual([true, null]);
  await later(200);
  expect(screen.getByText('微课乙')).toBeTruthy();
  expect(isRefreshing()).toBe(false);
  jest.useRealTimers();
});
