import { useEffect, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import { useRecord } from '~/component/status/useRecord';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { expireTime, getWish } from './api';
import { awaitsConfirmation } from './progress';

/** A wish, and until when its publisher may confirm that it is fulfilled. */
export function useWish(id: string) {
  const { record: wish, view, renewal, renew } = useRecord(() => getWish(id), { onFailure() {}, shows: 'wish' });
  const navigation = usePageNavigation();
  const [expiry, setExpiry] = useState<number>();
  useEffect(() => {
    if (!wish || expiry || !awaitsConfirmation(wish)) return;
    expireTime(id).then(
      (time) => time && setExpiry(time),
      (error) => navigation.isOpen() && Toast.fail(failureText(error)),
    );
  }, [wish, expiry, id, navigation]);

  /** Takes a step of the wish, and shows what has come of it. */
  const take = (step: (id: string) => Promise<unknown>, done: string, waiting?: string) => {
    const send = async () => {
      await step(id);
      await renew();
    };
    return sent(waiting, send, done, { seconds: 1, onRefusal: renew });
  };
  return { wish, view, renewal, renew, expiry, take };
}
