/*
 * Keeps the open pages as an array in state, renders all of them on top of each other and hides
 * each but the last. A LightPage binds the shared steps to its own key, hands the resulting
 * navigation object to its screen by prop and by context, and registers it as the top page while
 * it is in front. Steps that change the stack go through state updaters, whereas isOpen and
 * isShown read refs that rendering and effects keep up to date. Once the top key has changed, an
 * effect sends blur to the old page and focus to the new one.
 */
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { Window } from '~/component/LGWidget/Window';
import type { PageNavigation, Params, RouteTable } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { leaveTopPage, setTopPage } from '~/navigation/topPage';
import { hiddenPage } from '~/platform/hiddenPage';

interface OpenPage {
  key: number;
  name: string;
  params: Params;
}
type Listener = (event: any) => void;

interface LightStackProps {
  pages: RouteTable;
  /** Name of the page at the bottom. */
  first: string;
}

/**
 * A stack for the few pages before anybody is signed in. The navigation kit takes longer to load on an old phone than
 * all of the sign-in page, so it waits until there is an app to move about in.
 */
export function LightStack({ pages, first }: LightStackProps) {
  const [stack, setStack] = useState<OpenPage[]>([{ key: 0, name: first, params: {} }]);
  // Counts up and never back, so the key of a closed page can't match one opened later. The first
  // page has key 0, the next one made gets 1.
  const last = useRef(0);
  const listeners = useRef(new Map<string, Set<Listener>>());
  const top = stack.at(-1)!.key;
  const shown = useRef(top);
  const latest = useRef(stack);
  // The steps are made once and would otherwise see the first stack for good; through this ref
  // isOpen reads the one last rendered.
  latest.current = stack;
  // Its pages are neither open nor in front once somebody has signed in.
  useLayoutEffect(
    () => () => {
      latest.current = [];
      // Keys start at 0, so -1 belongs to no page.
      shown.current = -1;
    },
    [],
  );

  // Nothing is sent on mount, as shown starts out equal to top. Effects of children run before
  // those of their parent, so a page that subscribes in its first effect is already listening when
  // its focus is sent.
  useEffect(() => {
    const emit = (event: string, key: number) =>
      listeners.current.get(event + key)?.forEach((listener) => listener({}));
    if (shown.current !== top) {
      emit('blur', shown.current);
      emit('focus', top);
    }
    shown.current = top;
  }, [top]);

  // Made once, with state updaters and refs in place of captured values, so that navigation
  // objects and effects depending on it are not rebuilt with every change of the stack.
  const steps = useMemo(() => {
    const make = (name: string, params: Params = {}): OpenPage => ({ key: ++last.current, name, params });
    return {
      open: (name: string, params?: Params) => setStack((open) => [...open, make(name, params)]),
      replace: (key: number, name: string, params?: Params) =>
        setStack((open) => open.map((page) => (page.key === key ? make(name, params) : page))),
      /** Closes this page, and so many altogether with those below it. */
      close: (key: number, count = 1) =>
        setStack((open) => {
          const place = open.findIndex((page) => page.key === key);
          // With keys 0, 4, 5, 6, closing 5 with a count of 2 finds place 2, keeps the slice up to
          // 1 and adds what lay above: 0 and 6 remain. Math.max holds on to the bottom page
          // however large the count. For the bottom page itself (0) or one already gone (-1) the
          // same array is returned, which leaves the state unchanged.
          return place > 0 ? [...open.slice(0, Math.max(1, place - count + 1)), ...open.slice(place + 1)] : open;
        }),
      closeFrom: (key: string) =>
        setStack((open) => {
          // Takes the key as text, the form in which state.key hands it out. That page goes with
          // all above it; the bottom page can't be closed this way either.
          const first = open.findIndex((page) => String(page.key) === key);
          return first > 0 ? open.slice(0, first) : open;
        }),
      change: (key: number, params: Params) =>
        setStack((open) =>
          open.map((page) => (page.key === key ? { ...page, params: { ...page.params, ...params } } : page)),
        ),
      // All pages get fresh keys, so even one with the same name is mounted anew and loses its
      // state.
      reset: (names: { name: string; params?: Params }[]) =>
        setStack(names.map(({ name, params }) => make(name, params))),
      listen(event: string, key: number, listener: Listener) {
        // Listeners are filed under event and key joined: 'focus' and 3 give 'focus3'. Being a
        // Set, it calls a function added twice just once, and one removal is enough.
        const known = listeners.current.get(event + key) ?? new Set();
        listeners.current.set(event + key, known.add(listener));
        return () => void known.delete(listener);
      },
      isShown: (key: number) => shown.current === key,
      isOpen: (key: number) => latest.current.some((page) => page.key === key),
    };
  }, []);

  // Before the pages listen, which are then asked first.
  useLayoutEffect(() => {
    const back = BackHandler.addEventListener('hardwareBackPress', () => {
      // Returning false leaves the press to other handlers or the system, since the bottom page
      // has nothing to go back to.
      if (stack.length === 1) return false;
      Toast.leave();
      steps.close(top);
      return true;
    });
    return () => back.remove();
  }, [stack.length, steps, top]);

  return (
    <View style={styles.fill}>
      {stack.map((page, index) => (
        <LightPage key={page.key} page={page} index={index} pages={pages} steps={steps} hidden={page.key !== top} />
      ))}
    </View>
  );
}

