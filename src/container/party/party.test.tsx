/*
 * Runs pages, cards and small helpers of the party container against the real store, with the
 * request function mocked and the clock faked. A page test says through `asked` what the server
 * answers, mounts with `open`, moves time with `later`, then looks at the screen, the calls or the
 * store. The store is one for the whole file, so what a test loads is still held in the next,
 * while `beforeEach` renews the clock and the records of calls.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Alert, AppState } from 'react-native';
import { Provider } from 'react-redux';
import { Toast } from '~/component/LGWidget/Toast';
import { beginChange } from '~/core/changes';
import { RequestError } from '~/core/request/failure';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { storage } from '~/platform/storage';
import { loadAsync, loadData, SAVE_NAV } from '~/store/actions';
import { store } from '~/store/store';
import { startSession } from '../mine/session';
import './index';
import type { AppointmentRow } from './checkup/api';
import { SelfCheckCard } from './checkup/components/CheckCards';
import { MyCheckupList } from './checkup/components/MyCheckupList';
import { lastTick } from './checkup/components/ReportHead';
import { countdown } from './checkup/countdown';
import CheckOthersList from './checkup/pages/CheckOthersList';
import PartyAppointment from './checkup/pages/PartyAppointment';
import SelfExam from './checkup/pages/SelfExam';
import EvaluateList from './managers/pages/EvaluateList';
import { problemWith } from './managers/pages/EvaluatePerson';
import OrderDetail from './managers/pages/OrderDetail';
import PublicityConfirm from './managers/pages/PublicityConfirm';
import { HeartHealthTreatment } from './stages/components/HeartHealthTreatment';
import { personalityItems } from './stages/pages/Explain';
import Heart from './stages/pages/Heart';
import PublicityReport from './stages/pages/PublicityReport';
import { GET_PARTY_COURSE } from './stages/store';
import { editPartySpiritTypes as menu } from './tab/store';

// Replaces `request` alone. The other exports of the module stay real, so paths and errors are
// made as in the app.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
startSession();
const asked = jest.mocked(request);
const info = jest.spyOn(Toast, 'info');
const alert = jest.spyOn(Alert, 'alert');
const reply = (data: unknown) => ({ success: true, errorMsg: '', data }) as any;
/**
 * Moves the fake clock within `act`, so that state set by timers is rendered before the next line.
 * With 0 it passes no time but lets answered promises through.
 */
const later = (time = 0) => act(() => jest.advanceTimersByTimeAsync(time));
/**
 * Shared by the pages of a test, so calls of goBack from two pages add up in one count. It reports
 * itself open and focused throughout.
 */
const navigation = {
  isOpen: () => true,
  isFocused: () => true,
  state: { key: 'page' },
  goBack: jest.fn(),
  navigate: jest.fn(),
  setOptions() {},
  addListener: () => () => {},
} as unknown as jest.Mocked<PageNavigation<any>>;
/**
 * Waits once after mounting, so the first answers are on screen when it returns. Opening a second
 * page leaves the first mounted; `screen` then follows the newer one.
 */
const open = async (page: ReactElement) => {
  const opened = render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>{page}</PageContext.Provider>
    </Provider>,
  );
  await later();
  return opened;
};

// clearAllMocks forgets calls but keeps implementations: an answer set with mockResolvedValue
// lasts into later tests, so a test that depends on an answer sets its own.
beforeEach(() => {
  jest.useFakeTimers({ now: 1_000_000_000_000 });
  jest.clearAllMocks();
  store.dispatch(loadData(SAVE_NAV, navigation));
});
afterEach(() => jest.useRealTimers());

const day = 86_400_000;
// The borders are the point here: exactly one day still reads as 24 hours and exactly one minute
// as 60 seconds. Units in between that are zero are left out, as in 1天5秒, part of a second is cut
// off, and nothing left gives an empty text.
test.each([
  [2 * day + 3 * 3_600_000 + 4 * 60_000 + 5000, '2天3小时4分5秒'],
  [day + 5000, '1天5秒'],
  [day, '24小时0秒'],
  [61_000, '1分1秒'],
  [60_000, '60秒'],
  [999, '0秒'],
  [0, ''],
])('%d ms before the begin read "%s"', (left, text) => expect(countdown(left)).toBe(text));

