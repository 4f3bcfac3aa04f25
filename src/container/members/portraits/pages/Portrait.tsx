/*
 * Puts together the portrait of one person from blocks that mostly load for themselves. The
 * route's `userId` decides whose it is: with one, the header is loaded by `MemberHeader`; without
 * one, it is filled from `myMes` in the store. This page itself loads only the study scores, and
 * their status view covers just that section.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { FailedParts } from '~/component/status/FailedParts';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { MemberRecord } from '~/container/members/records/api';
import { RewardCounts } from '~/container/members/rewards/RewardCounts';
import { mineTypes } from '~/container/mine/types';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { titleOf } from '~/store/state';
import { store, useStoreState } from '~/store/store';
import type { StudyScores } from '../api';
import { PartyHistory } from '../components/PartyHistory';
import { FourMatChart, PartySpiritRadar, PersonalityRadar } from '../components/PortraitCharts';
import { PortraitHeader } from '../components/PortraitHeader';
import { StudyScoreList } from '../components/StudyScoreList';

/**
 * Both score requests ask for this page, so the section asks for ten courses at the most.
 */
const firstPage = { pageNum: 1, pageSize: 10 };
/**
 * An empty failure handler: what went wrong is told in place, by `FailedParts` or the status view.
 */
const quiet = { onFailure() {} };

/**
 * Mounted only when there is an id, so the member request isn't sent for the user's own portrait.
 * The name from the route stands in until the record comes; the record is spread after it, so its
 * fields win.
 */
function MemberHeader({ id, userName }: { id: string; userName?: string }) {
  const member = useRecord<MemberRecord>(() => store.dispatch(loadAsync(mineTypes.GET_MEMBER_MESSAGE, { id })), quiet);
  return (
    <>
      <FailedParts parts={[member]} />
      <PortraitHeader person={{ userName, ...member.record }} />
    </>
  );
}

/** What is known of a member, of the user himself without an id. */
export default function Portrait({ params: { userId, userName } }: PageProps<'Portrait'>) {
  const myMes = useStoreState((state) => state.myMes);
  const title = useStoreState(titleOf('PartySpiritAnalyse'));
  // The two actions differ in whose scores they ask for. As long as `scores` is null or undefined,
  // spreading it passes no props and `StudyScoreList` draws nothing.
  const { record: scores, view } = useRecord<StudyScores | null>(
    () =>
      store.dispatch(
        userId
          ? loadAsync(mineTypes.GET_COMPLETE_STUDY_With_ID, { id: userId, ...firstPage })
          : loadAsync(mineTypes.GET_STUDY_SCORE, firstPage),
      ),
    quiet,
  );
  // `RewardCounts` gets the user's own id when the route has none, whereas the other blocks get
  // undefined then.
  return (
    <ScrollView>
      {userId ? <MemberHeader id={userId} userName={userName} /> : <PortraitHeader person={myMes} />}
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
      <RequestStatusView isPart {...view} style={styles.scores}>
        <StudyScoreList {...scores} />
      </RequestStatusView>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ scores: { minHeight: 100 } });
