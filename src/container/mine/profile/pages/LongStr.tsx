/*
 * Shows the text from the `value` param in a scrolling page where it can be selected, as the
 * target for rows that had to cut it; a missing value leaves the page empty.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

/** One long value in full. */
export default function LongStr({ params: { value = '' } }: PageProps<'LongStr'>) {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={styles.text} selectable>
        {value}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  content: { padding: themeVars.space_xl },
  text: { ...themeText.title, lineHeight: 26 },
});
