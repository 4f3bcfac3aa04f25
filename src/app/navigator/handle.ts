import { CommonActions, StackActions, type NavigationProp } from '@react-navigation/native';
import type { PageNavigation, Params } from '../../navigation/navigation.types';
import type { RouteName } from '../../navigation/routes';
import type { PageKind } from './pages';

type KitNavigation = NavigationProp<any>;
export interface KitRoute {
  key: string;
  name: string;
  params?: object;
}

export interface HandleOptions {
  kind: PageKind;
  /** Whether a name belongs to the card stack, the modal stack, or to no page yet. */
  kindOf(name: string): PageKind | undefined;
  setOptions: PageNavigation['setOptions'];
  /** The card page that lies below the modal pages. */
  topCard(): PageNavigation | undefined;
}

let open = true;

/** One flag for the whole app, so that two quick taps never open two pages. */
function guarded(open_: () => void): void {
  if (!open) return;
  open = false;
  setTimeout(() => {
    open = true;
  }, 500);
  open_();
}

/** The handle that a page receives, over the navigation kit's own. */
export function makeHandle(
  kit: KitNavigation,
  route: KitRoute,
  { kind, kindOf, setOptions, topCard }: HandleOptions,
): PageNavigation {
  const go = (name: string, params: Params = {}): void => {
    const target = kindOf(name);
    if (kind === 'modal' && target !== 'modal') {
      kit.dispatch(StackActions.popTo('APP'));
      topCard()?.push(name as RouteName, params);
    } else if (name === 'Home') kit.dispatch(StackActions.popToTop());
    else if (target) kit.dispatch(StackActions.push(name, params));
    else kit.dispatch(StackActions.push('ComingPage', params));
  };
  return {
    state: {
      routeName: route.name,
      key: route.key,
      params: (route.params ?? {}) as Params,
      get index() {
        return kit.getState()?.routes.findIndex((other) => other.key === route.key) ?? -1;
      },
    },
    navigate: (name, params) => (kind === 'card' ? guarded(() => go(name, params)) : go(name, params)),
    push: go,
    replace(name, params = {}) {
      if (kindOf(name) === kind) kit.dispatch({ ...StackActions.replace(name, params), source: route.key });
      else {
        kit.goBack();
        go(name, params);
      }
    },
    goBack: () => kit.goBack(),
    pop: (count = 1) => kit.dispatch(StackActions.pop(count)),
    closeFrom(key) {
      const routes = kit.getState()?.routes ?? [];
      const first = routes.findIndex((other) => other.key === key);
      if (first > 0) kit.dispatch(StackActions.pop(routes.length - first));
    },
    setParams: (params) => kit.dispatch({ ...CommonActions.setParams(params), source: route.key }),
    reset(pages) {
      // The kit drops the whole request when one of the names is unknown to it.
      const routes = pages.map((page) => (kindOf(page.name) === 'card' ? page : { ...page, name: 'ComingPage' }));
      if (kind === 'card') kit.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
      else {
        kit.dispatch(StackActions.popTo('APP'));
        topCard()?.reset(pages);
      }
    },
    dispatch: (action) => kit.dispatch(action),
    setOptions,
    isFocused: () => kit.isFocused(),
    addListener: (event, listener) => kit.addListener(event as 'focus', listener),
  };
}
