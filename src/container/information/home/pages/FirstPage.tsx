/*
 * Hands the result of one useHome call to the frame, the reminders and the to-do panel. The to-do
 * part shows its data if there is any, a notice if it failed, and a placeholder until then.
 */
import { TodoPanel } from '~/container/information/tasks/components/TodoPanel';
import { HomeFrame } from '../components/HomeFrame';
import { Missing, RowPlace } from '../components/places';
import { Reminders } from '../components/Reminders';
import { useHome } from '../useHome';

/** The home page for servers before 2.0.0. */
export default function FirstPage() {
  const home = useHome();
  const { parts, failed } = home;
  return (
    <HomeFrame home={home}>
      <Reminders parts={parts} failed={failed} hint="答题签到正确可领取积分" />
      {parts.todo ? (
        <TodoPanel data={parts.todo} />
      ) : failed.includes('todo') ? (
        <Missing what="待办任务" height={120} />
      ) : (
        <RowPlace height={96} />
      )}
    </HomeFrame>
  );
}
