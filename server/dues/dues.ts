/*
 * Plays the payment side of party dues: months to pay, orders, and the record of payments. An
 * order is placed by POST, a route in `payPages` brings its outcome to `settle`, and only a
 * success books money into the months and adds a record; the order's state can be asked for
 * meanwhile. Months, orders and payments belong to the world and are changed in place, so later
 * requests see the result. Orders count money in hundredths, months and records in whole units.
 */
import type {
  DuesMonth,
  DuesPayer,
  DuesPaymentRecord,
  DuesRefundRecord,
  PaymentMethod,
  PayOrderState,
  SubstitutePerson,
  UnifiedOrderRequest,
  WeChatPayLaunch,
} from '../../src/container/dues/api';
import { page, type Page } from '../core/paging';
import { account, people, type Person, type Role } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, hour, minute, seed, type World } from '../core/world';
import { finishTask } from '../information/tasks';

/** How payments go; `POST /dev/pay` changes it. */
interface Wishes {
  mode: string;
  methods: PaymentMethod[];
  /** What the payment pages do: lead on, complain, or never come. */
  page: 'opens' | 'complains' | 'hangs';
  /** When the result is known after a payment. */
  result: 'now' | 'late' | 'never';
  /** Whether `activist` is no party member at all. */
  masses: boolean;
}
export const wishes = seed('payment wishes', (): Wishes => ({
  mode: 'ONLINE',
  methods: ['WECHATPAY', 'ALIPAY'],
  page: 'opens',
  result: 'now',
  masses: false,
}));

export function steerPayments(world: World, changes: Partial<Wishes>): void {
  // Only the given wishes change. `masses` also acts on the account, and an explicit false makes
  // it ACTIVIST again, hence the test for undefined.
  Object.assign(wishes(world), changes);
  if (changes.masses !== undefined) account(world, 'activist').type = changes.masses ? 'MASSES' : 'ACTIVIST';
}

const payTypes = { member: 'ALL', secretary: 'AGENCY', admin: 'PAY', activist: 'NO_PAY' } as const satisfies Record<
  Role,
  string
>;

/** Midnight of a month's first day where the servers stand. */
const monthStart = (year: number, month: number) => Date.UTC(year, month, 1) - 8 * hour;

/** From 2.0.0 on three whole years, before a plain list of months. */
const calendars = seed('dues months', () => new Map<string, DuesMonth[]>());
/**
 * Made once per person and then handed out as the same objects, so what `settle` adds stays.
 */
function monthsOf(world: World, { id }: Person): DuesMonth[] {
  const known = calendars(world).get(id);
  if (known) return known;
  // Shifted by eight hours, the UTC getters read the date in UTC+8: 31 January 17:00 UTC counts as
  // February.
  const today = new Date(Date.now() + 8 * hour);
  const thisYear = today.getUTCFullYear();
  const isNew = world.reaches('2.0.0');
  // Months count from January of this year and may be negative or above 11. In March (2) the older
  // list starts at -3, October of last year, and its 18 months end at 14, March of next year; the
  // newer one runs from -12 to 23.
  const first = isNew ? -12 : today.getUTCMonth() - 5;
  const now = today.getUTCMonth();
  const base = 20 + (Number(id.replace(/\D/g, '')) % 5) * 10;
  const months = Array.from({ length: isNew ? 36 : 18 }, (_, place): DuesMonth => {
    const at = first + place;
    const month = monthStart(thisYear, at);
    const year = thisYear + Math.floor(at / 12);
    const monthBaseAmount = at === now - 4 ? 0 : base;
    // paid until two months ago: once too much, last month a part; from this month on nothing
    const paid = at < now - 1 ? monthBaseAmount : at === now - 1 ? base / 4 : 0;
    // The remainder of a negative number is negative in JavaScript, so 12 is added: -3 becomes 9,
    // then month 10.
    const yearMonth = `${year}.${(((at % 12) + 12) % 12) + 1}`;
    // The overpaid month, six back, is only in the newer calendar; the older one starts five back.
    return { month, ...(isNew && { yearMonth }), monthBaseAmount, amount: at === now - 6 ? base * 1.5 : paid };
  });
  calendars(world).set(id, months);
  return months;
}

const payer = (world: World, person: Person): DuesPayer => ({
  userId: person.id,
  userName: person.userName,
  myPayType: payTypes[person.role],
  myselfDuesPaymentBaseVos: monthsOf(world, person),
});

