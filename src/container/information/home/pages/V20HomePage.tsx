import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { ListCell } from '~/component/rows/ListCell';
import { VolunteerServiceItem } from '~/container/community/volunteer/components/VolunteerServiceItem';
import { NewsCell } from '~/container/information/news/components/NewsCell';
import { HomeFrame } from '../components/HomeFrame';
import { RowPlace } from '../components/places';
import { Reminders } from '../components/Reminders';
import { TodoSummary, todoHeight } from '../components/TodoSummary';
import { useHome } from '../useHome';

/** The home page for servers from 2.0.0. */
export default function V20HomePage() {
  // The hook holds the page's state and starts its loading, so a second call would load apart from
  // this one.
  const home = useHome();
  const { parts, failed } = home;
  const { todo, volunteerRecommend, zxRecommend } = parts;
  return (
    <HomeFrame home={home}>
      {DrawSepLine()}
      {todo || failed.includes('todo') ? <TodoSummary count={todo?.length} /> : <RowPlace height={todoHeight} />}
      <Reminders parts={parts} failed={failed} hint="答题签到可领取积分" />
      {!!volunteerRecommend?.length && (
        <>
          {DrawSepLine()}
          <ListCell title="活动推荐" />
          {volunteerRecommend.map((service) => (
            <VolunteerServiceItem key={service.id} item={service} />
          ))}
        </>
      )}
      {'volunteerRecommend' in parts && !!zxRecommend?.length && (
        <>
          {!volunteerRecommend?.length && DrawSepLine()}
          <ListCell title="热门资讯" />
          {zxRecommend.map((item) => (
            <NewsCell key={item.id} item={item} />
          ))}
        </>
      )}
    </HomeFrame>
  );
}
