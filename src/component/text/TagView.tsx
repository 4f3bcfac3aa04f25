import { StyleSheet, Text } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';

interface TagViewProps {
  title?: string;
  selected?: boolean;
}

/** A chip to choose with. Its press hands back all that it was given, so that the owner knows which one it was. */
export function TagView<T extends TagViewProps>(props: T & { onPress?: (tag: T) => void }) {
  const { title, selected = false, onPress } = props;
  return (
    <Touch aria-selected={selected} style={[styles.chip, selected && styles.selected]} onPress={() => onPress?.(props)}>
      <Text style={[styles.title, selected && styles.selectedTitle]}>{title}</Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    margin: themeVars.space_sm,
    paddingHorizontal: themeVars.space_md,
    paddingVertical: themeVars.space_sm,
    borderWidth: 1,
    borderRadius: themeVars.radius_xs,
    borderColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  selected: { borderColor: themeVars.color_brand, backgroundColor: themeVars.color_brand },
  title: { fontSize: themeVars.font_size_base, color: themeVars.color_text_dark_gray },
  selectedTitle: { color: themeVars.color_fill },
});
