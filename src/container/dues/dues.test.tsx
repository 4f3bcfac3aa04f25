/*
 * Drives the dues payment pages through their labels and buttons, as a user would, and checks what
 * is shown and which orders are sent. The server is a table of replies by address, filled anew
 * before each test; a test changes an entry before the step that asks for it. The pay page, the
 * native payment call and the WeChat check are replaced, while timers are faked so that waiting
 * costs nothing. Most helpers wrap their step in an async act, so that replies have arrived before
 * the next check.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, BackHandler, ScrollView } from 'react-native';
import { signOutLoses } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { host } from '~/platform/host';
import type { PayPageProps } from '~/platform/payPage.types';
import { wechat } from '~/platform/wechat';
import type { DuesMonth, SubstitutePerson } from './api';
import { CiticDuesPayment } from './components/CiticDuesPayment';
import { DuesPayment } from './components/DuesPayment';
import { DuesPaymentV20 } from './components/DuesPaymentV20';
import { monthLabel } from './money';

// Only the request itself is replaced; whatever else the module exports stays real.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
/**
 * The props of the pay page as last rendered. Tests call its callbacks to play the page's part;
 * undefined means that it has not been rendered since the last reset.
 */
let payPage: PayPageProps | undefined;
jest.mock('~/platform/payPage', () => ({
  PayPage: (props: PayPageProps) => {
    payPage = props;
    return null;
  },
}));
jest.mock('~/platform/host', () => ({ host: { RTModule: { RNOpenPay: jest.fn() } } }));
jest.mock('~/platform/wechat', () => ({ wechat: { isWXAppInstalled: jest.fn() } }));
const asked = jest.mocked(request);
/**
 * The spy lets the call through, so the toast really appears and can take the place of a mask.
 */
const fail = jest.spyOn(Toast, 'fail');
/**
 * Records the listeners of the app's state, so that goTo can call them.
 */
const state = jest.spyOn(AppState, 'addEventListener');

const year = new Date().getFullYear();
/**
 * Midnight in UTC+8 on the first of a month, counted from January of last year. Places above 11
 * run over into the following years: 14 is March of this year.
 */
const start = (place: number) => Date.UTC(year - 1, place, 1) - 8 * 3_600_000;
/** Three years; `paid` are the places of months that need nothing any more. */
const calendar = (base: number, paid: number[] = []): DuesMonth[] =>
  Array.from({ length: 36 }, (_, place) => ({
    month: start(place),
    yearMonth: `${year - 1 + Math.floor(place / 12)}.${(place % 12) + 1}`,
    monthBaseAmount: base,
    amount: paid.includes(place) ? base : 0,
  }));
const comrade: SubstitutePerson = {
  userId: 'other',
  userName: '赵建国',
  // two months less, so that no month stands at the place where it does in one's own list
  myselfDuesPaymentBaseVos: calendar(7, [14]).slice(2),
};

/**
 * By address. An Error is thrown, a promise is waited for, and anything else is the data of a
 * successful reply.
 */
let replies: Record<string, unknown>;
const navigation = {
  state: { key: 'page' },
  isOpen: () => true,
  isFocused: jest.fn(),
  addListener: jest.fn((_name: string, _hear: (event: object) => void) => () => {}),
  navigate: jest.fn(),
  replace: jest.fn(),
};
/**
 * Orders are the only POST requests expected here; all others are left out.
 */
const sent = () => asked.mock.calls.filter(([, options]) => options?.method === 'POST');

