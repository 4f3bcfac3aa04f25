import { act, fireEvent, screen } from '@testing-library/react-native';
import { host } from '~/platform/host';
import { store } from '~/store/store';
import { openPage, type Replies } from '../../../../../test/openPage';
import type { ActivityRecord } from '../api';

jest.mock('~/platform/host', () => ({
  host: { RTModule: { RNOpenFaceSignVC: jest.fn(), RNOpenLiveVideo: jest.fn() }, Jump: { jump: jest.fn() } },
}));
const face = jest.mocked(host.RTModule.RNOpenFaceSignVC);

const detail = '/api/amActivity/detail/a';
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
const pass = (milliseconds: number) => act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

beforeEach(() => jest.clearAllMocks());

test.each([
  ['修改活动', 'AmendActivity', 2],
  ['活动总结', 'ActivitySummaryPage', 3],
])('"%s" begins with what another manager has corrected meanwhile, or not at all', async (title, form, status) => {
  const replies: Replies = { [detail]: { ...activity, progressStatus: status } };
  const { navigation } = await open(replies);
  const begin = async () => {
    if (form === 'AmendActivity') fireEvent.press(screen.getByLabelText('操作'));
    await press(title);
    await pass(150);
  };
  replies[detail] = new Error('网络连接失败!');
  await begin();
  screen.getByText('网络连接失败!');
  expect(navigation.navigate).not.toHaveBeenCalled();
  replies[detail] = { ...activity, progressStatus: status, subject: '清洁河道' };
  navigation.navigate.mockImplementation(() => {
    expect(store.getState().activityDetailById.a?.subject).toBe('清洁河道');
    return true;
  });
  await begin();
  expect(navigation.navigate.mock.calls).toEqual([[form, expect.objectContaining({ id: 'a' })]]);
});

test('who has signed in by the code is counted once it is closed', async () => {
  const counts = '/api/amUser2activity/statusNum';
  const replies: Replies = { [detail]: activity, [counts]: { signIn: 3, sum: 10 } };
  await open(replies);
  screen.getByText(/^3\/10/);
  await press('活动二维码');
  replies[counts] = { signIn: 4, sum: 10 };
  await act(async () => fireEvent.press(screen.getByLabelText('关闭')));
  await pass(50);
  screen.getByText(/^4\/10/);
});

test('only replays that can be played have a tile', async () => {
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
  navigation.isFocused = jest.fn(() => isHere);
  await pass(900);
  expect(face).toHaveBeenCalledTimes(times);
  expect(calls.filter(({ url }) => url.includes('ruvoSmUserFace'))).toHaveLength(times);
});
