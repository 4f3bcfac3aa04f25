/*
 * Opens the pages of an activity with canned replies and checks what they show, where they
 * navigate and which requests they send. `replies` maps an address to its answer; tests change
 * that same object between steps to play a server whose data has moved on or that has begun to
 * fail. Several tests let the second read fail on purpose, so that what the user just did must be
 * known from the store alone. `press` and `pass` run inside `act`, so state updates are settled
 * before the next check.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { ServerVersion } from '~/core/serverVersion';
import { host } from '~/platform/host';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { openPage, type Replies } from '../../../../../test/openPage';
import type { ActivityRecord } from '../api';
import { activityTypes } from '../types';

// Jest lifts this call above the imports, so the mock functions have to be made inside the
// factory. `face` below picks one of them up afterwards for its checks.
jest.mock('~/platform/host', () => ({
  host: { RTModule: { RNOpenFaceSignVC: jest.fn(), RNOpenLiveVideo: jest.fn() }, Jump: { jump: jest.fn() } },
}));
const face = jest.mocked(host.RTModule.RNOpenFaceSignVC);

const detail = '/api/amActivity/detail/a';
/**
 * Valid, running and managed by the user. Tests spread it and override what they need: 取消活动, for
 * one, is offered only with `progressStatus` 1.
 */
const activity: Partial<ActivityRecord> = {
  id: 'a',
  subject: '清洁园区',
  type: 'COMMON',
  activityStatus: 1,
  progressStatus: 2,
  operation: true,
};
const open = (replies: Replies, user: object = { type: 'MEMBER' }) =>
  openPage('V20ActivityDetail', { id: 'a' }, replies, user);
/**
 * Waits in real time, which the pages' own delays need: the header runs a chosen deed 100 ms after
 * the tap, so tests pass 150.
 */
const pass = (milliseconds: number) => act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

// Forgets recorded calls, which keeps counts such as those of `face` apart between tests.
// Implementations given to mocks are not undone by it.
beforeEach(() => jest.clearAllMocks());

test.each([
  ['修改活动', 'AmendActivity', 2],
  ['活动总结', 'ActivitySummaryPage', 3],
])('"%s" begins with what another manager has corrected meanwhile, or not at all', async (title, form, status) => {
  const replies: Replies = { [detail]: { ...activity, progressStatus: status } };
  const { navigation } = await open(replies);
  const begin = async () => {
    // 修改活动 stands in the sheet, which has to be opened first; 活动总结 is pressed on the page itself.
    if (form === 'AmendActivity') fireEvent.press(screen.getByLabelText('操作'));
    await press(title);
    await pass(150);
  };
  // The page is already there with its first reply; now the read before the form fails, so the
  // message must show and no form may open.
  replies[detail] = new Error('网络连接失败!');
  await begin();
  screen.getByText('网络连接失败!');
  expect(navigation.navigate).not.toHaveBeenCalled();
  replies[detail] = { ...activity, progressStatus: status, subject: '清洁河道' };
  // The check runs inside `navigate` because the corrected subject has to be in the store at the
  // moment the form opens, not some time later.
  navigation.navigate.mockImplementation(() => {
    expect(store.getState().activityDetailById.a?.subject).toBe('清洁河道');
    return true;
  });
  await begin();
  // Comparing the whole list of calls proves that two attempts led to one navigation, the second.
  expect(navigation.navigate.mock.calls).toEqual([[form, expect.objectContaining({ id: 'a' })]]);
});

test('tapped again once it has worked, 提醒 reminds nobody twice', async () => {
  const { calls } = await openPage('ActivityMemberListPage', { id: 'a' }, { [detail]: activity });
  await press('提醒');
  screen.getByText('提醒成功');
  await press('提醒');
  expect(calls.filter(({ url }) => url === '/api/amActivity/remind')).toHaveLength(1);
});

test('who waits on the page of an activity can write its summary once it has ended', async () => {
  // With `advanceTimers` the fake clock also moves along with real time, so waiting inside
  // `openPage` doesn't hang. It is set up before `Date.now()` is read, so the end date and the
  // timers share one clock.
  jest.useFakeTimers({ advanceTimers: true });
  const replies: Replies = { [detail]: { ...activity, endDate: Date.now() + 60_000 } };
  await open(replies);
  screen.getByText('活动结束后由发起人填写');
  replies[detail] = { ...activity, progressStatus: 3 };
  // The activity ends after 60 seconds; 64 take the clock 4 seconds beyond that, by which time the
  // page must have fetched the ended activity unasked.
  await act(() => jest.advanceTimersByTimeAsync(64_000));
  // Later tests wait with `pass`, which would never finish on a fake clock that nobody advances.
  jest.useRealTimers();
  expect(screen.queryByText('活动结束后由发起人填写')).toBeNull();
});

