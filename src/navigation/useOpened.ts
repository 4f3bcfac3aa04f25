/*
 * Reports when a page's opening movement is over, at `transitionEnd` or when the timer runs out,
 * whichever comes first.
 */
import { useContext, useEffect, useState } from 'react';
import { PageContext } from './PageContext';

const longestOpening = 500;

/** Whether the page has stopped moving in. */
export function useOpened(): boolean {
  const navigation = useContext(PageContext);
  // Outside a page there is no movement to wait for, so it starts as true.
  const [opened, setOpened] = useState(!navigation);
  useEffect(() => {
    if (!navigation) return undefined;
    const end = () => setOpened(true);
    // Without this limit, a page that gets no `transitionEnd` would never count as opened.
    const timer = setTimeout(end, longestOpening);
    const stop = navigation.addListener('transitionEnd', end);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [navigation]);
  return opened;
}
