/*
 * Runs the course, test and series pages against a faked server and a faked native player. Each
 * test fills `answers` by path, opens a page, taps by visible text, and then checks the screen,
 * the requests sent or the film handed to the player. Timers are fake, so time moves only through
 * `settle`, which also lets pending promises finish. Because `answers` is read at the moment of
 * each request, a test can change the server's mind between two taps.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { WindowLayers } from '~/component/LGWidget/Window';
import { sessionSlices } from '~/container/mine/store';
import { request, RequestError } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { host } from '~/platform/host';
import { onHostEvent } from '~/platform/hostEvents';
import { playFilm } from '~/platform/player';
import { discussSlices } from '~/service/comments/discussNum';
import { store } from '~/store/store';
import type { ExamContent } from './api';
import { choose, toSubmission } from './exam';
import CourseDetail from './pages/CourseDetail';
import CourseExam from './pages/CourseExam';
import LearnVideos from './pages/LearnVideos';

// Only `request` is replaced; `RequestError` stays the real class, so the app's own handling of
// refusals is what gets tested.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
jest.mock('~/core/environment', () => ({ getBaseConfig: () => 'http://server' }));
jest.mock('~/component/CachedImages', () => ({ CachedImage: 'CachedImage' }));
jest.mock('~/component/LGWidget/CacheableImage', () => ({
  CacheableImage: 'CacheableImage',
  PlaceHolderType: {},
}));
jest.mock('~/platform/host', () => ({ host: { RTModule: { RNOpenVod: jest.fn() } } }));
// Returns a function because subscribers expect one for unsubscribing. The tests fetch the handler
// from the recorded calls and call it themselves to play the host's part.
jest.mock('~/platform/hostEvents', () => ({ onHostEvent: jest.fn(() => () => {}) }));
// The store is shared by the tests of this file and is not reset between them.
store.addAsyncReducer({ ...discussSlices, ...sessionSlices });

const asked = jest.mocked(request);
const played = jest.mocked(host.RTModule.RNOpenVod);
const navigation = {
  state: { key: '1', params: {} },
  navigate: jest.fn(),
  goBack: jest.fn(),
  addListener: () => () => {},
  isFocused: () => true,
  isOpen: () => true,
} as unknown as jest.Mocked<PageNavigation<any>>;

/** What the server answers; an error refuses. */
let answers: Record<string, unknown>;
/**
 * Matches the whole path, so '/api/course/c' does not count '/api/course/c/subscribe'.
 */
const calls = (path: string) => asked.mock.calls.filter(([url]) => url === path);
const settle = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * Waits long enough for the next tap to be accepted. Tests of double taps use `fireEvent.press`
 * directly for the first one, to stay within the guard.
 */
const tap = async (text: string | RegExp) => {
  fireEvent.press(screen.getByText(text));
  await settle(600); // the guard of the whole app
};
/**
 * The player gets its film as one JSON string; this reads the latest.
 */
const film = () => JSON.parse(played.mock.lastCall![0]);

async function open(page: ReactElement) {
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>{page}</PageContext.Provider>
      <WindowLayers />
    </Provider>,
  );
  await settle();
}

// `clearAllMocks` forgets calls but keeps implementations, so the server's is set anew here; one
// test below replaces it.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  asked.mockImplementation(async (url) => {
    // A path without an entry succeeds with null, so tests need to list only the answers that
    // matter to them.
    const data = answers[url] ?? null;
    if (data instanceof Error) throw data;
    return { success: true, data };
  });
});
afterEach(() => jest.useRealTimers());

