// An empty page, which like the reader has a bar and a web view, and a way to open it.
import { StyleSheet, View } from 'react-native';
import { NavBar } from '../../src/component/bars/NavBar';
import { WebPage } from '../../src/component/web/WebPage';
import { addNav } from '../../src/navigation/registry';
import type { NoParams } from '../../src/navigation/routes';
import { store } from '../../src/store/store';

const EmptyPage = () => (
  <View style={styles.page}>
    <NavBar />
    <WebPage source={{ html: '<!doctype html><head></head><body>空</body>' }} />
  </View>
);

addNav({ EmptyPage: { screen: EmptyPage, navigationOptions: { header: null } } });
Object.assign(globalThis, { openEmptyPage: () => store.getState().nav.navigate!('EmptyPage') });

declare module '../../src/navigation/routes' {
  interface Routes {
    EmptyPage: NoParams;
  }
}

const styles = StyleSheet.create({ page: { flex: 1 } });
