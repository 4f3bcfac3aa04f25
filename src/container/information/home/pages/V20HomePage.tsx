import { DrawSepLine } from '../../../../component/DrawSepLine';
import { ListCell } from '../../../../component/ListCell';
import { VolunteerServiceItem, type VolunteerServiceRecord } from '../../../activity/components/VolunteerServiceItem';
import { NewsCell } from '../../news/components/NewsCell';
import { toNewsItem, type NewsItemModel } from '../../news/newsItem';
import { getHotNews, getOpenVolunteerServices } from '../api';
import { HomeFrame } from '../components/HomeFrame';
import { HomeTop } from '../components/HomeTop';
import { RowPlace } from '../components/places';
import { Reminders } from '../components/Reminders';
import { TodoSummary, todoHeight } from '../components/TodoSummary';
import { useHome } from '../useHome';

/** Recommendations: the page is complete without them. */
const askMore = () => ({
  volunteerRecommend: getOpenVolunteerServices().then(
    ({ data }) => data?.records ?? [],
    (): VolunteerServiceRecord[] => [],
  ),
  zxRecommend: getHotNews().then(
    ({ data }) => (data?.ramdonList ?? []).map(toNewsItem),
    (): NewsItemModel[] => [],
  ),
});

/** The home page for servers from 2.0.0. */
export default function V20HomePage() {
  const { parts, failed, refreshing, refresh, logo, belowWaits, keepsPlace } = useHome(askMore);
  const { todo, volunteerRecommend, zxRecommend } = parts;
  const todoKnown = !belowWaits && (todo || failed.includes('todo'));
  return (
    <HomeFrame
      logo={logo}
      isEmpty={!refreshing && !Object.keys(parts).length}
      refreshing={refreshing}
      onRefresh={() => void refresh(true)}
    >
      <HomeTop parts={parts} failed={failed} keepsPlace={keepsPlace} />
      {DrawSepLine()}
      {todoKnown ? <TodoSummary count={todo?.length} /> : <RowPlace height={todoHeight} />}
      <Reminders parts={belowWaits ? {} : parts} failed={failed} hint="答题签到可领取积分" />
      {!belowWaits && !!volunteerRecommend?.length && (
        <>
          {DrawSepLine()}
          <ListCell title="活动推荐" />
          {volunteerRecommend.map((service) => (
            <VolunteerServiceItem key={service.id} item={service} />
          ))}
        </>
      )}
      {!belowWaits && !!volunteerRecommend && !!zxRecommend?.length && (
        <>
          {!volunteerRecommend.length && DrawSepLine()}
          <ListCell title="热门资讯" />
          {zxRecommend.map((item) => (
            <NewsCell key={item.id} item={item} />
          ))}
        </>
      )}
    </HomeFrame>
  );
}
