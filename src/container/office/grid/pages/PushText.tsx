/*
 * Shows the content handed over by the route as one scrolling text that can be selected for
 * copying. The route may leave content out, and the page is then blank.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

/** A notice that is nothing but its text. */
export default function PushText({ params: { content } }: PageProps<'PushText'>) {
  return (
    <ScrollView style={styles.page}>
      <Text style={styles.text} selectable>
        {content}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  text: { ...themeText.secondary, lineHeight: 22, padding: themeVars.space_xl },
});
