import { useContext, useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { InView } from '~/navigation/InView';
import { PageContext } from '~/navigation/PageContext';
import { changesSoFar, isChanged, onChange, type Some } from './changes';

export interface RenewalOptions {
  /** What is shown here: it is asked for again once one of these was changed in this app, on another page. */
  shows?: Some;
  /**
   * It is asked for again whenever the user comes back to its page, changed or not; so many milliseconds later where the
   * page above says only as it closes what it has changed.
   */
  renewsOnReturn?: boolean | number;
}

/** In milliseconds: after so long away from the app, others may have changed whatever it shows. */
const longAway = 60_000;

/**
 * Keeps up to date what a part of a page shows, also after the phone has slept. `renew` runs as soon as the user sees the
 * part again, and answers whether it has worked: what could not be had is asked for at the next look. Call what comes back
 * when all is asked for anyway; it answers how to take that back, for when nothing came.
 */
export function useRenewal(
  renew: (isChanged: boolean) => Promise<boolean>,
  { shows, renewsOnReturn = false }: RenewalOptions,
): () => () => void {
  const page = useContext(PageContext);
  const inView = useContext(InView);
  const latest = useRef({ renew, shows, renewsOnReturn, inView, seen: changesSoFar(), isDue: false });
  useEffect(() => {
    Object.assign(latest.current, { renew, shows, renewsOnReturn, inView });
  });
  const asked = useRef(() => {
    const { isDue, seen } = latest.current;
    Object.assign(latest.current, { isDue: false, seen: changesSoFar() });
    return () => void Object.assign(latest.current, { isDue, seen });
  }).current;
  const look = useRef(() => {
    const { inView: isSeen, isDue, seen, shows: shown, renew: ask } = latest.current;
    const changed = isChanged(shown, seen);
    if (!isSeen || !(isDue || changed)) return;
    const takeBack = asked();
    void ask(changed).then((worked) => worked || takeBack());
  }).current;

  const isKept = renewsOnReturn !== false || shows !== undefined;
  useEffect(() => {
    if (!page || !isKept) return undefined;
    let left = !page.isFocused(); // a notification may open its page before this one is there
    let later: ReturnType<typeof setTimeout>;
    let timer: ReturnType<typeof setTimeout>;
    let awaySince: number | undefined;
    const app = AppState.addEventListener('change', (state) => {
      if (state !== 'active') awaySince ??= Date.now();
      else {
        if (awaySince !== undefined && Math.abs(Date.now() - awaySince) >= longAway) latest.current.isDue = true;
        awaySince = undefined;
        if (page.isFocused()) look();
      }
    });
    const stops = [
      () => clearTimeout(later),
      page.addListener('blur', () => {
        left = true;
        clearTimeout(later);
      }),
      page.addListener('focus', () => {
        const renews = latest.current.renewsOnReturn;
        if (left && renews !== false) latest.current.isDue = true;
        left = false;
        if (typeof renews === 'number') later = setTimeout(look, renews);
        else look();
      }),
      // Sent from a page above, answered after that has closed. Who has sent it may ask first.
      onChange((on) => {
        if (on === page.state.key) return;
        clearTimeout(timer);
        timer = setTimeout(() => page.isFocused() && look());
      }),
      () => clearTimeout(timer),
      () => app.remove(),
    ];
    return () => stops.forEach((stop) => stop());
  }, [page, look, isKept]);
  useEffect(() => {
    if (inView && isKept && page?.isFocused()) look();
  }, [inView, page, look, isKept]);

  return asked;
}
