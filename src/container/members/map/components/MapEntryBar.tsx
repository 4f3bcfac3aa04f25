/*
 * Draws a row of five touchable entries, each opening a page about the place handed in. The place
 * goes along in the navigation params, so the opened page knows its area or organisation from
 * them. Only the first entry depends on `isArea`; the other four are the same for both kinds.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { isArea, type Place } from '../api';

/**
 * Exported because MapMainPage takes it off the window's height to size the map; the bar's own
 * style uses the same number, so the two stay in step.
 */
export const barHeight = 75;

/** What there is to know of the current area or organisation. */
export function MapEntryBar({ place }: { place: Place }) {
  const navigation = usePageNavigation();
  // Called while the entries are built, it hands back the press handler, so nothing navigates
  // before a touch. Both uses open one page, and `isOrgRegionIntro` picks its contents.
  const leaders = (title: string, isOrgRegionIntro: boolean) => () =>
    navigation.navigate('LeaderIntroPage', { ...place, title, isOrgRegionIntro });
  const entries: [icon: string, label: string, open: () => void][] = [
    isArea(place)
      ? ['location', '区域概况', () => navigation.navigate('RegionIntroPage', place)]
      : ['house', '组织概况', leaders('组织概况', true)],
    ['partySpirit', '党建概况', () => navigation.navigate('DJSimpleDesPage', place)],
    ['group', '领导班子', leaders('领导班子', false)],
    ['progress', '重点工作', () => navigation.navigate('KeyWorkPage', place)],
    ['mine', '党员概况', () => navigation.navigate('DYMemberListPage', place)],
  ];
  return (
    <View style={styles.bar}>
      {entries.map(([icon, label, open]) => (
        <Touch key={label} style={styles.entry} onPress={open}>
          <IconFont name={icon} size={24} color={themeVars.color_brand} />
          <Text style={styles.label} maxFontSizeMultiplier={1.2} numberOfLines={1}>
            {label}
          </Text>
        </Touch>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: barHeight,
    flexDirection: 'row',
    marginHorizontal: 15,
    marginBottom: themeVars.space_xl,
    borderRadius: themeVars.radius_sm,
    boxShadow: themeVars.shadow,
    backgroundColor: themeVars.color_fill,
  },
  entry: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: themeVars.space_sm },
  label: themeText.fact,
});