async function open(page = <DuesPaymentV20 />) {
  render(<PageContext.Provider value={navigation as unknown as PageNavigation<any>}>{page}</PageContext.Provider>);
  // Lets the replies to the first requests arrive before the test goes on.
  await act(async () => {});
}
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const closePopup = () => act(async () => fireEvent.press(screen.getByLabelText('关闭')));
const later = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
async function chooseMonths(...places: number[]) {
  await act(async () => fireEvent.press(screen.getByText('选择交费月份')));
  for (const place of places) {
    // Place 14 gives March of this year: 14 / 12 rounds down to 1, and 14 % 12 + 1 is 3.
    await press(new RegExp(`^${year - 1 + Math.floor(place / 12)}年${(place % 12) + 1}月 `));
  }
  await closePopup();
}
const turn = (on: boolean) => act(async () => fireEvent(screen.getByLabelText('代交党费'), 'valueChange', on));
async function choose(person: SubstitutePerson) {
  await act(async () => fireEvent.press(screen.getByText('选择代交人')));
  // Plays the selection page: it calls the callback that the row has just handed to navigate.
  await act(async () => navigation.navigate.mock.lastCall![1].onSelected(person));
}

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but keeps what the mocks return, hence the return values set again
  // below.
  jest.clearAllMocks();
  navigation.isFocused.mockReturnValue(true);
  payPage = undefined;
  jest.mocked(wechat.isWXAppInstalled).mockResolvedValue(true);
  // In this list the user has paid place 13, the comrade 14. The namesake comes first, so a search
  // by name alone would find the wrong person.
  replies = {
    '/api/pay/config/type': ['WECHATPAY', 'ALIPAY'],
    '/api/pay/myself/user': {
      userId: 'me',
      userName: '我',
      myPayType: 'ALL',
      myselfDuesPaymentBaseVos: calendar(10, [13]),
    },
    '/api/pay/myself/user/list': { records: [{ ...comrade, userId: 'namesake' }, comrade] },
    '/api/pay/unifiedorder/me': { payUrl: 'https://pay.test', domain: 'https://d.test', ip: '1.2.3.4', pmdId: 'o-1' },
    '/api/pay/unifiedorder/other': '<form></form>',
    '/api/pay/id/o-1': { paidAmount: 1234, tradeState: 'PAY_SUCCESS' },
  };
  asked.mockImplementation(async (url, options) => {
    // A request with a userID looks under the address with "?" first, so a test can answer for
    // another payer separately. Without such an entry both get the same reply.
    const reply = replies[(options?.query as any)?.userID ? `${url}?` : url] ?? replies[url];
    if (reply instanceof Error) throw reply;
    // Waiting here lets a test hold a reply back by putting an unresolved promise into the table.
    return { success: true, errorMsg: '', data: await reply } as any;
  });
});
afterEach(() => jest.useRealTimers());

test('another payer pays the same months, as far as they are open for him, and what is due for them', async () => {
  await open();
  // Tapped out of order on purpose: the order below must list the months by time.
  await chooseMonths(15, 14, 12);
  screen.getByLabelText('交费金额 30.00');
  await turn(true);
  screen.getByLabelText('交费金额 请输入交费金额');
  await choose(comrade);
  // Places 12 and 15 remain, at 7.00 each; they are sent as 1400 hundredths.
  screen.getByLabelText('交费金额 14.00'); // the one that he has paid is no longer chosen
  await press('提交支付');
  expect(sent()).toEqual([
    [
      '/api/pay/unifiedorder/other',
      {
        method: 'POST',
        body: {
          paymentAmount: 1400,
          description: undefined,
          payDateVoList: [start(12), start(15)],
          type: 'Android',
          paymentMethod: 'WECHATPAY',
        },
      },
    ],
  ]);
});

test.each([
  ['oneself', 'me', '/api/pay/myself/user', (dues: object) => dues],
  ['a comrade', 'other', '/api/pay/myself/user/list', (dues: object) => ({ records: [dues] })],
])(
  'a month of %s that was paid meanwhile is not paid again: the form shows what is left',
  async (_, id, url, reply) => {
    await open();
    if (id === 'other') {
      await turn(true);
      await choose(comrade);
    }
    await chooseMonths(15, 16);
    // A deleted digit makes the amount an entered one; even so the changed sum must replace it
    // below.
    await press(/^交费金额/);
    await press('删除');
    await press('完成');
    // Place 15 is now paid and a month costs 7, so only place 16 is left to pay.
    replies[url] = reply({ ...comrade, userId: id, myselfDuesPaymentBaseVos: calendar(7, [15]) });
    // The first press finds the change and sends nothing; only the second, with the new sum on
    // view, places the order.
    await press('提交支付');
    expect(fail).toHaveBeenLastCalledWith('所选月份的交费情况已变化，还应交7.00元', undefined);
    expect(sent()).toEqual([]);
    screen.getByLabelText('交费金额 7.00');
    await press('提交支付');
    expect(sent()).toMatchObject([
      [`/api/pay/unifiedorder/${id}`, { body: { paymentAmount: 700, payDateVoList: [start(16)] } }],
    ]);
  },
);

test('an amount follows the sum that is due until a key has changed it', async () => {
  await open();
  await chooseMonths(14);
  // Opening and closing the keypad alone doesn't count as entering: the next month still raises
  // the sum to 20.00.
  await press('交费金额 10.00');
  await press('完成');
  await chooseMonths(15);
  await press('交费金额 20.00');
  // 20.00 loses its last digit and gains a 5, which makes 20.05. The third month would make 30.00
  // but must not overwrite it.
  await press('删除');
  await press('5');
  await press('完成');
  await chooseMonths(16);
  screen.getByLabelText('交费金额 20.05');
});

