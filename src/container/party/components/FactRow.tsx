/*
 * Lays a label and a value at the two ends of one row; when they don't fit side by side, the value
 * wraps below and the row grows beyond its minimum height.
 */
import { StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';

/** A name and its value, whole also in large letters. */
export const FactRow = ({ title, value }: { title: string; value?: string | null }) => (
  <View style={styles.row}>
    <Text style={themeText.body}>{title}</Text>
    <Text style={themeText.secondary}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
});
