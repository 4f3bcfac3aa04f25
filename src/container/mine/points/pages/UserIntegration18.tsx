/*
 * Shows the user's total and place in the head, with the points history and the branch ranking in
 * tabs below. The head takes its values from useUserPoints, while each list loads its own pages.
 * Both lists call the same retry when pulled, so the head is asked for again from either tab. No
 * year can be chosen here.
 */
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { pointsHistory, totalRanking, type PointsEntry, type TotalRank } from '../api';
import { PointsHeader } from '../components/PointsHeader';
import { PointsHistoryRow } from '../components/PointsHistoryRow';
import { RankingRow } from '../components/RankingRow';
import { formatPlace } from '../points';
import { useUserPoints } from '../useUserPoints';

/**
 * Both row functions stand outside the page because they need nothing from it, and so keep their
 * identity between renders.
 */
const drawEntry = ({ item }: ListRenderItemInfo<PointsEntry>) => <PointsHistoryRow {...item} />;
/**
 * Only the name and the points are called differently in RankingRow; orgName, ranking and avatar
 * pass through under their own names. The ranking goes on as the server gave it, with no fallback
 * to the row's position.
 */
const drawRank = ({ item: { userName, totalScore, ...rank } }: ListRenderItemInfo<TotalRank>) => (
  <RankingRow {...rank} name={userName} points={totalScore} />
);

/** The user's points, how they came about, and the ranking of the branch. For servers before 1.9.0. */
export default function UserIntegration18({ params }: PageProps<'UserIntegration18'>) {
  const { total, orgRanking, retry } = useUserPoints();
  return (
    <View style={styles.page}>
      <PointsHeader title={params.title || '我的积分'} hasRules>
        <Text style={styles.total}>
          {total}
          <Text style={styles.unit}> 分</Text>
        </Text>
        <Text style={styles.place}>当前排名：{formatPlace(orgRanking)}</Text>
      </PointsHeader>
      <Tabs>
        <Tab tabLabel="积分历史">
          <RefreshList {...pointsHistory()} onPull={retry} renderItem={drawEntry} />
        </Tab>
        <Tab tabLabel="支部内排名">
          <RefreshList {...totalRanking()} onPull={retry} renderItem={drawRank} />
        </Tab>
      </Tabs>
    </View>
  );
}
// The head has its own title bar, so the navigator must not add a second.
UserIntegration18.navigationOptions = { header: null };

/**
 * The unit sits inside the total's Text and inherits its colour, so it only sets its own size and
 * weight.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  total: {
    marginTop: themeVars.space_md,
    textAlign: 'center',
    fontSize: themeVars.font_size_total,
    fontWeight: 'bold',
    color: themeVars.color_fill,
  },
  unit: { fontSize: themeVars.font_size_base, fontWeight: 'normal' },
  place: {
    marginTop: themeVars.space_xs,
    marginBottom: themeVars.space_xl * 2,
    textAlign: 'center',
    fontSize: themeVars.font_size_base,
    color: themeVars.color_fill,
  },
});
