import { memo, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { NavBar } from '~/component/bars/NavBar';
import { Window } from '~/component/LGWidget/Window';
import { PageBoundary } from '~/component/status/PageBoundary';
import type { HeaderOptions, PageNavigation, Params, RouteEntry } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { leaveTopPage, setTopPage } from '~/navigation/topPage';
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
  route: KitRoute & { params?: object };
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

const none: Params = {};

/**
 * Gives a page its handle and its bar, tells the app which page is shown, and takes along what the page has opened over
 * itself.
 */
export const PageFrame = memo(function PageFrame({ entry, kind, kindOf, navigation: kit, route }: FrameProps) {
  const [said, setSaid] = useState<HeaderOptions>({});
  const { key, name } = route;
  const params: Params = route.params ?? none;
  const latest = useRef(params);
  latest.current = params;
  const drawn = useRef(true);
  // The same for as long as the page lives, whatever it is told: what loads with it would else load again.
  const [handle, sharedHandle] = useMemo(() => {
    const setOptions = (options: HeaderOptions) => setSaid((before) => ({ ...before, ...options }));
    const shown = { kind, kindOf, topCard, setOptions, params: () => latest.current, isDrawn: () => drawn.current };
    return [false, true].map((shared) => makeHandle(kit, { key, name }, { ...shown, shared })) as [
      PageNavigation,
      PageNavigation,
    ];
  }, [kind, kindOf, kit, key, name]);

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
  useLayoutEffect(() => {
    drawn.current = true;
    return () => {
      drawn.current = false;
      leaveTopPage(key);
    };
  }, [key]);
  useEffect(() => () => Window.leavePage(key), [key]);

  const Screen = entry.screen;
  // The same element as long as nothing changes for the page: what it says about its bar draws only the bar anew.
  const page = useMemo(() => <Screen navigation={handle} params={params} />, [Screen, handle, params]);
  return (
    <PageContext.Provider value={handle}>
      <PageBoundary title={options.title} isFirst={handle.state.index === 0}>
        {kind === 'card' && options.header !== null && (
          <PageBar options={options} canGoBack={handle.state.index !== 0} />
        )}
        {page}
      </PageBoundary>
    </PageContext.Provider>
  );
});
