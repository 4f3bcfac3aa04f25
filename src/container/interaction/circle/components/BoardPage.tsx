/*
 * Stacks a header strip, with an icon and two texts over a background picture, above the timeline
 * of one category. The header stands outside the list, so it stays in place while the posts
 * scroll.
 */
import { Image, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';
import { TimeLineList } from './TimeLineList';

interface BoardPageProps {
  /**
   * Goes to TimeLineList alone; the header takes its words and pictures from the other props.
   */
  categoryCode: string;
  topic: string;
  /** What the board is for. */
  intro: string;
  icon: ImageSourcePropType;
  background: ImageSourcePropType;
}

/** A board of the share circle: what it is for, and its posts. */
export const BoardPage = ({ categoryCode, topic, intro, icon, background }: BoardPageProps) => (
  <View style={styles.page}>
    <View style={styles.intro}>
      <Image source={background} style={styles.background} resizeMode="cover" />
      <Image source={icon} style={styles.icon} />
      <View style={styles.texts}>
        <Text style={styles.heading}>{topic}</Text>
        <Text style={styles.text}>{intro}</Text>
      </View>
    </View>
    <TimeLineList categoryCode={categoryCode} />
  </View>
);

/**
 * The background fills the strip and comes first in it, so the icon and texts are drawn on top.
 * The strip has a least height, not a fixed one, so a long intro can make it grow.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  intro: {
    minHeight: 131,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_xl,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
  },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  icon: { width: 90, height: 90 },
  texts: { flex: 1, gap: themeVars.space_sm },
  heading: { ...themeText.title, fontWeight: 'bold' },
  text: { ...themeText.secondary, lineHeight: 20 },
});
