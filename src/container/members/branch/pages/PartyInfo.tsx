import { ScrollView, StyleSheet } from 'react-native';
import { RichText } from '~/component/web/RichText';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';

/** A branch in its own words. */
export default function PartyInfo({ params: { html } }: PageProps<'PartyInfo'>) {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.text}>
      <RichText html={html} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: themeVars.color_fill },
  text: { padding: themeVars.space_xl },
});
