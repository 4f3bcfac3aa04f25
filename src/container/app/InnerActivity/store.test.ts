/*
 * Runs the real store and its reducers against a mocked api, to pin down how the answers about
 * activities arrive, fail and overtake each other. Replies are either immediate or held back by
 * the test, so that the order of events is fixed. The top page names the activity being looked at,
 * which decides whether a failure is told. The store lives on from test to test, while the mocks
 * are set again before each.
 */
import { Toast } from '~/component/LGWidget/Toast';
import { beginChange } from '~/core/changes';
import { setTopPage } from '~/navigation/topPage';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import * as api from './api';
import { activityTypes as types } from './types';
import { refreshActivity, renewActivity } from './useActivity';
import '.';

jest.mock('./api');
const calls = jest.mocked(api);
const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});

/**
 * Only id and subject matter to these tests; the cast stands in for the other fields.
 */
const activity = (id: string, subject = '') => ({ id, subject }) as api.ActivityRecord;
/**
 * Nothing empties the store between tests. An id other than a or b in the first test would turn up
 * in the exact comparisons of the second.
 */
const open = (id: string) => store.dispatch(loadAsync(types.GET_ACTIVITY_DETAIL, { id }));
/**
 * A timer fires after the pending promise callbacks, so replies that are already resolved have
 * reached the store by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
/** A reply that comes when the test says so. */
const late = <T>() => {
  // The promise runs its executor at once, so answer is assigned before it is returned; hence the
  // "!".
  let answer!: (value: T) => void;
  const reply = new Promise<T>((resolve) => (answer = resolve));
  return { reply, answer };
};
const see = (id: string) => setTopPage({ state: { params: { id } } } as any);

beforeEach(() => {
  // This forgets calls but keeps implementations, so the replies below must be set anew: one test
  // makes activityDetail reject for good.
  jest.clearAllMocks();
  see('a');
  calls.activityDetail.mockImplementation(async (id) => activity(id, '新'));
  calls.activityPhotos.mockResolvedValue({ photosOrigin: [{ url: 'o' }], photosThumbnail: [{ url: 't', id: '1' }] });
  calls.signCounts.mockResolvedValue({ signIn: 3 });
  calls.ownAttendance.mockResolvedValue({ status: '1' });
  calls.activityVideos.mockResolvedValue([{ playUrl: 'v' }]);
});

test('an activity is there before what belongs to it, of which each may fail for itself', async () => {
  const photos = late<api.ActivityPhotos>();
  calls.activityPhotos.mockReturnValueOnce(photos.reply);
  calls.signCounts.mockRejectedValueOnce(new Error('网络连接失败!'));
  calls.ownAttendance.mockRejectedValueOnce(new Error('网络连接失败!'));
  // Opening resolves although the photos are still held back: it waits for the activity alone.
  await expect(open('a')).resolves.toEqual(activity('a', '新'));
  expect(store.getState()).toMatchObject({
    activityDetailById: { a: { subject: '新' } },
    activityImagesById: { a: undefined },
  });
  photos.answer({ photosOrigin: [{ url: 'o' }], photosThumbnail: [] });
  await settled();
  expect(store.getState()).toMatchObject({
    activityImagesById: { a: { photosOrigin: [{ url: 'o' }] } },
    activitySignStatusNumById: { a: null },
    activityUserDataById: { a: null },
    activityVideosById: { a: [{ playUrl: 'v' }] },
  });
  // Two parts failed with the same message, yet one toast is expected.
  expect(fail.mock.calls).toEqual([['网络连接失败!']]);
  await refreshActivity('a');
  await settled();
  // By now a refresh has brought counts, so this failure must leave them in place instead of
  // writing null.
  calls.signCounts.mockRejectedValueOnce(new Error('网络连接失败!'));
  await refreshActivity('a');
  await settled();
  expect(store.getState().activitySignStatusNumById.a).toEqual({ signIn: 3 }); // older, but true once
});

test('any number of activities are open side by side, and each is emptied by its own opening alone', async () => {
  const slow = late<api.ActivityRecord>();
  calls.activityDetail.mockReturnValueOnce(slow.reply);
  const first = open('a');
  await open('b');
  await settled();
  slow.answer(activity('a', '慢'));
  await expect(first).resolves.toEqual(activity('a', '慢'));
  await settled();
  // Not awaited on purpose: the state is read straight after the dispatch, when b is emptied and
  // its new answer has not come.
  void open('b');
  const { activityDetailById, activityVideosById } = store.getState();
  expect(activityDetailById).toEqual({ a: activity('a', '慢'), b: undefined });
  expect(activityVideosById).toEqual({ a: [{ playUrl: 'v' }], b: undefined });
});

test('an older answer never replaces a newer one, and answers who waits for it all the same', async () => {
  const old = late<api.ActivityRecord>();
  calls.activityDetail.mockReturnValueOnce(old.reply);
  const first = open('a');
  // The refresh starts later but is answered first, so the held reply is the outdated one when it
  // arrives.
  await refreshActivity('a');
  old.answer(activity('a', '旧'));
  await expect(first).resolves.toEqual(activity('a', '旧'));
  expect(store.getState().activityDetailById.a).toEqual(activity('a', '新'));
});

test('who has left an activity is not told that it could not be loaded', async () => {
  calls.activityDetail.mockRejectedValue(new Error('网络连接失败!'));
  await expect(open('a')).rejects.toThrow('网络连接失败!');
  // The first failure was told while a was on top; with b on top the second adds no toast, which
  // leaves the count at one.
  see('b');
  await expect(refreshActivity('a')).resolves.toBe(false);
  expect(fail).toHaveBeenCalledTimes(1);
});

test('of several pages that show an activity one asks for it after a change, and again when that has failed', async () => {
  beginChange('activity')();
  // Two rejections and then the usual reply: the three renewals below make three calls, the last
  // of which succeeds.
  calls.activityDetail.mockRejectedValueOnce(new Error()).mockRejectedValueOnce(new Error());
  await expect(renewActivity('a')).resolves.toBe(false);
  await renewActivity('a');
  await renewActivity('a');
  expect(calls.activityDetail).toHaveBeenCalledTimes(3);
  // A change of 'activities' does not make a single activity outdated, so the count stays at
  // three.
  beginChange('activities')();
  await renewActivity('a');
  expect(calls.activityDetail).toHaveBeenCalledTimes(3);
});
