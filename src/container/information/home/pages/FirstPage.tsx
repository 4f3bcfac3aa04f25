import { TodoPanel } from '../../tasks/components/TodoPanel';
import { HomeFrame } from '../components/HomeFrame';
import { HomeTop } from '../components/HomeTop';
import { Missing, RowPlace } from '../components/places';
import { Reminders } from '../components/Reminders';
import { useHome } from '../useHome';

const nothing = () => ({});

/** The home page for servers before 2.0.0. */
export default function FirstPage() {
  const { parts, failed, refreshing, refresh, logo, belowWaits, keepsPlace } = useHome(nothing);
  const todo = belowWaits ? undefined : parts.todo;
  return (
    <HomeFrame
      logo={logo}
      isEmpty={!refreshing && !Object.keys(parts).length}
      refreshing={refreshing}
      onRefresh={() => void refresh(true)}
    >
      <HomeTop parts={parts} failed={failed} keepsPlace={keepsPlace} />
      <Reminders parts={belowWaits ? {} : parts} failed={failed} hint="答题签到正确可领取积分" />
      {todo ? (
        <TodoPanel data={todo} />
      ) : failed.includes('todo') ? (
        <Missing what="待办任务" height={120} />
      ) : (
        <RowPlace height={96} />
      )}
    </HomeFrame>
  );
}
