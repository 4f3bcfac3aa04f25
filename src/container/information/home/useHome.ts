import { useCallback, useEffect, useRef, useState } from 'react';
import type { MenuEntry } from '../../../navigation/menu.types';
import { getClientSetting } from './api';
import * as content from './content';
import type { HomeParts } from './content';
import { usePageParts } from './usePageParts';

const main: readonly (keyof HomeParts)[] = ['banners', 'shortcuts', 'todo', 'signIn', 'greetings'];

type Asked<Parts> = { [Name in keyof Parts]: Promise<Parts[Name]> };

/** The customer's logo: null without one, undefined until that is known. */
function useLogo() {
  const [logo, setLogo] = useState<string | null>();
  const load = useCallback(() => {
    getClientSetting().then(
      ({ data }) => setLogo(data?.clientLogo || null),
      () => setLogo((known) => known ?? null),
    );
  }, []);
  return [logo, load] as const;
}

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

/**
 * Loads a home page. Only a few requests run at once, so they are sent in the order in which the user sees what they
 * bring; `askMore` adds what stands further down.
 */
export function useHome<More extends object>(askMore: () => Asked<More>) {
  const [logo, loadLogo] = useLogo();
  const ask = useCallback((): Asked<HomeParts & More> => {
    const top = {
      banners: content.loadBanners(),
      shortcuts: content.loadShortcuts(),
      todo: content.loadTodo(),
      signIn: content.loadSignIn(),
      greetings: content.loadGreetings(),
    };
    loadLogo();
    return { ...top, ...askMore(), allMenus: content.loadAllMenus() } as Asked<HomeParts & More>;
  }, [askMore, loadLogo]);

  const page = usePageParts<HomeParts & More>(ask, main);
  const parts: Partial<HomeParts> = page.parts;
  const tiles = useTilesPlace(parts.shortcuts, page.failed.includes('shortcuts'));
  return { ...page, ...tiles, logo };
}
export type Home = ReturnType<typeof useHome<object>>;