describe('a course', () => {
  const list = '/api/lesson/study/c/list';
  const lessons = [
    { id: '1', name: '开头', type: 'VIDEO', detailsSchedule: 5 },
    { id: '2', name: '测一测', type: 'EXAM' },
    { id: '3', name: '结尾', type: 'VIDEO', lockFlag: true },
  ];
  // Built afresh for each test, since the tests overwrite and delete entries. The third lesson
  // starts out locked.
  beforeEach(() => {
    answers = {
      '/api/course/c': { name: '课程', picture: '/c.jpg', teacherId: 't', baseIsSubscribe: false },
      [list]: lessons,
      '/api/lesson/1/resource': { content: '/1.mp4' },
    };
  });
  const openCourse = async (tab = '列表') => {
    await open(<CourseDetail navigation={navigation} params={{ id: 'c' }} />);
    await tap(tab);
  };

  // The list on screen says 5, but the server says 95 by the time of the tap, and the film starts
  // at 95: the position is asked for again at each tap.
  it('begins a lesson where the user stopped, perhaps on another phone', async () => {
    await openCourse();
    answers[list] = [{ ...lessons[0], detailsSchedule: 95 }];
    await tap('1.开头');
    expect(film()).toEqual({
      id: '1',
      url: 'http://server/1.mp4',
      type: 'XXWK',
      title: '开头',
      coverPicture: 'http://server/c.jpg',
      lastTime: 95,
    });
    // When the position can't be asked for, the lesson still plays, from 0 and not from the older
    // 5 or 95.
    answers[list] = new Error();
    await tap('1.开头');
    expect(film().lastTime).toBe(0);
    // Without the film's address there is nothing to play: the message appears and the count of
    // films stays at two.
    answers['/api/lesson/1/resource'] = new RequestError('网络连接超时，请稍后重试');
    await tap('1.开头');
    expect(screen.getByText('网络连接超时，请稍后重试')).toBeTruthy();
    expect(played).toHaveBeenCalledTimes(2);
  });

  it('plays a lesson once for a double tap, however soon its film is found', async () => {
    await openCourse();
    fireEvent.press(screen.getByText('1.开头'));
    // The film is found and playing after 200 ms, so the second tap comes when no request is
    // pending any more; it must still be ignored.
    await settle(200);
    expect(played).toHaveBeenCalledTimes(1);
    await tap('1.开头');
    expect(played).toHaveBeenCalledTimes(1);
  });

  it('ends a lesson with its own film only, and shows what that unlocks', async () => {
    await openCourse();
    // Calls the handler that was subscribed last, as the host would when a film ends.
    const end = () => act(async () => jest.mocked(onHostEvent).mock.lastCall![1]());
    await tap('1.开头');
    // Another film has taken the player's place, so its end must not be reported as the end of
    // lesson 1.
    playFilm({ url: 'news.mp4' });
    await end();
    expect(calls('/api/lesson/1/end')).toHaveLength(0);
    await tap('1.开头');
    // The new names prove that the list on screen was really read again after the end was
    // reported.
    answers[list] = lessons.map((lesson) => ({ ...lesson, lockFlag: false, name: `新${lesson.name}` }));
    await end();
    expect(calls('/api/lesson/1/end')).toHaveLength(1);
    expect(screen.getByText('3.新结尾')).toBeTruthy();
  });

  it('tells the end of a lesson again when what it unlocks is tapped', async () => {
    await openCourse();
    await tap('1.开头');
    // The first report of the end is lost, so the server can't have unlocked anything by it.
    answers['/api/lesson/1/end'] = new RequestError('网络连接失败!');
    await act(async () => jest.mocked(onHostEvent).mock.lastCall![1]());
    delete answers['/api/lesson/1/end'];
    answers[list] = lessons.map((lesson) => ({ ...lesson, lockFlag: false }));
    await tap('3.结尾');
    // Two calls: the lost one, and the one repeated by the tap on lesson 3, which then goes on to
    // fetch its film.
    expect(calls('/api/lesson/1/end')).toHaveLength(2);
    expect(calls('/api/lesson/3/resource')).toHaveLength(1);
  });

  // The screen still shows lesson 3 as locked while the server has it unlocked; the tap has to go
  // by the server.
  it('asks whether a lesson is still locked before it says so', async () => {
    await openCourse();
    answers[list] = lessons.map((lesson) => ({ ...lesson, lockFlag: false })); // a test was handed in a moment ago
    await tap('3.结尾');
    expect(screen.queryByText('尚未解锁')).toBeNull();
    expect(calls('/api/lesson/3/resource')).toHaveLength(1);
  });

  it('opens a test, and says why a lesson is locked', async () => {
    await openCourse();
    // When the list can't be asked for, the lock that is already known holds, and the popup says
    // so.
    answers[list] = new Error();
    await tap('3.结尾');
    expect(screen.getByText('尚未解锁')).toBeTruthy();
    await tap('我知道了');
    expect(screen.queryByText('尚未解锁')).toBeNull();
    await tap('2.测一测');
    expect(navigation.navigate).toHaveBeenCalledWith('CourseExam', { id: '2', fun_refresh: expect.any(Function) });
    expect(played).not.toHaveBeenCalled();
  });

  // The first press goes without waiting, so the second lands before any time has passed; one
  // request may result.
  it('is subscribed to once, however often it is tapped', async () => {
    await openCourse('简介');
    fireEvent.press(screen.getByText('订阅'));
    await tap('订阅');
    expect(calls('/api/course/c/subscribe')).toHaveLength(1);
    expect(screen.getByText('已订阅')).toBeTruthy();
  });

  // The request fails, yet the course read afterwards says it is subscribed to, and that decides
  // what the button shows.
  it('is subscribed to although the reply was lost', async () => {
    await openCourse('简介');
    answers['/api/course/c/subscribe'] = new RequestError('网络连接失败!');
    answers['/api/course/c'] = { name: '课程', baseIsSubscribe: true };
    await tap('订阅');
    expect(screen.getByText('已订阅')).toBeTruthy();
  });

  it('keeps an own comment when the comments that were asked for before it come late', async () => {
    const discuss = '/api/cms/content1/c/discuss';
    // Taken before the replacement below, which passes each request on to it.
    const answer = asked.getMockImplementation()!;
    const comments = (...contents: string[]) => ({
      records: contents.map((content) => ({ id: content, content, discussedAt: 1 })),
      total: contents.length,
    });
    let end: (() => void) | undefined;
    answers[discuss] = comments('旧的');
    asked.mockImplementation(async (url, options) => {
      const reply = await answer(url, options);
      // Holds back only the first request for comments. Its reply was worked out before the wait,
      // so it still carries the old list when `end` lets it go.
      if (url === discuss && !end) await new Promise<void>((resolve) => (end = resolve));
      return reply;
    });
    await openCourse('评论');
    await tap('写评论');
    fireEvent.changeText(screen.getByPlaceholderText('写评论'), '自己的');
    answers[discuss] = comments('自己的', '旧的');
    await tap('发布');
    expect(screen.getByText('自己的')).toBeTruthy();
    // The late reply without the own comment arrives now and must not push out the newer list.
    end!();
    await settle();
    expect(screen.getByText('自己的')).toBeTruthy();
  });

  it('closes when it was withdrawn', async () => {
    answers['/api/course/c'] = { name: '课程', status: 'ARCHIVE' };
    await openCourse('简介');
    expect(screen.getByText('该课程已下架')).toBeTruthy();
    expect(navigation.goBack).toHaveBeenCalled();
  });
});

