import { useLayoutEffect } from 'react';
import { ScrollView } from 'react-native';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { RewardCounts } from '~/container/members/rewards/RewardCounts';
import { mineTypes } from '~/container/mine/types';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { PartyHistory } from '../components/PartyHistory';
import { FourMatChart, PartySpiritRadar, PersonalityRadar } from '../components/PortraitCharts';
import { PortraitHeader } from '../components/PortraitHeader';
import { StudyScoreList } from '../components/StudyScoreList';

const firstPage = { pageNum: 1, pageSize: 10 };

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
  return (
    <ScrollView>
      <PortraitHeader person={userId ? memberMessage : myMes} />
      <SectionTitle title="奖惩记录" />
      <RewardCounts userId={userId || myMes.id} />
      <SectionTitle title="党员历程" />
      <PartyHistory userId={userId} />
      <SectionTitle title={title} type="party" />
      <PartySpiritRadar userId={userId} />
      <SectionTitle title="工作风格分析" type="fg" />
      <FourMatChart userId={userId} />
      <SectionTitle title="性格分析" type="xg" />
      <PersonalityRadar userId={userId} />
      <SectionTitle title="学习分数" />
      <StudyScoreList {...(userId ? userCompleteStudy : studyScore)} />
    </ScrollView>
  );
}
