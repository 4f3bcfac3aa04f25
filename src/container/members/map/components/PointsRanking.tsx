/*
 * Lays out a head line and one line per member, in the order the rows arrive. Nothing is sorted
 * here: the rank is the index plus one, so the caller must hand the rows over already ranked, and
 * two equal totals still get different ranks. A score that is undefined shows as 0.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RankMark } from '~/component/rows/RankMark';
import { themeText, themeVars } from '~/theme/theme';
import type { PointsRow } from '../api';

/** Members by their points, here and on the other platform. */
export const PointsRanking = ({ rows }: { rows: PointsRow[] }) => (
  <View style={styles.block}>
    <View style={styles.row}>
      <Text style={styles.title}>党员积分排名</Text>
      <Text style={styles.total}>总积分</Text>
      <Text style={styles.other}>学习强国积分</Text>
    </View>
    <ScrollView nestedScrollEnabled style={styles.rows}>
      {rows.map(({ userName, totalScore = 0, xxqgScore = 0 }, place) => (
        <View key={place} style={styles.row}>
          <RankMark ranking={place + 1} />
          <Text style={styles.name} numberOfLines={1}>
            {userName}
          </Text>
          <Text style={styles.total}>{totalScore}</Text>
          <Text style={styles.other}>{xxqgScore}</Text>
        </View>
      ))}
    </ScrollView>
  </View>
);

/**
 * Head and member lines share the widths 80 and 96, which keeps the score columns under their
 * titles. At the minimum height of 55, `maxHeight` 275 shows five lines; further ones scroll
 * inside the block.
 */
const styles = StyleSheet.create({
  block: { marginTop: 10, backgroundColor: themeVars.color_fill },
  rows: { maxHeight: 275 },
  row: { minHeight: 55, flexDirection: 'row', alignItems: 'center', paddingHorizontal: themeVars.space_xl },
  title: { ...themeText.body, flex: 1, fontWeight: 'bold' },
  name: { ...themeText.body, flex: 1 },
  total: { ...themeText.body, width: 80, textAlign: 'center' },
  other: { ...themeText.body, width: 96, textAlign: 'right' },
});
