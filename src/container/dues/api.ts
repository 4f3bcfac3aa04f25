import { gone } from '~/core/request/failure';
import { eachRow, fields, number, text } from '~/core/request/fields';
import { firstRows, getData } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

/** What a member may pay. */
export const PAYTYPE = {
  /** His own dues, and those of others. */
  all: 'ALL',
  /** Those of others only. */
  agency: 'AGENCY',
  /** His own only. */
  oneself: 'PAY',
  noPay: 'NO_PAY',
} as const;
export type PayType = (typeof PAYTYPE)[keyof typeof PAYTYPE];

export interface DuesMonth {
  /** Epoch milliseconds within the month. */
  month: number;
  /** "2026.1"; only from 2.0.0 on. */
  yearMonth?: string;
  /** Yuan due for the month, and paid so far. */
  monthBaseAmount: number;
  amount: number;
}

/** A member whose dues are paid. */
export interface DuesPayer {
  userId: string;
  userName: string;
  /** Of the signed-in member only. */
  myPayType?: PayType;
  /** In ascending order. From 2.0.0 on those of the last, this and the next calendar year. */
  myselfDuesPaymentBaseVos?: DuesMonth[];
}

export interface SubstitutePerson extends DuesPayer {
  orgName?: string;
  /** Path on the server. */
  avatar?: string;
}

const toPayer = fields<DuesPayer>({
  myselfDuesPaymentBaseVos: eachRow(fields<DuesMonth>({ month: number, monthBaseAmount: number, amount: number })),
});

const methods = ['WECHATPAY', 'ALIPAY'] as const;
export type PaymentMethod = (typeof methods)[number];

export async function ownDues(): Promise<DuesPayer> {
  const data = await getData<DuesPayer>('/api/pay/myself/user');
  if (!data) throw gone('没有查询到党费信息');
  return toPayer(data);
}

/** Members that one may pay for. Their `userId` is what pickers know them by. */
export const substitutePersons = paged<SubstitutePerson, { name: string }>(
  ({ pageNum, pageSize }, { name }) => ({ url: '/api/pay/myself/user/list', query: { pageNum, pageSize, name } }),
  undefined,
  toPayer,
);

/** What another member owes now: only the list of members tells it. */
export async function duesOf({ userId, userName }: DuesPayer): Promise<DuesPayer> {
  const namesakes = await firstRows(substitutePersons({ name: userName }), 100);
  const found = namesakes.find((person) => person.userId === userId);
  if (!found) throw gone('没有查询到党费信息');
  return found;
}

/** How the organisation of this member takes money, as far as the app knows the ways; of oneself without an id. */
export async function paymentMethods(userID?: string): Promise<PaymentMethod[]> {
  const query = userID === undefined ? undefined : { userID };
  const data = await getData<string[]>('/api/pay/config/type', query);
  return methods.filter((method) => data?.includes(method));
}

/** "CITICBANK" where the organisation collects through its bank. */
export async function paymentMode(): Promise<string> {
  const data = await getData<string>('/api/pay/config/mode');
  return data ?? '';
}

export interface UnifiedOrderRequest {
  /** Whole fen. */
  paymentAmount: number;
  description?: string;
  /** `month` of each chosen month. */
  payDateVoList: number[];
  type: 'Android';
  paymentMethod: PaymentMethod;
}

export interface WeChatPayLaunch {
  payUrl: string;
  /** Go along as `Referer` and `X-Forwarded-For`. */
  domain: string;
  ip: string;
  /** The order's id. */
  pmdId: string;
}

/** Answers with the page of the payment service: for Alipay its HTML, for WeChat Pay where it lies. */
export async function placeOrder(userId: string, order: UnifiedOrderRequest): Promise<string | WeChatPayLaunch> {
  const path = `/api/pay/unifiedorder/${segment(userId)}`;
  const { data } = await request<string | WeChatPayLaunch>(path, { method: 'POST', body: order });
  if (!data) throw new Error('发起支付失败，请稍后重试');
  return data;
}

export interface PayOrderState {
  /** Whole fen. */
  paidAmount?: number;
  /** "PAY_SUCCESS", "PAY_FAIL" or "PAY_CHECKING". */
  tradeState?: string;
}

export async function orderState(orderId: string): Promise<PayOrderState> {
  const data = await getData<PayOrderState>(`/api/pay/id/${segment(orderId)}`);
  return data ?? {};
}

/** What the bank knows of a payer. */
export interface BankDuesOverview {
  userName?: string;
  /** Number of the identity card. */
  identity?: string;
  /** Yuan. */
  baseAmount?: number;
  /** The period that was paid last, and how much for it in yuan. */
  month?: string;
  amount?: number;
  /** How many payments there were. */
  count?: number;
}

/** An empty id stands for oneself. */
export async function bankOverview(userId = ''): Promise<BankDuesOverview> {
  const data = await getData<BankDuesOverview>('/api/pay/citic/user/overview', { userId });
  return data ?? {};
}

export interface DuesRefundRecord {
  id: string;
  createdAt: number;
  /** Whole fen. */
  paidAmount: number;
  /** "REFUND_SUCCESS", "REFUND_CLOSE", "REFUNDING" or "REFUND_CHANGE". */
  tradeState: string;
  /** What went wrong, for "REFUND_CHANGE". */
  tradeStateDesc?: string;
  description?: string;
}

export interface DuesPaymentRecord {
  /** The paid months as the server words them. */
  month: string;
  createdAt: number;
  /** Yuan. */
  amount: number;
  /** Below 1.9.0: "AGENCY" where somebody else has paid. */
  payType?: string;
  /** From 1.9.0 on: "active" where one has paid for another, "inactive" where another has paid. */
  agentType?: string;
  /** Below 1.9.0 who has paid for another; later who was paid for. */
  userName?: string;
  /** From 1.9.0 on: who has paid. */
  payUserName?: string;
  paymentMethod?: string;
  billId?: string;
  description?: string;
  refoundList?: DuesRefundRecord[];
}

export const duesRecords = paged<DuesPaymentRecord>(
  ({ pageNum, pageSize }) => ({ url: '/api/pay/user/list', query: { pageNum, pageSize } }),
  undefined,
  fields<DuesPaymentRecord>({ month: text, amount: number }),
);
