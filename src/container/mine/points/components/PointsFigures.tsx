/*
 * Turns a period's points into label and value pairs and draws them side by side, with a button
 * that names the chosen year. figuresOf does the choosing and PointsFigures only draws, so the
 * same drawing serves the tab of all points and the tab of the year. Both components cap the
 * growth of their text by the same limit.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { themeText, themeVars } from '~/theme/theme';
import type { PeriodPoints } from '../api';
import { formatPlace, formatPoints } from '../points';

type Figure = [value: string, label: string];

/** The card that holds them doesn't grow with the phone's font setting. */
const largest = 1.5;

/** Activists have no place in a branch. */
export function figuresOf(annual: boolean, data: PeriodPoints | null = {}, type?: string): Figure[] {
  // A default argument replaces undefined but not null, so null has to become an empty object here
  // before it can be taken apart.
  const { totalScore, partyBranchRank, systemRank, score, yearPartyBranchRank, yearSystemRank } = data ?? {};
  // Null data gives '--', while an object that lacks the points still goes through formatPoints; a
  // score of 91.5 reads '91.50'.
  const shown = (points?: number) => (data ? formatPoints(points) : '--');
  const inBranch: Figure = [formatPlace(annual ? yearPartyBranchRank : partyBranchRank), '支部排名'];
  return [
    annual ? [shown(score), '年度积分'] : [shown(totalScore), '总积分'],
    ...(type === 'ACTIVIST' ? [] : [inBranch]),
    [formatPlace(annual ? yearSystemRank : systemRank), '系统排名'],
  ];
}

/**
 * The label serves as the key, so the labels of one set must differ.
 */
export const PointsFigures = ({ figures }: { figures: Figure[] }) => (
  <View style={styles.figures}>
    {figures.map(([value, label]) => (
      <View key={label} style={styles.figure}>
        <Text style={styles.value} numberOfLines={1} adjustsFontSizeToFit maxFontSizeMultiplier={largest}>
          {value}
        </Text>
        <Text style={styles.label} maxFontSizeMultiplier={largest}>
          {label}
        </Text>
      </View>
    ))}
  </View>
);

export const YearButton = ({ year, onPress }: { year: string; onPress: () => void }) => (
  <Touch style={styles.year} onPress={onPress}>
    <Text style={styles.yearText} maxFontSizeMultiplier={largest}>
      {year}年度
    </Text>
    <IconFont name="triangle" size={12} color={themeVars.color_text_dark_gray} style={styles.triangle} />
  </Touch>
);

const styles = StyleSheet.create({
  figures: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  figure: { flex: 1, alignItems: 'center', paddingHorizontal: themeVars.space_xs },
  value: { fontSize: themeVars.font_size_figure, fontWeight: 'bold', color: themeVars.color_brand },
  label: { ...themeText.fact, marginTop: themeVars.space_xs },
  year: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    paddingTop: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
  },
  yearText: themeText.body,
  triangle: { marginLeft: themeVars.space_xs },
});
