import { CommonActions, StackActions, type NavigationAction, type NavigationProp } from '@react-navigation/native';
import type { PageNavigation, Params } from '~/navigation/navigation.types';
import type { RouteName } from '~/navigation/routes';
import type { PageKind } from './pages';

type KitNavigation = NavigationProp<any>;
export interface KitRoute {
  key: string;
  name: string;
}

export interface HandleOptions {
  kind: PageKind;
  /** Whether a name belongs to the card stack, the modal stack, or to no page yet. */
  kindOf(name: string): PageKind | undefined;
  /** What the page was opened with, and was told since. */
  params(): Params;
  /** Its stack may have gone altogether, and then still says what it held last. */
  isDrawn(): boolean;
  setOptions: PageNavigation['setOptions'];
  /** The card page that lies below the modal pages. */
  topCard(): PageNavigation | undefined;
  /** For services, which open pages above whatever is shown: it opens also when its own page has gone. */
  shared?: boolean;
}

/** What happens once an action has been carried out that a page may first ask about. */
type FollowedAction = NavigationAction & { after?: () => void };

let open = true;

/** One flag for the whole app, so that two quick taps never open two pages. */
function guarded(open_: () => void): boolean {
  if (!open) return false;
  open = false;
  setTimeout(() => {
    open = true;
  }, 500);
  open_();
  return true;
}

const depthOf = (stack?: KitNavigation) => stack?.getState()?.routes.length ?? 1;

/**
 * The handle that a page receives, over the navigation kit's own. It acts for its own page alone, wherever that lies in
 * the stack; once the page has gone, nothing that it asks for happens.
 */
export function makeHandle(
  kit: KitNavigation,
  route: KitRoute,
  { kind, kindOf, params, isDrawn, setOptions, topCard, shared = false }: HandleOptions,
): PageNavigation {
  const placeOf = (key: string) => kit.getState()?.routes.findIndex((other) => other.key === key) ?? -1;
  /** Closing its page and opening another in one breath is one wish. */
  let leaving = false;
  const isOpen = () => isDrawn() && placeOf(route.key) >= 0;
  const mayOpen = () => shared || leaving || isOpen();
  const leave = () => {
    leaving = true;
    setTimeout(() => {
      leaving = false;
    });
  };
  const own = <A extends NavigationAction>(action: A, source = route.key): A => ({
    ...action,
    source,
    target: kit.getState()?.key,
  });

  /** Closes what lies over the cards. Where a page of it asks first and the user stays, nothing more happens. */
  const overModals = (after: () => void): void => {
    const modals = shared ? (kit.getParent() as KitNavigation | undefined) : undefined;
    if (!modals || depthOf(modals) === 1) return after();
    const action: FollowedAction = { ...StackActions.popTo('APP'), after };
    modals.dispatch(action);
    if (depthOf(modals) === 1) after();
  };

  const go = (name: string, params: Params = {}): void => {
    const target = kindOf(name);
    if (kind === 'modal' && target !== 'modal') {
      kit.dispatch(StackActions.popTo('APP'));
      topCard()?.push(name as RouteName, params);
    } else if (name === 'Home') kit.dispatch(StackActions.popToTop());
    else if (target) kit.dispatch(StackActions.push(name, params));
    else kit.dispatch(StackActions.push('ComingPage', params));
  };
  const close = (count = 1): void => {
    if (!isOpen()) return;
    leave();
    kit.dispatch(own(StackActions.pop(count)));
  };

  return {
    state: {
      routeName: route.name,
      key: route.key,
      get params() {
        return params();
      },
      get index() {
        return placeOf(route.key);
      },
    },
    navigate(name, params) {
      if (!mayOpen()) return false;
      const show = () => overModals(() => go(name, params));
      if (kind === 'card') return guarded(show);
      // The second half of a double tap comes while the page that the first one has opened still slides in.
      if (isOpen() && !kit.isFocused()) return false;
      show();
      return true;
    },
    push(name, params) {
      if (mayOpen()) overModals(() => go(name, params));
    },
    replace(name, params = {}) {
      if (!isOpen()) return;
      if (kindOf(name) === kind) kit.dispatch(own(StackActions.replace(name, params)));
      else {
        close();
        go(name, params);
      }
    },
    goBack: () => close(),
    pop: close,
    closeFrom(key) {
      const routes = kit.getState()?.routes ?? [];
      const first = placeOf(key);
      if (first > 0 && mayOpen()) kit.dispatch(own(StackActions.pop(routes.length - first), routes.at(-1)!.key));
    },
    setParams(changed) {
      if (isOpen()) kit.dispatch({ ...CommonActions.setParams(changed), source: route.key });
    },
    reset(pages) {
      if (!mayOpen()) return;
      const home = kit.getState()?.routes[0];
      const routes = pages.map((page, place): { key?: string; name: string; params?: object } => {
        // As the user left it, with its tab: drawn anew it would load everything again.
        if (!place && !page.params && page.name === home?.name) return home;
        // The kit drops the whole request when one of the names is unknown to it.
        return kindOf(page.name) === 'card' ? page : { ...page, name: 'ComingPage' };
      });
      // The kit would name the page in front as the one that wishes it, which then asks nothing.
      const action = { ...CommonActions.reset({ index: routes.length - 1, routes }), source: undefined };
      if (kind === 'card') overModals(() => kit.dispatch(action));
      else {
        kit.dispatch(StackActions.popTo('APP'));
        topCard()?.reset(pages);
      }
    },
    dispatch(action: FollowedAction) {
      if (!mayOpen()) return;
      kit.dispatch(action);
      if (!isOpen()) action.after?.(); // else the page below asks as well
    },
    setOptions,
    isOpen,
    isFocused: () => isDrawn() && kit.isFocused(),
    addListener: (event, listener) => kit.addListener(event as 'focus', listener),
  };
}
