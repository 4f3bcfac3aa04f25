/*
 * Checks the rules for ribbons, rights and steps on bare records, then the countdown, and then
 * whole pages against a faked request function. Each page test fills a shared table of replies,
 * opens a page, presses texts and looks at what is shown and which paths were asked. The table
 * outlives a single test while the recorded calls don't, so a reply stays until a later test
 * replaces or deletes it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { Toast } from '~/component/LGWidget/Toast';
import { request, RequestError } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { store } from '~/store/store';
import type { MicroWish } from './api';
import { countDownText, SimpleCountDown } from './components/SimpleCountDown';
import HelpParirsChooseTipPage from './pages/HelpParirsChooseTipPage';
import HelpParirsDetailPage from './pages/HelpParirsDetailPage';
import HPFollowSetListPage from './pages/HPFollowSetListPage';
import { ribbonOf, rightsOf, stepsOf } from './progress';

// Only the request function is replaced. RequestError stays the real class, so the pages handle a
// faked failure just as they do a real one.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
// The signed-in user is "me" in all tests, which is the id that the records below use for the
// user's own part.
store.addAsyncReducer({ myMes: () => ({ id: 'me' }) });
const asked = jest.mocked(request);
const fail = jest.spyOn(Toast, 'fail');
/**
 * Keyed by the end of a path. A value may be plain data, an error to be thrown, or a promise that
 * holds the answer back.
 */
const replies: Record<string, unknown> = {};
/**
 * Counts since the start of the running test, as the recorded calls are cleared before each one.
 */
const calls = (path: string) => asked.mock.calls.filter(([url]) => url.endsWith(path)).length;
/**
 * Navigating is only recorded, so no second page opens; a test plays that page's part by calling
 * the callbacks found in the recorded parameters.
 */
const navigation = {
  isOpen: () => true,
  isFocused: () => true,
  navigate: jest.fn(),
  goBack: jest.fn(),
  // Answers a function because whoever subscribes expects one for unsubscribing.
  addListener: () => () => {},
} as unknown as jest.Mocked<PageNavigation<any>>;
const open = async (page: ReactElement) => {
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>{page}</PageContext.Provider>
    </Provider>,
  );
  // Lets the first replies arrive and be rendered before the test looks at the page.
  await act(async () => {});
};
/**
 * The asynchronous act also waits for the promise work that the press sets off, so renewals are
 * mostly drawn when it returns.
 */
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

beforeEach(() => {
  // Clears recorded calls but leaves the table of replies alone.
  jest.clearAllMocks();
  asked.mockImplementation(async (url) => {
    // The first key that fits wins, so no key should be the ending of another one. A path without
    // a reply succeeds with null, which is enough for steps whose answer isn't used.
    const path = Object.keys(replies).find((end) => url.endsWith(end));
    // Awaiting here is what allows a reply to be a promise that the test settles later.
    const data = path ? await replies[path] : null;
    if (data instanceof Error) throw data;
    return { success: true, errorMsg: '', data } as any;
  });
});

/**
 * Builds a record from the operators of its steps, in order; the first is the publisher and the
 * second carries the decision. So wish(['a', 'b', 'me']) was published by a, approved by b and
 * taken by me. The extra fields come last and can replace even the nodes.
 */
const wish = (nodes: string[], more: Partial<MicroWish> = {}, operatorResult = 'Pass'): MicroWish => ({
  id: 'w',
  publisher: nodes[0],
  wishNodes: nodes.map((operator, place) => ({ operator, ...(place === 1 && { operatorResult }) })),
  ...more,
});
/**
 * The rules only ask whether there is a completion time, so 1 will do.
 */
const reported = { completeTime: 1 };

// Each row gives a record, its ribbon and the rights of "me". Undefined means no ribbon at all,
// unlike the text for a wish still waiting. Three nodes with a completion time let the publisher
// confirm; the fourth node ends that right.
test.each<[string, MicroWish, string | undefined, string[]]>([
  ['without steps', wish([]), '待审批', []],
  ['not approved yet', wish(['a']), '待审批', []],
  ['open', wish(['a', 'b']), '待认领', ['claims']],
  ['open, my own', wish(['me', 'b']), '待认领', []],
  ['refused', wish(['a', 'b'], {}, 'Refuse'), undefined, []],
  ['without a decision', wish([], { wishNodes: [{ operator: 'a' }, { operator: 'b' }] }), undefined, []],
  ['taken by me', wish(['a', 'b', 'me']), '已认领', ['reports']],
  ['taken by somebody else', wish(['a', 'b', 'c']), '已认领', []],
  ['reported by me', wish(['a', 'b', 'me'], reported), '已认领', []],
  ['reported to me', wish(['me', 'b', 'c'], reported), '已认领', ['confirms']],
  ['done', wish(['me', 'b', 'c', 'me'], reported), '已完结', []],
])('a wish %s', (_name, record, ribbon, rights) => {
  expect(ribbonOf(record)?.text).toBe(ribbon);
  // Turns the flags into the names of the rights given, so a right too many fails the test as well
  // as a missing one.
  expect(Object.entries(rightsOf(record, 'me')).flatMap(([right, given]) => (given ? [right] : []))).toEqual(rights);
});

test('the steps of a wish without any begin with the administration', () => {
  // The record has no nodes, but one is filled in for reading. That makes the length 1, so place 0
  // is taken and place 1 is the next step, marked here with a star.
  const steps = stepsOf(wish([]));
  expect(steps.map(({ text, isNext }) => text + (isNext ? '*' : ''))).toEqual([
    '已申请',
    '待审批*',
    '待认领',
    '未完结',
  ]);
  expect(steps[0]!.node!.operatorName).toBe('管理员');
});

