import { useEffect, useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { useRecord } from '~/component/status/useRecord';
import { failureText } from '~/core/request/failure';
import { expireTime, getWish } from './api';
import { awaitsConfirmation } from './progress';

/** A wish, and until when its publisher may confirm that it is fulfilled. */
export function useWish(id: string) {
  const { record: wish, view, renew } = useRecord(() => getWish(id), { onFailure() {}, shows: 'wish' });
  const [expiry, setExpiry] = useState<number>();
  useEffect(() => {
    if (!wish || expiry || !awaitsConfirmation(wish)) return;
    expireTime(id).then(
      (time) => time && setExpiry(time),
      (error) => Toast.fail(failureText(error)),
    );
  }, [wish, expiry, id]);

  const busy = useRef(false);
  const [sending, setSending] = useState(false);
  /** Takes a step of the wish, once, and shows what has come of it. */
  const take = async (step: (id: string) => Promise<unknown>, done: string): Promise<void> => {
    if (busy.current) return;
    busy.current = true;
    setSending(true);
    try {
      await step(id);
      await renew();
      Toast.success(done, 1);
    } catch (error) {
      Toast.fail(failureText(error));
    } finally {
      busy.current = false;
      setSending(false);
    }
  };
  return { wish, view, expiry, take, sending };
}
