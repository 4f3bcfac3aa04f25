/*
 * Draws the JSON text of an item as a card of labels and values, with the parsing left to
 * `cellsOf`. A cell without a label, which is what a list or a plain number gives, shows its value
 * alone and takes its place as key.
 */
import { StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';
import type { CmsContentItem } from '../api';
import { cellsOf } from '../table';

/** A table as labels with their values; an item whose text is none shows nothing. */
export function ThreeTableCard({ item }: { item?: CmsContentItem }) {
  const cells = cellsOf(item?.txt);
  if (!cells) return null;
  return (
    <View style={styles.card}>
      {cells.map(({ label, text }, place) => (
        <View key={label ?? place}>
          {label !== undefined && <Text style={styles.label}>{label}</Text>}
          <Text style={styles.value}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: themeVars.space_lg,
    marginBottom: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  label: { ...themeText.reading },
  value: { ...themeText.secondary, lineHeight: 22 },
});
