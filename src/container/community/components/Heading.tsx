/*
 * Draws a section title as a row: a short brand-coloured bar, then bold text announced as a header
 * by screen readers.
 */
import { StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';

/** The title of a part of a page, behind a short bar. */
export const Heading = ({ title }: { title: string }) => (
  <View style={styles.heading}>
    <View style={styles.mark} />
    <Text style={styles.title} accessibilityRole="header">
      {title}
    </Text>
  </View>
);

/**
 * The title may shrink within its row, so a long one wraps beside the bar.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  mark: { width: 3, height: 16, borderRadius: 1.5, backgroundColor: themeVars.color_brand },
  title: { ...themeText.title, flexShrink: 1, fontWeight: 'bold' },
});
