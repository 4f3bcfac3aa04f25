/*
 * Stacks an optional bar, the learn menu and the feed. The menu stands outside the feed's list, so
 * it stays in place while the rows scroll, and `LearnFeed` is used without `hasMenus` to keep it
 * from appearing twice.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { HeaderAvatar } from '~/component/pictures/HeaderAvatar';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { LearnFeed } from '../components/LearnFeed';
import { LearnMenuRow } from '../components/LearnMenuRow';

/** The study tab for servers before 2.0.0. */
export default function StudyTab({ showNav, navTitle }: Pick<PageProps, 'showNav' | 'navTitle'>) {
  return (
    <View style={styles.page}>
      {showNav && <NavBar title={navTitle} showBackButton={false} leftComponent={<HeaderAvatar />} />}
      <LearnMenuRow />
      <LearnFeed />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill } });
