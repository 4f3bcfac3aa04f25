import { StyleSheet, View } from 'react-native';
import { themeVars } from '../theme/theme';
import type { Page, RouteTable } from './navigation.types';

const cards: RouteTable = {};
const modals: RouteTable = {};
const tabs: Record<string, Page> = {};

/** Gives a page its ground; the page's own header options stay readable. */
function withGround(Inner: Page): Page {
  function GroundedPage(props: object) {
    return (
      <View style={styles.page}>
        <Inner {...props} />
      </View>
    );
  }
  return Object.defineProperty(GroundedPage, 'navigationOptions', { get: () => Inner.navigationOptions });
}

function add(table: RouteTable, added: RouteTable, complaint: string): void {
  for (const name of Object.keys(added)) if (name in table) throw new Error(complaint + name);
  for (const [name, entry] of Object.entries(added)) {
    table[name] = entry.fullScreen ? entry : { ...entry, screen: withGround(entry.screen) };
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
