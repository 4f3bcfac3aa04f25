/*
 * Drives whole pages the way a user does: `open` draws one, texts and labels are pressed, and the
 * checks read the screen and the calls that reached the mocks. Requests, the media picker, the
 * native module and the clipboard are replaced, while the upload and opening logic between them
 * runs for real. Time is faked, so nothing asynchronous is finished until `pass` has run; a check
 * placed before it would see the old state. `sent` and `refused` are shared with the request mock,
 * which reads `refused` at each upload, so a test can change the server's mind between two taps.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import ModalInputPage from '~/container/shared/pages/ModalInputPage';
import ModalUploadFilePage from '~/container/shared/pages/ModalUploadFilePage';
import ModalUploadFilePageV2 from '~/container/shared/pages/ModalUploadFilePageV2';
import RectifierDetail from '~/container/shared/pages/RectifierDetail';
import SelectDocuments from '~/container/shared/pages/SelectDocuments';
import { getBaseConfig } from '~/core/environment';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { clipboard } from '~/platform/clipboard';
import { files } from '~/platform/files';
import { host } from '~/platform/host';
import { mediaPicker } from '~/platform/mediaPicker';
import { FileCache } from '~/service/files/FileCache';
import { Toast } from '../LGWidget/Toast';
import { WindowLayers } from '../LGWidget/Window';

// Jest lifts these mocks above the imports, so the pages already load with them. `segment` stays a
// real encoding because a test checks an id with a slash in the address.
jest.mock('~/core/request/request', () => ({
  request: jest.fn(),
  segment: encodeURIComponent,
  isServerAddress: () => true,
}));
jest.mock('~/platform/mediaPicker', () => ({ mediaPicker: { open: jest.fn() } }));
jest.mock('~/platform/host', () => ({ host: { RTModule: { RNOpenFile: jest.fn(), RNOpenVod: jest.fn() } } }));
jest.mock('~/platform/clipboard', () => ({ clipboard: { setText: jest.fn(async () => {}) } }));
// A plain string is drawn as an element of that name, so no image is loaded or cached.
jest.mock('../LGWidget/CacheableImage', () => ({ CacheableImage: 'CacheableImage' }));

const asked = jest.mocked(request);
const picker = jest.mocked(mediaPicker.open);
const { RNOpenFile, RNOpenVod } = jest.mocked(host.RTModule);
const navigation = {
  state: { key: 'page' },
  navigate: jest.fn(),
  goBack: jest.fn(),
  pop: jest.fn(),
  isFocused: () => true,
  isOpen: jest.fn(),
  // Subscribes nothing and returns an empty unsubscriber; the test about leaving a page spies on
  // it to get at the listener.
  addListener: () => () => {},
} as unknown as jest.Mocked<PageNavigation>;
/**
 * The async form also lets promises settle between timers, so `pass(0)` is enough to finish work
 * that waits on no delay.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const tap = (text: string) => fireEvent.press(screen.getByText(text));
const loading = jest.spyOn(Toast, 'loading');

/**
 * Hands the navigation over both as a prop and through the context, since components such as the
 * file opener take it from there.
 */
async function open(Page: ComponentType<any>, params: object = {}) {
  render(
    <PageContext.Provider value={navigation}>
      <Page navigation={navigation} params={params} />
      <WindowLayers />
    </PageContext.Provider>,
  );
  await pass(1000);
}

/**
 * The name is encoded as a real file address would have it: '#50%?' becomes '%2350%25%3F'.
 * `fromPicked` has to decode it again to show the right name.
 */
const addressOf = (name: string) => `file:///tmp/${encodeURIComponent(name)}`;
/**
 * The mime type alone makes these pictures; `fromPicked` doesn't look at the extension.
 */
const picked = (...names: string[]) =>
  names.map((name) => ({ path: addressOf(name), name, width: 4, height: 3, mime: 'image/jpeg', size: 9 }));
/**
 * The answer is set before the press, as the press is what calls the picker. It serves one call
 * only, so each pick brings its own.
 */
