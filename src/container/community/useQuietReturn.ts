import { useEffect, useRef } from 'react';
import { useReturn } from '~/navigation/PageContext';

/** Runs when the page is shown again, once it has stopped moving. */
export function useQuietReturn(reload: () => unknown): void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useReturn(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(reload, 300);
  });
  useEffect(() => () => clearTimeout(timer.current), []);
}
