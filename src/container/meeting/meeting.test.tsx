import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { Toast } from '~/component/LGWidget/Toast';
import { request, RequestError } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { host } from '~/platform/host';
import { storage } from '~/platform/storage';
import { store } from '~/store/store';
import { startSession } from '../mine/session';
import type { DialRecord } from './api';
import CallMeetAddPage from './pages/CallMeetAddPage';
import CallMeetDetailPage from './pages/CallMeetDetailPage';
import CallMeetOperationPage from './pages/CallMeetOperationPage';
import { meetingBody, problemOf } from './plan';
import { recentMeetings, rememberMeeting } from './recent';

jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
jest.mock('~/platform/host', () => ({ host: { RTModule: { RNOpenCallMeeting: jest.fn() } } }));
startSession();
const asked = jest.mocked(request);
const fail = jest.spyOn(Toast, 'fail');
const entered = jest.mocked(host.RTModule.RNOpenCallMeeting);

let isOpen = true;
const listeners: Record<string, (event: object) => void> = {};
const options: { headerRight?: ReactElement<{ onPress: () => unknown }> } = {};
const navigation = {
  isOpen: () => isOpen,
  isFocused: () => true,
  goBack: jest.fn(),
  setOptions: (given: object) => Object.assign(options, given),
  addListener: (name: string, listener: () => void) => {
    listeners[name] = listener;
    return () => {};
  },
} as unknown as jest.Mocked<PageNavigation<any>>;
const open = async (page: ReactNode) => {
  render(
    <Provider store={store as any}>
      <PageContext.Provider value={navigation}>{page}</PageContext.Provider>
    </Provider>,
  );
  await act(async () => {});
};

const held = (id: string): DialRecord => ({
  id,
  subject: `会议${id}`,
  startDate: 0,
  endDate: 1,
  status: 'normal',
  password: 'secret',
  controlPassword: 'secret',
});
const key = 'callMeetListData';

beforeEach(async () => {
  jest.clearAllMocks();
  isOpen = true;
  await storage.removeItem(key);
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test.each(['{', '7', 'null', '[null, {}]'])(
  'recent meetings damaged to %s are none, and joining begins a new list',
  async (text) => {
    await storage.setItem(key, text);
    expect(await recentMeetings()).toEqual([]);
    await rememberMeeting(held('1'));
    expect(await recentMeetings()).toHaveLength(1);
  },
);

test('the phone keeps the last three meetings without their passwords; one that is there keeps its place', async () => {
  for (const id of ['1', '2', '3', '2', '4']) await rememberMeeting(held(id));
  expect((await recentMeetings()).map(({ id }) => id)).toEqual(['4', '3', '2']);
  expect(await storage.getItem(key)).not.toContain('secret');
});

const some = (count: number) => Array.from({ length: count }, (_, place) => ({ id: String(place) }));
test.each([
  ['twelve people', { people: some(12), devices: [] }, undefined],
  ['twelve people and a device', { people: some(12), devices: ['d'] }, { info: '最多选择12互动人员和设备' }],
  ['thirteen people with the caller among them', { people: [...some(12), { id: 'me' }], devices: [] }, undefined],
])('a new meeting of %s', (_, taking, problem) => {
  const plan = { subject: ' ', start: new Date(5), end: new Date(5), brief: '' };
  const body = meetingBody(plan, { ownId: 'me', ...taking });
  expect(problemOf(body, true)).toEqual(problem);
  expect(body.interactions).toHaveLength(12);
  expect(problemOf({ ...body, startDate: 6, subject: '' }, true)).toEqual({ fail: '活动开始时间需要小于结束时间' });
});

describe('joining by number', () => {
  const join = async (password: string) => {
    fireEvent.press(screen.getAllByText('加入会议')[0]!);
    fireEvent.changeText(screen.getByLabelText('会议密码'), password);
    await act(async () => fireEvent.press(screen.getByText('确定')));
  };
  const serve = () =>
    asked.mockImplementation(async (path, options) => {
      if (path !== '/api/dial/auth/normal') return { success: true, data: held('1') } as any;
      if ((options!.query as { password: string }).password !== 'a&b') throw new Error('会议密码错误');
      return { success: true, data: { dialId: '1' } } as any;
    });

  test('a wrong password is told, the right one leads in', async () => {
    serve();
    await open(<CallMeetOperationPage navigation={navigation} params={{}} />);
    fireEvent.changeText(screen.getByLabelText('会议ID'), '702000');
    await join('1');
    expect(fail).toHaveBeenLastCalledWith('会议密码错误');
    expect(await recentMeetings()).toEqual([]);
    await join('a&b');
    expect(JSON.parse(entered.mock.calls[0]![0])).toMatchObject({ activityDetail: { id: '1', joinType: 'call' } });
    expect(screen.getByText('最近加入会议')).toBeTruthy();
  });

  test('nothing opens for who has left', async () => {
    serve();
    await open(<CallMeetOperationPage navigation={navigation} params={{}} />);
    fireEvent.changeText(screen.getByLabelText('会议ID'), '702000');
    const answer = asked.getMockImplementation()!;
    asked.mockImplementation((...call) => {
      isOpen = false;
      return answer(...call);
    });
    await join('a&b');
    expect(entered).not.toHaveBeenCalled();
  });
});

test('a meeting that was refused is still in its form; once sent, it is not sent again and nobody is asked about leaving', async () => {
  const send = () =>
    act(async () => {
      await options.headerRight!.props.onPress();
    });
  const question = jest.spyOn(Alert, 'alert');
  const leaves = () => {
    const event = { preventDefault: jest.fn(), data: {} };
    listeners.beforeRemove!(event);
    question.mock.lastCall?.[2]?.at(-1)?.onPress?.();
    return !event.preventDefault.mock.calls.length;
  };
  await open(<CallMeetAddPage navigation={navigation} params={{}} />);
  fireEvent.changeText(screen.getByLabelText('会议名称'), '支部例会');
  expect(leaves()).toBe(false);
  asked.mockRejectedValueOnce(new Error('网络连接失败!'));
  await send();
  expect(fail).toHaveBeenLastCalledWith('网络连接失败!');
  expect(screen.getByDisplayValue('支部例会')).toBeTruthy();

  let arrive = (_reply: any) => {};
  asked.mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  void options.headerRight!.props.onPress();
  expect(leaves()).toBe(false);
  expect(question.mock.lastCall![1]).toContain('仍可能提交成功');
  await act(async () => arrive({ success: true, data: null }));
  await send();
  expect(asked).toHaveBeenCalledTimes(2);
  expect(leaves()).toBe(true);
});

test('the page of a meeting that was deleted says so and leads back', async () => {
  const errorMsg = '会议不存在或已删除';
  asked.mockRejectedValueOnce(new RequestError(errorMsg, { res: { errorMsg } }));
  await open(<CallMeetDetailPage navigation={navigation} params={{ id: '1' }} />);
  screen.getByText(errorMsg);
  fireEvent.press(screen.getByLabelText('返回'));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
