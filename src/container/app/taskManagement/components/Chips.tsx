/*
 * Draws names as a wrapping row of small labels, in the brand colour when filled. An empty list
 * gives false, which React draws as nothing, so no padded strip is left behind. Each name is also
 * its key and should occur once.
 */
import { StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '../../../../theme/theme';

/** Labels that something bears. */
export const Chips = ({ names, filled }: { names: string[]; filled?: boolean }) =>
  names.length > 0 && (
    <View style={styles.chips}>
      {names.map((name) => (
        <Text key={name} style={[styles.chip, filled && styles.filled]}>
          {name}
        </Text>
      ))}
    </View>
  );

/**
 * The style "filled" comes after "chip" in the array, so its two colours win.
 */
const styles = StyleSheet.create({
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  chip: {
    ...themeText.fact,
    paddingHorizontal: themeVars.space_md,
    paddingVertical: themeVars.space_xs,
    borderRadius: themeVars.radius_xs,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill_base,
  },
  filled: { color: themeVars.color_fill, backgroundColor: themeVars.color_brand },
});
