import { useEffect, useState, type ComponentType } from 'react';
import type { Page, PageOptions, RouteEntry } from '../navigation/navigation.types';
import { RequestStatusView } from './status/RequestStatusView';

interface Module<Part> {
  default: Part;
}
type Load<Part = Page> = () => Module<Part> | Promise<Module<Part>>;

/**
 * A component whose code is first evaluated when it is drawn. With `() => import(...)` the browser also fetches it only
 * then. Without a network it can be asked for again, in one place for all.
 */
export function lazyPart<Props extends object>(load: Load<ComponentType<Props>>): ComponentType<Props> {
  let known: ComponentType<Props> | undefined;
  const places = new Set<(found: ComponentType<Props>) => void>();
  const fetchCode = async () => {
    const found = (known = (await load()).default);
    places.forEach((show) => show(found));
  };
  return function LazyPart(props: Props) {
    const [Loaded, setLoaded] = useState(() => {
      if (known) return known;
      const loaded = load();
      if (!('then' in loaded)) return (known = loaded.default);
      loaded.catch(() => {}); // asked for again below
      return undefined;
    });
    const [failed, setFailed] = useState(false);
    const start = () => {
      setFailed(false);
      fetchCode().catch(() => setFailed(true));
    };
    useEffect(() => {
      const show = (found: ComponentType<Props>) => setLoaded(() => found);
      if (known) {
        show(known); // it may have come since
        return undefined;
      }
      places.add(show);
      start();
      return () => void places.delete(show);
    }, []);
    return Loaded ? <Loaded {...props} /> : <RequestStatusView status={failed ? 'fail' : 'loading'} onReload={start} />;
  };
}

/**
 * A page whose code is first evaluated when it opens, so that starting the app costs the same however many pages there
 * are. With `() => import(...)` the browser also fetches it only then: for pages that need something large, as maps. The
 * header options of such a page stand in its route, since nothing else is known before.
 */
export const lazyPage = (load: Load): Page =>
  Object.defineProperty(lazyPart<any>(load), 'navigationOptions', {
    get() {
      const loaded = load();
      return 'then' in loaded ? undefined : loaded.default.navigationOptions;
    },
  });

/** The entry of a page in its area's manifest: `MySetting: page(() => require('./pages/MySetting'), '设置')`. */
export const page = (load: Load, options?: string | PageOptions, fullScreen = false): RouteEntry => ({
  screen: lazyPage(load),
  navigationOptions: typeof options === 'string' ? { title: options } : options,
  fullScreen,
});
