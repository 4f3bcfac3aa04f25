/*
 * Gives a page about warnings its common frame: a picture behind the bar, the name below the bar,
 * and the page's own content under both.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { HeaderBackgroundImage } from '~/component/bars/HeaderBackgroundImage';
import { NavBar } from '~/component/bars/NavBar';
import { themeVars } from '~/theme/theme';

/**
 * `title` goes to the bar and `name` into the large line beneath it.
 */
interface WarningPageProps {
  title?: string;
  /** Whose warnings these are. */
  name: string;
  children?: ReactNode;
}

/** A page under the coloured picture that all pages about warnings have. */
export const WarningPage = ({ title, name, children }: WarningPageProps) => (
  <View style={styles.page}>
    <HeaderBackgroundImage>
      <NavBar title={title} style={styles.bar} />
      <Text style={styles.name}>{name}</Text>
    </HeaderBackgroundImage>
    {children}
  </View>
);

/**
 * The transparent bar lets the picture show through. The page fills the screen, so a child list
 * can take the height that the header leaves.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  bar: { backgroundColor: 'transparent' },
  name: {
    padding: themeVars.space_xl,
    fontSize: themeVars.font_size_heading,
    fontWeight: 'bold',
    color: themeVars.color_fill,
  },
});
