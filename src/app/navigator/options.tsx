/*
 * Merges the header options of a route and its page and translates them into the stack navigator's
 * own options. Entries may be plain objects or functions of the navigation handle, so they are
 * resolved before merging. The merge uses the app's names; toKit renames them afterwards.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeVars } from '../../theme/theme';
import type { HeaderOptions, PageNavigation, RouteEntry } from '../../navigation/navigation.types';

/**
 * Undefined stays undefined, while null still becomes a function, one that draws an empty padded
 * box.
 */
const asFunction = (content: ReactNode | (() => ReactNode)) =>
  content === undefined
    ? undefined
    : () => <View style={styles.side}>{typeof content === 'function' ? content() : content}</View>;

const resolve = (options: RouteEntry['navigationOptions'], navigation: PageNavigation): HeaderOptions =>
  (typeof options === 'function' ? options({ navigation }) : options) ?? {};

/** Options of the route itself; they win over whatever the page says. */
export const routeOptions = (entry: RouteEntry, navigation: PageNavigation): HeaderOptions =>
  resolve(entry.navigationOptions, navigation);

/**
 * Later spreads win: a page with title 'A' and a headerRight under a route with title 'B' gives
 * title 'B' and keeps the headerRight. A key the route sets to undefined wins as well.
 */
export const allOptions = (entry: RouteEntry, navigation: PageNavigation): HeaderOptions => ({
  ...resolve(entry.screen.navigationOptions, navigation),
  ...routeOptions(entry, navigation),
});

/** The app's header options in the words of the navigation kit; options that are not named stay as they are. */
export function toKit(options: HeaderOptions): StackNavigationOptions {
  const kit: StackNavigationOptions = {};
  // The test is for the key, not its value: { title: undefined } gives an empty title, {} gives
  // none.
  if ('title' in options) kit.title = options.title ?? '';
  // Only null hides the bar; a header key with any other value, undefined included, shows it.
  if ('header' in options) kit.headerShown = options.header !== null;
  if ('headerLeft' in options) kit.headerLeft = asFunction(options.headerLeft);
  if ('headerRight' in options) kit.headerRight = asFunction(options.headerRight);
  if ('gesturesEnabled' in options) kit.gestureEnabled = options.gesturesEnabled;
  return kit;
}

/**
 * Elevation removes the shadow on Android, shadowOpacity on iOS.
 */
export const defaultHeader: StackNavigationOptions = {
  headerShown: true,
  title: '',
  headerStyle: { backgroundColor: themeVars.color_brand, height: 44, elevation: 0, shadowOpacity: 0 },
  headerStatusBarHeight: 0,
  headerBackButtonDisplayMode: 'minimal',
  headerTintColor: themeVars.color_fill,
  headerTitleAlign: 'left',
  headerTitleStyle: { fontWeight: '500', color: themeVars.color_fill, fontSize: themeVars.font_size_nav_heading },
};

const styles = StyleSheet.create({ side: { paddingHorizontal: themeVars.space_xl, justifyContent: 'center' } });
