import { memo, useEffect, useLayoutEffect, useMemo } from 'react';
import { Window } from '../../component/LGWidget/Window';
import * as types from '../../store/actions';
import { loadData } from '../../store/actions';
import { store } from '../../store/store';
import { makeHandle, type KitRoute } from './handle';
import type { HeaderOptions, PageNavigation, RouteEntry } from '../../navigation/navigation.types';
import { routeOptions, toKit } from './options';
import type { PageKind } from './pages';
import { setTopPage } from '../../navigation/topPage';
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

/** Gives a page its handle, tells the app which page is shown, and takes along what the page has opened over itself. */
export const PageFrame = memo(function PageFrame({ entry, kind, kindOf, navigation: kit, route }: FrameProps) {
  const [handle, sharedHandle] = useMemo(() => {
    const make = (shared: boolean): PageNavigation => {
      const created: PageNavigation = makeHandle(kit, route, {
        kind,
        kindOf,
        topCard,
        shared,
        setOptions: (options) => kit.setOptions(toKit({ ...options, ...pick(routeOptions(entry, created), options) })),
      });
      return created;
    };
    return [make(false), make(true)];
  }, [entry, kind, kindOf, kit, route]);

  useLayoutEffect(() => {
    const show = () => {
      setTopPage(handle);
      if (kind === 'card') void store.dispatch(loadData(types.SAVE_NAV, sharedHandle));
    };
    if (kit.isFocused()) show();
    return kit.addListener('focus', show);
  }, [handle, sharedHandle, kind, kit]);
  useEffect(() => () => Window.leavePage(route.key), [route.key]);

  const Screen = entry.screen;
  return (
    <PageContext.Provider value={handle}>
      <Screen navigation={handle} params={handle.state.params} />
    </PageContext.Provider>
  );
});
