/*
 * Draws a centred notice that a function is still being built, below a bar if showNav is set.
 * navTitle falls back to title, so either of them names both the bar and the page. With neither,
 * the bar gets an empty text.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { NavBar } from '../bars/NavBar';

/**
 * All of it is optional, so the component also works with a title alone, outside the navigation.
 */
type ComingProps = Partial<Pick<PageProps, 'navTitle' | 'showNav'>> & { title?: string };

/** Stands for a page that this version doesn't have yet. */
export const ComingPage = ({ title, navTitle = title, showNav }: ComingProps) => (
  <>
    {showNav && <NavBar title={navTitle ?? ''} showBackButton={false} />}
    <View style={styles.page}>
      <Text style={styles.title}>{navTitle}</Text>
      <Text style={styles.text}>该功能正在建设中，敬请期待</Text>
    </View>
  </>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_fill_base },
  title: { fontSize: themeVars.font_size_heading, fontWeight: '500', color: themeVars.color_text_base },
  text: { marginTop: themeVars.space_lg, color: themeVars.color_text_dark_gray, fontSize: themeVars.font_size_base },
});
