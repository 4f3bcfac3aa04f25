import { useRef, useState, type RefObject } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import type { WebPageHandle } from '~/component/web/WebPage.types';
import { getTTSToken } from '~/container/study/speechToken';
import { failureText } from '~/core/request/failure';
import { callOnceInInterval } from '~/core/tapGuard';

/** Has the reader's own page read its article aloud. */
export function useReadAloud(page: RefObject<WebPageHandle | null>) {
  const [reading, setReading] = useState(false);
  /** Counts the taps and ends: a token that comes after the next one starts nothing. */
  const taps = useRef(0);

  const start = async () => {
    const own = taps.current;
    try {
      const token = await getTTSToken();
      if (own === taps.current) page.current?.call('beginReadNews', token, 'android');
    } catch (error) {
      if (own === taps.current) Toast.fail(failureText(error));
    }
  };
  const turn = (on: boolean) => {
    taps.current += 1;
    setReading(on);
    if (on) void start();
    else page.current?.call('stopReadNews');
  };

  return {
    reading,
    toggle: () => callOnceInInterval(() => turn(!reading)),
    stop: () => {
      if (reading) turn(false);
    },
    /** The page has read to the end, or has something else to be heard: a token that is still to come starts nothing. */
    ended() {
      taps.current += 1;
      setReading(false);
    },
  };
}
