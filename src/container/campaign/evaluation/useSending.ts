import { useRef } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';

interface Sending {
  /** Stands over the page meanwhile. */
  mask: string;
  /** What the user is told once the server has agreed. */
  done?: string;
  /** How long the mask then still stands, in ms. */
  before?: number;
  /** And how long the page stays after that. */
  after?: number;
  /** Closes the page after so many ms, if `goBack` alone doesn't. */
  close?: (after: number) => void;
}

/** Sends what a page is about once, and closes the page. After a failure it can be sent again. */
export function useSending({ mask, done, before = 0, after = 0, close }: Sending) {
  const navigation = usePageNavigation();
  const running = useRef(false);
  return async (send: () => Promise<unknown>): Promise<void> => {
    if (running.current) return;
    running.current = true;
    Toast.loading(mask);
    try {
      await send();
    } catch (error) {
      running.current = false;
      Toast.fail(failureText(error));
      return;
    }
    if (before) await new Promise((resolve) => setTimeout(resolve, before));
    if (done) Toast.success(done, 1);
    else Toast.leave();
    if (close) close(after);
    else if (after) setTimeout(navigation.goBack, after);
    else navigation.goBack();
  };
}
