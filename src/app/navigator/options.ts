import type { HeaderOptions, PageNavigation, RouteEntry } from '~/navigation/navigation.types';

const resolve = (options: RouteEntry['navigationOptions'], navigation: PageNavigation): HeaderOptions =>
  (typeof options === 'function' ? options({ navigation }) : options) ?? {};

/** What a page's bar shows: the route's own options win over the page's, also over what the page says later (`said`). */
export const allOptions = (entry: RouteEntry, navigation: PageNavigation, said: HeaderOptions = {}): HeaderOptions => ({
  ...resolve(entry.screen.navigationOptions, navigation),
  ...said,
  ...resolve(entry.navigationOptions, navigation),
});