const pick = async (names: string[], press: () => void) => {
  picker.mockResolvedValueOnce(picked(...names));
  press();
  await pass(700);
};
const add = () => fireEvent.press(screen.getByLabelText('添加附件'));

/** Names of the files that reached the server; those in `refused` don't get there. */
let sent: string[];
/**
 * May be changed in the middle of a test; the request mock looks here at the moment of each
 * upload.
 */
let refused: string[];

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but keeps implementations. That is why `isOpen` and the request
  // mock, which single tests override, are set again below.
  jest.clearAllMocks();
  navigation.isOpen.mockReturnValue(true);
  sent = [];
  refused = [];
  asked.mockImplementation(async (url, { form }) => {
    const [part] = form ?? [];
    // Requests without a file, such as lists and the attaching to a task, succeed with an empty
    // page of records.
    if (!part || !('path' in part)) return { success: true, data: { records: [], total: 0 } };
    // Thrown before the name is noted, so `sent` holds only what arrived.
    if (refused.includes(part.fileName)) throw new Error('413:文件大小超出限制');
    sent.push(part.fileName);
    // A mismatch throws inside the request, so the page under test takes it for a failed upload.
    expect([url, part]).toEqual([
      '/api/storage/record',
      { name: 'file', path: addressOf(part.fileName), type: 'multipart/form-data', fileName: part.fileName },
    ]);
    return { success: true, data: { url: `/storage/${part.fileName}` } };
  });
});
afterEach(async () => {
  await pass(3000); // the guard against quick taps opens again
  // Comes last, because the wait above needs the fake clock.
  jest.useRealTimers();
});

