/*
 * Draws what stands in for parts of the page without data: grey shapes while they load, and a line
 * of text once loading has failed. TilesPlace and RowPlace imitate the layout of the content and
 * are hidden from screen readers, while Missing stays readable because it tells the user how to
 * try again. Heights are passed in or exported, so that the page needn't jump when the content
 * arrives.
 */
import { StyleSheet, Text, View, type DimensionValue } from 'react-native';
import { themeVars } from '~/theme/theme';

/**
 * The width is a number, as under an icon, or a share of the parent, as in the text column of a
 * row.
 */
const Line = ({ width }: { width: DimensionValue }) => <View style={[styles.line, { width }]} />;

/** Stands in the place of what could not be loaded when the page opened. */
export const Missing = ({ what, height }: { what: string; height: number }) => (
  <View style={[styles.missing, { height }]}>
    <Text style={styles.note}>{what}没有加载出来，下拉可重试</Text>
  </View>
);

/** Holds the place of two rows of tiles. */
export const TilesPlace = () => (
  <View style={styles.tiles} aria-hidden>
    {Array.from({ length: 8 }, (_, place) => (
      <View key={place} style={styles.tile}>
        <View style={styles.icon} />
        <Line width={44} />
      </View>
    ))}
  </View>
);

/** Holds the place of a row with a picture and two lines. */
export const RowPlace = ({ height }: { height: number }) => (
  <View style={[styles.row, { height }]} aria-hidden>
    <View style={styles.round} />
    <View style={styles.texts}>
      <Line width="40%" />
      <Line width="65%" />
    </View>
  </View>
);

const tileHeight = 88;
/**
 * Eight tiles of 25% wrap after the fourth, which makes two rows, and the padding above and below
 * is added. Were space_sm 8, this would be 2 * 88 + 2 * 8 = 192. Keep it in step with the number
 * of tiles and the padding of the tiles style.
 */
export const tilesHeight = 2 * tileHeight + 2 * themeVars.space_sm;

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingVertical: themeVars.space_sm,
    backgroundColor: themeVars.color_fill,
  },
  tile: { width: '25%', height: tileHeight, paddingTop: themeVars.space_md, alignItems: 'center', gap: 11 },
  icon: { width: 48, height: 48, borderRadius: 14, backgroundColor: themeVars.color_place },
  line: { height: 10, borderRadius: 5, backgroundColor: themeVars.color_place },
  missing: { alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_fill },
  note: { fontSize: themeVars.font_size_caption, color: themeVars.color_text_light_grey },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  round: {
    width: 40,
    height: 40,
    marginRight: themeVars.space_lg,
    borderRadius: 20,
    backgroundColor: themeVars.color_place,
  },
  texts: { flex: 1, gap: themeVars.space_lg },
});