test('what was entered asks before it is left', async () => {
  // Plays an attempt to go back against the listener added last; preventing the event means that
  // the user is asked.
  const isAsked = () => {
    const event = { data: { action: { type: 'GO_BACK' } }, preventDefault: jest.fn() };
    navigation.addListener.mock.lastCall![1](event);
    return event.preventDefault.mock.calls.length > 0;
  };
  await open();
  expect(isAsked()).toBe(false);
  await chooseMonths(14);
  expect(isAsked()).toBe(true);
});

test('the back key closes the keypad first, but not from under another page', async () => {
  const keys = jest.spyOn(BackHandler, 'addEventListener');
  // Calls the handler added last. True means that the press was used up here, false that it is
  // passed on.
  const pressBack = () => act(async () => keys.mock.lastCall![1]({} as never));
  await open();
  await press(/^交费金额/);
  // Another page lies on top: the press is not for this one, and the keypad must stay.
  navigation.isFocused.mockReturnValue(false);
  expect(await pressBack()).toBe(false);
  screen.getByText('数字安全键盘');
  navigation.isFocused.mockReturnValue(true);
  expect(await pressBack()).toBe(true);
  expect(screen.queryByText('数字安全键盘')).toBeNull();
});

test('the bank is opened once, and for the payer shown, however late another one is known', async () => {
  replies['/api/pay/citic/user/overview'] = { userName: '我', identity: 'own' };
  await open(<CiticDuesPayment />);
  let answer!: (overview: object) => void;
  // The comrade's overview is held back while the switch goes off and on again, so it arrives when
  // he is no longer the one chosen.
  replies['/api/pay/citic/user/overview'] = new Promise((resolve) => {
    answer = resolve;
  });
  await turn(true);
  await choose(comrade);
  await turn(false);
  await turn(true);
  await act(async () => answer({ userName: comrade.userName, identity: 'other' }));
  screen.getByText('请选择');
  await turn(false);
  // Two presses, yet one call is expected, carrying the identity of the user and not of the
  // comrade.
  await press('立即交费');
  await press('立即交费');
  expect(jest.mocked(host.RTModule.RNOpenPay).mock.calls).toEqual([[expect.stringContaining('"cerId":"own"')]]);
});

test('the methods are those of the payer shown, and a late reply counts for its own payer only', async () => {
  let answer!: (methods: string[]) => void;
  // Holds back only the reply for the comrade; the user's own methods come from the entry without
  // "?".
  replies['/api/pay/config/type?'] = new Promise((resolve) => {
    answer = resolve;
  });
  await open();
  await turn(true);
  await choose(comrade);
  await turn(false);
  // Arrives while the user himself is shown, so his WeChat must stay; the reply counts once the
  // comrade is shown again.
  await act(async () => answer(['ALIPAY']));
  screen.getByText('微信支付');
  await turn(true);
  screen.getByText('支付宝支付');
});

test.each([
  ['AGENCY', '请先选择代交人'],
  ['NO_PAY', '无交费权限'],
])('who may %s only is told why no month can be chosen', async (myPayType, text) => {
  replies['/api/pay/myself/user'] = { ...(replies['/api/pay/myself/user'] as object), myPayType };
  await open();
  // A toast has to explain what is in the way, as there is no month to offer.
  await act(async () => fireEvent.press(screen.getByText('选择交费月份')));
  expect(fail).toHaveBeenCalledWith(text);
});

test('an older server takes one range of months, beginning with the first unpaid one from now on', async () => {
  const dues = replies['/api/pay/myself/user'] as object;
  // No month is paid here. With place 13 paid, the first open month in February would be March and
  // not the current one.
  replies['/api/pay/myself/user'] = { ...dues, myselfDuesPaymentBaseVos: calendar(10) };
  await open(<DuesPayment />);
  await act(async () => fireEvent.press(screen.getByText('待交年月')));
  // Closing without turning a wheel still chooses the range that the wheels began with.
  await closePopup();
  // The current month in UTC+8, whatever the zone of the machine: "2024-03" becomes "2024/03".
  const now = new Date(Date.now() + 8 * 3_600_000).toISOString().slice(0, 7).replace('-', '/');
  expect(screen.getByText(now)).toBeTruthy();
});

