/*
 * Draws one card of a branch's statistics: a half ring filled by the share of participants who
 * have finished, with the total and the number not taking part below it. The three figures arrive
 * as a tuple and are evened out first, so that a missing figure reads 0 while a missing tuple
 * reads "--". The whole card is one accessible element whose label sums the figures up.
 */
import { ImageBackground, StyleSheet, useWindowDimensions, View } from 'react-native';
import { IconFont } from '~/component/pictures/IconFont';
import { AppText } from '~/component/text/AppText';
import { themeVars } from '~/theme/theme';
import { HalfRing } from './HalfRing';

interface GroupCardProps {
  name: string;
  icon: string;
  /** How many there are, take part, and have finished; nothing while that isn't known. A missing figure counts as 0. */
  figures?: readonly [total?: number, joined?: number, finished?: number];
}

/**
 * The default replaces undefined alone, so a real 0 is still shown as 0.
 */
const Figure = ({ value = '--', label }: { value?: number | string; label: string }) => (
  <View style={styles.figure}>
    <AppText style={styles.number}>{value}</AppText>
    <AppText style={styles.label}>{label}</AppText>
  </View>
);

/** How many of a branch's members of one kind have finished the compulsory courses. */
export function GroupCard({ name, icon, figures }: GroupCardProps) {
  // Half of what 36 points leave of the window, so that two cards fit side by side: a window 390
  // wide gives (390 - 36) / 2 = 177, and a minimum height of 177 * 20 / 17, about 208. The hook
  // makes the card follow a rotation.
  const width = (useWindowDimensions().width - 36) / 2;
  // Also turns null into 0, which a destructuring default would let through. Without figures the
  // array is empty, and `total` and `finished` stay undefined.
  const [total, joined = 0, finished] = figures?.map((figure) => figure ?? 0) ?? [];
  // A total of 8 with 6 joined leaves 2 outside. Unknown has to stay undefined here, since
  // undefined - 0 would be shown as NaN.
  const outside = total === undefined ? undefined : total - joined;
  return (
    <ImageBackground
      source={require('~/images/common/headerBackground.png')}
      resizeMode="cover"
      imageStyle={styles.ground}
      style={[styles.card, { width, minHeight: (width * 20) / 17 }]}
      accessible
      accessibilityLabel={figures ? `${name}：完成人数${finished}，总人数${total}，未参与人数${outside}` : name}
    >
      <View style={styles.name}>
        <IconFont name={icon} size={18} color={themeVars.color_fill} />
        <AppText style={styles.title}>{name}</AppText>
      </View>
      <HalfRing share={joined && finished ? finished / joined : 0}>
        <Figure value={finished} label="完成人数" />
      </HalfRing>
      <View style={styles.figures}>
        <Figure value={total} label="总人数" />
        <Figure value={outside} label="未参与人数" />
      </View>
    </ImageBackground>
  );
}

const white = { color: themeVars.color_fill };

const styles = StyleSheet.create({
  card: { padding: themeVars.space_lg, alignItems: 'center', justifyContent: 'space-between' },
  ground: { height: '100%', borderRadius: themeVars.radius_sm },
  name: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: themeVars.space_sm },
  title: { ...white, fontSize: themeVars.font_size_reading, fontWeight: 'bold' },
  figures: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-around' },
  figure: { alignItems: 'center' },
  number: { ...white, fontSize: themeVars.font_size_figure, fontWeight: 'bold' },
  label: { ...white, fontSize: themeVars.font_size_caption_sm },
});