// Not a straight proportion: 25 gives 6 and 50 gives 12, but 62.5 expects 14 where six marks per
// 25 points would make 15.
test.each([
  [0, 0],
  [25, 6],
  [50, 12],
  [62.5, 14],
])('a score of %d lights the marks up to %d', (score, tick) => expect(lastTick(score)).toBe(tick));

// Both bounds count as valid and so do decimals. A blank is treated like a missing score, with
// another message than a number out of range; 9O ends in a letter and falls under the range
// message.
test.each([
  [['85.5', '0', '100'], undefined],
  [['85', ' '], '所有分数都必填，请检查'],
  [['85', undefined], '所有分数都必填，请检查'],
  [['101'], '分数为0-100'],
  [['-1'], '分数为0-100'],
  [['9O'], '分数为0-100'],
])('scores %j: %s', (scores, problem) => expect(problemWith(scores)).toBe(problem));

test('who tries again gets the head of the topic, too', async () => {
  asked.mockRejectedValue(new Error());
  await open(<Heart navigation={navigation} params={{ id: '1' }} />);
  // Tells the requests apart by URL: the head of the topic, one section, and empty lists for the
  // rest. Finding 不忘初心 proves that the retry asked for the head again and not just for the
  // sections.
  asked.mockImplementation(async (url) =>
    reply(
      url.includes('/view/') ? { channelName: '不忘初心' } : url.endsWith('/bwcx') ? [{ id: 'a', name: '学习' }] : [],
    ),
  );
  await act(async () => fireEvent.press(screen.getByText('点击重试')));
  await later();
  screen.getByText('不忘初心');
});

// Two ways to the same text: -1 is ruled out by its value, while null becomes an empty object in
// `treatment` and fails for having no keys.
test.each([
  ['a score that says so', { score: -1 }],
  ['nothing', null],
])('who has had no check-up is told, by %s', async (_reply, data) => {
  asked.mockResolvedValue(reply(data));
  await open(<HeartHealthTreatment />);
  screen.getByText('没有体检记录');
});

// Goes through the three states of a renewal. While loading there is no button, after a failure a
// retry is offered instead, and the button comes back once no renewal is pending.
test('a self check that was handed in is not offered before the page has been read again', async () => {
  const onRetry = jest.fn();
  const show = async (renewal?: 'loading' | 'fail') => {
    const row = { attendanceId: 'a' } as AppointmentRow;
    await open(<SelfCheckCard row={row} detail={{ status: 'INSPECTING' }} renewal={renewal} onRetry={onRetry} />);
  };
  await show('loading');
  expect(screen.queryByRole('button')).toBeNull();
  await show('fail');
  fireEvent.press(screen.getByText('加载失败，点击重试'));
  expect(onRetry).toHaveBeenCalledTimes(1);
  await show();
  screen.getByRole('button');
});

test.each([
  ['by each other', CheckOthersList, 'peerCheck'],
  ['by their organisation', EvaluateList, 'checkupScore'],
] as const)(
  'while a list of members judged %s is read again, all but the last one can be opened',
  async (_by, List, done) => {
    const members = ['朱永强', '萧若曦'].map((name) => ({
      id: name,
      attendanceId: name,
      username: name,
      userName: name,
    }));
    const now = Date.now();
    // Answers for both lists in one object: either page picks the fields it needs, and the equal
    // time stamps put the clocks of phone and server together, with the end a day away.
    const detail = { status: 'INSPECTING', now, appTimeStamp: now, appointmentEndAt: now + day, attendances: members };
    asked.mockImplementation(async (url) => reply(url.endsWith('/exchange/list') ? members : detail));
    await open(<List navigation={navigation as any} params={{ data: { id: 'c', attendanceId: 'a' } as any }} />);
    const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));
    await press('朱永强');
    // This promise stays open, which holds the page in its renewal for the rest of the test. It
    // has to be set before the change, because the change sets off the reading.
    asked.mockReturnValue(new Promise(() => {}));
    beginChange(done)();
    await later(10);
    await press('朱永强');
    await press('萧若曦');
    // Three presses but two calls: 朱永强 from before the change and 萧若曦 after it. The second press
    // on 朱永强, the last one opened, must not add a third.
    expect(navigation.navigate.mock.calls).toMatchObject(
      members.map(({ id }) => [expect.any(String), { data: { id } }]),
    );
  },
);

