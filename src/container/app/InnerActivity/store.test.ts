import { Toast } from '~/component/LGWidget/Toast';
import { loadAsync, loadData } from '~/store/actions';
import { store } from '~/store/store';
import * as api from './api';
import { activityTypes as types } from './types';
import '.';

jest.mock('./api');
const calls = jest.mocked(api);
const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});

const activity = (id: string, subject = '') => ({ id, subject }) as api.ActivityRecord;
const open = (id: string) => store.dispatch(loadAsync(types.GET_ACTIVITY_DETAIL, { id }));
const list = (action: string, type?: string) => store.dispatch(loadAsync(action, { type }));
const rows = (...ids: string[]) => ids.map((id) => activity(id));
const shown = () => store.getState().activityList.records.map(({ id, subject }) => id + subject);
const settled = () => new Promise((resolve) => setTimeout(resolve));
/** A reply that comes when the test says so. */
const late = <T>() => {
  let answer!: (value: T) => void;
  const reply = new Promise<T>((resolve) => (answer = resolve));
  return { reply, answer };
};
const pageOf = (current: number, records: api.ActivityRecord[]) =>
  ({ success: true, data: { current, pages: 3, records } }) as any;

beforeEach(async () => {
  jest.clearAllMocks();
  calls.activityDetail.mockImplementation(async (id) => activity(id, '新'));
  calls.activityPhotos.mockResolvedValue({ photosOrigin: [{ url: 'o' }], photosThumbnail: [{ url: 't', id: '1' }] });
  calls.signCounts.mockResolvedValue({ signIn: 3 });
  calls.ownAttendance.mockResolvedValue({ status: '1' });
  calls.activityVideos.mockResolvedValue([{ playUrl: 'v' }]);
  calls.activityList.mockResolvedValue(pageOf(1, rows('a', 'b')));
  await list(types.GET_ACTIVITY_LIST, 'DYDH');
});

test('an activity is there before what belongs to it, of which a failure takes away only the rest', async () => {
  const photos = late<api.ActivityPhotos>();
  calls.activityPhotos.mockReturnValueOnce(photos.reply);
  calls.signCounts.mockRejectedValueOnce(new Error('网络连接失败!'));
  await expect(open('a')).resolves.toEqual(activity('a', '新'));
  expect(store.getState()).toMatchObject({ activityDetail: { id: 'a' }, activityImages: { photosOrigin: [] } });
  photos.answer({ photosOrigin: [{ url: 'o' }], photosThumbnail: [] });
  await settled();
  expect(store.getState()).toMatchObject({ activityImages: { photosOrigin: [{ url: 'o' }] }, activityVideos: [] });
  expect(fail.mock.calls).toEqual([['网络连接失败!']]);
  await store.dispatch(loadAsync(types.REFRESH_ACTIVITY_DETAIL, { id: 'b' }));
  await settled();
  expect(calls.activityDetail).toHaveBeenLastCalledWith('a');
  expect(store.getState()).toMatchObject({ activitySignStatusNum: { signIn: 3 }, activityVideos: [{ playUrl: 'v' }] });
  void open('b');
  expect(store.getState()).toMatchObject({ activityDetail: {}, activityVideos: [], activityUserData: {} });
});

test('what arrives for an activity that is no longer the open one changes nothing of the other', async () => {
  await open('a');
  const old = late<api.ActivityRecord>();
  calls.activityDetail.mockReturnValueOnce(old.reply);
  const refreshed = store.dispatch(loadAsync(types.REFRESH_ACTIVITY_DETAIL));
  await open('b');
  old.answer(activity('a', '旧'));
  await refreshed;
  await settled();
  expect(store.getState().activityDetail).toEqual(activity('b', '新'));
});

test('who asked for an activity twice gets the second answer both times', async () => {
  calls.activityDetail.mockReturnValueOnce(late<api.ActivityRecord>().reply);
  const first = open('a');
  await open('a');
  await expect(first).resolves.toEqual(activity('a', '新'));
});

test('a refresh without an open activity asks for nothing and ends', async () => {
  calls.activityDetail.mockRejectedValueOnce(new Error('活动不存在'));
  await expect(open('gone')).rejects.toThrow('活动不存在');
  await store.dispatch(loadAsync(types.REFRESH_ACTIVITY_DETAIL));
  expect(calls.activityDetail).toHaveBeenCalledTimes(1);
});

test.each([
  ['the row that was opened', 1, 'b', ['a', 'b新']],
  ['its own row, should the list have moved since', 0, 'b', ['a', 'b新']],
  ['no row of an activity that is not in the list', 1, 'c', ['a', 'b']],
  ['no row when none was opened', -1, 'b', ['a', 'b']],
])('a loaded activity replaces %s', async (_, index, id, expected) => {
  void store.dispatch(loadData(types.CHANGE_ACTIVITY_INDEX, index));
  await open(id);
  expect(shown()).toEqual(expected);
});

test('a further page is added if it follows, and those of another category never are', async () => {
  calls.activityList.mockResolvedValueOnce(pageOf(3, rows('x')));
  await list(types.GET_ACTIVITY_LIST_MORE, 'DYDH');
  expect(shown()).toEqual(['a', 'b']);
  calls.activityList.mockResolvedValueOnce(pageOf(2, rows('c')));
  await list(types.GET_ACTIVITY_LIST_MORE, 'DYDH');
  expect(calls.activityList).toHaveBeenLastCalledWith('DYDH', 2);
  expect(shown()).toEqual(['a', 'b', 'c']);

  const old = late<any>();
  calls.activityList.mockReturnValueOnce(old.reply);
  const refreshed = list(types.REFRESH_ACTIVITY_LIST, 'DYDH');
  void list(types.GET_ACTIVITY_LIST);
  expect(shown()).toEqual([]);
  await settled();
  old.answer(pageOf(1, rows('old')));
  await refreshed;
  expect(calls.activityList).toHaveBeenLastCalledWith('', 1);
  expect(shown()).toEqual(['a', 'b']);
});
