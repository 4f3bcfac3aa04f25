/*
 * Offers the episodes of a series in two forms: a strip that scrolls sideways and a full list with
 * numbered titles. Neither keeps any state: the caller says which episode is playing, gets the
 * tapped place through `play`, and swaps the two forms when `onTurn` is called. Both take the same
 * props, so they can stand in for each other.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import type { Episode } from '~/platform/player';
import { themeText, themeVars } from '~/theme/theme';

interface EpisodesProps {
  /**
   * Order matters: an episode is known to the caller by its index here, not by its id.
   */
  episodes: Episode[];
  /** Place of the one that is being watched. */
  playing: number;
  /**
   * The place counts from 0, so the row labelled 第1集 passes 0. The result is ignored, which lets
   * the caller give an async function.
   */
  play: (place: number) => unknown;
  /** Between the strip and the whole list. */
  onTurn: () => void;
}

/**
 * Takes the free width of its bar, which pushes whatever follows it to the right edge.
 */
const Heading = () => (
  <Text style={styles.heading} accessibilityRole="header">
    剧集
  </Text>
);

/** The episodes side by side, and how many there are. */
export function EpisodeStrip({ episodes, playing, play, onTurn }: EpisodesProps) {
  // The widest chip grows with the user's font size: at a scale of 1.5 it is 192 instead of 128,
  // so about as much of a title fits before it is cut.
  const { fontScale } = useWindowDimensions();
  return (
    <>
      <Touch style={styles.bar} onPress={onTurn}>
        <Heading />
        <Text style={themeText.fact}>共{episodes.length}集</Text>
        <ArrowIcon />
      </Touch>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        {episodes.map(({ id, title }, place) => (
          <Touch
            key={id}
            aria-selected={place === playing}
            style={[styles.chip, { maxWidth: 128 * fontScale }]}
            onPress={() => play(place)}
          >
            <Text style={[styles.chipTitle, place === playing && styles.playing]} numberOfLines={1}>
              {title}
            </Text>
          </Touch>
        ))}
      </ScrollView>
    </>
  );
}

/** The episodes under each other, with their whole titles. */
export const EpisodeList = ({ episodes, playing, play, onTurn }: EpisodesProps) => (
  <>
    <View style={[styles.bar, styles.listBar]}>
      <Heading />
      <IconButton icon="close" label="收起剧集" size={16} color={themeVars.color_text_grey} onPress={onTurn} />
    </View>
    {episodes.map(({ id, title }, place) => (
      <Touch key={id} aria-selected={place === playing} style={styles.row} onPress={() => play(place)}>
        <Text style={[styles.rowTitle, place === playing && styles.playing]}>
          第{place + 1}集：{title}
        </Text>
        <ArrowIcon />
      </Touch>
    ))}
  </>
);

/**
 * A ScrollView grows by default, so `flexGrow: 0` keeps the strip at the height of its chips.
 * `playing` sets only the colour and has to come after the title style in the arrays above, since
 * the later style wins.
 */
const styles = StyleSheet.create({
  bar: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: themeVars.space_xl },
  listBar: { paddingRight: themeVars.space_xs },
  heading: { ...themeText.title, flex: 1, fontWeight: 'bold' },
  strip: { flexGrow: 0, paddingHorizontal: themeVars.space_lg },
  chip: {
    height: 44,
    minWidth: 44,
    marginHorizontal: themeVars.space_xs,
    paddingHorizontal: themeVars.space_lg,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: themeVars.radius_xs,
    backgroundColor: themeVars.color_fill_base,
  },
  chipTitle: themeText.body,
  playing: { color: themeVars.color_brand },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
  },
  rowTitle: { ...themeText.title, flex: 1 },
});