// Both buttons are pressed before the first answer can arrive, so the single request shows that
// the first press locks the second out. The refusal comes from the server and takes the buttons
// away.
test('results are published or held back, not both; after a refusal neither', async () => {
  const data = { id: 'c' } as any;
  asked.mockResolvedValue(reply({ organizationName: '一支部' }));
  await open(<PublicityConfirm navigation={navigation as any} params={{ data }} />);
  asked.mockClear();
  asked.mockRejectedValue(new RequestError('该体检已审批', { res: { errorMsg: '该体检已审批' } }));
  fireEvent.press(screen.getByText('公示'));
  fireEvent.press(screen.getByText('不公示'));
  await later();
  expect(asked).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('公示')).toBeNull();
});

// The line break inside 高分 is removed before cutting. The final semicolon leaves an empty sixth
// piece, which completes the item of 乙 as its second line.
test('a personality text is cut into items of three', () => {
  expect(personalityItems('甲;高\n分;低分;乙;高分;')).toEqual([
    ['甲', '高分', '低分'],
    ['乙', '高分', ''],
  ]);
  expect(personalityItems(null)).toEqual([]);
});

describe('hidden entries', () => {
  const load = () => void store.dispatch(loadAsync(menu.GET_HIDDEN_MENU));

  // The answer is held back by hand, so the state between can be checked: first the stored
  // ["kept"], then the server's result, which must also have replaced the stored text. The list
  // ["17"] is expected to end up empty.
  test.each([
    ['an answer', ['a', 'b'], ['a', 'b']],
    ['none', null, []],
    ['a list that older releases spoilt', ['17'], []],
  ])('stand at once as the phone has them, then as the server says: %s', async (_case, data, result) => {
    await storage.setItem('HIDDEN_MENU', '["kept"]');
    let answer!: (value: unknown) => void;
    asked.mockReturnValue(new Promise((resolve) => (answer = resolve)) as any);
    load();
    await later();
    expect(store.getState().hiddenMenu).toEqual(['kept']);
    answer(reply(data));
    await later();
    expect(store.getState().hiddenMenu).toEqual(result);
    expect(await storage.getItem('HIDDEN_MENU')).toBe(JSON.stringify(result));
  });

  // The stored text is broken JSON, and the one request made shows that loading goes on
  // regardless. The saving then overtakes that request: its late answer ["old"] must not replace
  // ["new"].
  test('a damaged record counts as none, and what is saved is not undone by an older answer', async () => {
    await storage.setItem('HIDDEN_MENU', '["kept');
    let answer!: (value: unknown) => void;
    // The first request waits for `answer`; those after it, such as the PUT, get their reply at
    // once.
    asked.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)) as any).mockResolvedValue(reply(null));
    load();
    await later();
    expect(asked).toHaveBeenCalledTimes(1);
    void store.dispatch(loadAsync(menu.SET_HIDDEN_MENU, ['new']));
    answer(reply(['old']));
    await later();
    expect(store.getState().hiddenMenu).toEqual(['new']);
    expect(asked).toHaveBeenLastCalledWith('/api/resource/app/menu/hidden', { method: 'PUT', body: ['new'] });
  });
});

// Pages 1 and 2 make 20 rows. Page 1 again starts over with 10, so page 3, whose rows begin at 20,
// leaves a gap after row 9 and is dropped: the count stays 10.
test('a page of courses that does not continue those held is dropped', () => {
  const rows = (from: number, count = 10) => Array.from({ length: count }, (_, at) => ({ id: String(from + at) }));
  const put = (current: number, records: unknown[]) =>
    store.dispatch(loadData(`${GET_PARTY_COURSE}_SUCCESS`, { current, total: 25, records }));
  const count = () => store.getState().partyCourse.records?.length;
  put(1, rows(0));
  put(2, rows(10));
  expect(count()).toBe(20);
  put(1, rows(0));
  put(3, rows(20, 5));
  expect(count()).toBe(10);
});

