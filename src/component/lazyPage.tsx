import { useCallback, useEffect, useState } from 'react';
import type { Page, PageOptions, RouteEntry } from '../navigation/navigation.types';
import { RequestStatusView } from './status/RequestStatusView';

interface PageModule {
  default: Page;
}
type Load = () => PageModule | Promise<PageModule>;

/** Waits for the code of a page that is a part of its own in the browser; without a network it can be asked for again. */
function FetchedPage({ load, ...props }: { load: Load }) {
  const [fetched, setFetched] = useState<{ Loaded?: Page; failed?: true }>({});
  const fetchPage = useCallback(() => {
    setFetched({});
    Promise.resolve(load()).then(
      ({ default: Loaded }) => setFetched({ Loaded }),
      () => setFetched({ failed: true }),
    );
  }, [load]);
  useEffect(fetchPage, [fetchPage]);
  const { Loaded, failed } = fetched;
  return Loaded ? (
    <Loaded {...props} />
  ) : (
    <RequestStatusView status={failed ? 'fail' : 'loading'} onReload={fetchPage} />
  );
}

/**
 * A page whose code is first evaluated when it opens, so that starting the app costs the same however many pages there
 * are. With `() => import(...)` the browser also fetches it only then: for pages that need something large, as charts
 * or maps. The header options of such a page stand in its route, since nothing else is known before.
 */
export function lazyPage(load: Load): Page {
  const evaluate = (): Page | undefined => {
    const loaded = load();
    return 'then' in loaded ? undefined : loaded.default;
  };
  function LazyPage(props: object) {
    const [Loaded] = useState(() => evaluate());
    return Loaded ? <Loaded {...props} /> : <FetchedPage load={load} {...props} />;
  }
  return Object.defineProperty(LazyPage, 'navigationOptions', { get: () => evaluate()?.navigationOptions });
}

/** The entry of a page in its area's manifest: `MySetting: page(() => require('./pages/MySetting'), '设置')`. */
export const page = (load: Load, options?: string | PageOptions, fullScreen = false): RouteEntry => ({
  screen: lazyPage(load),
  navigationOptions: typeof options === 'string' ? { title: options } : options,
  fullScreen,
});
