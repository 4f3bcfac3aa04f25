/*
 * Drives the composer's pages as a user would, with the app's store but with mocks for requests,
 * the media picker, the position and the native film module. A test draws a page with show, taps
 * or types, lets fake time run with pass, and then reads what went to the server with sent and
 * what the user was told with says. The flag open and the table answers are shared by the tests
 * and set back before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { Toast } from '~/component/LGWidget/Toast';
import { Action } from '~/component/popups/Action';
import { sessionSlices } from '~/container/mine/store';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { host } from '~/platform/host';
import { currentPosition } from '~/platform/location';
import { mediaPicker } from '~/platform/mediaPicker';
import { store } from '~/store/store';
import PublicScope from './pages/PublicScope';
import PublishTimeLine from './pages/PublishTimeLine';
import RealLocation from './pages/RealLocation';
import TopicList from './pages/TopicList';

// Server calls of the pages end in this one mock, so its recorded calls tell what was posted or
// uploaded and in which order.
jest.mock('~/core/request/request', () => ({ request: jest.fn() }));
jest.mock('~/component/CachedImages', () => ({ CachedImage: 'CachedImage' }));
jest.mock('~/platform/mediaPicker', () => ({ mediaPicker: { open: jest.fn() } }));
jest.mock('~/platform/location', () => ({ currentPosition: jest.fn() }));
jest.mock('~/platform/host', () => ({ host: { RTModule: { FirstFrameWithVideoURL: jest.fn() } } }));

/**
 * What navigation.isOpen reports. Going back clears it, and a test may clear it itself to play a
 * user who leaves in the middle of something.
 */
let open: boolean;
const navigation = {
  navigate: jest.fn(),
  state: { key: 'compose' },
  isOpen: () => open,
  goBack: jest.fn(() => {
    open = false;
  }),
  addListener: jest.fn((_event: string, _listener: (event: object) => void) => () => {}),
} as unknown as jest.Mocked<PageNavigation>;
/**
 * The toasts are silenced and recorded by kind; says reads them from here.
 */
const told = (['fail', 'info', 'success'] as const).map((kind) => jest.spyOn(Toast, kind).mockImplementation(() => {}));
const asked = jest.mocked(request);
const picked = jest.mocked(mediaPicker.open);

/**
 * The usual 600 ms outlast the 500 ms that ChoiceRow waits before it opens a page. The async form
 * of the timer call also lets promises settle between timers, which the chains of requests need.
 */
const pass = (time = 600) => act(() => jest.advanceTimersByTimeAsync(time));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const field = () => screen.getByPlaceholderText(/^请输入/);
/**
 * Messages come grouped by kind, first fail, then info, then success, and in order of time only
 * within a kind. An expected list has to follow that.
 */
const says = () => told.flatMap(({ mock }) => mock.calls.map(([text]) => text));
/**
 * The bodies sent to one path, oldest first; a call without a body counts too, as undefined.
 */
const sent = (path: string) => asked.mock.calls.filter(([url]) => url === path).map(([, { body }]) => body as any);

/** What the server does with a path, in place of taking everything. */
const answers: Record<string, () => unknown> = {};
beforeEach(() => {
  jest.useFakeTimers();
  // Forgets the calls but keeps the implementations, so the silenced toasts stay silent.
  jest.clearAllMocks();
  open = true;
  // The table is one object for the whole run; an answer left in it would leak into the next test.
  for (const path of Object.keys(answers)) delete answers[path];
  store.addAsyncReducer(sessionSlices);
  // Runs again before each test, which also undoes a test's own implementation of request. An
  // upload is answered with one url for each part by its position, so two parts give /0.jpg and
  // /1.jpg.
  asked.mockImplementation(async (path, { form }) => {
    const stored = form?.map((_part, at) => ({ url: `/${at}.jpg`, picture: 'small' }));
    // An answer that throws does so inside an async function and thus becomes a rejected request,
    // just as a failing server would look to the page.
    return { success: true, data: answers[path] ? await answers[path]() : stored } as never;
  });
});
afterEach(() => jest.useRealTimers());

/**
 * Pages get navigation twice, as a prop and through the context, since components such as
 * HeldMedia read it from there.
 */