test('check-ups begin and end in the list by the clock of the server, also after another list was closed above it', async () => {
  const hour = 3_600_000;
  const now = Date.now() + 5 * hour; // the phone is five hours slow
  // Counted from opening, the check-up begins after 3 seconds and ends after 10. The steps below
  // look at 2.5, 4 and 47 seconds: booked, running, over. By the slow clock of the phone it would
  // still be hours away.
  const row = { status: 'SUCCESS_APPOINTMENT', beginAt: now + 3000, endAt: now + 10_000, now };
  asked.mockResolvedValue(
    reply([
      { ...row, attendanceId: 'a', status: 'OVER' },
      { ...row, attendanceId: 'b' },
    ]),
  );
  const list = await open(<MyCheckupList />);
  const above = await open(<MyCheckupList />);
  // Closing the second list must not stop the ticking of the first, which is the one looked at
  // from here on.
  above.unmount();
  await later(2500);
  const states = () => list.getAllByText(/^(预约中|体检中|已体检)$/).map(({ props }) => props.children);
  expect(states()).toEqual(['已体检', '预约中']);
  await later(1500);
  expect(states()).toEqual(['已体检', '体检中']);
  await later(43_000);
  expect(states()).toEqual(['已体检', '已体检']);
});

test.each([
  ['a booked check-up', OrderDetail, (organizationName: string) => ({ organizationName })],
  ['published results', PublicityReport, (userName: string) => ({ attendances: [{ userName }] })],
  ['one’s own check-up', PartyAppointment, (id: string) => ({ status: 'ABSENT', absentDescription: id })],
])('%s keeps what it shows when another one is opened above it', async (_kind, Page: any, recordOf) => {
  const ids = ['check-1', 'check-2'];
  // Puts the id found in the URL into a field that the page shows, so the text on screen tells
  // whose record it holds. Both pages stay mounted, and the first is checked after the second has
  // loaded.
  asked.mockImplementation(async (url) => reply(recordOf(ids.find((id) => url.includes(id))!)));
  const pages = [];
  for (const id of ids) {
    pages.push(await open(<Page navigation={navigation} params={{ data: { id, attendanceId: id } }} />));
  }
  for (const [place, id] of ids.entries()) pages[place]!.getByText(new RegExp(id));
});