describe('a test', () => {
  const options = ['A', 'B', 'C'].map((code) => ({ code, content: `选项${code}` }));
  // The `id` is not used by the form; finding 'kept' in what was sent shows that other fields of
  // the test survive.
  const exam: ExamContent & { id: string } = {
    id: 'kept',
    questions: [
      { type: 'multiple_choice', content: '多选题', options },
      { type: 'true_or_false', content: '判断题' },
    ],
  };
  const resource = '/api/lesson/2/resource';
  const openExam = (fun_refresh?: () => void) =>
    open(<CourseExam navigation={navigation} params={{ id: '2', fun_refresh }} />);
  const sent = () => calls('/api/lesson/exam/submit').map(([, { body }]) => (body as any).examination);

  // The server first refuses and later accepts, so the same answers have to be sent twice without
  // being entered again.
  it('is sent once for two taps, keeps its answers when refused, and then shows the score', async () => {
    answers = { [resource]: { content: JSON.stringify(exam) }, '/api/lesson/exam/submit': new RequestError('请稍后') };
    const refresh = jest.fn();
    await openExam(refresh);
    await tap('下一题');
    expect(screen.getByText(/多选题/)).toBeTruthy(); // nothing is chosen yet
    await tap('C. 选项C');
    await tap('A. 选项A');
    await tap('下一题');
    await tap('否');
    fireEvent.press(screen.getByText('提交'));
    await tap('提交');
    // C was tapped before A, yet the codes go out in order as ['A', 'C'], and '否' goes out as
    // 'false'. `toMatchObject` also compares the array's length, so the two taps made one request.
    const answered = { id: 'kept', questions: [{ resultAnswer: ['A', 'C'] }, { resultAnswer: 'false' }] };
    expect(sent()).toMatchObject([answered]);
    expect(screen.getByText('请稍后')).toBeTruthy();
    // The course is refreshed after the wait although the test was refused, and just once.
    await settle(2000);
    expect(refresh).toHaveBeenCalledTimes(1);

    answers['/api/lesson/exam/submit'] = 85;
    await tap('提交');
    expect(sent()).toMatchObject([answered, answered]);
    expect(screen.getByText('本次考试成绩为：85分')).toBeTruthy();
  });

  it('that had arrived although its reply was lost shows its score', async () => {
    const one = { type: 'true_or_false', content: '判断题' };
    answers = { [resource]: { content: JSON.stringify({ questions: [one] }) } };
    await openExam();
    await tap('是');
    // The refusal says the test was taken already; reading it again then brings `alreadyExam` and
    // the score of 60, which replaces the form.
    answers['/api/lesson/exam/submit'] = new RequestError('您已完成该测验', { res: { errorMsg: '您已完成该测验' } });
    answers[resource] = { content: JSON.stringify({ questions: [{ ...one, resultScore: 60 }] }), alreadyExam: true };
    await tap('提交');
    expect(screen.getByText('本次考试成绩为：60分')).toBeTruthy();
  });

  // Thirds must add up to 100 while 99.99 must not be rounded up to it. In the last row '5 '
  // counts as 5, and the empty text and the word count as 0, which makes 10.
  it.each([
    [[2, 3, 5], 10],
    [[100 / 3, 100 / 3, 100 / 3], 100],
    [[33.33, 33.33, 33.33], 99.99],
    [['5 ', '', '优秀', 5], 10],
  ])('that was taken with %j shows its score', async (scores, sum) => {
    const questions = scores.map((resultScore) => ({ type: 'single_choice', content: '', resultScore }));
    answers = { [resource]: { content: JSON.stringify({ questions }), alreadyExam: true } };
    await openExam();
    expect(screen.getByText(`本次考试成绩为：${sum}分`)).toBeTruthy();
  });

  it('that can’t be read can be asked for again', async () => {
    // Broken JSON has to end in the retry view, not in a crash; the second reading gets a whole
    // test.
    answers = { [resource]: { content: '{"ques' } };
    await openExam();
    answers[resource] = { content: JSON.stringify(exam) };
    await tap('点击重试');
    expect(screen.getByText(/多选题/)).toBeTruthy();
  });
});