test('what was cancelled is not offered again and not amended, whether or not it can be read again', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const replies: Replies = { [detail]: { ...activity, progressStatus: 1 } };
  const { navigation, calls } = await open(replies);
  const choose = async (deed: string) => {
    fireEvent.press(screen.getByLabelText('操作'));
    await press(deed);
    await pass(150);
  };
  await choose('取消活动');
  // Set before the confirmation, so the refresh after cancelling fails and only the noted state
  // can take 取消活动 out of the sheet.
  replies[detail] = new Error('服务异常');
  // The third argument of the alert is its list of buttons, and the first of them is 确定. Putting
  // another button first in the header would make this press the wrong one.
  await act(async () => alert.mock.lastCall![2]![0]!.onPress!());
  await pass(50);
  screen.getByText('活动取消成功！');
  expect(calls).toContainEqual({ method: 'DELETE', url: '/api/amActivity/cancel/a' });
  fireEvent.press(screen.getByLabelText('操作'));
  expect(screen.queryByText('取消活动')).toBeNull();

  // Readable and valid again, so that the second page offers 修改活动. The reply turns to cancelled
  // just before the tap, which leaves the fresh read as the sole way to notice.
  replies[detail] = activity;
  const other = await openPage('ActivityDetailPage', { id: 'a' }, replies);
  replies[detail] = { ...activity, activityStatus: 2, progressStatus: 4 }; // by somebody else
  await choose('修改活动');
  expect([...navigation.navigate.mock.calls, ...other.navigation.navigate.mock.calls]).toEqual([]);
  screen.getByText('活动已经取消');
});

test.each(['ActivityDetailPage', 'MeetingDetail'] as const)(
  '%s says that its activity was called off',
  async (page) => {
    // Replaced by the promise's own `resolve` once the page sends its request. Until `arrive` is
    // called the reply is pending, which lets the test look at the page before the activity has
    // come.
    let arrive = (_record: object) => {};
    const { settled } = await openPage(
      page,
      { id: 'off' },
      {
        '/api/amActivity/detail/off': () => new Promise((resolve) => (arrive = resolve)),
      },
    );
    expect(screen.queryByText('已取消')).toBeNull();
    await act(async () => arrive({ ...activity, id: 'off', activityStatus: 2, progressStatus: 4 }));
    await settled();
    screen.getByText('已取消');
  },
);

test('what was amended is shown, whether or not the activity can be read again', async () => {
  // The reply for the activity is an error throughout, so the form gets its starting values from
  // the store.
  void store.dispatch(loadData(activityTypes.GET_ACTIVITY_DETAIL_SUCCESS, activity, { id: 'a' }));
  const replies = { [detail]: new Error('服务异常'), '/api/amUser2activity/list': [] };
  await openPage('AmendActivity', { id: 'a' }, replies);
  fireEvent.changeText(screen.getByLabelText('活动名称'), '清洁河道');
  await press('保存');
  await pass(50);
  screen.getByText('保存成功！');
  expect(store.getState().activityDetailById.a?.subject).toBe('清洁河道');
});

test('a summary that was shared is not offered again, whether or not the activity can be read again', async () => {
  jest.spyOn(ServerVersion, 'compatible_2_1_0').mockReturnValue(true);
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  void store.dispatch(loadData(activityTypes.GET_ACTIVITY_DETAIL_SUCCESS, activity, { id: 'a' }));
  await openPage('ActivitySummaryPage', { id: 'a' }, { [detail]: new Error('服务异常') });
  await press('分享');
  await act(async () => alert.mock.lastCall![2]![0]!.onPress!());
  await pass(50);
  screen.getByText('分享成功');
  expect(screen.queryByText('分享')).toBeNull();
});

test('leave that was asked for is known, whether or not the activity can be read again', async () => {
  await openPage('ActivityLeave', { id: 'a' }, { [detail]: new Error('服务异常') });
  fireEvent.changeText(screen.getByLabelText('请假理由'), '当天出差');
  await press('请假');
  await pass(50);
  screen.getByText('请假成功！');
  // Status "1" means asked for, and with it `offered` no longer gives 我要请假.
  expect(store.getState().activityUserDataById.a).toEqual({ status: '1', remark: '当天出差' });
});