async function show(Page: ComponentType<any>, params: object = {}) {
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        <Page navigation={navigation} params={params} />
      </PageContext.Provider>
    </Provider>,
  );
  // Lets the first effects and requests finish, so a test starts from a settled page.
  await pass();
}

/**
 * The body of a post without media, place, shared item or category. It is compared with toEqual,
 * which overlooks keys whose value is undefined.
 */
const plain = {
  isShare: '',
  shareTitle: '',
  sharePhoto: '',
  shareSource: '',
  figureQOS: [],
  location: '',
  longitude: '',
  latitude: '',
  belongOrgId: '',
};
const article = { title: '秋收时节', source: 'news-1', image: '/a.jpg' };

// Each row holds the page's parameters, the buttons it offers, the final message and the body. The
// help board is the odd one: its category goes out as the topicCode JDBF, not as a categoryCode.
test.each([
  ['the circle', { type: 'circle', categoryCode: '' }, ['拍摄', '图片或视频', '话题'], '晨跑', plain],
  [
    'a topic page',
    { categoryCode: 'XINDE' },
    ['拍摄', '图片或视频', '话题'],
    '晨跑',
    { ...plain, categoryCode: 'XINDE' },
  ],
  [
    'the help board',
    { categoryCode: 'BANGFU' },
    ['拍摄', '图片或视频'],
    '#结对帮扶#晨跑',
    { ...plain, topicCode: 'JDBF' },
  ],
  [
    'the volunteers',
    { categoryCode: 'ZYZFW' },
    ['拍摄', '图片或视频'],
    '#志愿者服务#晨跑',
    { ...plain, categoryCode: 'ZYZFW' },
  ],
  [
    'an article',
    { type: 'CMS', data: article },
    ['话题'],
    '晨跑',
    { ...plain, isShare: 'CMS', shareTitle: '秋收时节', sharePhoto: '/a.jpg', shareSource: 'news-1' },
  ],
])('posts to %s', async (_where, params, buttons, message, body) => {
  await show(PublishTimeLine, params);
  const offered = ['拍摄', '图片或视频', '话题'].filter((name) => screen.queryByRole('button', { name }));
  expect(offered).toEqual(buttons);
  // Typing replaces the whole value, so the opening text, such as #结对帮扶#, has to be put in front
  // again.
  fireEvent.changeText(field(), `${field().props.value}晨跑`);
  press('发布');
  await pass();
  expect(sent('/api/rsMessage/add')).toEqual([{ ...body, message }]);
  expect(says()).toEqual(['发布成功']);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('no picker opens over a post that is already on its way', async () => {
  await show(PublishTimeLine);
  fireEvent.changeText(field(), '晨跑');
  // The row opens its page only 500 ms after this tap. The post is sent before that, so the check
  // made at the moment of opening has to hold the page back.
  press('所在位置');
  press('发布');
  await pass();
  expect(sent('/api/rsMessage/add')).toHaveLength(1);
  expect(navigation.navigate).not.toHaveBeenCalled();
});

test('blanks are no post', async () => {
  await show(PublishTimeLine);
  expect(screen.getByRole('button', { name: '发布' })).toBeDisabled();
  // Two spaces are enough to enable the button, so it is publish that has to refuse them, before
  // any request.
  fireEvent.changeText(field(), '  ');
  press('发布');
  await pass();
  expect(says()).toEqual(['请输入内容！']);
  expect(asked).not.toHaveBeenCalled();
});

/**
 * The type and name stay empty, so the ending of the path is what can tell a film from a photo.
 */
const file = (path: string, size = 1000) => ({ path, size, width: 4, height: 3, mime: '', name: '' });
/**
 * The choice is the place in the action sheet: 0 for photos, 1 for a film. It has no effect when
 * the page opens the picker without asking.
 */
const choose = async (choice: number, files: ReturnType<typeof file>[]) => {
  jest.spyOn(Action, 'showActionSheetWithOptions').mockImplementation((_sheet, chosen) => chosen(choice));
  picked.mockResolvedValue(files);
  press('图片或视频');
  await pass();
};

test('a refused file blocks neither photos nor films', async () => {
  jest.mocked(host.RTModule.FirstFrameWithVideoURL).mockResolvedValue({ path: 'file:///f.jpg', width: 9, height: 16 });
  await show(PublishTimeLine);
  // The ending in capitals has to be recognised as a film too.
  await choose(0, [file('file:///a.MP4')]);
  // 50 times 1024 times 1024 is 52,428,800 bytes; this file is one byte over and refused, while
  // one of exactly that size is taken below.
  await choose(1, [file('file:///b.mp4', 52_428_801)]);
  expect(says()).toEqual(['不支持上传视频文件！', '视频大小不能超过50M']);
  await choose(1, [file('file:///b.mp4', 52_428_800)]);
  // With a film held, the tap is answered by a message at once, so no time has to pass.
  press('图片或视频');
  expect(says().at(-1)).toBe('每次最多只能上传一个视频');

  fireEvent.changeText(field(), '收工');
  press('发布');
  await pass();
  // Width and height are those of the native frame, 9 by 16, not the 4 by 3 that the picker gave;
  // thumbnail and origin come from the mocked upload.
  expect(sent('/api/rsMessage/add')[0].figureQOS).toEqual([
    { thumbnail: 'small', origin: '/0.jpg', itemSeq: 0, size: 0, width: 9, height: 16, type: 'video' },
  ]);
});

test('a post waits for its film, and stays when that cannot be had', async () => {
  const prepared = jest.mocked(host.RTModule.FirstFrameWithVideoURL);
  // Settles the preparation that is running: with a frame it succeeds, without one it fails. Each
  // call of the native method replaces it, so it belongs to the latest film.
  let end: (frame?: { path: string; width: number; height: number }) => void = () => {};
  prepared.mockImplementation(
    () => new Promise((resolve, reject) => (end = (frame) => (frame ? resolve(frame) : reject(new Error())))),
  );
  await show(PublishTimeLine);
  fireEvent.changeText(field(), '收工');
  const publishWith = async (frame?: { path: string; width: number; height: number }) => {
    await choose(1, [file('file:///b.mp4')]);
    press('发布'); // the back key has taken away what says that the film is being prepared
    await pass();
    // The tap on 发布 is remembered but sends nothing as long as the frame is missing.
    expect(sent('/api/rsMessage/add')).toEqual([]);
    end(frame);
    await pass(0); // the page is drawn with it
    await pass();
  };
  // The first round fails: the post stays on the page with its text, and the second round needs
  // only a new film.
  await publishWith();
  expect(sent('/api/rsMessage/add')).toEqual([]);
  expect(says()).toEqual(['转码错误']);
  await publishWith({ path: 'file:///f.jpg', width: 9, height: 16 });
  expect(sent('/api/rsMessage/add')).toMatchObject([{ figureQOS: [{ type: 'video' }] }]);
});

test('who leaves while a film is prepared is not told that the post may still go out', async () => {
  // A promise that never settles keeps the film in preparation for the whole test.
  jest.mocked(host.RTModule.FirstFrameWithVideoURL).mockReturnValue(new Promise(() => {}));
  const question = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  await show(PublishTimeLine);
  await choose(1, [file('file:///b.mp4')]);
  // Takes the listener registered last and hands it a made-up event, in place of a real attempt to
  // leave the page.
  const leave = () => jest.mocked(navigation.addListener).mock.lastCall![1]({ data: {}, preventDefault() {} } as never);
  leave();
  expect(question).toHaveBeenLastCalledWith('是否退出', '退出将不保存结果！', expect.anything(), {});
  await pass();
  fireEvent.changeText(field(), '收工');
  press('发布');
  leave();
  expect(question).toHaveBeenLastCalledWith('是否退出', '退出将不保存结果！', expect.anything(), {}); // nothing goes out without it
});

test('nine photos at most, in their order', async () => {
  await show(PublishTimeLine);
  // Eight photos leave room for exactly one more, which is why the picker is next asked for at
  // most 1.
  const files = Array.from({ length: 8 }, (_file, at) => file(`file:///${at}.jpg`));
  await choose(0, files);
  // The film is turned away with a message, but the photo chosen along with it still becomes the
  // ninth.
  await choose(1, [file('file:///film.mov'), file('file:///8.png')]); // no more question: photos are held
  expect(picked).toHaveBeenLastCalledWith(expect.objectContaining({ mediaType: 'photo', maxFiles: 1 }));
  press('拍摄');
  expect(says()).toEqual(['不支持上传视频文件！', '每次最多只能上传九张图片']);
  expect(navigation.navigate).not.toHaveBeenCalled();

  // Removing one makes room again, so the camera that was refused above now opens.
  press('删除图片1');
  await pass();
  press('拍摄');
  expect(navigation.navigate).toHaveBeenCalledWith('Record', expect.objectContaining({ type: 'photo' }));
  fireEvent.changeText(field(), '收工');
  press('发布');
  await pass();
  // Nothing was requested before, so the first call is the upload. It carries the eight remaining
  // photos as parts of one form, with the latest at the end.
  const [upload] = asked.mock.calls;
  expect(upload![1].form!.map((part) => 'path' in part && part.path)).toEqual(
    [1, 2, 3, 4, 5, 6, 7].map((at) => `file:///${at}.jpg`).concat('file:///8.png'),
  );
});

/**
 * Makes an entry for answers; the message given here is the one the user should read.
 */
const refusing = (message: string) => () => {
  throw new Error(message);
};

// Three rounds: the upload fails, then the post fails after a good upload, then the post succeeds.
// That makes two uploads, since the third round uses the stored photo again, and two posts, since
// the first round never came that far.
test('a failure keeps everything and is told once; photos that arrived are not sent again', async () => {
  await show(PublishTimeLine);
  await choose(0, [file('file:///a.jpg')]);
  fireEvent.changeText(field(), '收工');
  // The second tap comes while the first is still at work and mustn't send or report anything,
  // hence one message for each round.
  const tapTwice = async () => {
    press('发布');
    press('发布');
    await pass();
  };
  answers['/api/storage/redShare'] = refusing('网络连接失败!');
  await tapTwice();
  delete answers['/api/storage/redShare'];
  answers['/api/rsMessage/add'] = refusing('500:服务异常，请稍后重试');
  await tapTwice();
  delete answers['/api/rsMessage/add'];
  await tapTwice();
  expect(says()).toEqual(['网络连接失败!', '500:服务异常，请稍后重试', '发布成功']);
  expect(sent('/api/storage/redShare')).toHaveLength(2);
  expect(sent('/api/rsMessage/add')).toHaveLength(2);
  expect(sent('/api/rsMessage/add')[1]).toMatchObject({ message: '收工', figureQOS: [{ origin: '/0.jpg' }] });
});

test('who leaves while the photos are on their way has posted nothing', async () => {
  await show(PublishTimeLine);
  await choose(0, [file('file:///a.jpg')]);
  fireEvent.changeText(field(), '收工');
  press('发布');
  // The upload has begun but isn't answered yet; when it is, the page has to see that it was left,
  // and stop before posting.
  open = false;
  await pass();
  expect(sent('/api/rsMessage/add')).toEqual([]);
  expect(says()).toEqual([]);
});

/** The parameters of the page that was opened last. */
const opened = () => navigation.navigate.mock.lastCall![1] as any;

test('a topic goes in as long as the text has room', async () => {
  await show(PublishTimeLine);
  const add = async (name: string) => {
    press('话题');
    act(() => opened().onSelected(name));
    await pass();
  };
  // A topic adds its name and three signs: five characters make 133 + 8 = 141, one too many, while
  // four make exactly 140.
  fireEvent.changeText(field(), '字'.repeat(133));
  await add('一二三四五');
  expect(says()).toEqual(['超过140字符']);
  await add('一二三四');
  expect(field().props.value).toBe(`${'字'.repeat(133)}#一二三四# `);
});

test('a place can be chosen and taken back', async () => {
  await show(PublishTimeLine);
  fireEvent.changeText(field(), '收工');
  // A refused post leaves the page open, so the same page can publish once more with the other
  // place.
  answers['/api/rsMessage/add'] = refusing('没有权限');
  // The row is titled with the place's text, so the second round finds it under the name chosen in
  // the first.
  for (const [row, place] of [
    ['所在位置', [104.1, 30.7, '澄江市图书馆', '图书馆', '']],
    ['澄江市图书馆', [null, null, '所在位置', null, '所在位置']],
  ] as const) {
    fireEvent.press(screen.getByText(row));
    await pass();
    act(() => opened().setLocation(...place));
    press('发布');
    await pass();
  }
  // The text 所在位置 stands for no place and goes out as an empty location.
  expect(sent('/api/rsMessage/add')).toMatchObject([
    { location: '澄江市图书馆', longitude: 104.1, latitude: 30.7 },
    { location: '', longitude: null, latitude: null },
  ]);
});

describe('the place picker', () => {
  // City and name are joined for the text of the place, giving 澄江市图书馆.
  const around = { addressComponent: { city: '澄江市' }, pois: [{ uid: '1', name: '图书馆', addr: '青石巷8号' }] };
  const none = [null, null, '所在位置', null, '所在位置'];
  // The phone's 39.9 and 116.4 after conversion by getRealLocation. The longitude comes first
  // here, the other way round from what that function returns.
  const there = [expect.closeTo(116.412628, 6), expect.closeTo(39.907734, 6), '澄江市图书馆', '图书馆', ''];
  const here = async () => ({ latitude: 39.9, longitude: 116.4 });
  const nowhere = async () => Promise.reject(new Error('refused'));

  test.each([
    ['what is around', here, { status: 0, result: around }, '图书馆', there, []],
    ['nothing where the service knows no places', here, { status: 0, result: {} }, '不显示位置', none, []],
    ['nothing when the service refuses', here, { status: 240 }, '不显示位置', none, []],
    ['nothing without a position', nowhere, undefined, '不显示位置', none, ['定位失败，请检查手机设置！']],
  ])('offers %s', async (_what, position, reply, row, handed, messages) => {
    jest.mocked(currentPosition).mockImplementation(position);
    asked.mockResolvedValue(reply as never);
    const setLocation = jest.fn();
    await show(RealLocation, { setLocation, newLoc: '', newLocationName: '所在位置' });
    expect(says()).toEqual(messages);
    fireEvent.press(screen.getByText(row));
    // A second tap, on a page that is already closed, must neither hand over another place nor go
    // back again.
    fireEvent.press(screen.getByText('不显示位置'));
    expect(setLocation.mock.calls).toEqual([handed]);
    expect(navigation.goBack).toHaveBeenCalledTimes(1);
  });

  test('says so when the service cannot be reached, and nothing once it has been left', async () => {
    jest.mocked(currentPosition).mockImplementation(here);
    asked.mockRejectedValue(new Error('网络连接超时，请稍后重试'));
    await show(RealLocation);
    expect(screen.getByText('定位失败，请检查手机设置！')).toBeTruthy();
    expect(screen.queryByText('不显示位置')).toBeNull();

    // The position is refused only after 20 seconds, long enough to leave the page in between.
    jest.mocked(currentPosition).mockImplementation(async () => {
      await new Promise((resolve) => setTimeout(resolve, 20_000));
      return nowhere();
    });
    await show(RealLocation);
    open = false;
    await pass(20_000);
    // This covers the first page too: its failure was shown on the page itself and not as a toast.
    expect(says()).toEqual([]);
  });
});

test('topics for an older text never take the place of newer ones; one tap chooses one', async () => {
  const replies: (() => void)[] = [];
  asked.mockImplementation(
    (_url, { query }) =>
      new Promise((resolve) => {
        // The name repeats the text that was asked for, so the page shows whose reply it has
        // drawn.
        const records = [{ name: `关于${(query as { name: string }).name}`, categoryName: '学习' }];
        replies.push(() => resolve({ success: true, data: { records } } as never));
      }),
  );
  const onSelected = jest.fn();
  await show(TopicList, { onSelected });
  for (const text of ['学', '学习']) fireEvent.changeText(screen.getByPlaceholderText('最多可输入20个字符'), text);
  // The newest request is answered first and the older ones arrive late; these must not replace
  // what is shown.
  for (const reply of replies.toReversed()) {
    reply();
    await pass();
  }
  fireEvent.press(screen.getByText('#关于学习#'));
  fireEvent.press(screen.getByText('#关于学习#'));
  expect(onSelected.mock.calls).toEqual([['关于学习']]);
});

test('where nothing is above the user’s organisation, a post can still be for everybody', async () => {
  // The server answers with null in place of a list, which has to count as no organisations.
  answers['/api/org/parent-branch'] = () => null;
  await show(PublicScope);
  // Throws when the text isn't there, so it needs no expect.
  screen.getByText('默认范围');
});
