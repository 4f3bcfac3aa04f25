/*
 * Shows the total of the user's organisation in the head and a ranking of branches below it. The
 * two come by separate ways: the head reads the store through usePoints, while the list asks for
 * its own pages through orgRanking. Pulling the list also calls the head's retry, so one gesture
 * covers both.
 */
import { useCallback, useEffect } from 'react';
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { ListCell } from '~/component/rows/ListCell';
import { RankMark } from '~/component/rows/RankMark';
import { mineTypes as types } from '~/container/mine/types';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { orgRanking, type OrgRank } from '../api';
import { PointsHeader } from '../components/PointsHeader';
import { formatPoints } from '../points';
import { usePoints } from '../useUserPoints';

/** The points of the user's organisation, and the branches by theirs. */
export default function OrgIntegral({ params }: PageProps<'OrgIntegral'>) {
  const { total, orgName = '', retry } = usePoints(types.GET_LODGE_INFO, (state) => state.lodgeInfo);
  // Runs once when the page mounts. The void keeps the result of dispatch from being returned, as
  // React would take a returned value for a cleanup function.
  useEffect(() => void store.dispatch(loadAsync(types.GET_ALL_GROUP_INTEGRAL)), []);

  // Nothing from the page's props or state is used inside, so the empty dependencies are right and
  // the function stays the same between renders.
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<OrgRank>) => (
      <ListCell
        leftComponent={<RankMark ranking={item.rangeRanking} />}
        title={item.orgName}
        titleStyle={styles.plain}
        rightTitle={`${formatPoints(item.totalScore)}分`}
        rightTitleStyle={[styles.plain, styles.points]}
      />
    ),
    [],
  );

  // An empty title falls back like a missing one, and so does an empty organisation name.
  return (
    <View style={styles.page}>
      <PointsHeader title={params.title || '组织积分'}>
        <Text style={styles.total}>{total}</Text>
        <Text style={styles.org}>所在组织：{orgName || '--'}</Text>
      </PointsHeader>
      <ListCell title="支部排名" />
      <RefreshList {...orgRanking()} onPull={retry} renderItem={renderItem} />
    </View>
  );
}
// PointsHeader draws the title bar, so the navigator's own is turned off.
OrgIntegral.navigationOptions = { header: null };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  total: {
    marginTop: themeVars.space_lg,
    textAlign: 'center',
    fontSize: themeVars.font_size_total,
    fontWeight: 'bold',
    color: themeVars.color_fill,
  },
  org: {
    marginTop: themeVars.space_xs,
    marginBottom: themeVars.space_xl * 2,
    paddingHorizontal: themeVars.space_xl,
    textAlign: 'center',
    fontSize: themeVars.font_size_base,
    lineHeight: 20,
    color: themeVars.color_fill,
  },
  plain: { fontWeight: 'normal' },
  points: { textAlign: 'right', fontSize: themeVars.font_size_heading },
});
