import { useCallback, useEffect, useRef, useState } from 'react';
import { GET_MY_MESSAGE } from '~/core/profile';
import { hideLaunchScreen } from '~/life/launchScreen';
import type { MenuEntry } from '~/service/menus/menu.types';
import { MenuManager } from '~/service/menus/MenuManager';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { takeHome, type HomeParts } from './askHome';
import { usePageParts } from './usePageParts';

const main: readonly (keyof HomeParts)[] = ['banners', 'shortcuts', 'todo', 'signIn', 'greetings'];

const patience = 500;

/**
 * How many rows of tiles there will be is not known before the shortcuts are. What stands below them waits a moment for
 * them; when they come later still, they keep the place that was held for them.
 */
function useTilesPlace(shortcuts: MenuEntry[] | undefined, failed: boolean) {
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience);
    return () => clearTimeout(timer);
  }, []);
  const first = useRef<{ shortcuts: MenuEntry[]; late: boolean }>(undefined);
  if (shortcuts) first.current ??= { shortcuts, late };
  return {
    belowWaits: !shortcuts && !failed && !late,
    keepsPlace: !!first.current?.late && first.current.shortcuts === shortcuts,
  };
}

/** All that a home page shows, and how far its loading is. */
export function useHome() {
  useEffect(hideLaunchScreen, []);
  /** Null without one, undefined until that is known. */
  const [logo, setLogo] = useState<string | null>();
  const ask = useCallback(() => {
    const { logo: asked, ...parts } = takeHome();
    asked.then(setLogo, () => setLogo((known) => known ?? null));
    return parts;
  }, []);
  const page = usePageParts<HomeParts>(ask, main);
  const tiles = useTilesPlace(page.parts.shortcuts, page.failed.includes('shortcuts'));
  /** The user wants all that is missing. */
  const reload = () => {
    void MenuManager.catchUp();
    if (store.getState().getMyMesState === 'fail') void store.dispatch(loadAsync(GET_MY_MESSAGE));
    void page.refresh(true);
  };
  return { ...page, ...tiles, logo, reload };
}
export type Home = ReturnType<typeof useHome>;