test('who has signed in by the code is counted once it is closed', async () => {
  const counts = '/api/amUser2activity/statusNum';
  const replies: Replies = { [detail]: activity, [counts]: { signIn: 3, sum: 10 } };
  await open(replies);
  screen.getByText(/^3\/10/);
  await press('活动二维码');
  // Somebody signs in while the code is open: 3/10 can turn into 4/10 only if closing it reads the
  // counts again.
  replies[counts] = { signIn: 4, sum: 10 };
  await act(async () => fireEvent.press(screen.getByLabelText('关闭')));
  await pass(50);
  screen.getByText(/^4\/10/);
});

test('the album opens while its activity is on its way, and tells when that could not be had', async () => {
  let arrive = (_reply: Error) => {};
  const replies = { [detail]: () => new Promise((resolve) => (arrive = resolve)) };
  const { navigation } = await open(replies);
  await press('活动相册');
  // The id has to come from the route, as the activity's own reply is still pending here.
  expect(navigation.navigate).toHaveBeenCalledWith('ActivityPhotosPage', { id: 'a' });
  await openPage('ActivityPhotosPage', { id: 'a' }, replies);
  await act(async () => arrive(new Error('服务异常')));
  await pass(50);
  screen.getByText('点击重试');
});

test('only replays that can be played have a tile', async () => {
  // The middle row has no `playUrl` and is dropped by `activityVideos`, so three rows give two
  // tiles.
  const replays = [{ playUrl: '/1.mp4' }, {}, { playUrl: '/3.mp4' }];
  await open({ [detail]: { ...activity, type: 'MEETING', progressStatus: 3 }, '/api/amVideo/listVideo': replays });
  await pass(50);
  expect(screen.getAllByLabelText(/^回放/)).toHaveLength(2);
});

test('who joins is a member or none only once the profile has come', async () => {
  const { calls } = await open({ [detail]: activity }, { isPreliminary: true });
  expect(calls).toEqual([]);
  expect(screen.queryByLabelText('进入活动')).toBeNull();
});

test.each([
  ['stays', true, 1],
  ['has another page in front by then', false, 0],
])('who chooses "人脸签到" and %s meets the camera: %s', async (_, isHere, times) => {
  const { navigation, calls } = await open({ [detail]: activity, '/api/ruvoSmUserFace/get': { file: 'f.jpg' } });
  await press('签到');
  await press('人脸签到');
  // Changed after the choice and before the delay is over, so the page must ask again whether it
  // is in front when the time comes. If it isn't, neither the camera nor the face service is
  // called.
  navigation.isFocused = jest.fn(() => isHere);
  await pass(900);
  expect(face).toHaveBeenCalledTimes(times);
  expect(calls.filter(({ url }) => url.includes('ruvoSmUserFace'))).toHaveLength(times);
});

test('a summary that was saved stands in the list before that can be read again, and can be handed in there', async () => {
  const summaryList = [{ name: '讲党课', tagId: 't', summary: '', summaryFiles: [] }];
  const list = (reply: unknown) => openPage('ActivitySummaryList', { id: 'b' }, { '/api/amActivity/detail/b': reply });
  const { navigation } = await list({ ...activity, id: 'b', summaryList });
  await press('讲党课');
  // Opened with the very parameters the list handed to `navigate`, so the handover between the two
  // pages is tested as well.
  const category = await openPage('ActivitySummaryByCategory', navigation.navigate.mock.lastCall![1] as any);
  fireEvent.changeText(screen.getByLabelText('活动总结'), '大家谈了学习体会');
  await press('保存');
  await pass(100);
  const body = { activityId: 'b', tagId: 't', summary: '大家谈了学习体会', summaryFiles: [] };
  expect(category.calls).toContainEqual({ method: 'POST', url: '/api/amActivity/saveSummary/', body });
  // This reply never arrives, so the saved text can only come from what the app kept.
  const { calls } = await list(() => new Promise(() => {}));
  screen.getByText('大家谈了学习体会');
  await press('提交');
  screen.getByText('提交成功');
  expect(calls).toContainEqual({ method: 'GET', url: '/api/amActivity/addSummary?activityId=b' });
});
