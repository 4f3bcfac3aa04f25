import { ScrollView, StyleSheet } from 'react-native';
import { RichText } from '~/component/web/RichText';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';

/** One guide. */
export default function GuideToPartyDetail({ params: { html } }: PageProps<'GuideToPartyDetail'>) {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.text}>
      <RichText html={html} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  text: { padding: themeVars.space_xl },
});