describe('answering', () => {
  const question = (refId: string) => ({ refId, qtype: 'SINGLE_CHOICE', title: refId, choices: { A: '是的' } });
  const paper = { paperContent: [question('q1'), question('q2')] };
  // The server is two and a half hours ahead of the phone. A page that compared the end with the
  // phone's own clock would neither warn nor hand in within these tests.
  const ahead = 9_000_000;
  // The end is given in server time, `seconds` after opening; appTimeStamp is the phone's time at
  // the same moment, so the difference of the two clocks can be worked out.
  const exam = (seconds = 22) => {
    const now = Date.now() + ahead;
    const detail = { now, appTimeStamp: Date.now(), appointmentEndAt: now + seconds * 1000 };
    return <SelfExam navigation={navigation} params={{ data: { attendanceId: 'a' } as AppointmentRow, detail }} />;
  };
  // Bodies of the POST requests in order; reading the paper is a GET and doesn't count.
  const sent = () => asked.mock.calls.filter(([, options]) => options.method === 'POST').map(([, { body }]) => body);
  const answer = () => act(async () => fireEvent.press(screen.getByLabelText('A. 是的')));
  // The second question stays open in these tests, and what is sent leaves it out.
  const given = [{ refId: 'q1', answer: 'A' }];
  // As long as this is set, handing in fails with it. It is read at the moment of the request, so
  // a test can change it midway.
  let refusal: Error | undefined;

  beforeEach(() => {
    refusal = undefined;
    asked.mockImplementation(async (url, { method }) => {
      if (method === 'POST' && refusal) throw refusal;
      return reply(url.startsWith('/api/soloEvaluation/') && method === 'GET' ? paper : null);
    });
  });

  // The paper lasts 22 seconds. After 5 the first warning is out, after 20 the last one with
  // nothing sent yet, and after 40 there is exactly one hand-in.
  test('warns before the end of the server’s time and hands in by itself, once', async () => {
    await open(exam());
    await answer();
    await later(5000);
    expect(info).toHaveBeenCalledWith('距离结束不足30秒');
    await later(15_000);
    expect(info).toHaveBeenLastCalledWith('距离结束不足5秒，即将自动提交答案');
    expect(sent()).toEqual([]);
    await later(20_000);
    expect(sent()).toEqual([given]);
  });

  test('hands in once, as the user comes back, when the time ran out under another app', async () => {
    // Catches the listener that the page registers, so the test can report the return to the app
    // itself.
    const front = jest.spyOn(AppState, 'addEventListener');
    await open(exam());
    await answer();
    jest.setSystemTime(Date.now() + 60_000); // its timers stand still meanwhile
    await act(async () => front.mock.lastCall![1]('active'));
    expect(sent()).toEqual([given]);
    await later(20_000);
    expect(sent()).toEqual([given]);
  });

  // The first two attempts meet a dead network and are repeated; the third gets the server's
  // refusal, which ends it. On the second opening one more attempt fails, and leaving the page
  // stops the rest, which makes four.
  test('hands in at the end until the server has answered, unless the user leaves', async () => {
    await open(exam());
    await answer();
    refusal = new Error('网络连接失败!');
    await later(25_000);
    expect(sent()).toEqual([given]);
    await later(5000);
    refusal = new RequestError('体检已结束', { res: { errorMsg: '体检已结束' } });
    await later(20_000);
    expect(sent()).toEqual([given, given, given]);
    screen.unmount();
    await open(exam());
    refusal = new Error('网络连接失败!');
    await later(25_000);
    screen.unmount();
    await later(20_000);
    expect(sent()).toHaveLength(4);
  });

  // With 4 seconds left at opening nothing is sent, even after the end and with an answer given.
  test('leaves a paper to the user that was opened in its last seconds', async () => {
    await open(exam(4));
    await answer();
    await later(20_000);
    expect(sent()).toEqual([]);
  });

  test('a paper that is left on its way to the server, and opened again, goes in once', async () => {
    await open(exam());
    await answer();
    await act(async () => fireEvent.press(screen.getByText('下一题')));
    let accept!: (value: unknown) => void;
    // Holds up just the next request, so it has to be set right before the hand-in.
    asked.mockImplementationOnce(() => new Promise((resolve) => (accept = resolve)) as any);
    const handIn = async () => {
      await act(async () => fireEvent.press(screen.getByText('提 交')));
      // Presses the first button of the latest dialog, the one that confirms.
      await act(async () => alert.mock.lastCall![2]![0]!.onPress!());
    };
    await handIn();
    screen.unmount();
    await open(exam());
    await act(async () => fireEvent.press(screen.getByText('下一题')));
    await handIn();
    // The second page has confirmed too, yet no second POST goes out while the first is on its
    // way.
    expect(sent()).toEqual([given]);
    accept(reply(null));
    await later(10);
    expect(sent()).toEqual([given]);
    expect(navigation.goBack).toHaveBeenCalledTimes(2); // the page that sent, and the one that stands there now
  });

  // Nothing is answered after reopening, so the body shows that the answers were kept. The first
  // try times out and the second, with `refusal` cleared, succeeds; goBack is called for the
  // success alone.
  test('keeps the answers of a paper that was left or refused, until it is in', async () => {
    await open(exam());
    await answer();
    screen.unmount();
    await open(exam());
    await act(async () => fireEvent.press(screen.getByText('下一题')));
    refusal = new Error('网络连接超时');
    for (let tries = 0; tries < 2; tries++) {
      await act(async () => fireEvent.press(screen.getByText('提 交')));
      expect(alert.mock.lastCall![1]).toBe('还有题目未完成，是否提交？');
      await act(async () => alert.mock.lastCall![2]![0]!.onPress!());
      await later(10);
      refusal = undefined;
    }
    expect(sent()).toEqual([given, given]);
    expect(navigation.goBack).toHaveBeenCalledTimes(1);
  });
});
