import { ImageBackground, StyleSheet, useWindowDimensions, View } from 'react-native';
import { IconFont } from '../../../../component/pictures/IconFont';
import { AppText } from '../../../../component/text/AppText';
import { themeVars } from '../../../../theme/theme';
import { HalfRing } from './HalfRing';

interface GroupCardProps {
  name: string;
  icon: string;
  /** How many there are, take part, and have finished. A missing figure counts as 0. */
  total?: number | null;
  joined?: number | null;
  finished?: number | null;
}

const Figure = ({ value, label }: { value: number; label: string }) => (
  <View style={styles.figure}>
    <AppText style={styles.number}>{value}</AppText>
    <AppText style={styles.label}>{label}</AppText>
  </View>
);

/** How many of a branch's members of one kind have finished the compulsory courses. */
export function GroupCard({ name, icon, total, joined, finished }: GroupCardProps) {
  const width = (useWindowDimensions().width - 36) / 2;
  const [all, taking, done] = [total ?? 0, joined ?? 0, finished ?? 0];
  return (
    <ImageBackground
      source={require('../../../../images/common/headerBackground.png')}
      resizeMode="cover"
      imageStyle={styles.ground}
      style={[styles.card, { width, minHeight: (width * 20) / 17 }]}
      accessible
      accessibilityLabel={`${name}：完成人数${done}，总人数${all}，未参与人数${all - taking}`}
    >
      <View style={styles.name}>
        <IconFont name={icon} size={18} color={themeVars.color_fill} />
        <AppText style={styles.title}>{name}</AppText>
      </View>
      <HalfRing share={taking ? done / taking : 0}>
        <Figure value={done} label="完成人数" />
      </HalfRing>
      <View style={styles.figures}>
        <Figure value={all} label="总人数" />
        <Figure value={all - taking} label="未参与人数" />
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
