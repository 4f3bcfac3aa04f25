/*
 * Shows the user's points in two tabs, altogether and by year, over the ranking of the branch that
 * fits the open tab. The tab index drives it all: it picks the source of the list, the fields each
 * row reads and the numbers of the user's own row. The year comes from usePeriodPoints, and the
 * popup hands a new choice back to it. Only users of type MEMBER get the ranking.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ListRenderItemInfo } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { DatePopup } from '~/component/popups/DatePopup';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { ListCell } from '~/component/rows/ListCell';
import type { Paged } from '~/core/request/paged';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { totalRanking, yearRanking, type TotalRank, type YearRank } from '../api';
import { figuresOf, PointsFigures, YearButton } from '../components/PointsFigures';
import { PointsHeader } from '../components/PointsHeader';
import { RankingRow } from '../components/RankingRow';
import { usePeriodPoints } from '../usePeriodPoints';
import { useUserPoints } from '../useUserPoints';

/**
 * Months count from 0, so this is 31 January 2018; the popup offers no earlier year.
 */
const firstYear = new Date(2018, 0, 31);

/**
 * Lets one list and one row function take both rankings; which fields are filled depends on the
 * ranking asked for.
 */
type Rank = TotalRank & YearRank;

/** The user's points and place, and the ranking of the branch. For servers from 1.9.0. */
export default function UserIntegration({ navigation, params }: PageProps<'UserIntegration'>) {
  const { type, partyBranch } = useStoreState((state) => state.myMes);
  const own = useUserPoints();
  const { year, round, yearData, choose, retry } = usePeriodPoints();
  const [tabPage, setTabPage] = useState(0);
  const [modal, setModal] = useState(false);
  // Made once per mount, so the popup gets the same Date object at each render.
  const [today] = useState(() => new Date());
  const annual = tabPage === 1;

  // Stays null for users without a ranking, hence the optional call below.
  const list = useRef<RefreshListHandle<Rank>>(null);
  useEffect(() => {
    // Follows round and not year, since choosing the same year again leaves the year as it was but
    // still has to reload the list.
    if (round) list.current?.refresh();
  }, [round]);
  const ranking: Paged<Rank> = annual ? yearRanking({ year, orgId: partyBranch }) : totalRanking();
  // The head draws on two sources, the user's own points and those of the period, so a pull has to
  // retry both.
  const retryFigures = () => {
    own.retry();
    retry();
  };
  // Rows of the year have no number and take their position: index 2 shows 3. In the ranking by
  // all points the server's number wins, so a row at index 2 with ranking 2 shows 2; the position
  // steps in if the number is missing or 0.
  const renderItem = useCallback(
    ({ item, index }: ListRenderItemInfo<Rank>) => (
      <RankingRow
        name={annual ? item.name : item.userName}
        orgName={item.orgName}
        avatar={item.avatar}
        ranking={(!annual && item.ranking) || index + 1}
        points={annual ? item.score : item.totalScore}
      />
    ),
    [annual],
  );

  // The tab as key mounts a fresh list on each change, so rows of one ranking are never drawn with
  // the fields of the other. The own row waits for both the period's points and the user's data.
  return (
    <View style={styles.page}>
      <PointsHeader
        title={params.title || '我的积分'}
        hasRules
        rightTitle="积分历史 "
        rightOnPress={() => navigation.navigate('HistoryIntergrationPage', {})}
      >
        <View style={styles.card}>
          <Tabs onChangeTab={({ i }) => setTabPage(i)}>
            <Tab tabLabel="总积分">
              <PointsFigures figures={figuresOf(false, yearData, type)} />
            </Tab>
            <Tab tabLabel="年度积分">
              <YearButton year={year} onPress={() => setModal(true)} />
              <PointsFigures figures={figuresOf(true, yearData, type)} />
            </Tab>
          </Tabs>
        </View>
      </PointsHeader>
      {type === 'MEMBER' ? (
        <RefreshList
          {...ranking}
          key={tabPage}
          ref={list}
          onPull={retryFigures}
          ListHeaderComponent={
            <>
              <ListCell title="支部排名" />
              {yearData && !own.isUnknown && (
                <RankingRow
                  name={own.userName}
                  orgName={own.orgName}
                  avatar={own.avatar}
                  ranking={annual ? yearData.yearPartyBranchRank : own.orgRanking}
                  points={annual ? yearData.score : own.totalScore}
                />
              )}
              {DrawSepLine()}
            </>
          }
          renderItem={renderItem}
        />
      ) : (
        DrawSepLine()
      )}
      <DatePopup
        visible={modal}
        mode="year"
        minDate={firstYear}
        maxDate={today}
        value={today}
        onConfirm={choose}
        onClose={() => setModal(false)}
      />
    </View>
  );
}
UserIntegration.navigationOptions = { header: null };

/**
 * The card's height is fixed and it clips what sticks out, so larger text or more lines in the
 * tabs need a new height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  card: {
    height: 168,
    margin: themeVars.space_xl,
    marginTop: themeVars.space_sm,
    overflow: 'hidden',
    borderRadius: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
});
