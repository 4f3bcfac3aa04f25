import type { Page, PageOptions, RouteEntry } from './navigation.types';

/**
 * A page whose code is first evaluated when it opens, so that starting the app costs the same however many pages there
 * are.
 */
export function lazyPage(load: () => { default: Page }): Page {
  function LazyPage(props: object) {
    const Loaded = load().default;
    return <Loaded {...props} />;
  }
  return Object.defineProperty(LazyPage, 'navigationOptions', { get: () => load().default.navigationOptions });
}

/** The entry of a page in its area's manifest: `MySetting: page(() => require('./pages/MySetting'), '设置')`. */
export const page = (
  load: () => { default: Page },
  options?: string | PageOptions,
  fullScreen = false,
): RouteEntry => ({
  screen: lazyPage(load),
  navigationOptions: typeof options === 'string' ? { title: options } : options,
  fullScreen,
});