describe('the attachment page', () => {
  it('sends file by file; after a refusal everything stays and only the rest is sent again', async () => {
    const filesChanged = jest.fn();
    // Has no `url`, so it can't be shown; it must still come back untouched and in its place.
    const unreadable = { name: '没有地址' };
    const names = ['一.jpg', '二.jpg', '第3张#50%?.jpg'];
    await open(ModalUploadFilePage, { files: [unreadable, { url: '/storage/old.jpg' }], filesChanged });
    await pick(names, add);
    expect(screen.queryByLabelText('没有地址')).toBeNull();

    refused = ['二.jpg'];
    tap('保存');
    await pass(0);
    expect(screen.getByText('413:文件大小超出限制')).toBeTruthy();
    // A partial success neither hands the list back nor closes the page.
    expect([filesChanged.mock.calls.length, navigation.goBack.mock.calls.length]).toEqual([0, 0]);
    for (const name of ['old.jpg', ...names]) expect(screen.getByLabelText(name)).toBeTruthy();

    refused = [];
    loading.mockClear();
    tap('保存');
    await pass(0);
    // Each name appears once: the first went in the first round and the other two in the second,
    // so nothing was sent twice.
    expect(sent).toEqual(names);
    // Five steps for two uploads: the count covers the whole list, with the unreadable entry, the
    // old file and the one sent before, as `uploadAttachments` reports a place before it skips it.
    const steps = [1, 2, 3, 4, 5].map((step) => `正在上传${step}/5`);
    expect(loading.mock.calls.map(([text]) => text)).toEqual(['正在上传...', ...steps]);
    expect(screen.getByText('保存成功')).toBeTruthy();
    const [[saved]] = filesChanged.mock.calls;
    // `toBe` asks for the very same object, not an equal one.
    expect(saved[0]).toBe(unreadable);
    expect(saved.slice(1)).toMatchObject(
      ['old.jpg', ...names].map((name) => ({ url: `/storage/${name}`, name, needUpload: false })),
    );
    expect(navigation.goBack).toHaveBeenCalledTimes(1);
  });

  it('hands nothing back once it was left while it was sending, and sends no more', async () => {
    const filesChanged = jest.fn();
    await open(ModalUploadFilePage, { filesChanged });
    await pick(['一.jpg', '二.jpg'], add);
    tap('保存');
    // Closed after the tap, while the saving is already under way.
    navigation.isOpen.mockReturnValue(false);
    await pass(0);
    // The first file still arrives, but the loop in `uploadAttachments` ends when `onChange`
    // answers false, so the second is never begun.
    expect([sent, filesChanged.mock.calls]).toEqual([['一.jpg'], []]);
  });

  it('does not call a file saved for which the server names no place', async () => {
    const filesChanged = jest.fn();
    await open(ModalUploadFilePage, { filesChanged });
    await pick(['一.jpg'], add);
    // The request succeeds but carries no address, which has to count as a failure.
    asked.mockResolvedValue({ success: true, data: null });
    tap('保存');
    await pass(0);
    expect(screen.getByText('上传失败，请重试')).toBeTruthy();
    expect(filesChanged).not.toHaveBeenCalled();
  });

  it('hands back the whole list when saved before it is drawn', async () => {
    const filesChanged = jest.fn();
    const params = { files: [{ url: '/a.jpg' }, { url: '/b.pdf', name: '方案' }], filesChanged };
    // Drawn by hand because `open` would let a second pass first, and the point is a tap before
    // that.
    render(
      <PageContext.Provider value={navigation}>
        <ModalUploadFilePage navigation={navigation} params={params} />
      </PageContext.Provider>,
    );
    tap('保存');
    await pass(600);
    expect(filesChanged.mock.calls[0][0]).toMatchObject(params.files);
    // Both files are on the server already, so saving them needs no request.
    expect(asked).not.toHaveBeenCalled();
  });

  it('asks for no more than may be added, and says why nothing was picked', async () => {
    await open(ModalUploadFilePage, { files: [{ url: '/a.jpg' }], maxFiles: 3, type: 'any' });
    // A rejection whose code isn't handled by `IMAGEPICKINGFAILED`, so the general message is due.
    picker.mockRejectedValueOnce(Object.assign(new Error('broken'), { code: 'other' }));
    add();
    await pass(700);
    // Three allowed and one present leave two to pick.
    expect(picker).toHaveBeenCalledWith({
      mediaType: 'any',
      multiple: true,
      maxFiles: 2,
      loadingLabelText: '正在处理……',
      compressImageQuality: 0.9,
    });
    expect(screen.getByText('文件格式暂不支持，或文件错误')).toBeTruthy();
    await pick(['一.jpg', '二.jpg'], add);
    add();
    await pass(0);
    expect(screen.getByText('最多支持3份文件')).toBeTruthy();
    // One failed and one successful pick. The third tap finds 1 + 2 = 3 files and is turned away
    // before the picker opens.
    expect(picker).toHaveBeenCalledTimes(2);
  });

  it('opens pictures, videos and files, each in its own way, and stops a download at the second tap', async () => {
    // '/2.PNG' checks that the extension is compared without regard to case.
    const paths = ['/1.jpg', '/宣讲.mp4', '/2.PNG', '/方案.pdf'];
    await open(ModalUploadFilePage, { editable: false, files: paths.map((url) => ({ url })) });
    const press = async (name: string) => {
      fireEvent.press(screen.getByLabelText(name));
      await pass(700);
    };
    const at = (path: string) => getBaseConfig() + path;
    await press('2.PNG');
    // The viewer gets the pictures alone, so the index is 1 among them although the file is third
    // on the page.
    expect(navigation.navigate).toHaveBeenCalledWith('LGImageViewer', {
      images: ['/1.jpg', '/2.PNG'].map((path) => ({ url: at(path), type: 'photo' })),
      index: 1,
    });
    await press('宣讲.mp4');
    expect(RNOpenVod).toHaveBeenCalledWith(JSON.stringify({ url: at('/宣讲.mp4') }));

    // The fake download hands its ends and its progress callback out here, so the test decides
    // when it moves on.
    let end: { resolve(path: string): void; reject(error: Error): void };
    let report: (progress: { bytesWritten: number; contentLength: number }) => void;
    jest.spyOn(FileCache, 'downloadFile').mockImplementation((_address, onProgress, onName) => {
      onName?.('key');
      report = onProgress!;
      return new Promise((resolve, reject) => {
        end = { resolve, reject };
      });
    });
    // Rejects with the exact message that `tellFailedDownload` passes over, as a stop by the user
    // is no failure.
    const stop = jest.spyOn(FileCache, 'stopDownload').mockImplementation(() => {
      end.reject(new Error('Download has been aborted'));
    });
    await press('方案.pdf');
    expect(screen.getByLabelText('加载中')).toBeTruthy();
    // 1 of 3 bytes gives 33.33. The next report comes at the same faked instant, within the pace,
    // so 66.67 must not appear.
    act(() => report({ bytesWritten: 1, contentLength: 3 }));
    act(() => report({ bytesWritten: 2, contentLength: 3 })); // too soon to be drawn
    expect(screen.getByText('33.33%')).toBeTruthy();
    await press('方案.pdf');
    expect(stop).toHaveBeenCalledWith('key');
    expect([screen.queryByText(/%/), screen.queryByText(/失败/)]).toEqual([null, null]);

    // The stopped run was forgotten, so this tap starts a new download instead of stopping one.
    await press('方案.pdf');
    end!.reject(new Error('没有网络'));
    await pass(0);
    expect(screen.getByText('下载失败：没有网络')).toBeTruthy();
    await press('方案.pdf');
    end!.resolve('/caches/1.pdf');
    await pass(0);
    // Exactly one opening: neither the stopped nor the failed download led to one.
    expect(RNOpenFile.mock.calls).toEqual([['file:///caches/1.pdf']]);
  });
});

it('shows the address of a link, and copies it at a tap', async () => {
  // The capitals check that a link is recognised whatever its case and copied exactly as written.
  const url = 'HTTPS://example.com/2026?a=1';
  const filesChanged = jest.fn();
  await open(ModalUploadFilePage, { files: [{ url }], filesChanged });
  tap(url);
  await pass(0);
  expect(clipboard.setText).toHaveBeenCalledWith(url);
  expect(screen.getByText('链接复制成功')).toBeTruthy();
  tap('保存');
  await pass(0);
  expect(filesChanged).toHaveBeenCalledWith([expect.objectContaining({ url, type: 'link' })]);
});

it('attaches to a task whatever reached the server, and sends the rest with the next files', async () => {
  const filesChanged = jest.fn();
  await open(ModalUploadFilePageV2, { taskId: 'a/1', seeAll: true, filesChanged });
  // Only the attaching requests carry a `body`; uploads have a `form` and lists a `query`, so they
  // drop out.
  const attached = () => asked.mock.calls.flatMap(([, { body }]) => (body ? [(body as { name: string }).name] : []));
  refused = ['二.jpg'];
  await pick(['一.jpg', '二.jpg'], () => tap('添加'));
  expect(screen.getByText('413:文件大小超出限制')).toBeTruthy();
  expect(attached()).toEqual(['一.jpg']);
  refused = [];
  await pick(['三.jpg'], () => tap('添加'));
  // The file refused before is sent ahead of the new one, and the first isn't attached again.
  expect(attached()).toEqual(['一.jpg', '二.jpg', '三.jpg']);
  expect(asked).toHaveBeenCalledWith('/api/task/v2/atta', {
    changes: expect.anything(),
    method: 'POST',
    body: { name: '二.jpg', url: '/storage/二.jpg', taskId: 'a/1' },
  });
  // Called once in all, so the half-failed round reported nothing.
  expect(filesChanged.mock.calls).toEqual([[expect.objectContaining({ length: 3 })]]);
  // The id is encoded in the address, a%2F1, but stays a/1 in the body above. The list is fetched
  // again last.
  expect(asked).toHaveBeenLastCalledWith('/api/task/v2/atta/a%2F1', {
    method: 'GET',
    query: expect.objectContaining({ edit: true, other: true, current: 1 }),
  });
});

