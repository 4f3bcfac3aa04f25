/*
 * Tests studiedTime and the row MyStudyItem, with courses, series and e-books as its content.
 * Requests, the book service, the action sheet and the toasts are mocked, so a test decides how
 * the server and the download behave and reads the outcome from the calls. `show` renders a row
 * from the base record with some fields changed; `press` touches a text inside `act`, so that the
 * promises it sets off can go on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { Action } from '~/component/popups/Action';
import { request, RequestError } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { bookDownloadService } from '../books/bookDownloadService';
import type { StudyRecord } from './api';
import { MyStudyItem } from './components/MyStudyItem';
import { studiedTime } from './studiedTime';

// The rest of the module stays real, because the tests build their failures with its RequestError.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
jest.mock('../books/bookDownloadService', () => ({ bookDownloadService: { exists: jest.fn(), download: jest.fn() } }));
const asked = jest.mocked(request);
const books = jest.mocked(bookDownloadService);
/**
 * Answers the sheet at once with 0, the option that gives the record up.
 */
const sheet = jest.spyOn(Action, 'showActionSheetWithOptions').mockImplementation((_options, choose) => choose(0));
const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});
const info = jest.spyOn(Toast, 'info').mockImplementation(() => {});
jest.spyOn(Toast, 'success').mockImplementation(() => {});
jest.spyOn(Toast, 'loading').mockImplementation(() => {});

const navigation = { navigate: jest.fn(), isFocused: () => true } as unknown as jest.Mocked<PageNavigation>;
const remove = jest.fn();
const record: StudyRecord = { id: 'r', businessId: 'b', dataSource: '0', title: '某课', isObligatory: '0' };
const show = (more: Partial<StudyRecord>) =>
  render(
    <PageContext.Provider value={navigation}>
      <MyStudyItem item={{ ...record, ...more }} remove={remove} onRefusal={() => {}} />
    </PageContext.Provider>,
  );
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

// Clearing forgets the calls but keeps the implementations, so the sheet and the toasts stay
// mocked. The good reply is set anew, since a rejection set in one test would otherwise last into
// the next.
beforeEach(() => {
  jest.clearAllMocks();
  asked.mockResolvedValue({ success: true, errorMsg: '', data: { id: 'b' } } as any);
});

// 3600 shows that zero minutes are left out between hours and seconds, and 3661.9 that a fraction
// is cut off, not rounded up.
test.each([
  [undefined, '0秒'],
  [59, '59秒'],
  [61, '1分1秒'],
  [3600, '1小时0秒'],
  [3661.9, '1小时1分1秒'],
])('%s seconds read %s', (seconds, text) => expect(studiedTime(seconds)).toBe(text));

test.each([
  ['0', 'CourseDetail'],
  ['2', 'LearnVideos'],
  [undefined, undefined],
  ['7', undefined],
])('a record of the kind %s opens %s', async (dataSource, route) => {
  show({ dataSource });
  await press('某课');
  expect(navigation.navigate.mock.calls).toEqual(route ? [[route, { id: 'b', title: '某课' }]] : []);
});

// An empty value shows the same words as '0', so it is found by 退订 too, but its press stops before
// the sheet.
test.each([
  ['0', 1],
  ['1', 0],
  ['', 0],
])('with isObligatory "%s" a record can be given up: %s', async (isObligatory, times) => {
  show({ isObligatory });
  await press(isObligatory === '1' ? '不可' : '退订');
  expect(sheet).toHaveBeenCalledTimes(times);
  expect(remove).toHaveBeenCalledTimes(times);
});

test('a record that could not be given up stays', async () => {
  asked.mockRejectedValue(new RequestError('必学内容不能退订'));
  show({});
  await press('退订');
  expect(fail).toHaveBeenCalledWith('必学内容不能退订');
  expect(remove).not.toHaveBeenCalled();
});

/**
 * The base record has neither author nor cover, so both reach the reader as undefined.
 */
const read = { id: 'b', data: { title: '某课', author: undefined, typeImg: undefined } };

// One row is pressed twice. The first failure has the very message by which MyStudyBookItem knows
// a book that is gone, and it stops there. The second is any other failure, which is passed over,
// since the book is on the phone: `exists` resolves.
test('a book that is gone does not open; one on the phone opens without the server', async () => {
  books.exists.mockResolvedValue();
  show({ dataSource: '1' });
  asked.mockRejectedValue(new RequestError('找不到该内容或已下架'));
  await press('某课');
  expect(fail).toHaveBeenCalledWith('找不到该内容或已下架');
  expect(navigation.navigate).not.toHaveBeenCalled();
  asked.mockRejectedValue(new RequestError('网络连接失败!'));
  await press('某课');
  expect(navigation.navigate).toHaveBeenCalledWith('BOOK', read);
});

test('a book is fetched first, once, and a failure can be tried again', async () => {
  // A rejection tells that the book is not on the phone, so the press leads to a download.
  books.exists.mockRejectedValue(3);
  let end = (_error?: Error) => {};
  // Leaves the download pending and hands its end to the test: end() resolves it, end(error)
  // rejects it. The second press thus meets a download that is still running.
  books.download.mockImplementation(({ progress }) => {
    // 455 of 1000 bytes are 45.5%, expected below as 45: the fraction is cut off.
    progress!({ bytesWritten: 455, contentLength: 1000 });
    return new Promise((resolve, reject) => {
      end = (error) => (error ? reject(error) : resolve());
    });
  });
  show({ dataSource: '1' });
  await press('某课');
  await press('某课');
  expect(screen.getByText('下载中 45%')).toBeTruthy();
  expect(books.download).toHaveBeenCalledTimes(1);
  await act(async () => end(new Error('下载失败，请稍后重试')));
  expect(info).toHaveBeenCalledWith('下载失败，请稍后重试');
  expect(screen.queryByText(/下载中/)).toBeNull();
  // This press begins a second download, and from here on `end` belongs to that one.
  await press('某课');
  await act(async () => end());
  expect(navigation.navigate.mock.calls).toEqual([['BOOK', read]]);
});
