import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { themeVars } from '../theme/theme';
import type { Page, RouteTable } from './navigation.types';

const cards: RouteTable = {};
const modals: RouteTable = {};
const tabs: Record<string, Page> = {};

/** Keeps a page clear of the phone's bars; the page's own header options stay readable. */
function withSafeArea(Inner: Page): Page {
  function SafePage(props: object) {
    return (
      <SafeAreaView style={styles.page}>
        <Inner {...props} />
      </SafeAreaView>
    );
  }
  return Object.defineProperty(SafePage, 'navigationOptions', { get: () => Inner.navigationOptions });
}

function add(table: RouteTable, added: RouteTable, complaint: string): void {
  for (const name of Object.keys(added)) if (name in table) throw new Error(complaint + name);
  for (const [name, entry] of Object.entries(added)) {
    table[name] = entry.fullScreen ? entry : { ...entry, screen: withSafeArea(entry.screen) };
  }
}

/** Pages of the card stack: ordinary pages, with a header unless they hide it. */
export const addNav = (added: RouteTable): void => add(cards, added, '已存在navigation');

/** Pages of the modal stack: they slide up over everything and have no header. */
export const addModalPage = (added: RouteTable): void => add(modals, added, '已存在modalPage');

/** Pages of the home page's bottom bar, by the names that its table knows. */
export const addTabs = (added: Record<string, Page>): void => void Object.assign(tabs, added);

export const getTab = (name: string): Page | undefined => tabs[name];
export const getNav = (): RouteTable => cards;
export const getModalPage = (): RouteTable => modals;

/** Fill of search headers. */
export const config = { backgroundColor: themeVars.color_brand };

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
