/*
 * Draws the back arrow and the book's title as one touch area that goes back a page; without a
 * title the arrow still works.
 */
import { StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import type { ReaderTheme } from '~/container/study/look';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';

/** Leaves the book. */
export function ReaderBackButton({ title, theme }: { title?: string; theme: ReaderTheme }) {
  const navigation = usePageNavigation();
  return (
    <Touch accessibilityLabel="返回" style={styles.button} onPress={() => navigation.goBack()}>
      <IconFont name="back" size={24} color={theme.color} />
      <Text style={[styles.title, { color: theme.color }]} numberOfLines={2}>
        {title}
      </Text>
    </Touch>
  );
}

/**
 * Two title lines of 21 make 42 and fit the minimum height of 44 at normal letter size, so a long
 * title doesn't raise the button.
 */
const styles = StyleSheet.create({
  button: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: themeVars.space_xl },
  title: { flex: 1, marginLeft: themeVars.space_md, fontSize: themeVars.font_size_nav_heading, lineHeight: 21 },
});