/** A payment as both sides see it. */
interface Payment {
  by: string;
  /**
   * Whose dues are paid; differs from `by` when somebody pays for another.
   */
  payerId: string;
  record: Omit<DuesPaymentRecord, 'userName' | 'payUserName' | 'agentType' | 'payType'>;
}

const someRefunds = (): DuesRefundRecord[] => [
  { id: 'refund-1', createdAt: at(-20), paidAmount: 1000, tradeState: 'REFUND_SUCCESS', description: '重复交纳' },
  { id: 'refund-2', createdAt: at(-18), paidAmount: 2050, tradeState: 'REFUNDING', description: '' },
  { id: 'refund-3', createdAt: at(-15), paidAmount: 500, tradeState: 'REFUND_CLOSE', description: '申请撤回' },
  {
    id: 'refund-4',
    createdAt: at(-12),
    paidAmount: 3000,
    tradeState: 'REFUND_CHANGE',
    tradeStateDesc: '收款账户状态异常，请联系支部组织委员处理',
    description: '核定基数有误',
  },
];

const payments = seed('dues payments', (world): Payment[] => {
  const own = account(world, 'member');
  const others = people(world).all.slice(10, 20);
  const methods = ['WECHATPAY', 'ALIPAY', 'CITIC', 'OFFLINE'];
  const refunds = someRefunds();
  return Array.from({ length: 56 }, (_, place) => {
    const other = others[place % others.length]!.id;
    const month = new Date(at(-place * 30));
    // Places 1, 6, 11 and so on are paid by the member for another, places 2, 7, 12 and so on by
    // another for the member, the rest by the member for their own dues.
    return {
      by: place % 5 === 2 ? other : own.id,
      payerId: place % 5 === 1 ? other : own.id,
      record: {
        month:
          place === 4
            ? '2025年1月、2025年2月、2025年3月、2025年4月'
            : `${month.getFullYear()}年${month.getMonth() + 1}月`,
        createdAt: at(-place * 30 - 3, '09:05'),
        amount: place === 4 ? 200 : place % 7 === 3 ? 52.5 : 50,
        paymentMethod: methods[place % methods.length],
        billId: `DF${202600000 + place * 37}0019${place}`,
        description: place % 3 ? '' : '按月交纳党费',
        refoundList: place === 1 ? refunds : place === 6 ? refunds.slice(0, 1) : undefined,
      },
    };
  });
});

function recordFor(world: World, user: Person, { by, payerId, record }: Payment): DuesPaymentRecord {
  const nameOf = (id: string) => people(world).all.find((person) => person.id === id)?.userName;
  const forOther = by !== payerId;
  const payType = forOther ? 'AGENCY' : 'PAY';
  // Before 1.9.0 `userName` is the one who paid; from then on it is the one whose dues they are,
  // and `payUserName` the one who paid.
  if (!world.reaches('1.9.0')) return { ...record, payType, userName: nameOf(by) };
  // 'active' when the reader paid for another, 'inactive' when another paid for the reader.
  const agentType = forOther ? (by === user.id ? 'active' : 'inactive') : '';
  return { ...record, payType, agentType, userName: nameOf(payerId), payUserName: nameOf(by) };
}

interface Order {
  id: string;
  by: string;
  payerId: string;
  request: UnifiedOrderRequest;
  outcome?: string;
  settledAt?: number;
}
export const orders = seed('dues orders', (): Order[] => []);

