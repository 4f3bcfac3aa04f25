/*
 * Lists the sub-tasks of one task and, where allowed, offers a button to add another. An undefined
 * list draws the failure view with a retry, an empty list the no-data view, and a filled list one
 * row per sub-task. Rows and button open the same detail route: a row passes its own id together
 * with the parent's, while the button passes the parent's id alone, which stands for a new task.
 */
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { ListItem } from '~/component/rows/ListItem';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { LoadFailView } from '~/component/status/LoadFailView';
import { NoDataView } from '~/component/status/NoDataView';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { SubTaskRow } from '../api';
import { gradeText } from '../states';

interface SubTasksProps {
  /**
   * Id of the parent. The component renames it to parentId, because each row brings a taskId of
   * its own.
   */
  taskId: string;
  /** None when they couldn't be had. */
  tasks?: SubTaskRow[];
  /**
   * Independent of the list: the add button also shows while the list is empty or failed to load.
   */
  mayAdd: boolean;
  onRetry: () => unknown;
}

/** What participants have handed on. */
export function SubTasks({ taskId: parentId, tasks, mayAdd, onRetry }: SubTasksProps) {
  const navigation = usePageNavigation();
  return (
    <>
      <SectionTitle title="子任务" />
      {!tasks && <LoadFailView onPress={() => void onRetry()} />}
      {tasks?.length === 0 && <NoDataView message="暂无子任务" />}
      {tasks?.map(({ taskId: id, name, auditCode }, place) => (
        <ListItem
          key={id}
          title={`子任务${place + 1}`}
          subTitle={name}
          subTitleStyle={themeText.secondary}
          rightTitle={auditCode ? gradeText(auditCode) : ''}
          rightTitleStyle={themeText.secondary}
          showRightArrow
          onPress={() => navigation.navigate('TaskManagementDetail', { title: name, id, parentId })}
        />
      ))}
      {mayAdd && (
        <PrimaryButton
          hollow
          title="添加子任务"
          style={styles.add}
          onPress={() => navigation.navigate('TaskManagementDetail', { parentId, title: '新增子任务' })}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ add: { margin: themeVars.space_xl, alignSelf: 'center' } });
