/*
 * Puts the feed under an optional bar. The learn menu is not placed here: `V20LearnFeed` has it as
 * an item of its list, between topics and rows, so it scrolls away with them.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { HeaderAvatar } from '~/component/pictures/HeaderAvatar';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { V20LearnFeed } from '../components/LearnFeed';

/** The study tab for servers from 2.0.0. */
export default function V20LearnTab({ showNav, navTitle }: Pick<PageProps, 'showNav' | 'navTitle'>) {
  return (
    <View style={styles.page}>
      {showNav && <NavBar title={navTitle} showBackButton={false} leftComponent={<HeaderAvatar />} />}
      <V20LearnFeed />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill } });
