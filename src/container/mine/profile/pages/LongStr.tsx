import { ScrollView, StyleSheet, Text } from 'react-native';
import { themeVars } from '../../../../theme/theme';
import type { PageProps } from '../../../../navigation/navigation.types';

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
  text: { fontSize: themeVars.font_size_heading, lineHeight: 26, color: themeVars.color_text_base },
});
