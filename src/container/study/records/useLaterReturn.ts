import { useEffect, useRef } from 'react';
import { useReturn } from '~/navigation/PageContext';

/** So long the reader and the player take to report where the user stopped. */
const reportTime = 300;

/** Runs a moment after the page is shown again. */
export function useLaterReturn(reload: () => void): void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  useReturn(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(reload, reportTime);
  });
}
