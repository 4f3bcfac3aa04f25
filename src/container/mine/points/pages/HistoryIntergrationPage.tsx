/*
 * Shows the user's points history as a list that loads by pages. The type name of an entry decides
 * its row: personal rewards and fines get a taller one that also prints the remark, and the rest
 * use the common history row. Both write time and amount through the same helpers, so they read
 * alike.
 */
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { themeText, themeVars } from '~/theme/theme';
import { pointsHistory, type PointsEntry } from '../api';
import { PointsHistoryRow, pointsTime } from '../components/PointsHistoryRow';
import { formatChange } from '../points';

/** A reward or fine, with its reason. */
const AwardRow = ({ typeName, createdAt, remark, ...change }: PointsEntry) => (
  <View style={styles.award}>
    <View style={styles.line}>
      <View style={styles.texts}>
        <Text style={styles.name}>{typeName}</Text>
        <Text style={styles.small}>{pointsTime(createdAt)}</Text>
      </View>
      <Text style={styles.name}>{formatChange(change)}</Text>
    </View>
    <Text style={styles.remark}>
      <Text style={styles.mark}> *奖惩说明:</Text> {remark}
    </Text>
  </View>
);

/**
 * The comparison is with the exact text the server sends as typeName; any other wording falls to
 * the common row. It stands outside the page, so the list gets the same function at each render.
 */
const renderItem = ({ item }: ListRenderItemInfo<PointsEntry>) =>
  item.typeName === '个人奖惩' ? <AwardRow {...item} /> : <PointsHistoryRow {...item} />;

/** Everything that gave or took the user points. */
export default function HistoryIntergrationPage() {
  return <RefreshList {...pointsHistory()} renderItem={renderItem} />;
}

const styles = StyleSheet.create({
  award: {
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  name: { ...themeText.title, fontWeight: 'bold' },
  small: { ...themeText.fact, marginTop: themeVars.space_md },
  remark: { ...themeText.fact, marginTop: themeVars.space_sm, lineHeight: 18 },
  mark: { color: themeVars.color_brand },
});
