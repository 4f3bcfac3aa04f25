import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chart } from '../../../../component/charts/Chart';
import { SectionTitle } from '../../../../component/rows/SectionTitle';
import type { PageProps } from '../../../../navigation/navigation.types';
import { loadAsync } from '../../../../store/actions';
import { store, useStoreState } from '../../../../store/store';
import { themeVars } from '../../../../theme/theme';
import { mineTypes } from '../../../mine/types';
import { RewardCounts } from '../../rewards/RewardCounts';
import { getCultivation, getFactors, getFourMat } from '../api';
import { cultivationChart, factorsChart, fourMatChart } from '../charts';
import { PartyHistory } from '../components/PartyHistory';
import { PortraitHeader } from '../components/PortraitHeader';
import { StudyScoreList } from '../components/StudyScoreList';
import { usePortraitData } from '../usePortraitData';

const firstPage = { pageNum: 1, pageSize: 10 };
const shortest = 800;

/** What is known of a member, of the user himself without an id. */
export default function Portrait({ params: { userId } }: PageProps<'Portrait'>) {
  const { myMes, memberMessage, studyScore, userCompleteStudy } = useStoreState((state) => state);
  const title = useStoreState(({ partySpiritTitle }) => partySpiritTitle.PartySpiritAnalyse);
  useLayoutEffect(() => {
    if (userId) {
      void store.dispatch(loadAsync(mineTypes.GET_MEMBER_MESSAGE, { id: userId }));
      void store.dispatch(loadAsync(mineTypes.GET_COMPLETE_STUDY_With_ID, { id: userId, ...firstPage }));
    } else void store.dispatch(loadAsync(mineTypes.GET_STUDY_SCORE, firstPage));
  }, [userId]);
  const cultivation = usePortraitData(getCultivation, userId, shortest);
  const fourMat = usePortraitData(getFourMat, userId, shortest);
  const factors = usePortraitData(getFactors, userId);
  return (
    <ScrollView>
      <PortraitHeader person={userId ? memberMessage : myMes} />
      <SectionTitle title="奖惩记录" />
      <RewardCounts userId={userId || myMes.id} />
      <SectionTitle title="党员历程" />
      <PartyHistory userId={userId} />
      <SectionTitle title={title} type="party" />
      <View style={styles.chart}>
        <Chart height={300} option={cultivation === undefined ? undefined : cultivationChart(cultivation)} />
      </View>
      <SectionTitle title="工作风格分析" type="fg" />
      <View style={styles.chart}>
        <Chart height={300} emptyText="" option={fourMat === undefined ? undefined : fourMatChart(fourMat)} />
      </View>
      <SectionTitle title="性格分析" type="xg" />
      <View style={styles.chart}>
        <Chart height={400} option={factors === undefined ? undefined : factorsChart(factors)} />
      </View>
      <SectionTitle title="学习分数" />
      <StudyScoreList {...(userId ? userCompleteStudy : studyScore)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ chart: { backgroundColor: themeVars.color_fill } });
