import { StyleSheet, Text, View } from 'react-native';
import { NavBar } from '../bars/NavBar';
import { themeVars } from '../../theme/theme';
import type { Page, PageProps, RouteEntry } from '../../navigation/navigation.types';
import { titleOr } from '../../navigation/titles';

/** Stands for a page that this version doesn't have yet. */
export const ComingPage: Page = ({ params, navTitle }: PageProps) => (
  <View style={styles.page}>
    <Text style={styles.title}>{navTitle ?? params?.title ?? ''}</Text>
    <Text style={styles.text}>该功能正在建设中，敬请期待</Text>
  </View>
);
ComingPage.navigationOptions = titleOr('');

const WithBar: Page = (props: PageProps) => (
  <>
    <NavBar title={props.navTitle ?? props.params?.title ?? ''} showBackButton={!props.showNav} />
    <ComingPage {...props} />
  </>
);

/** The entry of such a page, with the header that the real one will have. */
export const coming = (navigationOptions?: RouteEntry['navigationOptions']): RouteEntry => {
  const hidden = typeof navigationOptions === 'object' && navigationOptions.header === null;
  return { screen: hidden ? WithBar : ComingPage, navigationOptions };
};

export const ComingTab = WithBar;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_fill_base },
  title: { fontSize: themeVars.font_size_heading, fontWeight: '500', color: themeVars.color_text_base },
  text: { marginTop: themeVars.space_lg, color: themeVars.color_text_dark_gray, fontSize: themeVars.font_size_base },
});
