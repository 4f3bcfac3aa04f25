/*
 * Shows a published task read-only: head, description, type, attachments, deadline, people, the
 * material to hand in and the sub-tasks. What appears and what can be pressed is worked out first
 * from the record and the roles in the handle, and the sections below only read those flags. The
 * foot holds either the evaluation button or the operations of TaskActions, and stays empty while
 * the handle is stale. Lists and files open on other pages, which get the task id and the rights
 * as route params.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { SelectCell } from '~/component/rows/SelectCell';
import { timeText } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { isNotice } from '../draft';
import { useParticipants } from '../useParticipants';
import type { TaskHandle } from '../useTask';
import { PersonStrip } from './PersonStrip';
import { SubTasks } from './SubTasks';
import { TaskActions } from './TaskActions';
import { TaskHead } from './TaskHead';

/**
 * The handle must already hold a loaded task when this component is mounted.
 */
interface TaskDetailProps {
  handle: TaskHandle;
  isNew: boolean;
}

/**
 * Keeps "unknown" apart from "none": undefined gives --, 0 gives a single space, and 3 with 个附件
 * gives 3个附件.
 */
const counted = (count: number | undefined, unit: string) =>
  count === undefined ? '--' : count ? `${count}${unit}` : ' ';

/** A published task, for whoever has handed it out, takes part in it or got a copy. */
export function TaskDetail({ handle, isNew }: TaskDetailProps) {
  const navigation = usePageNavigation();
  const changeParticipants = useParticipants(handle, isNew);
  // taskEditable is handed on as the right to edit attachments and tables and to add sub-tasks, so
  // all three open and close together.
  const { id, isCreated, isLiable, taskEditable } = handle;
  // The assertion holds only if the caller waits for the load; without a task this line throws.
  const { record, fileNumber, tabNumber, subTask } = handle.task!;
  const { attaList, viewUsers, tableName, tableTemplate } = record;
  // Goes to the attachment and table pages as a param and is also the base of mayChange. Either
  // role is enough.
  const seeAll = isLiable || isCreated;
  // isNotice looks at codeId alone, so a bare object with the record's typeId will do. A notice
  // has no section for material, and its submit button gets another title.
  const notice = isNotice({ codeId: record.typeId });
  // Decides at once on the arrow and the press handler of the participants row, and on newer
  // servers also on its 修改人员 text. A finished task keeps its participants.
  const mayChange = seeAll && record.status !== 'finished';
  // Finished, but with neither grade nor remark. Either of the two is enough to count the task as
  // evaluated and bring TaskActions back to the foot.
  const isOpen = record.status === 'finished' && !record.auditCode && !record.auditMark;
  // Who evaluates depends on the server: on newer ones the creator, on older ones the liable
  // person. The route opened by the button follows the same flag.
  const mayEvaluate = isOpen && (isNew ? isCreated : isLiable);
  // With 3 handled of 5 this reads 3/5已完成, and missing counts are taken as 0. Newer servers show
  // it in brackets in the row's title, older ones on its right.
  const done = `${record.involHandled ?? 0}/${record.involCount ?? 0}已完成`;
  return (
    <View style={styles.page}>
      <ScrollView style={styles.page}>
        <TaskHead record={record} isNew={isNew} />
        <SectionTitle title="任务信息" />
        <Text style={styles.intro}>{record.intro || '无'}</Text>
        <View style={styles.gap} />
        <ListItemRow
          title="任务类型"
          titleStyle={styles.label}
          rightTitle={record.typeName || (isNew ? '' : '无')}
          rightTitleStyle={styles.value}
          rightTitleNumberOfLines={2}
        />
        <SelectCell
          title="任务附件"
          value={attaList.length ? `${attaList.length}个附件` : '无'}
          onPress={() =>
            navigation.navigate('ModalUploadFilePage', {
              title: '附件',
              rightTitle: '关闭',
              files: attaList,
              editable: false,
            })
          }
        />
        <ListItemRow
          title="截止日期"
          titleStyle={styles.label}
          rightTitle={timeText(record.endAt, 'YYYY-MM-DD HH:mm')}
          rightTitleStyle={styles.value}
          rightTitleNumberOfLines={2}
        />
        {!!record.showInvolved && (
          <>
            <ListItemRow
              title={isNew ? `参与人(${done})` : '参与人'}
              titleStyle={themeText.title}
              rightTitle={isNew ? (mayChange ? '修改人员' : '') : done}
              rightTitleStyle={themeText.secondary}
              showRightArrow={mayChange}
              style={styles.part}
              onPress={mayChange ? changeParticipants : undefined}
            />
            <PersonStrip persons={record.users} />
          </>
        )}
        {viewUsers.length > 0 && (
          <>
            <ListItemRow title="抄给谁" titleStyle={themeText.title} style={styles.part} />
            <PersonStrip persons={viewUsers} plain />
          </>
        )}
        {!notice && (
          <>
            <SectionTitle title="任务提交材料" />
            <SelectCell
              title="附件"
              value={counted(fileNumber, '个附件')}
              onPress={() =>
                navigation.navigate('TaskManagementUploadFile', {
                  taskId: id,
                  title: '附件',
                  editable: taskEditable,
                  seeAll,
                })
              }
            />
            {!!tableName && tableTemplate.length > 0 && (
              <SelectCell
                title="表格模板"
                value={counted(tabNumber, '个表格')}
                onPress={() =>
                  navigation.navigate('TaskTemplateList', {
                    tableName,
                    tableTemplate,
                    taskId: id,
                    title: '提交表单',
                    editable: taskEditable,
                    seeAll,
                  })
                }
              />
            )}
          </>
        )}
        {!!record.allowPatch && <SubTasks taskId={id} tasks={subTask} mayAdd={taskEditable} onRetry={handle.reload} />}
      </ScrollView>
      {handle.isStale ? null : mayEvaluate ? (
        <PrimaryButton
          title="评价"
          style={styles.button}
          onPress={() =>
            navigation.navigate(isNew ? 'V20TaskEvaluation' : 'TaskEvaluation', { taskId: id, title: '评价' })
          }
        />
      ) : (
        <TaskActions handle={handle} notice={notice} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  intro: { ...themeText.reading, padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  label: { fontWeight: 'normal' },
  value: { ...themeText.title, fontWeight: 'normal' },
  gap: { height: themeVars.space_md },
  part: { marginTop: themeVars.space_md },
  button: { margin: themeVars.space_lg },
});
