/*
 * Draws four rows of three grey cards, hidden from screen readers. Card size and paddings follow
 * the rows with wide pictures, 54 + 101 + 58 = 213 high, and whatever passes the screen's right
 * edge is cut off.
 */
import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';

/** Grey cards in the place of those that are asked for first. */
export const FeedPlace = () => (
  <View style={styles.rows} aria-hidden importantForAccessibility="no-hide-descendants">
    {[0, 1, 2, 3].map((row) => (
      <View key={row} style={styles.row}>
        {[0, 1, 2].map((card) => (
          <View key={card} style={styles.card} />
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  rows: { overflow: 'hidden', backgroundColor: themeVars.color_fill },
  row: { flexDirection: 'row', gap: themeVars.space_lg, paddingTop: 54, paddingBottom: 58, paddingLeft: 16 },
  card: { width: 180, height: 101, borderRadius: themeVars.radius_sm, backgroundColor: themeVars.color_place },
});