describe('a rectification measure', () => {
  // The theme is judged before the content: the first row breaks both rules and gets the theme's
  // complaint. The last row sits on both limits, 64 and 1800, and passes.
  it.each([
    ['', 1801, '主题不能为空'],
    ['题'.repeat(65), 1, '主题不能超过64个字符'],
    ['题', 1801, '内容不能超过1800字'],
    ['题', 0, '内容不能为空'],
    [' '.repeat(64), 1800, undefined],
  ])('with the theme "%s" and %i signs of content: %s', async (title, length, complaint) => {
    const detailChanged = jest.fn();
    const files = [{ content: '/storage/a.jpg', name: 'a' }];
    // `time` goes in as milliseconds and comes back as a `Date`; the rest must return unchanged.
    const detailData = { title, content: '字'.repeat(length), files, time: 1_700_000_000_000 };
    await open(RectifierDetail, { detailData, editable: true, detailChanged });
    tap('完成');
    if (complaint) {
      expect(screen.getByText(complaint)).toBeTruthy();
      expect(detailChanged).not.toHaveBeenCalled();
    } else expect(detailChanged).toHaveBeenCalledWith({ ...detailData, time: new Date(detailData.time) });
    expect(navigation.goBack).toHaveBeenCalledTimes(complaint ? 0 : 1);
  });

  it('is not left unasked once it has new pictures', async () => {
    const listen = jest.spyOn(navigation, 'addListener');
    // Plays an attempt to leave and returns how often it was held back: 0 lets it go, 1 stops it.
    // The latest listener is taken, as the page may subscribe anew after a change.
    const leave = () => {
      const preventDefault = jest.fn();
      const [, listener] = listen.mock.calls.findLast(([event]) => event === 'beforeRemove')!;
      listener({ preventDefault, data: { action: { type: 'GO_BACK' } } } as any);
      return preventDefault.mock.calls.length;
    };
    await open(RectifierDetail, { editable: true });
    expect(leave()).toBe(0);
    tap('附件');
    // Stands in for the attachment page by calling the `filesChanged` it was given as a parameter.
    act(() => (navigation.navigate.mock.lastCall![1] as any).filesChanged([{ url: '/a.jpg', name: 'a' }]));
    expect(leave()).toBe(1);
    // Clearing mocks wouldn't undo the spy, so it is removed here.
    listen.mockRestore();
  });
});

it('lists the documents that other apps handed over, without folders', async () => {
  const entry = (name: string, isDirectory = false) => ({ name, path: `/${name}`, isDirectory, size: 1 });
  const exists = jest.spyOn(files, 'exists').mockResolvedValue(false);
  // The list is filled from the start, so the empty page below is due to `exists` alone.
  const list = jest.spyOn(files, 'list').mockResolvedValue([entry('通知.pdf'), entry('旧文件', true)]);
  await open(SelectDocuments);
  expect(screen.getByText('暂无内容')).toBeTruthy();
  exists.mockResolvedValue(true);
  await open(SelectDocuments);
  // Each `open` draws anew and `screen` reads the latest drawing. `expect.anything()` means found,
  // null means not drawn.
  expect([screen.queryByText('通知.pdf'), screen.queryByText('旧文件')]).toEqual([expect.anything(), null]);
  list.mockRejectedValue(new Error('读取失败'));
  await open(SelectDocuments);
  expect(screen.getByText('读取失败')).toBeTruthy();
});

it('hands over a long text and leaves the closing to whoever asked for it', async () => {
  const saveFunc = jest.fn();
  await open(ModalInputPage, { text: '原文', saveFunc });
  tap('保存');
  fireEvent.changeText(screen.getByPlaceholderText('请输入...'), '新的');
  tap('保存');
  // An unchanged text is handed over too, and the navigation comes along so that the receiver can
  // close the page.
  expect(saveFunc.mock.calls).toEqual([
    [navigation, '原文'],
    [navigation, '新的'],
  ]);
  expect(navigation.goBack).not.toHaveBeenCalled();
});
