/*
 * Drives the meeting pages through `openPage`, which answers requests from a table of replies by
 * path, and checks the rules of the plan and of the recent list directly. The native room is a
 * mock, so entering a meeting shows as a call to `RNOpenCallMeeting`. The recent list lives in
 * storage and outlasts a test, which is why it is removed before each one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { takeTap } from '~/core/tapGuard';
import { host } from '~/platform/host';
import { storage } from '~/platform/storage';
import { openPage, type Replies } from '../../../test/openPage';
import type { DialRecord } from './api';
import { meetingBody, problemOf } from './plan';
import { recentMeetings, rememberMeeting } from './recent';

// Jest lifts this call above the imports, so the pages get this `host` too. It has nothing but the
// one method that opens a room.
jest.mock('~/platform/host', () => ({ host: { RTModule: { RNOpenCallMeeting: jest.fn() } } }));
const entered = jest.mocked(host.RTModule.RNOpenCallMeeting);

/**
 * A meeting that isn't cancelled. Both passwords are the same word, so one search of the stored
 * text finds either.
 */
const held = (id: string): DialRecord => ({
  id,
  subject: `会议${id}`,
  startDate: 0,
  endDate: 1,
  status: 'normal',
  password: 'secret',
  controlPassword: 'secret',
});
/**
 * Has to equal the key in `recent.ts`, which doesn't export it. With another key the damaged texts
 * would be written where nobody reads them.
 */
const key = 'callMeetListData';

beforeEach(async () => {
  jest.clearAllMocks();
  await storage.removeItem(key);
});

// The first text doesn't parse, the next two parse to something that is no array, and the last is
// an array whose rows have no id. Each way has to end in an empty list, not in an error.
test.each(['{', '7', 'null', '[null, {}]'])(
  'recent meetings damaged to %s are none, and joining begins a new list',
  async (text) => {
    await storage.setItem(key, text);
    expect(await recentMeetings()).toEqual([]);
    await rememberMeeting(held('1'));
    expect(await recentMeetings()).toHaveLength(1);
  },
);

// The list grows to 1, then 2 1, then 3 2 1. The second 2 is there already and changes nothing; 4
// goes to the front and pushes 1 out, which leaves 4 3 2.
test('the phone keeps the last three meetings without their passwords; one that is there keeps its place', async () => {
  for (const id of ['1', '2', '3', '2', '4']) await rememberMeeting(held(id));
  expect((await recentMeetings()).map(({ id }) => id)).toEqual(['4', '3', '2']);
  expect(await storage.getItem(key)).not.toContain('secret');
});

/**
 * The ids run from "0" upwards, so none of them is the caller's "me".
 */
const some = (count: number) => Array.from({ length: count }, (_, place) => ({ id: String(place) }));
// Twelve is the limit for people and devices together: 12 + 0 passes and 12 + 1 is refused. In the
// last case "me" is dropped from thirteen, and twelve are left.
test.each([
  ['twelve people', { people: some(12), devices: [] }, undefined],
  ['twelve people and a device', { people: some(12), devices: ['d'] }, { info: '最多选择12互动人员和设备' }],
  ['thirteen people with the caller among them', { people: [...some(12), { id: 'me' }], devices: [] }, undefined],
])('a new meeting of %s', (_, taking, problem) => {
  // Both values sit on the edge of what is accepted: a start equal to the end, and a subject that
  // is a blank but not empty.
  const plan = { subject: ' ', start: new Date(5), end: new Date(5), brief: '' };
  const body = meetingBody(plan, { ownId: 'me', ...taking });
  expect(problemOf(body, true)).toEqual(problem);
  expect(body.interactions).toHaveLength(12);
  // Two things are wrong here, the start of 6 after the end of 5 and the empty subject. The time
  // is checked first, so only that is told.
  expect(problemOf({ ...body, startDate: 6, subject: '' }, true)).toEqual({ fail: '活动开始时间需要小于结束时间' });
});

describe('joining by number', () => {
  // Opens the password popup, fills it in and confirms. The last press is awaited in `act`, so the
  // requests and the state they set have settled before a test looks.
  const join = async (password: string) => {
    fireEvent.press(screen.getAllByText('加入会议')[0]!);
    fireEvent.changeText(screen.getByLabelText('会议密码'), password);
    await act(async () => fireEvent.press(screen.getByText('确定')));
  };
  // Joining takes two requests: number and password give a `dialId`, and that id gives the record.
  // The password "a&b" is accepted only as `a%26b`, since a bare "&" would end the parameter.
  const replies: Replies = {
    '/api/dial/auth/normal': ({ url }: { url: string }) =>
      url.includes('password=a%26b') ? { dialId: '1' } : new Error('会议密码错误'),
    '/api/dial/1': held('1'),
  };

  test('a wrong password is told, the right one leads in', async () => {
    await openPage('CallMeetOperationPage', {}, replies);
    fireEvent.changeText(screen.getByLabelText('会议ID'), '702000');
    await join('1');
    screen.getByText('会议密码错误');
    expect(await recentMeetings()).toEqual([]);
    await join('a&b');
    expect(JSON.parse(entered.mock.calls[0]![0])).toMatchObject({ activityDetail: { id: '1', joinType: 'call' } });
    screen.getByText('最近加入会议');
  });

  test('nothing opens for who has left', async () => {
    // The user goes back while the second request is being answered. Both requests are made, yet
    // the room must stay shut.
    const page = await openPage(
      'CallMeetOperationPage',
      {},
      {
        ...replies,
        '/api/dial/1'() {
          page.navigation.goBack();
          return held('1');
        },
      },
    );
    fireEvent.changeText(screen.getByLabelText('会议ID'), '702000');
    await join('a&b');
    expect(page.calls).toHaveLength(2);
    expect(entered).not.toHaveBeenCalled();
  });
});

