/*
 * Frames the pages about wishes: the header picture comes first, so that the bar and the page's
 * content are drawn over it where they overlap.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderBackgroundImage } from '~/component/bars/HeaderBackgroundImage';
import { NavBar } from '~/component/bars/NavBar';
import { themeVars } from '~/theme/theme';

/** A page about wishes, under the coloured picture. */
export const WishPage = ({ children }: { children?: ReactNode }) => (
  <View style={styles.page}>
    <HeaderBackgroundImage />
    <NavBar title="微心愿" style={styles.bar} />
    {children}
  </View>
);

/**
 * The bar has no colour of its own, which lets the picture show through.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  bar: { backgroundColor: 'transparent' },
});
