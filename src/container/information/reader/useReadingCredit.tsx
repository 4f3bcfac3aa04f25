import { useEffect } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { pollCredit } from './api';
import { CreditToast } from './components/CreditToast';

const pause = 1000;

/** Asks what reading an item has earned until the server knows, or the reader is closed. */
export function useReadingCredit(uuid?: string): void {
  useEffect(() => {
    if (!uuid) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let finished = false;
    const ask = async () => {
      const points = await pollCredit(uuid).catch(() => 0);
      if (finished) return;
      if (points === -1) timer = setTimeout(() => void ask(), pause);
      else if (points > 0) Toast.showCustomElement(<CreditToast points={points} />);
    };
    void ask();
    return () => {
      finished = true;
      clearTimeout(timer);
    };
  }, [uuid]);
}
