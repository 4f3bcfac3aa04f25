import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { flag } from '~/core/request/fields';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation } from '~/navigation/navigation.types';
import { getAgreements, getSsoSetting, type UserAgreement } from './api';

/** Asks once, and again only after a failure, which answers with nothing. */
function untilAnswered<T>(question: () => Promise<T>): () => Promise<T | undefined> {
  let answer: Promise<T | undefined> | undefined;
  return () =>
    (answer ??= question().catch(() => {
      answer = undefined;
      return undefined;
    }));
}

interface Answers {
  agreements: UserAgreement[];
  /** The customer signs its users in itself, on a page that has been opened. */
  hasOwnPage: boolean;
}
const nothing: Answers = { agreements: [], hasOwnPage: false };

/**
 * What the customer's server says about signing in. What it has not answered is asked again when the app comes back to
 * the front, and by whoever needs to know.
 */
export function useCustomerAnswers(navigation: PageNavigation) {
  const [userAgreements, setUserAgreements] = useState<UserAgreement[]>([]);
  const [isNeedCode, setNeedCode] = useState(false);
  const asked = useRef<() => Promise<Answers>>(undefined);

  /** For the customer who has just been found; late answers of the one before count no more. */
  const askCustomer = useCallback(() => {
    const isCurrent = () => asked.current === ask;
    const agreements = untilAnswered(async () => {
      const found = await getAgreements();
      if (isCurrent()) setUserAgreements(found);
      return found;
    });
    const ownPage = untilAnswered(async () => {
      const { data } = await getSsoSetting();
      if (!data || !flag(data.customizeHandle)) return false;
      const ssoUrl = data.ssoUrl.replace('%s', () => data.url);
      if (isCurrent()) navigation.navigate('SSOLoginPage', { ssoUrl, referer: data.url });
      return true;
    });
    const version = async () => {
      await ServerVersion.updateServerVersion(); // remembers by itself what was answered
      if (isCurrent()) setNeedCode(ServerVersion.compatible_2_0_0());
    };
    const ask = async (): Promise<Answers> => {
      void version();
      const [found = [], hasOwnPage = false] = await Promise.all([agreements(), ownPage()]);
      return { agreements: found, hasOwnPage };
    };
    asked.current = ask;
    void ask();
  }, [navigation]);

  const forgetCustomer = () => {
    asked.current = undefined;
    setUserAgreements([]);
    setNeedCode(false);
  };

  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') void asked.current?.();
    });
    return () => listener.remove();
  }, []);

  const customerAnswers = async (): Promise<Answers> => (await asked.current?.()) ?? nothing;
  return { userAgreements, isNeedCode, askCustomer, forgetCustomer, customerAnswers };
}