/** Money goes to the chosen months in their order, and what is left to the last one. */
export function settle(world: World, id: string, outcome: string): void {
  const order = find(orders(world), id, '订单');
  // A success is final: a second report would book the money twice. After a failure the order can
  // still succeed.
  if (order.outcome === 'PAY_SUCCESS') return;
  Object.assign(order, { outcome, settledAt: Date.now() });
  if (outcome !== 'PAY_SUCCESS') return;
  const { request, payerId, by } = order;
  const person = find(people(world).all, payerId, '党员');
  // Filtering the calendar gives its order, whatever order the request lists, and the held
  // objects, so the changes below stay.
  const months = monthsOf(world, person).filter(({ month }) => request.payDateVoList.includes(month));
  let left = request.paymentAmount / 100;
  months.forEach((month, place) => {
    // Without the 0, an overpaid month would take a negative share and lose its surplus.
    const open = Math.max(0, month.monthBaseAmount - month.amount);
    // With 100 for two months of base 40, of which the first has 10 already, the first takes 30
    // and the last all 70, even above its base.
    const share = place === months.length - 1 ? left : Math.min(left, open);
    // Rounds to hundredths, since sums such as 0.1 + 0.2 are not exact.
    month.amount = Math.round((month.amount + share) * 100) / 100;
    left -= share;
  });
  // The current month, as later ones start after now. Paying only for other months leaves the task
  // open; it belongs to the person whose dues they are, not to who paid.
  const due = monthsOf(world, person).findLast(({ month }) => month <= Date.now());
  if (due && due.amount >= due.monthBaseAmount) finishTask(world, payerId, 'PAY', 'pay-1');
  payments(world).unshift({
    by,
    payerId,
    record: {
      month: months
        .map(({ month }) => new Date(month + 8 * hour))
        .map((day) => `${day.getUTCFullYear()}年${day.getUTCMonth() + 1}月`)
        .join('、'),
      createdAt: Date.now(),
      amount: request.paymentAmount / 100,
      paymentMethod: request.paymentMethod,
      billId: `DF${Date.now()}`,
      description: request.description ?? '',
      refoundList: undefined,
    },
  });
}

function stateOf(world: World, { request, outcome, settledAt = 0 }: Order): PayOrderState {
  const { result } = wishes(world);
  // A late result shows 15 seconds after settling. The wish is read at each request, so changing
  // it also affects orders settled before.
  const isKnown = outcome && result !== 'never' && (result === 'now' || Date.now() - settledAt > minute / 4);
  return { paidAmount: request.paymentAmount, tradeState: isKnown ? outcome : 'PAY_CHECKING' };
}

export function dues({ get, post }: Routes): void {
  get<string>('/api/pay/config/mode', ({ world }) => wishes(world).mode);
  get<PaymentMethod[]>('/api/pay/config/type', ({ world }) => wishes(world).methods);
  get<DuesPayer>('/api/pay/myself/user', ({ world, user }) => payer(world, user));
  get<Page<SubstitutePerson>>('/api/pay/myself/user/list', (call) => {
    const name = call.query('name');
    const { all } = people(call.world);
    const found = all.filter((person) => person.id !== call.user.id && person.userName.includes(name));
    const { records, ...rest } = page(found, call);
    const row = (person: Person): SubstitutePerson => ({
      ...payer(call.world, person),
      myPayType: undefined,
      orgName: person.orgName,
      avatar: person === all[6] ? undefined : person.avatar,
      ...(person === all[8] && { myselfDuesPaymentBaseVos: undefined }),
    });
    // Mapped after paging, so calendars are made only for the people on this page.
    return { ...rest, records: records.map(row) };
  });
  post<string | WeChatPayLaunch>('/api/pay/unifiedorder/:payerId', ({ world, user, param, body, address }) => {
    const request = need(body, 'paymentAmount', 'payDateVoList', 'type', 'paymentMethod') as UnifiedOrderRequest;
    if (payTypes[user.role] === 'NO_PAY') throw new Refusal('无交费权限');
    // Hundredths, so a fraction is refused, as is a number sent as text.
    if (!Number.isInteger(request.paymentAmount) || request.paymentAmount <= 0) throw new Refusal('交费金额不正确');
    const person = find(people(world).all, param('payerId'), '党员');
    const list = orders(world);
    const id = `pay-${list.length + 1}`;
    list.push({ id, by: user.id, payerId: person.id, request });
    if (request.paymentMethod === 'ALIPAY') {
      return `<html><head></head><body><form method="post" action="${address}/pay/page/${id}"></form><script>document.forms[0].submit()</script></body></html>`;
    }
    return { payUrl: `${address}/pay/page/${id}`, domain: 'https://dues.example', ip: '203.0.113.7', pmdId: id };
  });
  get<PayOrderState>('/api/pay/id/:id', ({ world, param }) => stateOf(world, find(orders(world), param('id'), '订单')));
  get<Page<DuesPaymentRecord>>('/api/pay/user/list', (call) => {
    const { world, user } = call;
    const own = payments(world).filter(({ by, payerId }) => by === user.id || payerId === user.id);
    return page(
      own.map((payment) => recordFor(world, user, payment)),
      call,
    );
  });
}
