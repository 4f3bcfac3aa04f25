/*
 * Puts a calendar above the tasks of the chosen day, with a filter by type where the server
 * supports it. `useDayTasks` holds the day, the type and the answer; calendar and filter change
 * its question, and the list draws what comes back. Coming back to the page or changing a task
 * renews the list quietly, while pulling it down or pressing the retry row reloads it visibly.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { startOfDay } from '~/component/calendar/monthGrid';
import { RowList } from '~/component/lists/RowList';
import { EmptyListView } from '~/component/status/EmptyListView';
import { DailyTaskCell } from '~/container/information/tasks/components/DailyTaskCell';
import type { DailyTask } from '~/container/information/tasks/dailyTask';
import { ServerVersion } from '~/core/serverVersion';
import { dayjs } from '~/core/timeUtils';
import { useMoment } from '~/core/useMoment';
import { useRenewal } from '~/core/useRenewal';
import { themeVars } from '~/theme/theme';
import { TaskCalendar } from '../components/TaskCalendar';
import { TypeFilter } from '../components/TypeFilter';
import { useDayTasks } from '../useDayTasks';

/** What the user has to do on one day. */
export default function DailyTasks() {
  const { tasks, type, status, answered, chooseDay, chooseType, reload, renew } = useDayTasks();
  // Reports success at once, without waiting for the answer.
  useRenewal(async () => (renew(), true), { renewsOnReturn: true });
  // Left open overnight, the page goes on to the new day.
  const [today, begin] = useState(() => startOfDay(Date.now()));
  // On 20 May this waits for 21 May 00:00. The new `today` then sets the next midnight, and
  // `chooseDay` replaces whichever day was chosen but keeps the type.
  useMoment(dayjs(today).add(1, 'day').valueOf(), () => {
    begin(startOfDay(Date.now()));
    chooseDay(Date.now());
  });

  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<DailyTask>) => <DailyTaskCell data={item} refresh={renew} />,
    [renew],
  );
  // While another day loads, the tasks of the last one stay. The empty view therefore waits for
  // `answered`, and a quiet renewal that fails shows no retry row over tasks that still fit.
  const list = (
    <RowList<DailyTask>
      style={styles.page}
      data={tasks}
      keyExtractor={({ id }) => id}
      renderItem={renderItem}
      refreshing={status === 'loading'}
      onRefresh={reload}
      ListHeaderComponent={
        status === 'failed' && !answered ? (
          <Touch style={styles.failure} onPress={reload}>
            <Text style={styles.retry}>加载失败，点击重试</Text>
          </Touch>
        ) : null
      }
      ListEmptyComponent={answered ? <EmptyListView title="今日无任务，放松一下" /> : null}
    />
  );
  // The changed key mounts a new calendar at midnight, which also asks for its marks again.
  return (
    <View style={styles.page}>
      <TaskCalendar key={today} onPress={chooseDay} />
      {ServerVersion.compatible_2_0_0() ? (
        <TypeFilter type={type} onSelect={chooseType}>
          {list}
        </TypeFilter>
      ) : (
        list
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  failure: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  retry: { fontSize: themeVars.font_size_base, color: themeVars.color_brand },
});
