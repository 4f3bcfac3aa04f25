/*
 * Shows a passed text to read, scrolling when it is long, under a heading if one is given.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { SectionTitle } from '~/component/rows/SectionTitle';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

/** An opinion to read. */
export default function ApproveDetailPage({ params: { contentTitle, content } }: PageProps<'ApproveDetailPage'>) {
  // The double negation turns an empty title into false; a bare empty string would be rendered as
  // text outside a Text, which React Native doesn't allow.
  return (
    <ScrollView style={styles.page}>
      {!!contentTitle && <SectionTitle title={contentTitle} hiddenSpace />}
      <Text style={styles.text}>{content}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  text: {
    padding: themeVars.space_xl,
    ...themeText.title,
    lineHeight: 26,
  },
});
