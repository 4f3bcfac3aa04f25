/*
 * Shows the text of a code for which `pageOfCode` found neither JSON content nor a web address.
 * Long text scrolls, and it can be selected, so that the user can copy it.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

/** A code that holds nothing but text. */
export default function QRCodeText({ params: { text } }: PageProps<'QRCodeText'>) {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text selectable style={styles.text}>
        {text}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  content: { padding: themeVars.space_xl },
  text: themeText.reading,
});
