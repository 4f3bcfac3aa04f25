import { StyleSheet, View, type DimensionValue } from 'react-native';
import { themeVars } from '~/theme/theme';

/** So that they look like texts. The first one ends before the disc that turns over it. */
const widths: DimensionValue[] = ['38%', '64%', '42%', '71%', '55%', '60%'];
const rows = Array.from({ length: 20 }, (_, place) => widths[place % widths.length]!);

/** Grey rows in the place of those that a list has asked for first. */
export const RowsPlace = () => (
  <View style={styles.list} aria-hidden importantForAccessibility="no-hide-descendants">
    {rows.map((width, place) => (
      <View key={place} style={styles.row}>
        <View style={[styles.title, { width }]} />
        <View style={styles.fact} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // as high as the list, however many rows there are
  list: { flex: 1, overflow: 'hidden' },
  row: {
    gap: themeVars.space_md,
    padding: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  title: { height: 16, borderRadius: themeVars.radius_sm, backgroundColor: themeVars.color_place },
  fact: { width: '30%', height: 12, borderRadius: themeVars.radius_sm, backgroundColor: themeVars.color_place },
});
