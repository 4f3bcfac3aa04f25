import type { Page } from './navigation.types';

/**
 * A page whose code is first evaluated when it opens, so that starting the app costs the same however many pages
 * there are: `screen: lazyPage(() => require('./pages/MySetting'))`.
 */
export function lazyPage(load: () => { default: Page }): Page {
  function LazyPage(props: object) {
    const Loaded = load().default;
    return <Loaded {...props} />;
  }
  return Object.defineProperty(LazyPage, 'navigationOptions', { get: () => load().default.navigationOptions });
}