test('what a month wheel only passes does not push the other one', async () => {
  await open(<DuesPayment />);
  await act(async () => fireEvent.press(screen.getByText('待交年月')));
  const wheel = (name: string) => screen.getByLabelText(name);
  // The wheel tells its value as a label; its place in the calendar makes it comparable by number.
  const place = (name: string) => calendar(0).map(monthLabel).indexOf(wheel(name).props['aria-valuetext']);
  const first = place('从');
  const scroll = (to: number) =>
    act(async () => {
      // An item of the wheel is 40 high, so place 3 lies at an offset of 120.
      const event = { nativeEvent: { contentOffset: { x: 0, y: to * 40 } } };
      fireEvent.scroll(wheel('从').findByType(ScrollView), event);
    });
  // One turn without a rest: the start ends 5 earlier, and the end stays where it was.
  for (const by of [-3, -6, -5]) await scroll(first + by);
  expect([place('从'), place('至')]).toEqual([first - 5, first]);
  // Long enough for the wheel to come to rest, so that the next scroll begins a new turn.
  await later(1000);
  // Passing first + 4 pushes the end there for a moment; coming back to first + 1 must bring the
  // end back too.
  for (const by of [-4, 4, 1]) await scroll(first + by);
  expect([place('从'), place('至')]).toEqual([first + 1, first + 1]);
  await press('完成');
  expect(screen.queryByLabelText('从')).toBeNull();
});

