import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { useRecord } from '~/component/status/useRecord';
import { failureText } from '~/core/request/failure';
import { settings } from '~/core/settings';
import { host } from '~/platform/host';
import { bankOverview, ownDues, PAYTYPE, type BankDuesOverview, type PayType, type SubstitutePerson } from './api';

interface Substitute {
  name: string;
  overview: BankDuesOverview;
}

/** Whose dues go through the bank, and what the bank knows of him. */
export function useBankPayer() {
  const [payType, setPayType] = useState<PayType>();
  const [mySelf, setMySelf] = useState<BankDuesOverview>();
  const [substitute, setSubstitute] = useState<Substitute>();
  const [isReplace, setIsReplace] = useState(false);
  const wanted = useRef('');

  /** Whoever is still being looked up is no longer meant. */
  const forget = useCallback(() => {
    if (wanted.current) Toast.leave();
    wanted.current = '';
  }, []);

  const read = async () => {
    const { myPayType } = await ownDues();
    const paysOwn = myPayType === PAYTYPE.all || myPayType === PAYTYPE.oneself;
    setMySelf(paysOwn ? await bankOverview() : undefined);
    setPayType(myPayType);
    setIsReplace(myPayType === PAYTYPE.agency);
  };
  const { view } = useRecord(read, { onFailure() {} });
  useEffect(() => forget, [forget]);

  /** The row names him once his overview is there: what is shown is what will be paid. */
  const payFor = async ({ userId, userName }: SubstitutePerson) => {
    if (!userId) return;
    wanted.current = userId;
    Toast.loading('正在获取数据...');
    try {
      const overview = await bankOverview(userId);
      if (wanted.current !== userId) return;
      setSubstitute({ name: userName, overview });
      Toast.hide();
    } catch (error) {
      if (wanted.current === userId) Toast.fail(failureText(error));
    }
  };

  const turn = (on: boolean) => {
    forget();
    setIsReplace(on);
  };

  return { view, payType, mySelf, substitute, isReplace, turn, payFor };
}

/** The bank's own screens do the rest. */
export function openBankPayment({ identity }: BankDuesOverview): void {
  const request = {
    appID: settings.wechatAppId,
    sysCode: settings.bankSysCode,
    merCode: settings.bankMerchantCode,
    merName: settings.bankMerchantName,
    cerId: identity,
    busiType: '106',
    chl: '64',
    dfType: '0',
  };
  host.RTModule.RNOpenPay(JSON.stringify(request));
}
