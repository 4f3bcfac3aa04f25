/*
 * Draws one row of equally wide tabs and keeps no state: the parent holds the chosen place and
 * must change it when onChoose reports a tap.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { themeVars } from '../../../component/theme';

interface TabRowProps {
  /**
   * Titles serve as keys too, so they must differ from one another.
   */
  titles: string[];
  /**
   * Counts from 0; a place outside the titles leaves no tab marked.
   */
  chosen: number;
  onChoose: (place: number) => void;
}

/** The titles of a few pages in one place; a line marks the one that is shown. */
export const TabRow = ({ titles, chosen, onChoose }: TabRowProps) => (
  <View style={styles.row} accessibilityRole="tablist">
    {titles.map((title, place) => (
      <Pressable
        key={title}
        accessibilityRole="tab"
        accessibilityState={{ selected: place === chosen }}
        style={styles.tab}
        onPress={() => onChoose(place)}
      >
        <Text style={[styles.title, place === chosen && styles.chosen]}>{title}</Text>
        <View style={[styles.line, place === chosen && styles.marked]} />
      </Pressable>
    ))}
  </View>
);

/**
 * Every tab has the line, and only its colour changes. As it is positioned absolutely, marking a
 * tab does not move its title.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  tab: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 16, color: themeVars.color_text_dark_gray },
  chosen: { color: themeVars.color_brand, fontWeight: '500' },
  line: { position: 'absolute', bottom: 0, width: 32, height: 2, borderRadius: 1 },
  marked: { backgroundColor: themeVars.color_brand },
});