// Columns: kind, codes tapped in turn, answer kept by the form, value sent. 'CACA' goes C, AC, A,
// empty, and is sent as []. Kinds in small letters are converted for sending, while
// 'MULTIPLE_CHOICE' keeps 'AC' as one text.
test.each([
  ['single_choice', 'AB', 'B', 'B'],
  ['SINGLE_CHOICE', 'B', 'B', 'B'],
  ['multiple_choice', 'CACA', '', []],
  ['multiple_choice', 'CA', 'AC', ['A', 'C']],
  ['MULTIPLE_CHOICE', 'CA', 'AC', 'AC'],
  ['true_or_false', 'T', 'T', 'true'],
])('%s, tapped %s', (type, taps, answer, sent) => {
  const question = { type, content: '' };
  const result = [...taps].reduce((so, code) => choose(question, so, code), '');
  expect(result).toBe(answer);
  // An empty answer becomes [] here just as the form does it on handing in.
  const { questions } = toSubmission({ questions: [{ ...question, resultAnswer: result || [] }] });
  expect(questions[0]!.resultAnswer).toEqual(sent);
});

// The title comes from the episode's own record, '第三讲', not from '丙' in the series. The position
// 40 is put both on the film and on its entry in `videoList`.
test('a series goes on with the episode that was chosen, and hands the player all of them', async () => {
  const children = ['甲', '乙', '丙'].map((title, place) => ({ id: `e${place}`, title, file: `/${place}.mp4` }));
  answers = {
    '/api/cms/content/sp/s': { title: '系列', children, canDiscuss: false },
    '/api/cms/content/sp/e2': { title: '第三讲', lastTime: 40 },
  };
  await open(<LearnVideos navigation={navigation} params={{ id: 's' }} />);
  expect(calls('/api/cms/content1/s/study')).toHaveLength(1);
  await tap('丙');
  const third = {
    url: 'http://server/2.mp4',
    type: 'XXSP',
    title: '第三讲',
    id: 'e2',
    lastTime: 40,
    videoList: [children[0], children[1], { ...children[2], lastTime: 40 }],
  };
  expect(film()).toEqual(third);
  // Playing the chosen episode again from the cover asks for its position once more, so 55
  // replaces 40.
  answers['/api/cms/content/sp/e2'] = { title: '第三讲', lastTime: 55 };
  fireEvent.press(screen.getByLabelText('播放'));
  await settle();
  expect(film()).toMatchObject({ id: 'e2', lastTime: 55 });
});
