/*
 * Draws the top of a portrait: picture, name and organisation in one line, and three facts side by
 * side below. It loads nothing and keeps no state, so what it shows follows from `person` alone.
 * The facts come from one list of label and value pairs, which gives them the same layout.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';

interface PortraitHeaderProps {
  /**
   * Any of these may be missing. `avatar` is joined to the base address only if present, with a
   * bundled picture as the fallback; a missing or empty fact shows as `--`.
   */
  person: {
    avatar?: string;
    userName?: string;
    belongOrgName?: string;
    gender?: string;
    ethnicity?: string;
    degreeChar?: string;
  };
}

/** Whose portrait this is. */
export const PortraitHeader = ({ person }: PortraitHeaderProps) => (
  <View style={styles.head}>
    <View style={styles.line}>
      <CachedImage
        source={{ uri: person.avatar && getBaseConfig() + person.avatar }}
        fallbackSource={require('~/images/head_88x88.png')}
        style={styles.picture}
      />
      <View style={styles.names}>
        <Text style={styles.name} numberOfLines={2}>
          {person.userName}
        </Text>
        <Text style={themeText.secondary}>{person.belongOrgName}</Text>
      </View>
    </View>
    <View style={styles.line}>
      {(
        [
          ['性别', person.gender],
          ['民族', person.ethnicity],
          ['学历', person.degreeChar],
        ] as const
      ).map(([label, value], place) => (
        <View key={label} style={[styles.fact, place > 0 && styles.ruled]}>
          <Text style={themeText.title}>{value || '--'}</Text>
          <Text style={themeText.secondary}>{label}</Text>
        </View>
      ))}
    </View>
  </View>
);

/**
 * The radius of 26 is half of 52 and, with the overflow hidden, cuts the picture to a circle.
 * `ruled` is left off the first fact, so the three columns have two lines between them and none at
 * the edge.
 */
const styles = StyleSheet.create({
  head: { gap: themeVars.space_xl, padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  line: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 52, height: 52, marginRight: themeVars.space_lg, borderRadius: 26, overflow: 'hidden' },
  names: { flex: 1, gap: themeVars.space_xs },
  name: { ...themeText.title, fontWeight: 'bold' },
  fact: { flex: 1, alignItems: 'center', gap: themeVars.space_xs },
  ruled: { borderLeftWidth: 1, borderLeftColor: themeVars.color_line },
});