interface Steps {
  open(name: string, params?: Params): void;
  replace(key: number, name: string, params?: Params): void;
  close(key: number, count?: number): void;
  closeFrom(key: string): void;
  change(key: number, params: Params): void;
  reset(names: { name: string; params?: Params }[]): void;
  listen(event: string, key: number, listener: Listener): () => void;
  isShown(key: number): boolean;
  isOpen(key: number): boolean;
}

interface LightPageProps {
  page: OpenPage;
  index: number;
  pages: RouteTable;
  steps: Steps;
  hidden: boolean;
}

function LightPage({ page: { key, name, params }, index, pages, steps, hidden }: LightPageProps) {
  // New params or a new index make a new object, which the effect below then registers again if
  // the page is in front.
  const navigation = useMemo((): PageNavigation => {
    /** Closing its page and opening another in one breath is one wish. */
    let leaving = false;
    const ifOpen =
      <A extends unknown[]>(act: (...args: A) => void) =>
      (...args: A): boolean => {
        // A closed page's calls do nothing and answer false. The exception is the moment after its
        // own close: leaving stays true until the timeout fires, so goBack followed at once by
        // navigate does both, even if the stack has already rendered without the page.
        const may = leaving || steps.isOpen(key);
        if (may) act(...args);
        return may;
      };
    const close = ifOpen((count?: number) => {
      leaving = true;
      setTimeout(() => {
        leaving = false;
      });
      steps.close(key, count);
    });
    return {
      state: { routeName: name, key: String(key), params, index },
      navigate: ifOpen(steps.open),
      push: ifOpen(steps.open),
      replace: ifOpen((next: string, nextParams?: Params) => steps.replace(key, next, nextParams)),
      // Drops its arguments, so it can serve directly as an onPress handler; the event would
      // otherwise arrive at close as the count.
      goBack: () => close(),
      pop: close,
      closeFrom: ifOpen(steps.closeFrom),
      setParams: (changed) => steps.change(key, changed),
      reset: ifOpen(steps.reset),
      dispatch({ type }: { type: string }) {
        if (type === 'GO_BACK') close();
      },
      setOptions() {},
      isOpen: () => steps.isOpen(key),
      isFocused: () => steps.isShown(key),
      addListener: (event, listener) => steps.listen(event, key, listener),
    };
  }, [key, name, params, index, steps]);
  useEffect(() => {
    if (!hidden) setTopPage(navigation);
  }, [hidden, navigation]);
  // Depends on the key alone, so it runs when the page is really closed and not when the
  // navigation object is merely rebuilt.
  useEffect(
    () => () => {
      leaveTopPage(String(key));
      Window.leavePage(String(key));
    },
    [key],
  );
  // The name must be in the route table, or rendering throws here.
  const Screen = pages[name]!.screen;
  const content = (
    <PageContext.Provider value={navigation}>
      <Screen navigation={navigation} params={params} />
    </PageContext.Provider>
  );
  const place = [StyleSheet.absoluteFill, hidden && hiddenPage];
  if (!index) return <View style={place}>{content}</View>;
  // Moving pictures take long to load, too: the first page does without.
  const { SlideIn } = require('./SlideIn') as typeof import('./SlideIn');
  return <SlideIn style={place}>{content}</SlideIn>;
}

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
