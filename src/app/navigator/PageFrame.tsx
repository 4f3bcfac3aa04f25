import { memo, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { NavBar } from '~/component/bars/NavBar';
import { Window } from '~/component/LGWidget/Window';
import type { HeaderOptions, PageNavigation, RouteEntry } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { setTopPage } from '~/navigation/topPage';
import * as types from '~/store/actions';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { makeHandle, type KitRoute } from './handle';
import { allOptions } from './options';
import type { PageKind } from './pages';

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

interface BarProps {
  options: HeaderOptions;
  /** There is a page below to go back to. */
  canGoBack: boolean;
}

const PageBar = ({ options: { title, headerLeft, headerRight }, canGoBack }: BarProps) => (
  <NavBar
    title={title}
    showBackButton={canGoBack && headerLeft === undefined}
    leftComponent={headerLeft}
    rightComponent={headerRight}
  />
);

/**
 * Gives a page its handle and its bar, tells the app which page is shown, and takes along what the page has opened over
 * itself.
 */
export const PageFrame = memo(function PageFrame({ entry, kind, kindOf, navigation: kit, route }: FrameProps) {
  const [said, setSaid] = useState<HeaderOptions>({});
  const [handle, sharedHandle] = useMemo(() => {
    const setOptions = (options: HeaderOptions) => setSaid((before) => ({ ...before, ...options }));
    const make = (shared: boolean) => makeHandle(kit, route, { kind, kindOf, topCard, shared, setOptions });
    return [make(false), make(true)];
  }, [kind, kindOf, kit, route]);

  const options = allOptions(entry, handle, said);
  const { gesturesEnabled } = options;
  useEffect(() => {
    if (gesturesEnabled !== undefined) kit.setOptions({ gestureEnabled: gesturesEnabled });
  }, [kit, gesturesEnabled]);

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
  // The same element as long as nothing changes for the page: what it says about its bar draws only the bar anew.
  const page = useMemo(() => <Screen navigation={handle} params={handle.state.params} />, [Screen, handle]);
  return (
    <PageContext.Provider value={handle}>
      {kind === 'card' && options.header !== null && <PageBar options={options} canGoBack={handle.state.index !== 0} />}
      {page}
    </PageContext.Provider>
  );
});
