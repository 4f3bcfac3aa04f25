/*
 * Draws a scrolling row of chips that acts as a radio group, with a chip for all articles before
 * the channel's own labels. It holds no state: the parent passes the chosen id in and hears of a
 * new one through `onSelect`, so a chip looks chosen once the parent has rendered again.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { look } from '~/container/information/look';
import { themeVars } from '~/theme/theme';
import type { CmsLabel } from '../api';

const all: CmsLabel = { id: '', labelName: '全部' };

interface LabelBarProps {
  labels: CmsLabel[];
  /** Id of the chosen label; an empty text for all articles. */
  selected: string;
  onSelect: (id: string) => void;
}

/** Narrows a channel's articles to one label. */
export const LabelBar = ({ labels, selected, onSelect }: LabelBarProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.bar}
    contentContainerStyle={styles.chips}
    accessibilityRole="radiogroup"
  >
    {[all, ...labels].map(({ id, labelName }) => (
      <Touch
        key={id}
        style={styles.touch}
        accessibilityRole="radio"
        aria-checked={id === selected}
        onPress={() => {
          // A tap on the chosen chip does nothing; without this check the parent would refresh a
          // list that has not changed.
          if (id !== selected) onSelect(id);
        }}
      >
        <Text style={[styles.chip, id === selected && styles.chosen]}>{labelName}</Text>
      </Touch>
    ))}
  </ScrollView>
);

/**
 * Neither growing nor shrinking, the bar keeps its own height in a column that it shares with the
 * list.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, minHeight: 48, backgroundColor: themeVars.color_fill },
  chips: { paddingHorizontal: themeVars.space_lg },
  touch: { minHeight: 48, justifyContent: 'center', padding: themeVars.space_xs },
  chip: {
    overflow: 'hidden',
    paddingHorizontal: themeVars.space_lg,
    borderRadius: 28, // round also when letters are twice as large
    fontSize: themeVars.font_size_caption_sm,
    lineHeight: 28,
    color: look.label,
    backgroundColor: themeVars.color_fill_base,
  },
  chosen: { color: themeVars.color_fill, backgroundColor: themeVars.color_brand },
});
