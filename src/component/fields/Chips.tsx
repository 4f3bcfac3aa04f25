/*
 * Lays out named entries as tags under an optional title and keeps no choice of its own.
 * `isChosen` is asked for each entry on every render, so a press changes a tag only if the owner
 * then answers differently.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TagView } from '~/component/text/TagView';
import { themeText, themeVars } from '~/theme/theme';

interface ChipsProps<Entry> {
  title?: string;
  /**
   * Ids must be unique, as they serve as keys. An empty list draws nothing, not even the title.
   */
  entries: readonly Entry[];
  isChosen?: (entry: Entry) => boolean;
  /**
   * Left out, the tags get no press handler at all.
   */
  onPress?: (entry: Entry) => void;
}

/** Names side by side, over as many lines as they need. */
export const Chips = <Entry extends { id: string; name: string }>({
  title,
  entries,
  isChosen,
  onPress,
}: ChipsProps<Entry>) =>
  !!entries.length && (
    <View style={styles.block}>
      {!!title && <Text style={styles.title}>{title}</Text>}
      <View style={styles.chips}>
        {entries.map((entry) => (
          <TagView
            key={entry.id}
            title={entry.name}
            selected={isChosen?.(entry)}
            onPress={onPress && (() => onPress(entry))}
          />
        ))}
      </View>
    </View>
  );

/**
 * The negative margin lets the tags' row reach beyond the block's padding on both sides.
 */
const styles = StyleSheet.create({
  block: {
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  title: { lineHeight: 32, ...themeText.title },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -themeVars.space_sm },
});
