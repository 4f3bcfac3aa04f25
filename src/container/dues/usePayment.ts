import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { isWebAddress } from '~/component/web/isWebAddress';
import { plainText } from '~/core/plainText';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import type { PayPageHandle, PayPageProps, PayPageSource } from '~/platform/payPage.types';
import { wechat } from '~/platform/wechat';
import { orderState, placeOrder, type PaymentMethod, type UnifiedOrderRequest } from './api';
import { inYuan } from './money';

export type PayStatus = 'success' | 'fail' | 'wait';
export interface PayOutcome {
  status: PayStatus;
  /** Yuan; empty while nobody knows. */
  money: string;
}

/** One payment, from the order on. What belongs to an older one no longer counts. */
interface Run {
  method: PaymentMethod;
  /** Alipay's orders name none. */
  orderId: string;
  /**
   * On its way to the payment app; given up; or the user was asked whether he has paid, which ends with what the server
   * says. Only after one that was given up another one is ordered.
   */
  stage: 'opening' | 'givenUp' | 'asked';
  /**
   * Until then who leaves may have gone to the payment app: from when its page was shown to ten seconds after a failure.
   * Told by `performance.now()`, since the phone's clock may be set.
   */
  leadsUntil: number;
  /** The phone has left for the payment app since. */
  away: boolean;
  timer?: ReturnType<typeof setTimeout>;
}

const querying = '正在查询支付结果';
const networkTrouble = '网络异常，请稍后重试!';
const statuses: Record<string, PayStatus> = { PAY_SUCCESS: 'success', PAY_FAIL: 'fail' };

/** Takes a payment to the payment app and back. */
export function usePayment() {
  const navigation = usePageNavigation();
  const [source, setSource] = useState<PayPageSource>();
  /** Each payment has a page of its own, also at the same address. */
  const [round, setRound] = useState(0);
  const [asking, setAsking] = useState(false);
  const [outcome, setOutcome] = useState<PayOutcome>();
  const run = useRef<Run>(undefined);
  const view = useRef<PayPageHandle>(null);

  const ask = useCallback((now: Run) => {
    now.stage = 'asked';
    clearTimeout(now.timer);
    Toast.hide();
    setAsking(true);
  }, []);
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => {
      const now = run.current;
      if (state === 'background' && now && performance.now() < now.leadsUntil) {
        now.away = true;
        if (now.method === 'ALIPAY') setSource(undefined);
      }
      if (state === 'active' && now?.away && now.stage !== 'asked') ask(now);
      // The server looks at its order again, so that the records are right.
      if (state === 'active' && now?.orderId) orderState(now.orderId).catch(() => {});
    });
    return () => {
      listener.remove();
      clearTimeout(run.current?.timer);
      run.current = undefined;
      Toast.leave(); // an expired login says so
    };
  }, [ask]);

  /** Who has been in the payment app may have paid, whatever its page says. */
  const giveUp = (now: Run, text: string, seconds?: number) => {
    if (now.away) return ask(now);
    now.stage = 'givenUp';
    now.leadsUntil = Math.min(now.leadsUntil, performance.now() + 10_000);
    return Toast.fail(text, seconds);
  };

  /** Alipay's page says nothing; that the app goes to the background is the sign that it worked. */
  const awaitAlipay = (now: Run) => {
    now.timer = setTimeout(() => {
      setSource(undefined);
      giveUp(now, '打开支付宝失败');
    }, 5000);
  };
  const awaitPage = (now: Run) => {
    now.timer = setTimeout(() => {
      view.current?.stop();
      giveUp(now, networkTrouble);
    }, 10_000);
  };

  const page: Pick<PayPageProps, 'onLoaded' | 'onFail'> = {
    onLoaded(body) {
      const now = run.current;
      if (now?.method !== 'WECHATPAY' || now.stage !== 'opening') return;
      const complaint = plainText(body);
      if (!complaint) return ask(now);
      clearTimeout(now.timer);
      setSource(undefined);
      return giveUp(now, complaint);
    },
    onFail() {
      const now = run.current;
      if (now?.stage !== 'opening') return;
      // Alipay may open all the same: its time goes on.
      if (now.method === 'WECHATPAY') clearTimeout(now.timer);
      giveUp(now, networkTrouble, 1);
    },
  };

  /** `findChange` answers why what is ordered is no longer right. */
  async function pay(
    userId: string,
    order: Omit<UnifiedOrderRequest, 'type'>,
    findChange: () => Promise<string | undefined>,
  ): Promise<void> {
    const last = run.current;
    if (last?.stage === 'asked') Toast.loading(querying); // something else has taken the mask away
    if (last && last.stage !== 'givenUp') return undefined;
    clearTimeout(last?.timer);
    const now: Run = {
      method: order.paymentMethod,
      orderId: '',
      stage: 'opening',
      leadsUntil: 0,
      away: false,
    };
    run.current = now;
    const isGone = () => run.current !== now || !navigation.isOpen();
    // The page of an order that was given up may still stand there: it would lead to the payment app for that one.
    setSource(undefined);
    setRound((count) => count + 1);
    Toast.loading('正在检查...');
    try {
      const canOpen = now.method !== 'WECHATPAY' || (await wechat.isWXAppInstalled());
      if (isGone()) return undefined;
      if (!canOpen) return giveUp(now, '请安装[微信]后再试');
      const change = await findChange();
      if (isGone()) return undefined;
      if (change) return giveUp(now, change);
      Toast.loading('正在发起支付');
      const launch = await placeOrder(userId, { ...order, type: 'Android' });
      if (isGone()) return undefined;
      const begin = () => {
        now.leadsUntil = Infinity;
        now.away = AppState.currentState === 'background';
      };
      if (typeof launch === 'string') {
        begin();
        setSource({ html: launch });
        return awaitAlipay(now);
      }
      now.orderId = launch.pmdId;
      if (!isWebAddress(launch.payUrl)) return giveUp(now, networkTrouble);
      begin();
      setSource({ uri: launch.payUrl, headers: { Referer: launch.domain, 'X-Forwarded-For': launch.ip } });
      return awaitPage(now);
    } catch (error) {
      return isGone() ? undefined : giveUp(now, failureText(error));
    }
  }

  /** However the user leaves the question whether he has paid: only the server knows. */
  async function askResult(): Promise<void> {
    const orderId = run.current?.orderId;
    setAsking(false);
    setSource(undefined);
    Toast.loading(querying);
    const { tradeState = '', paidAmount } = orderId ? await orderState(orderId).catch(() => ({}) as never) : {};
    if (!run.current) return;
    Toast.hide();
    setOutcome({ status: statuses[tradeState] ?? 'wait', money: paidAmount ? inYuan(paidAmount) : '' });
  }

  /** From the order on, until it was given up: what was entered is with the server, or the payment app. */
  const isUnderWay = () => !!run.current && run.current.stage !== 'givenUp';
  return { pay, isUnderWay, askResult, asking, outcome, source, round, page: { ...page, ref: view } };
}