// The clock is set by hand. The row is tapped at 10 000 ms, and a press on the same spot at 11 000
// brings up the question instead of the room.
test('a double tap leads into one room; after a slow one on the row of a meeting the user is asked first', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(10_000);
  const spot = { pageX: 195, pageY: 110 };
  takeTap({ current: null }, '会议1', spot); // the row
  await openPage('CallMeetDetailPage', { id: '1' }, { '/api/dial/1': held('1') });
  const enter = () => fireEvent.press(screen.getByLabelText('进入会议'), { nativeEvent: spot });
  now.mockReturnValue(11_000);
  const question = jest.spyOn(Alert, 'alert');
  enter();
  expect(question).toHaveBeenLastCalledWith('提示信息', '确定进入会议？', expect.any(Array), {});
  expect(entered).not.toHaveBeenCalled();
  // Three seconds after the row the press counts as meant. Two presses at the same instant still
  // open just one room.
  now.mockReturnValue(13_000);
  enter();
  enter();
  expect(entered).toHaveBeenCalledTimes(1);
  now.mockRestore();
});

test('a meeting that was refused is still in its form; once sent, it is not sent again and nobody is asked about leaving', async () => {
  const question = jest.spyOn(Alert, 'alert');
  // Changed while the test runs: the first sending is refused, the second waits for `arrive`.
  const replies: Record<string, unknown> = { '/api/dial': new Error('会议时间冲突') };
  const page = await openPage('CallMeetAddPage', {}, replies);
  const send = () => act(async () => fireEvent.press(screen.getByText('发布')));
  // Tells whether the page may go: it sends the event of leaving, presses the last button of the
  // latest question and looks whether the event was prevented.
  const leaves = async () => {
    const event = { preventDefault: jest.fn(), data: {} };
    await page.tell('beforeRemove', event);
    question.mock.lastCall?.[2]?.at(-1)?.onPress?.();
    return !event.preventDefault.mock.calls.length;
  };
  fireEvent.changeText(screen.getByLabelText('会议名称'), '支部例会');
  expect(await leaves()).toBe(false);
  await send();
  screen.getByText('会议时间冲突');
  screen.getByDisplayValue('支部例会');

  // The promise puts its `resolve` here at once, so the test decides when the reply comes. Until
  // then the sending is under way.
  let arrive = (_reply: unknown) => {};
  replies['/api/dial'] = new Promise((resolve) => (arrive = resolve));
  await send();
  expect(await leaves()).toBe(false);
  expect(question.mock.lastCall![1]).toContain('仍可能提交成功');
  await act(async () => arrive(null));
  // Pressed after the success, this must send nothing: the two POSTs counted are the refused one
  // and the accepted one.
  await send();
  expect(page.calls.filter(({ method }) => method === 'POST')).toHaveLength(2);
  expect(await leaves()).toBe(true);
});

// The back button has to work even though no record was loaded.
test('the page of a meeting that was deleted says so and leads back', async () => {
  const page = await openPage('CallMeetDetailPage', { id: '1' }, { '/api/dial/1': new Error('会议不存在或已删除') });
  expect(screen.getAllByText('会议不存在或已删除')).not.toHaveLength(0);
  fireEvent.press(screen.getByLabelText('返回'));
  expect(page.navigation.goBack).toHaveBeenCalledTimes(1);
});

test('a meeting finds its devices in any branch: the whole tree comes for who names no organisation', async () => {
  const tree = {
    id: '1',
    name: '集团党委',
    children: [{ id: '2', name: '机关党总支', children: [{ id: '3', name: '财务部党支部' }] }],
  };
  const selectParty = jest.fn();
  // An address with a query gets an empty list and one without gets the tree, so the test fails if
  // the page names an organisation.
  const replies: Replies = { '/api/device/layer': ({ url }: { url: string }) => (url.includes('?') ? [] : tree) };
  await openPage('CallMeetOrgDeviceTreePage', { selectParty }, replies);
  fireEvent.press(screen.getByLabelText('展开机关党总支'));
  fireEvent.press(await screen.findByText('财务部党支部'));
  expect(selectParty).toHaveBeenCalledWith(expect.objectContaining({ id: '3' }));
});
