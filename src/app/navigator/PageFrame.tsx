import { memo, useLayoutEffect, useMemo } from 'react';
import * as types from '../../store/actions';
import { loadData } from '../../store/actions';
import { store } from '../../store/store';
import { makeHandle, type KitRoute } from './handle';
import type { HeaderOptions, PageNavigation, RouteEntry } from '../../navigation/navigation.types';
import { routeOptions, toKit } from './options';
import type { PageKind } from './pages';
import { PageContext } from '../../navigation/PageContext';

interface FrameProps {
  entry: RouteEntry;
  kind: PageKind;
  kindOf: (name: string) => PageKind | undefined;
  navigation: any;
  route: KitRoute;
}

const topCard = () => {
  const { nav } = store.getState();
  return 'navigate' in nav ? (nav as PageNavigation) : undefined;
};

/** The fixed values of those options that are about to change. */
const pick = (fixed: HeaderOptions, changed: HeaderOptions): HeaderOptions =>
  Object.fromEntries(Object.entries(fixed).filter(([key]) => key in changed));

/** Gives a page its handle, and tells the store which card page is shown. */
export const PageFrame = memo(function PageFrame({ entry, kind, kindOf, navigation: kit, route }: FrameProps) {
  const handle = useMemo(() => {
    const created: PageNavigation = makeHandle(kit, route, {
      kind,
      kindOf,
      topCard,
      setOptions: (options) => kit.setOptions(toKit({ ...options, ...pick(routeOptions(entry, created), options) })),
    });
    return created;
  }, [entry, kind, kindOf, kit, route]);

  useLayoutEffect(() => {
    if (kind !== 'card') return undefined;
    const show = () => void store.dispatch(loadData(types.SAVE_NAV, handle));
    if (kit.isFocused()) show();
    return kit.addListener('focus', show);
  }, [handle, kind, kit]);

  const Screen = entry.screen;
  return (
    <PageContext.Provider value={handle}>
      <Screen navigation={handle} params={handle.state.params} />
    </PageContext.Provider>
  );
});
