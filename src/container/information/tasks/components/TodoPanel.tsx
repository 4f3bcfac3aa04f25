/*
 * Lists the tasks it is given, in their order, under a heading that leads to the page of daily
 * tasks. It loads nothing itself, and an empty list shows a friendly line instead of rows. The
 * rows get no `refresh`, so a pin made here is announced only by the "reminder" change that
 * `pinTask` names.
 */
import { StyleSheet, View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { EmptyListView } from '~/component/status/EmptyListView';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import type { DailyTask } from '../dailyTask';
import { DailyTaskCell } from './DailyTaskCell';

/** Today's tasks, with the way to the calendar. */
export function TodoPanel({ data }: { data: DailyTask[] }) {
  const navigation = usePageNavigation();
  return (
    <View style={styles.panel}>
      <ListItem
        title="待办任务"
        titleStyle={styles.title}
        rightTitle="更多"
        showRightArrow
        onPress={() => navigation.navigate('DailyTasks')}
      />
      {data.map((task) => (
        <DailyTaskCell key={task.id} data={task} />
      ))}
      {!data.length && <EmptyListView title="今日无任务，放松一下" />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1, backgroundColor: themeVars.color_fill },
  title: { fontWeight: 'bold' },
});
