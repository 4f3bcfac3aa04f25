import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { paymentMethods, type PaymentMethod } from './api';

/** The ways to pay for each payer, by his id; one's own under the empty one. */
export function useMethods(payerId: string) {
  const [known, setKnown] = useState<Record<string, PaymentMethod[]>>({});
  const [picked, pick] = useState<PaymentMethod>('WECHATPAY');
  const shown = useRef(payerId);
  useEffect(() => {
    shown.current = payerId;
  });

  /** A failure is silent and leaves the methods as they are. */
  const load = useCallback(async (id: string) => {
    const methods = await paymentMethods(id || undefined).catch(() => undefined);
    if (!methods) return;
    setKnown((before) => ({ ...before, [id]: methods }));
    if (!methods.length && shown.current === id) Toast.fail('管理端未配置支付信息');
  }, []);

  const methods = known[payerId];
  const only = methods?.length === 1 ? methods[0] : undefined;
  return {
    load,
    pick,
    method: only ?? picked,
    isOffered: (method: PaymentMethod) => !methods || methods.length > 1 || method === only,
  };
}
