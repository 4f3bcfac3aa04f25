import { ScrollView, StyleSheet } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { AppText } from '../../../../component/text/AppText';
import { themeVars } from '../../../../theme/theme';
import type { CmsLabel } from '../api';
import { look } from '../../look';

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
          if (id !== selected) onSelect(id);
        }}
      >
        <AppText style={[styles.chip, id === selected && styles.chosen]}>{labelName}</AppText>
      </Touch>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, height: 48, backgroundColor: themeVars.color_fill },
  chips: { paddingHorizontal: themeVars.space_lg },
  touch: { height: 48, justifyContent: 'center', paddingHorizontal: themeVars.space_xs },
  chip: {
    overflow: 'hidden',
    paddingHorizontal: themeVars.space_lg,
    borderRadius: 14,
    fontSize: themeVars.font_size_caption_sm,
    lineHeight: 28,
    color: look.label,
    backgroundColor: themeVars.color_fill_base,
  },
  chosen: { color: themeVars.color_fill, backgroundColor: themeVars.color_brand },
});