describe('a payment', () => {
  // WeChat is the first method offered and needs no choosing; any other is picked from the popup
  // first.
  const pay = async (method = '微信支付') => {
    await chooseMonths(14);
    if (method !== '微信支付') {
      await act(async () => fireEvent.press(screen.getByText('支付方式')));
      await act(async () => fireEvent.press(screen.getByText(method)));
    }
    await press('提交支付');
  };
  // Reaches each listener added during the test, even one that has been removed since.
  const goTo = (next: string) => act(async () => state.mock.calls.forEach(([, listener]) => listener(next as any)));

  test('by WeChat: two taps place one order, and the server says what became of it', async () => {
    await open();
    await chooseMonths(14);
    const button = screen.getByRole('button', { name: '提交支付' });
    // Both taps fall into one act, before the page can render anew, so a button disabled by
    // rendering would come too late.
    await act(async () => {
      fireEvent.press(button);
      fireEvent.press(button);
    });
    expect(sent()).toHaveLength(1);
    // The page's address and headers are built from the payUrl, domain and ip of the order's
    // reply.
    expect(payPage?.source).toEqual({
      uri: 'https://pay.test',
      headers: { Referer: 'https://d.test', 'X-Forwarded-For': '1.2.3.4' },
    });
    // A page with a script counts as on its way to WeChat; from then on signing out would lose
    // something.
    await act(async () => payPage!.onLoaded!('<script>go()</script>'));
    expect(signOutLoses()).toBe(true);
    await closePopup(); // putting the question aside asks the server too
    screen.getByText('支付成功');
    screen.getByText('¥12.34');
    expect(signOutLoses()).toBe(false);
    await press('确定');
    expect(navigation.replace).toHaveBeenCalledWith('PaymentRecords');
  });

  // The text of the page becomes the toast, without its closing mark. A page that doesn't answer
  // is given up after 10 seconds.
  test.each([
    ['complains', () => payPage!.onLoaded!('<p>商户未开通！</p>'), '商户未开通'],
    ['never comes', () => later(10_000), '网络异常，请稍后重试!'],
  ])('by WeChat whose page %s is over, and what was entered stays', async (_case, happen, text) => {
    await open();
    await pay();
    await act(async () => happen());
    expect(fail.mock.lastCall![0]).toBe(text);
    screen.getByLabelText('交费金额 10.00');
  });

  test('after one whose page hung begins without that page, which would lead to the payment of the first', async () => {
    await open();
    await pay();
    await later(10_000);
    // Cleared so that any later rendering of the pay page shows up in the last check.
    payPage = undefined;
    // The second order never gets its reply, so a pay page could only come from the first one.
    replies['/api/pay/unifiedorder/me'] = new Promise(() => {});
    await press('提交支付');
    expect(sent()).toHaveLength(2);
    expect(payPage).toBeUndefined();
  });

  // WeChat is waited for 10 seconds, Alipay 5.
  test.each([
    ['微信支付', 10_000],
    ['支付宝支付', 5000],
  ])('by %s that was given up, and opened all the same, is asked about before anything else', async (method, time) => {
    await open();
    if (method === '支付宝支付') replies['/api/pay/unifiedorder/me'] = '<form></form>';
    await pay(method);
    await later(time);
    // Going to the background after the wait is over means that the payment app did open, only
    // late.
    await goTo('background');
    await goTo('active');
    // The press must bring up the question about the first order and not place a second.
    await press('提交支付');
    expect(sent()).toHaveLength(1);
    screen.getByText('请确认支付是否完成');
  });

  test('that was given up is not asked about when the user leaves minutes later', async () => {
    await open();
    await pay();
    await later(10_000);
    // The clock goes back an hour and then on by three minutes, so a difference of clock times
    // would be minus 57 minutes and look recent.
    jest.setSystemTime(Date.now() - 3_600_000); // somebody sets the phone's clock
    await later(180_000);
    await goTo('background');
    await goTo('active');
    expect(screen.queryByText('请确认支付是否完成')).toBeNull();
  });

  test('is the only one until the server has said what became of it', async () => {
    await open();
    await pay();
    await act(async () => payPage!.onLoaded!('<script>go()</script>'));
    let answer!: (state: object) => void;
    // The server's answer is held back, so the press below falls into the time of asking.
    replies['/api/pay/id/o-1'] = new Promise((resolve) => {
      answer = resolve;
    });
    await press('已完成支付');
    Toast.info('别的消息'); // takes the place of the mask
    await press('提交支付');
    expect(sent()).toHaveLength(1);
    // The press orders nothing but puts the mask back that the other toast had displaced.
    expect(Toast.isWaiting()).toBe(true);
    await act(async () => answer({ tradeState: 'PAY_CHECKING' }));
    screen.getByText('正在处理');
  });

  test('whose page fails once the phone is in the payment app may have been paid', async () => {
    await open();
    await pay();
    // Leaving before the page fails is what matters: the failure then no longer proves that
    // nothing was paid.
    await goTo('background');
    await act(async () => payPage!.onFail!('net::ERR_UNKNOWN_URL_SCHEME'));
    // This answer asks the server as well, and its word counts: the order was paid.
    await press('支付遇到问题');
    screen.getByText('支付成功');
  });

  test('on its way to the payment app keeps further taps from ordering again', async () => {
    await open();
    await pay();
    // With the mask gone the button can be reached again, so the page itself must refuse a second
    // order.
    Toast.info('别的消息'); // takes the place of the mask
    await press('提交支付');
    expect(sent()).toHaveLength(1);
  });

  test('without WeChat places no order', async () => {
    jest.mocked(wechat.isWXAppInstalled).mockResolvedValue(false);
    await open();
    await pay();
    expect(fail.mock.lastCall![0]).toBe('请安装[微信]后再试');
    // WeChat is looked for before ordering, so no unpaid order is left behind.
    expect(sent()).toHaveLength(0);
  });

  test('whose page is left while WeChat is looked for places no order', async () => {
    let answer!: (isInstalled: boolean) => void;
    jest.mocked(wechat.isWXAppInstalled).mockReturnValue(
      new Promise((resolve) => {
        answer = resolve;
      }),
    );
    await open();
    await pay();
    // The page goes while the check is still open; its late yes must neither order nor leave a
    // mask.
    screen.unmount();
    await act(async () => answer(true));
    expect(sent()).toHaveLength(0);
    expect(Toast.isWaiting()).toBe(false); // a mask would lie over the next page for good
  });

  test('by Alipay never takes the result of an earlier order for its own', async () => {
    // Leaves an order o-1 behind, which the table reports as paid with 12.34.
    await open();
    await pay();
    await act(async () => payPage!.onLoaded!('<p>商户未开通！</p>'));
    // The Alipay reply is a bare form without an order number, so there is nothing to ask the
    // server about.
    replies['/api/pay/unifiedorder/me'] = '<form></form>';
    await act(async () => fireEvent.press(screen.getByText('支付方式')));
    await act(async () => fireEvent.press(screen.getByText('支付宝支付')));
    await press('提交支付');
    await goTo('background');
    await goTo('active');
    await later(5000);
    await press('已完成支付');
    // The outcome stays open and shows no sum; asking for o-1 would have shown another order's
    // success.
    screen.getByText('正在处理');
    expect(screen.queryByText(/¥/)).toBeNull();
    expect(asked.mock.calls.filter(([url]) => url.startsWith('/api/pay/id/'))).toEqual([]);
  });

  test('by Alipay, whose app does not open, says so', async () => {
    await open();
    replies['/api/pay/unifiedorder/me'] = '<form></form>';
    await pay('支付宝支付');
    // The app never went to the background in these 5 seconds, which is taken to mean that Alipay
    // did not open.
    await later(5000);
    expect(fail.mock.lastCall![0]).toBe('打开支付宝失败');
  });
});