// 93,784 s are one day (86,400) and 7,384 s, which is 2 h, 3 min and 4 s. Below one day the day
// part is left out, and zero already counts as over.
test.each([
  [93_784, '等待确认,剩余时间 01天02:03:04'],
  [59, '等待确认,剩余时间 00:00:59'],
  [0, '等待确认,已超时'],
  [-5, '等待确认,已超时'],
])('%i s left read "%s"', (seconds, text) => expect(countDownText(seconds)).toBe(text));

test('the countdown ends once, also when it was over before it began', () => {
  jest.useFakeTimers();
  const onEnd = jest.fn();
  // Ends two seconds ahead: after one second one is left, and the five that follow run well past
  // the end, where a second call of onEnd would show.
  render(<SimpleCountDown countDownTime={Date.now() + 2000} onEnd={onEnd} />);
  act(() => jest.advanceTimersByTime(1000));
  screen.getByText('等待确认,剩余时间 00:00:01');
  act(() => jest.advanceTimersByTime(5000));
  screen.getByText('等待确认,已超时');
  expect(onEnd).toHaveBeenCalledTimes(1);
  // Later tests wait for real promises and timeouts, which would stand still with faked timers.
  jest.useRealTimers();
});

test('after a claim no button of the step before stays, even when the wish cannot be read again', async () => {
  replies['minuteWish/'] = wish(['a', 'b']);
  await open(<HelpParirsDetailPage navigation={navigation} params={{ id: 'w' }} />);
  // Set after the page has opened, so the first reading succeeds and only the renewal after the
  // claim fails.
  replies['minuteWish/'] = new RequestError('网络连接失败!');
  await press('我要认领');
  expect(calls('/claim')).toBe(1);
  expect(screen.queryByText('我要认领')).toBeNull();
  await screen.findByText('点击重试');
  // Now the third node names "me", so the retry has to bring the button for giving the claim back.
  replies['minuteWish/'] = wish(['a', 'b', 'me']);
  await press('点击重试');
  screen.getByText('取消认领');
});

test('a refused claim leaves the wish as it is and says why', async () => {
  replies['minuteWish/'] = wish(['a', 'b']);
  replies['/claim'] = new RequestError('该微心愿已被认领');
  await open(<HelpParirsDetailPage navigation={navigation} params={{ id: 'w' }} />);
  await press('我要认领');
  expect(fail).toHaveBeenCalledWith('该微心愿已被认领');
  screen.getByText('我要认领');
  // The one reading is that of the opening; this refusal brought no second one.
  expect(calls('minuteWish/')).toBe(1);
  // Otherwise claims would be refused in later tests too.
  delete replies['/claim'];
});

test('the last follow that goes takes the filter back to all centres', async () => {
  // With one follow the option for followed centres isn't grey, so the scope "Focus" is kept on
  // the first confirmation.
  replies.myFollows = [{ id: 'f', serviceCenterId: 'c' }];
  const finishBlock = jest.fn();
  // The type "X" fits none of the chips and still has to come back unchanged.
  const chooseData = { type: 'X', status: 'Pass', scope: 'Focus' } as const;
  await open(<HelpParirsChooseTipPage navigation={navigation} params={{ chooseData, finishBlock }} />);
  await press('确定');
  expect(finishBlock).toHaveBeenLastCalledWith(chooseData);
  await press('设置');
  // The parameters of the latest navigation, from which the callback meant for the page of follows
  // is taken.
  const told = navigation.navigate.mock.lastCall![1] as any;
  // Reports that no follow is left. The record read at the start still holds one, so this also
  // shows that the later word wins.
  act(() => told.finishBlock(false));
  await press('确定');
  expect(finishBlock).toHaveBeenLastCalledWith({ ...chooseData, scope: 'All' });
});

test('a centre is followed once, until the follows have been read again', async () => {
  replies['list/-1'] = [{ id: 'a', name: '青石镇' }];
  replies['serviceCenter/list'] = { records: [{ id: 'c', name: '一号中心' }] };
  replies.listPC = new RequestError('网络连接失败!');
  replies.myFollows = [];
  const finishBlock = jest.fn();
  await open(<HPFollowSetListPage navigation={navigation} params={{ finishBlock }} />);
  let answer!: (follows: unknown) => void;
  // Replaces the reply after opening, so the first reading found no follows and the one after
  // following hangs until answer is called.
  replies.myFollows = new Promise((resolve) => {
    answer = resolve;
  });
  await press('关注');
  await press('关注');
  // Both presses fell into the time when the follows were still being read, and only one request
  // went out.
  expect(calls('/follow')).toBe(1);
  await act(async () => answer([{ id: 'f', serviceCenterId: 'c', serviceCenterName: '一号中心' }]));
  screen.getByText('删除');
  // The opener is told twice: none at the opening, some once the new follows have arrived.
  expect(finishBlock.mock.calls).toEqual([[false], [true]]);

  await press('所有区域');
  await press('青石镇');
  expect(fail).toHaveBeenCalledWith('网络连接失败!');
  screen.getByText('区域：青石镇');
  // The failed reading for the area leaves no centres of the earlier area in the list, so the name
  // is found just once.
  expect(screen.getAllByText('一号中心')).toHaveLength(1); // that of the follows
});
